/** @jest-environment ./scripts/jest.node.js */
import { play, type Scene } from '../testing/story';
import { elsewhere, punchCode } from '../testing/world';
import { readPunchCode } from './payload';

const type = 'APP_QR';
const SUBMIT = 'submitEmployeeAttendanceDataByQR';
/**
 * The assertion holds because this code has three fields; readPunchCode gives undefined for text
 * it can't read.
 */
const own = readPunchCode(punchCode('D100'))!;

/**
 * Goes from the press to the scanned code. The 500 ms let the search find a place, without which a
 * press does nothing, and the 10 ms cover the camera permission check. Sending is not awaited, so
 * the caller has to let time pass before it looks at the outcome.
 */
async function scan({ time, page }: Scene, code = own): Promise<void> {
  await time.sleep(500);
  page.press();
  await time.sleep(10);
  expect(page.state.step.is).toBe('code');
  void page.scanned(code);
}

// A code is base64 text of exactly three fields parted by bars: the second becomes UnitID, the
// third, which may be empty, punchDateTime. So A|B| is read, but neither two nor four fields are,
// nor is the web address, though its plain text has three parts.
test.each([
  ['a punch code', punchCode('D100'), { UnitID: 'D100', punchDateTime: '2026-05-01 00:00:00' }],
  ['one without a date', btoa('A|B|'), { UnitID: 'B', punchDateTime: '' }],
  ['two fields', btoa('A|B'), undefined],
  ['four fields', btoa('A|B|C|D'), undefined],
  ['a web address', 'https://example.com/?a=1|2|3', undefined],
])('the camera reads %s', (_, text, code) => expect(readPunchCode(text)).toEqual(code));

test('a scan is a punch, where the phone is by then', () =>
  play({ type, first: ({ app }) => app.location.phone.place(...elsewhere) }, async (scene) => {
    const { time, world, page, phone, told } = scene;
    await time.sleep(500);
    page.press();
    // A press at 500 ms followed at once by the scan gives 08:59:05 in the tests below. Here 20
    // seconds lie between them, and 08:59:25 shows that the time of the scan counts.
    await time.sleep(20_000);
    // The flow locates the phone anew once the code is scanned, so this place decides inRange, not
    // that of the press.
    phone.app.location.phone.place(120.5468, 31.2815);
    void page.scanned(own);
    // The first call has set the step to sending before it waits for anything, so this one returns
    // at once.
    void page.scanned(own);
    await time.sleep(500);
    expect(told).toEqual(['Punched at 08:59:25']);
    expect(await world.punches()).toMatchObject([{ type, time: '08:59:25', inRange: true }]);
    expect(phone.app.db.LocalStore.all('CardRecord')).toMatchObject([
      { cardtype: 'SCAN', cardtime: '08:59:25', devicename: expect.stringMatching(/./) },
    ]);
  }));

test('the code of another department needs a reason, and a company that allows it', async () => {
  const code = readPunchCode(punchCode('D200'))!;
  await play({ type }, async (scene) => {
    await scan(scene, code);
    await scene.time.sleep(500);
    // Code punches are judged normal, so no reason is asked for before sending. This step comes
    // from the answer to the submission, which sends the attempt back for a reason with state 2.
    expect(scene.page.state.step).toMatchObject({ is: 'reason', request: { state: '2' } });
    scene.page.reasonDataDone({ temp: 'Helping out' });
    await scene.time.sleep(500);
    expect(await scene.world.punches()).toMatchObject([{ remark: 'Helping out', inRange: false }]);
  });
  await play({ type, config: { isAllowOutWork: false } }, async (scene) => {
    scene.phone.app.location.phone.place(...elsewhere);
    await scan(scene);
    await scene.time.sleep(500);
    expect(scene.page.state.step).toMatchObject({ is: 'reason', request: { state: '1' } });
    // Leaving the prompt frees the flow for another press and starts a new search, for which the
    // next scan waits 500 ms.
    scene.page.cancel();
    await scan(scene, code);
    await scene.time.sleep(500);
    expect(scene.told).toEqual([expect.stringMatching(/your own workplace/)]);
    expect(await scene.world.punches()).toEqual([]);
  });
});

// For a punch judged normal only normalCheck is looked at, so the second row needs the fieldCheck
// entries joined to it, as withAllChecks does.
test.each([
  ['at work', { normalCheck: ['TakePhoto'], fieldCheck: [] }],
  ['elsewhere', { normalCheck: [], fieldCheck: ['TakePhoto'] }],
])('a photo that the company wants of punches %s is taken before the code is read', (_, config) =>
  play({ type, config }, async ({ time, page }) => {
    await time.sleep(500);
    page.press();
    await time.sleep(10);
    expect(page.state.step.is).toBe('camera');
  }),
);

