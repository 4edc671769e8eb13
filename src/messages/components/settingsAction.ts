import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import '../texts';

/** The header's way to the settings of the source on show. */
export const settingsAction = (navigation: Navigation, agentID: string) => ({
  title: t('mobile.module.notification.noticenew.setting'),
  icon: 'token_more',
  onPress: () => navigation.navigate('NoticeNewSetting', { agentID }),
});
