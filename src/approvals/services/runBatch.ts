import { on } from '@/core/events';
import { RequestError } from '@/core/net';
import type { FormItem } from '@/forms/common';
import type { BatchPlan, Chunk } from './planBatch';
import { newSubmissionId, sendSignOff, sessionId } from './signOffService';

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
  const startedIn = sessionId();
  let isRefused = false;
  const stopListening = on('SESSION_REFUSED', () => {
    isRefused = true;
  });
  const hasSessionEnded = () => isRefused || sessionId() !== startedIn;
  const remarks = new Set<string>();

  async function send(chunk: Chunk): Promise<Fate> {
    if (hasSessionEnded()) return 'unsent';
    try {
      const { warnMsg } = await sendSignOff(chunk, newSubmissionId());
      if (warnMsg) remarks.add(warnMsg);
      return 'done';
    } catch (error) {
      if (isRefused) return 'unsent';
      if (!(error instanceof RequestError && error.refused)) return 'unknown';
      if (error.text) remarks.add(error.text);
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
  stopListening();

  const counts = { done: 0, failed: 0, unknown: 0, unsent: 0, leftOut: 0 };
  for (const fate of fateOf.values()) counts[fate] += 1;
  return { counts, remarks: [...remarks], hasSessionEnded: hasSessionEnded() };
}
