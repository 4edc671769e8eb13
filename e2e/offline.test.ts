import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { type Flow, flow } from './harness';
import { begin, enterCompany, signIn } from './signIn';

interface Punch {
  loginName: string;
  date: string;
  time: string;
  offline: boolean;
}

/** At the staff entrance. The simulated position comes from the sandbox, which is away here. */
const atWork = { longitude: 120.53612, latitude: 31.27781 };

async function bePresent({ page }: Flow): Promise<void> {
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation(atWork);
}

/** Cuts the back end off. The app's own files still come, as a phone has them. */
const cutOff = ({ page }: Flow) =>
  page.context().route(
    ({ pathname }) => pathname !== '/' && !/^\/(_expo|assets)\//.test(pathname),
    (route) => route.abort(),
  );

async function press({ page }: Flow): Promise<{ from: number; to: number }> {
  const button = page.getByRole('button', { name: 'Punch', exact: true });
  await button.waitFor();
  const from = Date.now();
  await button.click();
  await page.getByText('Saved on this phone').waitFor();
  return { from, to: Date.now() };
}

/** Who signs in next is asked about the punch, and it arrives once. */
async function claim({ page, sandbox, shot }: Flow): Promise<void> {
  const question = page.getByRole('button', { name: 'It was me' });
  await question.waitFor();
  await shot('question');
  assert.deepEqual(await sandbox('punches'), []);
  const uploaded = page.waitForResponse(/SubmitOfflineAttendanceData/);
  await question.click();
  await uploaded;
  assert.deepEqual(
    (await sandbox<Punch[]>('punches')).map(({ loginName }) => loginName),
    ['employee'],
  );
}

/** The company's settings have come, and the page's script, which a phone has from the start. */
const readyOffline = (page: Page) =>
  Promise.all([/getOfflinePunchConfig/, /OfflinePunchPage-/].map((part) => page.waitForResponse(part)));

flow('who signed in yesterday punches without a network, and is clocked in once', {}, async (self) => {
  const { page, restart, sandbox, shot } = self;
  await bePresent(self);
  await enterCompany(page);
  const ready = readyOffline(page);
  await signIn(page);
  // How and where the person may punch comes with the login.
  await ready;

  await cutOff(self);
  await restart();
  await page.getByText('No connection').waitFor();
  const { from, to } = await press(self);
  await shot('punched');
  await page.context().setOffline(true);
  await page.waitForTimeout(3000);
  await page.context().unrouteAll();
  // The success is seen to its end, then the app starts as usual: the password is still known.
  const uploaded = page.waitForResponse(/SubmitOfflineAttendanceData/, { timeout: 20_000 });
  await page.context().setOffline(false);
  await uploaded;
  await page.getByRole('tab').first().waitFor();
  const punches = await sandbox<Punch[]>('punches');
  assert.deepEqual(
    punches.map(({ loginName, offline }) => [loginName, offline]),
    [['employee', true]],
  );
  const at = Date.parse(`${punches[0]!.date}T${punches[0]!.time}`);
  assert.ok(at > from - 1000 && at <= to, `${punches[0]!.time} is the time of the press`);
  const requests = await sandbox<{ note?: string }[]>('requests');
  const strays = requests.filter(({ note }) => note?.startsWith('The sandbox has no'));
  assert.deepEqual(strays, []);
});

flow('a punch that was made while nobody was signed in waits for its owner', {}, async (self) => {
  const { page, restart } = self;
  await bePresent(self);
  await begin(page);
  await page.getByRole('textbox', { name: 'Company code' }).waitFor();
  await cutOff(self);
  await restart();
  await page.getByText('Not signed in').waitFor();
  await press(self);

  await page.context().unrouteAll();
  await page.getByRole('button', { name: 'Reconnect' }).click();
  await page.getByRole('textbox', { name: 'Company code' }).fill('sandbox');
  await page.getByRole('button', { name: 'Submit' }).click();
  await signIn(page);
  await claim(self);
});

flow('a punch after a sign-in at which the back end was down waits for its owner', {}, async (self) => {
  const { page, open, sandbox, shot } = self;
  await bePresent(self);
  await enterCompany(page);
  // The page for offline punching then opens while the sign-in is still failing.
  const ready = readyOffline(page);
  await signIn(page);
  await ready;
  await open('Setting');
  await page.getByRole('button', { name: 'Sign out' }).click();
  const name = page.getByRole('textbox', { name: 'User name' });
  await name.waitFor();
  await page.waitForLoadState('networkidle');

  await sandbox('fault', { match: '/', kind: 'html', status: 200, text: 'Back soon' });
  await name.fill('manager');
  await page.getByRole('textbox', { name: 'Password' }).fill('sandbox');
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await page.getByText('Not signed in').waitFor();
  await press(self);
  await shot('punched');

  await sandbox('fault', { match: '/', times: 0 });
  await page.getByRole('button', { name: 'Reconnect' }).click();
  await name.waitFor();
  await signIn(page);
  await claim(self);
});

flow('the page for offline punching warns of a punch that may have got through', {}, async (self) => {
  const { page, loseAnswer, shot, takeErrors } = self;
  await bePresent(self);
  await enterCompany(page, 'tamsel');
  const ready = readyOffline(page);
  await signIn(page);
  await ready;
  await page.getByRole('button', { name: 'Punch', exact: true }).first().click();
  await page.getByText('You’re in range').waitFor();
  // The page closes as soon as the network is back, on a busy machine before anybody has looked.
  await loseAnswer('SubmitEmployeeAttendanceDataByMAP', 240_000);
  await page.getByRole('button', { name: 'Punch', exact: true }).last().click();
  await page.getByRole('button', { name: 'Reconnect' }).waitFor();
  await page.getByText('Punches today: 0, and 1 unclear').last().waitFor();
  // The page below may have the same one, but nobody could press it there.
  const warning = page.getByRole('alert').filter({ hasText: /Your punch of .* was cut off/ });
  await warning.last().click({ trial: true });
  await shot('warned');
  // Some of the app's files could not be loaded meanwhile, as a phone has them.
  takeErrors();
});
