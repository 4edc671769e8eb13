import { Fragment, type ReactNode, useEffect, useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';
import { on } from '@/core/events';

interface Entry {
  key: number;
  content: ReactNode;
  isKept?: boolean;
  cancel(): void;
}

export interface Abortable {
  /** Lets the owner close it, which counts as cancelling. */
  signal?: AbortSignal;
}

interface Presentation extends Abortable {
  /** It tells something, or holds what was typed: a page that opens by itself leaves it. */
  isKept?: boolean;
}

let entries: readonly Entry[] = [];
let count = 0;
const listeners = new Set<() => void>();

function set(next: readonly Entry[]): void {
  entries = next;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Shows a dialog or sheet until it answers. Undefined means cancelled. */
export function present<T>(
  render: (answer: (value: T) => void, cancel: () => void) => ReactNode,
  { signal, isKept }: Presentation = {},
): Promise<T | undefined> {
  if (signal?.aborted) return Promise.resolve(undefined);
  Keyboard.dismiss();
  return new Promise((resolve) => {
    const key = ++count;
    const answer = (value: T | undefined) => {
      signal?.removeEventListener('abort', cancel);
      set(entries.filter((entry) => entry.key !== key));
      resolve(value);
    };
    const cancel = () => answer(undefined);
    signal?.addEventListener('abort', cancel);
    set([...entries, { key, content: render(answer, cancel), isKept, cancel }]);
  });
}

function cancelPresented(): void {
  for (const entry of entries) entry.cancel();
}

/** For a page that nobody has opened from here, such as a notice's: what is to be chosen belongs to the one below. */
export function cancelChoices(): void {
  for (const entry of entries) if (!entry.isKept) entry.cancel();
}

/** Rendered once, by the dialog host. */
export function Presented() {
  const shown = useSyncExternalStore(subscribe, () => entries);
  useEffect(() => {
    // A question must not outlive the session that it was asked in.
    const stops = (['SessionExpired', 'SESSION_REFUSED', 'reLaunch', 'reloadapp'] as const).map((event) =>
      on(event, cancelPresented),
    );
    return () => {
      for (const stop of stops) stop();
      entries = [];
    };
  }, []);
  return shown.map(({ key, content }) => <Fragment key={key}>{content}</Fragment>);
}
