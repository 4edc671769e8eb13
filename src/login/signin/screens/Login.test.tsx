/*
 * Drives the drawn Login screen against a test back end and checks what a person would see, which
 * requests went out and what is left in the session. Each test calls open() first, directly or
 * through a helper: it loads the tenant and sets the shared app, from which the routes are read.
 * Faults are set by command() before the press that they should hit, since a login starts at once.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppConfig } from '@/core/config';
import { LocalStore } from '@/core/db';
import { emit, on } from '@/core/events';
import type { RouteName, RouteParams } from '@/core/routes';
import { session } from '@/core/session';
import { setUserData } from '@/core/session/records';
import { command, forgetRun, type RenderedApp, renderScreen, requests, settle, withBackEnd } from '@/testing';
import { getMultipleLoginType, loadTenant } from '../../services/tenant';
import { knownAccount } from '../services/prefill';

withBackEnd();

let app: RenderedApp;

/**
 * Tenant and login modes are loaded before the drawing, as the screen would find them after the
 * company was chosen. One request for the modes is made here, which is why two are expected below.
 */
async function open(company = 'sandbox', params?: RouteParams['Login']): Promise<void> {
  await loadTenant(company);
  await getMultipleLoginType();
  app = await renderScreen('Login', params, { below: [], stubs: 'others' });
  // The screen asks for the ways to sign in once more.
  await waitFor(async () => expect(await requests('loginmode')).toHaveLength(2));
  // Lets updates that the last answer has set off reach the screen before a test touches it.
  await act(async () => {});
}

/**
 * Looked up anew at each call, so a test reads the field as it is drawn now.
 */
const name = () => screen.getByLabelText('User name');
const password = () => screen.getByLabelText('Password');
const press = (text: string) => fireEvent.press(screen.getByText(text));
/**
 * An empty string counts as given, so type('manager', '') clears the password; the default is for
 * calls that leave it out.
 */
function type(user: string, secret = 'sandbox'): void {
  fireEvent.changeText(name(), user);
  fireEvent.changeText(password(), secret);
}
/**
 * The whole stack is compared: Login must be gone from below the tabs, not just covered.
 */
const signedIn = () => waitFor(() => expect(app.routes()).toEqual(['Tab']));
const logins = async () => (await requests('v1/login/login')).length;

test('nobody signs in without consent, and a consent starts the login once', async () => {
  await open();
  // The name has blanks around it and U+2006 within, as a keyboard may put them. The login must
  // still end up as "employee".
  type(' emp\u2006loy\u2006ee ');
  press('OK');
  press('Not now');
  expect(await logins()).toBe(0);

  // Both are taken before the consent is given. Three events then ask for a login in a row: the
  // consent, the keyboard and the button. Just one request may come of them.
  const [field, button] = [password(), screen.getByText('OK')];
  press('OK');
  press('Agree and continue');
  fireEvent(field, 'submitEditing');
  fireEvent.press(button);
  await signedIn();
  expect(await logins()).toBe(1);
  expect(session.loginResponseData?.LoginName).toBe('employee');
});

test('a refused login leaves what was typed and nobody signed in; later ones need a picture', async () => {
  await open();
  fireEvent.press(screen.getByRole('checkbox'));
  type('employee', 'wrong');
  // A press during a login is dropped by useSignIn, so each round waits for its count and its
  // message before the next one.
  for (const count of [1, 2, 3]) {
    press('OK');
    await waitFor(async () => expect(await logins()).toBe(count));
    expect(await screen.findByText('User name or password is wrong.')).toBeTruthy();
  }
  expect(password().props.value).toBe('wrong');
  expect(session.loginResponseData).toBeUndefined();
  expect(app.routes()[0]).toBe('Login');

  expect(await screen.findByLabelText('Text in the picture')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'OK' })).toBeDisabled();
  // The keyboard's way in has to be shut as well as the button: the count stays at 3 while the
  // picture is unread.
  fireEvent(password(), 'submitEditing');
  expect(await logins()).toBe(3);
});

