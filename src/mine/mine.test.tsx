/*
 * Checks the person's own pages and services against a back end that the tests steer. `command`
 * sets faults or asks for its records, `requests` tells what reached it, and the `.testing`
 * modules play the phone's part. Every test begins signed in; those about another company sign in
 * again or change the company code. Most then act through the rendered screen and look at the
 * session, the local store or the route.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { LocalStore } from '@/core/db';
import { device } from '@/core/device';
import { on } from '@/core/events';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { phone } from '@/host/app/index.testing';
import { homeScreen } from '@/host/appIcon/index.testing';
import { dataOf } from '@/host/images/index.testing';
import { granting } from '@/host/permissions/index.testing';
import { voice } from '@/host/shortcuts/index.testing';
import { phone as storage } from '@/host/storage/index.testing';
import { PunchService } from '@/punch/core';
import { command, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { page } from '@/web/WebPage.testing';
import { logFile } from './about/logExport';
import { logout } from './services/logout';
import { changePhoto } from './services/person';
import { helpLine, reminderPage } from './settings/entries';

// Jest runs such hooks in the order they are registered, so this stands before the sign-in that
// needs the back end.
withBackEnd();
beforeEach(() => signIn());
// Ends a storage fault, so that a full phone in one test doesn't reach the next.
afterEach(() => storage.fail());

/**
 * Waits for the control to appear, so it can follow a rendering directly, and lets the work begun
 * by the press finish before the caller checks anything.
 */
async function press(role: string, name: string | RegExp) {
  fireEvent.press(await screen.findByRole(role, { name }));
  await settle();
}

describe('signing out', () => {
  // A refusal is the back end's own answer and stops the logout; the tests with status 502 below
  // show that an unreachable one doesn't.
  test('a refusal leaves the person signed in', async () => {
    await command('fault', { match: 'login/logout', kind: 'refuse', text: 'Not now' });
    await expect(logout()).rejects.toThrow('Not now');
    expect(session.loginResponseData).toBeDefined();
  });

  // Both cases have the same token row and the same reply, so the company code alone makes the
  // difference.
  test.each([
    ['sandbox', true],
    ['Quarn', false],
  ])('at %s the company’s sign-on page is to sign out as well: %s', async (company, isADFSLogout) => {
    const app = await renderScreen('Setting', undefined, { stubs: 'others' });
    await command('fault', { match: 'login/logout', kind: 'status', status: 200, text: '{"result":true}' });
    LocalStore.write((tx) => tx.create('ADFSToken', { userName: 'employee', astoken: 'token' }));
    // Changed after the rendering, so the flag has to follow the code as it is at the press.
    new CompanyHelper().setCompanyCode(company);
    await press('button', 'Sign out');
    expect(app.top().params).toMatchObject({ isADFSLogout });
  });

  // Elsewhere the last half hour of a login counts as its end, but it is still good for sending something.
  test.each([0, 11.7])(
    'a punch that waits on this phone goes out before its owner does, after %d h',
    async (hours) => {
      // Read beforehand, because the logout clears the login.
      const { UserID: user_id } = session.loginResponseData!;
      const offlinedata = JSON.stringify({ OfflineAttendanceDataGPSID: 'id', MachineID: 'GPS-RIVERSIDE' });
      const servertime = dayjs().format('YYYY-MM-DD HH:mm:ss');
      const punch = { user_id, cardtype: 'APP_GPS', servertime, offlinedata, offlineresult: '0' };
      LocalStore.write((tx) => tx.create('CardRecord', punch));
      // The inner `Date.now()` still gives the real time, as a fresh spy calls through. After that
      // the clock stands still, for the second case 11 hours and 42 minutes ahead, while the punch
      // keeps its earlier time.
      const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + hours * 3600_000);
      await logout();
      clock.mockRestore();
      expect(await command('punches')).toMatchObject([{ id: 'id', loginName: 'employee' }]);
      expect(session.loginResponseData).toBeUndefined();
    },
  );

  // Both sides have to see the end: `expire` tells the back end, and the clock set 14 hours ahead
  // tells the phone. The logout must still send its one notification request.
  test('begins no new session where the old one has run out', async () => {
    await command('expire', {});
    const begun = jest.fn();
    const stop = on('reLaunch', begun);
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 14 * 3600_000);
    await logout();
    // A relaunch begun late would otherwise slip past the check that there was none.
    await settle();
    // Clock and listener are put back before the checks, so a failing one leaves neither behind
    // for later tests.
    clock.mockRestore();
    stop();
    expect(begun).not.toHaveBeenCalled();
    expect(session.loginResponseData).toBeUndefined();
    expect(await requests('logoutForNotification')).toHaveLength(1);
  });

  // The fault covers up to nine requests, so trying again doesn't help either. Besides the
  // session, no stored user may keep a password.
  test('works without the back end', async () => {
    await command('fault', { match: 'login/logout', kind: 'status', status: 502, times: 9 });
    await logout();
    expect(session.loginResponseData).toBeUndefined();
    expect(LocalStore.where('User', { password: { not: '' } })).toEqual([]);
  });

  test('works on a full phone, also for whoever tries the app out', async () => {
    await command('fault', { match: 'login/logout', kind: 'status', status: 502, times: 9 });
    new CompanyHelper().setCompanyCode('trial');
    // The storage fails from here on, after the company has been set.
    storage.fail('full');
    await logout();
    expect(session.loginResponseData).toBeUndefined();
  });
});

