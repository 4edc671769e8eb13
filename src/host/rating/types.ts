export interface RatingHost {
  /** The store's own rating prompt. False: there is none. */
  showAPPStoreReview(): Promise<boolean>;
}
