import { t } from '@/core/i18n';
import { RequestError } from '@/core/net';

/** An answer that says nothing is a failed request, never a default. */
export function unreadable(): never {
  throw new RequestError({ text: t('mobile.module.network.common.error') });
}
