import { t } from '@/core/i18n';
import { inform } from '@/ui/overlays/confirm';
import { showMessage } from '@/ui/overlays/message';
import { type BatchResult, fates } from './runBatch';
import '../texts';

const lines = {
  done: 'mobile.approvals.summary.done',
  failed: 'mobile.approvals.summary.failed',
  unknown: 'mobile.approvals.summary.unknown',
  unsent: 'mobile.approvals.summary.unsent',
  leftOut: 'mobile.approvals.summary.leftOut',
};

function titleOf({ done, unknown }: BatchResult['counts'], isWhole: boolean): string {
  if (isWhole) return t('mobile.approvals.summary.whole');
  if (unknown > 0) return t('mobile.approvals.summary.open');
  return t(done > 0 ? 'mobile.approvals.summary.partly' : 'mobile.approvals.summary.none');
}

/** Anything short of a plain success stays on screen until it has been read. */
export function tellBatchResult({ counts, remarks, hasSessionEnded }: BatchResult): void {
  const met = fates.filter((fate) => counts[fate] > 0);
  const isWhole = met.every((fate) => fate === 'done');
  if (isWhole && remarks.length === 0) {
    showMessage('success', t('mobile.module.verify.messge.success'));
    return;
  }
  const tally = met.map((fate) => t(lines[fate], { count: counts[fate] })).join('\n');
  // The alert of an ended session would cover it, and its button leads away.
  void inform({
    onTop: hasSessionEnded,
    title: titleOf(counts, isWhole),
    message: [tally, ...remarks].join('\n\n'),
  });
}
