/*
 * Shows one bulletin with its attachments below the text. The whole record comes with the route,
 * so nothing is loaded here, and marking it as read is left to the list that opens it.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { AttachmentStrip } from '@/forms/common/attachments';
import { Screen } from '@/ui/layout/Screen';
import { NoticeArticle } from '../components/NoticeArticle';
import '../texts';

export default function NoticeDetail({ navigation, route }: ScreenProps<'NoticeDetail'>) {
  const { detailInfo } = route.params;
  return (
    <Screen ground="white" onBack={navigation.goBack} title={t('mobile.module.notification.bulletin')}>
      <NoticeArticle notice={detailInfo}>
        <AttachmentStrip files={detailInfo.files} />
      </NoticeArticle>
    </Screen>
  );
}
