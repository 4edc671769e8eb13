/** The ways out of the app and back into it. */
export interface LinkHost {
  /** Opens an address in the phone's browser. */
  openInBrowser(address: string): Promise<void>;
  /** The address with which the app was started. It is told once. */
  takeStartAddress(): Promise<string | undefined>;
  /** Tells with which address another app has opened this one. Returns its own remover. */
  onAppOpened(listener: (address: string) => void): () => void;
}
