/** The access point that the phone is connected to. */
export interface WifiNetwork {
  /** Empty when the phone doesn't know it. */
  name: string;
  /** The access point's own address: "3c:84:6a:10:22:01". */
  BSSID: string;
}

export interface WifiHost {
  /** False where nothing can tell the network: then nobody can punch by it. */
  canReadWifi: boolean;
  /** True as well where the phone doesn't tell: iPhones keep that to themselves. */
  wifiEnabled(): Promise<boolean>;
  /** Undefined without one. Phones only tell it to apps that may know the location, and while location is on. */
  getWifiConnectionInfo(): Promise<WifiNetwork | undefined>;
  /** Tells when Wi-Fi was switched on or off, or another access point has taken over. Returns its own remover. */
  onWifiChange(listener: () => void): () => void;
  /** The phone's settings of Wi-Fi, or those of the app where no way leads there. */
  openWifi(): void;
}
