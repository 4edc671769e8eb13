/*
 * Runs the grid's four actions and reports how far a longer one has come. Setting and deleting go
 * through writeAll, which sends one request per group by way of writeEach; swapping sends all its
 * cells in one request, and changing a time is left to another screen. After a write, the affected
 * rows are reloaded through the store and onDone is called. `progress` is a share from 0 to 1
 * during writeAll and undefined otherwise.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { accepted, type Outcome, refused } from '@/core/outcome';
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
import { writeEach } from './writeEach';
import '../texts';

/** What the toolbar's buttons do. Rows that were written are read again, so the grid shows what the back end holds. */
export function useGridActions(store: GridStore, unitId: string, navigation: Navigation, onDone: () => void) {
  const { submit } = useSubmit();
  const [progress, setProgress] = useState<number>();
  const success = t('mobile.module.schedule.saved');

  const writeAll = (write: (group: Group) => Promise<Outcome>) =>
    submit(async () => {
      // Zero rather than undefined, so a run counts as under way before its first answer. With
      // four groups, the answers then bring 0.25, 0.5, 0.75 and 1.
      setProgress(0);
      const { problems, hasSessionEnded } = await writeEach(
        store.groups(),
        write,
        (group, outcome, share) => {
          // A lost answer reloads the row too, since the change may have been made all the same.
          // Only a refusal leaves the row as it is.
          if (outcome.is !== 'refused') store.reload(group.person.personId);
          setProgress(share);
        },
      );
      // Needed even after a full run, and the share may also stop short of 1 when groups were left
      // unsent.
      setProgress(undefined);
      // Its refused reloads would ask for a new login again, and close what is told here.
      if (hasSessionEnded) store.stop();
      // Comes before the check for problems, so it also runs when only some of the groups were
      // written.
      onDone();
      if (problems.length === 0) return accepted(undefined, success);
      void inform({
        // The alert of an ended session would cover it, and its button leads away.
        onTop: hasSessionEnded,
        title: t('mobile.module.schedule.notallsaved'),
        message: problems.join('\n\n'),
      });
      // Carries no text, because the dialog above already lists the reasons.
      return refused();
    });

  async function set() {
    const options = await withLoading(() => getShifts(unitId)).catch(showError);
    // The user may have left while the shifts were loading, and the picker would then open over
    // another screen.
    if (!options || !navigation.isFocused()) return;
    const shift = await pick({
      title: t('mobile.module.schedule.shiftlist'),
      options,
      label: ({ shiftName }) => shiftName,
      detail: (one) => timesText(one),
    });
    if (shift) await writeAll((group) => setShift(shift, group));
  }

  function time() {
    // Uses the first selected cell only, so the selection must not be empty.
    const cell = store.selection[0]!;
    const modifyTimeCallBack = () => {
      store.reload(cell.personId);
      onDone();
    };
    navigation.navigate('ModifyScheduleTime', { selectData: [cell], modifyTimeCallBack });
  }

  async function swap() {
    // Held from before the question, so that the request and the reloads below concern the same
    // cells even if the store's selection is replaced meanwhile.
    const cells = store.selection;
    const isSure = await confirm({
      title: t('mobile.consts.basicSchedule.confirmChangeSchedule'),
      message: t('mobile.consts.basicSchedule.confirmChangeScheduleMessage'),
    });
    if (!isSure) return;
    await submit(() => swapShifts(cells), { success, unknown: t('mobile.module.schedule.noanswer') });
    // Does not depend on the result of the submit: after a lost answer, only a fresh read tells
    // whether the swap took place.
    for (const { personId } of cells) store.reload(personId);
    onDone();
  }

  async function remove() {
    const isSure = await confirm({
      title: t('mobile.consts.basicSchedule.confirmDeleteSchedule'),
      message: t('mobile.consts.basicSchedule.confirmDeleteScheduleMessage'),
      danger: true,
    });
    if (isSure) await writeAll(deleteShifts);
  }

  return { actions: { set, time, swap, delete: remove }, progress };
}
