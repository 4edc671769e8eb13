/** @jest-environment ./scripts/jest.node.js */
import { play } from '../testing/story';
import { atWork, elsewhere, otherBox, punchCode, punchPages, staffBox } from '../testing/world';
import { readPunchCode } from './payload';

// The whole list of messages is compared, so a second message would fail the test as much as a
// missing one. `offline: false` shows that the punch went straight to the back end.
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

// Without an id the back end can't recognise a repeat, so a second sending would count as a second
// punch. The message has to name the page where the person can look instead.
test.each([
  ['sandbox2', 'APP_GPS', /“In” and “Out” on the punch page/],
  ['tamsel', 'APP_GPS', /“My punches”/],
  ['codes', 'APP_QR', /“In” and “Out” on the punch page/],
] as const)(
  'at %s a punch (%s) has no id, and is never sent a second time by itself',
  (company, type, records) =>
    play({ company, type }, async ({ time, world, page, phone, told }) => {
      await time.sleep(500);
      // Every submission breaks, yet one punch is expected in the end: a broken request still
      // reaches the back end, and only the phone doesn't learn of it.
      phone.network.meet = (url) => (/submit/i.test(url) ? { kind: 'broken' } : undefined);
      page.press();
      await time.sleep(10);
      // Only the row with the code needs the scan, but all rows run through it. The assertion
      // holds because this text decodes to three fields.
      void page.scanned(readPunchCode(punchCode('D100'))!);
      // Three minutes in which a repeat by itself would show up as a second punch.
      await time.sleep(180_000);
      expect(told).toEqual([expect.stringMatching(/of 08:59:05 was cut off/)]);
      expect(told[0]).toMatch(records);
      expect(await world.punches()).toHaveLength(1);
    }),
);

test('a punch of which nobody knows stands among the others as unclear, until the back end tells', () =>
  play({ company: 'tamsel' }, async ({ time, page, phone }) => {
    const { getPhonePunches, isUnclear, loadPunches, PunchService } = phone.app.punch;
    const day = '2026-05-04';
    // The default is evaluated at each call, so the punches are loaded afresh every time.
    const unclear = async (entries = loadPunches(day)) => (await entries).filter(isUnclear).length;
    await time.sleep(500);
    // The two presses differ in what the back end knows: the first request never arrives, the
    // second does and only its answer is missing.
    for (const kind of ['lost', 'answerLost'] as const) {
      phone.network.meet = (url) => (url.includes('DataByMAP') ? { kind } : undefined);
      page.press();
      // The second press raises the question about the first punch, and this answers it; in the
      // first round there is nothing to ask about yet.
      page.punchAgain();
      await time.sleep(40_000);
    }
    const onPhone = PunchService.getPunchRecordResult(getPhonePunches(day));
    // The phone by itself can't tell the two cases apart.
    expect(onPhone.map(isUnclear)).toEqual([true, true]);
    // The first may still be on its way.
    expect(await unclear()).toBe(1);
    // The first press was about 80 seconds ago at the check above and is 200 seconds ago after
    // this. By then its absence at the back end counts as an answer.
    await time.sleep(120_000);
    expect(await unclear()).toBe(0);
  }));

