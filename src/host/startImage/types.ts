/** Pictures for the start of the app, in its document folder under fixed names. */
export interface StartImageHost {
  /** Puts a picture there once it has arrived whole; until then the one before stays. */
  saveStartImage(name: string, url: string): Promise<void>;
  removeStartImage(name: string): void;
  /** The address under which an image view finds it; empty when there is none. */
  startImage(name: string): string;
}
