/*
 * Drives the punch pages through the texts and buttons that a person meets, against a test back
 * end that command steers: fault makes matching requests fail, wait or answer differently, and
 * punches lists what has arrived. A typical test signs in, changes the session before the page is
 * drawn, presses, and then checks the page, the list or both. Time moves by replacing
 * phoneClock.now, and the return to the app is played by the ENTER_FOREGROUND event. The session
 * and the phone, camera and wifi objects are shared between tests.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { LocalStore } from '@/core/db';
import { emit, on } from '@/core/events';
import { RequestError } from '@/core/net';
import { OfflineManager } from '@/core/net/offline';
import * as pauses from '@/core/pauses';
import { session } from '@/core/session';
import { useLocationService } from '@/core/useLocationService';
import { phone as camera } from '@/host/camera/index.testing';
import { phone } from '@/host/location/index.testing';
import { phone as wifi } from '@/host/wifi/index.testing';
import { punchOfflineIfCutOff } from '@/login';
import { PunchConfig, PunchService, phoneClock } from '@/punch/core';
import { command, type RenderedApp, renderScreen, setClock, signIn, withBackEnd } from '@/testing';
import { beginPunch, newPunchId, punchWasTold } from '../core/attempt/punchId';
import { wallTime } from '../core/time/clock';
import { ServerClockText } from './components/ServerClockText';
import { typeRows } from './screens/ClockTypeLists';
import { usePunchTypes } from './services/usePunchTypes';

withBackEnd();

/**
 * A test that renders a page without open has to set this itself before it asks for the top page.
 */
let app: RenderedApp;

const SUBMIT = 'SubmitEmployeeAttendanceDataByMAP';
/**
 * Fifteen hours in milliseconds; the event that reports the time away gets it divided by 1000, as
 * 54,000.
 */
const NIGHT = 15 * 3_600_000;
async function open(
  lng = 120.5468,
  lat = 31.2815,
  before = () => {},
  shown = 'Location punch',
): Promise<void> {
  // The order counts: the place is set before the page looks for it, and before() runs when the
  // session exists but the page has not yet read it.
  phone.place(lng, lat, 'Riverside Road');
  await signIn();
  before();
  app = await renderScreen('ClockNew', undefined, { stubs: 'others' });
  await screen.findByText(shown);
}

/**
 * Waits for the button to be enabled as well as present, so a test that gets past this knows that
 * the page is ready for a press.
 */
const button = (name: string) =>
  waitFor(() => {
    const found = screen.getByRole('button', { name });
    expect(found).toBeEnabled();
    return found;
  });
const press = async (name: string) => {
  const found = await button(name);
  await act(async () => fireEvent.press(found));
};
/**
 * Looked up at each call, because a form that is opened again has a new field.
 */
const remark = () => screen.getByPlaceholderText('Enter a description');
/** The page goes on meanwhile. */
const told = <T,>(name: string, body?: object) => act(() => command<T>(name, body));
/**
 * Counts what the back end has received, whatever the page says; that is how a punch sent twice,
 * or not at all, is noticed.
 */
const punches = () => told<{ remark: string }[]>('punches');

/**
 * Kept before any test replaces it. A replacement has to build on this one, as in now() + 61_000:
 * calling phoneClock.now from within itself would never end.
 */
const now = phoneClock.now;
// clearAllMocks forgets calls but leaves replaced behaviour in place, so a test that spies with an
// answer of its own has to restore it.
afterEach(() => {
  phoneClock.now = now;
  jest.useRealTimers();
  jest.clearAllMocks();
});

