export interface OldPasswords {
  /** Undefined when the text isn't a password as older releases kept it. */
  decipherOldPassword(text: string): string | undefined;
}
