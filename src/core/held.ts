import { whenUserLeaves } from '@/core/session';

declare const holds: unique symbol;

/** Stands in for a secret among a route's parameters, which may be logged. The value stays in memory. */
export interface Held<T> {
  readonly [holds]?: T;
}

let values = new WeakMap<object, unknown>();

whenUserLeaves(() => {
  values = new WeakMap();
});

export function hold<T>(value: T): Held<T> {
  const handle = {};
  values.set(handle, value);
  return handle;
}

/** Undefined once it is released or its owner has signed out, and for a handle that `hold` didn't make. */
export const heldValue = <T>(handle: Held<T> | undefined) => handle && (values.get(handle) as T | undefined);

export function release(handle: Held<unknown> | undefined): void {
  if (handle) values.delete(handle);
}
