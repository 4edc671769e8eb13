/** Each section is its heading and its clauses. Its key is part of the texts' keys, in which there is no "three". */
export type Sections = Record<
  | 'one'
  | 'two'
  | 'four'
  | 'five'
  | 'six'
  | 'seven'
  | 'eight'
  | 'nine'
  | 'ten'
  | 'eleven'
  | 'twelve'
  | 'thirteen'
  | 'fourteen'
  | 'fifteen',
  string[]
>;

const ONES =
  'one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen sixteen seventeen eighteen nineteen'.split(
    ' ',
  );
const TENS = ['twenty', 'thirty', 'forty'];

/** 5 is "five", 35 is "thirty.five". */
function inWords(number: number): string {
  if (number < 20) return ONES[number - 1]!;
  const tens = TENS[Math.floor(number / 10) - 2]!;
  return number % 10 === 0 ? tens : `${tens}.${ONES[(number % 10) - 1]}`;
}

export function toTexts(sections: Sections): Record<string, string> {
  const clauses = Object.entries(sections).flatMap(([section, texts], s) =>
    texts.map((text, c) => [
      `mobile.module.agreement.${section}.${inWords(c + 1)}`,
      c === 0 ? `${s === 0 ? '' : '\n'}${s + 1}. ${text}\n` : `${s + 1}.${c} ${text}\n`,
    ]),
  );
  return Object.fromEntries(clauses);
}
