export interface Shortcut {
  identifier: string;
  name: string;
  /** Search words, separated by commas. */
  keywords: string;
  /** What it does. */
  funcTitle: string;
}

/** Voice shortcuts. The phone's system holds them. */
export interface ShortcutsHost {
  /** The phrase to speak; empty when there is no such shortcut. */
  isShortCutsExist(identifier: string): Promise<string>;
  /** The system's dialog that adds, changes or removes one. Resolves when it has closed. */
  openShortCuts(shortcut: Shortcut): Promise<void>;
  /** Tells the identifier of each one spoken, also of the one that started the app. Returns its own remover. */
  onShortcutUsed(listener: (identifier: string) => void): () => void;
}
