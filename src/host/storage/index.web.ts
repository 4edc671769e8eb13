import { type Change, StorageError, type StorageHost, type StoredRow } from './types';

/** One record per row, so that a damaged one takes no other with it: "zarn.row.<type>.<id>". */
const ROW = 'zarn.row.';
const ASIDE = 'zarn.damaged.';
/** Changes with every write: other tabs see by it that they have to read again. */
const STAMP = 'zarn.stamp';
/** What the records of a write held before it. Only a tab that was killed meanwhile leaves it behind. */
const JOURNAL = 'zarn.journal';
/** A journal that is younger belongs to a tab that is still writing; one that is older, to a tab that was killed. */
const LONGEST_WRITE_MS = 1000;

type Records = Record<string, string | null>;

function put(records: Records): void {
  const entries = Object.entries(records);
  // Removing first makes room for the rest.
  for (const [key, text] of entries) if (text === null) localStorage.removeItem(key);
  for (const [key, text] of entries) if (text !== null) localStorage.setItem(key, text);
}

/** Undoes what a killed tab has left half written, unless others have written since. */
function recover(): void {
  const { at, stamp, before } = JSON.parse(localStorage.getItem(JOURNAL) ?? '{}');
  // Another tab is writing right now.
  if (!before || Math.abs(Date.now() - at) < LONGEST_WRITE_MS) return;
  if (localStorage.getItem(STAMP) === stamp) put(before);
  localStorage.removeItem(JOURNAL);
}

const size = (records: Records) =>
  Object.entries(records).reduce(
    (sum, [key, text]) => sum + (text === null ? 0 : key.length + text.length),
    0,
  );

function commit(changes: readonly Change[]): void {
  const after: Records = {};
  const before: Records = {};
  for (const { type, id, text } of changes) {
    const key = `${ROW}${type}.${id}`;
    after[key] = text ?? null;
    before[key] = localStorage.getItem(key);
  }
  const journal = { at: Date.now(), stamp: localStorage.getItem(STAMP), before };
  try {
    localStorage.setItem(JOURNAL, JSON.stringify(journal));
  } catch (error) {
    // A full store must still let go of something, as a logout does.
    if (size(after) > size(before)) throw error;
  }
  try {
    put(after);
    // Always of one length: a full store has no room for a longer one.
    localStorage.setItem(STAMP, `${Date.now()}${Math.random().toFixed(9)}`);
  } catch (error) {
    put(Object.fromEntries(Object.keys(after).map((key) => [key, null])));
    put(before);
    localStorage.removeItem(JOURNAL);
    throw error;
  }
  localStorage.removeItem(JOURNAL);
}

function load(type: string): StoredRow[] {
  const prefix = `${ROW}${type}.`;
  const keys = Array.from({ length: localStorage.length }, (_, at) => localStorage.key(at) ?? '');
  return keys
    .filter((key) => key.startsWith(prefix))
    .map((key) => ({ id: Number(key.slice(prefix.length)), text: localStorage.getItem(key)! }))
    .sort((a, b) => a.id - b.id);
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

export const openStorage: StorageHost['openStorage'] = () => {
  try {
    recover();
  } catch {
    // The rows stay as they are.
  }
  // When two tabs write at once, both may end up with this one's stamp.
  let others = 0;
  addEventListener('storage', ({ key }) => {
    if (key === STAMP) others += 1;
  });
  return {
    stamp: () => run(() => `${localStorage.getItem(STAMP)} ${others}`),
    // So far apart that two tabs don't give the same id to two rows.
    nextId: (last) => Math.max(last, Date.now() * 1000) + 1 + Math.floor(Math.random() * 1e6),
    load: (type) => run(() => load(type)),
    commit: (changes) => run(() => commit(changes)),
    setAside: (type, ids) => run(() => setAside(type, ids)),
  };
};
