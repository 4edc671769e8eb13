/*
 * Lists the bulletins and opens one when it is pressed. Opening an unread one also marks it as
 * read at the back end, then in the loaded rows, and finally refreshes the unread counts. The
 * marking runs beside the navigation, so a slow request doesn't hold up the article.
 */
import { t } from '@/core/i18n';
import { usePaged } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { PagedList } from '@/ui/lists/PagedList';
import { showError } from '@/ui/overlays/showError';
import { NoticeCard } from '../components/NoticeCard';
import { settingsAction } from '../components/settingsAction';
import { textStyles } from '../components/textStyles';
import { getNotices, type NoticeRecord, setNoticeRead } from '../services/notices';
import { refreshUnread } from '../services/unread';
import '../texts';

export default function NoticeList({ navigation }: ScreenProps<'NoticeList'>) {
  const paged = usePaged<null, NoticeRecord>(null, {
    load: async (_, { tag }) => ({ rows: await getNotices(tag) }),
    idOf: ({ id }) => id,
  });

  const markRead = async (id: string) => {
    try {
      await setNoticeRead(id);
      // Changes the row in place once the back end has agreed, which spares a reload and keeps the
      // scroll position.
      paged.update((rows) => rows.map((row) => (row.id === id ? { ...row, isRead: true } : row)));
    } catch (error) {
      showError(error);
    }
    // Outside the `try`, so the counts are fetched again after a failure as well.
    await refreshUnread();
  };
  const open = (notice: NoticeRecord) => {
    // Compares with false on purpose: a record that doesn't say whether it has been read sends no
    // request.
    if (notice.isRead === false) void markRead(notice.id);
    navigation.navigate('NoticeDetail', { detailInfo: notice });
  };

  return (
    <Screen
      actions={[settingsAction(navigation, 'announcement')]}
      onBack={navigation.goBack}
      scroll={false}
      title={t('mobile.module.notification.bulletin')}
    >
      <PagedList
        contentContainerStyle={textStyles.list}
        empty={{ title: t('mobile.module.notification.notinonotification') }}
        paged={paged}
        renderRow={(notice) => <NoticeCard notice={notice} onPress={() => open(notice)} />}
      />
    </Screen>
  );
}
