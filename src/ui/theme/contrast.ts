import { processColor } from 'react-native';
import { tenantColor, vars } from '.';

/** From 0 (black) to 1 (white), as the eye takes it. */
function brightnessOf(color: string): number {
  const value = processColor(color);
  // Anything that is no colour isn't painted, and leaves the white page.
  if (typeof value !== 'number') return 1;
  const [red, green, blue] = [16, 8, 0].map((shift) => {
    const part = ((value >> shift) & 255) / 255;
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  }) as [number, number, number];
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** The theme's own green still carries white. */
const BRIGHTEST_FOR_WHITE = 0.4;

export const isDark = (color: string): boolean => brightnessOf(color) < BRIGHTEST_FOR_WHITE;

/** White or dark, whichever can be read on a colour that a company has chosen. */
export const textOn = (color: string): string =>
  isDark(color) ? vars.$main_button_text_color : vars.$title_text_color;

/** Texts and icons of a bar that has the company's own colour; undefined where the screen's apply. */
export function barTint(): string | undefined {
  const color = tenantColor('actionBarBg');
  return color && textOn(color);
}
