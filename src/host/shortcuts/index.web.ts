import type { ShortcutsHost } from './types';

const keyOf = (identifier: string) => `zarn.shortcut.${identifier}`;

export const isShortCutsExist: ShortcutsHost['isShortCutsExist'] = async (identifier) =>
  localStorage.getItem(keyOf(identifier)) ?? '';

/** The browser's prompt stands in for the system's dialog; an empty phrase removes the shortcut. */
export const openShortCuts: ShortcutsHost['openShortCuts'] = async ({ identifier, name, funcTitle }) => {
  const phrase = window.prompt(funcTitle, (await isShortCutsExist(identifier)) || name);
  if (phrase !== null) localStorage.setItem(keyOf(identifier), phrase.trim());
};

/** `dispatchEvent(new CustomEvent('zarn.shortcut', { detail: 'com.zarnworks.punch' }))` speaks one. */
export const onShortcutUsed: ShortcutsHost['onShortcutUsed'] = (listener) => {
  const hear = (event: Event) => listener((event as CustomEvent<string>).detail);
  window.addEventListener('zarn.shortcut', hear);
  return () => window.removeEventListener('zarn.shortcut', hear);
};
