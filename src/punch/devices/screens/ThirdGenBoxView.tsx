/*
 * Combines a scan for nearby boxes with the list from the back end and splits the result into
 * boxes to do and boxes done. A press configures one box, or in selection mode ticks it so that
 * several go together. Both ways end in configure, which opens DeviceConfigView and refreshes this
 * screen's data through the success callback.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { allRows } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { onBluetoothChange } from '@/host/beacons';
import { canReachBoxes } from '@/host/boxes';
import type { ScannedBox } from '@/host/boxes/types';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Checkbox } from '@/ui/controls/Checkbox';
import { Tabs } from '@/ui/controls/Tabs';
import { EmptyState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { PagedList } from '@/ui/lists/PagedList';
import { BoxSearching } from '../components/BoxSearching';
import { ThirdGenBoxRow } from '../components/ThirdGenBoxRow';
import { useBoxScan } from '../hooks/useBoxScan';
import { bluetoothProblem } from '../services/bluetoothProblem';
import { getServerBoxes, splitBoxes } from '../services/thirdGenBoxes';
import '../texts';

/**
 * Stands in for an empty list: a text if boxes can't be reached at all, a text for a Bluetooth
 * problem, or else the searching view.
 */
function InPlaceOfBoxes() {
  // These hooks come before the early return because React needs the same hooks in the same order
  // on every render.
  const { data: problem, reload } = useLatest(null, { load: bluetoothProblem });
  const lookAgain = useEffectEvent(() => reload());
  // Checks again whenever Bluetooth changes, so the text doesn't outlast the problem.
  useEffect(() => onBluetoothChange(() => lookAgain()), []);
  if (!canReachBoxes) return <EmptyState title={t('mobile.module.devices.nokit')} />;
  return problem ? <EmptyState title={t(problem)} /> : <BoxSearching />;
}

/** The third-generation boxes nearby; one or several of them are handed on to be configured. */
export default function ThirdGenBoxView({ navigation }: ScreenProps<'Change3GBluetooth'>) {
  const server = useLatest(null, { load: getServerBoxes });
  const [isConfiguring, setConfiguring] = useState(false);
  const [page, setPage] = useState<'undo' | 'did'>('undo');
  /** By MAC address, as each scan brings new records. Undefined outside selection mode. */
  const [ticks, setTicks] = useState<readonly string[]>();
  // Worked out afresh on each render. Until the back end has answered, its list counts as empty.
  const lists = splitBoxes(useBoxScan(!isConfiguring), server.data ?? []);
  // A ticked box that has dropped out of undo is neither counted nor configured. With ticks A, B,
  // C and undo A, C, D, two are ticked, so select all is unchecked.
  const ticked = lists.undo.filter(({ macAddress }) => ticks?.includes(macAddress));
  // Ticks outlive a change of tab, but selection applies only on the undo page.
  const isSelecting = page === 'undo' && ticks !== undefined;

  const configure = (data: ScannedBox[]) => {
    setConfiguring(true);
    // Resumes the scan, ends selection mode and reloads the back end's list, so that the split
    // reflects the boxes just set up.
    const successCallBack = () => {
      setConfiguring(false);
      setTicks(undefined);
      void server.reload();
    };
    // The first box of the back end's list supplies the uuid for the whole run, or '' if there is
    // none.
    navigation.navigate('DeviceConfigView', { data, uuid: server.data?.[0]?.uuid ?? '', successCallBack });
  };
  const renderRow = (box: ScannedBox) => {
    // Also one that is set up: the back end may not have learned of it.
    if (!isSelecting) return <ThirdGenBoxRow box={box} onPress={() => configure([box])} />;
    // isSelecting includes the test for undefined, so TypeScript knows that ticks is an array
    // here.
    const checked = ticks.includes(box.macAddress);
    const toggle = () =>
      setTicks(checked ? ticks.filter((mac) => mac !== box.macAddress) : [...ticks, box.macAddress]);
    return <ThirdGenBoxRow box={box} checked={checked} onPress={toggle} />;
  };

  // isEmpty is always false because an empty answer from the back end must not hide the boxes that
  // the scan found. Select all also requires at least one tick, as 0 of 0 would otherwise count as
  // all.
  return (
    <Screen
      actions={[
        page === 'undo' && {
          title: t(isSelecting ? 'mobile.module.common.cancel' : 'mobile.module.changebht.choose'),
          // An empty array enters selection mode and undefined leaves it. Cancelling stays
          // possible even if the list has emptied meanwhile.
          onPress: () => setTicks(isSelecting ? undefined : []),
          disabled: !isSelecting && lists.undo.length === 0,
        },
      ]}
      borderless
      footer={
        isSelecting && (
          <ActionBar
            above={
              <Checkbox
                checked={ticked.length > 0 && ticked.length === lists.undo.length}
                label={`${t('mobile.module.common.selectall')} · ${t('mobile.module.changebht.select', { 0: ticked.length })}`}
                onChange={(all) => setTicks(all ? lists.undo.map(({ macAddress }) => macAddress) : [])}
              />
            }
          >
            <Button
              disabled={ticked.length === 0}
              onPress={() => configure(ticked)}
              title={t('mobile.module.common.ok')}
            />
          </ActionBar>
        )
      }
      isEmpty={() => false}
      onBack={navigation.goBack}
      scroll={false}
      state={server}
      title={t('mobile.module.home.functions.s010544')}
      top={
        <Tabs
          onChange={setPage}
          tabs={[
            { key: 'undo', title: t('mobile.module.changebht.undo'), badge: lists.undo.length },
            { key: 'did', title: t('mobile.module.changebht.did') },
          ]}
          value={page}
        />
      }
    >
      <PagedList
        canRefresh={false}
        empty={<InPlaceOfBoxes />}
        paged={allRows(lists[page], (box) => box.macAddress)}
        renderRow={renderRow}
      />
    </Screen>
  );
}
