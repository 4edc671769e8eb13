/*
 * Checks the arithmetic behind the charts without rendering anything: the ticks of an axis, the
 * stacking of bars, and the placing of labels round a ring.
 */
import { slicesOf } from './ring';
import { ticksUpTo } from './scale';
import { barsOf } from './series';

test.each([
  [4, [0, 2, 4]],
  [8, [0, 4, 8]],
  [10.5, [0, 4, 8, 12]],
  [40, [0, 20, 40]],
])('the axis for values up to %d', (highest, ticks) => expect(ticksUpTo(highest)).toEqual(ticks));

test('bars of one stack stand on each other, others beside them', () => {
  const { bars, places } = barsOf([
    { name: 'worked', type: 'bar', stack: 'hours', values: [8, 0] },
    { name: 'planned', type: 'line', values: [8, 8] },
    { name: 'overtime', type: 'bar', stack: 'hours', values: [2, 1] },
    { name: 'break', type: 'bar', values: [1, 1] },
  ]);
  // Worked and overtime share a stack and so a place, break has its own, and the line takes none.
  expect(places).toBe(2);
  expect(bars.map(({ column, place, from, to }) => [column, place, from, to])).toEqual([
    [0, 0, 0, 8],
    [0, 0, 8, 10],
    [1, 0, 0, 1],
    [0, 1, 0, 1],
    [1, 1, 0, 1],
  ]);
});

test('labels of many small slices neither cover each other nor leave the chart', () => {
  const ring = { width: 358, height: 180, inner: 40, outer: 60, side: 90, label: 50 };
  // Seven slices are raised to the least share, which puts six labels on one side. They need 6 *
  // 50 = 300, so the height has to grow beyond the 180 asked for.
  const { height, slices } = slicesOf(ring, [5, 1, 1, 1, 2, 1, 120, 1]);
  for (const isAtEnd of [true, false]) {
    const places = slices.filter((slice) => slice.isAtEnd === isAtEnd).map(({ y }) => y);
    places.sort((a, b) => a - b);
    expect(places.length).toBeGreaterThan(0);
    // Half a label is 25, so a middle closer to the edge would be cut off.
    expect(places[0]).toBeGreaterThanOrEqual(25);
    expect(places.at(-1)).toBeLessThanOrEqual(height - 25);
    for (const [i, y] of places.slice(1).entries()) expect(y - places[i]!).toBeGreaterThanOrEqual(50);
  }
});
