/*
 * Shortens a list of names to ten and a translated count of the rest.
 */
import { t } from '@/core/i18n';

const NAMES_SHOWN = 10;

/** "Ann, Ben, …, 117 more" */
export function listNames(names: readonly string[]): string {
  const more = names.length - NAMES_SHOWN;
  // A copy, so the push below leaves the caller's array alone.
  const shown = names.slice(0, NAMES_SHOWN);
  if (more > 0) shown.push(t('mobile.module.schedule.morelines', { count: more }));
  return shown.join(t('mobile.module.schedule.separator'));
}
