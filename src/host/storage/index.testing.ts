/*
 * Imitates the phone's storage with maps of rows by type. They live outside openStorage, which
 * hands out one shared object, so rows outlast a restart. Both restart and reset change the stamp,
 * but only reset empties the maps.
 */
import { type Change, type RowStorage, StorageError, type StorageHost } from './types';

const disk = new Map<string, Map<number, string>>();
let restarts = 0;
let failure: 'full' | 'failed' | undefined;

/** What can befall a phone. Use it through `import { phone } from '@/host/storage/index.testing'`. */
export const phone = {
  disk,
  /** Memory is gone; what was written stays. */
  restart(): void {
    restarts += 1;
  },
  /** A new phone. */
  reset(): void {
    disk.clear();
    failure = undefined;
    restarts += 1;
  },
  /** Every write fails until `fail()`. */
  fail(kind?: 'full' | 'failed'): void {
    failure = kind;
  },
};

function rowsOf(type: string): Map<number, string> {
  const rows = disk.get(type) ?? new Map<number, string>();
  disk.set(type, rows);
  return rows;
}

function put({ type, id, text }: Change): void {
  if (text === undefined) rowsOf(type).delete(id);
  else rowsOf(type).set(id, text);
}

const storage: RowStorage = {
  stamp: () => String(restarts),
  // Ids are unique across types, those set aside included: with rows 3 and 7 in two types,
  // nextId(5) gives 8.
  nextId: (last) => Math.max(last, ...[...disk.values()].flatMap((rows) => [...rows.keys()])) + 1,
  load: (type) => [...rowsOf(type)].map(([id, text]) => ({ id, text })).sort((a, b) => a.id - b.id),
  commit(changes) {
    // Thrown before the first change, so a failed commit leaves every row as it was.
    if (failure) throw new StorageError(failure);
    changes.forEach(put);
  },
  setAside(type, ids) {
    for (const id of ids) {
      // Copies the text before the next line deletes the row.
      put({ type: `damaged ${type}`, id, text: rowsOf(type).get(id) });
      put({ type, id });
    }
  },
};

export const openStorage: StorageHost['openStorage'] = () => storage;
