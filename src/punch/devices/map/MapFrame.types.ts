import type { Ref } from 'react';

export interface MapFrameHandle {
  /** Hands a text to the page's function `take`. */
  send(message: string): void;
}

/** Runs the app's own map page, apart from the app. */
export interface MapFrameProps {
  ref: Ref<MapFrameHandle>;
  html: string;
  title: string;
  onMessage: (message: string) => void;
}
