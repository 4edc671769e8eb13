import type { Text } from '../data/text';

/** What a person typed reads the same in every language. */
export const typed = (text: string): Text => ({ en: text, zh: text });
