/*
 * Checks how the app gets from its first screen to the login or the tabs: on a new phone, in a
 * language read from right to left, with a lost request, with scripts that fail to load, with
 * agreements due, and for somebody already signed in. A flow brings the phone into a state, often
 * restarts it, and then looks at what comes up. Two of them also watch for texts that show for a
 * moment only.
 */
import assert from 'node:assert/strict';
import { flow } from './harness';
import { begin, enterCompany, signIn } from './signIn';
import { wordingIn } from './wording';

flow('a new phone finds its company, and knows it after a restart', {}, async ({ page, restart, shot }) => {
  await page.locator('#start-picture').waitFor({ state: 'detached' });
  await begin(page);

  const code = page.getByRole('textbox', { name: 'Company code' });
  await code.fill('nowhere');
  await page.getByRole('button', { name: 'Submit' }).click();
  await page.getByText('There is no company with the code "nowhere".').waitFor();
  // After a refusal the typed code stays in the field to be corrected.
  assert.equal(await code.inputValue(), 'nowhere');
  await shot('unknown code');

  await code.fill('sandbox');
  // Enter must do the same as the Submit button used above.
  await code.press('Enter');
  await page.getByText('Sign in to SANDBOX').waitFor();
  await restart();
  await page.getByText('Sign in to SANDBOX').waitFor();
  await shot('after a restart');
});

flow(
  'an Arabic phone is read from right to left, until its company only speaks English',
  { language: 'ar-SA' },
  async ({ page, shot }) => {
    // Looks the Arabic labels up by their English wording, so the test holds no copy of them.
    const { whole } = wordingIn('ar');
    await page.getByRole('button', { name: whole('Agree') }).click();
    await page.getByRole('button', { name: whole('Next') }).click();
    // A hasty second press would count as one with the first.
    await page.waitForTimeout(500);
    await page.getByRole('button', { name: whole('Get started') }).click();
    await shot('company code');
    await page.getByRole('textbox', { name: whole('Company code') }).fill('codes');
    await page.keyboard.press('Enter');
    await page.getByText('Sign in to CODES').waitFor();
    await page.waitForTimeout(500);
    // `waitFor` is content with a text that flashes by, so it is looked at again half a second
    // later.
    assert.equal(await page.getByText('Sign in to CODES').isVisible(), true);
  },
);

flow('a start without the back end can be tried again', {}, async ({ page, restart, sandbox }) => {
  await page.getByRole('button', { name: 'Agree', exact: true }).click();
  await page.getByRole('button', { name: 'Skip' }).waitFor();
  // One request is lost and no more, so the start fails once and Reconnect can succeed.
  await sandbox('fault', { match: 'cloudDESDate', kind: 'lost', times: 1 });
  await restart();
  // Meanwhile people can punch.
  await page.getByRole('button', { name: 'Reconnect' }).click();
  await page.getByRole('textbox', { name: 'Company code' }).waitFor();
});

flow('a start whose scripts do not arrive says so and can be tried again', {}, async ({ page }) => {
  await enterCompany(page);
  await page.getByText('Sign in to SANDBOX').waitFor();
  // On a page of its own, for the errors are meant to be there.
  const late = await page.context().newPage();
  for (const [script, text] of [
    ['__common', 'Zarn couldn’t start'],
    ['index', 'Zarn couldn’t start'],
    ['Login', 'This page could not be opened'],
  ] as const) {
    // The part after the hyphen may change with each build, so any will do: `index` matches a file
    // such as /index-a1B2.js.
    const files = new RegExp(`/${script}-\\w+\\.js`);
    await late.route(files, (request) => request.abort());
    // Returns as soon as the navigation is committed; the wait for the text does the rest.
    await late.goto(page.url(), { waitUntil: 'commit' });
    await late.getByText(text).waitFor();
    // The scripts must get through again before the press, or the second try would fail as well.
    await late.unroute(files);
    await late.getByRole('button', { name: 'Try again' }).click();
    await late.getByText('Sign in to SANDBOX').waitFor();
  }
});

flow('agreements that are due come before the tabs, one by one', {}, async ({ page, restart, sandbox }) => {
  await enterCompany(page);
  await signIn(page);
  // The agreements fall due only after signing in, so it is the restart that meets them.
  await sandbox('reset', { scenario: 'agreements' });
  // Also what only shines through while a page comes or goes.
  await page.addInitScript(() => {
    // The mark on the html element stays when the text has gone again, so the check at the end can
    // still find it.
    new MutationObserver(() => {
      if (document.getElementById('root')?.textContent?.includes('couldn’t start'))
        document.documentElement.dataset.flash = 'trouble';
    }).observe(document, { childList: true, subtree: true });
  });
  // Init scripts run in documents opened after they were added, so the restart must come later
  // than the observer.
  await restart();
  const agree = page.getByRole('button', { name: 'Agree', exact: true });
  // A refusal doesn't get past the agreements: the first of them is still to be agreed to
  // afterwards.
  await page.getByRole('button', { name: 'Refuse' }).click();
  await page.getByRole('button', { name: 'Confirm' }).click();
  for (const title of ['Attendance data', 'Punch photos']) {
    await page.frameLocator('iframe').getByText(title).waitFor();
    // A hasty second press would count as one with the first.
    await page.waitForTimeout(500);
    await agree.click();
  }
  await page.getByRole('tab').first().waitFor();
  assert.equal(await page.locator('html').getAttribute('data-flash'), null);
});

flow('who signed in yesterday comes straight to the tabs', {}, async ({ page, restart, shot }) => {
  await enterCompany(page);
  await signIn(page);

  // Also a page that is only there for a moment.
  await page.addInitScript(() => {
    // Looks at each change of the document, since a login page that gives way to the tabs at once
    // would escape a check made afterwards.
    new MutationObserver(() => {
      if (document.body?.textContent?.includes('Sign in'))
        document.documentElement.dataset.flash = 'login page';
    }).observe(document, { childList: true, subtree: true });
  });
  await restart();
  await page.getByRole('tab').first().waitFor();
  await page.locator('#start-picture').waitFor({ state: 'detached' });
  await shot('tabs');
  assert.equal(await page.locator('html').getAttribute('data-flash'), null);
  const steps = await page.evaluate(() => performance.getEntriesByType('measure').map(({ name }) => name));
  // The app must have left a measure of this name in the browser's performance entries.
  assert.ok(steps.includes('start: total'), `the start was timed: ${steps}`);
});