test('where the service has ended, a full phone leads to another company all the same', async () => {
  const app = await renderScreen('ServiceStopped', undefined, { stubs: 'others' });
  storage.fail('full');
  await press('button', 'OK');
  // The whole stack is compared: the stopped page must not remain underneath to go back to.
  expect(app.routes()).toEqual(['CompanyCode']);
});

// The company decides which address takes the photo. In both cases the new picture's address must
// reach the session and the stored user alike.
test.each([
  ['sandbox', 'UploadEmployeeHeadImage'],
  ['north', 'appCommon/headerImage'],
])('at %s a new photo goes to %s and is remembered', async (company, path) => {
  await signIn('employee', company);
  await changePhoto(dataOf('me'));
  const { UserID: user_id, userInfo } = session.loginResponseData!;
  expect(await requests(path)).toHaveLength(1);
  expect(userInfo?.HeadImgUrl).toContain('/attachments/');
  expect(LocalStore.first('User', { user_id })?.head_url).toBe(userInfo?.HeadImgUrl);
});

test('the profile shows only what the company allows', async () => {
  await signIn('employee', 'discreet');
  await renderScreen('AccountUi');
  // Proves that the page has been drawn; on an empty screen the check for absent fields would pass
  // as well.
  expect(screen.getByText('Slate Security')).toBeTruthy();
  expect(screen.queryByText(/Gender|Birthday|Department/)).toBeNull();
});

// Rule 0 hides the line even with a number, here given as text. Rule 1 needs a number, and a
// missing rule shows the number as 1 does. Rule 2 gives an empty text instead of undefined, so
// callers can tell a line without a number from none.
test.each([
  ['0', '400', undefined],
  [1, '', undefined],
  [1, '400', '400'],
  [2, '', ''],
  [undefined, '400', '400'],
])('help line rule %j with number %j shows %j', (showCustomerService, telphoneNumber, shown) => {
  session.companyResponseData!.config!.telConfig = { showCustomerService, telphoneNumber };
  expect(helpLine()).toBe(shown);
});

// The same address is tried twice, first without any platform information and then with version 8,
// so the version is what counts.
test('the company’s reminder page only counts on version 8 of the platform', () => {
  session.companyResponseData!.originConfig!.attendanceReminderAddress = {
    configValue: 'https://h5.test/app#/remind',
  };
  expect(reminderPage()).toBeUndefined();
  session.mobileplatInfo = { company: { supportedVersion: 8 } };
  // The query has to stand before the `#`, although the configured address already ends in a
  // fragment.
  expect(reminderPage()).toMatch(
    /^https:\/\/h5.test\/app\/\?state=zarn&language=EN-US&companyCode=sandbox&v=\w{32}#\/remind$/,
  );
});

test('the filter is stored in exact tenths, and only on confirming', async () => {
  await renderScreen('CameraSetting');
  // Adding 0.1 three times in floating point gives 0.30000000000000004, which the exact comparison
  // at the end wouldn't accept.
  for (let step = 0; step < 3; step++) {
    fireEvent(screen.getByRole('adjustable'), 'accessibilityAction', {
      nativeEvent: { actionName: 'increment' },
    });
  }
  // The steps so far have changed the screen alone; the stored level is still the old one.
  expect(LocalStore.all('FilterLevel')).toEqual([{ level: 0 }]);
  await press('button', /^(OK|Confirm)$/);
  expect(LocalStore.all('FilterLevel')).toEqual([{ level: 0.3 }]);
});

