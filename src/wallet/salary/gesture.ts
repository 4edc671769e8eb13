/*
 * Checks the drawn gesture against the enciphered one on the server and issues the grant that
 * opens the payslip. Both storing and checking go through encrypt, so the comparison needs equal
 * drawings to encipher to equal text. Wrong tries are counted in a local row for each user, which
 * outlives a single run.
 */
import { AppConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { LocalStore, setConfig } from '@/core/db';
import { type Held, heldValue, hold } from '@/core/held';
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { unreadable } from '../components/unreadable';

export const MIN_POINTS = 4;

/** Opens the payslip once. */
export type Grant = Held<{ usedBy?: string }>;

const newGrant = (): Grant => hold({});

export function admits(grant: Grant | undefined, routeKey: string): boolean {
  const use = heldValue(grant);
  // The first route key to ask claims the grant. Asking again with that key still passes, while
  // another key, or no grant at all, gets false.
  if (use) use.usedBy ??= routeKey;
  return use?.usedBy === routeKey;
}

const owner = () => ({ user_id: session.loginResponseData?.UserID ?? '' });
const wrongTries = () => Number(LocalStore.first('salarynum', owner())?.wrongNum ?? 0);
const setWrongTries = (count: number) =>
  LocalStore.write((tx) => tx.upsert('salarynum', owner(), { wrongNum: String(count) }));

/** The enciphered gesture. Only the empty text says that there is none, and lets a new one be drawn. */
export async function fetchGesturePwd(tag: string): Promise<string> {
  const stored = await get(UrlCatalog.getGesturePwd(), tag);
  return typeof stored === 'string' ? stored : unreadable();
}

const store = (newGesturePwd: string) =>
  post(UrlCatalog.setUserGesturePassword(), {
    sessionId: session.loginResponseData?.SessionId,
    newGesturePwd,
  });

export async function saveGesturePwd(drawing: string): Promise<Grant> {
  await store(await encrypt(drawing));
  setWrongTries(0);
  return newGrant();
}

/** After a check by SMS. */
export async function resetGesturePwd(): Promise<void> {
  setWrongTries(0);
  await store('');
}

type Try = { is: 'right'; grant: Grant } | { is: 'wrong'; left: number } | { is: 'locked' };

export async function tryGesture(stored: string, drawing: string): Promise<Try> {
  const isRight = (await encrypt(drawing)) === stored;
  const limit = AppConfig.gesturePwdDrawMaxTimes;
  const before = wrongTries();
  // The limit comes before rightness: with a limit of 5 and 5 wrong tries on record, even the
  // right drawing falls through to locked.
  if (isRight && before < limit) {
    setWrongTries(0);
    return { is: 'right', grant: newGrant() };
  }
  // Stops at limit + 1, so tries made while locked don't grow the number further.
  const count = Math.min(before + 1, limit + 1);
  setWrongTries(count);
  if (count < limit) return { is: 'wrong', left: limit - count };
  setConfig('isNeedResetAutoLogin', { enable: true });
  return { is: 'locked' };
}
