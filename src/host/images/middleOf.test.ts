/*
 * Checks an image too tall for the shape, one too wide and one without a shape; of 4001 - 3000 =
 * 1001 spare pixels, half is rounded down to 500.
 */
import { middleOf } from './middleOf';

test.each([
  [3000, 4000, 1.5, { originX: 0, originY: 1000, width: 3000, height: 2000 }],
  [4001, 2000, 1.5, { originX: 500, originY: 0, width: 3000, height: 2000 }],
  [3000, 4000, undefined, { originX: 0, originY: 0, width: 3000, height: 4000 }],
])('the middle of %i x %i in the shape %p', (width, height, aspectRatio, area) => {
  expect(middleOf({ width, height }, aspectRatio)).toEqual(area);
});
