import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { toCount } from '@/core/common';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { useSubmit } from '@/ui/forms/useSubmit';
import { EmptyNote } from '@/ui/layout/EmptyDataView';
import { Header } from '@/ui/layout/Header';
import '@/ui/media/pictures';
import { DividerLine } from '@/ui/controls/text';
import { Pulse } from '@/ui/layout/Pulse';
import { pullToRefresh } from '@/ui/lists/refresh';
import { cardStyle, vars } from '@/ui/theme';
import { MessageItemView } from '../components/MessageItemView';
import { categoryOf } from '../services/categories';
import { type AgentEntry, updateNotice } from '../services/messages';
import { refreshUnread, useUnread } from '../services/unread';
import '../icons';
import '../texts';

/** The messages tab: every source with its latest message. */
export default function MessageTabPage() {
  const { run } = useSubmit();
  const { data, error } = useUnread() ?? {};
  const [isRefreshing, setRefreshing] = useState(false);

  const refresh = async () => {
    setRefreshing(true);
    await refreshUnread();
    setRefreshing(false);
  };
  const readAll = () =>
    run(async () => {
      await updateNotice();
      await refreshUnread();
    });
  const open = ({ agentId, title }: AgentEntry) =>
    NavigationService.goToUncheckedName(categoryOf(agentId).route, {
      agentID: agentId,
      title,
      onLoadNotificationMessage: refreshUnread,
    });

  const list = data?.list ?? [];
  const hasUnread = list.some(({ num }) => toCount(num) > 0);
  return (
    <View style={styles.page}>
      <Header
        actions={[
          hasUnread && {
            title: t('mobile.module.notification.oneclickread'),
            icon: 'clear_img',
            onPress: readAll,
          },
        ]}
        title={t('mobile.module.home.tab.notice')}
      />
      <ScrollView refreshControl={pullToRefresh(refresh, isRefreshing)} style={styles.page}>
        {list.length > 0 && (
          <View style={styles.list}>
            {list.map((entry, at) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a source may be sent twice
              <View key={`${entry.agentId} ${at}`}>
                {at > 0 && <DividerLine style={styles.line} />}
                <MessageItemView entry={entry} onPress={() => open(entry)} />
              </View>
            ))}
          </View>
        )}
        {!data && error === undefined && <ListPlaceholder />}
        {data && list.length === 0 && (
          <EmptyNote
            emptyIcon="empty"
            emptySubTitle={t('mobile.module.notification.notinonotification2')}
            emptyTitle={t('mobile.module.notification.notinonotification')}
          />
        )}
        {!data && error !== undefined && (
          <EmptyNote
            action={{ title: t('mobile.module.notification.retry'), onPress: refresh }}
            emptyIcon="network_error"
            emptySubTitle={t('mobile.module.notification.failed.hint')}
            emptyTitle={t('mobile.module.notification.failed')}
          />
        )}
      </ScrollView>
    </View>
  );
}

/** Stands where the messages will be. */
function ListPlaceholder() {
  return (
    <View style={styles.list}>
      <Pulse>
        {[0, 1, 2].map((row) => (
          <View key={row} style={styles.row}>
            <View style={[styles.grey, styles.greyIcon]} />
            <View>
              <View style={[styles.grey, styles.greyTitle]} />
              <View style={[styles.grey, styles.greyText]} />
            </View>
          </View>
        ))}
      </Pulse>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$page_ground_color },
  list: { ...cardStyle, marginVertical: 12, overflow: 'hidden' },
  line: { marginStart: 78 },
  row: { height: 76, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center', gap: 14 },
  grey: { borderRadius: 7, backgroundColor: vars.$quiet_color },
  greyIcon: { width: 48, height: 48, borderRadius: 14 },
  greyTitle: { width: 110, height: 14 },
  greyText: { width: 190, height: 12, marginTop: 10 },
});
