/** @jest-environment ./scripts/jest.node.js */
import type { Trouble } from './testing/network';
import { play } from './testing/story';
import type { PunchType } from './types';

// With the company's default switched on, APP_GPS beats the last used type. In the third row
// neither is among the allowed types, so the first allowed one opens. FINGER has no title in the
// service, and such a type yields no choice at all.
test.each<[string, boolean, string, PunchType[], PunchType | undefined]>([
  ['the company’s default', true, 'APP_Wifi', ['APP_QR', 'APP_Wifi', 'APP_GPS'], 'APP_GPS'],
  ['the last one used', false, 'APP_Wifi', ['APP_QR', 'APP_Wifi', 'APP_GPS'], 'APP_Wifi'],
  ['the first, when the others are not allowed', true, 'APP_Wifi', ['APP_QR', 'APP_BHT'], 'APP_QR'],
  ['none, when none is known', false, '', ['FINGER' as PunchType], undefined],
])('a punch page opens with %s', (_, byCompany, lastUsed, types, chosen) =>
  play({}, async ({ phone }) => {
    const { db, punch, session } = phone.app;
    session.session.companyResponseData!.verNine = { whetherUserCompanyDefaultPunchType: byCompany };
    db.LocalStore.write((tx) => {
      tx.create('DefaultClockType', { companycode: 'sandbox', clockType: 'APP_GPS' });
      tx.create('LocalClockType', { companycode: 'sandbox', clockType: lastUsed });
      // Another company's row, written last. The service takes the latest row of its own company,
      // so without that filter the second case would open with APP_QR instead of APP_Wifi.
      tx.create('LocalClockType', { companycode: 'north', clockType: 'APP_QR' });
    });
    expect(punch.PunchService.getDefaultPunchType(types)?.type).toBe(chosen);
  }),
);

test('the places where a person may punch stay that person’s', () =>
  play({}, async ({ phone, time }) => {
    const { punch, session, db } = phone.app;
    const here = { longitude: '120.6', latitude: '31.2' };
    const match = () => punch.PunchService.getGPSLocalMatchByServerError(here, '', 1).InRestricted;
    // '0' needs kept places that don't reach here: with none kept, everywhere would count as
    // inside.
    expect(match()).toBe('0');
    const { config } = db.LocalStore.first('OfflinePunchConfigNew')!;
    // The settings are stored as readable JSON, and the session's token must not end up among
    // them.
    expect(config).not.toContain(session.session.loginResponseData!.SessionId);

    // The same phone after another login: places of their own are kept beside the first ones.
    session.session.loginResponseData!.UserID = '21002';
    // Snapshots are looked up by company and user, so the new user has none yet and is inside
    // everywhere. `init` then fetches one, and the answer turns to '0'.
    expect(match()).toBe('1');
    punch.PunchService.init();
    await time.sleep(2000);
    expect(match()).toBe('0');
    session.session.loginResponseData!.UserID = '21001';
    // Still '0', so the second user's snapshot was added without replacing or removing the first
    // one's.
    expect(match()).toBe('0');
  }));

test('the places where a person may punch are looked up again at each login, also without a new start', () =>
  play({}, async ({ phone, time }) => {
    const { punch, session } = phone.app;
    const lookups = () => phone.network.asked.filter((path) => path === 'getOfflinePunchConfig').length;
    const here = { longitude: '120.6', latitude: '31.2' };
    const start = async () => {
      punch.PunchService.init();
      await time.sleep(2000);
    };
    await start();
    // `saveSnapshot` returns early while the stored login is the current one, so another `init` in
    // the same session asks nothing.
    expect(lookups()).toBe(0);

    const place = { machineID: 'new', gpsType: 'GPS_Circle', range: '50', ...here };
    phone.network.meet = (url) =>
      url.includes('getOfflinePunchConfig')
        ? { instead: { result: true, data: { gps_config: [place] } } }
        : undefined;
    // Only the session id changes. That makes it a new login and leads to a new lookup, while the
    // row's key stays the same, so the new places replace the old ones.
    session.session.loginResponseData = { ...session.session.loginResponseData!, SessionId: 'next' };
    await start();
    expect(punch.PunchService.getGPSLocalMatchByServerError(here, '', 1)).toMatchObject({ MachineID: 'new' });
  }));

const PLACES = 'getOfflinePunchConfig';
const fails = { instead: {}, status: 500 };
const place = { machineID: 'new', gpsType: 'GPS_Circle', range: '50', longitude: '120.6', latitude: '31.2' };
const answers = (data: unknown): Trouble => ({ instead: { result: true, data } });

