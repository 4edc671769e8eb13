export interface ClipboardHost {
  /** False when the system didn't take it. */
  copyText(text: string): Promise<boolean>;
}
