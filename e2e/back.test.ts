import assert from 'node:assert/strict';
import { flow } from './harness';
import { enterCompany } from './signIn';

flow('Escape and the browser’s back button are the back key', {}, async ({ page }) => {
  await enterCompany(page);
  const login = page.getByRole('textbox', { name: 'User name' });
  const terms = page.getByRole('link', { name: 'Terms of Service' });
  await login.fill('employee');
  const open = async () => {
    await terms.click();
    await login.waitFor({ state: 'hidden' });
    // Two presses within a second count once.
    await page.waitForTimeout(1100);
  };

  await open();
  await page.keyboard.press('Escape');
  await login.waitFor();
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
  await page.waitForURL('about:blank');
});