test('nobody takes a refused punch for one, and the next press starts afresh', async () => {
  await open();
  // Only one request is refused. A second press would therefore get through, which is what makes
  // an unwanted automatic one visible below.
  await told('fault', { match: SUBMIT, kind: 'refuse', text: 'Not today.', times: 1 });
  await button('Punch');
  // From now on the button would press itself.
  session.companyResponseData!.quickAttendance = true;
  await press('Punch');
  await screen.findByText('You have not punched');
  await button('Punch');
  // Time for the button to press itself, had the refusal not stopped it.
  await act(() => new Promise((done) => setTimeout(done, 400)));
  expect(screen.getByText('You have not punched')).toBeTruthy();
  expect(screen.queryByText('Punched')).toBeNull();
  expect(screen.getByText('No punches yet today')).toBeTruthy();

  await press('Punch');
  await screen.findByText('Punched');
  expect(screen.queryByText('You have not punched')).toBeNull();
  await screen.findByText('Punches today: 1');
});

test('a back end that can’t tell how people may punch is not taken for a company that forbids it', async () => {
  // Set before the page opens, since it asks at its start. The fault is used up by one request, so
  // the enabled button at the end shows that the page has asked again without help.
  await command('fault', { match: 'getAttendancePunchConfig', kind: 'status', status: 500, times: 1 });
  await open(undefined, undefined, undefined, 'We can’t reach the server');
  await button('Punch');
});

test('whoever stands at the page need not wait for its next try', async () => {
  // With so long a pause the page's own next try can't come within the test, and only the button
  // can bring the answer.
  const pause = jest.spyOn(pauses, 'pauseAfter').mockReturnValue(60_000);
  await command('fault', { match: 'getAttendancePunchConfig', kind: 'status', status: 500 });
  await open(undefined, undefined, undefined, 'We can’t reach the server');
  await press('Try again');
  // The fault has no limit yet, so the first press fails too, and the button has to be offered
  // again.
  await button('Try again');
  await told('fault', { match: 'getAttendancePunchConfig', times: 0 });
  await press('Try again');
  await button('Punch');
  pause.mockRestore();
});

test('while nobody can tell how people may punch, the question comes ever more rarely, save for who comes back', async () => {
  jest.useFakeTimers();
  const ask = jest.spyOn(PunchService, 'getPunchConfig').mockRejectedValue(new RequestError());
  const { unmount } = renderHook(usePunchTypes);
  // Counts the questions of one stretch only, since it clears the earlier calls first.
  const asked = async (seconds: number) => {
    ask.mockClear();
    // A screen is only drawn between two steps.
    for (let second = 0; second < seconds; second++) await act(() => jest.advanceTimersByTimeAsync(1000));
    return ask.mock.calls.length;
  };
  expect(await asked(20)).toBeGreaterThan(1);
  // Lets the pauses grow before the long count begins.
  await asked(60);
  const calls = await asked(600);
  // Between 9 and 21 calls in 600 seconds means one in about 29 to 67 seconds on average. The
  // lower bound shows that the page hasn't given up.
  expect(calls).toBeGreaterThan(8);
  expect(calls).toBeLessThan(22);
  ask.mockClear();
  // No time passes here, so the one call comes from the event and not from a timer.
  await act(async () => emit('ENTER_FOREGROUND', 0));
  expect(ask).toHaveBeenCalledTimes(1);
  unmount();
  ask.mockRestore();
});

test('a punch page that finds no network makes way for offline punching', async () => {
  // The page may only make way where offline punching is allowed; the spy says that it is,
  // whatever the stored rules are.
  jest.spyOn(OfflineManager.prototype, 'canOfflineWithNetWorkError').mockReturnValue(true);
  const leave = jest.fn();
  const stopListening = on('SWITCH_OFFLINE_MODULE', leave);
  await command('fault', { match: 'MatchOptimalLocationInfo', kind: 'status', status: 404 });
  await open(undefined, undefined, () => {
    session.netinfo = { isConnected: false };
  });
  await waitFor(() => expect(leave).toHaveBeenCalledWith(1));
  // The listener, the session and the spied prototype outlive this test, so they are put back
  // here.
  stopListening();
  session.netinfo = undefined;
  jest.restoreAllMocks();
});

