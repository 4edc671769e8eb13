import { useRef, useState, useSyncExternalStore } from 'react';

export type Loader<T> = () => Promise<readonly T[]>;

/** The entries of one visit to a form, or of one item in it. */
export interface Form<V> {
  readonly values: V;
  set(part: Partial<V>): void;
  subscribe(listener: () => void): () => void;
  /** Asks once for each visit; again only after a failure or an empty answer. */
  choices<T>(load: Loader<T>): Promise<readonly T[]>;
}

/** What one change does to the other entries. */
export type Change<V> = (next: V, changed: Partial<V>, before: V) => V;

export function createForm<V>(start: V, change?: Change<V>): Form<V> {
  let values = start;
  const listeners = new Set<() => void>();
  const asked = new Map<Loader<unknown>, Promise<readonly unknown[]>>();
  return {
    get values() {
      return values;
    },
    set(part) {
      const next = { ...values, ...part };
      values = change ? change(next, part, values) : next;
      for (const listener of [...listeners]) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    choices<T>(load: Loader<T>) {
      if (!asked.has(load)) {
        const answer = load();
        const forget = () => asked.delete(load);
        asked.set(load, answer);
        answer.then((options) => options.length === 0 && forget(), forget);
      }
      return asked.get(load) as Promise<readonly T[]>;
    },
  };
}

/** A form that lives as long as its screen. Its changes don't render the screen, only the rows that show them. */
export const useForm = <V>(start: () => V, change?: Change<V>): Form<V> =>
  useState(() => createForm(start(), change))[0];

const isPlain = (value: unknown): value is Record<string, unknown> =>
  Array.isArray(value) || (value != null && Object.getPrototypeOf(value) === Object.prototype);

function isSame(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (!isPlain(a) || !isPlain(b)) return false;
  const keys = Object.keys(a);
  return keys.length === Object.keys(b).length && keys.every((key) => Object.is(a[key], b[key]));
}

/** Renders again when the selection changes. A record or a list is compared member by member. */
export function useValues<V, T>(form: Form<V>, select: (values: V) => T): T {
  const last = useRef<{ selected: T }>(undefined);
  return useSyncExternalStore(form.subscribe, () => {
    const selected = select(form.values);
    if (!last.current || !isSame(last.current.selected, selected)) last.current = { selected };
    return last.current.selected;
  });
}
