/** AES-256-CBC under a key and a start value that are both derived from a password. */
export interface DerivedCipher {
  encipherDerived(text: string, password: string, salt: string): Promise<string>;
  decipherDerived(cipher: string, password: string, salt: string): Promise<string>;
}