test('a remark is written to its end before a lost network makes way for offline punching', async () => {
  // Away from the default coordinates the page offers a field punch, which asks for a remark.
  await open(120.6, 31.2);
  await press('Field punch');
  fireEvent.changeText(remark(), 'Market stall');
  jest.spyOn(OfflineManager.prototype, 'canOfflineWithNetWorkError').mockReturnValue(true);
  const leave = jest.fn();
  const stopListening = on('SWITCH_OFFLINE_MODULE', leave);
  session.netinfo = { isConnected: false };
  // The wish to go offline comes from outside the page while the form is open. The 700 ms after it
  // are room for a switch that must not happen.
  punchOfflineIfCutOff();
  await act(() => new Promise((done) => setTimeout(done, 700)));
  expect(leave).not.toHaveBeenCalled();

  // Once the form is closed, the failing search for the place is what leads to the switch.
  await told('fault', { match: 'MatchOptimalLocationInfo', kind: 'status', status: 404 });
  await press('Cancel');
  await waitFor(() => expect(leave).toHaveBeenCalledWith(1));
  stopListening();
  session.netinfo = undefined;
  jest.restoreAllMocks();
});

test('who may not punch now reads why, for as long as that is so', async () => {
  const text = 'You have worked enough this week.';
  // Without times the refusal holds until it is lifted, so the button stays disabled for as long
  // as the test needs.
  await command('fault', { match: 'CheckOTLimitPunch', kind: 'refuse', text });
  await open(undefined, undefined, () => {
    session.loginResponseData!.SysParaInfo = { IsUseOTCheckLimit: '1' };
  });
  await screen.findByText('You have not punched');
  expect(screen.getByRole('button', { name: 'Punch' })).toBeDisabled();
  await told('fault', { match: 'CheckOTLimitPunch', times: 0 });
  // The event makes the page ask again, this time without the fault.
  await act(async () => emit('ENTER_FOREGROUND', 0));
  await button('Punch');
  expect(screen.queryByText('You have not punched')).toBeNull();
  // Nor is it the reason when there is another one.
  await act(async () => phone.switchGPS(false));
  await press('Turn on');
  expect(screen.queryByText('You have not punched')).toBeNull();
  await screen.findByText('Turn on location');
  phone.switchGPS(true);
});

test.each([
  ['ClockNew', 1],
  ['LocationClock', 0],
] as const)(
  '%s left open overnight shows the new day’s shift, also after %i failures',
  async (name, times) => {
    setClock(new Date(2026, 4, 4, 23, 50));
    // Here fault doesn't break anything: with status 200 and a body of its own it decides which
    // shift the back end reports.
    const plan = (shiftName: string) => {
      const shift = { shiftName, hours: 8, startTime: '09:00', endTime: '18:00' };
      const text = JSON.stringify({ result: true, data: [shift] });
      return told('fault', { match: 'GetBasedSchedulingByUnit', kind: 'status', status: 200, text });
    };
    await signIn();
    await plan('Late shift');
    await renderScreen(name, undefined, { stubs: 'others' });
    await screen.findByText('Late shift');
    // The failure uses another match text than the plan, so both can be set for the same request.
    // With times at 1 the new shift has to arrive after a failed try, with 0 at once.
    await told('fault', { match: 'Schedule/GetBased', kind: 'status', status: 503, times });
    await plan('Early shift');
    setClock(new Date(2026, 4, 5, 0, 5));
    // From 23:50 to 00:05 are 15 minutes, the 900 seconds given here.
    await act(async () => emit('ENTER_FOREGROUND', 900));
    // Checked before the new shift is awaited: yesterday's has to go even while nothing can
    // replace it yet.
    expect(screen.queryByText('Late shift')).toBeNull();
    await screen.findByText('Early shift');
  },
);

test('who leaves while a punch is on its way is asked, and punches all the same', async () => {
  await open();
  // Keeps the punch on its way long enough to press Back meanwhile.
  await told('fault', { match: SUBMIT, kind: 'slow', ms: 1500, times: 1 });
  await press('Punch');
  await screen.findByText('Sending…');
  await press('Back');
  // The page is still on top, because Back has brought up a question first.
  expect(app.top().name).toBe('ClockNew');
  await press('Yes');
  expect(app.routes()).toEqual(['Opener']);
  // With the page gone, the punch has to arrive without anything on screen that waits for it.
  screen.unmount();
  await waitFor(async () => expect(await punches()).toHaveLength(1));
});