// The question must not depend on how the next punch is made, nor on the memory of the running app
// or on a network. The rows change one of these at a time, except that the restart also changes
// the way of punching.
test.each<[string, 'APP_GPS' | 'APP_QR' | 'APP_Wifi', boolean, boolean]>([
  ['the same way', 'APP_GPS', false, true],
  ['a code', 'APP_QR', false, true],
  ['Wi-Fi, after a restart', 'APP_Wifi', true, true],
  ['position, without a network', 'APP_GPS', false, false],
])(
  'whoever may have punched without an id is asked before the next punch: by %s',
  (_, type, hasRestarted, isConnected) =>
    play({ company: 'tamsel' }, async ({ time, world, page, phone, told }) => {
      await time.sleep(500);
      phone.network.meet = (url) => (url.includes('DataByMAP') ? { kind: 'broken' } : undefined);
      page.press();
      await time.sleep(5000);
      phone.network.meet = () => undefined;
      if (hasRestarted) {
        phone.kill();
        phone.start();
      } else page.close();
      phone.connect(isConnected);
      // Read only now, because a restart gives the phone a new app and the old modules would still
      // hold their state.
      const { punch } = phone.app;
      const next = punch[punchPages[type]]({
        isSubmitOffline: !isConnected,
        // The new page writes into the same list, so the last entry is always the newest message
        // of either page.
        notify: (_, text) => told.push(text),
      });
      phone.page = next;
      next.open();
      await time.sleep(2000);
      const text = 'Your punch of 08:59:05 may have got through. Punch again?';
      // Impatient tapping must not pass for a yes: after three presses the same question still
      // stands.
      for (let taps = 0; taps < 3; taps++) next.press();
      expect(next.state.step).toEqual({ is: 'question', text });
      next.cancel();
      // Declining leaves the first punch unclear, so the person is warned of it again and nothing
      // more is sent.
      expect(told.at(-1)).toMatch(/was cut off/);
      await time.sleep(2000);
      expect(await world.punches()).toHaveLength(1);

      next.press();
      next.punchAgain();
      await time.sleep(10);
      void next.scanned(readPunchCode(punchCode('D100'))!);
      await time.sleep(1000);
      // Holds without a network too, where the punch is kept on the phone for now.
      expect(told.at(-1)).toMatch(/Punched at/);
      phone.connect(true);
      // Leaves time for the upload of a punch made without a network, so that all four rows end
      // with two.
      await time.sleep(20_000);
      expect(await world.punches()).toHaveLength(2);
      // The outcome of the latest punch is known, so nothing is left to ask.
      next.press();
      expect(next.state.step.is).not.toBe('question');
    }),
);

// A refusal says something about the second try alone; the first may still have got through.
// `forgetUnclear` drops the warning when the second begins, and its `recall` has to bring it back.
test('a second try that was refused leaves the question about the first', () =>
  play({ company: 'sandbox2' }, async ({ time, page, phone, told }) => {
    await time.sleep(500);
    // Used up one per submission: the first breaks, the second is refused, and later ones would be
    // answered as usual.
    const answers = [{ kind: 'broken' as const }, { instead: { result: false, errorMsg: 'Not now.' } }];
    phone.network.meet = (url) => (/submit/i.test(url) ? answers.shift() : undefined);
    page.press();
    await time.sleep(5000);
    page.press();
    page.punchAgain();
    await time.sleep(5000);
    expect(told.at(-1)).toBe('Not now.');
    page.press();
    expect(page.state.step.is).toBe('question');
  }));

// What counts is whether the request can have left the phone. If it can't, the person may simply
// punch again; if it can, the punch is kept as unclear and the next press asks first.
test.each([
  ['all the while', false, /nothing was sent/, 0],
  ['but for a moment', true, /was cut off/, 1],
])('a punch without an id that can’t wait, with no network %s', (_, isBackMeanwhile, text, unclear) =>
  play({ company: 'codes', type: 'APP_QR' }, async ({ time, page, phone, told }) => {
    await time.sleep(500);
    page.press();
    await time.sleep(10);
    phone.connect(false);
    phone.network.meet = (url) => (/submit/i.test(url) ? { there: 3000 } : undefined);
    void page.scanned(readPunchCode(punchCode('D100'))!);
    await time.sleep(1000);
    // The network is back from 1000 to 1500 ms after the scan, shorter than the 3000 set for the
    // way there, so the phone can't know what arrived.
    if (isBackMeanwhile) phone.connect(true);
    await time.sleep(500);
    phone.connect(false);
    await time.sleep(10_000);
    expect(told).toContainEqual(expect.stringMatching(text));
    const { getPhonePunches } = phone.app.punch;
    expect(getPhonePunches('2026-05-04')).toHaveLength(unclear);
    page.press();
    // With nothing unclear the press goes straight on to the next step.
    expect(page.state.step.is).toBe(unclear ? 'question' : 'checking');
  }),
);

// The end of the session arrives in two forms, as a refusal with a text or as status 401. Both say
// for certain that no punch was made, so none may stay on the phone as unclear.
test.each([
  ['sandbox2', { instead: { result: false, errorMsg: 'Session expired' } }, /sign-in has expired/],
  ['tamsel', { status: 401, instead: {} }, /try again/],
])('a punch at %s that came after the end of the session is none', (company, trouble, text) =>
  play({ company }, async ({ time, page, phone, told }) => {
    const { getPhonePunches } = phone.app.punch;
    await time.sleep(500);
    phone.network.meet = (url) => (/submit/i.test(url) ? trouble : undefined);
    page.press();
    await time.sleep(5000);
    expect(told).toEqual([expect.stringMatching(text)]);
    expect(getPhonePunches('2026-05-04')).toEqual([]);
  }),
);

