/*
 * Shows a request to change a phone: a card for the old device, one for the new, and the reason if
 * the form has one. Both device cards come from one helper and differ only in title and field
 * prefix.
 */
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { FormDetailPage } from '../../common/detail/FormDetailPage';
import { line } from '../../common/kinds/lines';
import type { DetailProps } from '../../common/kinds/types';
import { LinesCard } from './LinesCard';
import '../texts';

export default function MobileChangeFormDetail({ detail }: DetailProps) {
  const form = detail.fields;
  // The prefix completes the field names: 'Old' reads `OldMobileModel` and `OldMobileVersions`, so
  // the two sides must keep the same naming.
  const phone = (which: 'Old' | 'New') => [
    line('mobile.module.verify.mobile.name', form.text(`${which}MobileModel`)),
    line('mobile.module.mobilechange.moblieversions', form.text(`${which}MobileVersions`)),
  ];
  return (
    <FormDetailPage attachments={null} detail={detail} title={t('mobile.module.mobilechange.title')}>
      <LinesCard lines={phone('Old')} title="mobile.module.verify.oldmobileinfo" />
      <LinesCard lines={phone('New')} title="mobile.module.verify.newmobileinfo" />
      {form.has('ChangeReason') && (
        <Card title={t('mobile.module.mobilechange.changereason')}>
          <AppText>{form.text('ChangeReason')}</AppText>
        </Card>
      )}
    </FormDetailPage>
  );
}
