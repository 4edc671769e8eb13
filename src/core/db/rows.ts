import { isSecret, type Kind, schema, type Type } from './schema';
import { decipher, encipher } from './secrets';
import type { AnyRow, Value } from './table';

const empty = { text: '', secret: '', number: 0, flag: false } satisfies Record<Kind, Value>;

/** Replies are less strict than their types: what comes as another kind of value still finds its row. */
export function toKind(kind: Kind, value: unknown): Value {
  if (value === undefined || value === null) return empty[kind];
  if (kind === 'flag') return Boolean(value);
  if (kind === 'number') return Number(value) || 0;
  return String(value);
}

/** A row with every field of its type; what `values` doesn't give comes from `before`, else it is empty. */
export function makeRow(type: Type, values: Record<string, unknown>, before?: AnyRow): AnyRow {
  const row: Record<string, Value> = {};
  for (const [field, kind] of Object.entries(schema[type] as Record<string, Kind>)) {
    row[field] = toKind(kind, values[field] ?? before?.[field]);
  }
  return Object.freeze(row);
}

export function toText(type: Type, row: AnyRow): string {
  const stored: Record<string, Value> = {};
  for (const [field, value] of Object.entries(row)) {
    if (value) stored[field] = isSecret(type, field, row) ? encipher(String(value)) : value;
  }
  return JSON.stringify(stored);
}

/** Undefined when the text is no row. */
export function fromText(type: Type, text: string): AnyRow | undefined {
  let stored: Record<string, unknown>;
  try {
    stored = JSON.parse(text);
  } catch {
    return;
  }
  if (typeof stored !== 'object' || stored === null || Array.isArray(stored)) return;
  for (const field of Object.keys(stored)) {
    if (isSecret(type, field, stored)) stored[field] = decipher(String(stored[field]));
  }
  return makeRow(type, stored);
}
