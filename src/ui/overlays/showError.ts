import { t } from '@/core/i18n';
import { RequestError } from '@/core/net/types';
import { StorageError } from '@/host/storage/types';
import { showMessage } from './message';

/** Tells why something failed. A request that failed without a text has been told of already, as has a full phone. */
export function showError(error: unknown): void {
  const text = (error as { text?: string } | undefined)?.text;
  const isTold = error instanceof RequestError || error instanceof StorageError;
  showMessage('error', text || (isTold ? undefined : t('mobile.module.network.common.error')));
}
