import type { StorageError } from '@/host/storage/types';

type Trouble = StorageError['kind'] | 'damaged';

const texts: Record<Trouble, string> = {
  damaged: 'mobile.module.store.damaged',
  full: 'mobile.module.store.full',
  failed: 'mobile.module.store.failed',
};

let tell: ((textKey: string) => void) | undefined;
/** Trouble met while the app starts, before anybody can show it. */
const waiting = new Set<string>();

const QUIET_MS = 60_000;
let toldAt = Number.NEGATIVE_INFINITY;

/** `isCopy`: of what the app can do without. A full phone fails to keep some all the time: once told, people know. */
export function report(trouble: Trouble, isCopy = false): void {
  if (isCopy && performance.now() - toldAt < QUIET_MS) return;
  toldAt = performance.now();
  if (tell) tell(texts[trouble]);
  else waiting.add(texts[trouble]);
}

/** Hears the text key of each trouble of the local store, also of that met before. Returns its own remover. */
export function onStoreTrouble(listener: (textKey: string) => void): () => void {
  tell = listener;
  for (const text of waiting) listener(text);
  waiting.clear();
  return () => {
    if (tell === listener) tell = undefined;
  };
}
