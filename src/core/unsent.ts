import { t } from '@/core/i18n';
import { RequestError } from '@/core/net/types';
import { isNotDone } from '@/core/outcome';
import { session } from '@/core/session';
import { onNetworkChange } from '@/host/app';

/** Tells later whether the phone has been without a network ever since. */
export function watchNetwork(): () => boolean {
  let isCutOff = session.netinfo?.isConnected === false;
  const stop = onNetworkChange((isConnected) => {
    isCutOff &&= !isConnected;
  });
  return () => {
    stop();
    return isCutOff;
  };
}

/** For a write that is sent once: if it can't have left the phone, its failure says so. */
export async function orUnsent<T>(send: () => Promise<T>): Promise<T> {
  const wasCutOff = watchNetwork();
  const [result] = await Promise.allSettled([send()]);
  const isUnsent = wasCutOff();
  if (result.status === 'fulfilled') return result.value;
  if (!isUnsent || isNotDone(result.reason)) throw result.reason;
  throw new RequestError({ text: t('mobile.consts.notsent'), unsent: true });
}

export const isUnsent = (error: unknown): error is RequestError =>
  error instanceof RequestError && error.unsent === true;
