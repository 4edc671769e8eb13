/*
 * Checks what the security rules, the security page and the pages for binding a phone number or
 * address make of a signed-in person's data. Most tests sign in at a company whose settings suit
 * the case, then overwrite fields of the shared session in place, and call the rules or render a
 * screen after that. The order matters, since the rules read the session at the moment they are
 * called. Where a code has to be typed, the test asks the test back end for the one it sent.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { getConfig, LocalStore } from '@/core/db';
import { session } from '@/core/session';
import { phone } from '@/host/safety/index.testing';
import { command, renderScreen, settle, signIn, withBackEnd } from '@/testing';
import { securityRules, wayToChangePassword } from './services/security';

withBackEnd();

// The company decides the road, the contacts whether it is open. Sandbox resets by SMS alone,
// emailonly by e-mail alone, discreet by neither, and there a code by e-mail is the fallback. With
// e-mail reset on, the choice page comes even if the phone number is empty. 'joy' is not empty, so
// it gets past the first check and fails the one for the format.
test.each([
  ['email', { phoneNumber: '' }, { name: 'ChangePwdOptions' }],
  ['sandbox', {}, { name: 'ChangeNewPWD', params: { isUsedPhonenum: true, staffId: 'employee' } }],
  ['sandbox', { phoneNumber: '' }, { name: 'FirstChange' }],
  ['emailonly', { email: 'joy@example.com' }, { name: 'ChangePwdOptions' }],
  ['emailonly', { email: '' }, { error: 'mobile.module.login.email.maintain' }],
  ['emailonly', { email: 'joy' }, { error: 'mobile.module.quickexperience.emailerror' }],
  ['discreet', { email: 'joy@example.com' }, { name: 'ChangeNewPWD', params: { isUsedPhonenum: false } }],
  ['discreet', { email: '' }, { error: 'mobile.module.login.email.maintain' }],
])('at %s, with %j, a new password begins with %j', async (company, contacts, way) => {
  await signIn('employee', company);
  Object.assign(session.loginResponseData!.userInfo!, contacts);
  // A partial match: the real params also carry isComing, which the rows leave out.
  expect(wayToChangePassword()).toMatchObject(way);
});

test('while nobody can tell the phone number, only what needs it stays shut', async () => {
  await command('fault', { match: 'encrypt/userinfo', kind: 'status', status: 500 });
  await signIn();
  await renderScreen('Safe');
  // The retry button shows that the failed read has reached the screen. Without this wait, the
  // states below could be those of a page still loading.
  await screen.findByRole('button', { name: 'Try again' });
  expect(screen.getByRole('button', { name: 'Delete account' })).toBeEnabled();
  expect(screen.getByRole('button', { name: 'Mobile number' })).toBeDisabled();
});

// The setting goes through Number(): 0, '0', false and '' all become 0 and hide the row. 'Y'
// becomes NaN, which is not 0, and undefined is replaced by 1 beforehand, so both show it.
test('only a zero of some kind hides the password row', async () => {
  await signIn();
  const shown = [0, '0', false, '', 1, 'Y', undefined].map((showModifyPwd) => {
    Object.assign(session.companyResponseData!.config!, { showModifyPwd });
    return securityRules().showsPassword;
  });
  expect(shown).toEqual([false, false, false, false, true, true, true]);
});

test('the finger is offered unless the next start is known to want a code as well', async () => {
  // A function, because securityRules() takes a snapshot and the session changes between the
  // checks.
  const isOffered = () => securityRules().allowsFingerprint;
  await signIn();
  expect(isOffered()).toBe(true);
  await signIn('employee', 'twofactor');
  expect(isOffered()).toBe(false);
  const modes = session.multipleLoginType;
  // Unknown modes do not count as a demand for a second code, so the finger is offered again.
  session.multipleLoginType = undefined;
  expect(isOffered()).toBe(true);
  // A single sign-on leaves a token, which is enough.
  session.multipleLoginType = { ...modes, thirdModeApp: 'Y' };
  // The modes put back above still demand the second code, so the offer can now come from nothing
  // but what signsInAlone() finds in these records.
  LocalStore.write((tx) => {
    tx.upsert('LoginMethodRecord', { companyCode: 'twofactor' }, { loginType: 2 });
    tx.create('ADFSToken', { userName: 'employee', astoken: 'token' });
  });
  expect(isOffered()).toBe(true);
});

test('whoever no longer wants to sign in by finger can switch it off', async () => {
  await signIn();
  phone.canEvaluatePolicy = true;
  await renderScreen('Safe');
  for (const isOn of [true, false]) {
    fireEvent.press(await screen.findByRole('switch'));
    // After the second press the record must still be there with enable false: a deleted one would
    // give undefined and fail.
    expect(getConfig('touchIDEnable')?.enable).toBe(isOn);
  }
});

test.each([
  ['email', 1],
  ['discreet', 0],
])('at %s, phone number and address have %d button to change them', async (company, count) => {
  await signIn('employee', company);
  for (const route of ['ChangePhone', 'ChangeEmail'] as const) {
    await renderScreen(route);
    // queryAll gives an empty list where nothing matches; getAll would throw and the count of 0
    // could not be checked.
    expect(screen.queryAllByRole('button', { name: /^Change/ })).toHaveLength(count);
  }
});

describe('binding', () => {
  const finish = () => screen.getByRole('button', { name: /^(Done|Finish)$/ });
  const contactField = () => screen.getAllByPlaceholderText(/./)[0]!;

  // Types the contact, has a code sent and types that code, but leaves the last button to the
  // caller. The request has to be settled before the codes are read, or the list may not hold the
  // new one yet.
  async function prove(contact: string) {
    fireEvent.changeText(contactField(), contact);
    fireEvent.press(screen.getByRole('button', { name: 'Get code' }));
    await settle();
    const { codes } = await command<{ codes: { code: string }[] }>('surroundings');
    fireEvent.changeText(screen.getByLabelText(/enter.*code/i), codes[0]!.code);
  }

  test.each([
    ['BindEmail', 'email'],
    ['BindPhone', 'phoneNumber'],
  ] as const)('%s: what somebody else has is not taken for bound', async (route, contact) => {
    await signIn('manager', 'email');
    // Read before the second sign-in, which puts the employee's data into the same session.
    const taken = session.loginResponseData!.userInfo![contact]!;
    await signIn('employee', 'email');
    await renderScreen(route, { from: 'change' });
    await prove(taken);
    fireEvent.press(finish());
    expect(await screen.findByText(/belongs to another account/)).toBeTruthy();
    // The refusal must leave the session alone as well, since other pages take the bound contact
    // from there.
    expect(session.loginResponseData?.userInfo?.[contact]).not.toBe(taken);
  });

  // Later codes go to whatever the session holds, so the test ends there. The page masks the
  // middle: 51234567 is shown as 512, six stars and 67. The calling code is kept beside userInfo,
  // not in it.
  test.each([
    // The calling code is shown as well: it may be that of the wrong country.
    [
      'BindPhone',
      '51234567',
      /\+852 512\*{6}67/,
      { areaCode: '+852', userInfo: { phoneNumber: '51234567' } },
    ],
    ['BindEmail', 'joy@new.example', /joy\*{6}ple/, { userInfo: { email: 'joy@new.example' } }],
  ] as const)('%s: a code goes to %s, and so do later ones', async (route, contact, shown, known) => {
    await signIn('employee', 'email');
    // The setting is the bare number 852; the page has to show it, and the session has to keep it,
    // as the text '+852'.
    session.tenantCenterConfig = { areaCode: 852 };
    await renderScreen(route, { from: 'change' });
    await prove(contact);
    expect(screen.getByText(shown)).toBeTruthy();
    fireEvent.press(finish());
    await settle();
    expect(session.loginResponseData).toMatchObject(known);
  });

  test('a code does not count for an address typed after it was sent', async () => {
    await signIn('employee', 'email');
    await renderScreen('BindEmail', { from: 'change' });
    await prove('first@example.com');
    expect(finish()).toBeEnabled();
    // Date.now() stands still 62 seconds ahead, while timers run on in real time. The 1100 ms
    // below give a timer that ticks once a second the chance to see the new time.
    const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 62_000);
    await act(() => new Promise((tick) => setTimeout(tick, 1100)));
    later.mockRestore();
    fireEvent.changeText(contactField(), 'second@example.com');
    // The old code is still in its field, so its mere presence must not be enough to finish.
    expect(finish()).toBeDisabled();
  });
});
