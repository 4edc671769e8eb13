/*
 * Plays the agreements through against the simulated back end: on the page during the login, in
 * the box that comes up later, and in the check after signing in. Each test starts signed in with
 * agreements due. From there `command` makes single requests fail or lag, and the tests look at
 * the screen, at the requests received, and at what session and local store have kept.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { settings } from '@/core/config';
import { LocalStore } from '@/core/db';
import { on } from '@/core/events';
import { session } from '@/core/session';
import { phone } from '@/host/app/index.testing';
import { command, quiet, renderScreen, requests, signIn, withBackEnd } from '@/testing';
import { AppFrame } from '@/ui/layout/AppFrame';
import { isShow } from '@/ui/overlays/message';
import { checkAfterLogin } from '../services/afterLogin';
import { patience } from '../services/patience';
import AgreementsDue from './components/AgreementsDue';
import { checkPrivacyProtocol } from './services/due';
import { acceptAgreement } from './services/queue';

withBackEnd();

beforeEach(async () => {
  await command('reset', { scenario: 'agreements' });
  await signIn();
  expect(await checkAfterLogin()).toBe('agreements');
});

/**
 * A request without a body gives a row of undefined values instead of an error; the first test
 * filters such rows out by their missing code.
 */
const answers = async () =>
  (await requests('userPrivacyProtocol'))
    .map(({ body }) => (body ?? {}) as Record<string, unknown>)
    .map(({ protocolCode, protocolVersion, isAccept }) => [protocolCode, protocolVersion, isAccept]);
/**
 * Waits inside `act`, so that what the answers change is rendered before the next look at the
 * screen.
 */
const press = async (name: string) => {
  fireEvent.press(screen.getByText(name));
  await act(quiet);
};

const openPage = (goActyBack?: () => void) =>
  renderScreen('WebPrivacyActNewUI', { showAgree: 'true', goActyBack }, { stubs: 'others' });

test('the login goes on once every agreement is accepted', async () => {
  const goOn = jest.fn();
  const app = await openPage(goOn);
  expect(screen.getByText(/payroll/)).toBeTruthy();
  await press('Refuse');
  expect(app.top().name).toBe('RefusePrivacyAct');
  await app.goBack();
  // Fails a single time: the same agreement has to stay on the page, and the next press has to get
  // through.
  await command('fault', { match: 'userPrivacyProtocol', kind: 'refuse', text: 'Down', times: 1 });
  await press('Agree');
  expect(screen.getByText('Down')).toBeTruthy();
  expect(screen.getByText(/payroll/)).toBeTruthy();
  await press('Agree');
  expect(screen.getByText(/60 days/)).toBeTruthy();
  expect(goOn).not.toHaveBeenCalled();
  await press('Agree');
  expect(goOn).toHaveBeenCalledTimes(1);
  // Four presses, but three answers with a code: the refusal and one acceptance for each
  // agreement. The attempt that was turned down adds no row.
  expect((await answers()).filter(([code]) => code)).toEqual([
    ['ATTENDANCE', '1.0', false],
    ['ATTENDANCE', '1.0', true],
    ['PHOTOS', '1.0', true],
  ]);
  expect(JSON.parse(LocalStore.first('CommonAndStoreConfigNew')!.data)).toEqual({
    appZarnList: [],
    appStoredList: [],
  });
  // Nobody else on this phone has accepted anything.
  await signIn('manager');
  expect(await checkAfterLogin()).toBe('agreements');
});

// Unlike the refusal with a text in the first test, a status 500 lets the login go on, after one
// press and with the second agreement never answered.
test('a consent that can’t be recorded keeps nobody out', async () => {
  const goOn = jest.fn();
  await openPage(goOn);
  await command('fault', { match: 'userPrivacyProtocol', kind: 'status', status: 500 });
  await press('Agree');
  expect(goOn).toHaveBeenCalledTimes(1);
});

test("a tenant's own text takes the place of its agreements, and ends the app", async () => {
  session.companyResponseData!.verNine!.isShowPrivacy = false;
  session.companyResponseData!.verNine!.privacyEnglishContent = 'Our own rules';
  const { appStoredList } = session.companyProtocolConfig!;
  const common = { ...appStoredList[0]!, protocolType: 'appZarn', protocolContent: 'Common' };
  // Leaves one common agreement to be accepted first; after that the tenant's own text comes up
  // instead of the stored list.
  session.companyProtocolConfig = { appZarnList: [common], appStoredList };
  const goOn = jest.fn();
  await openPage(goOn);
  await press('Agree');
  expect(screen.getByText('Our own rules')).toBeTruthy();
  // Compared with the count before, since the phone's record may already hold exits.
  const { exits } = phone;
  await press('OK');
  expect(phone.exits).toBe(exits + 1);
  expect(goOn).not.toHaveBeenCalled();
});

