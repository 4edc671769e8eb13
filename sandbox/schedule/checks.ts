import { Intruder } from '../wire/gate';

function inForm(form: RegExp, what: string) {
  return (value: unknown, name: string): string => {
    if (typeof value === 'string' && form.test(value)) return value;
    throw new Intruder(`"${name}" is no ${what}: ${JSON.stringify(value)}`);
  };
}

export const aDate = inForm(/^\d{4}-\d\d-\d\d$/, 'date');
export const aTime = inForm(/^([01]\d|2[0-3]):[0-5]\d$/, 'time');

export function aList(value: unknown, name: string): unknown[] {
  if (Array.isArray(value) && value.length > 0) return value;
  throw new Intruder(`"${name}" is no list, or an empty one`);
}
