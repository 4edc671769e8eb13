import assert from 'node:assert/strict';
import { flow } from './harness';
import { begin, enterCompany, signIn } from './signIn';

flow('a new phone finds its company, and knows it after a restart', {}, async ({ page, restart, shot }) => {
  await begin(page);

  const code = page.getByRole('textbox', { name: 'Company code' });
  await code.fill('nowhere');
  await page.getByRole('button', { name: 'Submit' }).click();
  await page.getByText('There is no company with the code "nowhere".').waitFor();
  assert.equal(await code.inputValue(), 'NOWHERE');
  await shot('unknown code');

  await code.fill('sandbox');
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
    await page.getByRole('button', { name: 'Agree', exact: true }).click();
    await page.getByRole('button', { name: 'Next' }).click();
    // A hasty second press would count as one with the first.
    await page.waitForTimeout(500);
    await page.getByRole('button', { name: 'Get started' }).click();
    await shot('company code');
    await page.getByRole('textbox', { name: 'Company code' }).fill('sandbox');
    await page.keyboard.press('Enter');
    await page.getByText('Sign in to SANDBOX').waitFor();
    await page.waitForTimeout(500);
    assert.equal(await page.getByText('Sign in to SANDBOX').isVisible(), true);
  },
);

flow('a start without the back end can be tried again', {}, async ({ page, restart, sandbox }) => {
  await page.getByRole('button', { name: 'Agree', exact: true }).click();
  await page.getByRole('button', { name: 'Skip' }).waitFor();
  await sandbox('fault', { match: 'cloudDESDate', kind: 'lost', times: 1 });
  await restart();
  // Meanwhile people can punch.
  await page.getByRole('button', { name: 'Reconnect' }).click();
  await page.getByRole('textbox', { name: 'Company code' }).waitFor();
});

flow('who signed in yesterday comes straight to the tabs', {}, async ({ page, restart, shot }) => {
  await enterCompany(page);
  await signIn(page);

  // Also a page that is only there for a moment.
  await page.addInitScript(() => {
    new MutationObserver(() => {
      if (document.body?.textContent?.includes('Sign in'))
        document.documentElement.dataset.flash = 'login page';
    }).observe(document, { childList: true, subtree: true });
  });
  await restart();
  await page.getByRole('tab').first().waitFor();
  await shot('tabs');
  assert.equal(await page.locator('html').getAttribute('data-flash'), null);
  const steps = await page.evaluate(() => performance.getEntriesByType('measure').map(({ name }) => name));
  assert.ok(steps.includes('start: total'), `the start was timed: ${steps}`);
});
