/*
 * Checks how version strings are ordered, part by part as numbers, so that 9.9 comes before 10.0.
 */
import { isNewerVersion } from './versions';

test.each([
  ['26.10.0', '26.6.3', true],
  ['27', '26.6.10', true],
  ['26.6.3.1', '26.6.3', true],
  ['26.6.3', '26.6.3', false],
  ['26.6', '26.6.3', false],
  ['9.9', '10.0', false],
  ['', '26.6.3', false],
  [undefined, '26.6.3', false],
])('%s after %s: %s', (version, than, expected) => {
  expect(isNewerVersion(version, than)).toBe(expected);
});
