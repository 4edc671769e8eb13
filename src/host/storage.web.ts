import { type Change, StorageError, type StorageHost } from './storage.types';

/** One record per row, so that a damaged one takes no other with it: "zarn.row.<type>.<id>". */
const ROW = 'zarn.row.';
const ASIDE = 'zarn.damaged.';
/** Changes with every write: other tabs see by it that they have to read again. */
const STAMP = 'zarn.stamp';
/** What the records of a write held before it. It counts until the write has set its stamp. */
const JOURNAL = 'zarn.journal';

type Records = Record<string, string | null>;

function put(records: Records): void {
  const entries = Object.entries(records);
  // Removing first makes room for the rest.
  for (const [key, text] of entries) if (text === null) localStorage.removeItem(key);
  for (const [key, text] of entries) if (text !== null) localStorage.setItem(key, text);
}

/** The records as they were before a write that never came to its end. */
function unfinished(): Records {
  try {
    const { stamp, before } = JSON.parse(localStorage.getItem(JOURNAL) ?? '{}');
    return before && localStorage.getItem(STAMP) !== stamp ? before : {};
  } catch {
    return {};
  }
}

const size = (records: Records) =>
  Object.entries(records).reduce(
    (sum, [key, text]) => sum + (text === null ? 0 : key.length + text.length),
    0,
  );

function commit(changes: readonly Change[]): void {
  put(unfinished());
  localStorage.removeItem(JOURNAL);
  const after: Records = {};
  const before: Records = {};
  for (const { type, id, text } of changes) {
    const key = `${ROW}${type}.${id}`;
    after[key] = text ?? null;
    before[key] = localStorage.getItem(key);
  }
  // Always of one length: a full store has no room for a longer one.
  const stamp = `${Date.now()}${Math.random().toFixed(9)}`;
  try {
    localStorage.setItem(JOURNAL, JSON.stringify({ stamp, before }));
  } catch (error) {
    // A full store must still let go of something, as a logout does.
    if (size(after) > size(before)) throw error;
  }
  try {
    put(after);
    localStorage.setItem(STAMP, stamp);
  } catch (error) {
    put(Object.fromEntries(Object.keys(after).map((key) => [key, null])));
    put(before);
    throw error;
  } finally {
    localStorage.removeItem(JOURNAL);
  }
}

function load(type: string): Map<number, string> {
  const records = unfinished();
  const rows = new Map<number, string>();
  const prefix = `${ROW}${type}.`;
  const keys = Array.from({ length: localStorage.length }, (_, at) => localStorage.key(at)!);
  for (const key of new Set([...keys, ...Object.keys(records)])) {
    const text = key.startsWith(prefix) && (key in records ? records[key] : localStorage.getItem(key));
    if (typeof text === 'string') rows.set(Number(key.slice(prefix.length)), text);
  }
  return rows;
}

function setAside(type: string, ids: readonly number[]): void {
  for (const id of ids) {
    const name = `${type}.${id}`;
    const text = localStorage.getItem(ROW + name);
    try {
      put({ [ROW + name]: null, [ASIDE + name]: text });
    } catch {
      put({ [ROW + name]: text });
    }
  }
}

function run<T>(work: () => T): T {
  try {
    return work();
  } catch (error) {
    throw new StorageError((error as DOMException).name === 'QuotaExceededError' ? 'full' : 'failed', error);
  }
}

export const openStorage: StorageHost['openStorage'] = () => ({
  stamp: () => run(() => localStorage.getItem(STAMP) ?? ''),
  // By the clock, so that two tabs don't give the same id to two rows.
  nextId: (last) => Math.max(last + 1, Date.now() * 1000 + Math.floor(Math.random() * 1000)),
  load: (type) => run(() => [...load(type)].map(([id, text]) => ({ id, text })).sort((a, b) => a.id - b.id)),
  commit: (changes) => run(() => commit(changes)),
  setAside: (type, ids) => run(() => setAside(type, ids)),
});
