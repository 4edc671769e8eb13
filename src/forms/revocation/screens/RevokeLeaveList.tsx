/*
 * Lists the leave records that can be revoked, and opens one or collects several for a batch. The
 * route name decides whether photos are taken and which detail screen opens. `ticked` holds the
 * keys being chosen and `revoking` the records handed to the reason sheet. A refresh event reloads
 * the rows, and the choice is matched against them again on each render.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { on } from '@/core/events';
import { t } from '@/core/i18n';
import { usePaged } from '@/core/paged';
import type { Navigation } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Checkbox } from '@/ui/controls/Checkbox';
import { Screen } from '@/ui/layout/Screen';
import { PagedList } from '@/ui/lists/PagedList';
import { BatchReasonSheet } from '../components/BatchReasonSheet';
import { RevokeLeaveItem } from '../components/RevokeLeaveItem';
import { getRevokeList, type RevokeLeaveRecord } from '../services/records';
import '../texts';

interface Props {
  navigation: Navigation;
  route: { name: string };
}

/** As `NewRevokeCloud` a record can be revoked in part; as `RevokeLeaveNew` photos can be added instead. */
export default function RevokeLeaveList({ navigation, route }: Props) {
  const takesPhotos = route.name === 'RevokeLeaveNew';
  // The loader ignores its first argument and returns the whole list at once. `key` identifies a
  // row here and in `ticked`, so it must stay the same across reloads.
  const paged = usePaged('revocable', {
    load: async (_, { tag }) => ({ rows: await getRevokeList(tag) }),
    idOf: (record: RevokeLeaveRecord) => record.key,
  });
  // Without a dependency list the effect subscribes again after each render, so the handler has
  // the current `paged`. What `on` returns serves as the cleanup. Events with a falsy value don't
  // reload.
  useEffect(() => on('REFRESH_CORNER_EVENT', (isNeeded) => void (isNeeded && paged.reload())));

  // Undefined means that nothing is being chosen. An empty set means choosing has begun with
  // nothing ticked.
  const [ticked, setTicked] = useState<ReadonlySet<string>>();
  // Keeps the records as they were when confirmed, so a reload behind the sheet doesn't change
  // what it submits.
  const [revoking, setRevoking] = useState<RevokeLeaveRecord[]>();
  const { rows } = paged;
  const isBatch = ticked !== undefined && rows.length > 0;
  // Taken from the rows, not from the ticks: if three are ticked and a reload drops one, two
  // remain chosen.
  const chosen = rows.filter(({ key }) => ticked?.has(key));

  // The update works from the previous set, so no dependencies are needed and the function stays
  // the same. Memoized cards that weren't ticked can then skip rendering.
  const toggle = useCallback(({ key }: RevokeLeaveRecord) => {
    setTicked((before) => {
      // A copy, as React wouldn't see a change made inside the same set.
      const next = new Set(before);
      // `delete` tells whether the key was there. From {a, b}, toggling b leaves {a}, while
      // toggling c gives {a, b, c}.
      if (!next.delete(key)) next.add(key);
      return next;
    });
  }, []);
  const open = useCallback(
    ({ wire }: RevokeLeaveRecord) => {
      if (takesPhotos) return navigation.navigate('NewRevokeDetail', { rowData: wire });
      // The raw record is copied before the flags are added, so the list's own data stays
      // unchanged.
      const rowData = { ...wire, showRaido: false, checked: false, showNext: false };
      navigation.navigate('NewRevokeDetailCloud', { rowData });
    },
    [navigation, takesPhotos],
  );

  // Shown only while there are rows, so the "all" box can't appear ticked because 0 equals 0.
  const selectAllBar = (
    <ActionBar
      above={
        <Checkbox
          checked={chosen.length === rows.length}
          label={t('mobile.module.common.selectall')}
          onChange={(all) => setTicked(new Set(all ? rows.map(({ key }) => key) : []))}
        />
      }
    >
      <Button
        disabled={chosen.length === 0}
        onPress={() => setRevoking(chosen)}
        title={t('mobile.module.common.ok')}
      />
    </ActionBar>
  );

  // Outside a batch `checked` is undefined, which makes the cards buttons that open. In one, the
  // same cards become checkboxes. The batch action goes away when the list is empty.
  return (
    <Screen
      actions={[
        rows.length > 0 && {
          title: t(isBatch ? 'mobile.module.common.cancel' : 'mobile.module.revoke.batch'),
          // Cancelling drops the ticks, so the next batch starts empty.
          onPress: () => setTicked(isBatch ? undefined : new Set()),
        },
      ]}
      footer={isBatch && selectAllBar}
      onBack={() => navigation.goBack()}
      scroll={false}
      title={t('mobile.module.home.functions.s010170')}
    >
      <PagedList
        contentContainerStyle={styles.list}
        empty={{ title: t('mobile.module.revoke.leaveapply'), text: t('mobile.revocation.emptyhint') }}
        paged={paged}
        renderRow={(record) => (
          <RevokeLeaveItem
            checked={ticked?.has(record.key)}
            onPress={isBatch ? toggle : open}
            record={record}
          />
        )}
      />
      {revoking && (
        <BatchReasonSheet
          onCancel={() => setRevoking(undefined)}
          onRevoked={() => {
            // The sheet is closed and the choice cleared before going back, so neither is left
            // over if the list stays mounted.
            setRevoking(undefined);
            setTicked(undefined);
            navigation.goBack();
          }}
          records={revoking}
          takesPhotos={takesPhotos}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 1, paddingBottom: 16 } });
