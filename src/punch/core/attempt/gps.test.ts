/** @jest-environment ./scripts/jest.node.js */
import type { Phone } from '../testing/phone';
import { play } from '../testing/story';
import { atWork, elsewhere } from '../testing/world';

/**
 * Plays scenes in which a page searches for its place, offers a kind of punch and sends one, then
 * checks what the page shows, what the user was told and what the back end holds. Most scenes let
 * the search settle with time.sleep, press, and sleep again for the answer. The function in
 * phone.network.meet picks the fate of a request by its URL and stays in force until it is
 * replaced, so it has to be set before the step it should affect. Times can be stated to the
 * second because a scene begins at 08:59:05 and its clock moves with the sleeps.
 */
const SUBMIT = 'SubmitEmployeeAttendanceDataByMAP';
const MATCH = 'MatchOptimalLocationInfo';
const UPLOAD = 'SubmitOfflineAttendanceData';
/**
 * Compares whole names, since the list of what was asked holds bare names. The functions given to
 * meet see a URL instead and therefore use includes.
 */
const count = (list: string[], name: string) => list.filter((one) => one === name).length;

describe('the search', () => {
  test('is over as soon as the first answer lies in range', () =>
    play({}, async ({ time, page, phone }) => {
      await time.sleep(201);
      expect(page.state).toMatchObject({ gps: true, search: 'found', offer: 'normal' });
      expect(count(phone.network.asked, MATCH)).toBe(1);
    }));

  test('does not wait for the word on overtime before it asks for the place', () =>
    play({}, async ({ time, page, phone }) => {
      phone.app.session.session.loginResponseData!.SysParaInfo = { IsUseOTCheckLimit: '1' };
      // Ignores the URL, so each request takes a second. Shift and limit come one after the other
      // and are done at about 2000. A search that began only then would have its answer at about
      // 3000, too late for the check at 2300.
      phone.network.meet = () => ({ back: 1000 });
      page.rescan();
      // Today's shift, then the limit.
      await time.sleep(2300);
      expect(phone.network.asked).toContain('CheckOTLimitPunch');
      expect(page.state.offer).toBe('normal');
    }));

  test('asks once for a place outside the range where the phone stays', () =>
    play({ first: ({ app }) => app.location.phone.place(...elsewhere) }, async ({ time, page, phone }) => {
      // Tries are a second apart, so the third falls at about 2000, between the checks at 1900 and
      // 2100. The phone has not moved by then, which is why three tries cost only one question.
      await time.sleep(1900);
      expect(page.state).toMatchObject({ search: 'searching', offer: 'none' });
      await time.sleep(200);
      expect(page.state).toMatchObject({ search: 'found', offer: 'field' });
      expect(count(phone.network.asked, MATCH)).toBe(1);
    }));

  /** Positions with these accuracies, each a few steps from the last one. */
  const seen = ([lng, lat]: readonly [number, number], ...accuracies: (number | undefined)[]) =>
    accuracies.map((accuracy, steps) => {
      // Moves each position on by 0.0001 degrees of longitude: the first lies exactly on the given
      // place, the third 0.0002 beside it. Without the steps they would be one unchanged place,
      // which is asked about only once.
      const x = lng + steps / 10_000;
      return {
        lng: x,
        lat,
        amaplng: x,
        amaplat: lat,
        nativeLng: x,
        nativeLat: lat,
        address: 'Here',
        accuracy,
      };
    });
  // The steps start at zero again in the second call, so the fifth position lies exactly at work.
  // It is also the first accurate one, with 30 after values of 1400 and more.
  const improving = () => [...seen(elsewhere, 1500, 1500, 1500, 1400), ...seen(atWork, 30)];

  // The columns are the positions, the try that ends the search, the offer, the number of match
  // questions and whether the back end fails. An accurate position outside ends the search at the
  // third try, and so does one of unknown accuracy, while positions that stay rough keep it going
  // to the ninth. Not each try leads to a question: the nine tries of the case that is never good
  // make four. A rough position at work does not overrule an accurate one outside.
  test.each([
    ['rough at first', improving(), 5, 'normal', 5, false],
    ['rough at first, and matched on the phone', improving(), 5, 'normal', 5, true],
    ['never good', seen(elsewhere, 900, 1500, 800, 1500, 900, 700), 9, 'field', 4, false],
    ['good, but outside', seen(elsewhere, 30, 1500, 30), 3, 'field', 3, false],
    [
      'good outside and then roughly at work, matched on the phone',
      [...seen(elsewhere, 30), ...seen(atWork, 1500, 1500)],
      3,
      'field',
      3,
      true,
    ],
    ['of unknown accuracy', seen(elsewhere, undefined, undefined, undefined), 3, 'field', 3, false],
  ])('of a position that is %s', (_, fixes, tries, offer, questions, isFailing) => {
    // Handed to play rather than run in the scene, so that the very first search already meets
    // these positions; the scene itself never calls rescan.
    const first = ({ app, network }: Phone) => {
      app.location.phone.fixes = fixes;
      network.isFailing = isFailing;
    };
    return play({ first }, async ({ time, page, phone }) => {
      // The first try comes at once, so try n falls at about (n - 1) * 1000. For five tries the
      // search must still run at 3900 and be over at 4500; for nine the checks lie at 7900 and
      // 8500.
      await time.sleep((tries - 1) * 1000 - 100);
      expect(page.state).toMatchObject({ search: 'searching', offer: 'none' });
      await time.sleep(600);
      expect(page.state).toMatchObject({ search: 'found', offer });
      expect(count(phone.network.asked, MATCH)).toBe(questions);
    });
  });

  test('does not take the name of the last place along to the next', () =>
    play({}, async ({ time, page, phone }) => {
      await time.sleep(500);
      // Makes sure there was a name to carry over, as the last check would otherwise prove
      // nothing.
      expect(page.state.address).toMatch(/\S/);
      // Breaks only the lookup of the address. The match still gets its answer, so the page
      // reaches an offer for the new place without a name for it.
      phone.network.meet = (url) => (url.includes('analysisGaode') ? { kind: 'broken' } : undefined);
      phone.app.location.phone.place(...elsewhere);
      page.rescan();
      await time.sleep(3000);
      expect(page.state).toMatchObject({ offer: 'field', address: '' });
    }));

  test('gives up on a phone that nobody can locate, and can begin anew', () =>
    play({ first: ({ app }) => app.location.phone.place(0, 0) }, async ({ time, page, phone, told }) => {
      // The ninth try falls at about 8000. Nothing may be said just before it, and 200 later the
      // search is lost and the user has been told once.
      await time.sleep(7900);
      expect(told).toEqual([]);
      await time.sleep(200);
      expect(page.state.search).toBe('lost');
      expect(told).toEqual([expect.stringMatching(/where you are/)]);

      phone.app.location.phone.place(120.5468, 31.2815);
      // A lost search does not go on by itself when the phone can be located again; it takes a
      // rescan.
      page.rescan();
      await time.sleep(300);
      expect(page.state.offer).toBe('normal');
    }));

  test('waits for location to be switched on', () =>
    play({ first: ({ app }) => app.location.phone.switchGPS(false) }, async ({ time, page, phone }) => {
      await time.sleep(1000);
      expect(page.state).toMatchObject({ gps: false, search: 'waiting' });
      // No rescan follows here: the page has to notice the switch itself and take up its search.
      phone.app.location.phone.switchGPS(true);
      await time.sleep(300);
      expect(page.state).toMatchObject({ gps: true, offer: 'normal' });
    }));

  test('belongs to its own answer alone', () =>
    play({}, async ({ time, page, phone }) => {
      // Holds back the answer for the place at work for 20 seconds. The second search, from
      // elsewhere, starts after one second, so the old answer arrives within the 30 seconds that
      // follow. If it were taken, the offer would turn to normal.
      phone.network.meet = (url) => (url.includes(MATCH) ? { back: 20_000 } : undefined);
      page.rescan();
      await time.sleep(1000);
      phone.network.meet = () => undefined;
      phone.app.location.phone.place(...elsewhere);
      page.rescan();
      await time.sleep(30_000);
      expect(page.state.offer).toBe('field');
    }));
});

