export interface Cookie {
  name: string;
  value: string;
  /** Its subdomains get the cookie as well. */
  domain: string;
}

/** The cookies of requests and web pages. Calls are carried out one after the other. */
export interface CookieHost {
  clearCookies(): Promise<void>;
  /** Resolves once a page at that address gets them. */
  setCookies(address: string, cookies: readonly Cookie[]): Promise<void>;
  /** Removes whatever pages at these addresses get. */
  forgetCookies(addresses: readonly string[]): Promise<void>;
}