// The number says how many more lookups follow the first. A server failure or a lost request
// leaves the question open, so one more is due. No places, an empty reply, a refusal and a 404 all
// count as answers for this login: nothing more is asked, although places would be available by
// then.
test.each<[string, Trouble, number, string]>([
  ['a failure', fails, 1, 'new'],
  ['a lost one', { kind: 'broken' }, 1, 'new'],
  ['no places', answers({ gps_config: null }), 0, ''],
  ['an empty one', answers(null), 0, ''],
  ['a refusal', { instead: { result: false, errorMsg: 'No' } }, 0, ''],
  ['a missing service', { instead: {}, status: 404 }, 0, ''],
])('the places are asked for until there is an answer: after %s', (_, trouble, again, MachineID) =>
  play({}, async ({ phone, time }) => {
    const { punch, session, db } = phone.app;
    const { askForMissingPlaces, init, getGPSLocalMatchByServerError } = punch.PunchService;
    const lookups = () => phone.network.asked.filter((path) => path === PLACES).length;
    const match = () => getGPSLocalMatchByServerError({ longitude: '120.6', latitude: '31.2' }, '', 1);
    // Without this, the row kept earlier would still give matches and hide whether the new lookup
    // stored anything.
    db.LocalStore.write((tx) => tx.delete(db.LocalStore.all('OfflinePunchConfigNew')));
    session.session.loginResponseData = { ...session.session.loginResponseData!, SessionId: 'next' };
    phone.network.meet = (url) => (url.includes(PLACES) ? trouble : undefined);
    init();
    await time.sleep(2000);
    expect(lookups()).toBe(1);

    phone.network.meet = (url) => (url.includes(PLACES) ? answers({ gps_config: [place] }) : undefined);
    // As with tabs that are mounted twice.
    await Promise.all([askForMissingPlaces(), askForMissingPlaces()]);
    // After a failure, the two calls above share one running request and this third one finds the
    // login answered, which makes two lookups in all. After an answer, all three return without
    // asking.
    await askForMissingPlaces();
    expect(lookups()).toBe(1 + again);
    expect(match().MachineID).toBe(MachineID);
  }),
);

test('who signs in next neither waits for the last one’s places nor gets them', () =>
  play({}, async ({ phone, time }) => {
    const { punch, session } = phone.app;
    const { askForMissingPlaces, getGPSLocalMatchByServerError } = punch.PunchService;
    const signIn = (UserID: string) => {
      // A new object with its own user and session id, as the service tells logins and owners
      // apart by these values.
      session.session.loginResponseData = {
        ...session.session.loginResponseData!,
        UserID,
        SessionId: UserID,
      };
    };
    const match = () => getGPSLocalMatchByServerError({ longitude: '120.6', latitude: '31.2' }, '', 1);
    signIn('21002');
    phone.network.meet = () => ({ ...answers({ gps_config: [place] }), there: 20_000 });
    const last = askForMissingPlaces();
    // Lets the first request leave under 21002. `askForMissingPlaces` awaits before it reads the
    // login, so an immediate change of user would make it ask for 21003.
    await time.sleep(100);
    signIn('21003');
    phone.network.meet = () => answers({ gps_config: [{ ...place, machineID: 'own' }] });
    const asked = Date.now();
    await askForMissingPlaces();
    // A running request is joined only by the same login. Had 21003 joined the slow one of 21002,
    // this would take some 20 seconds.
    expect(Date.now() - asked).toBeLessThan(1000);
    // The late reply has to arrive before the checks. `loadSnapshot` then sees another owner than
    // the one it asked for and drops the reply, so 21003 keeps 'own' and nothing is stored for
    // 21002.
    await last;
    expect(match().MachineID).toBe('own');
    signIn('21002');
    expect(match().MachineID).toBe('');
  }));

test('a company without punch places may forbid offline punches, and allow them again', () =>
  play({ scenario: 'onlineonly' }, async ({ phone, time }) => {
    const { punch, session } = phone.app;
    // The kept row has no need of places to be useful: it holds the company's ban.
    expect(punch.mayPunchOffline(true)).toBe(false);
    phone.network.meet = (url) =>
      url.includes('getOfflinePunchConfig') ? { instead: { result: true, data: {} } } : undefined;
    session.session.loginResponseData = { ...session.session.loginResponseData!, SessionId: 'next' };
    punch.PunchService.init();
    await time.sleep(2000);
    // A reply with neither lists nor a ban deletes the kept row if that has no lists either.
    // Punching offline is then allowed because no settings are left, not because a permission was
    // stored.
    expect(punch.mayPunchOffline(true)).toBe(true);
  }));