test('agreements that come up later are asked for over any page, and again after a failure', async () => {
  const close = jest.fn();
  const due = () =>
    render(
      <AppFrame>
        <AgreementsDue close={close} notice={{}} />
      </AppFrame>,
    );
  const heard = jest.fn();
  const stop = on('AGREEMENTS_DUE', heard);
  settings.privacyTenants.push('sandbox');
  await checkPrivacyProtocol();
  stop();
  expect(heard).toHaveBeenCalledTimes(1);
  due();
  // Confirming the notice about refusing must leave the agreement beneath open, or there would be
  // no "Agree" to press next.
  await press('Refuse');
  await press('Confirm');
  await command('fault', { match: 'userPrivacyProtocol', kind: 'status', status: 500, times: 1 });
  await press('Agree');
  // One call, from the failed acceptance: refusing hasn't closed anything.
  expect(close).toHaveBeenCalledTimes(1);
  expect(isShow()).toBe(true);
  screen.unmount();
  due();
  // The failure took nothing off the queue, so the new box begins with the same agreement and
  // needs two presses until the list is empty.
  await press('Agree');
  await press('Agree');
  expect(close).toHaveBeenCalledTimes(2);
  expect(session.companyProtocolConfig?.appStoredList).toEqual([]);
});

// With the session emptied and the request failing, neither can supply the answer, and the person
// must still be held up.
test('a restart while the agreements can’t be had is no way around them', async () => {
  session.companyProtocolConfig = undefined;
  await command('fault', { match: 'getCommonAndStoreConfigNew', kind: 'status', status: 500 });
  expect(await checkAfterLogin()).toBe('agreements');
});

describe('while the back end is slow to tell what is due', () => {
  // Read while the tests are collected, before `beforeEach` shortens it, so `afterEach` puts the
  // real value back.
  const { ms } = patience;
  beforeEach(() => {
    // Far below the delays of 300 and 1000 ms used here, so that the check stops waiting first.
    patience.ms = 50;
  });
  afterEach(() => {
    patience.ms = ms;
  });
  const match = 'getCommonAndStoreConfigNew';

  test('a first sign-in is no way around the agreements', async () => {
    // Somebody else has accepted all.
    const [kept] = LocalStore.all('CommonAndStoreConfigNew');
    // Turns the kept record into one of user 7 with nothing left to accept. A check that
    // overlooked whose record it is would let this person through.
    LocalStore.write((tx) =>
      tx.update(kept!, { userId: '7', data: '{"appZarnList":[],"appStoredList":[]}' }),
    );
    await command('fault', { match, kind: 'slow', ms: 300 });
    expect(await checkAfterLogin()).toBe('agreements');
  });

  test('its answer doesn’t bring back what has been accepted meanwhile', async () => {
    await command('fault', { match, kind: 'late', ms: 1000 });
    expect(await checkAfterLogin()).toBe('agreements');
    const [first, ...others] = session.companyProtocolConfig!.appStoredList;
    // Accepted while the answer, which still lists this agreement, is on its way.
    await acceptAgreement(first!);
    const kept = session.companyProtocolConfig;
    await quiet();
    // Another object shows that the late answer was really taken in; without this the next line
    // could pass because nothing had arrived.
    expect(session.companyProtocolConfig).not.toBe(kept);
    expect(session.companyProtocolConfig!.appStoredList).toEqual(others);
  });

  test('its answer is not taken for that of another company where the person has gone meanwhile', async () => {
    // Empty lists would lift all agreements if this answer were taken for the wrong company.
    const text = JSON.stringify({ result: true, data: { appZarnList: [], appStoredList: [] } });
    // Only once: the check for the second company has to get the ordinary answer.
    await command('fault', { match, kind: 'status', status: 200, text, ms: 1000, times: 1 });
    await checkAfterLogin();
    const { UserID } = session.loginResponseData!;
    await signIn('employee', 'north');
    // Gives both logins the same user ID, so that the ID alone can't tell the late answer apart.
    Object.assign(session.loginResponseData!, { UserID });
    expect(await checkAfterLogin()).toBe('agreements');
    const due = session.companyProtocolConfig;
    // Lets the first company's answer arrive before the comparison.
    await quiet();
    expect(session.companyProtocolConfig).toEqual(due);
  });
});

test('an agreement without a code is accepted at the mobile back end', async () => {
  const item = { ...session.companyProtocolConfig!.appStoredList[0]!, protocolCode: '' };
  expect(await acceptAgreement(item)).toBe(true);
  expect(await requests('agreePrivacyAgreement')).toMatchObject([
    { body: { companyCode: 'sandbox', loginName: 'employee' } },
  ]);
  // Nothing may go to the usual address, as there is no code to record it under.
  expect(await answers()).toEqual([]);
});
