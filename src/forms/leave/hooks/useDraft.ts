import { useRef, useState } from 'react';
import { useLatest } from '@/core/latest';
import { showMessage } from '@/ui/overlays/message';
import type { Draft, Duration, Edit } from '../services/draft';
import type { Variant } from '../variants/Variant';

interface Revision {
  /** Grows with every edit that moves the duration; an answer belongs to exactly one. */
  number: number;
  draft: Draft;
}

const settled = (draft: Draft, duration: Duration | undefined): Draft =>
  duration ? { ...draft, span: duration.span, needsShiftTimes: false } : draft;

const changesNothing = (draft: Draft, edit: Edit) =>
  (edit.is === 'type' && edit.type === draft.type) || (edit.is === 'mode' && edit.mode === draft.mode);

const keepsDuration = (variant: Variant, edit: Edit) =>
  edit.is === 'repeat' && (!variant.asksWithCount || edit.repeat.count === '');

/** Type, mode and span, and the duration that the back end has given for exactly these. */
export function useDraft(variant: Variant, first: () => Draft) {
  const [revision, setRevision] = useState<Revision>(() => ({ number: 0, draft: first() }));
  const { number, draft } = revision;
  const spanProblem = variant.spanProblem(draft);
  const asks = !spanProblem && (variant.asks?.(draft) ?? true);
  const answer = useLatest(asks ? number : undefined, { load: (_, { tag }) => variant.measure(draft, tag) });
  const duration = variant.ownDuration?.(draft) ?? answer.data;

  // A picker answers many renders after it was opened, and the duration may have come in between.
  const now = useRef({ revision, duration });
  now.current = { revision, duration };

  /** False when nothing has changed. */
  function edit(change: Edit): boolean {
    const { revision: before, duration: shown } = now.current;
    if (changesNothing(before.draft, change)) return false;
    const keeps = keepsDuration(variant, change);
    const next = variant.edit(keeps ? before.draft : settled(before.draft, shown), change, shown);
    if (typeof next === 'string') {
      showMessage('error', next);
      return false;
    }
    const after = { number: keeps ? before.number : before.number + 1, draft: next };
    now.current = { revision: after, duration: keeps ? shown : undefined };
    setRevision(after);
    return true;
  }

  return {
    draft: settled(draft, duration),
    duration,
    spanProblem,
    isMeasuring: answer.isLoading,
    failure: answer.error,
    measureAgain: () => answer.reload(),
    edit,
  };
}

export type Timing = ReturnType<typeof useDraft>;
