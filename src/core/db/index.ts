import { openStorage } from '@/host/storage';
import { type Change, type RowStorage, StorageError } from '@/host/storage/types';
import { fromText, makeRow, toKind, toText } from './rows';
import { type Fields, type Kind, type Row, schema, type Type } from './schema';
import { type AnyRow, type Condition, type Conditions, Table } from './table';
import { report } from './trouble';

export { Photos } from './photos';
export type { Fields, Row, Type } from './schema';
export { onStoreTrouble } from './trouble';
export { StorageError };

/** Fields are ANDed. A list stands for "one of", `{ not: value }` for "unequal"; a missing value is the empty one. */
export type Where<T extends Type> = { readonly [F in keyof Fields<T>]?: Condition<Fields<T>[F]> };

/** The changes of one write; reads see them at once. */
export interface Transaction {
  create<T extends Type>(type: T, values: Partial<Fields<T>>): Row<T>;
  /** Fields that aren't given stay. Does nothing for a row that is gone. */
  update<T extends object>(row: T, changes: Partial<T>): void;
  delete(rows: object | readonly object[]): void;
  /** Updates the first row that fits, or creates it from the key and the changes. */
  upsert<T extends Type>(type: T, key: Where<T>, changes: Partial<Fields<T>>): Row<T>;
}

interface Place {
  type: Type;
  id: number;
}

const tables = new Map<Type, Table>();
/** Where each snapshot belongs. */
const places = new WeakMap<object, Place>();
/** What the running write has changed so far, and what was there before. */
const changed: (Place & { before: AnyRow | undefined })[] = [];
let depth = 0;
/** The running write is of `writeCopy`. */
let isCopying = false;
let opened: RowStorage | undefined;
let seen = '';
let lastId = 0;
/** The last read failed, and the person knows. */
let unreadable = false;

function storage(): RowStorage {
  opened ??= openStorage(() => report('damaged'));
  return opened;
}

/** Forgets what is in memory when somebody else has written since. */
function refresh(): void {
  const stamp = storage().stamp();
  if (stamp !== seen) tables.clear();
  seen = stamp;
}

function load(type: Type): Table {
  const table = new Table();
  const damaged: number[] = [];
  for (const { id, text } of storage().load(type)) {
    lastId = Math.max(lastId, id);
    const row = fromText(type, text);
    if (row) {
      places.set(row, { type, id });
      table.put(id, row);
    } else damaged.push(id);
  }
  if (damaged.length > 0) {
    report('damaged');
    try {
      storage().setAside(type, damaged);
    } catch {
      // No room to move them: they stay where they are, and nothing overwrites them.
    }
  }
  return table;
}

function tableOf(type: Type): Table {
  try {
    if (depth === 0) refresh();
    let table = tables.get(type);
    if (!table) {
      table = load(type);
      tables.set(type, table);
    }
    unreadable = false;
    return table;
  } catch (error) {
    // A write on top of rows that can't be read would double them. A screen can still show without them.
    if (depth > 0) throw error;
    if (!unreadable) report('failed');
    unreadable = true;
    return new Table();
  }
}

function conditions<T extends Type>(type: T, where: Where<T>): Conditions {
  const kinds = schema[type] as Record<string, Kind>;
  return Object.fromEntries(
    Object.entries(where as Record<string, Condition<string> | undefined>).map(([field, condition]) => {
      const one = (value: unknown) => toKind(kinds[field]!, value);
      // Replies may hold null.
      if (typeof condition !== 'object' || condition === null) return [field, one(condition)];
      return [field, 'not' in condition ? { not: one(condition.not) } : condition.map(one)];
    }),
  );
}

function put({ type, id }: Place, row: AnyRow | undefined): void {
  const table = tableOf(type);
  changed.push({ type, id, before: table.get(id) });
  table.put(id, row);
  if (row) places.set(row, { type, id });
}

function placeOf(row: object): Place {
  if (depth === 0) throw new Error('Rows change only inside LocalStore.write');
  const place = places.get(row);
  if (!place) throw new Error('Not a row of the local store');
  return place;
}

