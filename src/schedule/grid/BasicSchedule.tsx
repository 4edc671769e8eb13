/*
 * Shows the schedule of one unit and period as a grid, to look at or to select cells in for
 * editing. A choice of unit or period goes through `ask`, which leads `useLatest` to load a new
 * frame. Each frame gets its own GridStore, shared by the grid and the edit toolbar, and `enter`
 * keeps the mode and the store's selection in step.
 */
import { useDeferredValue, useEffect, useMemo, useState } from 'react';
import { getNowFormatDate } from '@/core/dates';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { useEvent } from '@/core/useEvent';
import { Chip, Chips } from '@/ui/controls/Chip';
import { EmptyState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { showMessage } from '@/ui/overlays/message';
import { GridStore } from './GridStore';
import { getGridFrame } from './gridReads';
import { type Period, periodLabel, periodOf, SPECIFIC_DATES } from './periods';
import { ScheduleEditToolbar } from './ScheduleEditToolbar';
import { ScheduleGrid } from './ScheduleGrid';
import type { Unit } from './units';
import '../texts';

interface Asked {
  unit?: Unit;
  period: Period;
  /** Choosing what is shown already loads it anew. */
  round: number;
}

type Mode = 'view' | 'edit' | 'all';

/**
 * The button goes from 'view' to 'edit' and from then on switches between 'edit' and 'all'. The
 * way back to 'view' is the finish action, the toolbar's `onDone` or a new store.
 */
const modeButtons: Record<Mode, { titleKey: string; next: Mode }> = {
  view: { titleKey: 'mobile.module.myschedule.default.title', next: 'edit' },
  edit: { titleKey: 'mobile.module.common.selectall', next: 'all' },
  all: { titleKey: 'mobile.module.common.selectall.cancel', next: 'edit' },
};

export default function BasicSchedule({ navigation }: ScreenProps<'BasicSchedule'>) {
  const [{ unit, period, round }, setAsked] = useState<Asked>(() => ({
    period: periodOf(0, getNowFormatDate()),
    round: 0,
  }));
  // Merges into the newest state, so a new period keeps the unit and a new unit keeps the period.
  const ask = (choice: Partial<Asked>) =>
    setAsked((before) => ({ ...before, ...choice, round: before.round + 1 }));
  // Calender is opened without a callback, so its dates arrive as an event.
  useEvent('SpecificDate', (dates) => ask({ period: { option: SPECIFIC_DATES, dates } }));

  const frame = useLatest(unit && { unitId: unit.unitId, period, round }, {
    load: (asked, { tag }) => getGridFrame(asked.unitId, asked.period, tag),
  });
  // Tied to the data, so a render for another reason keeps the loaded rows and the selection.
  const store = useMemo(() => frame.data && new GridStore(frame.data), [frame.data]);
  // Stopping is final: the store aborts its running requests and loads nothing more. It therefore
  // happens only when the store is replaced or the screen goes away.
  useEffect(() => () => store?.stop(), [store]);

  // Another unit or period is another store, and opens in view mode.
  const [editing, setEditing] = useState<{ store?: GridStore; mode: Mode }>({ mode: 'view' });
  // The mode counts only for the store it was set with. When a new frame brings another store,
  // this gives 'view' in that very render, with no effect needed to reset it.
  const mode = editing.store === store ? editing.mode : 'view';
  function enter(next: Mode) {
    if (next === 'all') store?.selectAll();
    else store?.clearSelection();
    // Set on the store directly, so that the next press on a cell already follows the new mode
    // while the deferred `isEditing` below may still lag behind.
    if (store) store.isEditing = next !== 'view';
    setEditing({ store, mode: next });
  }

  // The buttons answer at once, also where the cells take a while.
  const isEditing = useDeferredValue(mode !== 'view');

  const selectUnit = t('mobile.module.schedule.selectori');
  const chooseUnit = () =>
    navigation.navigate('OriDepartment', { callBack: (chosen) => ask({ unit: chosen }) });
  function choosePeriod() {
    if (!unit) return showMessage('error', t('mobile.consts.basicSchedule.selectDepartmentWarning'));
    navigation.navigate('CycleDate', {
      selectCycle: period.option,
      // Today is read again at the moment of choosing, so a screen left open past midnight gets
      // the week of the new day.
      dateCallBack: (option) => ask({ period: periodOf(option, getNowFormatDate()) }),
    });
  }

  return (
    <Screen
      actions={[
        {
          title: t(modeButtons[mode].titleKey),
          disabled: !store?.frame.persons.length,
          onPress: () => enter(modeButtons[mode].next),
        },
      ]}
      empty={{ title: t('mobile.module.schedule.nopeople') }}
      footer={
        unit &&
        store &&
        mode !== 'view' && (
          <ScheduleEditToolbar
            navigation={navigation}
            onDone={() => enter('view')}
            store={store}
            unitId={unit.unitId}
          />
        )
      }
      ground="white"
      isEmpty={({ persons }) => persons.length === 0}
      onBack={navigation.goBack}
      scroll={false}
      startAction={
        mode === 'view'
          ? undefined
          : { title: t('mobile.module.common.finish'), onPress: () => enter('view') }
      }
      state={unit && frame}
      title={t('mobile.module.home.functions.s010310')}
      top={
        <Chips scroll>
          <Chip
            icon="ic_arrow_down"
            onPress={chooseUnit}
            selected={unit !== undefined}
            title={unit?.unitName ?? selectUnit}
          />
          <Chip icon="ic_arrow_down" onPress={choosePeriod} title={periodLabel(period.option)} />
        </Chips>
      }
    >
      {store ? (
        <ScheduleGrid isEditing={isEditing} store={store} />
      ) : (
        <EmptyState
          action={{ title: t('mobile.module.schedule.select'), onPress: chooseUnit }}
          title={t('mobile.module.schedule.chooseunit')}
        />
      )}
    </Screen>
  );
}
