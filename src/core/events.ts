import type { ComponentType } from 'react';

/**
 * App-wide notices between screens that do not hold each other: names and payloads. Every feature adds its own, in
 * its `events.ts`.
 */
export interface AppEvents {
  SWITCH_OFFLINE_MODULE: number;
  reLaunch: undefined;
  SessionExpired: undefined;
  /** The back end has ended the session. */
  SESSION_REFUSED: undefined;
  /** A slow call is still being worked on. */
  SERVER_PROCESSING: undefined;
  /** An answer came with a warning that its caller doesn't deal with. */
  SERVER_WARNING: string;
  rtlChange: boolean;
  changeLanguage: string;
  /** The phone's own events, raised by the host. */
  ENTER_FOREGROUND: number | undefined;
  ISSCREENOPEN: boolean;
}

type Listener<K extends keyof AppEvents> = (payload: AppEvents[K]) => void;
type Args<K extends keyof AppEvents> = undefined extends AppEvents[K]
  ? [payload?: AppEvents[K]]
  : [payload: AppEvents[K]];

const listeners = new Map<keyof AppEvents, Set<Listener<never>>>();

/** Returns the function that removes the listener. */
export function on<K extends keyof AppEvents>(event: K, listener: Listener<K>): () => void {
  const own = listeners.get(event) ?? new Set();
  listeners.set(event, own);
  own.add(listener);
  return () => own.delete(listener);
}

export function emit<K extends keyof AppEvents>(event: K, ...args: Args<K>): void {
  for (const listener of [...(listeners.get(event) ?? [])]) {
    try {
      (listener as Listener<K>)(args[0] as AppEvents[K]);
    } catch (error) {
      // One listener's fault is neither the others' nor the sender's. It is reported like any uncaught error.
      setTimeout(() => {
        throw error;
      });
    }
  }
}

/** What a dialog or button gets that an event brings up above every screen. */
export interface OverlayProps<E extends keyof AppEvents> {
  /** What came with the latest event; a new one is a new object. */
  notice: { payload: AppEvents[E] };
  close(): void;
}

export type OverlayLoader<E extends keyof AppEvents> = () => Promise<{
  default: ComponentType<OverlayProps<E>>;
}>;

/** Overlays by the event that brings them up. Their code is loaded when the event first arrives. */
export type OverlayTable = { [E in keyof AppEvents]?: OverlayLoader<E> };
