/*
 * Keeps the copied text in `clipboard.text`, where a test can read it, and reports success.
 */
import type { ClipboardHost } from './types';

export const clipboard = { text: '' };

export const copyText: ClipboardHost['copyText'] = async (text) => {
  clipboard.text = text;
  return true;
};
