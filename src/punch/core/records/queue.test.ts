/** @jest-environment ./scripts/jest.node.js */
import type { Trouble } from '../testing/network';
import { play, type Scene } from '../testing/story';

/**
 * The tests put waiting punches straight into the phone's store, bend the answers of the simulated
 * back end and check what an upload makes of them. `keep` writes the rows, `upload` runs one
 * submission and returns the ids at the back end, and `rows` shows the state in which each punch
 * is left on the phone. Troubles come from `network.meet`, which returns undefined to let a
 * request through. The ids add up over the uploads of a test, so later expectations include
 * earlier punches.
 */
const UPLOAD = 'SubmitOfflineAttendanceData';
const servertime = '2026-05-04 08:00:00';

type Values = Record<string, string>;

/** Punches that wait on the phone, by their ids. */
async function keep({ phone, time }: Scene, punches: Record<string, Values>): Promise<void> {
  // The upload that the page begins with is over.
  await time.sleep(1000);
  phone.app.db.LocalStore.write((tx) => {
    // MachineID goes into the JSON, the other values into the row, where they override the
    // defaults. An empty MachineID stays empty, because the default stands in only for undefined.
    for (const [id, { MachineID = 'GPS-RIVERSIDE', ...values }] of Object.entries(punches)) {
      const offlinedata = JSON.stringify({ OfflineAttendanceDataGPSID: id, MachineID });
      const own = { user_id: '21001', companyCode: 'sandbox', cardtype: 'APP_GPS', offlineresult: '0' };
      tx.create('CardRecord', { ...own, servertime, offlinedata, ...values });
    }
  });
}

/**
 * The first quoted value after a name ending in ID is the punch's own id, as it is written before
 * MachineID. The state is 0 while the punch waits, 1 once it is taken and 2 once it is given up.
 */
const rows = ({ phone }: Scene) =>
  Object.fromEntries(
    phone.app.db.LocalStore.all('CardRecord').map((row) => [
      /ID":"(\w+)"/.exec(row.offlinedata)?.[1] ?? 'unreadable',
      row.offlineresult,
    ]),
  );

async function upload(scene: Scene): Promise<string[]> {
  await scene.phone.app.punch.PunchService.submitOffline();
  return (await scene.world.punches()).map(({ id }) => id);
}

test('a punch that nobody can read or take blocks no other, and its owner hears of it', () =>
  play({}, async (scene) => {
    const { message, punch } = scene.phone.app;
    const told: string[] = [];
    const bar = { show: (notice: { message: string }) => told.push(notice.message), hide() {}, clear() {} };
    message.MessageBarManager.registerMessageBar(bar);
    const carddate = '2026-05-04';
    const late = { servertime: 'yesterday', carddate };
    await keep(scene, { bad: { offlinedata: '{' }, late, good: { carddate } });
    expect(await upload(scene)).toEqual(['good']);
    // The row with broken JSON is not sent and stays at 0, while the one with the time "yesterday"
    // is refused for good.
    expect(rows(scene)).toEqual({ unreadable: '0', late: '2', good: '1' });
    expect(told).toEqual([expect.stringMatching(/not accepted after all/)]);
    expect(punch.getValidPunches(carddate)).toHaveLength(1);
  }));

test('the back end looks more closely at those punches alone whose place the phone didn’t know', () =>
  play({}, async (scene) => {
    await keep(scene, { known: {}, unknown: { MachineID: '' } });
    const marked: unknown[] = [];
    scene.phone.network.meet = (_, body = '') => {
      // Lists the ids in a marked request. The quotes keep "known" from matching inside "unknown",
      // so the single list expected below shows that the two went separately.
      if (body.includes('"highlevel"')) marked.push(body.match(/"(un)?known"/g));
      return undefined;
    };
    expect(await upload(scene)).toEqual(['known', 'unknown']);
    expect(marked).toEqual([['"unknown"']]);
  }));

test('a batch that is refused as a whole goes again one by one', () =>
  play({}, async (scene) => {
    await keep(scene, { a: {}, b: {}, c: {} });
    let uploads = 0;
    scene.phone.network.meet = (url) => {
      // Upload requests count from 0: 0 is the batch and is refused, 1 brings a, 2 brings b and is
      // refused, 3 brings c. The next upload is number 4 and goes through.
      const isRefused = url.includes(UPLOAD) && [0, 2].includes(uploads++);
      return isRefused ? { instead: { result: false, errorMsg: 'No' } } : undefined;
    };
    expect(await upload(scene)).toEqual(['a', 'c']);
    expect(rows(scene)).toEqual({ a: '1', b: '0', c: '1' });
    expect(await upload(scene)).toEqual(['a', 'c', 'b']);
  }));