test('the name is still known when the app comes back from offline punching', async () => {
  await open();
  fireEvent.press(screen.getByRole('checkbox'));
  type('employee');
  session.logSource = 'Login';
  // An answer with status 500 doesn't say that the password is wrong. In that case useSignIn keeps
  // the name with setLoginNameType, and knownAccount() finds it at the end, without a password.
  await command('fault', { match: 'v1/login/login', kind: 'status', status: 500 });
  // Listening starts before the press, so the event can't be missed.
  const offline = new Promise<void>((opened) => {
    const stop = on('SWITCH_OFFLINE_MODULE', () => {
      stop();
      opened();
    });
  });
  press('OK');
  await act(() => offline);
  expect(knownAccount()).toEqual({ name: 'employee', password: '' });
});

test('a late privacy policy adds nothing to what is left to accept', async () => {
  await command('reset', { scenario: 'agreements' });
  await command('fault', { match: 'getCommonPrivacy', kind: 'late', ms: 500 });
  await open();
  fireEvent.press(screen.getByRole('checkbox'));
  type('employee');
  press('OK');
  await waitFor(() => expect(app.top().name).toBe('WebPrivacyActNewUI'));
  // The policy comes 500 ms late; after 600 ms it has arrived and had its chance to add itself to
  // the list.
  await act(() => new Promise((done) => setTimeout(done, 600)));
  expect(session.companyProtocolConfig?.appZarnList).toEqual([]);
  expect(app.routes()[0]).toBe('Login');
});

test('a company’s own page does not open over a login that is under way', async () => {
  await open('rudovovideva');
  fireEvent.press(screen.getByRole('checkbox'));
  type('employee');
  // With 100 ms here and 400 for the login, the answer about the company's page comes while the
  // login is still running.
  await command('fault', { match: 'loginByADDomain', kind: 'slow', ms: 100 });
  await command('fault', { match: 'v1/login/login', kind: 'slow', ms: 400 });
  fireEvent(name(), 'blur');
  press('OK');
  await signedIn();
  expect(await requests('loginByADDomain')).toHaveLength(1);
  // The visited screens are compared too, since a page that opened and closed again would not show
  // in the final routes.
  expect(app.visited).toEqual(['Login', 'Tab']);
});

test('a login that ends behind the page for offline punching leaves it alone', async () => {
  await open();
  fireEvent.press(screen.getByRole('checkbox'));
  type('employee');
  press('OK');
  await app.open('OfflineModel');
  // The protocol settings show that the login went on behind the other page. The 100 ms after that
  // give it time to open the tabs, if it were going to.
  await waitFor(() => expect(session.companyProtocolConfig).toBeDefined());
  await act(() => new Promise((later) => setTimeout(later, 100)));
  expect(app.routes()[0]).toBe('Login');
});

test.each([
  ['otherphone', /linked to another phone/],
  ['firstchange', /first sign-in/],
])('"%s" has something to settle before the tabs', async (user, text) => {
  await open();
  fireEvent.press(screen.getByRole('checkbox'));
  type(user);
  press('OK');
  expect(await screen.findByText(text)).toBeTruthy();
  expect(app.routes()[0]).toBe('Login');
});