test('the punch page opens with the chosen default, where it offers that way', async () => {
  await renderScreen('DefaultPunchSetting');
  await press('radio', /QR|code/i);
  await press('button', 'OK');
  expect(PunchService.getDefaultPunchType(['APP_GPS', 'APP_QR'])?.type).toBe('APP_QR');
  // The chosen way isn't among those offered here, so the one that is offered wins over the
  // choice.
  expect(PunchService.getDefaultPunchType(['APP_GPS'])?.type).toBe('APP_GPS');
});

test('an icon that the phone refuses does not count as changed', async () => {
  homeScreen.refuses = true;
  const app = await renderScreen('IconSetting');
  await press('radio', 'Blue');
  await press('button', /^(OK|Confirm)$/);
  expect(screen.getByText('The icon could not be changed.')).toBeTruthy();
  // Staying on this screen shows that the confirmation didn't go through as a success.
  expect(app.top().name).toBe('IconSetting');
});

test('a permission that never answers holds up no other, and is not called refused', async () => {
  // One permission leaves its question open and another is refused, so the page has to show each
  // state as it comes in instead of waiting for all.
  Object.assign(granting, { silent: ['location'], refused: ['camera'] });
  await renderScreen('SystemSetting');
  await settle();
  // A label given as text must match in full, so `Location` passes only without a state after it.
  for (const name of ['Location', 'Camera, Not allowed', 'Notifications, Allowed']) {
    expect(screen.getByLabelText(name)).toBeTruthy();
  }
});

test('an added shortcut shows its phrase', async () => {
  const { HomeModulesService } = await import('@/home/services/modules');
  await HomeModulesService.getModulesRequest();
  // The phrase that adding the shortcut yields; the row must then show it in quotation marks.
  voice.next = 'Clock me in';
  await renderScreen('ShortCuts');
  await press('button', /Opens the punch page/);
  expect(screen.getByText('“Clock me in”')).toBeTruthy();
});

test('a slow search does not replace the category after it was cleared', async () => {
  await renderScreen('CommonProblemList', { title: 'Questions', questionType: 0 });
  await screen.findByText('I forgot my password');
  // `R%26D` is how `R&D` appears in a query. Matching it delays the search and leaves the
  // category's own request fast.
  await command('fault', { match: 'search=R%26D', kind: 'late', ms: 300 });
  const field = screen.getByPlaceholderText('Search');
  fireEvent.changeText(field, 'R&D');
  fireEvent(field, 'submitEditing');
  await screen.findByPlaceholderText('Search');
  // Clears the field while the delayed search may still be under way, which is the case at stake.
  fireEvent.changeText(field, '');
  // Gives the delayed answer a chance to come in; without that, its absence below would prove
  // nothing.
  await settle();
  expect(screen.getByText('I forgot my password')).toBeTruthy();
  expect(screen.queryByText(/R&D hours/)).toBeNull();
});

// Walks the whole fallback: no address, the built-in topics, the third category with
// `questionType` 2, a question from its list, and an answer page that turns out empty.
test('without a help page the built-in topics are offered', async () => {
  await signIn('employee', 'discreet');
  await renderScreen('HelpCenter');
  await press('button', 'Help topics');
  await press('button', 'For employees');
  await press('button', /R&D/);
  expect(await screen.findByText('There is no answer yet')).toBeTruthy();
});

test('the back key goes back within the help pages, as the arrow does', async () => {
  await signIn();
  const app = await renderScreen('HelpCenter', undefined, { stubs: 'others' });
  // The screen takes over the back key once it has an address, so the page must be there before
  // the key is pressed.
  await screen.findByText(/help/);
  // True means that the app dealt with the key itself; the checks below make sure that it went to
  // the page and didn't close the screen.
  expect(phone.pressBack()).toBe(true);
  await settle();
  expect(page.calls.at(-1)?.[0]).toBe('zarnPage.backAction');
  expect(app.routes()).toContain('HelpCenter');
});

test('the log file is Base64 of the header and the day', () => {
  // With an empty log the result holds just the header. The three fields set here make it the same
  // on every device, so any change to its wording or line ends shows.
  expect(logFile('', { ...device, mobileName: 'M', mobileOS: '1', deviceName: 'N' })).toBe(
    '6K6+5aSH5Z6L5Y+3Ok0tLS0t57O757uf54mI5pysOjEtLS0t6K6+5aSH5ZCN56ewOk4NCg==',
  );
});
