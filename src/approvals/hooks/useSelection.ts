import { useCallback, useMemo, useRef } from 'react';
import { signMix, t } from '@/core/i18n';
import type { FormItem, FormRow } from '@/forms/common';
import { showMessage } from '@/ui/overlays/message';
import { batchLimits, workItemIdOf } from '../services/planBatch';
import { selectionProblem } from '../services/selectable';
import '../texts';

const warnOfLimit = (limit: number) =>
  showMessage('warning', signMix(t('mobile.module.verify.uploadlimit.alert'), limit));

export type Ticks = ReadonlySet<string>;

/**
 * The forms selected for a batch. They are always derived from the rows on show, so a tick whose row has gone signs
 * nothing. `keepsTicks`: select-all fills up the selection instead of starting from the top.
 */
export function useSelection(
  rows: readonly FormRow[],
  ticks: Ticks | undefined,
  setTicks: (ticks: Ticks) => void,
  keepsTicks: boolean,
) {
  const selectable = useMemo(() => {
    const forms = rows.map(({ item }) => item).filter((form) => !selectionProblem(form));
    return new Map(forms.map((form) => [workItemIdOf(form), form]));
  }, [rows]);
  const ids = [...selectable.keys()].filter((id) => ticks?.has(id));
  const forms = ids.map((id) => selectable.get(id)!);
  const limit = batchLimits().total;

  // The cards are memoised on `toggle`, so it reads the selection through a reference.
  const latest = useRef(ids);
  latest.current = ids;
  const toggle = useCallback(
    (form: FormItem) => {
      const problem = selectionProblem(form);
      if (problem) return showMessage('error', problem);
      const next = new Set(latest.current);
      const id = workItemIdOf(form);
      if (!next.delete(id)) next.add(id);
      if (next.size > limit) return warnOfLimit(limit);
      latest.current = [...next];
      setTicks(next);
    },
    [limit, setTicks],
  );

  const selectAll = (isOn: boolean) => {
    const all = new Set([...(keepsTicks ? ids : []), ...selectable.keys()]);
    if (isOn && all.size > limit) warnOfLimit(limit);
    setTicks(new Set(isOn ? [...all].slice(0, limit) : []));
  };

  const selected = new Set(forms);
  return {
    forms,
    isAll: ids.length > 0 && ids.length >= Math.min(limit, selectable.size),
    has: (form: FormItem) => selected.has(form),
    toggle,
    selectAll,
  };
}
