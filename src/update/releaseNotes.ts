import { type TableKey, t } from '@/core/i18n';
import './texts';

const COUNT = 7;

/** What this build has brought, in the app's language unless another is named. */
export const releaseNotes = (table?: TableKey): string[] =>
  Array.from({ length: COUNT }, (_, at) => t(`mobile.update.notes.${at + 1}`, undefined, table));
