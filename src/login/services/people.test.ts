/*
 * Runs the contact and employee lookups against a test back end whose replies are bent with the
 * `fault` command, then looks at what reached the session and the app's settings. Two of the tests
 * let the session change while a request is still out, since a late answer must not touch whoever
 * is there by then.
 */
import { AppConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { LocalStore } from '@/core/db';
import { resetUser, session } from '@/core/session';
import { getPhoneNumber } from '@/core/session/records';
import { command, quiet, signIn, withBackEnd } from '@/testing/backEnd';
import { syncContact } from './installSession';
import { UserInfoDESLoginWithCache } from './people';

withBackEnd();

test.each([
  ['finds it here', 'ZH-CN', () => {}],
  ['leaves it to nobody else', 'EN-US', resetUser],
])('whoever has chosen a language elsewhere %s', async (_, language, leave) => {
  await signIn();
  await quiet();
  AppConfig.appLanguage = 'EN-US';
  // Encrypted because `readUserCentre` decrypts what it gets before parsing it.
  const data = await encrypt(JSON.stringify({ properties: [{ key: 'appLanguage', value: 'ZH-CN' }] }));
  const text = JSON.stringify({ result: true, data });
  await command('fault', { match: 'encrypt/userinfo', kind: 'status', status: 200, text });
  const asked = UserInfoDESLoginWithCache({ tenant: 'sandbox', userName: 'employee' });
  // The request has already noted the login it started under. After `resetUser` that comparison
  // fails, so the language stays EN-US.
  leave();
  await asked;
  await quiet();
  expect(AppConfig.appLanguage).toBe(language);
});

test.each(['a copy', 'no copy'])(
  'with %s of it, a contact record that comes late is not taken for whoever has signed in since',
  async (copy) => {
    await signIn();
    await quiet();
    // Without a stored row the lookup waits for the late answer itself; with one it answers at
    // once and applies the fresh record afterwards. Both paths have to hold.
    if (copy === 'no copy') LocalStore.write((tx) => tx.delete(LocalStore.all('UserInfoDESLogin')));
    await command('fault', { match: 'encrypt/userinfo', kind: 'late', ms: 1000, times: 1 });
    const asked = syncContact(session.loginResponseData!);
    await signIn('nophone');
    expect(getPhoneNumber()).toBe('');
    await asked;
    await quiet();
    // With a copy, the screens get to see a newer record a moment later.
    await new Promise((resolve) => setTimeout(resolve, 600));
    // The 600 ms outlast the 500 ms that `applyLater` waits before it offers the record to the
    // session.
    expect(getPhoneNumber()).toBe('');
  },
);

// Both values are falsy, so `readUserCentre` returns undefined without trying to decrypt them.
test.each([null, ''])('%j for the user centre’s record means that there is none', async (data) => {
  const text = JSON.stringify({ result: true, data });
  await command('fault', { match: 'encrypt/userinfo', kind: 'status', status: 200, text });
  await signIn();
  expect(session.loginResponseData?.userInfo).toMatchObject({ phoneNumber: '', email: '' });
});

test('an employee’s record without a login name leaves the one of the login', async () => {
  // The null is dropped while reading, so it can't replace "employee"; the number 17 becomes the
  // text "17".
  const data = await encrypt(JSON.stringify({ LoginName: null, EmpID: 17 }));
  const text = JSON.stringify({ result: true, data });
  await command('fault', { match: 'UserBaseInfoWithSign', kind: 'status', status: 200, text });
  await signIn();
  await quiet();
  expect(session.loginResponseData?.userInfo).toMatchObject({ LoginName: 'employee', EmpID: '17' });
});