test('a punch whose answer is lost is sent once more, and is one punch', () =>
  play({ type }, async (scene) => {
    const { time, world, phone, told } = scene;
    let sent = 0;
    // Only submissions reach the counter, so other requests don't use it up: sent is 1 for the
    // first try, which breaks, and 2 for the repeat, which is answered as usual.
    phone.network.meet = (url) => (url.includes(SUBMIT) && ++sent === 1 ? { kind: 'broken' } : undefined);
    await scan(scene);
    await time.sleep(2000);
    expect(told).toEqual([expect.stringMatching(/Punched at 08:59:05/)]);
    expect(await world.punches()).toHaveLength(1);
  }));

test.each<[string, (app: Scene['phone']['app']) => void]>([
  [
    'in the name of who has signed in meanwhile',
    ({ session: { session } }) => {
      session.loginResponseData = { ...session.loginResponseData!, PersonID: 'another' };
    },
  ],
  ['at the company whose page has opened meanwhile', ({ tenant }) => void tenant.borrowCompanyCode('north')],
])('nobody punches %s', (_, change) =>
  play({ type }, async (scene) => {
    const { time, phone } = scene;
    phone.network.meet = (url) => (url.includes(SUBMIT) ? { kind: 'failed' } : undefined);
    await scan(scene);
    await time.sleep(500);
    change(phone.app);
    await time.sleep(2000);
    // The pattern matches submissions at whichever address as well as whatever goes to the new
    // company. One match is the first try, made before the change; a repeat would be the second.
    expect(phone.network.asked.filter((url) => /sub.*QR|north/i.test(url))).toHaveLength(1);
  }),
);

test('who is asked to punch again and again punches once, though one of the codes was wrong', () =>
  play({ type }, async (scene) => {
    const { time, world, phone, told } = scene;
    phone.network.meet = (url) => (url.includes(SUBMIT) ? { kind: 'failed' } : undefined);
    // Each wait is shorter than the nearly four minutes for which a repeat counts only once, but
    // both together take six. One punch at the end means that this time runs from the latest try.
    for (const minutes of [3, 3]) {
      await scan(scene);
      await time.sleep(minutes * 60_000);
    }
    phone.network.meet = () => undefined;
    // A refused code makes the flow recall the unclear record it had set aside for sending.
    // Without that the last scan would take a new id and could count as a second punch.
    await scan(scene, { ...own, UnitID: 'nowhere' });
    await time.sleep(3000);
    await scan(scene);
    await time.sleep(500);
    expect(told).toEqual(
      [/punch again/, /punch again/, /二维码/, /Punched at 08:59:05/].map(expect.stringMatching),
    );
    expect(await world.punches()).toHaveLength(1);
  }));

test('a repeat that came after the end of the session says nothing about the first try', () =>
  play({ type }, async (scene) => {
    const { time, phone, page, told } = scene;
    phone.network.meet = (url) => (url.includes(SUBMIT) ? { kind: 'broken' } : undefined);
    await scan(scene);
    await time.sleep(5000);
    // This 401 says only that the repeat was turned down. The first try may still have been
    // recorded, so the same warning is due again.
    phone.network.meet = (url) => (url.includes(SUBMIT) ? { status: 401, instead: {} } : undefined);
    await scan(scene);
    await time.sleep(5000);
    expect(told).toEqual([/counts only once/, /counts only once/].map(expect.stringMatching));
    page.close();
  }));

test('whoever has to sign in again before a punch is answered hears that it was cut off', () =>
  play({ type }, async (scene) => {
    const { time, phone, page, told } = scene;
    const { session, resetUser } = phone.app.session;
    phone.network.meet = (url) =>
      url.includes(SUBMIT) ? { there: 2000, status: 401, instead: {} } : undefined;
    await scan(scene);
    await time.sleep(1000);
    const login = session.loginResponseData;
    // Closing the page leaves a punch that is being sent alone. resetUser then makes the flow
    // forget it as the punch at hand, so the late 401 ends without a notice, and the next opening
    // tells of it.
    page.close();
    resetUser();
    await time.sleep(5000);
    session.loginResponseData = login;
    page.open();
    expect(told).toEqual([expect.stringMatching(/of 08:59:05 was cut off/)]);
  }));

test('nobody is told that a repeat counts only once when it no longer does', () =>
  play({ type }, async (scene) => {
    const { time, phone, told } = scene;
    phone.network.meet = (url) => (url.includes(SUBMIT) ? { kind: 'failed' } : undefined);
    await scan(scene);
    // A repeat still counts only once, so there is one notice. Within the next ten seconds the
    // reminder timer runs out and words it anew.
    await time.sleep(230_000);
    expect(told).toEqual([expect.stringMatching(/counts only once/)]);
    await time.sleep(10_000);
    expect(told.slice(1)).toEqual([expect.stringMatching(/if your records don’t show it/)]);
  }));

test.each([
  ['minutes', 600_000, /if your records don’t show it/],
  ['hours', 3 * 3_600_000, /check whether your records show it/],
])('nor when the phone has slept until then, for %s', (_, ms, text) =>
  play({ type }, async (scene) => {
    const { time, phone, page, told } = scene;
    phone.network.meet = (url) => (url.includes(SUBMIT) ? { kind: 'failed' } : undefined);
    await scan(scene);
    await time.sleep(5000);
    // The clock moves on but timers don't run, as in sleep. The reminder can't fire by itself, so
    // resumeFromBack has to renew it, and does so before it returns.
    phone.clockError += ms;
    page.resumeFromBack();
    expect(told).toEqual([/counts only once/, text].map(expect.stringMatching));
  }),
);

