/*
 * Changes what belongs to the person's own account: phone number, e-mail address, password,
 * fingerprint sign-in, reminders, feedback and signing out. The flows about settings enter through
 * `openSettings`, and those that bind a new number or address prove it with `enterCode`. Effects
 * are checked where they last, after a restart, in the browser's storage or in what the sandbox
 * received. Several steps depend on listening or waiting before the act that sets things off.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { attach } from './attach';
import { type Flow, flow } from './harness';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
/**
 * Each click waits for its button to appear, so one call can lead through several pages.
 */
const press = async (page: Page, ...names: (string | RegExp)[]) => {
  for (const name of names) await button(page, name).click();
};

async function openSettings(page: Page, row: string): Promise<void> {
  // Lets "Me" and "Me, 1 new" through but not "Messages".
  await page.getByRole('tab', { name: /^Me(,|$)/ }).click();
  await press(page, 'Settings', row);
}

/**
 * The code is fetched only after the app says it was sent, because before that there may be none,
 * or an older one.
 */
async function enterCode({ page, sentCode }: Flow): Promise<void> {
  await press(page, 'Get code');
  await page
    .getByText(/We.ve sent a code/)
    .last()
    .waitFor();
  await page
    .getByRole('textbox', { name: /code/i })
    .last()
    .fill(await sentCode());
}

flow('phone number and e-mail address are changed', { as: 'employee', company: 'email' }, async (phone) => {
  const { page, shot, routes } = phone;
  await openSettings(page, 'Account and security');
  await button(page, /138\*{4}0001/).waitFor();
  await shot('security');
  await press(page, /138\*{4}0001/);
  await button(page, 'Change mobile number').waitFor();
  await shot('bound');
  await press(page, 'Change mobile number');
  await page.getByRole('textbox').first().fill('13912345678');
  await enterCode(phone);
  await shot('bind');
  await press(page, 'Done');
  await page.getByText('Your mobile number has been changed.').waitFor();
  // The pages for binding a number have closed themselves, and the settings are on top again. The
  // next step relies on it.
  assert.deepEqual(await routes(), ['Tab', 'Setting']);

  await press(page, 'Account and security', /^E-mail/, 'Change e-mail address');
  await page.getByRole('textbox').first().fill('joy@example.org');
  await enterCode(phone);
  await press(page, 'Done');
  await page.getByText('Your e-mail address has been changed.').waitFor();
  await phone.restart();
  await openSettings(page, 'Account and security');
  // 13912345678 is shown with its first three and last four digits. The address keeps three
  // characters at either end, with six stars between them however long the middle is.
  await button(page, /139\*{4}5678/).waitFor();
  await button(page, /joy\*{6}org/).waitFor();
});

flow('fingerprint sign-in is switched on and used', { as: 'employee' }, async ({ page, restart }) => {
  await openSettings(page, 'Account and security');
  await page.getByRole('switch').click();
  // The sensor's question comes as a browser dialog during the restart. It is awaited beforehand
  // because Playwright dismisses a dialog that nobody listens for.
  const sensor = page.waitForEvent('dialog');
  await restart();
  await (await sensor).accept();
  // The tabs open without a password having been typed.
  await page.getByRole('tab', { name: /^Home/ }).waitFor();
});

flow('feedback takes a screenshot and a photo along', { as: 'employee' }, async ({ page, sandbox, shot }) => {
  // The app listens a moment after the tabs have opened, and has cleared the reminders by then.
  await page.waitForFunction("localStorage.getItem('zarn.reminders')");
  // This key plays the part of a screenshot, upon which the app offers to send feedback.
  await page.keyboard.press('PrintScreen');
  await button(page, 'Send feedback').waitFor();
  await shot('prompt');
  await press(page, 'Send feedback');
  await page.getByText('Idea').click();
  await page.getByRole('textbox').fill('Please show the week on the home page.');
  await attach(page);
  // The screenshot is already attached, so the photo makes two of the five allowed. The count may
  // be written with or without spaces.
  await page.getByText('2 / 5').or(page.getByText('2/5')).waitFor();
  // A click at the far left sets the first slider to 0. The last one goes a single step to the
  // left, and the summary below expects 4 for it.
  await page
    .getByRole('slider')
    .first()
    .click({ position: { x: 2, y: 20 } });
  await page.getByRole('slider').last().press('ArrowLeft');
  await shot('form');
  await press(page, 'Submit');
  await page.getByText(/helps us make the app better/).waitFor();
  await shot('sent');
  const [sent] = await sandbox<{ summary: string; files: unknown[] }[]>('feedback');
  assert.deepEqual([sent?.summary, sent?.files.length], ['Idea-推荐值0-满意度4', 2]);
});

flow('reminders follow the roster until signing out', { as: 'employee' }, async ({ page, shot }) => {
  await openSettings(page, 'Punch reminders');
  await page.getByRole('switch', { name: 'Before work' }).click();
  await press(page, 'Add a time before work');
  await page.getByText('30 min before work').waitFor();
  await shot('minutes');
  await press(page, /^(OK|Confirm|Done)$/);
  await page.getByText('The reminder has been added.').waitFor();
  await shot('added');
  const placed = JSON.parse(await page.evaluate("localStorage.getItem('zarn.reminders')")) as {
    name: string;
  }[];
  // One time added must place more than one reminder, each with the chosen 30 minutes in its name.
  assert.ok(placed.length > 1 && placed.every(({ name }) => name.startsWith('10000_30_')));
  await press(page, 'Back', 'Sign out');
  // Signing out has to leave an empty list. A missing entry would not do.
  await page.waitForFunction("localStorage.getItem('zarn.reminders') === '[]'");
});

flow(
  'a password changed in the settings ends the session',
  { as: 'employee' },
  async ({ page, sentCode }) => {
    await openSettings(page, 'Account and security');
    await press(page, 'Change password');
    // Enter on the slider stands in for dragging it. The code is then sent without "Get code",
    // which is why `enterCode` is not used.
    await page.getByRole('slider').press('Enter');
    await page.getByText(/sent a code to/).waitFor();
    const code = page.getByRole('textbox', { name: 'Enter the code' });
    await code.fill(await sentCode());
    await code.press('Enter');
    await page.getByRole('textbox', { name: 'Enter a new password' }).fill('Marigold7');
    await page.getByRole('textbox', { name: 'Enter it again' }).fill('Marigold7');
    await press(page, 'Submit');
    await page.getByText('Your password has been changed.').waitFor();
    // The app asks for the user name again, so the old session is over.
    await page.getByRole('textbox', { name: 'User name' }).waitFor();
  },
);

flow('signing out works without a network', { as: 'employee' }, async ({ page, open }) => {
  // What the tabs load a moment after they have opened.
  await page.waitForFunction("localStorage.getItem('zarn.reminders')");
  // Opening the settings makes the app load the script of the sign-in page. It is awaited from
  // before that, and to its last byte, because once requests are cut off the page could not be
  // loaded any more.
  const loaded = page.waitForResponse(/\/Login-[^/]*\.js/);
  await open('Setting');
  await (await loaded).finished();
  await page.waitForLoadState('networkidle');
  // The check for updates loads its code at a time of its own.
  await page.route(
    ({ href }) => !href.includes('/hotUpdate-'),
    (route) => route.abort(),
  );
  await press(page, 'Sign out');
  await page.getByRole('textbox', { name: 'User name' }).waitFor();
});
