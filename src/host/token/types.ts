export interface TokenHost {
  /**
   * Hands the person's login to a customer's own system, whose pages know them from then on. `password` must be
   * enciphered. Rejects when the system doesn't take it.
   */
  doToken(address: string, loginName: string, password: string, companyCode: string): Promise<void>;
}
