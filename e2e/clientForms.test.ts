/*
 * Fills in the client's own forms as an employee, hands them in and reads them back from the list,
 * so that a value is checked after its way through the sandbox and not just in its field. The
 * flows share a pattern: choose and fill complete the form, handIn adds a photo, submits and opens
 * the newest entry, and see checks the details. The pregnancy notice also goes on to a manager and
 * returns approved.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { attach } from './attach';
import { type Flow, flow } from './harness';

const start = { as: 'employee', company: 'client' };

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
/**
 * Waits for the text, so it serves as the check as well as the pause until a page is ready.
 */
const see = (page: Page, text: string) => page.getByText(text, { exact: true }).last().waitFor();
const fill = (page: Page, title: string, text: string) =>
  page.getByRole('textbox', { name: title }).last().fill(text);

/**
 * The button's name is the title, perhaps " *", then a comma and the value, or nothing more. So
 * "Gift" matches "Gift *, Tea set" but not "Gift subsidy". Without an option, Confirm accepts what
 * the sheet proposes, as for dates. The sheet must be gone before the next field is pressed, or it
 * could take the click. The title becomes part of a pattern, so special characters in it would
 * need escaping.
 */
async function choose(page: Page, title: string, option?: string) {
  await button(page, new RegExp(`^${title}( \\*)?(,|$)`)).click();
  const answer = option ? page.getByRole('radio', { name: option }) : button(page, 'Confirm');
  await answer.click();
  await answer.waitFor({ state: 'hidden' });
}

/** Hands in the form on show, and opens it from the top of the client's list. */
async function handIn({ page, shot, open }: Flow, name: string, title: string) {
  await attach(page);
  // The photo has to be in the list before Submit, or the form might go without it.
  await button(page, 'Photo 1').waitFor();
  await shot(`${name}-filled`);
  await button(page, 'Submit').click();
  await page.getByText(/handed in|saved/).waitFor();
  await open('MyFormsCloudForTQV');
  // Takes the first match, so the newest form must stand on top. A title given as text matches any
  // part of the name, in either case.
  await page.getByRole('button', { name: title }).first().click();
  await see(page, 'Approval');
}

flow('a wedding is claimed from the client’s menu, and stands in My forms', start, async (phone) => {
  const { page, shot } = phone;
  await page.getByRole('tab', { name: 'Work' }).click();
  await button(page, 'Applications').click();
  await button(page, 'Gift subsidy').waitFor();
  await shot('client-menu');
  await button(page, 'Gift subsidy').click();
  await choose(page, 'Occasion');
  // Choosing the occasion brings up a text in a frame; its bold part shows that it has loaded.
  await page.frameLocator('iframe').locator('b').waitFor();
  await choose(page, 'Date of event');
  await choose(page, 'Gift', 'Tea set');
  await shot('wedding');
  await fill(page, 'Address for the gift', '3 Willow Lane');
  await fill(page, 'Person concerned', 'Joy Lin');
  await choose(page, 'Relationship', 'Myself');
  await choose(page, 'Their date of birth');
  await handIn(phone, 'wedding', 'Family event fund');
  await see(page, '3 Willow Lane');
  await shot('wedding-detail');
});

flow('a language course is claimed with a decimal comma', start, async (phone) => {
  const { page, shot, open } = phone;
  await open('ForeignLanguageSubsidy', { skin: 'older' });
  await choose(page, 'Language', 'Korean');
  await fill(page, 'School or institute', 'Evening school');
  // Here the comma groups thousands and the point is the decimal sign, so 1200.5 is expected; in
  // the next field "12,5" has to become 12.5.
  await fill(page, 'Total tuition', '1,200.50');
  await fill(page, 'Subsidy claimed', '12,5');
  await handIn(phone, 'course', 'Language training subsidy');
  await page.getByText('Show more').click();
  await see(page, '1200.5');
  // Counting doesn't wait, so it relies on the line before to have the details on show. Hidden
  // copies on other pages are left out.
  assert.equal(await page.getByText('12.5', { exact: true }).filter({ visible: true }).count(), 2);
  await shot('course-detail');
});

flow('a resignation keeps its long account number', start, async (phone) => {
  const { page, shot, open } = phone;
  await open('EmployeeResignCloud');
  await choose(page, 'Last day');
  // It has 19 digits and a leading zero. As a number it would lose the zero, and its last digits
  // would be rounded, being beyond what a double holds exactly.
  await fill(page, 'Bank account', '0622202020011223344');
  await choose(page, 'Reason for leaving', 'Moving away');
  await shot('resignation');
  await fill(page, 'Contact number', '13800000021');
  // The country code is a choice of its own: the number stays as typed, and +852 replaces +86 in
  // front of it.
  await button(page, /\+86/).click();
  await button(page, /Hong Kong/).click();
  await handIn(phone, 'resignation', 'Resignation');
  await see(page, '0622202020011223344');
  await see(page, '+852 13800000021');
  await shot('resignation-detail');
});

flow('a pregnancy is confirmed on its own page, reported and approved', start, async (phone) => {
  const { page, shot, open } = phone;
  await open('PregnancyApply');
  await choose(page, 'Due date');
  await page.getByRole('switch').click();
  await button(page, 'the declaration').click();
  // The button to refuse belongs to the declaration, so once it shows, the Confirm pressed next is
  // the one on that page.
  await button(page, 'Refuse').waitFor();
  await button(page, 'Confirm').click();
  await page.getByRole('checkbox', { checked: true }).waitFor();
  await handIn(phone, 'pregnancy', 'Pregnancy notice');
  await see(page, '39');

  const manager = await phone.phoneOf('manager');
  await manager.open('VerifyCloudForTQV');
  await manager.page.getByRole('button', { name: 'Pregnancy notice' }).first().click();
  await button(manager.page, 'Agree').click();
  await button(manager.page, 'OK').click();
  // Both buttons have to go before the employee looks, as the list is read when it opens and would
  // otherwise still show the form as waiting.
  await button(manager.page, 'Agree').waitFor({ state: 'hidden' });
  await button(manager.page, 'OK').waitFor({ state: 'hidden' });

  await open('MyFormsCloudForTQV');
  await page.getByRole('button', { name: 'Pregnancy notice' }).first().getByText('Approved').waitFor();
  await shot('pregnancy-approved');
});

flow('a child’s tuition is claimed', start, async (phone) => {
  const { page, shot, open } = phone;
  await open('EducationSubsidyCloud');
  await fill(page, 'Name', 'Clara Lin');
  await choose(page, 'Claimed for', 'Tuition');
  await fill(page, 'School', 'Hillside School');
  await fill(page, 'Grade', '2');
  await choose(page, 'Term', 'Spring term');
  await fill(page, 'Amount', '1500.5');
  // Only part of the title, in lower case, which is enough for the match in handIn.
  await handIn(phone, 'tuition', 'education subsidy');
  // The details are folded at first, and the name is looked for once they are open.
  await page.getByText('Show more').click();
  await see(page, 'Clara Lin');
  await shot('tuition-detail');
});
