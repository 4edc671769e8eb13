/** @jest-environment ./scripts/jest.node.js */
import type { Phone } from '../testing/phone';
import { play } from '../testing/story';
import { atWork, boxWithClock, otherBox, staffBox } from '../testing/world';

const type = 'APP_BHT';
const MATCH = 'matchOptimalBHT';
/** Instead of all that the phone has heard before. */
const hears =
  (...beacons: (typeof staffBox)[]) =>
  ({ app }: Phone) => {
    // `beaconsNear` reads whatever `PunchConfig` still holds, so a box heard earlier would be
    // found beside the given ones.
    app.punch.PunchConfig.cleanBeacons();
    app.beacons.phone.near(...beacons);
  };
const nowhere = [0, 0] as const;
/**
 * Major and minor are those of the staff box, so only the uuid can keep it out.
 */
const foreign = { ...staffBox, uuid: '11111111-2222-3333-4444-555555555555' };
/**
 * Just what `boxOf` needs to set `CouldClockNow` to '0', which `judge` puts before department and
 * field punches.
 */
const tooFar = { IsLimited: true, InRestricted: '0', Flag: '1', MachineID: 'B1' };
/**
 * It has the company's uuid, so it is sent to the back end and only turned down there.
 */
const unknown = { ...staffBox, minor: '99' };

test('the box at the door is enough, and stays the punch’s own when the phone is carried on', () =>
  play(
    { type, first: ({ app }) => app.location.phone.place(...nowhere) },
    async ({ time, world, page, phone, told }) => {
      await time.sleep(1500);
      expect(page.state).toMatchObject({ offer: 'normal', match: { Major: staffBox.major } });
      // The submit is slowed, so that the second press, the other box and the Bluetooth event all
      // come while the punch is still under way.
      phone.network.meet = (url) => (url.includes('submit') ? { there: 2000 } : undefined);
      page.press();
      page.press();
      phone.app.beacons.phone.near(otherBox);
      phone.app.beacons.phone.switchBluetooth(true);
      await time.sleep(2500);
      // One message and one punch: the second press has added nothing.
      expect(told).toEqual([expect.stringContaining('Punched at')]);
      expect(await world.punches()).toMatchObject([{ type, inRange: true }]);
      await time.sleep(500);
      expect(await world.boxes()).toMatchObject([{ major: staffBox.major, battery: 84 }]);
    },
  ));

test('another department’s box only counts when no own one is near, and wants a reason', () =>
  play({ type, first: hears(otherBox) }, async ({ time, world, page, phone }) => {
    // The other department's box may have been judged by now, but it is only kept as a fallback
    // while the search goes on for an own one.
    await time.sleep(500);
    expect(page.state.search).toBe('searching');
    // 5.5 seconds in all are less than the 8 of `LIMIT`, so here it is the number of scans that
    // ends the search.
    await time.sleep(5000);
    expect(page.state.offer).toBe('field');
    page.press();
    page.reasonDataDone({ temp: 'Helping out' });
    await time.sleep(500);
    expect(await world.punches()).toMatchObject([{ inRange: false, remark: 'Helping out' }]);
    expect(phone.app.punch.getPhonePunches('2026-05-04')).toMatchObject([{ address: /Lakeside/ }]);

    // Nobody refreshes the page here: it has to find the own box by searching again itself.
    phone.app.beacons.phone.near(otherBox, staffBox);
    await time.sleep(12_000);
    expect(page.state.offer).toBe('normal');
  }));

