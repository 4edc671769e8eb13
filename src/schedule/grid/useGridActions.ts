import { useState } from 'react';
import { t } from '@/core/i18n';
import { accepted, type Outcome, outcomeOfFailure, refused } from '@/core/outcome';
import type { Navigation } from '@/core/routes';
import { useSubmit } from '@/ui/forms/useSubmit';
import { confirm, inform } from '@/ui/overlays/confirm';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { pick } from '@/ui/pickers/pick';
import { timesText } from '../common/shiftTimes';
import type { GridStore } from './GridStore';
import { getShifts } from './gridReads';
import { deleteShifts, type Group, setShift, swapShifts } from './gridWrites';
import { inTurns } from './inTurns';
import '../texts';

function problemOf(outcome: Outcome): string | undefined {
  if (outcome.is === 'accepted') return undefined;
  if (outcome.is === 'unknown') return t('mobile.module.schedule.noanswer');
  return outcome.text || t('mobile.module.schedule.unchanged');
}

/** What the toolbar's buttons do. Rows that were written are read again, so the grid shows what the back end holds. */
export function useGridActions(store: GridStore, unitId: string, navigation: Navigation, onDone: () => void) {
  const { submit } = useSubmit();
  const [progress, setProgress] = useState<number>();
  const success = t('mobile.module.schedule.saved');

  /** One request for each employee; a failure leaves the others alone. */
  const writeEach = (write: (group: Group) => Promise<Outcome>) =>
    submit(async () => {
      const groups = store.groups();
      const problems: string[] = [];
      let done = 0;
      setProgress(0);
      await inTurns(groups, async (group) => {
        const outcome = await write(group).catch(outcomeOfFailure);
        if (outcome.is !== 'refused') store.reload(group.person.personId);
        const problem = problemOf(outcome);
        if (problem) problems.push(`${group.person.empName}: ${problem}`);
        setProgress(++done / groups.length);
      });
      setProgress(undefined);
      onDone();
      if (problems.length === 0) return accepted(undefined, success);
      void inform({ title: t('mobile.module.schedule.notallsaved'), message: problems.join('\n') });
      return refused();
    });

  async function set() {
    const options = await withLoading(() => getShifts(unitId)).catch(showError);
    if (!options || !navigation.isFocused()) return;
    const shift = await pick({
      title: t('mobile.module.schedule.shiftlist'),
      options,
      label: ({ shiftName }) => shiftName,
      detail: (one) => timesText(one),
    });
    if (shift) await writeEach((group) => setShift(shift, group));
  }

  function time() {
    const cell = store.selection[0]!;
    const modifyTimeCallBack = () => {
      store.reload(cell.personId);
      onDone();
    };
    navigation.navigate('ModifyScheduleTime', { selectData: [cell], modifyTimeCallBack });
  }

  async function swap() {
    const cells = store.selection;
    const isSure = await confirm({
      title: t('mobile.consts.basicSchedule.confirmChangeSchedule'),
      message: t('mobile.consts.basicSchedule.confirmChangeScheduleMessage'),
    });
    if (!isSure) return;
    await submit(() => swapShifts(cells), { success, unknown: t('mobile.module.schedule.noanswer') });
    for (const { personId } of cells) store.reload(personId);
    onDone();
  }

  async function remove() {
    const isSure = await confirm({
      title: t('mobile.consts.basicSchedule.confirmDeleteSchedule'),
      message: t('mobile.consts.basicSchedule.confirmDeleteScheduleMessage'),
      danger: true,
    });
    if (isSure) await writeEach(deleteShifts);
  }

  return { actions: { set, time, swap, delete: remove }, progress };
}
