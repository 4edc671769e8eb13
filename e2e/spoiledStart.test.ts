/*
 * Spoils the replies while the app starts, while a guest finds a company and signs in, and while
 * somebody punches. Each round starts the spoiling, acts, and lets `judge` note the flaws and end
 * the spoiling. The rounds of starting and signing in then recover on whole replies and judge
 * again, which shows whether something kept from the bad ones still does harm.
 */
import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { password } from '../sandbox/wire/settings';
import { drive, type Flow, flow } from './harness';
import { leave, restart, settle } from './routes/reach';
import { failWith, seeds, watch } from './spoiled/watch';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

/** Whatever the app has kept of spoiled replies, whole ones must lead to the tabs again. */
async function recover(phone: Flow, company: string, name: string) {
  await leave(phone, '', true);
  // Signs in only if the app didn't come back to the tabs by itself. This needs whole replies, so
  // `judge` must have ended the spoiling before.
  if ((await phone.routes())[0] !== 'Tab') await drive(phone.page, 'signIn', company, name, password);
  await phone.page.getByRole('tab').first().waitFor();
}

/**
 * A start or login that stops before the tabs is no flaw here, so it just returns; the judging
 * that follows still looks at the screen.
 */
async function lookAtTabs(phone: Flow) {
  await settle(phone);
  if ((await phone.routes()).at(-1) !== 'Tab') return;
  // The tabs put off part of their loading for a second.
  await wait(1200);
  // `all` doesn't wait: it takes the tabs that are there now.
  for (const tab of await phone.page.getByRole('tab').all()) {
    // A dispatched click also gets through when a dialog lies over the tabs, where a real one
    // would wait in vain.
    await tab.dispatchEvent('click');
    await settle(phone);
  }
}

for (const [company, name] of [
  ['sandbox', 'manager'],
  ['platform', 'employee'],
] as const) {
  flow(`spoiled replies: ${name} of ${company} starts the app`, { as: name, company }, async (phone) => {
    const { spoil, judge, end } = await watch(phone);
    for (const seed of seeds(1)) {
      // Gives texts such as "1 sandbox start", so start and tabs are spoiled differently under one
      // seed.
      await spoil(`${seed} ${company} start`);
      await restart(phone);
      // The first screen either leads on or offers another try.
      await phone.page.getByRole('button').first().waitFor();
      await lookAtTabs(phone);
      await judge(`seed ${seed}, start`);
      await recover(phone, company, name);
      // Nothing is spoiled any more, so a flaw noted here is one that outlasted the bad replies.
      await judge(`seed ${seed}, the start after`);

      // Few starts get past a spoiled login.
      await spoil(`${seed} ${company} tabs`);
      // Reopens an app that has just recovered, so the tabs themselves meet the bad replies.
      await drive(phone.page, 'reopen');
      await lookAtTabs(phone);
      await judge(`seed ${seed}, tabs`);
      await recover(phone, company, name);
    }
    end();
  });
}

for (const company of ['sandbox', 'platform']) {
  flow(`spoiled replies: signing in at ${company}`, {}, async (first) => {
    const found: string[] = [];
    for (const seed of seeds(1)) {
      // The flow's own phone serves the first seed. Its context is closed at the end of the round,
      // and later seeds need a new phone that still shows Agree and Skip.
      const phone = seed === seeds(1)[0] ? first : await first.phoneOf('');
      const { page } = phone;
      const { spoil, judge } = await watch(phone, found);
      await button(page, 'Agree').click();
      await button(page, 'Skip').click();
      await page.getByRole('textbox', { name: 'Company code' }).fill(company);
      // What the page asks before the press should still get whole replies.
      await settle(phone);
      await spoil(`${seed} ${company} company`);
      await button(page, 'Submit').click();
      await judge(`seed ${seed}, company code`);

      await leave(phone, '', true);
      // The spoiled submit may have left no company behind, so it is chosen again for the login.
      await drive(page, 'chooseCompany', company);
      await leave(phone, '', true);
      await page.getByRole('textbox', { name: 'User name' }).fill('employee');
      await page.getByRole('textbox', { name: 'Password' }).fill(password);
      await page.getByRole('checkbox').click();
      await spoil(`${seed} ${company} login`);
      await button(page, 'OK').click();
      await lookAtTabs(phone);
      await judge(`seed ${seed}, login`);
      await recover(phone, company, 'employee');
      await judge(`seed ${seed}, the start after`);
      await page.context().close();
    }
    failWith(found);
  });
}

for (const [company, route] of [
  ['sandbox', 'ClockNew'],
  ['beacons', 'MobileCheckIn'],
] as const) {
  flow(`spoiled replies: punching at ${company}`, { as: 'employee', company }, async (phone) => {
    const { page, open } = phone;
    const { spoil, judge, end } = await watch(phone);
    // Runs seeds 1 and 2 unless ZARN_SEEDS says otherwise.
    for (const seed of seeds(2)) {
      await spoil(`${seed} ${company} punch`);
      await open(route);
      await settle(phone, { searches: true });
      const punch = button(page, 'Punch');
      // Spoiled replies may leave no button to press, and that alone doesn't fail the round.
      if (await punch.isVisible()) await punch.dispatchEvent('click');
      await judge(`seed ${seed}, ${route}`);
      // Back to the tabs, so that the next seed opens the route afresh.
      await leave(phone, 'Tab');
    }
    end();
  });
}
