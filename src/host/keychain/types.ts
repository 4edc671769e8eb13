export interface KeychainHost {
  /** The same for as long as the app is installed. Phones no longer tell the SIM card's id: it is empty. */
  getDeviceId(): Promise<{ deviceId: string; simId: string }>;
  /** Leaves the tenant and the login name with the phone, for the time after a new installation. */
  sendDeviceInfo(companyCode: string, userName: string, baseUrlMobile: string): Promise<void>;
  /** What `sendDeviceInfo` left. */
  getUserInfo(): Promise<{ companyCode: string; userName: string }>;

  /** Undefined when nothing is kept under the name; throws while the key store can't be read. */
  secureGet(name: string): string | undefined;
  secureSet(name: string, value: string): void;
}
