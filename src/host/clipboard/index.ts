/*
 * Copies text through Expo's clipboard and turns a failure into false, so callers needn't catch.
 */
import { setStringAsync } from 'expo-clipboard';
import type { ClipboardHost } from './types';

export const copyText: ClipboardHost['copyText'] = (text) => setStringAsync(text).catch(() => false);
