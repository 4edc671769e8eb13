/*
 * Finds forms in My forms by type and by number, and checks what their owner can still do with
 * them. One flow withdraws a form that is in approval and sees the tab's count go up. The other
 * has the sandbox decide on a form first, then finds it and reads the comment.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { flow } from './harness';

/**
 * Takes no first or last match itself. A click fails if several buttons fit, so callers narrow it
 * down where that can happen.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const tab = (page: Page, name: RegExp) => page.getByRole('tab', { name });
const cards = (page: Page) => page.getByTestId('form-card');
/**
 * "Withdrawn(3)" gives 3, and a tab without digits gives 0, as `Number(null)` is 0.
 */
const countIn = async (page: Page, name: RegExp) => Number(/\d+/.exec(await tab(page, name).innerText()));

flow('a form is found by its type, opened and withdrawn', { as: 'employee' }, async ({ page, shot }) => {
  await page.getByRole('tab', { name: /^Work/ }).click();
  await button(page, /^My forms/)
    .last()
    .click();
  await cards(page).first().waitFor();
  await shot('all');
  await button(page, 'Filter').click();
  await button(page, 'Overtime request').click();
  await button(page, 'OK').click();
  await button(page, 'Filter(1)').waitFor();
  // The bracket shows that the count has arrived. Read earlier, it would be 0 and spoil the
  // comparison at the end.
  await tab(page, /^Withdrawn\(/).waitFor();
  const withdrawn = await countIn(page, /^Withdrawn/);

  await cards(page).filter({ hasText: 'In approval' }).first().click();
  await page
    .getByRole('img', { name: /Howard Chen|Diana Gao/ })
    .first()
    .waitFor();
  await shot('detail');
  await button(page, 'Withdraw').click();
  await page.getByText('The form was withdrawn.').waitFor();
  await tab(page, new RegExp(`^Withdrawn\\(${withdrawn + 1}\\)`)).waitFor();
});

flow(
  'a form is found by its number, and tells who sent it back',
  { as: 'employee', company: 'platform' },
  async (app) => {
    const { page, open, sandbox, shot } = app;
    const forms = await sandbox<{ number: string; type: string; status: string }[]>('forms', {
      company: 'platform',
    });
    const { number } = forms.find(({ type, status }) => type === 'ChangeShiftForm' && status === 'ACTIVE')!;
    await sandbox('forms/decide', {
      company: 'platform',
      number,
      type: 'R',
      comment: 'Not on a delivery day.',
    });

    await open('MyForms');
    await button(page, 'Search by form number').click();
    // A part of the number must be enough, here all but its first two characters.
    await page.getByPlaceholder('Search').fill(number.slice(2));
    await page.keyboard.press('Enter');
    await button(page, new RegExp(number)).waitFor();
    await shot('found');
    await button(page, new RegExp(number)).click();
    await page.getByText('Not on a delivery day.').waitFor();
    // `count` does not wait, so this comes after the comment has shown that the page is filled.
    assert.equal(await button(page, 'Withdraw').count(), 0);
  },
);
