/** @jest-environment ./scripts/jest.node.js */
import { play } from '../testing/story';
import { elsewhere, otherWifi, staffWifi } from '../testing/world';

const type = 'APP_Wifi';
/**
 * Parts of the URLs, by which the tests meet the search for the place and the punch itself
 * separately.
 */
const MATCH = 'getUserDetermineAddressIsInRestriction';
const SUBMIT = 'submitEmployeeAttendanceDataByWIFI';
/**
 * Stands for a phone that has no position.
 */
const nowhere = [0, 0] as const;

test('the company’s Wi-Fi is enough, wherever the phone believes to be', () =>
  play(
    { type, first: ({ app }) => app.location.phone.place(...elsewhere) },
    async ({ time, world, page, phone, told }) => {
      await time.sleep(201);
      expect(page.state).toMatchObject({
        wifi: { name: 'Marigold Staff' },
        offer: 'normal',
        match: { MachineID: 'WIFI-RIVERSIDE' },
      });
      page.press();
      // The second press comes while the first is still under way and must not make another punch,
      // so one message and one record are expected.
      page.press();
      await time.sleep(500);
      expect(told).toEqual(['Punched at 08:59:05']);
      expect(await world.punches()).toMatchObject([{ type: 'APP_WIFI', time: '08:59:05', inRange: true }]);
      // The next page opens with it.
      expect(phone.app.punch.PunchService.getDefaultPunchType(['APP_GPS', type])).toMatchObject({ type });
    },
  ));

test('another access point is another place: the punch stays with the one that it was pressed at', () =>
  play({ type }, async ({ time, world, page, phone }) => {
    await time.sleep(500);
    // Keeps the punch on its way for two seconds, so that the change of network below falls
    // between the press and the arrival.
    phone.network.meet = (url) => (url.includes(SUBMIT) ? { there: 2000 } : undefined);
    page.press();
    phone.app.wifi.phone.connect(otherWifi);
    await time.sleep(3000);
    // The attempt keeps the match that it was pressed with, whatever the page finds meanwhile.
    expect(await world.punches()).toMatchObject([{ inRange: true }]);
    expect(page.state.step.is).toBe('done');
    // By now, 13.5 seconds after the press, the badge is gone and the button goes by the other
    // network.
    await time.sleep(10_500);
    expect(page.state.offer).toBe('field');

    page.press();
    page.reasonDataDone({ temp: 'Meeting a supplier' });
    await time.sleep(3000);
    // The first punch was checked above; its empty entry keeps the count at two.
    expect(await world.punches()).toMatchObject([{}, { inRange: false, remark: 'Meeting a supplier' }]);
  }));

test('without a network there is nothing to punch at, until there is one', () =>
  play({ type, first: ({ app }) => app.wifi.phone.connect(undefined) }, async ({ time, page, phone }) => {
    await time.sleep(500);
    expect(page.state).toMatchObject({ offer: 'none', wifi: { isOn: true, isConnected: false } });
    // Wi-Fi that is on but not connected has no access point to ask about, so the back end isn't
    // troubled.
    expect(phone.network.asked).not.toContain(MATCH);
    // The page has to notice the connection by itself: it is neither opened again nor pressed.
    phone.app.wifi.phone.connect(staffWifi);
    await time.sleep(500);
    expect(page.state.offer).toBe('normal');
  }));

test.each([
  ['may go without a position', undefined, 300, 'found'],
  ['needs one where the company says so', true, 2200, 'lost'],
])('a punch by Wi-Fi %s', (_, enableWIFIPositioning, ms, search) =>
  play(
    {
      type,
      first: ({ app }) => {
        // Replaces the whole of `verNine`, so this switch is the only one set in it.
        app.session.session.companyResponseData!.verNine = { enableWIFIPositioning };
        app.location.phone.place(...nowhere);
      },
    },
    async ({ time, page }) => {
      // The second row waits longer, since `lost` may only be told when the search for a position
      // has ended.
      await time.sleep(ms);
      expect(page.state.search).toBe(search);
    },
  ),
);

test.each([
  ['says nothing', {}, { search: 'failed', offer: 'none' }],
  [
    'names another department’s Wi-Fi',
    { InRestricted: '1', IsThisDep: '0' },
    { search: 'found', offer: 'field' },
  ],
])('an answer that %s is no permission to punch as usual', (_, data, state) =>
  play(
    {
      type,
      first: ({ network }) => {
        // The request itself succeeds, with `result` true, so only the content of `data` can hold
        // the usual punch back. In the second row being in range (`InRestricted` 1) isn't enough,
        // as the department is another.
        network.meet = (url) => (url.includes(MATCH) ? { instead: { result: true, data } } : undefined);
      },
    },
    async ({ time, page }) => {
      await time.sleep(500);
      expect(page.state).toMatchObject(state);
    },
  ),
);

test('while the back end fails the phone knows the Wi-Fi, and the punch waits with all that it needs', () =>
  play(
    { type, first: ({ network }) => (network.isFailing = true) },
    async ({ time, world, page, phone, waiting }) => {
      // The failure starts before the page opens, so the match can't come from the back end here.
      await time.sleep(500);
      page.press();
      await time.sleep(500);
      expect(waiting()).toBe(1);
      phone.network.isFailing = false;
      phone.app.host.phone.wake();
      await time.sleep(500);
      // The upload has the time of the press and the place that the phone found, not those of its
      // arrival.
      expect(await world.punches()).toMatchObject([
        { type: 'APP_WIFI', time: '08:59:05', offline: true, inRange: true },
      ]);
    },
  ));

test('without a network any Wi-Fi will do; the punch has no place, and the next start offers Wi-Fi again', () =>
  play(
    {
      type,
      isSubmitOffline: true,
      first: ({ app }) => {
        app.session.session.isOfflineMode = true;
        // Without the stored configuration the phone knows no places to compare the Wi-Fi with.
        app.db.LocalStore.write((tx) => tx.delete(app.db.LocalStore.all('OfflinePunchConfigNew')));
      },
    },
    async ({ time, page, phone: { app } }) => {
      await time.sleep(500);
      page.press();
      await time.sleep(500);
      // Read from the phone's own store, because the punch hasn't left it. `devicename` is empty
      // since the match names no machine.
      expect(app.db.LocalStore.first('CardRecord', {})).toMatchObject({
        cardtype: 'APP_WIFI',
        devicename: '',
      });
      // `APP_GPS` comes first in the list, so the answer has to come from the punch just kept.
      expect(app.punch.PunchService.getDefaultPunchType(['APP_GPS', type])).toMatchObject({ type });
    },
  ));
