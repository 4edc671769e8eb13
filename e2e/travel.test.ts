/*
 * Fills in a business trip on an employee's phone, hands it in, and reads the result on the
 * manager's phone. One flow uses the current form, the other an older form under another company.
 * Both enter the same three expenses and share the handover, so a change to the amounts in
 * addExpenses also changes the totals that both flows expect.
 */
import type { Page } from 'playwright-core';
import { sample } from '../sandbox/files/samples';
import { attach } from './attach';
import { type Flow, flow } from './harness';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const box = (page: Page, name: string) => page.getByRole('textbox', { name }).last();
const see = (page: Page, label: string) => page.getByLabel(label, { exact: true }).last().waitFor();

async function choose(page: Page, title: string, option?: string) {
  // The row's name grows once it has a value, so the pattern takes "Currency", "Currency *" and
  // "Currency, CNY", but not a longer title such as "Currency rate". The title goes into the
  // pattern unescaped.
  await button(page, new RegExp(`^${title}( \\*)?(,|$)`)).click();
  const answer = option ? page.getByRole('radio', { name: option }) : button(page, 'Confirm');
  await answer.click();
  // Until the sheet is gone, it could still catch the next click.
  await answer.waitFor({ state: 'hidden' });
}

async function addExpenses(page: Page) {
  // The first two name no currency and stay in CNY. The amounts also test the parsing: 1,234.5 has
  // a thousands comma, while the comma in 12,5 is a decimal one and must give 12.50.
  for (const [type = '', amount = '', currency] of [
    ['Transport', '1,234.5'],
    ['Hotel', '0.10'],
    ['Meals', '12,5', 'USD'],
  ]) {
    await button(page, 'Add an expense').click();
    await choose(page, 'Expense type', type);
    await choose(page, 'End date');
    await box(page, 'Amount').fill(amount);
    if (currency) await choose(page, 'Currency', currency);
  }
  await see(page, 'Total, 1,234.60 CNY + 12.50 USD');
}

async function openFromWork(page: Page) {
  await page.getByRole('tab', { name: /^Work/ }).click();
  await button(page, 'Business trip').click();
}

/** Hands in the form on show, and opens it on the manager's phone. */
async function handIn({ page, phoneOf }: Flow, card: string) {
  await button(page, 'Submit').click();
  await page.getByText('Your trip was handed in.').waitFor();
  const manager = await phoneOf('manager');
  await manager.open('VerifyCloud');
  await manager.page.getByTestId('form-card').filter({ hasText: card }).first().click();
  // Both flows attach two samples, so the second picture (nth counts from 0) shows that both
  // arrived.
  await manager.page
    .getByRole('button', { name: /\.(jpe?g|png)$/ })
    .nth(1)
    .waitFor();
  return manager;
}

flow(
  'a trip with expenses in two currencies reaches the manager to the cent',
  { as: 'employee' },
  async (phone) => {
    const { page, shot } = phone;
    await openFromWork(page);
    await box(page, 'Destination').fill('Ningbo');
    await button(page, /^Project code/).click();
    await page.getByPlaceholder('Search project codes').fill('fair');
    await button(page, 'P-2130 Autumn trade fair').click();
    await button(page, /^End time/).click();
    const hours = page.getByRole('slider', { name: /^hour/i });
    // Eighteen presses turn the hour wheel to the end time for which the form must work out 8.00
    // hours.
    for (let hour = 0; hour < 18; hour++) await hours.press('ArrowDown');
    await button(page, 'Confirm').click();
    await see(page, 'Trip length (hours), 8.00');
    await shot('trip-top');
    await box(page, 'Purpose').fill('Our stand at the fair');
    await box(page, 'Itinerary').fill('Early train, back in the evening');
    await attach(page, [sample.note, sample.receipt]);
    await addExpenses(page);
    await button(page, 'Ask for an advance').click();
    await box(page, 'Advance 1').fill('1000');
    await shot('trip-money');

    const manager = await handIn(phone, 'Ningbo');
    await manager.shot('trip-detail');
    // The manager sees 1,234.50 and 0.10 side by side, where the employee's form added them up to
    // 1,234.60.
    await see(manager.page, 'Total, 1,234.50 CNY + 0.10 CNY + 12.50 USD');
    await see(manager.page, 'Total advance, 1,000.00 CNY');
    await button(manager.page, /^Expense/).click();
    await manager.page.getByText('Expense 1').scrollIntoViewIfNeeded();
    await manager.shot('trip-detail-money');
  },
);

flow('so does one from the older form', { as: 'employee', company: 'platform' }, async (phone) => {
  const { page, shot } = phone;
  await openFromWork(page);
  await box(page, 'Place of work').fill('Ningbo');
  await button(page, /^Project/).click();
  await button(page, 'P-2118 Own brand').click();
  await see(page, 'Trip length (days), 1');
  await shot('older-top');
  await box(page, 'What is planned').fill('Tasting');
  await box(page, 'Whom you meet').fill('Harbour Foods');
  await attach(page, [sample.note, sample.receipt]);
  await addExpenses(page);
  await box(page, 'USD').fill('10');
  await shot('older-money');

  const manager = await handIn(phone, 'Harbour Foods');
  await manager.page.getByText('Part of the day').waitFor();
  await manager.shot('older-detail');
  await see(manager.page, 'Total, 1,234.60 CNY + 12.50 USD');
  // The flow typed just the 10 USD; the form put in the CNY part by itself, equal to the CNY total
  // of the expenses.
  await see(manager.page, 'Advance, 1,234.60 CNY + 10.00 USD');
});
