export interface Ahead {
  /** Gets the code of the pages that offline punching opens, while that is still possible. */
  loadAhead(): void;
}