describe('a punch', () => {
  test('goes out at the first of two presses, and its success stays until the next may follow', () =>
    play({}, async ({ time, world, page, phone, told }) => {
      await time.sleep(500);
      page.press();
      // Comes before any time has passed, so the first press must shut out others at once and not
      // only when its answer is there.
      page.press();
      await time.sleep(1000);
      expect(page.state.step.is).toBe('done');
      expect(told).toEqual(['Punched at 08:59:05']);
      expect(count(phone.network.asked, SUBMIT)).toBe(1);
      expect(phone.app.punch.PunchTimerService.canClockNow()).toBe(false);
      // Eleven seconds after the press the success has ended and the page offers a punch again.
      // Until then canClockNow holds back the next one.
      await time.sleep(10_000);
      expect(page.state).toMatchObject({ step: { is: 'idle' }, offer: 'normal' });
      // For arrays toMatchObject also compares the length, so this rules out a second punch as
      // well. The same holds for the other lists of punches below.
      expect(await world.punches()).toMatchObject([{ time: '08:59:05', offline: false }]);
    }));

  test('outside the range needs a reason; without one there is none', () =>
    play({ first: ({ app }) => app.location.phone.place(...elsewhere) }, async (scene) => {
      const { time, world, page, phone } = scene;
      // Puts the press well after the end of the search to tell the two times apart: 08:59:05 plus
      // 32.5 seconds is 08:59:37 when cut to whole seconds.
      await time.sleep(32_500);
      page.press();
      // The time of the press, not that of the search.
      const request = { time: '2026-05-04 08:59:37', address: expect.any(String) };
      expect(page.state.step).toMatchObject({ is: 'reason', request });
      // So far out there may be no device to name.
      const data = { InRestricted: '0', Flag: '2' };
      phone.network.meet = (url) => (url.includes(MATCH) ? { instead: { result: true, data } } : undefined);
      // Closing the question drops the request. The single punch at the end comes from the second
      // press and carries the reason given there.
      page.reasonClose();
      await time.sleep(3000);
      expect(page.state).toMatchObject({ step: { is: 'idle' }, offer: 'field' });
      page.press();
      // Can follow the press directly, because outside the range the step turns to the reason
      // before press returns.
      page.reasonDataDone({ temp: 'At a customer' });
      await time.sleep(500);
      expect(await world.punches()).toMatchObject([{ remark: 'At a customer' }]);
    }));

  test('takes its reason along when the back end asks for one', () =>
    play({}, async ({ time, world, page, phone, waiting }) => {
      await time.sleep(500);
      // Replaces the answer to the submission only. The code 4 makes the page ask for a reason
      // although the place is in range, and the first attempt must not count as a punch.
      phone.network.meet = (url) =>
        url.includes(SUBMIT) ? { instead: { result: true, data: { successCode: '4' } } } : undefined;
      page.press();
      await time.sleep(500);
      expect(page.state.step.is).toBe('reason');
      // Whoever gives none has not punched.
      expect(waiting()).toBe(0);
      phone.network.meet = () => undefined;
      page.reasonDataDone({ temp: 'Forgot my badge' });
      await time.sleep(500);
      expect(await world.punches()).toMatchObject([{ remark: 'Forgot my badge' }]);
    }));

  test('keeps its photo and its place though the app was left while it was sent', () =>
    play({ scenario: 'photo' }, async ({ time, world, page, phone }) => {
      await time.sleep(500);
      page.press();
      await time.sleep(10);
      page.captured({ picture: 'cGljdHVyZQ==' });
      // Called in the same moment as captured, while the submission is on its way. Coming back to
      // the app must neither send it a second time nor clear the address that goes into the stored
      // record.
      page.resumeFromBack();
      await time.sleep(2000);
      expect(count(phone.network.asked, SUBMIT)).toBe(1);
      // Twelve base64 characters, two of them padding, carry 12 / 4 * 3 - 2 = 7 bytes, so the
      // photo arrived whole.
      expect(await world.punches()).toMatchObject([{ imageBytes: 7, suspectReason: '0' }]);
      const [row] = phone.app.db.LocalStore.all('CardRecord');
      expect(row).toMatchObject({ address: expect.stringMatching(/\S/), upload: '1' });
    }));

  test('ends well though its page was left', () =>
    play({}, async ({ time, world, page, phone, told }) => {
      await time.sleep(500);
      page.press();
      // Closes the page before the answer can come. The message, the stored record and the punch
      // must therefore not depend on an open page.
      page.close();
      await time.sleep(1000);
      expect(told).toEqual([expect.stringMatching(/Punched at/)]);
      expect(phone.app.db.LocalStore.all('CardRecord')).toMatchObject([{ offlineresult: '' }]);
      expect(await world.punches()).toHaveLength(1);
    }));

  test.each([
    ['a photo', { scenario: 'photo' }, 'camera'],
    ['a code', { type: 'APP_QR' }, 'code'],
    ['a reason', { first: ({ app }: Phone) => app.location.phone.place(...elsewhere) }, 'reason'],
  ] as const)('that waits for %s when the offline page covers it is in nobody’s way', (_, setting, step) =>
    play(setting, async ({ time, page, phone, told, waiting }) => {
      // Long enough for the case outside the range, whose search ends only after about 2000. With
      // less there would be no offer to press on.
      await time.sleep(3000);
      page.press();
      await time.sleep(10);
      expect(page.state.step.is).toBe(step);
      phone.connect(false);
      // Writes into the list that the page below uses too, so the check on told covers both pages.
      const notify = (__: string, text: string) => told.push(text);
      // The page below still waits for its photo, code or reason. If that unfinished step kept
      // others from punching, the press here would do nothing; instead exactly one punch waits to
      // be uploaded.
      const over = phone.app.punch.createWifiPunch({ isSubmitOffline: true, notify });
      over.open();
      await time.sleep(1000);
      over.press();
      await time.sleep(1000);
      expect(told).toEqual([expect.stringMatching(/^Punched at/)]);
      expect(waiting()).toBe(1);
      over.close();
    }),
  );

  // Both cases change something after the place was found and before the press. Setting the clock
  // an hour ahead makes the place look an hour old, as it would after a long sleep of the phone.
  // In neither case may a submission be asked for.
  test.each<[string, (phone: Phone) => void]>([
    ['on a page that was left before', ({ page }) => page?.close()],
    ['at a place that was found before the phone slept', (phone) => (phone.clockError = 3_600_000)],
  ])('is not made %s', (_, leave) =>
    play({}, async ({ time, world, page, phone }) => {
      await time.sleep(500);
      leave(phone);
      page.press();
      await time.sleep(1000);
      expect(page.state.step.is).toBe('idle');
      expect(phone.network.asked).not.toContain(SUBMIT);
      expect(await world.punches()).toEqual([]);
    }),
  );

  test('is no news to somebody who has signed in since, and keeps nobody waiting', () =>
    play({}, async ({ time, world, page, phone, told }) => {
      const { punch, session } = phone.app;
      await time.sleep(500);
      // Delays the answer by five seconds, so that the page is closed and the user replaced, one
      // second after the press, while it is still out.
      phone.network.meet = (url) => (url.includes(SUBMIT) ? { back: 5000 } : undefined);
      page.press();
      await time.sleep(1000);
      page.close();
      // Copied before resetUser, so that the new login does not rest on what that call leaves in
      // the session.
      const next = { ...session.session.loginResponseData!, UserID: '21002' };
      session.resetUser();
      session.session.loginResponseData = next;
      await time.sleep(10_000);
      expect(await world.punches()).toHaveLength(1);
      expect(told).toEqual([]);
      // The wait after a punch belongs to the user who made it, so the next one may punch at once.
      expect(punch.PunchTimerService.canClockNow()).toBe(true);
    }));

  test('that is refused leaves nothing behind, and the search begins anew', () =>
    play({}, async ({ time, world, page, phone, told }) => {
      await time.sleep(500);
      phone.network.meet = (url) =>
        url.includes(SUBMIT) ? { instead: { result: false, errorMsg: 'Not at night' } } : undefined;
      page.press();
      await time.sleep(1000);
      expect(told).toEqual(['Not at night']);
      expect(page.state).toMatchObject({ step: { is: 'idle' }, offer: 'normal' });
      // A refusal is a final answer, unlike a failure of the connection. A record left here could
      // be uploaded later and bring back a punch that was turned down.
      expect(phone.app.db.LocalStore.all('CardRecord')).toEqual([]);
      expect(await world.punches()).toEqual([]);
    }));

  // With a lookup of 200 the rule is known in time and the punch asks for the device check. With
  // one of 60000 the punch is sent within three seconds all the same, without the check.
  test.each([
    ['has the company’s rule looked up', 200, true],
    ['doesn’t wait long for it', 60_000, false],
  ])('whose login couldn’t tell whether phones are bound %s', (_, back, deviceCheck) =>
    play({}, async ({ time, world, page, phone }) => {
      await time.sleep(500);
      phone.app.session.session.loginResponseData!.SysParaInfo = undefined;
      const sent: string[] = [];
      // Records the body of a submission and then returns undefined for it, so that it is answered
      // as usual. Only the lookup of the rule is slowed down.
      phone.network.meet = (url, body = '') => {
        if (url.includes(SUBMIT)) sent.push(body);
        return url.includes('GetSysParaInfo') ? { back } : undefined;
      };
      page.press();
      await time.sleep(3000);
      expect(sent.map((body) => JSON.parse(body).deviceCheck)).toEqual([deviceCheck]);
      expect(await world.punches()).toHaveLength(1);
    }),
  );

  test('from a phone that is not on record names the one that is', () =>
    play({}, async ({ time, page, phone, waiting }) => {
      await time.sleep(500);
      const data = { deviceCheck: false, origPhoneModel: 'Pixel 6' };
      phone.network.meet = (url) => (url.includes(SUBMIT) ? { instead: { result: true, data } } : undefined);
      page.press();
      await time.sleep(500);
      expect(page.state.step).toEqual({ is: 'otherPhone', model: 'Pixel 6' });
      // The answer is a success by its result, yet nothing was punched. Nothing may be kept for
      // upload either, or the punch would go out in spite of the answer.
      expect(waiting()).toBe(0);
    }));
});

