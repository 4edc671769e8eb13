export interface StoredRow {
  /** Ids grow: they are the order of the rows too. */
  id: number;
  text: string;
}

/** A row to be written, or removed when it has no text. */
export interface Change {
  type: string;
  id: number;
  text?: string;
}

/** Keeps the texts of rows across restarts. Its calls answer at once and throw `StorageError`. */
export interface RowStorage {
  /** Changes when somebody else has written, as another tab of the browser does. */
  stamp(): string;
  /** An id above every other. */
  nextId(last: number): number;
  load(type: string): StoredRow[];
  /** All changes or none; on the disk when it returns. */
  commit(changes: readonly Change[]): void;
  /** Takes rows that nobody can read out of the way without losing them. */
  setAside(type: string, ids: readonly number[]): void;
}

export interface StorageHost {
  /** `onDamage` hears that something stored could not be read and was set aside. */
  openStorage(onDamage: () => void): RowStorage;
}

/** `full`: there is no room. `failed`: the storage can't be used now. */
export class StorageError extends Error {
  constructor(
    readonly kind: 'full' | 'failed',
    cause?: unknown,
  ) {
    super(`Local storage: ${kind}`, { cause });
    this.name = 'StorageError';
  }
}
