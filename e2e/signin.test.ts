/*
 * Signs in through the real screens by password and by SMS code, and checks what happens after a
 * restart, a night in the background and a refusal. Several flows count the login requests that
 * the sandbox has seen, so a needless second login fails even when the screen looks right. Waits
 * for a response are created before the step that causes it, and faults are set before the request
 * they should hit.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { type Flow, flow } from './harness';
import { enterCompany, signIn } from './signIn';

/**
 * Replaces what the boxes hold, so it also serves for another try after a refusal.
 */
async function type(page: Page, name: string, password = 'sandbox'): Promise<void> {
  await page.getByRole('textbox', { name: 'User name' }).fill(name);
  await page.getByRole('textbox', { name: 'Password' }).fill(password);
}

/**
 * This tab appears only after a sign-in, so waiting for it means waiting for the login to finish.
 */
const tabs = (page: Page) => page.getByRole('tab', { name: 'Home' });
/** Nothing has been asked for a while. */
async function silence(sandbox: Flow['sandbox']): Promise<void> {
  // Compares two counts taken 800 ms apart. The start value of -1 can't equal a count, so there is
  // at least one pause: with 5 requests, then 7, then 7, it ends after the second.
  const asked = async () => (await sandbox<unknown[]>('requests')).length;
  for (let before = -1, now = await asked(); before !== now; now = await asked()) {
    before = now;
    await new Promise((later) => setTimeout(later, 800));
  }
}

const logins = async (sandbox: Flow['sandbox']) =>
  (await sandbox<{ url: string }[]>('requests')).filter(({ url }) => url.includes('login/login')).length;

flow('from the company code to the tabs, and back to them', {}, async ({ page, restart, sandbox, shot }) => {
  await enterCompany(page);
  await type(page, 'employee');
  await shot('login');
  // The checkbox has not been ticked, so Enter brings up the question that is agreed to below.
  await page.getByRole('textbox', { name: 'Password' }).press('Enter');
  // The answer to the login has to be waited for, and then one round of all else; no more.
  const ms = 2000;
  // The delays must be set before the agreement sends the login. Each works once, so the restart
  // further down is not slowed.
  for (const match of ['login/login', 'GetSysParaInfo', 'encrypt/userinfo', 'getCommonAndStoreConfigNew']) {
    await sandbox('fault', { match, kind: 'slow', ms, times: 1 });
  }
  await page.getByRole('button', { name: 'Agree and continue' }).click();
  await tabs(page).waitFor();
  await shot('tabs');

  const phases = await page.evaluate(() =>
    performance
      .getEntriesByType('measure')
      .filter(({ name }) => name.startsWith('login: '))
      .map(({ name, duration }) => [name, Math.round(duration)] as const),
  );
  console.log(phases.map(([name, duration]) => `${name} ${duration} ms`).join(', '));
  // A missing measure gives undefined here and fails the check below instead of passing as fast.
  const total = Object.fromEntries(phases)['login: total'];
  // The login and one parallel round take about 4000 ms. A third request waiting in line would
  // bring it to 6000, the limit.
  assert.ok(total !== undefined && total < 3 * ms, 'requests wait for each other');

  await restart();
  await tabs(page).waitFor();
  // One login with the typed password and one after the restart, which nobody typed.
  assert.equal(await logins(sandbox), 2);
});

flow('whoever left the app open is signed in again the next morning', {}, async ({ page, sandbox }) => {
  await enterCompany(page);
  const lastOfAll = page.waitForResponse(/getSystemHintInfo/);
  await signIn(page);
  await lastOfAll;
  // A request still on its way when the session expires could be refused and start a login of its
  // own, which would spoil the count.
  await silence(sandbox);
  const before = await logins(sandbox);
  await sandbox('expire', {});
  const signedIn = page.waitForResponse(/login\/login/);
  // Plays a night in the background: the page is hidden, the clock jumps 14 hours, the page shows
  // again. Listeners run during dispatchEvent, so the true clock can return right after.
  await page.evaluate(() => {
    const now = Date.now;
    const show = (isHidden: boolean) => {
      Object.defineProperty(document, 'hidden', { value: isHidden, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    };
    show(true);
    Date.now = () => now() + 14 * 3600 * 1000;
    show(false);
    Date.now = now;
  });
  await signedIn;
  await tabs(page).waitFor();
  assert.equal(await logins(sandbox), before + 1);
  // The renewal has to go unseen, without the message about an expired session.
  assert.equal(await page.getByText('Your sign-in has expired').count(), 0);
});

flow('whoever is refused can try again with what was typed', {}, async ({ page, sandbox, shot }) => {
  await enterCompany(page);
  // Ticked once for all tries below; a refusal must not clear it, or Enter would ask again.
  await page.getByRole('checkbox').click();
  for (const [name, password, text] of [
    ['employee', 'wrong', 'User name or password is wrong.'],
    ['left', 'sandbox', 'This account has been disabled.'],
  ] as const) {
    await type(page, name, password);
    await page.getByRole('textbox', { name: 'Password' }).press('Enter');
    await page.getByText(text).waitFor();
  }
  await shot('refused');
  // The last name tried is still there, so only the wrong part needs retyping.
  assert.equal(await page.getByRole('textbox', { name: 'User name' }).inputValue(), 'left');

  await type(page, 'otherphone');
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await page.getByText(/linked to another phone/).waitFor();
  await page.getByRole('dialog').getByRole('textbox').fill('My phone broke');
  await page.getByRole('button', { name: 'Submit' }).click();
  await page.getByText(/request has been sent/).waitFor();
  // Holds the login open for 800 ms, so that the second Enter arrives while the first is still
  // being answered.
  await sandbox('fault', { match: 'login/login', kind: 'slow', ms: 800, times: 1 });
  const before = await logins(sandbox);
  await page.getByRole('textbox', { name: 'Password' }).press('Enter');
  await page.keyboard.press('Enter');
  await tabs(page).waitFor();
  // Two presses, one login.
  assert.equal(await logins(sandbox), before + 1);
});

flow('a code by SMS does as well, in Chinese', { language: 'zh-CN' }, async (phone) => {
  const { page, restart, sentCode, shot } = phone;
  await page.getByRole('button', { name: '同意', exact: true }).click();
  await page.getByRole('button', { name: '跳过' }).click();
  await page.getByRole('textbox', { name: '企业代码' }).fill('sandbox');
  await page.getByRole('button', { name: '提交' }).click();
  await page.getByRole('button', { name: '短信验证码登录' }).click();
  await page.getByRole('textbox', { name: '请输入手机号' }).fill('13800000001');
  await page.getByRole('button', { name: '获取验证码' }).click();
  await page.getByText('验证码已发送').waitFor();
  await shot('code sent');
  // The code is asked for only after the screen says it was sent; before that there may be none.
  await page.getByRole('textbox', { name: '请输入验证码' }).fill(await sentCode());
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: '确定' }).click();
  await page.getByRole('tab', { name: '首页' }).waitFor();
  // No password was typed here, so the restart shows that a sign-in by code lasts without one.
  await restart();
  await page.getByRole('tab', { name: '首页' }).waitFor();
});