test.each([
  ['ClockNew', 'Enter a description'],
  ['LocationClock', 'Please write a short reason'],
] as const)('a remark that took too long to write is there for the next try, on %s', async (page, hint) => {
  phone.place(120.6, 31.2, 'Riverside Road');
  await signIn();
  app = await renderScreen(page, undefined, { stubs: 'others' });
  // Hides the outer remark, as the two pages have different hints in their fields.
  const remark = () => screen.getByPlaceholderText(hint);
  await press('Field punch');
  fireEvent.changeText(remark(), ' Market stall ');
  // The clock jumps by just over a minute while the form is open. It stays ahead, so the second
  // form starts after the jump and isn't late.
  phoneClock.now = () => now() + 61_000;
  await press('Submit');
  await screen.findByText(/^That took too long/);
  await press('OK');
  await press('Field punch');
  // The draft comes back with its outer spaces; they are dropped only in what is sent, as the last
  // check shows.
  expect(remark().props.value).toBe(' Market stall ');
  await press('Submit');
  await screen.findByText('Punched');
  expect(await punches()).toEqual([expect.objectContaining({ remark: 'Market stall' })]);
});

test.each([
  ['ClockNew', 'Enter a description'],
  ['LocationClock', 'Please write a short reason'],
] as const)('a remark isn’t sent shortened before that was said, on %s', async (page, hint) => {
  phone.place(120.6, 31.2, 'Riverside Road');
  await signIn();
  app = await renderScreen(page, undefined, { stubs: 'others' });
  await press('Field punch');
  const remark = screen.getByPlaceholderText(hint);
  fireEvent(remark, 'focus');
  fireEvent.changeText(remark, 'x'.repeat(190));
  // Goes from 190 to 210 characters in one change, as pasting would, and ends up with a text that
  // is cut.
  fireEvent.changeText(remark, 'x'.repeat(210));
  await press('Submit');
  await screen.findByText(/left out/);
  // The first press only tells about the cut. It takes a second one to send.
  expect(await punches()).toEqual([]);
  await press('Submit');
  await screen.findByText('Punched');
});

test('a field punch takes along its photo, and then its reason', async () => {
  await command('reset', { scenario: 'photo' });
  await open(120.6, 31.2);
  // The first press meets a camera that isn't allowed and ends in an explanation; after the
  // permission the same button leads to the camera.
  camera.cameraAllowed = false;
  await press('Field punch');
  await screen.findByText('Allow the camera');
  await press('Got it');
  camera.cameraAllowed = true;
  await press('Field punch');
  await waitFor(() => expect(app.top().name).toBe('ClockCamera'));
  // Plays the camera by calling the page's callback. Twelve base64 characters, two of them
  // padding, make 3 × 3 − 2 = 7 bytes, the imageBytes expected at the end.
  await act(async () => app.top<'ClockCamera'>().params!.pictureCallback('cGljdHVyZQ=='));
  await app.goBack();
  fireEvent.changeText(remark(), 'Market stall');
  await press('Submit');
  await screen.findByText('Punched');
  await waitFor(async () =>
    expect(await punches()).toMatchObject([{ remark: 'Market stall', imageBytes: 7 }]),
  );
});

