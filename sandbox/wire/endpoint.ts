import type { Person } from '../data/people';
import type { Tenant } from '../data/tenants';
import { type Language, languageOf, type Text } from '../data/text';
import type { State } from '../state';

export type Fields = Record<string, unknown>;

/** One request, as its endpoint sees it. */
export interface Call {
  state: State;
  /** When the request arrived, which may be long before it is handled. */
  at: Date;
  /** Scheme, host and port under which the caller reached the sandbox. */
  origin: string;
  headers: Record<string, string | undefined>;
  language: Language;
  /** Values of the `:name` segments of the path. */
  path: Record<string, string>;
  query: Record<string, string>;
  body: unknown;
}

export interface SignedInCall extends Call {
  tenant: Tenant;
  person: Person;
  /** Signed in, but not let in yet: see `TokenUse`. */
  half: boolean;
}

export type Endpoints<C extends Call = Call> = Record<string, (call: C) => unknown>;

/** Becomes `{result: false, errorMsg}`; the text goes to the person as it stands. */
export class Refusal extends Error {
  constructor(readonly text: Text | string) {
    super(typeof text === 'string' ? text : text.en);
  }
}

export const refuse = (en: string, zh: string): never => {
  throw new Refusal({ en, zh });
};

/** An answer without the usual envelope. */
export class Bare {
  constructor(
    readonly content: string | Buffer,
    readonly type = 'application/json; charset=utf-8',
    readonly status = 200,
    readonly headers: Record<string, string> = {},
  ) {}
}

export const bare = (value: unknown, status?: number) => new Bare(JSON.stringify(value), undefined, status);
export const redirect = (address: string) => new Bare('', undefined, 303, { Location: address });
export const page = (html: string) => new Bare(html, 'text/html; charset=utf-8');

export const fields = (value: unknown): Fields =>
  value && typeof value === 'object' && !Array.isArray(value) ? (value as Fields) : {};

/** A single value of the body, else of the query, as text. */
export function text(call: Call, name: string): string {
  const value = fields(call.body)[name] ?? call.query[name];
  return value === undefined || value === null ? '' : String(value);
}

/** The language that the request names itself, else the one of its headers. */
export const languageFrom = (headers: Call['headers'], named?: string): Language =>
  languageOf(named || headers.zarnlanguage || headers.zarn_language);

interface Route<Level> {
  level: Level;
  handle: (call: SignedInCall) => unknown;
  pattern: RegExp;
  names: string[];
}

/** Finds an endpoint and the table that holds it. The keys are "METHOD /path/:value". */
export function router<Level extends string>(tables: Record<Level, Endpoints<SignedInCall>>) {
  const exact = new Map<string, Route<Level>>();
  const withValues: Route<Level>[] = [];
  for (const level in tables) {
    for (const [key, handle] of Object.entries(tables[level])) {
      const names: string[] = [];
      const source = key.replace(/\./g, '\\.').replace(/:(\w+)/g, (_, name: string) => {
        names.push(name);
        return '([^/]*)';
      });
      const route = { level, handle, pattern: new RegExp(`^${source}$`), names };
      if (names.length) withValues.push(route);
      else exact.set(key, route);
    }
  }
  return (key: string) => {
    const route = exact.get(key) ?? withValues.find(({ pattern }) => pattern.test(key));
    if (!route) return undefined;
    const values = route.pattern.exec(key) ?? [];
    const path = Object.fromEntries(
      route.names.map((name, at) => [name, decodeURIComponent(values[at + 1] ?? '')]),
    );
    return { level: route.level, handle: route.handle, path };
  };
}
