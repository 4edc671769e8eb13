import { t } from '@/core/i18n';
import { isNotDone } from '@/core/outcome';
import { watchSession } from '@/core/session/watchSession';
import { isUnsent } from '@/core/unsent';
import type { FormItem } from '@/forms/common';
import { mayBeDecided } from './decide';
import type { BatchPlan, Chunk } from './planBatch';
import { newSubmissionId, sendSignOff } from './signOffService';

export const fates = ['done', 'failed', 'unknown', 'unsent', 'leftOut'] as const;

type Fate = (typeof fates)[number];

export interface BatchResult {
  counts: Record<Fate, number>;
  /** The back end's warnings and its reasons for refusing, each once. */
  remarks: string[];
  hasSessionEnded: boolean;
}

/** Sends the chunks in turn; only the end of the session stops it. Never rejects. */
export async function runBatch(
  { chunks, leftOut }: BatchPlan,
  onProgress: (share: number) => void = () => {},
): Promise<BatchResult> {
  const watch = watchSession();
  const remarks = new Set<string>();
  /** Older back ends end a session with a status, and nothing else in the app hears of it. */
  let isTurnedDown = false;
  let cutOff = 0;

  async function send(chunk: Chunk): Promise<Fate> {
    if (isTurnedDown || watch.hasEnded()) return 'unsent';
    try {
      const { warnMsg } = await sendSignOff(chunk, newSubmissionId());
      if (warnMsg) remarks.add(warnMsg);
      return 'done';
    } catch (error) {
      if (isUnsent(error) && !chunk.forms.some(mayBeDecided)) {
        cutOff += 1;
        return 'failed';
      }
      if (!isNotDone(error)) return 'unknown';
      if (watch.hasEnded()) return 'unsent';
      if (error.text) remarks.add(error.text);
      if (error.expired) isTurnedDown = true;
      return 'failed';
    }
  }

  const fateOf = new Map<FormItem, Fate>(leftOut.map((form) => [form, 'leftOut']));
  for (const [nth, chunk] of chunks.entries()) {
    const fate = await send(chunk);
    // A form in several chunks is only done when all of them are.
    for (const form of chunk.forms) if ((fateOf.get(form) ?? 'done') === 'done') fateOf.set(form, fate);
    onProgress((nth + 1) / chunks.length);
  }
  watch.stop();
  // Beside chunks that were sent, "nothing was sent" would be false.
  const isWhollyCutOff = cutOff === chunks.length;
  if (cutOff > 0)
    remarks.add(t(isWhollyCutOff ? 'mobile.consts.notsent' : 'mobile.module.network.10000error'));

  const counts = { done: 0, failed: 0, unknown: 0, unsent: 0, leftOut: 0 };
  for (const fate of fateOf.values()) counts[fate] += 1;
  return { counts, remarks: [...remarks], hasSessionEnded: watch.hasEnded() };
}
