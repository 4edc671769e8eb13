import type { Page } from 'playwright-core';
import { attach } from './attach';
import { flow } from './harness';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

for (const [direction, start] of [
  ['left to right', {}],
  ['right to left', { company: 'arabic', language: 'ar' }],
] as const) {
  flow(
    `${direction}: a missed punch is appealed with a photo, approved, and gone from list and badge`,
    { ...start, as: 'nophone' },
    async (employee) => {
      const { page, shot } = employee;
      await button(page, 'No punch, 1×').click();
      await button(page, 'Appeal').waitFor();
      await shot('list');
      await button(page, 'Appeal').click();
      await page.getByRole('textbox', { name: 'Details' }).fill('My phone was flat');
      await attach(page);
      await shot('appeal');
      await button(page, 'Submit').click();
      await page.getByText('Appealed').waitFor();

      const manager = await employee.phoneOf('manager');
      await manager.open('VerifyCloud');
      await manager.page.getByTestId('form-card').first().click();
      await manager.page.getByText('My phone was flat').last().waitFor();
      await manager.shot('approval');
      await button(manager.page, 'Agree').click();
      const signed = manager.page.waitForResponse(
        (reply) => reply.request().method() === 'POST' && /sign/i.test(reply.url()),
      );
      await button(manager.page, 'OK').click();
      await signed;

      await employee.restart();
      await page.getByRole('tab', { name: /^Work/ }).click();
      await button(page, 'Exceptions, 1 to do').click();
      await page.getByRole('button', { name: 'Late, 1×', expanded: false }).waitFor();
      await button(page, /^No punch/).waitFor({ state: 'detached' });
    },
  );

  flow(
    `${direction}: a period is checked and confirmed`,
    { ...start, as: 'employee' },
    async ({ page, open, shot }) => {
      await open('CheckinSummary');
      await button(page, /^Current pay period, /).click();
      await page.getByRole('radio', { name: /^Previous period/ }).click();
      await button(page, /^Worked \(h\), /).click();
      await page.getByText('Day shift').last().waitFor();
      await shot('days');
      await button(page, 'Back').click();
      await button(page, 'Confirm').click();
      await button(page, 'Confirmed').waitFor();
      await shot('confirmed');
      await button(page, 'Calendar').click();
      await button(page, /, Exception$/).click();
      await page
        .getByText(/^Punch time: /)
        .first()
        .waitFor();
      await shot('calendar');
      await page.getByRole('tab', { name: 'Punches' }).click();
      await page.getByText('Missed').first().waitFor();
      await shot('punches');
    },
  );
}
