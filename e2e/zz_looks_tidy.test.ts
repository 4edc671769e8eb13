/*
 * Leads a browser through six flows around signing in and takes named pictures on the way. Each
 * flow starts with the company's page, and its options may name the scenario it runs in, such as
 * `update`. Hardly anything is compared: a flow fails when a control or text it looks for does not
 * turn up in time. The fixed pauses ahead of a `shot` give the screen time to settle.
 */
import { flow } from '/work/main/e2e/harness';
import { enterCompany, signIn, begin } from '/work/main/e2e/signIn';
/**
 * `exact` compares the whole name, case included. Without it, 'OK' would also find longer names
 * that contain these letters.
 */
const b = (page: any, name: any) => page.getByRole('button', { name, exact: true });
const wait = (page: any) => page.waitForTimeout(700);
flow('one', {}, async ({ page, shot }) => {
  await enterCompany(page);
  await page.getByRole('textbox', { name: 'User name' }).fill('firstchange');
  await page.getByRole('textbox', { name: 'Password' }).fill('sandbox');
  await wait(page); await shot('login');
  await b(page, 'OK').click(); await wait(page); await shot('consent');
  await b(page, 'Agree and continue').click(); await wait(page); await page.waitForTimeout(800); await shot('policy');
  // What was typed is gone after a reload, so the second user needs the checkbox and both fields
  // again.
  await page.reload(); await page.waitForTimeout(1500);
  await page.getByRole('checkbox').click();
  await page.getByRole('textbox', { name: 'User name' }).fill('otherphone');
  await page.getByRole('textbox', { name: 'Password' }).fill('sandbox');
  await b(page, 'OK').click(); await page.getByText(/linked to another phone/).waitFor(); await wait(page); await shot('otherphone');
});
flow('two', {}, async ({ page, shot }) => {
  await enterCompany(page);
  await b(page, 'Forgot password?').click(); await wait(page); await shot('forgot');
  // Playwright refuses to click where several elements match, so `last()` settles on one 'Next'.
  await page.getByPlaceholder('Enter your user name').fill('nobodyatall'); await b(page, 'Next').last().click(); await page.waitForTimeout(1000); await shot('nobody');
});
flow('three', { scenario: 'update' }, async ({ page, shot }) => {
  await enterCompany(page); await page.waitForTimeout(1500); await shot('forced');
});
flow('four', {scenario: 'notices'}, async ({ page, shot }) => {
  await enterCompany(page); await signIn(page); await page.waitForTimeout(3000); await shot('notices');
});
flow('five', {}, async ({ page, shot }) => {
  await enterCompany(page, 'twofactor');
  await page.getByRole('checkbox').click();
  await page.getByRole('textbox', { name: 'User name' }).fill('nophone');
  await page.getByRole('textbox', { name: 'Password' }).fill('sandbox');
  await b(page, 'OK').click(); await page.waitForTimeout(2000); await shot('bindprompt');
});
flow('six', {scenario:'updatelater'}, async ({ page, restart, shot }) => {
  await enterCompany(page); await b(page,'Later').click(); await signIn(page); await restart();
  // The tab's and the row's names include their hints of something new, so these lookups check the
  // hints too.
  await page.getByRole('tab', { name: 'Me, something new' }).click(); await wait(page);
  await b(page, 'Version, New version 26.10.0').click(); await b(page,'Update now').waitFor(); await wait(page); await shot('newversion');
});