describe('where a password alone is not enough', () => {
  beforeEach(async () => {
    await open('twofactor');
    fireEvent.press(screen.getByRole('checkbox'));
  });
  // Hands back the params of the screen on top, so that a test can call its callbacks as that
  // screen would.
  async function opened<K extends RouteName>(route: K) {
    await waitFor(() => expect(app.top().name).toBe(route));
    return app.top<K>().params;
  }

  test('the phone on record is proved first', async () => {
    type('employee');
    press('OK');
    const check = await opened('MobileVerificationView');
    expect(check).toMatchObject({ phoneCode: '+86', phoneNumber: '13800000001' });
    expect(await logins()).toBe(0);
    await app.goBack();
    // The callback starts a new run that takes the phone as proved, and only then is the password
    // sent.
    act(() => void check.VerificationViewBack?.());
    await signedIn();
  });

  test.each([{ kind: 'refuse' }, { kind: 'status', status: 200, text: '{"result":true}' }])(
    'nobody signs in while the ways to sign in are unknown: %j',
    async (fault) => {
      // Nor has this phone ever known them.
      LocalStore.write((tx) => tx.delete(LocalStore.where('Config', { name: 'loginModes_twofactor' })));
      // open() has already filled this in. Left there, it would be used instead of asking again,
      // and the fault would never be met.
      session.multipleLoginType = undefined;
      await command('fault', { match: 'loginmode', ...fault });
      type('employee');
      press('OK');
      await settle();
      expect([await logins(), app.top().name]).toEqual([0, 'Login']);
      // Lifts the fault: the same press now gets the modes and goes on to the check of the phone.
      await command('fault', { match: 'loginmode', times: 0 });
      press('OK');
      await opened('MobileVerificationView');
      expect(await logins()).toBe(0);
    },
  );

  describe('and the user centre does not know the name as it was typed', () => {
    // The three places where a login leaves its traces: the session's reply, the session id and
    // the stored users.
    const isLeft = () => [session.loginResponseData, AppConfig.sessionId, LocalStore.all('User')];
    beforeEach(async () => {
      // Answers one lookup with no user. The next one, made with the LoginName from the login's
      // reply, finds the phone.
      const nobody = { kind: 'status', status: 200, text: '{"result":true,"data":null}', times: 1 };
      await command('fault', { match: 'encrypt/userinfo', ...nobody });
      type('EMPLOYEE');
    });

    test('the phone on record is proved all the same, once', async () => {
      press('OK');
      const check = await opened('MobileVerificationView');
      expect(check).toMatchObject({ phoneCode: '+86', phoneNumber: '13800000001' });
      await settle();
      // The password has been accepted by now, but enterWith returns before login.enter() while
      // the phone is unproved, so nothing may be stored yet.
      expect(isLeft()).toEqual([undefined, '', []]);
      await app.goBack();
      act(() => void check.VerificationViewBack?.());
      await signedIn();
      expect(app.visited).toEqual(['Login', 'MobileVerificationView', 'Tab']);
    });

    test('nobody gets in while it can’t be asked for the right one', async () => {
      await command('fault', { match: 'usercenter/app', kind: 'refuse', text: 'Not now' });
      press('OK');
      expect(await screen.findByText('Not now')).toBeTruthy();
      await settle();
      // A lookup that failed is not an account without a phone. Offering to link one here would
      // let the person past the phone on record.
      expect(screen.queryByText('Link now')).toBeNull();
      expect([app.top().name, ...isLeft()]).toEqual(['Login', undefined, '', []]);
    });
  });

  test('only who knows the password can add a phone, and nobody gets in without', async () => {
    type('nophone', 'wrong');
    press('OK');
    expect(await screen.findByText('User name or password is wrong.')).toBeTruthy();
    expect(screen.queryByText('Link now')).toBeNull();

    type('nophone');
    press('OK');
    fireEvent.press(await screen.findByText('Link now'));
    const check = await opened('BindPhoneCheckView');
    // Unlike the check of a known phone, adding one happens with the login already entered. Coming
    // back without a phone therefore has to undo it.
    expect(session.loginResponseData).toBeDefined();
    await app.goBack();
    await waitFor(() => expect(session.loginResponseData).toBeUndefined());
    expect(app.routes()[0]).toBe('Login');

    press('OK');
    fireEvent.press(await screen.findByText('Link now'));
    const again = await opened('BindPhoneCheckView');
    // In one go, as that screen does it.
    const closed = app.goBack();
    // addPhone gives the login up one timeout after the focus returns, unless this callback has
    // come first. Awaiting closed before the call would let that timeout win.
    void again.VerificationViewBack?.('13900000009', '86');
    await closed;
    await signedIn();
    expect(check.LoginName).toBe('nophone');
  });
});

test('a code by SMS signs in whoever has the phone', async () => {
  await open('sandbox', { smsLogin: true });
  fireEvent.press(screen.getByRole('checkbox'));
  const phone = screen.getByLabelText('Enter your mobile number');
  // The first number is a digit short; the second is well formed but belongs to nobody.
  for (const [number, problem] of [
    ['1380000000', /not a mobile number/],
    ['13800000099', /No account has this mobile number/],
  ] as const) {
    fireEvent.changeText(phone, number);
    press('Get code');
    expect(await screen.findByText(problem)).toBeTruthy();
  }
  // The new code is set before the event, because the form reads it again when it hears the event.
  const callFrom = (areaCode: number) => {
    session.tenantCenterConfig = { areaCode };
    act(() => emit('CALLING_CODE_KNOWN'));
  };
  callFrom(65);
  fireEvent.changeText(phone, '+65 9123 4567');
  press('Get code');
  expect(await screen.findByText(/sent you a code/)).toBeTruthy();
  const { codes } = await command<{ codes: { code: string }[] }>('surroundings');
  // Too late: the code has gone to Singapore.
  callFrom(60);
  // The send has fixed the area at 65, so the switch to 60 leaves the login with the number that
  // got the code.
  fireEvent.changeText(screen.getByLabelText('Enter the code'), codes[0]!.code);
  press('OK');
  await signedIn();
  expect(session.loginResponseData?.LoginName).toBe('director');
});

