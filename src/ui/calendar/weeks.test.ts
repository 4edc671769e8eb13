/*
 * Checks the shape of the month grid and a week that crosses into another month.
 */
import { weekOf, weeksOf } from './weeks';

// February 2026 begins on a Sunday. With weeks from Monday that is column (0 - 1 + 7) % 7 = 6, and
// 6 + 28 = 34 cells fill up to five rows.
test.each([
  ['2026-02', 0, 4, 0],
  ['2026-02', 1, 5, 6],
  ['2026-08', 0, 6, 6],
])('%s with weeks from day %i has %i rows, and its first in column %i', (month, firstDay, rows, column) => {
  const weeks = weeksOf(month, firstDay);
  expect(weeks.map((week) => week.length)).toEqual(Array(rows).fill(7));
  expect(weeks[0]!.indexOf(`${month}-01`)).toBe(column);
});

test('a Sunday ends a week that begins on Monday', () => {
  const week = weekOf('2026-03-01', 1);
  expect([week[0], week[6]]).toEqual(['2026-02-23', '2026-03-01']);
});
