/*
 * Tests punching without the back end: what beginOffline makes of the session and the kept
 * settings, when useReturn starts the app anew, and how punches made by nobody find their owner.
 * Many tests write settings with `keep`, set the session, call beginOffline and look at the
 * result. offline.end() has to follow, because the session and PunchConfig are shared and would
 * otherwise stay changed. Failures come from the `fault` command, and changes of the network from
 * `phone`.
 */
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { LocalStore } from '@/core/db';
import { emit, on } from '@/core/events';
import { OfflineManager } from '@/core/net/offline';
import type { Navigation } from '@/core/routes';
import { type LoginResponse, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { phone } from '@/host/app/index.testing';
import { PunchConfig } from '@/punch/core';
import { command, renderInApp, settle, signIn, withBackEnd } from '@/testing';
import { isShow, showMessage } from '@/ui/overlays/message';
import { beginOffline } from './services/offlineSession';
import { type Pause, useReturn } from './services/useReturn';

withBackEnd();

/**
 * `own` is the person the phone remembers, `other` somebody else who has used it.
 */
const own = '21001';
const other = '21002';
/**
 * Holds just the fields that these tests need; the cast covers the rest of a login.
 */
const person = (UserID: string) => ({ UserID, SessionId: 'token', PersonID: 'p' }) as LoginResponse;

/**
 * Both of the company's switches are on, so that a test can turn off a single one.
 */
const allowed = { isEnablePunchWithoutNetwork: true, isEnablePunchWithoutsystemFault: true };

/** What the phone has kept of the punch settings of `realUserId`, while `own` was remembered. */
function keep(
  realUserId: string,
  punchTypes = ['APP_QR', 'APP_GPS'],
  more: object = {},
  switches: object = allowed,
): void {
  // GPS asks for a face and a photo, and both ways allow field punches. Offline some of this must
  // go and some must stay, which the tests below tell apart.
  const punchConfigs = {
    APP_GPS: { normalCheck: ['FaceRecognition', 'TakePhoto'], isAllowOutWork: true },
    APP_Wifi: { isAllowOutWork: true },
  };
  // The switches are spread last and so can replace what stands before them. A punchTime of 20
  // shows in a result that these settings were used.
  const config = JSON.stringify({ punchTypes, punchConfigs, punchTime: 20, ...switches });
  // `more` is spread last to spoil single columns: { gps_config: '' } takes the GPS devices away,
  // and { config: '{' } leaves JSON that can't be parsed.
  const row = { companyCode: 'sandbox', userId: own, realUserId, config, gps_config: '[{}]', ...more };
  LocalStore.write((tx) => tx.create('OfflinePunchConfigNew', row));
}

/**
 * The punchTime expected where GPS and Wi-Fi are offered without usable settings, as against the
 * 20 that `keep` writes.
 */
const reduced = 15;
// A case names who is there, the settings kept, and the ways and punchTime that must come out.
// Without `by`, nobody is in the session but `own` is remembered; with `other`, that person is
// signed in; with 'nobody', `own` isn't remembered either.
test.each<[string, { by?: 'nobody' | typeof other; kept: Parameters<typeof keep>[] }, string[], number]>([
  ['the remembered person', { kept: [[own]] }, ['APP_GPS'], 20],
  ['nobody by the settings of others', { kept: [[other]] }, ['APP_GPS', 'APP_Wifi'], reduced],
  ['whoever is signed in but not remembered', { by: other, kept: [[own, []], [other]] }, ['APP_GPS'], 20],
  ['somebody unknown', { by: 'nobody', kept: [[own]] }, ['APP_GPS', 'APP_Wifi'], reduced],
  [
    'with settings that can’t be read',
    { kept: [[own, [], { config: '{' }]] },
    ['APP_GPS', 'APP_Wifi'],
    reduced,
  ],
  ['in no way that needs the back end', { kept: [[own, ['APP_QR']]] }, [], 20],
  [
    'in no way without its devices',
    { kept: [[own, ['APP_GPS'], { gps_config: '', wifi_config: '[{}]' }]] },
    [],
    20,
  ],
  [
    'wherever they are, where the company has a rule but no devices',
    { kept: [[own, ['APP_GPS'], { gps_config: '' }]] },
    ['APP_GPS', 'APP_Wifi'],
    reduced,
  ],
])('offline punches: %s', (_, { by, kept }, types, punchTime) => {
  // The last two cases differ in the Wi-Fi devices. Where some are kept, a GPS rule without
  // devices of its own leaves no way to punch; where none of either kind are, both ways open with
  // the reduced punchTime.
  new CompanyHelper().setCompanyCode('sandbox');
  for (const row of kept) keep(...row);
  LocalStore.write((tx) => {
    // Has signed in on this phone before.
    tx.create('User', { user_id: other, name: 'manager' });
    // Of the two users only this one has a password stored.
    if (by !== 'nobody') tx.create('User', { user_id: own, name: 'employee', password: 'sandbox' });
  });
  if (by === other) session.loginResponseData = person(other);
  // Copied after the login is in place, so that the last comparison shows whether end() has put
  // each field of the session back.
  const before = { ...session };
  const offline = beginOffline();
  expect(offline.types).toEqual(types);
  expect(session).toMatchObject({
    isOfflineMode: true,
    loginResponseData: { UserID: by === 'nobody' ? 'unKnown' : (by ?? own) },
    companyResponseData: { punchTime },
  });
  offline.end();
  expect(session).toEqual(before);
});

// isConnected decides which switch counts: false asks for the one about the network, true for the
// one about a system fault. The third case therefore forbids only the switch that doesn't matter
// and still gets APP_GPS.
test.each([
  ['without a network, where that is forbidden', own, 'isEnablePunchWithoutNetwork', false, []],
  ['the same for who has signed out', 'unKnown', 'isEnablePunchWithoutNetwork', false, []],
  [
    'while the back end fails, where only that is allowed',
    own,
    'isEnablePunchWithoutNetwork',
    true,
    ['APP_GPS'],
  ],
  ['while the back end fails, where that is forbidden', own, 'isEnablePunchWithoutsystemFault', true, []],
])('the company’s rule also counts after a restart: %s', (_, who, forbidden, isConnected, types) => {
  new CompanyHelper().setCompanyCode('sandbox');
  // undefined picks the default ways, APP_QR and APP_GPS. Where punching is allowed only the
  // second is left, as a QR code needs the back end.
  keep(own, undefined, {}, { ...allowed, [forbidden]: false });
  session.loginResponseData = who === own ? person(own) : undefined;
  session.netinfo = { isConnected };
  const offline = beginOffline();
  expect(offline.types).toEqual(types);
  offline.end();
  session.netinfo = undefined;
});

test('a face that nobody can check keeps no one from punching, and is checked again afterwards', () => {
  new CompanyHelper().setCompanyCode('sandbox');
  keep(own);
  // Both checks start switched on, so that their "0" and "N" during offline punching can only come
  // from beginOffline.
  const SysParaInfo = { IsUseOTCheckLimit: '1', isPregnancyTimeControl: 'Y' };
  session.loginResponseData = { ...person(own), SysParaInfo };
  const configs = { APP_GPS: { normalCheck: ['FaceRecognition'] } };
  PunchConfig.setPunchTypes(['APP_GPS'], configs);
  const offline = beginOffline();
  // The face check is gone, but a photo still has to be taken.
  expect(PunchConfig.getPunchConfigs()?.APP_GPS?.normalCheck).toEqual(['TakePhoto']);
  expect(session.loginResponseData.SysParaInfo).toEqual({
    IsUseOTCheckLimit: '0',
    isPregnancyTimeControl: 'N',
  });
  offline.end();
  // toBe asks for the very object that was set before, and not for an equal copy.
  expect(PunchConfig.getPunchConfigs()).toBe(configs);
});

test('field punches wait for the back end, unless only the Wi-Fi could tell where they were made', () => {
  new CompanyHelper().setCompanyCode('sandbox');
  keep(own);
  session.loginResponseData = person(own);
  const offline = beginOffline();
  const { APP_GPS, APP_Wifi } = PunchConfig.getPunchConfigs()!;
  // `keep` allows field punches for both ways, so the false for Wi-Fi is the work of beginOffline.
  expect([APP_GPS?.isAllowOutWork, APP_Wifi?.isAllowOutWork]).toEqual([true, false]);
  offline.end();
});

test('nothing is uploaded under a session that has ended', () => {
  // Shaped like a JWT with only its middle filled. exp counts seconds from the start of 1970, so 1
  // has long passed.
  const ended = { ...person(own), SessionId: `.${btoa(JSON.stringify({ exp: 1 }))}.` };
  session.loginResponseData = ended;
  const offline = beginOffline();
  // The person stays known for the punches, while the empty SessionId leaves nothing to upload
  // them under.
  expect(session.loginResponseData).toMatchObject({ UserID: own, SessionId: '' });
  offline.end();
  expect(session.loginResponseData).toBe(ended);
});

test('the button presses itself at a start alone, and once', () => {
  // One round of offline punching: begin, read the setting, note that the quick punch has
  // succeeded, end. The note outlasts the round and so affects the next call.
  const isQuick = () => {
    const offline = beginOffline();
    const { quickAttendance } = session.companyResponseData!;
    new OfflineManager().setOfflineQuickClockSuccessed(true);
    offline.end();
    return quickAttendance;
  };
  session.companyResponseData = { quickAttendance: true };
  new CompanyHelper().setCompanyCode('sandbox');
  keep('unKnown');
  keep(other);
  session.loginResponseData = person(other);
  // Somebody is signed in already, so this isn't a start of the app and the button must not press
  // itself.
  expect(isQuick()).toBe(false);
  // The call above has set this note. Left standing, it would also turn the first answer below
  // into false.
  new OfflineManager().setOfflineQuickClockSuccessed(false);
  session.loginResponseData = undefined;
  // The calls run from left to right: the first finds nobody signed in and no note, gives true and
  // sets the note, which makes the second give false.
  expect([isQuick(), isQuick()]).toEqual([true, false]);
});

test('a login during offline punching stays when that ends', () => {
  const offline = beginOffline();
  session.loginResponseData = person(other);
  // end() may put the earlier login back only while nobody has signed in since, or it would throw
  // the new person out.
  offline.end();
  expect(session.loginResponseData.UserID).toBe(other);
});

/** Tells of a network, and waits until a start that follows has come: half a second and an answer later. */
async function connect(isConnected: boolean): Promise<void> {
  act(() => phone.connect(isConnected));
  await act(() => new Promise((later) => setTimeout(later, 600)));
  await settle();
}

test('the app starts anew when its back end is there again, but not in the middle of a punch', async () => {
  const reset = jest.fn();
  const navigation = { reset } as unknown as Navigation;
  // The pause comes in as a prop, so that rerender can change it while the same hook stays
  // mounted.
  const { rerender, result } = renderHook((pause: Pause) => useReturn(navigation, pause), {
    initialProps: 'none' as Pause,
  });
  // Takes tryNow from the latest render at each call.
  const look = () => act(async () => result.current.tryNow());

  // Connected, as to a Wi-Fi that first wants people to sign in.
  await command('fault', { match: 'cloudDESDate', kind: 'html', status: 200, times: 1 });
  await look();
  await waitFor(() => expect(result.current.isTrying).toBe(false));
  // A page of HTML with status 200 is an answer, but not one of the back end, so it must not start
  // the app.
  expect(reset).not.toHaveBeenCalled();

  rerender('punching');
  await connect(true);
  expect(reset).not.toHaveBeenCalled();
  // Once the punch is over, the start that was held back follows at once, without another word of
  // the network.
  rerender('none');
  expect(reset).toHaveBeenCalledWith({ index: 0, routes: [{ name: 'Launch' }] });
});

// The last two columns say whether a start without addresses comes in between, and how many new
// starts the first word of a network must bring: none after an outage alone, one in the other
// cases.
test.each([
  ['an outage waits for the end of a gap in the network', { kind: 'status', status: 502 }, false, 0],
  ['a lost answer starts anew at the first word of a network', { kind: 'lost' }, false, 1],
  ['an outage, and then a start without addresses, does so too', { kind: 'status', status: 502 }, true, 1],
])('the page that opens after %s', async (_, fault, hasStarted, starts) => {
  session.logSource = 'Login';
  // Does what this test needs of the page that would open: it stores the reason that the event
  // brings.
  const opened = jest.fn((reason: number) => new OfflineManager().setOfflineReason(reason));
  const stopListening = on('SWITCH_OFFLINE_MODULE', opened);
  await command('fault', { match: 'login/login', ...fault, times: 1 });
  await signIn().catch(() => {});
  expect(opened).toHaveBeenCalledWith(2);
  stopListening();
  // Giving the reason a second time stands for the start that the third case speaks of.
  if (hasStarted) new OfflineManager().setOfflineReason(2);

  const reset = jest.fn();
  renderHook(() => useReturn({ reset } as unknown as Navigation, 'none'));
  // Android tells every new listener of the network as soon as the signal changes.
  await connect(true);
  expect(reset).toHaveBeenCalledTimes(starts);
  await connect(false);
  await connect(true);
  // A gap in the network and its end bring one start more in each case: from 0 to 1, or from 1 to
  // 2.
  expect(reset).toHaveBeenCalledTimes(starts + 1);
});

test.each([
  ['leaves the refusal of a punch on show', 'error', true],
  ['takes other messages away', 'success', false],
] as const)('a new start %s, and goes by the answer in place of the phone’s word', async (_, type, stays) => {
  // Both the phone and the session deny a network, yet the back end answers. The start must follow
  // that answer and correct session.netinfo.
  phone.isConnected = false;
  session.netinfo = { isConnected: false };
  showMessage(type, 'Your punch …');
  const reset = jest.fn();
  const { result } = renderHook(() => useReturn({ reset } as unknown as Navigation, 'none'));
  await act(async () => result.current.tryNow());
  await waitFor(() => expect(reset).toHaveBeenCalled());
  expect([session.netinfo, isShow()]).toEqual([{ isConnected: true }, stays]);
  // `phone` is shared with the other tests, so its network is put back.
  phone.isConnected = true;
});

test('whose a punch was is asked for each by itself, and what nobody has claimed stays for the next', async () => {
  const at = (secondsAgo: number) => dayjs().subtract(secondsAgo, 'second').format('YYYY-MM-DD HH:mm:ss');
  // Oldest first and 30 seconds apart, so that the time in a question tells which punch it is
  // about.
  const times = [90, 60, 30].map(at);
  LocalStore.write((tx) => {
    for (const [index, servertime] of times.entries()) {
      const offlinedata = JSON.stringify({
        OfflineAttendanceDataGPSID: `id${index}`,
        MachineID: 'GPS-RIVERSIDE',
      });
      const punch = { cardtype: 'APP_GPS', offlineresult: '0', carddate: servertime.slice(0, 10) };
      tx.create('CardRecord', {
        ...punch,
        user_id: 'unKnown',
        companyCode: 'sandbox',
        servertime,
        offlinedata,
      });
    }
  });
  // The app is rendered before the event goes out, so that something is there to hear it and ask.
  const ask = async (name: string) => {
    await signIn(name);
    const app = await renderInApp(() => null);
    act(() => emit('PUNCHES_UNCLAIMED'));
    return app;
  };
  /** Which of the punches the question is about. */
  const asked = async () => {
    const message = await screen.findByText(/while nobody was signed in/);
    // Gives the places in `times` whose time the message contains: [0] means that it asks about
    // the oldest punch alone.
    return times.flatMap((time, index) => (String(message.props.children).includes(time) ? [index] : []));
  };
  const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));

  await ask('employee');
  expect(await asked()).toEqual([0]);
  await press('Not me');
  expect(await asked()).toEqual([1]);
  await press('It was me');
  expect(await asked()).toEqual([2]);

  // The app is closed amid the questions; then the back key puts the last one off.
  const app = await ask('employee');
  // Only the open question returns: this person has given up punch 0 and claimed punch 1.
  expect(await asked()).toEqual([2]);
  await app.pressBack();
  expect(screen.queryByText(/while nobody was signed in/)).toBeNull();

  await ask('manager');
  // "Not me" counts only for the person who said it, so punch 0 is asked again here. Punch 1 is no
  // longer open, since the employee has claimed it.
  expect(await asked()).toEqual([0]);
  await press('It was me');
  expect(await asked()).toEqual([2]);
  // Claimed punches are uploaded in their own time, so the back end is asked until both are there,
  // each under the name of its claimer. Punch 2 is missing because nobody has claimed it.
  await waitFor(async () => {
    const punches = await command<{ id: string; loginName: string }[]>('punches');
    expect(punches.map(({ id, loginName }) => [id, loginName])).toEqual([
      ['id1', 'employee'],
      ['id0', 'manager'],
    ]);
  });
});