test('the code of another department leads to the page for the reason', async () => {
  phone.place(120.5468, 31.2815, 'Riverside Road');
  await signIn('employee', 'codes');
  app = await renderScreen('ClockNew', undefined, { stubs: 'others' });
  await press('Punch');
  await waitFor(() => expect(app.top().name).toBe('ClockScanQR'));
  // Taken from the scanner's page while that is still on top; after going back, its parameters are
  // out of reach.
  const { codeCallback } = app.top<'ClockScanQR'>().params!;
  // The scanner closes at once: a quick answer must not come between.
  act(() => void codeCallback({ UnitID: 'D200', punchDateTime: '2026-05-01 00:00:00' }));
  await app.goBack();
  await waitFor(() => expect(app.top().name).toBe('ClockReason'));
  await act(async () => app.top<'ClockReason'>().params!.reasonCallback('Helping out'));
  await app.goBack();
  await waitFor(async () => expect(await punches()).toMatchObject([{ remark: 'Helping out' }]));
});

test('whoever punches with another phone than the one on record can put it on record', async () => {
  // Comes before open, so that the sign-in already happens in this scenario.
  await command('reset', { scenario: 'otherphones' });
  await open();
  await press('Punch');
  await screen.findByText('Is this a new phone?');
  await press('Confirm');
  expect(app.top().name).toBe('DeviceChangeView');
});

test('the clock on the punch button goes on by itself', () => {
  // Starting on a full second, the first wait is 1000 ms, so 3000 ms bring three ticks. getByText
  // throws if the text isn't there, so it is the check itself.
  jest.useFakeTimers({ now: Date.UTC(2026, 4, 4, 9) });
  render(<ServerClockText read={() => wallTime(phoneClock.now())} />);
  act(() => jest.advanceTimersByTime(3000));
  screen.getByText('09:00:03');
});

test('an open page keeps its way to punch when the company changes them, and offers the new ones', async () => {
  await open();
  await button('Punch');
  // The new list leaves out the way that the open page uses, yet the page keeps it and can still
  // punch with it.
  act(() => PunchConfig.setPunchTypes(['APP_QR', 'APP_Wifi'], {}));
  await act(async () => emit('ENTER_FOREGROUND', 0));
  await press('Choose how to punch');
  expect(app.top<'ClockTypeLists'>().params!.punchTypes).toEqual(['APP_QR', 'APP_Wifi']);
  await app.goBack();
  await screen.findByText('Location punch');
  await press('Punch');
  await screen.findByText('Punched');
});

test('where the company wants it the button presses itself, once', async () => {
  await open(undefined, undefined, () => {
    session.companyResponseData!.quickAttendance = true;
    // A short time for the notice of success, so that the button is soon back and could press
    // itself again.
    session.companyResponseData!.punchTime = 0.5;
  });
  await screen.findByText('Punched');
  await button('Punch');
  await act(() => new Promise((done) => setTimeout(done, 400)));
  expect(await punches()).toHaveLength(1);

  // Nor does it for whoever looks at another way to punch then.
  wifi.connect({ name: 'Marigold Staff', BSSID: '3C:84:6A:10:22:01' });
  await press('Choose how to punch');
  const { callback } = app.top<'ClockTypeLists'>().params!;
  // Choosing a row is played by calling the list's callback with a row as typeRows makes it.
  await act(async () => callback(typeRows(['APP_Wifi'])[0]!));
  await app.goBack();
  await screen.findByText('Wi-Fi punch');
  await button('Punch');
  await act(() => new Promise((done) => setTimeout(done, 700)));
  expect(await punches()).toHaveLength(1);
});

test('a page that could not punch finds its place after another one has punched over it, and presses nothing', async () => {
  // Without a place the first page can't punch, so its automatic press is still open when the
  // second page comes over it.
  phone.switchGPS(false);
  await open(undefined, undefined, () => {
    session.companyResponseData!.quickAttendance = true;
    session.companyResponseData!.punchTime = 0.5;
  });
  await button('Turn on');
  await app.open('ClockNew', { shouldBackHome: false });
  await act(async () => phone.switchGPS(true));
  await waitFor(async () => expect(await punches()).toHaveLength(1));
  await app.goBack();
  // Reports the place again, now that the first page is back on top. It becomes ready, but the
  // punch made above it has used up the automatic press.
  await act(async () => phone.switchGPS(true));
  await button('Punch');
  await act(() => new Promise((done) => setTimeout(done, 700)));
  expect(await punches()).toHaveLength(1);
});

