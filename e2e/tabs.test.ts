import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { flow } from './harness';
import { enterCompany, signIn } from './signIn';

const tab = (page: Page, name: RegExp | string) => page.getByRole('tab', { name, exact: true });
/** A second press right after the first one counts as a double tap. */
const pause = (page: Page) => page.waitForTimeout(500);
const button = (page: Page, name: RegExp | string) => page.getByRole('button', { name, exact: true });

flow(
  'badges add up, and go with the right',
  { scenario: 'busy' },
  async ({ page, restart, sandbox, shot }) => {
    await enterCompany(page);
    await signIn(page, 'manager');
    await tab(page, 'Work, 99+ new').click();
    await button(page, 'Approvals, 99+ to do').waitFor();
    await button(page, 'My forms, 12 to do').waitFor();
    await shot('busy');

    await sandbox('reset', { scenario: 'revoked' });
    await restart();
    await tab(page, 'Work, 16 new').click();
    await button(page, 'My forms, 12 to do').waitFor();
    assert.equal(await page.getByRole('button', { name: /^Approvals/ }).count(), 0);
  },
);

flow('a slow morning delays no tab', {}, async ({ page, restart, sandbox, shot }) => {
  await enterCompany(page);
  await signIn(page);
  await tab(page, 'Work, 5 new').click();
  await tab(page, 'Messages, 3 new').click();
  await page.getByText('Your annual leave has been approved.').waitFor();

  for (const match of ['moduleStandard', 'getUnreadInfo', 'getSystemNotificationQty', 'api/']) {
    await sandbox('fault', { match, kind: 'slow', ms: 5000 });
  }
  const start = Date.now();
  await restart();
  await page.getByRole('heading', { name: 'Hello, Joy Lin' }).waitFor();
  await tab(page, /^Home/).press('ArrowRight');
  await page.keyboard.press('Space');
  await button(page, 'My schedule').waitFor();
  await tab(page, 'Messages, 3 new').click();
  await page.getByText('Your annual leave has been approved.').waitFor();
  await tab(page, 'Me').click();
  await page.getByText('Riverside store').waitFor();
  await shot('me');
  assert.ok(Date.now() - start < 5000, 'a page waited for the back end');
});

flow('the next person sees nothing of the one before', {}, async ({ page, sandbox, shot }) => {
  await enterCompany(page);
  await signIn(page);
  await tab(page, /^Messages/).click();
  await button(page, 'Mark all as read').click();
  await tab(page, 'Messages').waitFor();
  await tab(page, 'Me').click();
  await button(page, 'Settings').click();

  await sandbox('fault', { match: 'login/logout', kind: 'refuse', text: 'Not now, please.', times: 1 });
  await button(page, 'Log out').click();
  await page.getByText('Not now, please.').waitFor();
  await pause(page);
  await button(page, 'Log out').click();
  const name = page.getByRole('textbox', { name: 'User name' });
  await name.waitFor();
  assert.equal(await name.inputValue(), 'employee');

  for (const match of ['UserBaseInfoWithSign', 'moduleStandard', 'getUnreadInfo', 'api/']) {
    await sandbox('fault', { match, kind: 'slow', ms: 1500, times: 3 });
  }
  await signIn(page, 'manager');
  for (const one of [/^Home/, /^Work/, /^Messages/, /^Me$/]) {
    await tab(page, one).click();
    assert.equal(await page.getByText(/Joy Lin|Riverside store/).count(), 0);
  }
  await page.getByText('Howard Chen').last().waitFor();
  await tab(page, 'Messages, 3 new').waitFor();
  await shot('manager');

  await sandbox('expire', {});
  await tab(page, /^Messages/).click();
  await button(page, 'Log in now').click();
  await name.waitFor();
  assert.equal(await name.inputValue(), 'manager');
  assert.equal(await page.getByRole('textbox', { name: 'Password' }).inputValue(), '');
});

flow('a code on a web page signs the person in there', {}, async ({ page, sandbox, shot }) => {
  await enterCompany(page);
  await signIn(page);
  await tab(page, 'Me').click();
  await button(page, 'Sign in on a computer').click();
  await page.getByText('This is not a sign-in code.').waitFor();

  await sandbox('weblogin', {});
  await button(page, 'Scan again').click();
  await page.getByText('Sign in on the computer as Joy Lin?').waitFor();
  await shot('question');
  await button(page, 'Sign in').click();
  await page.getByText('You are signed in on the computer.').waitFor();
  const { webLogins } = await sandbox<{ webLogins: { state: string; by: string }[] }>('surroundings');
  assert.deepEqual(
    webLogins.map(({ state, by }) => [state, by]),
    [['confirmed', 'employee']],
  );

  await button(page, 'Sign in on a computer').click();
  await page.getByText(/^This code has run out/).waitFor();
});

flow('what the company tells everybody is read once', { scenario: 'notices' }, async ({ page, restart }) => {
  await enterCompany(page);
  await signIn(page);
  await page.frameLocator('iframe').getByText('Maintenance tonight').waitFor();
  await button(page, 'Got it').click();
  for (const [title, answer] of [
    ['New opening hours', 'Next'],
    ['Summer party', 'Got it'],
    ['Update your phone’s system', 'Got it'],
  ] as const) {
    await page.getByRole('heading', { name: title }).waitFor();
    await pause(page);
    await button(page, answer).click();
  }
  await restart();
  await tab(page, /^Work/).click();
  await page.waitForTimeout(2500);
  assert.equal(await page.getByRole('dialog').count(), 0);
});

flow('the language can be changed at once', {}, async ({ page, restart, shot }) => {
  await enterCompany(page);
  await signIn(page);
  await tab(page, 'Me').click();
  await button(page, 'Settings').click();
  await button(page, 'Language, Automatic').click();
  await page.getByRole('radio', { name: '简体中文' }).click();
  await button(page, 'OK').click();
  await page.getByRole('radiogroup').waitFor({ state: 'detached' });
  await button(page, '返回').click();
  await page.getByText('林悦').last().waitFor();
  await shot('chinese');
  await restart();
  await tab(page, /^首页/).waitFor();
});