describe('while the back end fails', () => {
  test('a punch has the time of the press, though the phone’s clock was set since its place was found', () =>
    play({}, async ({ time, world, page, phone }) => {
      await time.sleep(5000);
      // Sets the clock back an hour after the place was found. The punch must still bear 08:59:10,
      // five seconds after the start, so its time cannot simply be read from the phone's clock at
      // the press.
      phone.clockError = -3_600_000;
      phone.network.meet = (url) => (url.includes(SUBMIT) ? { kind: 'broken', there: 60_000 } : undefined);
      page.press();
      await time.sleep(70_000);
      expect(await world.punches()).toMatchObject([{ time: '08:59:10', offline: true }]);
    }));

  test('a punch that it took all the same is one punch, with the time of the press', () =>
    play({}, async ({ time, world, page, phone, told, waiting }) => {
      phone.app.session.session.companyResponseData!.verSix = { attendanceTermOfValidity: 30 };
      await time.sleep(5000);
      phone.network.meet = (url) => (url.includes(SUBMIT) ? { kind: 'failed', back: 29_000 } : undefined);
      page.press();
      // Checked before any time passes: the punch is stored before its answer is known, so it is
      // not lost if none comes.
      expect(waiting()).toBe(1);
      await time.sleep(40_000);
      expect(told).toEqual(['Punched at 08:59:10']);
      expect(waiting()).toBe(0);
      expect(phone.app.db.LocalStore.all('CardRecord')).toHaveLength(1);
      expect(await world.punches()).toMatchObject([{ time: '08:59:10' }]);
      // The punch is now in the phone's store and at the back end, and the list for the day must
      // show it once.
      expect(await phone.app.punch.loadPunches('2026-05-04')).toHaveLength(1);
    }));

  test('places are found on the phone, and punches wait for it', () =>
    play({ first: (phone) => (phone.clockError = -3_600_000) }, async (scene) => {
      const { time, world, page, phone, told, waiting } = scene;
      // By now the phone has learned that its clock is late.
      await time.sleep(250);
      phone.network.isFailing = true;
      // Needed because the first place was matched by the back end; only a new search is matched
      // on the phone.
      page.rescan();
      await time.sleep(500);
      expect(page.state).toMatchObject({ offer: 'normal', match: { isMatchOffline: true } });
      page.press();
      await time.sleep(500);
      expect(told).toEqual(['Punched at 08:59:05']);
      // A place matched on the phone sends the punch straight to the ones that wait, without
      // trying a submission first.
      expect(phone.network.asked).not.toContain(SUBMIT);
      expect(waiting()).toBe(1);

      phone.network.isFailing = false;
      await time.sleep(60_000);
      phone.app.host.phone.wake();
      await time.sleep(500);
      expect(waiting()).toBe(0);
      // Uploaded a minute later, the punch keeps the time of its press, and the phone's clock, an
      // hour late, has not entered into it.
      expect(await world.punches()).toMatchObject([{ time: '08:59:05', offline: true, machine: '滨江店' }]);
    }));

  test('a start right after an offline punch does not make another', () =>
    play({ isSubmitOffline: true }, async ({ time, page, phone }) => {
      // The mode is set after start because each start has to be judged in the mode given to it.
      // Reading canClockNow then shows what outlived the end of the app.
      const restart = (isOfflineMode: boolean) => {
        phone.start();
        phone.app.session.session.isOfflineMode = isOfflineMode;
        return phone.app.punch.PunchTimerService.canClockNow();
      };
      await time.sleep(500);
      phone.app.session.session.isOfflineMode = true;
      page.press();
      await time.sleep(500);
      phone.kill();
      // The calls run from left to right. Offline the recent punch still blocks the next one;
      // online it does not. After 11 more seconds it no longer blocks offline either.
      expect([restart(true), restart(false)]).toEqual([false, true]);
      await time.sleep(11_000);
      expect(restart(true)).toBe(true);
    }));

  test('a photo that the phone has no room for goes out right after its punch', () =>
    play({ scenario: 'photo' }, async ({ time, world, page, phone }) => {
      await time.sleep(500);
      phone.isFull = true;
      page.press();
      await time.sleep(10);
      page.captured({ picture: 'cGljdHVyZQ==' });
      await time.sleep(1000);
      // With no room to keep the photo for a later upload, it must arrive within the second after
      // it was taken.
      expect(await world.punches()).toMatchObject([{ imageBytes: 7 }]);
    }));

  test('a punch that can only be kept on a phone without room is not taken for one', () =>
    play({ isSubmitOffline: true }, async ({ time, world, page, phone, told }) => {
      await time.sleep(500);
      phone.isFull = true;
      page.press();
      await time.sleep(500);
      // The punch could be neither stored nor sent, so the user is told instead of seeing a
      // success. The second press must work at once, which means the failed one leaves no waiting
      // time behind.
      expect(told).toEqual([expect.stringMatching(/free some space/)]);
      phone.isFull = false;
      page.press();
      await time.sleep(500);
      expect(await world.punches()).toHaveLength(1);
    }));

  test('a phone without room still punches, and sends the same punch again after a failure', () =>
    play({}, async ({ time, world, page, phone, told }) => {
      await time.sleep(500);
      phone.isFull = true;
      phone.network.meet = (url) => (url.includes(SUBMIT) ? { kind: 'failed' } : undefined);
      page.press();
      await time.sleep(2000);
      expect(told).toEqual([expect.stringMatching(/punch again/)]);
      phone.network.meet = () => undefined;
      // What was found has grown too old meanwhile.
      await time.sleep(70_000);
      page.press();
      await time.sleep(500);
      expect(told[1]).toMatch(/Punched at/);
      // The back end had taken the first punch although its answer was a failure. The second press
      // is recognised as the same one, so there is still one punch, and it went out as a
      // submission, not as an upload.
      expect(await world.punches()).toHaveLength(1);
      expect(phone.network.asked).not.toContain(UPLOAD);

      await time.sleep(11_000);
      page.press();
      await time.sleep(500);
      // Once a punch has succeeded its identity is used up. The next press, after the waiting
      // time, counts as a new one.
      expect(await world.punches()).toHaveLength(2);
    }));
});