test('the phone goes on looking for its place until the last page that wants it has closed', async () => {
  await open();
  const window = renderHook(useLocationService);
  window.unmount();
  expect(phone.isStarted).toBe(true);
  // Starts before the page closes, so that the users go from two to one to none, and the search
  // may stop only at the end.
  const other = renderHook(useLocationService);
  await app.goBack();
  expect(phone.isStarted).toBe(true);
  other.unmount();
  expect(phone.isStarted).toBe(false);
});

test('whoever was barred from punching can by and by, but the button only presses itself if somebody is there', async () => {
  await command('fault', { match: 'CheckOTLimitPunch', kind: 'refuse', text: 'Too early.' });
  await open(undefined, undefined, () => {
    session.loginResponseData!.SysParaInfo = { IsUseOTCheckLimit: '1' };
    session.companyResponseData!.quickAttendance = true;
    session.companyResponseData!.verSix = { attendanceTermOfValidity: 1 };
  });
  await screen.findByText('You have not punched');
  // The bar is lifted while nobody has shown to be there: the button becomes enabled but waits.
  // The event below stands for somebody who comes back, and then it presses.
  await told('fault', { match: 'CheckOTLimitPunch', times: 0 });
  await button('Punch');
  await act(() => new Promise((done) => setTimeout(done, 400)));
  expect(await punches()).toEqual([]);
  await act(async () => emit('ENTER_FOREGROUND', 0));
  await waitFor(async () => expect(await punches()).toHaveLength(1));
});

test.each([
  ['is slow', { kind: 'slow', ms: 2000 }],
  ['fails', { kind: 'status', status: 500 }],
])('nobody reads that there were no punches today while their list %s', async (_, fault) => {
  await command('fault', { match: 'queryCardData', ...fault });
  await open();
  // An enabled button shows that the page is ready while the list is not, which gives the check
  // below its meaning.
  await button('Punch');
  expect(screen.queryByText('No punches yet today')).toBeNull();
  await told('fault', { match: 'queryCardData', times: 0 });
  // Makes the page ask for its list again; only a real answer without punches may be told as none.
  await act(async () => emit('refreshCount'));
  await screen.findByText('No punches yet today');
});

test('the button doesn’t press itself after a press by hand, nor while a punch is unclear', async () => {
  const rest = () => act(() => new Promise((done) => setTimeout(done, 700)));
  phone.place(120.5468, 31.2815, 'Riverside Road');
  await signIn('employee', 'tamsel');
  session.companyResponseData!.punchTime = 0.5;
  await renderScreen('ClockNew', undefined, { stubs: 'others' });
  await press('Punch');
  // A busy machine may miss the half second for which the page says so.
  await waitFor(async () => expect(await punches()).toHaveLength(1));
  // Switched on only after the press by hand, so the first punch can't be an automatic one.
  session.companyResponseData!.quickAttendance = true;
  await button('Punch');
  await rest();
  expect(await punches()).toHaveLength(1);

  // The back end records this punch but its answer doesn't arrive. That is why the list holds two
  // while the page calls the second unclear.
  await told('fault', { match: SUBMIT, kind: 'lost', times: 1 });
  await press('Punch');
  await screen.findByText(/was cut off/);
  // Opens the page anew, because the warning and the ban on automatic presses have to outlast it.
  screen.unmount();
  await renderScreen('ClockNew', undefined, { stubs: 'others' });
  await button('Punch');
  await rest();
  await screen.findByText(/was cut off/);
  expect(await punches()).toHaveLength(2);
  // Nor on a page that was left open, when the phone is unlocked the next morning. Other news may have come meanwhile.
  session.loginResponseData!.SysParaInfo = { IsUseOTCheckLimit: '1' };
  await told('fault', { match: 'CheckOTLimitPunch', kind: 'refuse', text: 'Enough for today.', times: 1 });
  await act(async () => emit('ENTER_FOREGROUND', 0));
  await screen.findByText('Enough for today.');
  phoneClock.now = () => now() + NIGHT;
  await act(async () => emit('ENTER_FOREGROUND', NIGHT / 1000));
  await button('Punch');
  await rest();
  expect(await punches()).toHaveLength(2);
});

