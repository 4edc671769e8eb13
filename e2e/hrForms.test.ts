/*
 * Takes three kinds of form from the employee's phone to the manager's approval and reads the
 * result back. A flow fills the fields by their accessible names, hands the form in, and gets a
 * second phone from `phoneOf` for the manager, who opens the form in a list and agrees. Forms are
 * found by title and position alone, without a number, so handing in has to come before approving,
 * and approving before the last look at the form.
 */
import type { Page } from 'playwright-core';
import { attach } from './attach';
import { type Flow, flow } from './harness';

const start = { as: 'employee', company: 'client' };

/**
 * A string must equal the whole name, while `exact` has no effect on a pattern. The last match is
 * taken because a page underneath may hold a button of the same name.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const see = (page: Page, text: string) => page.getByText(text, { exact: true }).last().waitFor();
const fill = (page: Page, title: string, text: string) =>
  page.getByRole('textbox', { name: title }).last().fill(text);
/**
 * The value of a row follows its title in the name: "Date", "Date *" and "Date, 2026-05-01" match,
 * "Date of birth" does not. The title becomes part of a pattern, so its special characters count
 * as such.
 */
const row = (page: Page, title: string) => button(page, new RegExp(`^${title}( \\*)?(,|$)`));

/**
 * Without an option the picker is confirmed at the value it opens with, which is how the flows
 * here set dates.
 */
async function choose(page: Page, title: string, option?: string) {
  await row(page, title).click();
  const answer = option ? page.getByRole('radio', { name: option }) : button(page, 'Confirm');
  await answer.click();
  // The next row can only be pressed once the picker has gone.
  await answer.waitFor({ state: 'hidden' });
}

async function handIn({ page, shot }: Flow, name: string) {
  await shot(`${name}-filled`);
  await button(page, 'Submit').click();
  // Either wording ends the wait, so one helper serves new forms and the manager's correction.
  await page.getByText(/handed in|has been saved/).waitFor();
}

/** Opens the newest form of that name in a list. */
async function openForm({ page, open }: Flow, list: string, title: string) {
  await open(list);
  await page.getByRole('button', { name: title }).first().click();
  await see(page, 'Form details');
}

async function agree(manager: Flow, list: string, title: string) {
  const { page } = manager;
  await openForm(manager, list, title);
  await button(page, 'Agree').click();
  await button(page, 'OK').click();
  // The form must have left the document before a caller goes on in the list behind it.
  await page.getByText('Form details').waitFor({ state: 'detached' });
}

flow('an expense is claimed against the fund, and approved', start, async (phone) => {
  const { page, shot, open } = phone;
  await open('SelfDevelopment');
  await choose(page, 'Year', '2026');
  await choose(page, 'Quarter', 'Second quarter');
  await fill(page, 'Spent on', 'Evening course');
  await choose(page, 'Date');
  // The comma has to be read as a decimal point: 298799.5 further down and 1200.5 make 300000, and
  // the detail page shows 1200.5.
  await fill(page, 'Amount used', '1200,5');
  await shot('claim');
  await attach(page);
  await button(page, 'Photo 1').waitFor();
  await page.getByText('₩ 298799.5').scrollIntoViewIfNeeded();
  await handIn(phone, 'claim');
  await agree(await phone.phoneOf('manager', 'client'), 'VerifyCloudForTQV', 'Self-development subsidy');
  await openForm(phone, 'MyFormsCloudForTQV', 'Self-development subsidy');
  await page.getByText('Show more').click();
  // The last day of the second quarter of 2026, as chosen above.
  await see(page, 'Until 2026-06-30');
  await page.getByText('1200.5', { exact: true }).scrollIntoViewIfNeeded();
  await shot('claim-detail');
});

flow('shorter hours are asked for in the older layout, and approved', start, async (phone) => {
  const { page, shot, open } = phone;
  await open('ShorterWorkHour', { skin: 'older' });
  await choose(page, 'Reason', 'Pregnancy');
  await choose(page, 'Start date');
  await choose(page, 'End date');
  await shot('hours');
  await fill(page, 'Contact number', '13800000055');
  await attach(page);
  await button(page, 'Photo 1').waitFor();
  await handIn(phone, 'hours');
  await agree(await phone.phoneOf('manager', 'client'), 'VerifyCloud', 'Shorter working hours');
  await openForm(phone, 'MyFormsCloud', 'Shorter working hours');
  // The number was typed without a country code, and the detail page puts +86 before it.
  await see(page, '+86 13800000055');
  await shot('hours-detail');
});

flow(
  'a colleague is lent to another store; the manager agrees and corrects the hours',
  start,
  async (phone) => {
    const { page, shot } = phone;
    await page.getByRole('tab', { name: 'Work' }).click();
    await button(page, 'Store support').click();
    await row(page, 'Employee no.').click();
    await button(page, /^Howard Chen/).waitFor();
    await shot('support-people');
    await button(page, 'Search by name or number').click();
    // Typed key by key, so the search sees the input grow as it does under a person's fingers.
    await page.getByPlaceholder('Search by name or number').pressSequentially('mia');
    // Waits for an element that holds "Mia" and nothing else, although the person's full name is
    // "Mia Zhou".
    await page.getByText('Mia', { exact: true }).waitFor();
    await shot('support-search');
    await button(page, /^Mia Zhou/).click();
    await row(page, 'Supported unit').click();
    await button(page, 'Units below East region').click();
    await page.getByRole('checkbox', { name: 'S07-Lakeside store' }).click();
    await shot('support-units');
    await button(page, 'Confirm').click();
    await choose(page, 'Start date');
    await choose(page, 'End date');
    await choose(page, 'Type of support', 'Busy days');
    await fill(page, 'Hours of support', '7,5');
    await shot('support');
    await choose(page, 'Area', 'Shop floor');
    await choose(page, 'Task', 'Till');
    await page.getByRole('checkbox', { name: 'The employee has been asked.' }).click();
    await fill(page, 'Note', 'New Year sale');
    await handIn(phone, 'support');

    const manager = await phone.phoneOf('manager', 'client');
    await agree(manager, 'VerifyCloud', 'Store support');
    // Once agreed to, the form is looked for under this tab, by the name of the colleague who is
    // lent.
    await manager.page.getByRole('tab', { name: 'Decided' }).click();
    await manager.page.getByRole('button', { name: 'Mia Zhou' }).first().click();
    await button(manager.page, 'Correct hours').click();
    await fill(manager.page, 'Hours of support', '6');
    await fill(manager.page, 'Note', 'Left early');
    await handIn(manager, 'correction');
    await see(manager.page, 'Corrected hours');
    await manager.shot('support-detail');
  },
);
