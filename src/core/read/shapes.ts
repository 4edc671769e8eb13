import { isRecord, readDayText, readFlag, readList, readNumber, readRecord, readText } from '.';

/** Gives undefined for what isn't of its kind. */
export type Reader<T> = (value: unknown) => T | undefined;

type Read<S> = { [K in keyof S]?: S[K] extends Reader<infer T> ? T : never };

export const asText: Reader<string> = (value) => (value === '' ? value : readText(value) || undefined);

export const asDate: Reader<string> = (value) => (value === '' ? value : readDayText(value) || undefined);

export const asNumber: Reader<number> = (value) => readNumber(value);

export const asFlag: Reader<boolean> = (value) =>
  readFlag(value, true) === readFlag(value, false) ? readFlag(value) : undefined;

/** For a figure that is passed on as it was written. */
export const asFigure: Reader<number | string> = (value) =>
  readNumber(value) === undefined ? undefined : (value as number | string);

export const asList =
  <T>(read: Reader<T>): Reader<T[]> =>
  (value) =>
    Array.isArray(value) ? readList(value, read) : undefined;

/** For a record that keeps the wire's names. A field of another kind is left out; fields not named here pass. */
export const asRecord =
  <S extends Record<string, Reader<unknown>>>(readers: S): Reader<Read<S>> =>
  (value) => {
    if (!isRecord(value)) return undefined;
    const fields = Object.entries(value).map(([name, own]) => [
      name,
      Object.hasOwn(readers, name) ? readers[name]!(own) : own,
    ]);
    return Object.fromEntries(fields.filter(([, own]) => own !== undefined));
  };

/** A record whose fields are all of one kind. */
export const asTable =
  <T>(read: Reader<T>): Reader<Record<string, T>> =>
  (value) => {
    const readers = Object.fromEntries(Object.keys(readRecord(value)).map((name) => [name, read]));
    return asRecord(readers)(value) as Record<string, T> | undefined;
  };

/** `asRecord({ ...texts('name', 'code'), hours: asNumber })` */
export const texts = <const N extends string>(...names: N[]) =>
  Object.fromEntries(names.map((name) => [name, asText])) as Record<N, Reader<string>>;