// In the first case the phone is cut off; in the second it stays connected but each answer breaks.
// Both must end with one message to punch again and nothing kept for later.
test.each([
  ['the network goes', false, undefined],
  ['the answer is lost', true, { kind: 'broken' } as const],
])('where offline punches are forbidden nothing is uploaded when %s', (_, isConnected, trouble) =>
  play({ scenario: 'onlineonly' }, async ({ time, world, page, phone, told }) => {
    await time.sleep(500);
    phone.connect(isConnected);
    phone.network.meet = () => trouble;
    page.press();
    await time.sleep(20_000);
    expect(told).toEqual([expect.stringMatching(/punch again/)]);

    phone.network.meet = () => undefined;
    phone.connect(true);
    await time.sleep(1000);
    page.press();
    // Leaves two minutes for a stored punch to be uploaded, if there were one. The one punch the
    // back end holds must come from the second press and not be marked as offline.
    await time.sleep(120_000);
    expect(phone.network.asked).not.toContain(UPLOAD);
    expect(await world.punches()).toMatchObject([{ offline: false }]);
  }),
);

test('the page that stands in for a failed home page keeps no punches either where that is forbidden', () =>
  play({ scenario: 'onlineonly', isSubmitOffline: true }, async ({ time, world, page, waiting }) => {
    await time.sleep(500);
    page.press();
    // Checked right after the press, when a page that may keep punches would already have one
    // waiting. The rule of the company outweighs isSubmitOffline.
    expect(waiting()).toBe(0);
    await time.sleep(500);
    expect(await world.punches()).toMatchObject([{ offline: false }]);
  }));

