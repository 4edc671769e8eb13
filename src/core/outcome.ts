import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { type Answer, RequestError } from '@/core/net/types';

/** What has become of something that was submitted. */
export type Outcome<T = unknown> =
  /** `text` takes the place of the screen's own word of success. */
  | { is: 'accepted'; data: T; text?: string }
  /** Taken, with a remark that the person must see. */
  | { is: 'warned'; data: T; text: string }
  /** Not taken yet: `proceed` sends it if the person says yes to `text`. */
  | {
      is: 'ask';
      text: string;
      title?: string;
      confirmText?: string;
      cancelText?: string;
      proceed(): Promise<Outcome<T>>;
    }
  /** Not taken. Without a text the person knows why already. */
  | { is: 'refused'; text?: string }
  /** The answer was lost: it may have been taken. `text` takes the place of the screen's own word of it. */
  | { is: 'unknown'; text?: string };

export function accepted(): Outcome<undefined>;
export function accepted<T>(data: T, text?: string): Outcome<T>;
export function accepted(data?: unknown, text?: string): Outcome {
  return { is: 'accepted', data, text };
}

export const warned = <T>(text: string, data: T): Outcome<T> => ({ is: 'warned', data, text });

export const ask = <T>(text: string, proceed: () => Promise<Outcome<T>>): Outcome<T> => ({
  is: 'ask',
  text,
  proceed,
});

export const refused = (text?: string): Outcome<never> => ({ is: 'refused', text });

/** For the endpoints whose warning comes with a form that was taken. */
export const outcomeOf = <T>({ data, warnMsg }: Answer<T>): Outcome<T> =>
  warnMsg ? warned(warnMsg, data) : accepted(data);

export const isTaken = <T>(outcome: Outcome<T>): outcome is Extract<Outcome<T>, { data: T }> =>
  outcome.is === 'accepted' || outcome.is === 'warned';

/** Every other failure leaves open whether it was done all the same. */
export const isNotDone = (error: unknown): error is RequestError =>
  error instanceof RequestError && Boolean(error.refused || error.expired);

/** For a question: asking it again is no use, so nobody may be kept waiting for the answer. */
export const isUnanswerable = (error: unknown): error is RequestError =>
  error instanceof RequestError && Boolean(error.missing || error.refused);

export function outcomeOfFailure(error: unknown): Outcome<never> {
  if (isNotDone(error)) {
    // Where a step before it found the session over, a new start may take the page away without a word.
    const isLeaving = !error.text && !AppConfig.sessionId;
    return refused(isLeaving ? t('mobile.consts.sessionover') : error.text);
  }
  return { is: 'unknown', text: error instanceof RequestError && error.unsent ? error.text : undefined };
}

/**
 * For a write that must not be done twice and is told of by `showError` or `run`: when its answer was lost, the person
 * reads `text`, which says where to look, in place of being asked to try again.
 */
export async function orUnclear<T>(write: Promise<T>, text: string): Promise<T> {
  try {
    return await write;
  } catch (error) {
    if (!(error instanceof RequestError) || !error.text || isNotDone(error)) throw error;
    throw new RequestError({ text });
  }
}

/** For a step before the request that counts, such as a check: when it fails, nothing was submitted. */
export async function beforeSending<T>(step: Promise<T>): Promise<T> {
  try {
    return await step;
  } catch (error) {
    throw error instanceof RequestError ? new RequestError({ text: error.text, refused: true }) : error;
  }
}
