/** One position. `lng` and `lat` are missing or 0 when none is known. */
export interface LocationFix {
  /** In the system of the back end's punch points (BD-09). */
  lng?: number;
  lat?: number;
  /** In the map service's own system (GCJ-02). */
  amaplng?: number;
  amaplat?: number;
  /** As the device measures it (WGS-84). */
  nativeLng?: number;
  nativeLat?: number;
  /** How many metres off it may be, where the phone tells. */
  accuracy?: number;
  /** Empty when only the back end can tell. */
  address: string;
}

/** Where positions come from: the device itself, or the surroundings that the sandbox simulates. */
export type PositionSource = 'device' | 'simulated';

export interface LocationHost {
  /** Asks for permission where that is still open. */
  startLocationServiceByAmap(): void;
  stopLocationServiceByAmap(): void;
  /** Location is on and permitted. Waits for the answer to the question for permission. */
  GPSEnabled(): Promise<boolean>;
  /** Answers as soon as there is a position, after a second without one at the latest. */
  getLocationByAmapConvertBaidu(): Promise<LocationFix>;
  /** Tells when location was switched on or off, or permitted. Returns its own remover. */
  onGPSChange(listener: (enabled: boolean) => void): () => void;
  /** The phone's settings of location. */
  openGPS(): void;
  /** Whether the position is faked, in the platform's own words: "mocked" when it is. */
  fakeGpsCheck(): Promise<string>;

  getPositionSource(): PositionSource;
  /** More than one where the person may choose. */
  positionSources: readonly PositionSource[];
  setPositionSource(source: PositionSource): void;
}
