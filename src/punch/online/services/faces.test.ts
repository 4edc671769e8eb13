/*
 * Checks the wording and look of the punch page for given states, one table row per case. Each row
 * lays a few changes over `start`, so a row names only what matters to it. The first table covers
 * `buttonFace` and `placeStatus`, the second the status that `ways` holds for each type.
 */
import type { PunchState, PunchType } from '@/punch/core';
import { buttonFace, placeStatus } from './faces';
import { ways } from './ways';

/**
 * Location is on, but no search has begun and nothing is offered: the button is grey here.
 */
const start: PunchState = {
  gps: true,
  search: 'waiting',
  match: undefined,
  offer: 'none',
  address: '',
  step: { is: 'idle' },
};
/**
 * `placeStatus` takes `InRestricted` of '0' as out of range and other values as in range.
 */
const match = (InRestricted: string, Flag: string) => ({ InRestricted, Flag, MachineName: 'Gate 3' });
const inRange = { search: 'found', offer: 'normal', match: match('1', '1') } as const;

// In the last column "again" stands for `isWarning` and "why" for `canDiagnose`. The button
// follows `offer`, not `gps`, which is why it stays green with location off.
test.each<[string, Partial<PunchState>, button: string, line: string, marks: string]>([
  ['before anything is known', { gps: undefined }, 'Punch, grey', 'Location is on', ''],
  ['location off, whatever was found', { ...inRange, gps: false }, 'Punch, green', 'Location is off', 'why'],
  ['a search under way', { search: 'searching' }, 'Finding you…, grey', 'Location is on', ''],
  ['nobody may punch now', {}, 'Punch, grey', 'Location is on', 'why'],
  ['in range', inRange, 'Punch, green', 'Gate 3', ''],
  [
    'out of range, where that is allowed',
    { search: 'found', offer: 'field', match: match('0', '2') },
    'Field punch, orange',
    'You’re out of range',
    'again',
  ],
  [
    'out of range',
    { search: 'found', match: match('0', '1') },
    'Punch, grey',
    'You’re out of range',
    'again why',
  ],
  ['no position', { search: 'lost' }, 'Punch, grey', 'We can’t find you', 'again why'],
  ['no answer', { search: 'failed' }, 'Punch, grey', 'Can’t check right now', 'again why'],
  ['on its way', { ...inRange, step: { is: 'sending' } }, 'Sending…, busy', 'Gate 3', ''],
])('the page says what is the matter: %s', (_, news, button, line, marks) => {
  const state = { ...start, ...news };
  const { title, tone, isEnabled, motion } = buttonFace(state);
  const color = { rest: 'grey', normal: 'green', field: 'orange' }[tone];
  // While sending, "busy" replaces the colour: the row `on its way` has the tone `normal` but
  // expects "Sending…, busy".
  expect(`${title}, ${motion === 'sending' ? 'busy' : color}`).toBe(button);
  // The expected text also tells whether the button works: green and orange do, grey and busy
  // don't.
  expect(isEnabled).toBe(/green|orange/.test(button));
  const status = placeStatus(state);
  expect(status.title).toBe(line);
  expect([status.isWarning && 'again', status.canDiagnose && 'why'].filter(Boolean).join(' ')).toBe(marks);
});

const bluetooth = { isOn: true, isNear: true };
const wifi = { isOn: true, isConnected: true, name: 'Staff' };
test.each<[string, PunchType, Partial<PunchState>, line: string, lacks?: string]>([
  ['Wi-Fi off', 'APP_Wifi', { wifi: { ...wifi, isOn: false } }, 'Wi-Fi is off', 'wifi'],
  ['location off', 'APP_Wifi', { gps: false, wifi }, 'Location is off', 'gps'],
  ['no network', 'APP_Wifi', { wifi: { ...wifi, isConnected: false } }, 'Wi-Fi is on: Connect to your'],
  ['a network to punch at', 'APP_Wifi', { ...inRange, wifi }, 'Staff: You can punch with this Wi-Fi'],
  ['another one', 'APP_Wifi', { ...inRange, offer: 'none', wifi }, 'Staff: You can’t punch with this'],
  ['another one, with a reason', 'APP_Wifi', { ...inRange, offer: 'field', wifi }, 'Staff: A field punch'],
  [
    'Bluetooth off',
    'APP_BHT',
    { bluetooth: { isOn: false, isNear: false } },
    'Bluetooth is off',
    'bluetooth',
  ],
  [
    'Bluetooth that the app may not use',
    'APP_BHT',
    { bluetooth: { isOn: false, isRefused: true, isNear: false } },
    'Bluetooth: Please allow “Nearby devices”',
    'nearbyDevices',
  ],
  ['beacons without location', 'APP_BHT', { gps: false, bluetooth }, 'Location is off', 'gps'],
  ['a box', 'APP_BHT', { ...inRange, bluetooth }, 'Gate 3: You can punch'],
  ['another department’s', 'APP_BHT', { ...inRange, offer: 'field', bluetooth }, 'Gate 3: A field punch'],
  ['one that isn’t for them', 'APP_BHT', { ...inRange, offer: 'none', bluetooth }, 'Gate 3: It belongs'],
  ['only beacons of others', 'APP_BHT', { search: 'lost', bluetooth }, 'This device isn’t yours'],
  ['a scanner without location', 'APP_QR', { gps: false }, 'Location is off', 'gps'],
  ['a scanner', 'APP_QR', inRange, 'Ready to scan'],
])('the line above the button knows the way to punch: %s', (_, type, news, line, lacks = '') => {
  const status = ways[type].status({ ...start, ...news });
  // A string given to `toMatch` need only occur somewhere, so `line` may be the beginning of the
  // full text, as in "Staff: A field punch".
  expect(`${status.title}: ${status.subtitle}`).toMatch(line);
  // Rows without a last column expect that nothing has to be switched on.
  expect(status.lacks ?? '').toBe(lacks);
});
