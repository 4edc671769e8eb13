/*
 * Runs two attendance flows, once in the default language and once in Arabic, where the layout is
 * mirrored. Expected texts go through wordingIn, so the same steps serve both. The first flow
 * takes an exception from the employee to the manager and back; the second walks through one pay
 * period, from its totals to single days and punches.
 */
import type { Page } from 'playwright-core';
import { attach } from './attach';
import { flow } from './harness';
import { wordingIn } from './wording';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

for (const [direction, start] of [
  ['left to right', { language: undefined }],
  ['right to left', { company: 'arabic', language: 'ar' }],
] as const) {
  // As used here, `part` goes into larger patterns and `whole` names a complete text.
  const { part, whole } = wordingIn(start.language);
  const once = part('{count}×', { count: 1 });
  const appeal = new RegExp(`^${part('Appeal')}, `);

  flow(
    `${direction}: a missed punch is appealed with a photo, approved, and gone from list and badge`,
    { ...start, as: 'nophone' },
    async (employee) => {
      const { page, shot } = employee;
      // "No punch" is matched as it stands in both languages, and only the count is translated. In
      // English the pattern is `^No punch, 1×$`.
      await button(page, new RegExp(`^No punch, ${once}$`)).click();
      await button(page, appeal).waitFor();
      await shot('list');
      await button(page, appeal).click();
      await page.getByRole('textbox', { name: whole('Details') }).fill('My phone was flat');
      // Undefined keeps the default sample picture, while the language is still passed on to find
      // the buttons.
      await attach(page, undefined, start.language);
      await shot('appeal');
      await button(page, whole('Submit')).click();
      await page.getByText(whole('Appealed')).waitFor();

      const manager = await employee.phoneOf('manager');
      await manager.open('VerifyCloud');
      await manager.page.getByTestId('form-card').first().click();
      // The first card is taken for the new appeal; its own words prove that it is.
      await manager.page.getByText('My phone was flat').last().waitFor();
      await manager.shot('approval');
      await button(manager.page, whole('Agree')).click();
      // Set up before OK is pressed, so a fast answer isn't missed. The employee's app may restart
      // only after the sign-off is answered, or it could still read the old list.
      const signed = manager.page.waitForResponse(
        (reply) => reply.request().method() === 'POST' && /sign/i.test(reply.url()),
      );
      await button(manager.page, whole('OK')).click();
      await signed;

      await employee.restart();
      await page.getByRole('tab', { name: new RegExp(`^${part('Work')}`) }).click();
      // One exception is left on the badge: the lateness, which nobody appealed.
      await button(page, whole('{name}, {count} to do', { name: part('Exceptions'), count: 1 })).click();
      await page.getByRole('button', { name: new RegExp(`^Late, ${once}$`), expanded: false }).waitFor();
      await button(page, /^No punch/).waitFor({ state: 'detached' });
    },
  );

  flow(
    `${direction}: a period is checked and confirmed`,
    { ...start, as: 'employee' },
    async ({ page, open, shot }) => {
      await open('CheckinSummary');
      // The name goes on after the comma with text that varies, so only its start is fixed.
      await button(page, new RegExp(`^${part('Current pay period')}, `)).click();
      await page.getByRole('radio', { name: new RegExp(`^${part('Previous period')}`) }).click();
      await button(page, /^Worked \(h\), /).click();
      await page.getByText('Day shift').last().waitFor();
      await shot('days');
      await button(page, whole('Back')).click();
      await button(page, whole('Confirm')).click();
      await button(page, whole('Confirmed')).waitFor();
      await shot('confirmed');
      await button(page, whole('Calendar')).click();
      // Day buttons end with their state, so the pattern is anchored at the end and not at the
      // start.
      await button(page, new RegExp(`, ${part('Exception')}$`)).click();
      await page
        .getByText(new RegExp(`${part('Punch time')}: `))
        .first()
        .waitFor();
      await shot('calendar');
      await page.getByRole('tab', { name: whole('Punches') }).click();
      await page.getByText(whole('Missed')).first().waitFor();
      await shot('punches');
    },
  );
}
