/** @jest-environment ./scripts/jest.node.js */
import type { Trouble } from '../testing/network';
import type { Phone } from '../testing/phone';
import { play, type Scene } from '../testing/story';
import { elsewhere, otherBox, otherWifi, punchCode, punchPages } from '../testing/world';
import { readPunchCode } from './payload';

/** Whoever has punched locks the phone, which stops the app before the answer, and unlocks it three hours later. */
async function punchAndLock({ time, page, phone }: Scene, trouble: Trouble, isConnected = true) {
  // The place has to be matched before the press, or there is nothing to punch at.
  await time.sleep(500);
  // Only the sending of the punch meets the trouble; all other requests go through.
  phone.network.meet = (url) => (/submit/i.test(url) ? trouble : undefined);
  page.press();
  await time.sleep(10);
  // The helper serves every type, so it hands over a code whichever way the punch is made.
  void page.scanned(readPunchCode(punchCode('D100'))!);
  await time.sleep(300);
  // From here on a repeated request would arrive, so a punch that is still missing later was held
  // back by the app itself.
  phone.network.meet = () => undefined;
  // Moves the clock without running the timers between, as for an app that was stopped: what was
  // pending goes on three hours late.
  jest.setSystemTime(Date.now() + 3 * 3_600_000);
  phone.connect(isConnected);
  page.resumeFromBack();
  // With `isConnected` false the app is awake for these 31 seconds without a network, and then has
  // ten with one.
  await time.sleep(31_000);
  phone.connect(true);
  await time.sleep(10_000);
}

test.each([
  ['lost', true],
  ['lost', false],
  ['answerLost', false],
] as const)(
  'a punch that the phone has stopped counts once, as it was made (%s, network: %s)',
  (kind, isConnected) =>
    play({}, async (scene) => {
      await punchAndLock(scene, { kind }, isConnected);
      expect(scene.told).toContain('Punched at 08:59:05');
      expect(scene.waiting()).toBe(0);
      // A lost request arrives only by the later upload, hence `offline`. Where just the answer
      // was lost the first sending stands, and the upload under the same id adds nothing.
      // `toMatchObject` compares the length of the list too, so a second punch would fail here.
      expect(await scene.world.punches()).toMatchObject([{ time: '08:59:05', offline: kind === 'lost' }]);
    }),
);

test.each<[keyof typeof punchPages, (phone: Phone) => void]>([
  ['APP_GPS', ({ app }) => app.location.phone.place(...elsewhere)],
  ['APP_Wifi', ({ app }) => app.wifi.phone.connect(otherWifi)],
  [
    'APP_BHT',
    ({ app }) => {
      app.punch.PunchConfig.cleanBeacons();
      app.beacons.phone.near(otherBox);
    },
  ],
])('a field punch that has to wait for the network arrives with its reason: %s', (type, first) =>
  play({ type, first }, async ({ time, page, phone, world, waiting }) => {
    await time.sleep(6000);
    page.press();
    // The network fails only after the press, so the place was still matched by the back end and
    // just the sending has to wait.
    phone.network.isFailing = true;
    page.reasonDataDone({ temp: 'At a customer' });
    await time.sleep(500);
    expect(waiting()).toBe(1);
    phone.network.isFailing = false;
    // Waking the app sends what is kept; nobody presses again.
    phone.app.host.phone.wake();
    await time.sleep(500);
    expect(await world.punches()).toMatchObject([{ remark: 'At a customer', offline: true }]);
  }),
);

test.each<[string, keyof typeof punchPages, string, Trouble]>([
  ['sandbox', 'APP_QR', 'lost', { kind: 'lost' }],
  ['sandbox', 'APP_QR', 'answer lost', { kind: 'answerLost' }],
  ['sandbox', 'APP_QR', 'before a second try', { status: 502, instead: {} }],
  ['codes', 'APP_QR', 'lost', { kind: 'lost' }],
  ['tamsel', 'APP_GPS', 'lost', { kind: 'lost' }],
])('one that can’t wait isn’t made hours later: at %s by %s, %s', (company, type, _, trouble) =>
  play({ company, type }, async (scene) => {
    const { phone, told, time, world } = scene;
    // With status 502 the first try has ended within the 300 ms, so the clock jumps during the
    // second that `submitPunch` pauses before its next try. `mayLeave` then finds the last touch
    // too long ago and holds the body back.
    await punchAndLock(scene, trouble);
    // A punch that is made now would be another one.
    const text = 'Your punch of 08:59:05 was cut off. Please check whether your records show it.';
    expect(told).toContain(text);
    // The phone can't tell a lost request from a lost answer, so the person reads the same text
    // although one of them has arrived.
    const arrived = trouble.kind === 'answerLost' ? [{ time: '08:59:05' }] : [];
    expect(await world.punches()).toMatchObject(arrived);

    // A login of that morning is over by now, and the new start takes away what was told.
    phone.kill();
    phone.start();
    const notify = jest.fn();
    // The GPS page opens whichever way the punch was made: the news of it doesn't depend on the
    // type.
    phone.page = phone.app.punch[punchPages.APP_GPS]({ notify });
    phone.page.open();
    // Opening the page is enough to be told, once, and before anything is awaited.
    expect(notify.mock.calls).toEqual([['unclearLongAgo', text]]);
    await time.sleep(3000);
    phone.page.press();
    await time.sleep(1000);
    // The new punch has its own time: 08:59:05 and three hours, 41 seconds in the helper and 3
    // here make about 11:59:50.
    expect(await world.punches()).toMatchObject([...arrived, { time: expect.stringMatching(/^11:59/) }]);
  }),
);

test.each([
  ['goes up with its own time', 'default', 'Punched at 08:59:05', [{ time: '08:59:05', offline: true }]],
  ['is told as cut off', 'onlineonly', expect.stringMatching(/^Your punch of 08:59:05 was cut off/), []],
])('a punch whose face check the phone has stopped for hours %s', (_, scenario, text, punches) =>
  play({ scenario, config: { normalCheck: ['TakePhoto'] } }, async ({ page, time, told, world }) => {
    await time.sleep(500);
    page.press();
    await time.sleep(100);
    // The hours pass while the camera is open, before the punch has been sent at all.
    jest.setSystemTime(Date.now() + 3 * 3_600_000);
    // The picture doesn't make the old punch a fresh one. Neither row sends it directly, though
    // the network works: one uploads it from the phone, the other gives it up.
    page.captured({ picture: 'AAAA' });
    await time.sleep(10_000);
    // One of the texts is a matcher, which `toContain` would compare by identity.
    expect(told).toContainEqual(text);
    expect(await world.punches()).toMatchObject(punches);
  }),
);
