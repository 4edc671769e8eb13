export interface AlipayAuthorization {
  /** "9000" granted, "4000" system error, "6001" cancelled, "6002" no connection. */
  resultStatus: string;
  /** Items joined by "&", among them `auth_code`. */
  result?: string;
}

export interface AlipayHost {
  /** Has the person grant the back end's request in the Alipay app. */
  doAPAuth(authInfoStr: string): Promise<AlipayAuthorization>;
}
