export interface CookieHost {
  /** Removes what requests and web pages have kept. */
  clearCookies(): void;
}
