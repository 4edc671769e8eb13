/** Bold letters are about this wide in the widest fonts, in parts of the font size. */
const LETTER = 0.7;

/** The largest font size up to `most` at which no word is broken in lines of this width. Other scripts break anywhere. */
export function wordSize(text: string, width: number, most: number): number {
  const longest = Math.max(1, ...(text.match(/[A-Za-zÀ-ɏ]+/g) ?? []).map((word) => word.length));
  return Math.min(most, Math.floor(width / (longest * LETTER)));
}