test('a phone that starts while the back end fails still knows how its owner may punch', () =>
  play({}, async ({ phone, time }) => {
    phone.kill();
    phone.network.isFailing = true;
    phone.start();
    const { PunchService, PunchConfig } = phone.app.punch;
    // After the restart `PunchConfig` is empty and the request fails, so the ways to punch come
    // from the snapshot in the phone's database.
    await PunchService.getPunchConfig();
    expect(PunchConfig.getPunchTypes()).toEqual(['APP_GPS', 'APP_QR', 'APP_Wifi', 'APP_BHT']);
    expect(PunchConfig.getPunchConfigs()?.APP_GPS?.isAllowOutWork).toBe(true);
    await time.sleep(1000);
  }));

test('where the company grants it person by person, people see their punches if the back end says so', () =>
  play({ company: 'north' }, async ({ phone, time }) => {
    const { PunchConfig, PunchService } = phone.app.punch;
    expect(PunchConfig.getClockHistoryPermission()).toBe(true);
    phone.network.meet = (url) =>
      url.includes('checkAuthority') ? { instead: { result: true, data: [] } } : undefined;
    PunchService.init();
    await time.sleep(2000);
    // The permission starts as true and is lost only by an answer that doesn't grant it, as the
    // empty list here. A failed check would leave it true.
    expect(PunchConfig.getClockHistoryPermission()).toBe(false);
  }));

const CONFIG = 'getAttendancePunchConfig';
const withPhoto = { punchType: ['APP_GPS'], punchConfigs: { APP_GPS: { normalCheck: ['TakePhoto'] } } };

test.each<[string, string, Trouble, boolean]>([
  ['the back end fails', '3', { instead: {}, status: 500 }, true],
  ['it refuses for once', '2', { instead: { result: false, errorMsg: 'Busy' } }, true],
  ['the phone has no network', '2', { kind: 'broken' }, false],
  ['its answer is empty', '3', { instead: { result: true, data: null } }, true],
  ['an older one’s answer is empty', '2', { instead: { result: true, data: null } }, true],
])(
  'known ways to punch, and the photo that they demand, stay while %s',
  (_, generation, trouble, isConnected) =>
    play({}, async ({ phone }) => {
      const { punch, session } = phone.app;
      // The company's settings list two types and know nothing of a photo, so falling back on them
      // would show up in both checks below.
      const older = { businessSystemVersion: generation, attendance: ['APP_GPS', 'APP_QR'] };
      Object.assign(session.session.companyResponseData!, older);
      phone.network.meet = (url) =>
        url.includes(CONFIG) ? { instead: { result: true, data: withPhoto } } : undefined;
      // The first answer is remembered as the source of the current types. That keeps later
      // trouble from handing the decision back to the company's settings.
      await punch.PunchService.getPunchConfig();
      phone.network.meet = (url) => (url.includes(CONFIG) ? trouble : undefined);
      session.session.netinfo = { isConnected };
      // With types already known, a failed request rejects but leaves them in place, while an
      // empty answer simply resolves. Both are fine here.
      await punch.PunchService.getPunchConfig().catch(() => {});
      expect(punch.PunchConfig.getPunchTypes()).toEqual(['APP_GPS']);
      expect(punch.PunchConfig.getPunchConfigs()?.APP_GPS?.normalCheck).toEqual(['TakePhoto']);
    }),
);

test('where only the company tells how people may punch, its changes count', () =>
  play({}, async ({ phone }) => {
    const { punch, session } = phone.app;
    const company = Object.assign(session.session.companyResponseData!, { businessSystemVersion: '2' });
    phone.network.meet = (url) => (url.includes(CONFIG) ? { instead: {}, status: 404 } : undefined);
    // Starts with no known types, so that the first round has to take them from the company.
    punch.PunchConfig.setPunchTypes(undefined, undefined);
    // Types taken from the company aren't remembered as an answer. In the second round the 404
    // therefore leads back to the company's settings, and APP_GPS is added instead of the old list
    // being kept.
    for (const attendance of [['APP_QR'], ['APP_GPS', 'APP_QR']]) {
      company.attendance = attendance;
      await punch.PunchService.getPunchConfig();
      expect(punch.PunchConfig.getPunchTypes()).toEqual(attendance);
    }
  }));

test('the next person need not wait for an answer about the last one', () =>
  play({}, async ({ phone }) => {
    const { punch, session, config } = phone.app;
    const person = session.session.loginResponseData!;
    phone.network.meet = () => ({ back: 25_000 });
    void punch.PunchService.getPunchConfig();
    phone.network.meet = () => undefined;
    // Signing out drops the running request, so the next call starts its own. Joining the old one
    // would mean waiting for its 25 seconds.
    session.resetUser();
    session.session.loginResponseData = person;
    config.AppConfig.sessionId = person.SessionId;
    const asked = Date.now();
    await punch.PunchService.getPunchConfig();
    expect(punch.PunchConfig.getPunchTypes()).toContain('APP_GPS');
    expect(Date.now() - asked).toBeLessThan(1000);
  }));
