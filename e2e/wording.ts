import { english, readTable } from '../scripts/texts';

const literally = (text: string) => text.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&');

/** Finds the app's texts in a language by their English wording, so that one flow serves several languages. */
export function wordingIn(language = 'en') {
  const table = language === 'en' ? english : readTable(language);

  /** The source of a pattern. Keys that share their English wording may differ in other languages. */
  function part(text: string, values: Record<string, string | number> = {}): string {
    const found = Object.keys(english)
      .filter((key) => english[key] === text)
      .map((key) => literally(table[key] ?? text).replace(/\\\{(\w+)\\\}/g, (_, name) => `${values[name]}`));
    if (found.length === 0) throw new Error(`The app has no text "${text}".`);
    return `(?:${[...new Set(found)].join('|')})`;
  }

  const whole = (...text: Parameters<typeof part>) => new RegExp(`^${part(...text)}$`);
  return { part, whole };
}