test('a position that turns out to be faked marks the punch', () =>
  play({}, async ({ time, world, page, phone }) => {
    // Lets the search start before the finding changes, so the punch must use what is known at the
    // press and not what was known at first.
    await time.sleep(1);
    phone.app.safety.phone.finding = '1';
    await time.sleep(500);
    page.press();
    await time.sleep(500);
    expect(await world.punches()).toMatchObject([{ suspectReason: '1' }]);
  }));

describe('an answer with a warning', () => {
  // Takes the data first and returns the function for meet, so the cases differ only in the data
  // that comes with the same warning.
  const warns = (data: object | null) => (url: string) =>
    url.includes(SUBMIT) ? { instead: { result: true, data, warnMsg: 'You are late' } } : undefined;

  test.each([
    ['is a punch when its code says so', false, 'taken', 'Punched at 08:59:05'],
    [
      'is one that doesn’t count yet when it waits for approval',
      true,
      'unapproved',
      'You have punched. It counts once it is approved.',
    ],
  ])('%s', (_, needApprove, state, text) =>
    play({}, async ({ time, page, phone, told }) => {
      await time.sleep(500);
      phone.network.meet = warns({ successCode: '0', timestamp: '08:59:05', needApprove });
      page.press();
      await time.sleep(500);
      expect(page.state.step).toMatchObject({ is: 'done', state });
      // The outcome and the warning are joined into one message. Two separate messages would fail
      // here, as the list is compared whole.
      expect(told).toEqual([`${text} · You are late`]);
      expect(phone.app.punch.PunchTimerService.canClockNow()).toBe(false);
    }),
  );

  test('says nothing to who has signed in meanwhile', () =>
    play({}, async ({ time, page, phone }) => {
      await time.sleep(500);
      phone.network.meet = warns(null);
      page.press();
      const { session } = phone.app.session;
      // Switches the user while the answer is still on its way. An answer without data normally
      // keeps the identity of the punch for the next press; here it must not pass to the new user.
      await time.sleep(50);
      session.loginResponseData = { ...session.loginResponseData!, UserID: 'another' };
      await time.sleep(500);
      expect(phone.app.punchId.punchIdAgain()).toBeUndefined();
    }));

  test('and nothing else is no punch, but the next press is the same one', () =>
    play({}, async ({ time, page, phone, told }) => {
      const ids: unknown[] = [];
      phone.network.meet = (url, body) => {
        if (url.includes(SUBMIT)) ids.push(JSON.parse(body!).clockFlag);
        return warns(null)(url);
      };
      for (const _ of [1, 2]) {
        await time.sleep(500);
        page.press();
        await time.sleep(500);
      }
      expect(told).toEqual(['You are late', 'You are late']);
      // Expects exactly two submissions with the same clockFlag, so the back end can tell that the
      // second press repeats the first.
      expect(ids).toEqual([ids[0], ids[0]]);
    }));
});

