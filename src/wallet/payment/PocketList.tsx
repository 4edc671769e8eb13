/*
 * Lists the notices of packets and lets the person take the money in a new one. Opening a new
 * notice shows its cover, then transfers the money, marks the rows as taken, tells the wallet page
 * to reload and goes on to the packet's page. Other notices go to that page directly.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { usePaged } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { markSourceRead } from '@/messages';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { WatermarkOverlay } from '@/ui/layout/Watermark';
import { PagedList } from '@/ui/lists/PagedList';
import { showCover } from './PocketModal';
import { PocketRow } from './PocketRow';
import { getWalletNotices, type Notice, transferWallet } from './packets';
import '../icons';
import '../texts';

export default function PocketList({ navigation, route }: ScreenProps<'PocketList'>) {
  const { notiData } = route.params ?? {};
  const agentId = notiData?.AgentID ?? 'trvmInfo';
  const paged = usePaged(
    {},
    { load: (_, { page, tag }) => getWalletNotices(page, tag), idOf: ({ id }: Notice) => id },
  );
  const { run } = useSubmit();
  useEffect(() => void markSourceRead(agentId), [agentId]);

  // The order matters: rows are marked and the event is sent only after the transfer has
  // succeeded. Closing the cover ends it with nothing taken.
  const open = async (notice: Notice) => {
    if (notice.state === 'new') {
      if (!(await showCover(notice))) return;
      // It may have expired meanwhile, or have been taken although no answer came.
      if (!(await run(() => transferWallet(notice)))) return paged.reload();
      // Matched by `moneyDetailId` and not by the row's `id`, so several notices of the same
      // packet change together.
      paged.update((rows) =>
        rows.map((row) => (row.moneyDetailId === notice.moneyDetailId ? { ...row, state: 'taken' } : row)),
      );
      // The wallet page listens for this and reloads its balance and records.
      emit('updateMultipleWallet');
    }
    navigation.navigate('PocketPage', { rowData: notice });
  };

  const settings = {
    title: t('mobile.module.webview.noticesettings'),
    icon: 'token_more',
    onPress: () => navigation.navigate('NoticeNewSetting', { agentID: agentId }),
  };
  return (
    <View style={styles.page}>
      <Screen
        actions={[settings]}
        onBack={navigation.goBack}
        scroll={false}
        title={t('mobile.module.notification.noticoinarrival')}
      >
        <PagedList
          contentContainerStyle={styles.list}
          paged={paged}
          renderRow={(notice) => <PocketRow notice={notice} onPress={() => open(notice)} />}
        />
      </Screen>
      <WatermarkOverlay scope="5" />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, list: { paddingBottom: 40 } });