const transaction: Transaction = {
  create(type, values) {
    if (depth === 0) throw new Error('Rows are created only inside LocalStore.write');
    // Loads the rows before it takes an id above theirs.
    tableOf(type);
    lastId = storage().nextId(lastId);
    const row = makeRow(type, values);
    put({ type, id: lastId }, row);
    return row as Row<typeof type>;
  },
  update(row, changes) {
    const place = placeOf(row);
    const now = tableOf(place.type).get(place.id);
    if (now) put(place, makeRow(place.type, changes as Record<string, unknown>, now));
  },
  delete(rows) {
    for (const row of Array.isArray(rows) ? rows : [rows]) {
      const place = placeOf(row);
      if (tableOf(place.type).get(place.id)) put(place, undefined);
    }
  },
  upsert(type, key, changes) {
    const row = LocalStore.first(type, key);
    if (!row) {
      const plain = Object.entries(key).filter(([, condition]) => typeof condition !== 'object');
      return transaction.create(type, {
        ...(Object.fromEntries(plain) as Partial<Fields<typeof type>>),
        ...changes,
      });
    }
    const place = placeOf(row);
    put(place, makeRow(type, changes, row as AnyRow));
    return tableOf(type).get(place.id) as Row<typeof type>;
  },
};

function undoTo(mark: number): void {
  while (changed.length > mark) {
    const { type, id, before } = changed.pop()!;
    tables.get(type)!.put(id, before);
  }
}

const isSame = (a: AnyRow, b: AnyRow) => Object.keys(a).every((field) => a[field] === b[field]);

/** One change per row that is now another, however often it was written. */
function netChanges(): Change[] {
  const before = new Map<string, (typeof changed)[number]>();
  for (const change of changed) {
    const key = `${change.type} ${change.id}`;
    if (!before.has(key)) before.set(key, change);
  }
  const changes: Change[] = [];
  for (const first of before.values()) {
    const row = tables.get(first.type)!.get(first.id);
    if (row && first.before && isSame(row, first.before)) continue;
    if (row) changes.push({ type: first.type, id: first.id, text: toText(first.type, row) });
    else if (first.before) changes.push({ type: first.type, id: first.id });
  }
  return changes;
}

function commit(): void {
  const changes = netChanges();
  if (changes.length === 0) return;
  storage().commit(changes);
  seen = storage().stamp();
}

/**
 * The records kept on this phone. Reads answer at once from memory; rows are snapshots, and a list taken before a
 * write stays as it was.
 */
export const LocalStore = {
  /** In the order in which they were created. */
  all<T extends Type>(type: T): readonly Row<T>[] {
    return tableOf(type).all() as readonly Row<T>[];
  },
  where<T extends Type>(type: T, where: Where<T>): readonly Row<T>[] {
    return tableOf(type).where(conditions(type, where)) as readonly unknown[] as readonly Row<T>[];
  },
  first<T extends Type>(type: T, where: Where<T> = {}): Row<T> | undefined {
    return tableOf(type).where(conditions(type, where), 1)[0] as Row<T> | undefined;
  },
  /**
   * One transaction: kept on the phone when it returns, undone whole when `work` throws. Throws a `StorageError` when
   * the phone can't keep it; the person is told so as well. A write inside a write belongs to the outer one.
   */
  write<R>(work: (tx: Transaction) => R): R {
    const mark = changed.length;
    try {
      if (depth === 0) refresh();
      depth += 1;
      try {
        const result = work(transaction);
        if (result instanceof Promise) throw new Error('A write cannot wait for anything');
        if (depth === 1) commit();
        return result;
      } catch (error) {
        undoTo(mark);
        throw error;
      } finally {
        depth -= 1;
        if (depth === 0) changed.length = 0;
      }
    } catch (error) {
      if (error instanceof StorageError && depth === 0) report(error.kind, isCopying);
      throw error;
    }
  },
};

export function getConfig(name: string): Row<'Config'> | undefined {
  return LocalStore.first('Config', { name });
}

export function setConfig(name: string, values: Partial<Omit<Fields<'Config'>, 'name'>>): void {
  LocalStore.write((tx) => tx.upsert('Config', { name }, values));
}

/**
 * For what the app can do without: the person is told that the phone can't keep it, and the work goes on. False when it
 * isn't kept.
 */
export function writeCopy(work: (tx: Transaction) => void): boolean {
  const isWithin = isCopying;
  isCopying = true;
  try {
    LocalStore.write(work);
    return true;
  } catch (error) {
    if (!(error instanceof StorageError)) throw error;
    return false;
  } finally {
    isCopying = isWithin;
  }
}