test('a punch that is refused by itself is tried for a week, and its owner hears of it', () =>
  play({}, async (scene) => {
    const { message } = scene.phone.app;
    const told: string[] = [];
    const bar = { show: (notice: { message: string }) => told.push(notice.message), hide() {}, clear() {} };
    message.MessageBarManager.registerMessageBar(bar);
    // Eight and three days before the 4th of May, on either side of the week.
    await keep(scene, { old: { carddate: '2026-04-26' }, late: { carddate: '2026-05-01' } });
    scene.phone.network.meet = (url) =>
      url.includes(UPLOAD) ? { instead: { result: false, errorMsg: 'The month is closed' } } : undefined;
    await upload(scene);
    // Even the old punch survives its first refusal; the second one, below, gives it up.
    expect(rows(scene)).toEqual({ old: '0', late: '0' });
    expect(told).toEqual([expect.stringMatching(/yet. The month/), expect.stringMatching(/yet. The month/)]);
    await upload(scene);
    expect(rows(scene)).toEqual({ old: '2', late: '0' });
    expect(told.slice(2)).toEqual([expect.stringMatching(/after all. The month/)]);
  }));

test.each([
  ['the upload', { result: false, errorMsg: 'No' }],
  ['the punch', { result: true, data: { refused: [{ id: 'a', errorMsg: 'No' }] } }],
])('a refusal of %s is told to its owner, not to who has signed in meanwhile', (_, instead) =>
  play({}, async (scene) => {
    const { message, session } = scene.phone.app;
    const shown = jest.spyOn(message.MessageBarManager, 'showAlert');
    await keep(scene, { a: { carddate: '2026-05-04' } });
    scene.phone.network.meet = (url) => (url.includes(UPLOAD) ? { instead } : undefined);
    const employee = session.session.loginResponseData!;
    // Left running, so that the session changes between the request and its answer.
    const uploading = upload(scene);
    await scene.time.sleep(50);
    session.session.loginResponseData = { ...employee, UserID: '21002', SessionId: 'another' };
    await uploading;
    expect(shown).not.toHaveBeenCalled();
    session.session.loginResponseData = employee;
    await upload(scene);
    expect(shown).toHaveBeenCalledTimes(1);
  }),
);

test('a punch that the back end breaks down over does not hold up the others for long', () =>
  play({}, async (scene) => {
    await keep(scene, { heavy: {}, a: {}, b: {} });
    scene.phone.network.meet = (url, body = '') =>
      url.includes(UPLOAD) && body.includes('"heavy"') ? { instead: {}, status: 413 } : undefined;
    // One heavy punch fails the whole batch with 413, so a and b stay behind too.
    expect(await upload(scene)).toEqual([]);
    await keep(scene, { later: {} });
    // The punch added since goes ahead of the three that failed. The next upload gets a and b
    // through without heavy.
    expect(await upload(scene)).toEqual(['later']);
    expect(await upload(scene)).toEqual(['later', 'a', 'b']);
    expect(rows(scene)).toMatchObject({ heavy: '0' });
  }));

test('a photo that the back end doesn’t want holds up no other', () =>
  play({ scenario: 'photo' }, async (scene) => {
    const { time, page, phone, world } = scene;
    // Taken from the front, one for each photo sent. When none is left the photo upload fails with
    // 500, which keeps both photos waiting until the list is filled.
    let answers: Trouble[] = [];
    phone.network.meet = (url) =>
      url.includes('uploadEmployeeAttendanceFile')
        ? (answers.shift() ?? { instead: {}, status: 500 })
        : undefined;
    for (const picture of ['cGljdHVyZQ==', 'cGhvdG8=']) {
      await time.sleep(11_000);
      page.press();
      await time.sleep(10);
      page.captured({ picture });
    }
    await time.sleep(1000);
    // The first photo is refused, and the empty object lets the second through, since ?? replaces
    // only a missing answer.
    answers = [{ instead: { result: false, errorMsg: 'Too dark' } }, {}];
    await upload(scene);
    // The refused photo costs its punch the picture, not the punch. Eight Base64 characters with
    // one = carry 5 bytes.
    expect(await world.punches()).toMatchObject([{ imageBytes: 0 }, { imageBytes: 5 }]);
  }));

test('punches go to the company where they were made, and only with the person who made them', () =>
  play({}, async (scene) => {
    await keep(scene, {
      own: {},
      older: { companyCode: '' },
      elsewhere: { companyCode: 'north' },
      others: { user_id: '21002' },
    });
    const { CompanyHelper, borrowCompanyCode } = scene.phone.app.tenant;
    const returnCode = borrowCompanyCode('north');
    // Not even the punch of north goes out under a borrowed code.
    expect(await upload(scene)).toEqual([]);
    expect(scene.phone.network.asked).not.toContain(UPLOAD);
    returnCode();
    // As the list of a person's companies writes it.
    new CompanyHelper().setCompanyCode('Sandbox');
    expect(await upload(scene)).toEqual(['own', 'older']);
    expect(rows(scene)).toEqual({ own: '1', older: '1', elsewhere: '0', others: '0' });
  }));