test('a phone number starts with the company’s calling code, however late that comes, until another is chosen', async () => {
  const answer = (code: string) =>
    command('fault', {
      match: 'getTenantKey',
      kind: 'status',
      status: 200,
      text: JSON.stringify({
        result: true,
        data: { UsercenterPlatform_UsercenterConfig_IntlCallingCode: code },
      }),
    });
  const area = (code: string) => screen.findByLabelText(`Country code ${code}`);
  await command('fault', { match: 'getTenantKey', kind: 'refuse' });
  await open('sandbox', { smsLogin: true });
  await area('+86');
  await answer('65');
  await act(() => loadTenant('sandbox'));
  // Nobody has chosen an area yet, so +65 replaces +86 on the open form. After 60 is picked, the
  // later 49 must not show.
  fireEvent.press(await area('+65'));
  act(() => app.top<'AreaCodeUi'>().params?.selectCallback?.('60'));
  await app.goBack();
  await answer('49');
  await act(() => loadTenant('sandbox'));
  await settle();
  await area('+60');

  await command('reset', {});
  await command('fault', { match: 'getTenantKey', kind: 'refuse' });
  forgetRun();
  await open('sandbox', { smsLogin: true });
  // The request is refused again, so +49 can only come from what the phone kept of the last
  // answer, though the form never showed it.
  await area('+49');
});

describe('where the phone has kept a password', () => {
  // The account is stored before the screen is drawn, since the form takes its first name from
  // there.
  async function openWith(kept: string): Promise<void> {
    await loadTenant('sandbox');
    setUserData({ UserID: '1' }, 'employee', kept);
    await open();
    fireEvent.press(screen.getByRole('checkbox'));
  }

  // Each row holds the title, the kept password, what is typed and who should be signed in. In the
  // second, "sand" is kept and "sandbox" typed: the typed one must be sent whole.
  test.each<[string, string, () => void, string]>([
    ['it signs in', 'sandbox', () => {}, 'employee'],
    ['a pasted one that begins alike counts', 'sand', () => type('employee'), 'employee'],
    ['another account may have the same, filled in at once', 'sandbox', () => type('manager'), 'manager'],
    [
      'it signs in after second thoughts',
      'sandbox',
      () => {
        // The name returns to the kept account with an empty password, which makes the kept one
        // count again.
        type('manager', 'New');
        type('employee', '');
      },
      'employee',
    ],
  ])('%s', async (_, kept, fill, who) => {
    await openWith(kept);
    // One act around both changes puts them before the next drawing, as a password manager does. A
    // change built on the last drawing's values would lose the name.
    act(fill);
    press('OK');
    await signedIn();
    expect(session.loginResponseData?.LoginName).toBe(who);
  });

  test('it is not used once the phone has forgotten it', async () => {
    await openWith('sandbox');
    // Without a third argument no password is kept. The typing that follows redraws the form,
    // which then has to show its usual hint instead of the dots.
    setUserData({ UserID: '1' }, 'employee');
    type('manager', '');
    type('employee', '');
    expect(password().props.placeholder).toBe('Password');
  });

  test('nobody can look at it, and it goes with the name', async () => {
    await openWith('sandbox');
    expect(name().props.value).toBe('employee');
    // Else an iPhone’s "Go" would wait for a letter.
    const isEmpty = { value: '', placeholder: '••••••••', enablesReturnKeyAutomatically: false };
    expect(password().props).toMatchObject(isEmpty);
    // The switch that shows the password is missing while the kept one stands in, and comes with
    // the first typed letter.
    expect(screen.queryByRole('switch')).toBeNull();
    fireEvent.changeText(password(), 'N');
    expect(password().props.value).toBe('N');
    expect(screen.getByRole('switch')).toBeTruthy();

    // Another name takes the dots away, and pressing OK asks for a password instead of sending the
    // kept one.
    type('manager', '');
    expect(password().props.placeholder).toBe('Password');
    press('OK');
    expect(await screen.findByText('Please enter your password.')).toBeTruthy();
    expect(await logins()).toBe(0);
  });
});
