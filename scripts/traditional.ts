/** Writes the tables for Hong Kong and Taiwan from the simplified Chinese texts. Mend them in the list of terms. */
import { Converter } from 'opencc-js';
import { chinese, writeTable } from './texts';
import { terms } from './traditional.terms';

type Region = 'hk' | 'tw';

function converterFor(region: Region): (text: string) => string {
  // Characters only: OpenCC's lists of words are those of programmers, in which a leave type is a data type.
  const characters = Converter({ from: 'cn', to: region });
  const words = new Map(terms.map(([word, hk, tw]) => [word, { hk, tw }[region]]));
  const longestFirst = [...words.keys()].sort((a, b) => b.length - a.length);
  const pieces = new RegExp(`${longestFirst.join('|')}|.`, 'gsu');
  return (text) => {
    // The whole text at once, since a character's form depends on its neighbours.
    const converted = [...characters(text)];
    return text.replace(pieces, (piece) => {
      const own = converted.splice(0, [...piece].length).join('');
      return words.get(piece) ?? own;
    });
  };
}

for (const region of ['hk', 'tw'] as const) {
  const convert = converterFor(region);
  writeTable(region, Object.fromEntries(Object.entries(chinese).map(([key, text]) => [key, convert(text)])));
}
