/*
 * Follows four ways to a new password in the running app, from the company page to the Home tab. A
 * forgotten one is reset by a code, a first login demands a change, an expired one is replaced by
 * typing the old, and one login must link a phone number first. sentCode is read after the page
 * reports the sending, because the code doesn't exist before. Faults are armed ahead of the step
 * that sends the affected request.
 */
import assert from 'node:assert/strict';
import { flow } from './harness';
import { enterCompany } from './signIn';

flow('a forgotten password is replaced by a code, and the new one counts', {}, async (run) => {
  const { page, sandbox, sentCode, shot } = run;
  const next = page.getByRole('button', { name: 'Next' }).last();

  await enterCompany(page);
  await page.getByRole('textbox', { name: 'User name' }).fill('employee');
  await page.getByRole('button', { name: 'Forgot password?' }).click();
  await next.click();
  // Refuses one request for a code. Enter on the slider sends that request, so the fault must be
  // in place before it; "Get code" then asks again and is served.
  await sandbox('fault', { match: 'sendSMSMobile', kind: 'refuse', text: 'Please try again.', times: 1 });
  await page.getByRole('slider').press('Enter');
  await page.getByText('Please try again.').click();
  await page.getByRole('button', { name: 'Get code' }).click();

  await page.getByText(/sent a code to/).waitFor();
  const code = page.getByRole('textbox', { name: 'Enter the code' });
  // A wrong code must leave the page usable: the same field takes the real code afterwards, and
  // fill replaces the six zeros.
  await code.fill('000000');
  await code.press('Enter');
  await page.getByText('Please enter the correct verification code.').click();
  await code.fill(await sentCode());
  await shot('code');
  await code.press('Enter');

  await page.getByRole('textbox', { name: 'Enter a new password' }).fill('Marigold7');
  const again = page.getByRole('textbox', { name: 'Enter it again' });
  await again.fill('Marigold7');
  await shot('new password');
  await again.press('Enter');
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  await page.getByText('Your password has been changed.').waitFor();

  await run.restart();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  const logins = await sandbox<{ url: string; note?: string }[]>('requests');
  // The comparison fixes the number as well: exactly two login requests in the whole run, neither
  // with a note. The restart has reached Home without anything being typed again.
  assert.deepEqual(
    logins.filter(({ url }) => url.includes('login/login')).map(({ note }) => note),
    [undefined, undefined],
  );
});

flow('the first login goes on with a new password, even when the answer to it is lost', {}, async (run) => {
  const { page, sentCode, shot, loseAnswer } = run;
  await enterCompany(page);
  await page.getByRole('textbox', { name: 'User name' }).fill('firstchange');
  await page.getByRole('textbox', { name: 'Password' }).fill('sandbox');
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await page.getByRole('button', { name: 'Change password now' }).click();
  await page.getByRole('slider').hover();
  await page.mouse.down();
  // The first flow works the slider by keyboard, this one by pointer. hover has put the pointer on
  // it, and the four steps send moves in between instead of one jump to the end.
  await page.mouse.move(380, 400, { steps: 4 });
  await page.mouse.up();
  await page.getByText(/sent a code to/).waitFor();
  const code = page.getByRole('textbox', { name: 'Enter the code' });
  await code.fill(await sentCode());
  await code.press('Enter');

  await page.getByRole('textbox', { name: 'Enter a new password' }).fill('Marigold7');
  const again = page.getByRole('textbox', { name: 'Enter it again' });
  await again.fill('Marigold7');
  // Only the answer is lost, so the app can't tell whether the password has changed. Pressing
  // Enter once more with the same password has to lead to Home all the same.
  await loseAnswer('modifypassword');
  await again.press('Enter');
  await page.getByText(/new password may already be in effect/).waitFor();
  await shot('no answer');
  await again.press('Enter');
  await page.getByRole('tab', { name: 'Home' }).waitFor();
});

flow('whoever has no phone for a code replaces an expired password by the old one', {}, async ({ page }) => {
  await enterCompany(page);
  await page.getByRole('textbox', { name: 'User name' }).fill('expired');
  await page.getByRole('textbox', { name: 'Password' }).fill('sandbox');
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await page.getByText(/Your password has expired/).waitFor();
  await page.getByRole('button', { name: 'Change password now' }).click();

  // The old password takes the place of the code here, so this flow has no use for sentCode.
  await page.getByRole('textbox', { name: 'Enter your current password' }).fill('sandbox');
  await page.getByRole('textbox', { name: 'Enter a new password' }).fill('Marigold7');
  await page.getByRole('textbox', { name: 'Enter it again' }).fill('Marigold7');
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
});

flow(
  'a login that lacks a phone number and a new password gets both before the tabs',
  {},
  async ({ page, sentCode }) => {
    // The user name is that of the flow before, but this company wants a linked phone as well. The
    // number and its code come first, then the new password, and the current one is not asked for
    // again.
    await enterCompany(page, 'twofactor');
    await page.getByRole('textbox', { name: 'User name' }).fill('expired');
    await page.getByRole('textbox', { name: 'Password' }).fill('sandbox');
    await page.getByRole('checkbox').click();
    await page.getByRole('button', { name: 'OK', exact: true }).click();
    await page.getByRole('button', { name: 'Link now' }).click();

    await page.getByRole('textbox', { name: 'Enter your mobile number' }).fill('13800000077');
    await page.getByRole('button', { name: 'Get code' }).click();
    await page.getByText(/sent a code to/).waitFor();
    await page.getByRole('textbox', { name: 'Enter the code' }).fill(await sentCode());
    await page.getByRole('button', { name: 'Next' }).click();

    await page.getByRole('textbox', { name: 'Enter a new password' }).fill('Marigold7');
    await page.getByRole('textbox', { name: 'Enter it again' }).fill('Marigold7');
    await page.getByRole('button', { name: 'Submit' }).click();
    await page.getByRole('tab', { name: 'Home' }).waitFor();
  },
);
