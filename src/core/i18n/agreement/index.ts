import { addTexts, type TableKey, t } from '../translate';
import en from './en';
import { toTexts } from './toTexts';

const english = toTexts(en);
addTexts({ en: english, zh: () => toTexts(require('./zh').default) });

/**
 * The service agreement in the language of a table. Long, so load this module where it is needed:
 * `await import('@/core/i18n/agreement')`.
 */
export function getServerLanguage(table: TableKey): string {
  return Object.keys(english)
    .map((key) => t(key, undefined, table))
    .join('');
}
