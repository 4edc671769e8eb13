import { t } from '@/core/i18n';
import { showMessage } from '@/ui/overlays/message';
import '@/ui/texts';

/** How a text is counted, and what is left of one that is too long. */
export interface Measure {
  count(text: string): number;
  cut(text: string, maxLength: number): string;
}

// Half of a surrogate pair is no character.
const firstOf = (text: string, length: number) => text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '');

export const everything: Measure = { count: (text) => text.length, cut: firstOf };

/** Blanks around the text don't count, but they are cut with it. */
export const trimmed: Measure = { count: (text) => text.trim().length, cut: firstOf };

/** No whitespace counts, and all of it stays up to the last character allowed. */
export const visibleOnly: Measure = {
  count: (text) => text.replace(/\s/g, '').length,
  cut: (text, maxLength) => firstOf(text, new RegExp(`^(?:\\s*\\S){0,${maxLength}}`).exec(text)![0].length),
};

export const tellTooLong = () => showMessage('error', t('mobile.module.onbusiness.maxlengthprompttext'));

/** Cuts a text that is too long, and says so. */
export function withinLimit(text: string, maxLength: number, measure: Measure, isSilent = false): string {
  if (measure.count(text) <= maxLength) return text;
  if (!isSilent) tellTooLong();
  return measure.cut(text, maxLength);
}
