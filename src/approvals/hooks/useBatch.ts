/*
 * Takes a batch decision from the press to the message about its result. `start` lets one run in
 * at a time; `decide` checks the selection, loads rights and comment rules if they are lacking,
 * asks for a comment and plans the chunks; `send` shows a waiting overlay or a progress bar while
 * they go out. The selection is read through a reference to the latest render, because the rows
 * may change while the prompt is open.
 */
import { useRef, useState } from 'react';
import { emit } from '@/core/events';
import { FormTypeService } from '@/core/forms/formTypes';
import { signMix, t } from '@/core/i18n';
import { emojiFilter } from '@/core/validation';
import type { FormItem, SignAction } from '@/forms/common';
import { isRecordKnown } from '@/login';
import { showMessage } from '@/ui/overlays/message';
import type { ProgressBarHandle } from '@/ui/overlays/ProgressBarModal';
import { prompt } from '@/ui/overlays/prompt';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { actions, commentProblem, commentRules } from '../services/actions';
import { type BatchPlan, needsRights, planBatch } from '../services/planBatch';
import { runBatch } from '../services/runBatch';
import { tellBatchResult } from '../services/tellBatchResult';
import '../texts';

interface Batch {
  forms: FormItem[];
  isOlderList: boolean;
  /** Without them every form that needs them would be left out. */
  hasRights: boolean;
  /** Ends batch mode. `isStale`: the rows on show may no longer wait. */
  onEnd(isStale: boolean): void;
}

const askForComment = (action: SignAction, count: number) =>
  prompt({
    title: t('mobile.module.verify.comment'),
    message: t('mobile.approvals.batch.selected', { count }),
    placeholder: t('mobile.module.verify.comment.hint'),
    confirmText: t(actions[action].label),
    multiline: true,
    maxLength: 200,
    // Judges the comment after the same filter that runs before it is sent, so that what passes
    // here is what goes out.
    validate: (comment) => commentProblem(action, emojiFilter(comment)),
  });

/** Decides the selected forms: one run at a time, from the press to the last reply. Leaving doesn't stop it. */
export function useBatch(batch: Batch) {
  const latest = useRef(batch);
  latest.current = batch;
  // A reference rather than state: a second press before the next render must already see it.
  const isRunning = useRef(false);
  const bar = useRef<ProgressBarHandle>(null);
  const [progress, setProgress] = useState(0);

  async function send(plan: BatchPlan) {
    // One chunk has no steps to count, so it gets the plain waiting overlay.
    if (plan.chunks.length === 1) return withLoading(() => runBatch(plan));
    setProgress(0);
    bar.current?.open(t('mobile.consts.basicSchedule.dataProcessing'));
    const result = await runBatch(plan, setProgress);
    bar.current?.close();
    return result;
  }

  async function decide(action: SignAction) {
    const { forms: asked, hasRights, isOlderList, onEnd } = latest.current;
    if (asked.length === 0) return showMessage('warning', t('mobile.module.verify.messge.batch.hint'));
    if (!hasRights && needsRights(asked, isOlderList)) {
      await withLoading(FormTypeService.getFormApproveAuth);
    }
    if (!isRecordKnown('parameters')) await withLoading(commentRules);
    const comment = await askForComment(action, asked.length);
    // A page that was under way may have replaced the rows meanwhile.
    const { forms } = latest.current;
    if (comment === undefined) return;
    if (forms.length === 0) return showMessage('warning', t('mobile.module.verify.messge.batch.hint'));

    const plan = planBatch(forms, action, emojiFilter(comment), isOlderList);
    // Nothing in the selection is open to this action. As nothing was sent, the rows are not
    // marked stale.
    if (plan.chunks.length === 0) {
      onEnd(false);
      const alert = signMix(t('mobile.module.verify.approveAuto.alert'), t(actions[action].label));
      return showMessage('warning', alert);
    }
    const result = await send(plan);
    // After an ended session a reload would be pointless, so neither the event nor the stale mark
    // goes out.
    if (!result.hasSessionEnded) emit('REFRESH_CORNER_EVENT', true);
    onEnd(!result.hasSessionEnded);
    tellBatchResult(result);
  }

  async function start(action: SignAction) {
    if (isRunning.current) return;
    isRunning.current = true;
    try {
      await decide(action);
    } catch (error) {
      showError(error);
    } finally {
      // Also reached by the early returns in `decide`; without it a cancelled comment would block
      // later batches.
      isRunning.current = false;
    }
  }

  return { start, progress, bar };
}