test('who goes back to a page below the one that has told of an unclear punch is told there as well', () =>
  play({ type }, async (scene) => {
    const { time, phone, told } = scene;
    const over = phone.app.punch.createCodePunch({ notify: jest.fn() });
    over.open();
    phone.network.meet = (url) => (url.includes(SUBMIT) ? { kind: 'failed' } : undefined);
    await scan({ ...scene, page: over });
    await time.sleep(5000);
    expect(told).toEqual([]);
    // Only the topmost page reminds. Closing it hands over to the page below, which then tells of
    // the punch through its own notify.
    over.close();
    expect(told).toEqual([expect.stringMatching(/counts only once/)]);
  }));

test('who begins a new punch and leaves it is still reminded of the unclear one', () =>
  play({ type }, async (scene) => {
    const { time, phone, page, told } = scene;
    phone.network.meet = (url) => (url.includes(SUBMIT) ? { kind: 'failed' } : undefined);
    await scan(scene);
    await time.sleep(5000);
    page.press();
    // Lets the press get as far as the code step; while the permission is still being checked,
    // cancel does nothing.
    await time.sleep(10);
    page.cancel();
    expect(told).toHaveLength(2);
    page.close();
    const notify = jest.fn();
    phone.page = phone.app.punch.createCodePunch({ notify });
    phone.page.open();
    expect(notify.mock.calls).toEqual([['unclear', expect.stringMatching(/of 08:59:05 was cut off/)]]);
  }));

test('a punch that needs a reason ends where another punch page has opened over its own', () =>
  play({ type }, async (scene) => {
    const { time, phone, told } = scene;
    await scan(scene, readPunchCode(punchCode('D200'))!);
    const notify = jest.fn();
    const over = phone.app.punch.createGpsPunch({ notify });
    // The punch is already being sent, so this opening doesn't end it. Once the answer asks for a
    // reason, its page is covered: it ends with an error, which frees the flow for the press
    // below.
    over.open();
    await time.sleep(1000);
    expect(told).toEqual([expect.stringMatching(/was not recorded/)]);
    over.press();
    await time.sleep(1000);
    expect(notify.mock.calls).toEqual([['success', expect.stringMatching(/Punched at/), undefined]]);
    over.close();
  }));

test('who doesn’t learn how it went and scans again, even after a restart, punches once', () =>
  play({ type }, async (scene) => {
    const { time, world, phone, told } = scene;
    phone.network.meet = (url) => (url.includes(SUBMIT) ? { kind: 'failed' } : undefined);
    await scan(scene);
    await time.sleep(3000);
    expect(told).toEqual([expect.stringMatching(/punch again/)]);

    phone.kill();
    phone.network.meet = () => undefined;
    phone.start();
    const page = phone.app.punch.createCodePunch({ notify: (_, text) => told.push(text) });
    phone.page = page;
    page.open();
    await scan({ ...scene, page });
    await time.sleep(500);
    // Opening the new page has already added a reminder, so only the last text is compared.
    expect(told.at(-1)).toMatch(/Punched at 08:59:05/);
    expect(await world.punches()).toHaveLength(1);

    // The next one counts for itself again.
    await time.sleep(10_500);
    await scan({ ...scene, page });
    await time.sleep(500);
    expect(await world.punches()).toHaveLength(2);
  }));

test.each([
  [0, /cut off. Please punch again/],
  [10, /cut off. Punch again if/],
])('a punch that the end of the app cut off is told of at the start %d minutes later', (minutes, text) =>
  play({ type }, async (scene) => {
    const { time, phone } = scene;
    phone.network.meet = (url) => (url.includes(SUBMIT) ? { kind: 'lost' } : undefined);
    await scan(scene);
    await time.sleep(500);
    phone.kill();
    await time.sleep(minutes * 60_000);

    const toldAtStart = () => {
      phone.start();
      const shown = jest.spyOn(phone.app.message.MessageBarManager, 'showAlert');
      phone.app.punch.PunchService.init();
      return shown.mock.calls.map(([{ message }]) => message);
    };
    expect(toldAtStart()).toEqual([expect.stringMatching(text)]);
    const notify = jest.fn();
    phone.page = phone.app.punch.createCodePunch({ notify });
    phone.page.open();
    expect(notify.mock.calls).toEqual([['unclear', expect.stringMatching(text)]]);
    // Whatever took the page away may have taken it before anybody had read the warning.
    phone.kill();
    expect(toldAtStart()).toEqual([expect.stringMatching(text)]);
    // The punch is now 30 or 40 minutes old and the start is silent about it, while at ten minutes
    // it still spoke.
    await time.sleep(30 * 60_000);
    expect(toldAtStart()).toEqual([]);
  }),
);
