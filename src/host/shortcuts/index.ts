/*
 * Passes voice shortcuts to a native module that may be missing: then there is no phrase, opening
 * throws, and a listener is never called.
 */
import { requireOptionalNativeModule } from 'expo';
import type { Shortcut, ShortcutsHost } from './types';

interface Native {
  phraseOf(identifier: string): Promise<string>;
  open(shortcut: Shortcut): Promise<void>;
  takeUsed(): Promise<string | null>;
  addListener(event: 'onUsed', listener: () => void): { remove(): void };
}

/** Only on iPhones. See modules/shortcuts. */
const iPhone = requireOptionalNativeModule<Native>('ZarnShortcuts');

export const isShortCutsExist: ShortcutsHost['isShortCutsExist'] = async (identifier) =>
  (await iPhone?.phraseOf(identifier)) ?? '';

export const openShortCuts: ShortcutsHost['openShortCuts'] = async (shortcut) => {
  if (!iPhone) throw new Error('This phone has no voice shortcuts');
  await iPhone.open(shortcut);
};

export const onShortcutUsed: ShortcutsHost['onShortcutUsed'] = (listener) => {
  // The event carries no identifier, so each one makes take fetch it with takeUsed. A null or
  // empty answer is dropped.
  const take = () => void iPhone?.takeUsed().then((identifier) => identifier && listener(identifier));
  const subscription = iPhone?.addListener('onUsed', take);
  // Asks once without an event, for a shortcut used before anyone listened.
  take();
  return () => subscription?.remove();
};
