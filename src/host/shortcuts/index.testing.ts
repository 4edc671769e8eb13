import type { ShortcutsHost } from './types';

/** `next` is what the person says in the system's dialog. */
export const voice = { phrases: new Map<string, string>(), next: '' };

export const isShortCutsExist: ShortcutsHost['isShortCutsExist'] = async (identifier) =>
  voice.phrases.get(identifier) ?? '';

export const openShortCuts: ShortcutsHost['openShortCuts'] = async ({ identifier }) => {
  voice.phrases.set(identifier, voice.next);
};

export const onShortcutUsed: ShortcutsHost['onShortcutUsed'] = () => () => {};
