/*
 * Runs `withBidiMarks` over sample texts and compares the result with its invisible marks made
 * visible.
 */
import { withBidiMarks } from './bidi';

/**
 * "[" and "]" show an isolated figure, "<" the right-to-left mark.
 */
const visible = (text: string) =>
  text.replaceAll('\u2066', '[').replaceAll('\u2069', ']').replaceAll('\u200f', '<');

// The mark is expected only where a Latin letter or an isolated figure comes before the first
// Arabic letter. Codes with letters stay unbracketed, and a text without Arabic stays unchanged.
test.each([
  ['من 2026-03-08', 'من [2026-03-08]'],
  ['وردية 09:00 - 18:00', 'وردية [09:00 - 18:00]'],
  ['في 09:00 PM 2026-03-08', 'في [09:00 PM 2026-03-08]'],
  ['2026-03-08 8 ساعات', '<[2026-03-08] 8 ساعات'],
  ['رصيد -1.5', 'رصيد [-1.5]'],
  ['إلى +86 138 0000 0000', 'إلى [+86 138 0000 0000]'],
  ['إلى 138****0000', 'إلى [138****0000]'],
  ['رقم LV2026-03-001', 'رقم LV2026-03-001'],
  ['Joy Lin في إجازة', '<Joy Lin في إجازة'],
  ['Day shift 09:00 - 18:00', 'Day shift 09:00 - 18:00'],
])('%s keeps its order', (text, marked) => {
  expect(visible(withBidiMarks(text))).toBe(marked);
});