test('a success ends by itself, also when the page below searches again meanwhile', () =>
  play({}, async ({ time, page, phone }) => {
    const over = phone.app.punch.createGpsPunch({ isSubmitOffline: true, notify() {} });
    over.open();
    await time.sleep(500);
    over.press();
    await time.sleep(500);
    expect(over.state.step.is).toBe('done');
    // The search of the page below must not disturb the timer that ends the success on the page
    // above.
    page.rescan();
    await time.sleep(11_000);
    expect(over.state.step.is).toBe('idle');
    over.close();
  }));

// The last column is the index in pages of the one that closes: 0 closes the page above and keeps
// the one below, 1 does the reverse.
test.each([
  ['the one above it', 'createGpsPunch', 0],
  ['one above it that goes by Wi-Fi', 'createWifiPunch', 0],
  ['the one below it', 'createGpsPunch', 1],
] as const)(
  'a page that stays when %s closes still finds the phone, but only once it is asked',
  (_, other, left) =>
    play({}, async ({ time, page, phone }) => {
      await time.sleep(500);
      const over = phone.app.punch[other]({ notify() {} });
      over.open();
      await time.sleep(500);
      const pages = [over, page];
      const [closing, staying] = [pages[left]!, pages[1 - left]!];
      closing.close();
      // Empties the list in place, so that only questions asked after the closing count. Three
      // seconds without a match show that the page left over does not search unasked.
      phone.network.asked.length = 0;
      await time.sleep(3000);
      expect(phone.network.asked).not.toContain(MATCH);
      staying.rescan();
      await time.sleep(500);
      expect(staying.state).toMatchObject({ search: 'found', offer: 'normal' });
      // Shows that the page left over still hears of changes to location: closing the other one
      // must not have cut it off.
      phone.app.location.phone.switchGPS(false);
      await time.sleep(500);
      expect(staying.state.gps).toBe(false);
      staying.close();
    }),
);

test('a success that another page has covered ends by itself once that is closed', () =>
  play({}, async ({ time, page, phone }) => {
    await time.sleep(500);
    page.press();
    await time.sleep(500);
    const over = phone.app.punch.createGpsPunch({ notify() {} });
    over.open();
    await time.sleep(500);
    over.close();
    // Covering and uncovering must neither end the success early nor stop it from ending. It is
    // still there about a second after the press and gone 11 seconds later.
    expect(page.state.step.is).toBe('done');
    await time.sleep(11_000);
    expect(page.state.step.is).toBe('idle');
  }));
