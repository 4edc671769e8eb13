/*
 * Plays the ways of signing in, changing company and renewing a password or phone number, and
 * spoils the replies to the last press of each. A way first walks up to that press on whole
 * replies, then the loop at the end starts the spoiling, presses, and has the watch judge the
 * screen. Each seed gets a phone of its own, while one list gathers the flaws of all seeds and
 * fails the test at the end.
 */
import type { Page } from 'playwright-core';
import type { Entry } from '../sandbox/wire/log';
import { password } from '../sandbox/wire/settings';
import { drive, type Flow, flow } from './harness';
import { leave, settle } from './routes/reach';
import type { Visitor } from './routes/visit';
import { failWith, seeds, watch } from './spoiled/watch';

/**
 * The last match in document order is taken, for several open screens may hold the same name.
 * Playwright ignores `exact` when the name is a pattern.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
/**
 * The name matches as a part of the label here, and `fill` replaces what the field held.
 */
const type = (page: Page, name: string, text: string) =>
  page.getByRole('textbox', { name }).last().fill(text);
const inner = (page: Page) => page.frameLocator('iframe').last();

interface Way extends Visitor {
  /**
   * `as` and `company` come from Visitor; without them the loop takes a guest of the sandbox.
   */
  title: string;
  /** Up to the press whose answers are spoiled. */
  begin(phone: Flow): Promise<unknown>;
  /**
   * Runs right after the spoiling starts, so whatever must get whole replies belongs in `begin`.
   */
  press(page: Page): Promise<unknown>;
  /**
   * Adds flaws that the watch can't see by itself. `since` is a time just before the spoiling
   * began.
   */
  flawsOf?(phone: Flow, since: string): Promise<string[]>;
}

/**
 * The notice must be there before the code is read, or there may be none yet to read.
 */
async function enterCode({ page, sentCode }: Flow) {
  await page.getByText(/sent a code to/).waitFor();
  await type(page, 'Enter the code', await sentCode());
}

/**
 * Stops short of OK: one way spoils that very press, another makes it on whole replies.
 */
async function signInWithName({ page }: Flow) {
  await type(page, 'User name', 'employee');
  await type(page, 'Password', password);
  await page.getByRole('checkbox').click();
}

/**
 * Leaves the checkbox alone, which the login by a code ticks later.
 */
async function typePhone({ page }: Flow) {
  await button(page, 'Use a code by SMS').click();
  await type(page, 'Enter your mobile number', '13800000001');
}

/**
 * Leaving the field with Tab comes before the framed page with its Continue button, so `begin`
 * waits for that button inside the frame.
 */
const continueOutside = {
  async begin({ page }: Flow) {
    await type(page, 'User name', 'employee');
    await page.keyboard.press('Tab');
    await inner(page).getByRole('button', { name: 'Continue' }).waitFor();
  },
  press: (page: Page) => inner(page).getByRole('button', { name: 'Continue' }).click(),
};

/** Whoever still sees the old company must not work in the new one. */
async function strayRequests({ page, sandbox }: Flow, since: string) {
  // Reads the log from the given time on, so requests made while the list of companies was opened
  // don't count.
  const asked = await sandbox<Entry[]>('requests', { since });
  // `isVisible` answers at once without waiting, so the screen must have settled before this is
  // called.
  const isHere = await page.getByText('Larkspur North').first().isVisible();
  return asked
    .filter(({ tenant, url }) => isHere && tenant === 'south' && !url.includes('showNewConfig'))
    .map(({ url }) => `asks ${url.split('?')[0]} of the other company`);
}

