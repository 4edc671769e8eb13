/** @jest-environment node */
import { play } from '../testing/story';
import { elsewhere, staffBox } from '../testing/world';

test.each([
  ['sandbox2', 'APP_GPS'],
  ['sandbox4', 'APP_GPS'],
  ['beacons', 'APP_BHT'],
] as const)('%s takes a punch by %s in its own protocol', (company, type) =>
  play({ company, type }, async ({ time, world, page, told }) => {
    await time.sleep(3000);
    page.press();
    await time.sleep(500);
    expect(told).toEqual([expect.stringMatching(/Punched at/)]);
    expect(await world.punches()).toMatchObject([{ type, inRange: true, offline: false }]);
  }),
);

test.each(['sandbox2', 'tamsel'])(
  'at %s a punch has no id, and is never sent a second time by itself',
  (company) =>
    play({ company }, async ({ time, world, page, phone, told }) => {
      await time.sleep(500);
      phone.network.meet = (url) => (url.includes('DataByMAP') ? { kind: 'broken' } : undefined);
      page.press();
      await time.sleep(180_000);
      expect(told).toEqual([expect.stringMatching(/Check today’s punches/)]);
      expect(await world.punches()).toHaveLength(1);
    }),
);

test.each([
  [true, 'field'],
  [false, 'none'],
])('outside the range the company decides (field punches: %s)', (isAllowOutWork, offer) =>
  play(
    {
      company: 'sandbox2',
      config: { isAllowOutWork },
      first: ({ app }) => app.location.phone.place(...elsewhere),
    },
    async ({ time, page }) => {
      await time.sleep(3000);
      expect(page.state).toMatchObject({ search: 'found', offer });
    },
  ),
);

test.each([
  ['has the company’s code in its id', { companyUUIDCode: 'c0ffee' }, true, { offer: 'normal' }],
  ['has not', { companyUUIDCode: 'decade' }, true, { search: 'lost' }],
  ['needs no position', { companyUUIDCode: 'c0ffee' }, false, { offer: 'normal' }],
  [
    'needs one',
    { companyUUIDCode: 'c0ffee', gpsRelyOnBluetooth: true },
    false,
    { gps: false, offer: 'none' },
  ],
])('a beacon that %s', (_, verSix, isLocated, state) =>
  play(
    {
      company: 'beacons',
      type: 'APP_BHT',
      first({ app }) {
        app.session.session.companyResponseData!.verSix = verSix;
        app.location.phone.switchGPS(isLocated);
        app.punch.PunchConfig.cleanBeacons();
        app.beacons.phone.near({ ...staffBox, uuid: '00C0FFEE-0000-4000-8000-000000000001' });
      },
    },
    async ({ time, page }) => {
      await time.sleep(10_000);
      expect(page.state).toMatchObject(state);
    },
  ),
);
