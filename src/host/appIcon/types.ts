/** The icon on the home screen, by number; 0 is the standard one. */
export interface AppIconHost {
  getAPPicon(): Promise<number>;
  /** Rejects when the phone keeps the old one. */
  changeIcon(type: number): Promise<void>;
}