/**
 * Leaves an unclear punch of the evening before, without sending one: the list of punches stays
 * empty, so whatever a test finds there was made by its own page.
 */
async function signInAfterCutOff(company: string) {
  phone.place(120.5468, 31.2815, 'Riverside Road');
  await signIn('employee', company);
  session.companyResponseData!.quickAttendance = true;
  const id = newPunchId();
  // Set back only while the punch begins, so that its start lies fifteen hours before the sign-in.
  phoneClock.now = () => now() - NIGHT;
  beginPunch(id, { date: '2026-05-04', time: '17:30:00' }, false);
  // The phone had stopped the app until now.
  phoneClock.now = now;
  punchWasTold(id, true);
}

test('on the morning after a punch that was cut off the button presses itself, and the warning stays', async () => {
  await signInAfterCutOff('tamsel');
  session.companyResponseData!.punchTime = 0.5;
  // Whoever punched again now would punch twice.
  const isWarned = () =>
    screen.findByText(/17:30:00 was cut off. Please check whether your records show it.$/);
  await renderScreen('ClockNew', undefined, { stubs: 'others' });
  await screen.findByText('Punched');
  await isWarned();
  // It would be read of the punch that was just made, also once the page offers the next one.
  expect(screen.queryByText('Your punch may not have got through')).toBeNull();
  await waitFor(() => expect(screen.queryByText('Punched')).toBeNull());
  await isWarned();
  expect(screen.queryByText('Your punch may not have got through')).toBeNull();
  expect(await punches()).toHaveLength(1);
  await press('Punch');
  await waitFor(async () => expect(await punches()).toHaveLength(2));
  await isWarned();

  // Without automatic presses the page that opens next stays at rest, and one can see that the
  // warning isn't repeated there.
  session.companyResponseData!.quickAttendance = false;
  screen.unmount();
  await renderScreen('ClockNew', undefined, { stubs: 'others' });
  await button('Punch');
  expect(screen.queryByText(/was cut off/)).toBeNull();
});

test('on that morning the scanner opens by itself, with the warning behind it', async () => {
  await signInAfterCutOff('codes');
  app = await renderScreen('ScanQrCheckIn', undefined, { stubs: 'others' });
  // Nothing has been pressed, so the page itself has opened the scanner.
  await waitFor(() => expect(app.top().name).toBe('ClockScanQR'));
  await app.goBack();
  await screen.findByText(/17:30:00 was cut off/);
});

test('on that morning the button doesn’t press itself once a punch on a page above is unclear as well', async () => {
  await signInAfterCutOff('tamsel');
  phone.switchGPS(false);
  app = await renderScreen('ClockNew', undefined, { stubs: 'others' });
  await button('Turn on');
  // The answer comes late and as a failure, which leaves time to go back to the first page while
  // the punch is still being sent.
  await told('fault', { match: SUBMIT, kind: 'late', ms: 1000, status: 502, times: 1 });
  await app.open('ClockNew', { shouldBackHome: false });
  await act(async () => phone.switchGPS(true));
  await screen.findByText('Sending…');
  await app.goBack();
  // That of today is told without a date.
  await screen.findByText(/punch of \d\d:/);
  await act(async () => emit('ENTER_FOREGROUND', 0));
  await button('Punch');
  await act(() => new Promise((done) => setTimeout(done, 700)));
  expect(screen.queryByText(/Punch again\?/)).toBeNull();
});

