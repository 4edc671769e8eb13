import { LocalStore, Photos } from '@/core/db';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import {
  checkLocationValid,
  getDisplayPunchTimeList,
  isStartBeaconScan,
  saveClockImage,
  saveClockType,
  selectSort,
} from './punch';

const early = { beginTime: '09:00', endTime: '12:00' };
const late = { beginTime: '13:00', endTime: '18:00' };
const night = { beginTime: '22:00', endTime: '06:00' };

test.each([
  ['08:00', [early, late], [early]],
  ['12:30', [early, late], [early, late]],
  ['14:00', [early, late], [late]],
  ['19:00', [early, late], [late]],
  ['23:00', [late, night], [night]],
  ['12:00', [], []],
])('at %s the window of %j is %j', (time, segments, shown) => {
  jest.useFakeTimers().setSystemTime(new Date(`2024-03-05T${time}:00`));
  expect(getDisplayPunchTimeList(segments)).toEqual(shown);
  jest.useRealTimers();
});

test('punches are ordered by time around those without one', () => {
  const punches = [
    { carddate: '2024-03-05', cardtime: '18:00:00' },
    { carddate: '', cardtime: '10:00:00' },
    { carddate: '2024-03-05', cardtime: '09:00:00' },
    { carddate: '2024-03-04', cardtime: '20:00:00' },
  ];
  expect(selectSort(punches).map(({ cardtime }) => cardtime)).toEqual([
    '20:00:00',
    '10:00:00',
    '09:00:00',
    '18:00:00',
  ]);
});

test('a photo that was not uploaded stays with its punch', async () => {
  LocalStore.write((tx) => tx.create('CardRecord', { imagekey: 'key', carddate: '2024-03-05' }));
  await saveClockImage('cGhvdG8=', 'key', '0');
  const kept = LocalStore.first('CardRecord', { imagekey: 'key' })!;
  expect(kept.upload).toBe('0');
  await saveClockImage('cGhvdG8=', 'key', '1');
  const uploaded = LocalStore.first('CardRecord', { imagekey: 'key' })!;
  expect(uploaded).toMatchObject({ upload: '1', clockpicture: kept.clockpicture });
  await expect(Photos.read(uploaded.clockpicture)).resolves.toBe('cGhvdG8=');
});

test('the last way of punching is kept per tenant', () => {
  const tenant = new CompanyHelper();
  tenant.setCompanyCode('ostreltest');
  saveClockType('APP_GPS');
  saveClockType('APP_BHT');
  tenant.setCompanyCode('sandbox');
  saveClockType('APP_QR');
  expect(LocalStore.all('LocalClockType').map((row) => [row.companycode, row.clockType])).toEqual([
    ['ostreltest', 'APP_BHT'],
    ['sandbox', 'APP_QR'],
  ]);
});

test.each([
  ['ostreltest', 'HomePage', false],
  ['ostreltest', 'ClockNew', true],
  ['sandbox', 'HomePage', true],
])('tenant %s searches beacons on %s: %s', (code, route, searches) => {
  new CompanyHelper().setCompanyCode(code);
  session.logSource = route;
  expect(isStartBeaconScan()).toBe(searches);
});

test.each([
  [{ lng: '120.5', lat: 31.2 }, true],
  [{ lng: 0, lat: 51.5 }, true],
  [{ lng: 4.9e-324, lat: 4.9e-324 }, false],
  [{ lng: '', lat: '' }, false],
  [{ lng: 'null', lat: 31 }, false],
  [{ lng: 31, lat: 120.5 }, false],
  [undefined, false],
])('a position %j can be used: %s', (position, valid) => {
  expect(checkLocationValid(position)).toBe(valid);
});