test('a punch that was made while nobody was signed in waits until somebody says that it is theirs', () =>
  play({}, async (scene) => {
    const { punch, session } = scene.phone.app;
    const nobody = { user_id: 'unKnown' };
    await keep(scene, { nobodys: nobody, elsewhere: { ...nobody, companyCode: 'north' } });
    expect(await upload(scene)).toEqual([]);

    const employee = session.session.loginResponseData!;
    session.session.loginResponseData = { ...employee, UserID: '21002' };
    // Disclaiming holds for this person alone: the employee can still claim the same punch below.
    punch.disclaimPunches(punch.unclaimedPunches());
    expect(punch.unclaimedPunches()).toEqual([]);
    // The phone's clock was ahead before.
    await keep(scene, { set: { ...nobody, servertime: '2026-05-03 08:00:00' } });
    // Only the new punch is asked about, though its time lies before that of the disclaimed one.
    // Remembering just the latest disclaimed time would miss it.
    expect(punch.unclaimedPunches()).toHaveLength(1);
    session.session.loginResponseData = employee;
    punch.claimPunches(punch.unclaimedPunches());
    expect(await upload(scene)).toEqual(['nobodys', 'set']);
    expect(rows(scene)).toEqual({ nobodys: '1', elsewhere: '0', set: '1' });
  }));

test('what could not be sent goes out by itself once the back end is well again', () =>
  play({}, async (scene) => {
    const { time, phone, world } = scene;
    // Its owner comes back from a long leave.
    await keep(scene, { a: { carddate: '2026-01-30' } });
    phone.network.isFailing = true;
    phone.page?.close();
    phone.app.punch.PunchService.init();
    // The failed try must not drop the punch, although its date is three months past and far
    // beyond the week for refusals.
    expect(await upload(scene)).toEqual([]);
    await time.sleep(100_000);
    phone.network.isFailing = false;
    await time.sleep(100_000);
    expect(await world.punches()).toHaveLength(1);
  }));

test('who leaves sends what waits first, but doesn’t wait for a slow back end for long, nor for a network', () =>
  play({}, async (scene) => {
    const { time, phone, world } = scene;
    const leave = async () => {
      const since = Date.now();
      await phone.app.punch.PunchService.submitBeforeLeaving();
      return Date.now() - since;
    };
    await keep(scene, { a: {} });
    expect(await leave()).toBeLessThan(1000);
    expect(rows(scene)).toEqual({ a: '1' });

    await keep(scene, { b: {} });
    phone.connect(false);
    expect(await leave()).toBe(0);

    // Set before the network returns, so that an upload begun by the return is slow as well.
    phone.network.meet = (url) => (url.includes(UPLOAD) ? { back: 20_000 } : undefined);
    phone.connect(true);
    // Waiting stops after 5 seconds, but the request goes on: its answer still marks b later,
    // though the user has been reset by then.
    expect(await leave()).toBe(5000);
    phone.app.session.resetUser();
    await time.sleep(20_000);
    expect(rows(scene)).toEqual({ a: '1', b: '1' });
    expect(await world.punches()).toHaveLength(2);
  }));

test('who leaves in the last minutes of a session still sends what waits', () =>
  play({}, async (scene) => {
    scene.phone.page?.close();
    await scene.time.sleep(11.8 * 3_600_000);
    await keep(scene, { a: {} });
    // After 11.8 hours the session must still be running, or the test would not show what it is
    // meant to.
    expect(scene.phone.app.session.session.isOfflineMode).toBe(false);
    await scene.phone.app.punch.PunchService.submitBeforeLeaving();
    expect(rows(scene)).toEqual({ a: '1' });
  }));

test('a session that has run out is not asked to send anything at its end: its refusal would begin a new one', () =>
  play({}, async (scene) => {
    const { config, events, punch, session } = scene.phone.app;
    await keep(scene, { a: {} });
    const begin = jest.fn();
    events.on('reLaunch', begin);
    // The middle part of a token is its payload, and exp counts seconds from 1970, so 1 is long
    // past.
    const ended = `.${btoa(JSON.stringify({ exp: 1 }))}.`;
    Object.assign(session.session.loginResponseData!, { SessionId: ended });
    config.AppConfig.sessionId = ended;
    await punch.PunchService.submitBeforeLeaving();
    expect(begin).not.toHaveBeenCalled();
    expect(rows(scene)).toEqual({ a: '0' });
  }));

test('two uploads at once send each punch once', () =>
  play({}, async (scene) => {
    await keep(scene, { a: {} });
    await Promise.all([upload(scene), upload(scene)]);
    // Both calls start before either has an answer, so the second must not send the row that the
    // first is sending.
    expect(scene.phone.network.asked.filter((one) => one === UPLOAD)).toHaveLength(1);
  }));
