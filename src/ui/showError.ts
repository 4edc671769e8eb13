import { t } from '@/core/i18n';
import { RequestError } from '@/core/net/types';
import { showMessage } from './message';

/** Tells why something failed. A request that failed brings its own text, or none where the person knows already. */
export function showError(error: unknown): void {
  const isRequest = error instanceof RequestError;
  showMessage('error', isRequest ? error.text : t('mobile.module.network.common.error'));
}