const ways: Way[] = [
  {
    title: 'another company',
    company: 'north',
    as: 'employee',
    // Ends with the list of companies open, so that the press is the choice itself.
    async begin({ page }) {
      await page.getByRole('tab').nth(1).click();
      await button(page, 'Larkspur North').click();
      await button(page, 'Larkspur South').waitFor();
    },
    press: (page) => button(page, 'Larkspur South').click(),
    flawsOf: strayRequests,
  },
  {
    title: 'a single sign-on',
    company: 'signon',
    // The name and password go into the framed page, not into the app's own fields.
    async begin({ page }) {
      await page.getByRole('checkbox').click();
      await button(page, 'Copperfield ID').click();
      await inner(page).getByLabel('Name').fill('employee');
      await inner(page).getByLabel('Password').fill(password);
    },
    press: (page) => inner(page).getByRole('button', { name: 'Sign in' }).click(),
  },
  { title: 'Quellin’s page', company: 'quellin', ...continueOutside },
  { title: 'Corvanta’s page', company: 'rudovovideva', ...continueOutside },
  {
    title: 'a code for the login',
    begin: typePhone,
    press: (page) => button(page, 'Get code').click(),
  },
  {
    title: 'a login by a code',
    // The notice reads "sent you a code" here, which `enterCode` wouldn't match, so the steps are
    // written out.
    async begin(phone) {
      await typePhone(phone);
      await button(phone.page, 'Get code').click();
      await phone.page.getByText(/sent you a code/).waitFor();
      await type(phone.page, 'Enter the code', await phone.sentCode());
      await phone.page.getByRole('checkbox').click();
    },
    press: (page) => button(page, 'OK').click(),
  },
  {
    title: 'a phone that is asked for',
    company: 'twofactor',
    begin: signInWithName,
    press: (page) => button(page, 'OK').click(),
  },
  {
    title: 'a second proof',
    company: 'twofactor',
    // OK, the slider and the sending of the code all get whole replies; just the check of the code
    // after Next is spoiled.
    async begin(phone) {
      await signInWithName(phone);
      await button(phone.page, 'OK').click();
      await phone.page.getByRole('slider').press('Enter');
      await enterCode(phone);
    },
    press: (page) => button(page, 'Next').click(),
  },
  {
    title: 'a password by a code',
    // Next is pressed twice on whole replies, before the slider and after the code, so only the
    // new password meets spoiled ones.
    async begin(phone) {
      const { page } = phone;
      await type(page, 'User name', 'employee');
      await button(page, 'Forgot password?').click();
      await button(page, 'Next').click();
      await page.getByRole('slider').press('Enter');
      await enterCode(phone);
      await button(page, 'Next').click();
      await type(page, 'Enter a new password', 'Marigold7');
      await type(page, 'Enter it again', 'Marigold7');
    },
    press: (page) => button(page, 'Submit').click(),
  },
  {
    title: 'a password by the old one',
    as: 'employee',
    async begin({ page, open }) {
      await open('ChangePassword', { isComing: 'Safe', staffId: 'employee' });
      await type(page, 'Enter your current password', password);
      await type(page, 'Enter a new password', 'Marigold7');
      await type(page, 'Enter it again', 'Marigold7');
    },
    press: (page) => button(page, 'OK').click(),
  },
  {
    title: 'a new phone number',
    as: 'nophone',
    // Starts as a person signed in under `nophone` and opens the page directly; the code goes to
    // the new number.
    async begin(phone) {
      const { page } = phone;
      await phone.open('BindPhone', { from: 'bind' });
      await type(page, 'Enter your mobile number', '13900000009');
      await button(page, 'Get code').click();
      await enterCode(phone);
    },
    press: (page) => button(page, 'Done').click(),
  },
];

for (const { title, as = '', company = 'sandbox', begin, press, flawsOf } of ways) {
  flow(`spoiled replies: ${title}`, {}, async (first) => {
    const found: string[] = [];
    for (const seed of seeds(1)) {
      // A new password or number from one seed would otherwise stand in the way of the next, which
      // types the old password again.
      await first.sandbox('reset', {});
      const phone = await first.phoneOf(as, company);
      if (!as) {
        await drive(phone.page, 'chooseCompany', company);
        await leave(phone, '', true);
      }
      // Requests of the opening screen should be done before the way begins.
      await settle(phone);
      await begin(phone);
      // A watch belongs to one phone, so each seed needs its own, but all of them write into
      // `found`.
      const { spoil, judge } = await watch(phone, found);
      const since = new Date().toISOString();
      // The title is part of the seed, as in "1 a second proof", so the ways differ under the same
      // number and a repeat gets the same text.
      await spoil(`${seed} ${title}`);
      await press(phone.page);
      await settle(phone);
      // `flawsOf` is awaited before `judge` starts, so the `settle` above can't be left to the one
      // in `judge`. Without `flawsOf` the value is undefined and `judge` falls back to an empty
      // list.
      await judge(`seed ${seed}, ${title}`, undefined, await flawsOf?.(phone, since));
      await phone.page.context().close();
    }
    // Thrown after the last seed, so one run tells the flaws of all.
    failWith(found);
  });
}
