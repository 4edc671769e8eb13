/*
 * Renders the unread store as the messages tab, with the to-do entry in a card of its own above
 * the other sources. The component keeps no copy of the messages: pulling down, retrying and
 * marking all as read each end in `refreshUnread`, and the new state comes back through
 * `useUnread`. Which of the placeholder, empty note or error note appears depends on whether data
 * or an error is there.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { useSubmit } from '@/ui/forms/useSubmit';
import { EmptyNote } from '@/ui/layout/EmptyDataView';
import { Header } from '@/ui/layout/Header';
import '@/ui/media/pictures';
import { DividerLine } from '@/ui/controls/text';
import { Pulse } from '@/ui/layout/Pulse';
import { pullToRefresh } from '@/ui/lists/refresh';
import { cardStyle, vars } from '@/ui/theme';
import { MessageItemView } from '../components/MessageItemView';
import { SourceRow } from '../components/SourceRow';
import { openSource } from '../services/categories';
import { markAllRead } from '../services/messages';
import { refreshUnread, useUnread } from '../services/unread';
import '../icons';
import '../texts';

/** The messages tab: every source with its latest message. */
export default function MessageTabPage() {
  const { run } = useSubmit();
  // There may be no state yet. Both values are then undefined, which is the case that shows the
  // placeholder.
  const { data, error } = useUnread() ?? {};
  // Only for the spinner of the pull gesture and the retry. The refresh after marking all as read
  // leaves it alone.
  const [isRefreshing, setRefreshing] = useState(false);

  const refresh = async () => {
    setRefreshing(true);
    await refreshUnread();
    setRefreshing(false);
  };
  const readAll = () =>
    run(async () => {
      // The order counts: a refresh that overtook the marking could bring back the old numbers. If
      // the marking throws, the refresh is skipped.
      await markAllRead();
      await refreshUnread();
    });

  const all = data?.list ?? [];
  // The to-do entry is recognised by its `agentId` and may be missing, in which case its card is
  // left out.
  const todo = all.find(({ agentId }) => agentId === 'todo');
  // Compares the entries themselves, so this drops just the one found above. With no to-do entry,
  // nothing equals undefined and the list stays whole.
  const list = all.filter((entry) => entry !== todo);
  // Looks at the to-do entry too, so the button for marking all as read also appears when that is
  // the only one with a number above 0.
  const hasUnread = all.some(({ num }) => num > 0);
  // Data wins over an error: if a later refresh fails, the sources already known stay on screen
  // and no error note appears. The empty note looks at `list` alone, so it can stand below the
  // to-do card.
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
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={pullToRefresh(refresh, isRefreshing)}
        style={styles.page}
      >
        {todo && (
          <View style={styles.list}>
            <MessageItemView entry={todo} onPress={() => openSource(todo)} />
          </View>
        )}
        {list.length > 0 && (
          <View style={styles.list}>
            {list.map((entry, at) => (
              <View key={entry.agentId}>
                {at > 0 && <DividerLine style={styles.line} />}
                <SourceRow entry={entry} />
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
  // Three grey rows are enough to suggest a list. Their number and order never change, so the
  // number can serve as the key.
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

/**
 * The dividing line starts at 78, which is where the text of a placeholder row begins: 16 of
 * padding, 48 for the icon and 14 of gap.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$page_ground_color },
  content: { paddingBottom: 12 },
  list: { ...cardStyle, marginTop: 12, marginBottom: 0, overflow: 'hidden' },
  line: { marginStart: 78 },
  row: { height: 76, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center', gap: 14 },
  grey: { borderRadius: 7, backgroundColor: vars.$quiet_color },
  greyIcon: { width: 48, height: 48, borderRadius: 14 },
  greyTitle: { width: 110, height: 14 },
  greyText: { width: 190, height: 12, marginTop: 10 },
});
