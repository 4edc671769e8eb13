export interface HotUpdate {
  /** What has arrived, 0 to 1. */
  share: number;
  /** Leaves the new package to the next start. */
  putOff(): void;
  /** Starts the app anew with it. */
  restart(): Promise<void>;
}

declare module '@/core/events' {
  interface AppEvents {
    reloadapp: undefined;
    /** A company's configuration is there: `key` names its channel of script packages. `flag`: without one the app starts over. */
    DownLoad_From_Remote: { key: string; flag?: boolean };
    /** How far the download of a new script package is; undefined: it is not to be had after all. */
    HOT_UPDATE: HotUpdate | undefined;
    /** No release has to be fetched from a store, or not any more. */
    UPDATE_NOT_DUE: undefined;
  }
}
