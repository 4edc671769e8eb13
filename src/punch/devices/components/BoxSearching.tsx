import { t } from '@/core/i18n';
import { EmptyState } from '@/ui/layout/LoadState';
import { Pulse } from '@/ui/layout/Pulse';
import '../texts';

export const BoxSearching = () => (
  <Pulse>
    <EmptyState picture="location" title={t('mobile.module.updateBeacon.searching')} />
  </Pulse>
);
