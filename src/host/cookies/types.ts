export interface Cookie {
  name: string;
  value: string;
  /** Its subdomains get the cookie as well. */
  domain: string;
}

/** What requests and web pages keep. The works are done in turn. */
export interface CookieHost {
  clearCookies(): Promise<void>;
  /** Resolves once a page at that address gets them. */
  setCookies(address: string, cookies: readonly Cookie[]): Promise<void>;
  /** Removes whatever pages at these addresses get. */
  forgetCookies(addresses: readonly string[]): Promise<void>;
}