// 'waiting' belongs to a search that stops before it scans, as Bluetooth can't be used; 'lost' to
// one that has scanned and found no box to punch at.
test.each([
  ['Bluetooth is off', [staffBox], false, 'waiting', { isOn: false, isNear: false }],
  [
    'the app may not use it',
    [staffBox],
    'refused',
    'waiting',
    { isOn: false, isRefused: true, isNear: false },
  ],
  ['nothing is near', [], true, 'lost', { isOn: true, isNear: false }],
  ['other companies’ beacons are near', [foreign], true, 'lost', { isOn: true, isNear: false }],
  ['a beacon that nobody can punch at is near', [unknown], true, 'lost', { isOn: true, isNear: true }],
])('%s: the page says so, and goes on when there is a box', (_, beacons, isOn, search, bluetooth) =>
  play(
    {
      type,
      first: (phone) => {
        hears(...beacons)(phone);
        phone.app.beacons.phone.isRefused = isOn === 'refused';
        // 'refused' counts as true here: Bluetooth itself is on then, and only the permission is
        // lacking.
        phone.app.beacons.phone.switchBluetooth(Boolean(isOn));
      },
    },
    async ({ time, page, phone, told }) => {
      // As long as no beacon has been judged, the number of scans can't end a search, so the wait
      // must be longer than the 8 seconds of `LIMIT`.
      await time.sleep(9500);
      expect(page.state).toMatchObject({ search, offer: 'none', bluetooth });
      expect(told).toEqual([]);
      // The back end is only asked about beacons with a uuid of the company; foreign ones cause no
      // request.
      expect(phone.network.asked.includes(MATCH)).toBe(bluetooth.isNear);
      phone.app.beacons.phone.near(staffBox);
      phone.app.beacons.phone.isRefused = false;
      phone.app.beacons.phone.switchBluetooth(true);
      await time.sleep(1500);
      expect(page.state.offer).toBe('normal');
      page.close();
      expect(phone.app.beacons.phone.isRanging()).toBe(false);
    },
  ),
);

test('a search that the network has cut off goes on', () =>
  play({ type, first: hears(staffBox) }, async ({ time, page, phone, told }) => {
    // A failed request marks no beacon as judged, so the same box is sent again until the fourth
    // request gets through.
    let cuts = 3;
    phone.network.meet = (url) => (url.includes(MATCH) && cuts-- > 0 ? { kind: 'broken' } : undefined);
    await time.sleep(6000);
    expect(page.state.offer).toBe('normal');
    expect(told).toEqual([]);
  }));

// The reply below says `IsThisDep` '0' unless a row overrides it. Without `IsLimited` `boxOf`
// makes it '1', so the offer is normal; with it `showFieldwork` decides between 'field' and
// 'none'. The last row is of the own department, and still gets 'none' for the distance.
test.each([
  ['any device will do', { IsLimited: false }, false, 'normal'],
  ['nothing is said of a limit', {}, false, 'normal'],
  ['field punches are allowed', { IsLimited: true }, true, 'field'],
  ['they are not', { IsLimited: true }, false, 'none'],
  ['the phone is too far from the device', { ...tooFar, IsThisDep: '1' }, true, 'none'],
])('older back ends tell what counts for all punches: %s', (_, answer, showFieldwork, offer) =>
  play({ type, first: hears(otherBox) }, async ({ time, page, phone }) => {
    const { session, punch } = phone.app;
    const company = session.session.companyResponseData!;
    Object.assign(company, { businessSystemVersion: '2', attendance: [type], showFieldwork });
    const { major: Major, minor: Minor } = otherBox;
    phone.network.meet = (url) => {
      if (url.includes('getAttendancePunchConfig')) return { instead: { result: true, data: null } };
      if (!url.includes(MATCH)) return undefined;
      return { instead: { result: true, data: { Major, Minor, IsThisDep: '0', ...answer } } };
    };
    // What the other back end has told counts no more.
    punch.PunchConfig.setPunchTypes(undefined, undefined);
    await punch.PunchService.getPunchConfig();
    const config = punch.PunchConfig.getPunchConfigs()?.[type];
    // The page was opened under the newer protocol, so a new punch is made with the config read
    // just now.
    page.close();
    const older = punch.createBeaconPunch({ config, notify: () => {} });
    older.open();
    await time.sleep(9500);
    expect(older.state).toMatchObject({ search: 'found', offer });
    older.close();
  }),
);

// What has been heard is dropped in two ways: by the event of coming back to the foreground, or by
// its age. Either way the new search must run out without the old box.
test.each([
  ['before the phone went into the pocket', true],
  ['ten seconds ago', false],
])('a box that was near %s counts no more', (_, wasPocketed) =>
  play({ type }, async ({ time, page, phone }) => {
    await time.sleep(1500);
    expect(page.state.offer).toBe('normal');
    phone.app.beacons.phone.near();
    if (wasPocketed) phone.app.events.emit('ENTER_FOREGROUND', 20);
    else await time.sleep(10_000);
    page.resumeFromBack();
    await time.sleep(9500);
    expect(page.state.search).toBe('lost');
  }),
);

