import { untilOnShow } from './onShow';
import { explainPermission, type Need } from './permissionTips';

interface Status {
  granted: boolean;
  canAskAgain?: boolean;
}

let last: Promise<unknown> = Promise.resolve();

/**
 * Asks only for what isn't granted yet: Android pauses the app for every question, even where it needs no answer. One
 * question at a time, for the answer to the last one is all that Android hands on, whichever library has asked.
 */
export async function requestPermission(
  status: () => Promise<Status>,
  request: () => Promise<unknown>,
  need?: Need,
): Promise<boolean> {
  if ((await status()).granted) return true;
  const own = last.then(async () => {
    // The question before may have been the same.
    if ((await status()).granted) return true;
    await untilOnShow();
    if (need) await explainPermission(need, status);
    await request();
    return (await status()).granted;
  });
  last = own.catch(() => {});
  return own;
}
