/*
 * Checks that a table names this phone only by its own model code, and only with a string.
 */
import { getAppleMobileNameWithConfigDevices } from './device';

test.each([
  [{ 'iPhone14,5': 'iPhone 13', 'iPhone15,2': 'iPhone 14 Pro' }, 'iPhone 13'],
  [{ 'iPhone15,2': 'iPhone 14 Pro' }, undefined],
  [{ 'iPhone14,5': 13 }, undefined],
  [null, undefined],
])('in %j this phone is called %s', (names, name) => {
  expect(getAppleMobileNameWithConfigDevices(names)).toBe(name);
});
