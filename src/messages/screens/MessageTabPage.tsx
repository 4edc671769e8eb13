import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { on } from '@/core/events';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { EmptyNote } from '@/ui/EmptyDataView';
import { NavigationBar } from '@/ui/navigationBars';
import '@/ui/pictures';
import { pullToRefresh } from '@/ui/refresh';
import { showError } from '@/ui/showError';
import { DividerLine } from '@/ui/text';
import { vars } from '@/ui/theme';
import { withLoading } from '@/ui/waiting';
import { MessageItemView } from '../components/MessageItemView';
import { categoryOf } from '../services/categories';
import { type AgentEntry, updateNotice } from '../services/messages';
import { refreshUnread, useUnread } from '../services/unread';
import '../icons';
import '../texts';

/** The messages tab: every source with its latest message. */
export default function MessageTabPage() {
  const { data, error } = useUnread() ?? {};
  const [isRefreshing, setRefreshing] = useState(false);
  useEffect(() => on('notificationTab', () => void refreshUnread()), []);

  const refresh = async () => {
    setRefreshing(true);
    await refreshUnread();
    setRefreshing(false);
  };
  const readAll = () =>
    withLoading(async () => {
      await updateNotice();
      await refreshUnread();
    }).catch(showError);
  const open = ({ agentId, title }: AgentEntry) =>
    NavigationService.goToRouterName(categoryOf(agentId).route, {
      agentID: agentId,
      title,
      onLoadNotificationMessage: refreshUnread,
    });

  const list = data?.list ?? [];
  const hasUnread = list.some(({ num }) => Number(num) > 0);
  return (
    <View style={styles.page}>
      <NavigationBar
        barStyle="dark-content"
        leftButton={false}
        onPressRightContainerRightButton={readAll}
        rightContainerRightImage={hasUnread ? 'clear_img' : undefined}
        rightContainerRightLabel={t('mobile.module.notification.oneclickread')}
        title={t('mobile.module.home.tab.notice')}
      />
      <ScrollView refreshControl={pullToRefresh(refresh, isRefreshing)} style={styles.page}>
        {list.map((entry, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a source may be sent twice
          <View key={`${entry.agentId} ${at}`}>
            {at > 0 && <DividerLine style={styles.line} />}
            <MessageItemView entry={entry} onPress={() => open(entry)} />
          </View>
        ))}
        {data && list.length === 0 && (
          <EmptyNote
            emptyIcon="empty"
            emptySubTitle={t('mobile.module.notification.notinonotification2')}
            emptyTitle={t('mobile.module.notification.notinonotification')}
          />
        )}
        {!data && error !== undefined && (
          <EmptyNote
            emptyIcon="network_error"
            emptySubTitle={t('mobile.module.notification.failed.hint')}
            emptyTitle={t('mobile.module.notification.failed')}
          />
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$G_color_white },
  line: { marginStart: 78 },
});
