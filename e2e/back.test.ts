/*
 * Checks that Escape and the browser's history act as one back key: they close the top page, keep
 * what lies beneath, and leave the app only from its first page. The app ignores a second press
 * within a second, so the flows pause 1100 ms between presses. Without those pauses a press would
 * be swallowed, and the wait after it would fail.
 */
import assert from 'node:assert/strict';
import { flow } from './harness';
import { enterCompany } from './signIn';

flow('Escape and the browser’s back button are the back key', {}, async ({ page }) => {
  await enterCompany(page);
  const login = page.getByRole('textbox', { name: 'User name' });
  const terms = page.getByRole('link', { name: 'Terms of Service' });
  // Typed in first, so that the end can show that going back kept the sign-in page and didn't load
  // it anew.
  await login.fill('employee');
  const open = async () => {
    await terms.click();
    await login.waitFor({ state: 'hidden' });
    // Two presses within a second count once.
    await page.waitForTimeout(1100);
  };

  // Nobody means to leave the page by it.
  await page.keyboard.press('Escape');
  await open();
  await page.keyboard.press('Escape');
  await login.waitFor();
  // Closing a page has to put the focus back on the link that opened it.
  assert.ok(await terms.evaluate((link) => link === document.activeElement), 'the keyboard lost its place');
  await open();
  await page.goBack();
  await login.waitFor();
  assert.equal(await login.inputValue(), 'employee');

  // Also from within a field.
  const forgotten = page.getByRole('button', { name: 'Forgot password?' });
  await forgotten.click();
  await page.getByPlaceholder('Enter your user name').focus();
  await page.waitForTimeout(1100);
  await page.keyboard.press('Escape');
  await forgotten.waitFor();

  await page.waitForTimeout(1100);
  await page.goBack();
  // The tab's blank first page: from the sign-in page, the browser's button leaves the app, as
  // Escape did not.
  await page.waitForURL('about:blank');
});

flow('where there is no page to leave the app for, the back key goes on working', {}, async ({ page }) => {
  await enterCompany(page);
  // The wait for the popup starts together with the call that opens it. `void` keeps the new
  // window from becoming the result, which would have to be handed back from the page.
  const [tab] = await Promise.all([page.waitForEvent('popup'), page.evaluate('void open(location.href)')]);
  const login = tab.getByRole('textbox', { name: 'User name' });
  await login.click();
  // This tab began with the app, so there is nothing to go back to. The press must not use up the
  // back key for the page opened next.
  await tab.goBack();
  await tab.waitForTimeout(1100);
  await tab.getByRole('link', { name: 'Terms of Service' }).click();
  await login.waitFor({ state: 'hidden' });
  await tab.waitForTimeout(1100);
  await tab.goBack();
  await login.waitFor();
});

flow('the back button leaves out what a closed web page went through', {}, async ({ page }) => {
  await enterCompany(page, 'signon');
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'Copperfield ID', exact: true }).click();
  // Steps within a frame join the history of the whole tab, and they stay behind when the frame is
  // closed.
  await page.frameLocator('iframe').getByText('I have no Copperfield ID').click();
  await page.getByText(/didn’t let you in/).waitFor();
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();

  const terms = page.getByRole('link', { name: 'Terms of Service' });
  await terms.click();
  await terms.waitFor({ state: 'hidden' });
  await page.waitForTimeout(1100);
  // One press has to close the terms, and one more has to leave the app. An entry left over from
  // the frame would take up one of them.
  await page.goBack();
  await terms.waitFor();
  await page.waitForTimeout(1100);
  await page.goBack();
  await page.waitForURL('about:blank');
});

flow(
  'the back button first goes back within a web page',
  { as: 'employee', company: 'pages' },
  async (phone) => {
    const { page, routes } = phone;
    await page.getByRole('tab').nth(1).click();
    await page.getByRole('button', { name: 'Leave', exact: true }).click();
    const web = page.frameLocator('iframe').last();
    await web.getByRole('button', { name: 'Next step' }).click();
    // Step 2 adds to this heading, so the exact match on "Request leave" below holds for the first
    // step alone.
    await web.getByText('Request leave · Step 2').waitFor();
    // A press beside the page, which the browser could take for a reason to stay.
    await page.getByRole('heading').last().click();
    await page.evaluate('void history.back()');
    await web.getByText('Request leave', { exact: true }).waitFor();
    // The web page is still open: the press went to the frame's history, and the app's own pages
    // did not change.
    assert.deepEqual(await routes(), ['Tab', 'BridgeWebView']);
    await page.waitForTimeout(1100);
    await page.evaluate('void history.back()');
    await web.getByText('Request leave', { exact: true }).waitFor({ state: 'hidden' });
    assert.deepEqual(await routes(), ['Tab']);
  },
);
