export interface RandomHost {
  /** Fills the array with random bytes fit for secrets. */
  getRandomValues(array: Uint8Array<ArrayBuffer>): Uint8Array<ArrayBuffer>;
}
