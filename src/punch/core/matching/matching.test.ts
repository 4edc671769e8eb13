/*
 * Checks how the places, Wi-Fi devices and beacon boxes kept on the phone are matched without the
 * back end. `at` and `area` build places around one fixed phone position, and the matchers are
 * handed their lists directly, so no store or network takes part. The beacon test alone relies on
 * shared state: it sets an id in `PunchConfig` before it matches.
 */
import { PunchConfig } from '../punchConfig';
import type { PunchPoint } from '../types';
import { isPointInPolygon } from './geometry';
import { matchBeacons, matchPosition, matchWifi } from './localMatch';

const phone = { longitude: '120', latitude: '31' };
/** So many metres north of the phone. */
const at = (machineID: string, metres: number, range: string, more: PunchPoint = {}): PunchPoint => ({
  machineID,
  longitude: '120',
  latitude: String(31 + metres / 111_194.93),
  gpsType: 'GPS_Circle',
  range,
  ...more,
});
/**
 * A triangle as JSON text, in degrees: size 1 gives corners at 119/30, 121/30 and 120/32, with the
 * phone at 120/31 inside.
 */
const corners = (size: number) =>
  JSON.stringify([
    { lng: 120 - size, lat: 31 - size },
    { lng: 120 + size, lat: 31 - size },
    { lng: 120, lat: 31 + size },
  ]);
const area = (size: number) => ({ gpsType: 'GPS_Polygon', gpsPolygonVertex: corners(size) });

// Distances count in whole metres: 100.9 still fits a range of 100, 101.1 doesn't. For the same
// reason 30.2 and 30.7 are equally near, and the earlier place wins. A place must also reach the
// phone: 10 m away with range 5 loses to 30 m with range 50.
test.each<[string, PunchPoint[], string, boolean]>([
  ['whole metres count', [at('a', 100.9, '100')], 'a', true],
  ['a metre too far', [at('a', 101.1, '100')], 'a', false],
  ['the nearest that reaches here', [at('a', 40, '50'), at('b', 30, '50'), at('c', 10, '5')], 'b', true],
  ['the earlier of two as near', [at('a', 30.2, '50'), at('b', 30.7, '50')], 'a', true],
  ['right at the point', [at('a', 0, '50'), at('b', 20, '50')], 'a', true],
  ['no limit', [at('a', 900_000, '0')], 'a', true],
  ['inside an area', [at('a', 10, '5'), at('b', 500, '', area(0.01))], 'b', true],
  ['outside every place, the nearest is named', [at('a', 900, '50'), at('b', 500, '50')], 'b', false],
  ['an area that nobody can read', [at('a', 10, '', { ...area(1), gpsPolygonVertex: '{' })], 'a', false],
])('position: %s', (_, points, MachineID, isInside) => {
  const match = matchPosition(points, phone, 'Here', 2);
  const inside = isInside ? '1' : '0';
  expect(match).toMatchObject({ MachineID, InRestricted: inside, IsThisDep: inside, Flag: '2' });
  // Inside, the match carries the place's own latitude; outside, it names the nearest place but
  // keeps the phone's.
  expect(match.Latitude).toBe(isInside ? points.find((one) => one.machineID === MachineID)?.latitude : '31');
});

test('without any kept place everywhere is inside', () => {
  expect(matchPosition([], phone, 'Here', 1)).toMatchObject({ InRestricted: '1', MachineName: 'Here' });
  expect(matchWifi([], '', 1)).toMatchObject({ InRestricted: '1', MachineName: 'APP_WiFi' });
});

test('a point on the far side of a corner is outside', () => {
  const shape = JSON.parse(corners(1));
  expect(isPointInPolygon(120, 31, shape)).toBe(true);
  // This point lies within the triangle's bounding box, but at latitude 31.9 the eastern edge is
  // already at 120.05.
  expect(isPointInPolygon(120.9, 31.9, shape)).toBe(false);
});

test('Wi-Fi devices are known by their address in any case, never by an empty one', () => {
  const devices = [{ macAddress: '' }, { macAddress: 'AA:bb', machineID: 'w', machineName: 'Shop' }];
  expect(matchWifi(devices, 'aa:BB', 1)).toMatchObject({ MachineID: 'w', InRestricted: '1' });
  expect(matchWifi(devices, '', 1)).toMatchObject({ MachineID: '', InRestricted: '0', IsThisDep: '0' });
});

test('beacons: the first known box wins, those of the third generation by their major alone', () => {
  // The setter stores upper case, so 'abc' fits the box's 'ABC'.
  PunchConfig.setThirdUUID('abc');
  const boxes = [
    { major: 7, minor: 1, trueUuid: 'ABC', bthName: 'third' },
    { major: '5', minor: '2', bthName: 'second' },
  ];
  // Minor 9 differs from the box's 1, yet major 7 is enough there.
  const [own, third] = [
    { Major: '5', Minor: '2' },
    { Major: '7', Minor: '9' },
  ];
  expect(matchBeacons(boxes, 'abc', [own], [third])).toMatchObject({
    MachineName: 'third',
    Manufacturer: '3',
  });
  expect(matchBeacons(boxes, 'abc', [own], [])).toMatchObject({ MachineName: 'second', Manufacturer: '2' });
  expect(matchBeacons(boxes, 'abc', [], [own])).toMatchObject({ MachineName: 'second', Manufacturer: '2' });
  expect(matchBeacons(boxes, '', [], [third])).toBeUndefined();
  expect(matchBeacons([], '', [], [third])).toMatchObject({ Major: '7', Minor: '9', Manufacturer: '3' });
});