test('what is said of an unclear punch changes with its time, whatever the search has come to', async () => {
  await open(undefined, undefined, () => {
    const realUserId = session.loginResponseData!.UserID;
    // The company forbids offline punches.
    const rule = { companyCode: 'sandbox', realUserId, config: '{}' };
    LocalStore.write((tx) => tx.create('OfflinePunchConfigNew', rule));
  });
  await told('fault', { match: SUBMIT, kind: 'lost', times: 2 });
  await press('Punch');
  await screen.findByText(/counts only once/);
  // The search for the place now ends with a message of its own, so the change of wording further
  // down can't depend on a search that succeeds.
  await told('fault', { match: 'MatchOptimalLocationInfo', kind: 'refuse', text: 'Not now.' });
  await act(async () => emit('ENTER_FOREGROUND', 0));
  await screen.findByText('Not now.');
  // Five minutes on, a repeat is no longer said to count once, and the text sends people to their
  // records instead.
  phoneClock.now = () => now() + 300_000;
  await act(async () => emit('ENTER_FOREGROUND', 0));
  await screen.findByText(/if your records don’t show it/);
  expect(screen.queryByText(/counts only once/)).toBeNull();
});

test('a punch by code that is unclear is not followed by another before the warning is read', async () => {
  phone.place(120.5468, 31.2815, 'Riverside Road');
  await signIn('employee', 'codes');
  await told('fault', { match: 'submitEmployeeAttendanceDataByQR', kind: 'lost', times: 1 });
  app = await renderScreen('ScanQrCheckIn', undefined, { stubs: 'others' });
  await waitFor(() => expect(app.top().name).toBe('ClockScanQR'));
  // Plays a scan that succeeds; its answer is lost, but the punch arrives.
  await act(async () =>
    (app.top().params as { codeCallback: (code: object) => void }).codeCallback({
      UnitID: 'D100',
      punchDateTime: '2026-05-01 00:00:00',
    }),
  );
  await waitFor(async () => expect(await punches()).toHaveLength(1));
  screen.unmount();
  app = await renderScreen('ScanQrCheckIn', undefined, { stubs: 'others' });
  await screen.findByText(/was cut off/);
  // Time for the scanner to open by itself, as it did at the first visit; the page with the
  // warning has to stay on top.
  await act(() => new Promise((done) => setTimeout(done, 500)));
  expect(app.top().name).toBe('ScanQrCheckIn');
});

// A star marks the selected row. Without a current way the location punch is selected if it is
// offered, and otherwise none, as the second case shows; there the unknown SMOKE is dropped as
// well.
test.each([
  [['APP_GPS', 'APP_QR'], undefined, ['*Location punch', 'QR code punch']],
  [['SMOKE', 'APP_QR'], undefined, ['QR code punch']],
  [['APP_QR', 'APP_Wifi'], 'APP_Wifi', ['QR code punch', '*Wi-Fi punch']],
])('the ways to punch are those that the app knows: %j, %s', (types, current, rows) => {
  expect(typeRows(types, current).map(({ title, selected }) => (selected ? `*${title}` : title))).toEqual(
    rows,
  );
});

test('whoever asked for a reason hears of it, or that there is none', async () => {
  // Both mocks serve the two halves of the test and aren't cleared in between, so the single call
  // of reScanCallback at the end is still the one from the first half.
  const [reasonCallback, reScanCallback] = [jest.fn(), jest.fn()];
  const params = { type: 'APP_QR' as const, state: '3', reasonCallback, reScanCallback };
  await renderScreen('ClockReason', params);
  const field = screen.getByLabelText(/field punch/);
  fireEvent.changeText(field, '   ');
  expect(screen.getByRole('button', { name: 'Submit' })).toBeDisabled();
  // Closing the page without a reason is what reports that there is none.
  screen.unmount();
  expect(reScanCallback).toHaveBeenCalledTimes(1);

  await renderScreen('ClockReason', params);
  fireEvent.changeText(screen.getByLabelText(/field punch/), ' At a customer');
  fireEvent.press(screen.getByRole('button', { name: 'Submit' }));
  // The reason is checked after the page has closed, and arrives with its leading space, just as
  // it was typed.
  screen.unmount();
  expect(reasonCallback).toHaveBeenCalledWith(' At a customer');
  expect(reScanCallback).toHaveBeenCalledTimes(1);
});
