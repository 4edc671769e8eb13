/** A beacon box of the third generation, as it tells about itself. */
export interface ScannedBox {
  macAddress: string;
  deviceName: string;
  uuid: string;
  major: string;
  minor: string;
  /** Signal strength at one metre, in dBm. */
  measurePower: number;
  /** Percent. */
  batteryLevel: number;
  /** 0 or 255: it has never been configured. */
  modifyCount: number;
  deviceMode: number;
  firmwareVersion: string;
  temperature: number;
  lightIntensity: number;
}

/** What is written into a box, each value as it is passed here. The keys are secrets: they go nowhere else. */
export interface BoxConfig {
  /** Seconds since 1970. */
  deviceTime: string;
  securityKey?: string;
  TOTPKey?: string;
}

/** By what a box of the second generation is known. */
export interface BoxNumbers {
  major: string;
  minor: string;
}

export interface BoxHost {
  /** False in a build without the maker's kit: no box can be read or written. */
  canReachBoxes: boolean;
  /** Reads the second-generation box whose printed code has this text; undefined when it can't be read. */
  getBeaconInfo(macAddress: string): Promise<(BoxNumbers & { macAddress: string }) | undefined>;
  /** Gives a second-generation box other numbers. True when it has taken them. */
  setBeaconInfo(
    box: BoxNumbers & { uuid: string; macAddress: string },
    next: BoxNumbers & { uuid: string },
  ): Promise<boolean>;
  /**
   * The boxes of the third generation that are near, as soon as there is one; '' looks for all of them. Empty when the
   * scan was stopped, or replaced by another one.
   */
  scanFor3GBTDevice(macAddress: string): Promise<ScannedBox[]>;
  stopScanFor3GBTDevice(): void;
  /** True when the box has taken the key. */
  connect3GBTDeviceWithMacAddress(macAddress: string, key: string): Promise<boolean>;
  /** True when the box has taken the values. */
  set3GBTDeviceConfig(macAddress: string, config: BoxConfig): Promise<boolean>;
  /** What a box of another maker tells about itself; undefined when it can't be read. */
  getiBeaconDeviceInfo(box: Record<string, unknown>): Promise<Record<string, unknown> | undefined>;
  /** Harmless without a connection. */
  disconnect3GBTDevice(): void;
}