test('a box whose clock is wrong is set right, then punched at', () =>
  play(
    {
      type,
      scenario: 'lateboxes',
      first: (phone) => {
        hears(boxWithClock)(phone);
        phone.app.boxes.boxes.near = [{ macAddress: boxWithClock.macAddress, batteryLevel: 60 }];
      },
    },
    async ({ time, world, page, phone }) => {
      // Long enough for a first search without a result, the setting of the clock and a second
      // search.
      await time.sleep(12_000);
      expect(phone.app.boxes.boxes.connected).toBe('');
      expect(page.state).toMatchObject({ offer: 'normal', match: { Manufacturer: '3' } });
      page.press();
      await time.sleep(5000);
      expect(await world.punches()).toMatchObject([{ type, inRange: true }]);
      expect(await world.boxes()).toMatchObject([{ battery: 60, manufacturer: '3' }]);
    },
  ));

test('a box that never answers keeps nobody waiting for ever', () =>
  play(
    {
      type,
      scenario: 'lateboxes',
      first: (phone) => {
        hears(boxWithClock)(phone);
        phone.app.boxes.boxes.near = [{ macAddress: boxWithClock.macAddress }];
        phone.app.boxes.boxes.take = () => new Promise(() => {});
      },
    },
    async ({ time, page }) => {
      // `setClock` awaits the calibrator without a limit of its own, so this passes only if the
      // calibrator gives up by itself. The 21 seconds hold the 8 of the first search and that
      // wait.
      await time.sleep(21_000);
      expect(page.state.search).toBe('lost');
    },
  ));

test('while the back end fails the phone knows the box, and the punch waits with all that it needs', () =>
  play(
    {
      type,
      first: ({ app, network }) => {
        network.isFailing = true;
        app.location.phone.place(...nowhere);
      },
    },
    async ({ time, world, page, phone, waiting }) => {
      await time.sleep(500);
      // The phone gets to its place only after the page has opened, and the stored punch must
      // carry this position, not 0, 0.
      phone.app.location.phone.place(...atWork);
      await time.sleep(1000);
      // The error of the failing back end lets `findMatch` fall back to the match that the phone
      // makes itself.
      expect(page.state.match?.isMatchOffline).toBe(true);
      page.press();
      await time.sleep(500);
      expect(waiting()).toBe(1);
      const [{ offlinedata } = { offlinedata: '' }] = phone.app.db.LocalStore.all('CardRecord');
      expect(JSON.parse(offlinedata)).toMatchObject({ Latitude: String(atWork[1]) });
      phone.network.isFailing = false;
      // Waking the phone sends what waits; the punch arrives marked as offline, yet in range.
      phone.app.host.phone.wake();
      await time.sleep(500);
      expect(await world.punches()).toMatchObject([
        { type, offline: true, inRange: true, address: /Riverside/ },
      ]);
    },
  ));

test('at a start without a network the phone still knows the boxes', () =>
  play({ type }, async ({ time, phone }) => {
    // The network goes between the kill and the start, so the new run never gets to ask for the
    // uuids and must know them from before.
    phone.kill();
    phone.connect(false);
    phone.start();
    phone.app.session.session.isOfflineMode = true;
    phone.page = phone.app.punch.createBeaconPunch({ isSubmitOffline: true, notify() {} });
    phone.page.open();
    await time.sleep(1500);
    expect(phone.page.state).toMatchObject({ offer: 'normal', match: { Major: staffBox.major } });
  }));

test('the log tells support why nobody could punch', () =>
  play({ type, first: hears() }, async ({ time, phone }) => {
    // Nothing is near, so the search lasts the full 8 seconds before it writes its last entries.
    await time.sleep(11_000);
    const log = phone.app.db.LocalStore.all('APPLog').map(({ action }) => action);
    // The entries must come in this order: scan begun, nothing found, then the tag of
    // `NotLocated`.
    expect(log.join()).toMatch(/开始扫描蓝牙设备.*未扫描到设备.*BHTClockNotFindBeacon/s);
  }));
