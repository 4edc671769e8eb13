/**
 * Keeps the rows of one type in memory by numeric id and finds them by conditions on their fields.
 * Each change goes through `put`, which keeps the map of rows, the sorted ids and the indexes
 * built so far in step. `where` starts from the shortest list of ids that an index offers, then
 * checks each of those rows against all conditions.
 */
export type Value = string | number | boolean;
export type AnyRow = Readonly<Record<string, Value>>;
/** A value to equal, a list to be among, or a value to differ from. */
export type Condition<V> = V | readonly V[] | { not: V };
export type Conditions = Record<string, Condition<Value>>;

/** Sorted ids: rows keep their order however they came to match. */
type Ids = number[];

/** The place of an id, or the one where it belongs. */
function placeOf(ids: Ids, id: number): number {
  // For the ids 2, 5, 9 and the id 5, `high` goes from 3 to 1, then `low` to 1: the place of 5.
  // The id 6 gives 2, where it belongs.
  let low = 0;
  let high = ids.length;
  // New rows come last.
  if (high === 0 || ids[high - 1]! < id) return high;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (ids[middle]! < id) low = middle + 1;
    else high = middle;
  }
  return low;
}

function add(ids: Ids, id: number): void {
  ids.splice(placeOf(ids, id), 0, id);
}

function remove(ids: Ids, id: number): void {
  // The id must be in the list: for an absent one this would take out a neighbour.
  ids.splice(placeOf(ids, id), 1);
}

function wanted(condition: Condition<Value>): readonly Value[] | undefined {
  if (typeof condition !== 'object') return [condition];
  // An index can't narrow down "differs from", hence undefined. Duplicates go, or the ids of a
  // repeated value would be counted and returned twice.
  return 'not' in condition ? undefined : [...new Set(condition)];
}

function matches(row: AnyRow, [field, condition]: [string, Condition<Value>]): boolean {
  const value = row[field]!;
  if (typeof condition !== 'object') return value === condition;
  return 'not' in condition ? value !== condition.not : condition.includes(value);
}

/** The rows of one type. A field gets its index when it is first asked for. */
export class Table {
  private readonly rows = new Map<number, AnyRow>();
  private readonly ids: Ids = [];
  private readonly indexes = new Map<string, Map<Value, Ids>>();
  private list: readonly AnyRow[] | undefined;

  get(id: number): AnyRow | undefined {
    return this.rows.get(id);
  }

  /** Sets or, without a row, removes it. */
  put(id: number, row: AnyRow | undefined): void {
    const before = this.rows.get(id);
    this.list = undefined;
    if (row) this.rows.set(id, row);
    else this.rows.delete(id);
    if (row && !before) add(this.ids, id);
    if (!row && before) remove(this.ids, id);
    for (const [field, index] of this.indexes) {
      if (before && before[field] === row?.[field]) continue;
      if (before) this.removeFrom(index, before[field]!, id);
      if (row) this.addTo(index, row[field]!, id);
    }
  }

  all(): readonly AnyRow[] {
    // Made once and shared by all callers until the next `put` drops it, so it is frozen.
    this.list ??= Object.freeze(this.ids.map((id) => this.rows.get(id)!));
    return this.list;
  }

  where(conditions: Conditions, limit = Number.POSITIVE_INFINITY): AnyRow[] {
    const tests = Object.entries(conditions);
    const found: AnyRow[] = [];
    for (const id of this.candidates(tests)) {
      const row = this.rows.get(id)!;
      if (tests.every((test) => matches(row, test))) found.push(row);
      if (found.length >= limit) break;
    }
    return found;
  }

  /** The fewest ids that an index leaves to look at. */
  private candidates(tests: [string, Condition<Value>][]): Ids {
    let best: Ids[] = [this.ids];
    let size = this.ids.length;
    for (const [field, condition] of tests) {
      const values = wanted(condition);
      if (!values) continue;
      const index = this.indexOf(field);
      const lists = values.map((value) => index.get(value) ?? []);
      const count = lists.reduce((sum, ids) => sum + ids.length, 0);
      if (count < size) [best, size] = [lists, count];
    }
    // A single list is the live one, not a copy, so callers must only read it. Several lists share
    // no id, since a row has one value per field, but they need sorting to bring back the order of
    // ids.
    return best.length === 1 ? best[0]! : best.flat().sort((a, b) => a - b);
  }

  private indexOf(field: string): Map<Value, Ids> {
    let index = this.indexes.get(field);
    if (!index) {
      index = new Map();
      for (const id of this.ids) this.addTo(index, this.rows.get(id)![field]!, id);
      this.indexes.set(field, index);
    }
    return index;
  }

  private addTo(index: Map<Value, Ids>, value: Value, id: number): void {
    const ids = index.get(value);
    if (ids) add(ids, id);
    else index.set(value, [id]);
  }

  private removeFrom(index: Map<Value, Ids>, value: Value, id: number): void {
    const ids = index.get(value)!;
    // An emptied list goes together with its value, so the index holds only values in use.
    if (ids.length === 1) index.delete(value);
    else remove(ids, id);
  }
}
