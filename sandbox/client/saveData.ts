/*
 * Checks what a form sends, field by field, and refuses the call at the first field that fails.
 * `saveDataOf` comes first: it opens the wrapper and returns the record from which the other
 * functions read.
 */
import { filesFrom } from '../files';
import { type Fields, fields, refuse, type SignedInCall } from '../wire/endpoint';

/**
 * Used both as a value and as a bare statement, so the checks rely on `refuse` not returning.
 */
const wrong = (name: string) => refuse(`"${name}" is missing or wrong.`, `“${name}”缺失或有误。`);

/** The record inside the wrapper that the gateway's forms share. Nobody applies for another person. */
export function saveDataOf({ body, person }: SignedInCall, { isSubmit = false } = {}): Fields {
  const wrapper = fields(body);
  const data = fields(wrapper.saveData);
  // A fault in any of these three is reported as 'source'. The two numbers must be empty strings;
  // leaving them out is refused as well.
  if (wrapper.source !== 'app' || wrapper.formNo !== '' || wrapper.processInstanceId !== '') wrong('source');
  if (isSubmit && wrapper.isSubmit !== true) wrong('isSubmit');
  return String(data.personId) === person.personId ? data : wrong('personId');
}

export function matching(data: Fields, name: string, pattern: RegExp): string {
  const value = data[name];
  return typeof value === 'string' && pattern.test(value) ? value : wrong(name);
}

/**
 * The pattern matches any string, even an empty one, but the field must be there.
 */
export const optionalText = (data: Fields, name: string) => matching(data, name, /^/);
export const requiredText = (data: Fields, name: string) => matching(data, name, /\S/);
export const optionalDay = (data: Fields, name: string) => matching(data, name, /^(\d{4}-\d\d-\d\d)?$/);
/**
 * An empty day passes `optionalDay` and is falsy, so it is refused here.
 */
export const requiredDay = (data: Fields, name: string) => optionalDay(data, name) || wrong(name);
/**
 * Takes text such as '50.5' and returns 50.5. '0' fits the pattern but becomes 0, which is falsy
 * and refused.
 */
export const amount = (data: Fields, name: string) =>
  Number(matching(data, name, /^\d+(\.\d\d?)?$/)) || wrong(name);

export function expectValue(data: Fields, name: string, value: unknown): void {
  if (data[name] !== value) wrong(name);
}

export function photos(call: SignedInCall, data: Fields, least: number, most = 5): string[] {
  // The limits below apply to the ids that `filesFrom` returns, not to the list as sent.
  const ids = Array.isArray(data.files) ? filesFrom(call, data.files) : wrong('files');
  return ids.length >= least && ids.length <= most ? ids : wrong('files');
}

export function entries(data: Fields, name: string): Fields[] {
  const list = data[name];
  return Array.isArray(list) && list.length > 0 ? list.map(fields) : wrong(name);
}
