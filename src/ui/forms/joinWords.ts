const UNSPACED = /[\u0E00-\u0E7F\u3000-\u30FF\u4E00-\u9FFF\uFF00-\uFFEF]/;

/** Two halves of a sentence: with a blank between them, unless the script has none. */
export const joinWords = (first: string, second: string): string =>
  UNSPACED.test(first.slice(-1) + second.charAt(0))
    ? first + second
    : `${first.trimEnd()} ${second.trimStart()}`;
