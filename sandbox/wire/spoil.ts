/*
 * Damages JSON replies in ways that the seed decides. One roll in spoil picks between leaving a
 * reply whole, replacing or breaking it as a whole, and damaging single fields. The field walk
 * goes down through records, lists and texts that hold records, and puts each text back into its
 * wrapping. Every choice rolls under a name of its own, mostly built from the field's path, and
 * the changes are listed beside the reply.
 */
import { createHash } from 'node:crypto';
import { openBlocks, sealBlocks } from '../wallet/money';
import { sealed, unsealed } from './ciphers';
import { Bare, bare, type Fields } from './endpoint';
import { keys } from './settings';

export interface Spoiled {
  reply: Bare;
  /** What was done, such as "data.List[].Name: null". */
  changes: string[];
}

/** The same seed and name always give the same number, from 0 up to 1. */
type Dice = (name: string) => number;

/**
 * Nothing is kept between rolls, so their order does not matter, but two decisions under one name
 * would always fall alike.
 */
const diceOf =
  (seed: string): Dice =>
  (name) =>
    createHash('md5').update(`${seed} ${name}`).digest().readUInt32BE() / 2 ** 32;

/**
 * A roll stays below 1, so the index stays in range: 0.99 of four choices gives 3. Listing a
 * choice twice doubles its odds.
 */
const oneOf = <T>(choices: readonly T[], roll: number): T => choices[Math.floor(roll * choices.length)]!;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function ofOtherType(value: unknown, roll: number): unknown {
  const typeOf = (one: unknown) => (Array.isArray(one) ? 'list' : typeof one);
  // For a text this leaves 7, true, the record and the list. Null counts as an object, so it never
  // becomes the record.
  const others = [7, 'x', '', true, { x: 1 }, [7]].filter((one) => typeOf(one) !== typeOf(value));
  return oneOf(others, roll);
}

/** Records also travel inside texts: as JSON, or under one of the ciphers. */
function unwrap(text: string): { inner: unknown; wrap(inner: unknown): string } | undefined {
  if (/^[[{]/.test(text)) {
    try {
      return { inner: JSON.parse(text), wrap: JSON.stringify };
    } catch {
      return undefined;
    }
  }
  const inner = unsealed(text);
  if (inner) return { inner, wrap: sealed };
  // The key that opened the text is kept in `wrap`, so the spoiled value is sealed under the same
  // one.
  for (const key of [keys.payment, keys.points]) {
    const inner = openBlocks(text, key);
    if (inner) return { inner, wrap: (value) => sealBlocks(value, key) };
  }
  return undefined;
}

/** Spoils about `share` of the fields. A field of a list's rows is spoiled in all of them. */
function spoilFields(body: Fields, share: number, dice: Dice): { body: Fields; changes: string[] } {
  // Rows share a path, so one change can be reported once per row; the set keeps it once.
  const changes = new Set<string>();

  function inside(value: unknown, path: string): unknown {
    if (Array.isArray(value)) {
      const rows = value.map((row) => inside(row, `${path}[]`));
      // Even at a share of 0.05, a list has a chance of 0.3 to get a stray entry.
      if (dice(`stray ${path}`) >= Math.max(share, 0.3)) return rows;
      const stray = oneOf([null, null, ofOtherType(value[0], dice(`type ${path}[]`))], dice(`which ${path}`));
      changes.add(`${path}: ${JSON.stringify(stray)} in the list`);
      return dice(`where ${path}`) < 0.7 ? [stray, ...rows] : [...rows, stray];
    }
    if (isRecord(value)) {
      return Object.fromEntries(
        Object.entries(value).map(([key, own]) => [key, field(own, `${path}.${key}`)]),
      );
    }
    // The path does not change inside a wrapped text, so data.List reads the same whether sealed
    // or open.
    const wrapped = typeof value === 'string' && value.length > 10 ? unwrap(value) : undefined;
    return wrapped ? wrapped.wrap(inside(wrapped.inner, path)) : value;
  }

  function field(value: unknown, path: string): unknown {
    if (dice(path) >= share) return inside(value, path);
    const other = ofOtherType(value, dice(`type ${path}`));
    // A quarter each for null and missing, half for another type. JSON leaves out a field that is
    // undefined.
    const spoiled = oneOf([null, undefined, other, other], dice(`way ${path}`));
    changes.add(`${path}: ${JSON.stringify(spoiled) ?? 'missing'}`);
    return spoiled;
  }

  // Top-level values go to `inside`, not `field`, so they are not replaced themselves; only what
  // lies within them is.
  const entries = Object.entries(body).map(([key, value]) => [key, inside(value, key)]);
  return { body: Object.fromEntries(entries), changes: [...changes] };
}

function spoilWhole(body: Fields, dice: Dice): Spoiled {
  const key = 'info' in body ? 'info' : 'data';
  const withField = (fields: Fields): Spoiled => ({
    reply: bare({ ...body, ...fields }),
    changes: Object.entries(fields).map(([name, value]) => `${name}: ${JSON.stringify(value) ?? 'missing'}`),
  });
  const instead = (change: string, text: string, type?: string) => ({
    reply: new Bare(text, type),
    changes: [change],
  });
  const other = withField({ [key]: ofOtherType(body[key], dice('type')) });
  const choices = [
    instead('HTML', '<html><h1>Sign in to this Wi-Fi</h1></html>', 'text/html'),
    instead('nothing', ''),
    instead('cut off', JSON.stringify(body).slice(0, -2)),
    withField({ result: false, errorMsg: { code: 7 } }),
    withField({ [key]: null }),
    withField({ [key]: undefined }),
    other,
    other,
  ];
  return oneOf(choices, dice('whole'));
}

/**
 * A real reply, spoiled by the seed. Some stay whole, or the app would never get to the requests that follow them.
 * Files and pages are left alone.
 */
export function spoil(reply: Bare, seed: string): Spoiled {
  const body: unknown =
    reply.type.includes('json') && reply.content ? JSON.parse(String(reply.content)) : undefined;
  const dice = diceOf(seed);
  const roll = dice('how');
  // Below 0.15 the reply stays whole, from there to 0.35 it is spoiled as a whole, and above that
  // by fields: 15, 20 and 65 in a hundred.
  if (!isRecord(body) || roll < 0.15) return { reply, changes: [] };
  if (roll < 0.35) return spoilWhole(body, dice);
  const spoiled = spoilFields(body, oneOf([0.05, 0.15, 0.3, 0.6], dice('share')), dice);
  return { reply: bare(spoiled.body, reply.status), changes: spoiled.changes };
}
