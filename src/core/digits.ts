/** Chinese, Arabic and Thai keyboards have digits and marks of their own. Each set's zero is a multiple of 16. */
export const toLatinDigits = (text: string): string =>
  text
    .replace(/[０-９٠-٩۰-۹๐-๙]/g, (digit) => String(digit.charCodeAt(0) % 16))
    .replace(/[．。٫]/g, '.')
    .replace(/[，،]/g, ',')
    .replace(/[－−]/g, '-');
