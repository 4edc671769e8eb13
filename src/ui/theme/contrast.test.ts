/*
 * Checks that `textOn` picks white on dark backgrounds and the dark title colour on bright or
 * unreadable ones.
 */
import { textOn } from './contrast';

test.each([
  ['#14be4b', 'light'],
  ['#1F5FBF', 'light'],
  ['#000', 'light'],
  ['rgb(20, 30, 90)', 'light'],
  ['#F9BF13', 'dark'],
  ['#D1D1D1', 'dark'],
  ['white', 'dark'],
  ['no colour', 'dark'],
])('on %s a text is %s', (background, expected) => {
  expect(textOn(background)).toBe(expected === 'light' ? '#FFFFFF' : '#18211C');
});