// Both rows last 41 seconds after the press. In the first the outcome is already unclear when the
// offline page opens; in the second the page is open while the wait runs out and has to hear of it
// then.
test.each([
  ['after', 40_000, 1000],
  ['before', 1000, 40_000],
])('the offline page that opens %s the outcome is unclear warns of it', (_, before, after) =>
  play({ company: 'tamsel' }, async ({ time, page, phone }) => {
    await time.sleep(500);
    phone.network.meet = (url) => (url.includes('DataByMAP') ? { kind: 'answerLost' } : undefined);
    page.press();
    await time.sleep(before);
    phone.connect(false);
    // A notifier of its own keeps the messages of the first page out of the count: the offline
    // page must warn exactly once.
    const notify = jest.fn();
    const over = phone.app.punch.createGpsPunch({ isSubmitOffline: true, notify });
    over.open();
    await time.sleep(after);
    expect(notify.mock.calls).toEqual([['unclear', expect.stringMatching(/cut off/)]]);
    over.close();
  }),
);

test.each([
  ['sandbox2', true, 'field'],
  ['sandbox2', false, 'none'],
  ['sandbox', false, 'none'],
])('outside the range the company decides (%s, field punches: %s)', (company, isAllowOutWork, offer) =>
  play(
    {
      company,
      config: { isAllowOutWork },
      first: ({ app }) => app.location.phone.place(...elsewhere),
    },
    async ({ time, page }) => {
      // A place outside is accepted only after three located fixes a second apart, at about 0, 1
      // and 2 seconds.
      await time.sleep(3000);
      // Being outside the range is a result and no failure, so the search counts as found even
      // where nothing is offered.
      expect(page.state).toMatchObject({ search: 'found', offer });
    },
  ),
);

// Each row names only the parts of the state that matter to it, since the comparison ignores the
// others.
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
        // The code stands in capitals here and in small letters in the settings, so the match has
        // to ignore case.
        app.beacons.phone.near({ ...staffBox, uuid: '00C0FFEE-0000-4000-8000-000000000001' });
      },
    },
    async ({ time, page }) => {
      await time.sleep(10_000);
      expect(page.state).toMatchObject(state);
    },
  ),
);

// '1' stands for the wrong area, '2' for the wrong department and '3' for both at once.
test.each<[string, typeof staffBox, readonly [number, number], string]>([
  ['the own box, outside the area', staffBox, elsewhere, '1'],
  ['another department’s', otherBox, atWork, '2'],
  ['another department’s, outside the area', otherBox, elsewhere, '3'],
])('a punch by beacon tells why, and where the phone is: %s', (_, box, [lng, lat], state) =>
  play(
    {
      company: 'beacons',
      type: 'APP_BHT',
      first({ app }) {
        app.punch.PunchConfig.cleanBeacons();
        app.beacons.phone.near(box);
        app.location.phone.place(lng, lat, 'Behind the gate');
      },
    },
    async ({ time, page, world, told }) => {
      await time.sleep(10_000);
      page.press();
      // Nothing is sent at the press: the punch waits for a reason, which then becomes the remark
      // of the record.
      expect(page.state.step).toMatchObject({ is: 'reason', request: { state } });
      page.reasonDataDone({ temp: 'Unloading' });
      await time.sleep(500);
      expect(told).toEqual([expect.stringMatching(/Punched at/)]);
      expect(await world.punches()).toMatchObject([{ remark: 'Unloading', address: 'Behind the gate' }]);
    },
  ),
);

// The coordinates are those of work, but the phone's fix carries a name of its own, and that name
// must reach the record.
test('a punch by position tells where the phone is, not where the place is', () =>
  play(
    { company: 'sandbox2', first: ({ app }) => app.location.phone.place(...atWork, 'Behind the gate') },
    async ({ time, page, world }) => {
      // Half a second is enough here, because a match at the first fix ends the search at once.
      await time.sleep(500);
      page.press();
      await time.sleep(500);
      expect(await world.punches()).toMatchObject([{ inRange: true, address: 'Behind the gate' }]);
    },
  ));
