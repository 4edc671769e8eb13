/*
 * Asks for leave through several layouts of the leave form, each flow under a company of its own,
 * and checks what the form makes of the time chosen. A flow sets the time and waits for the
 * duration to follow, and `handIn` then submits the form, looks it up in the list and has it
 * approved. `balance` therefore comes after `handIn`: the days it expects are those left once the
 * leave has been taken off. Clock and dates hang on one `today`, read when the module loads.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { addDays, dateText } from '../sandbox/data/times';
import { attach } from './attach';
import { type Flow, flow } from './harness';

const today = dateText(new Date());
/** In the morning: the day may not end while a flow runs. */
const at = (company: string) => ({ as: 'employee', company, at: `${today} 10:00` });
/** Today is a day shift for `employee`. */
const shift = { data: { ShiftDate: today, TimeFrom: '09:00', TimeTo: '18:00' } };

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const see = (page: Page, text: string | RegExp) => page.getByText(text, { exact: true }).last().waitFor();
const row = (page: Page, title: string) => button(page, new RegExp(`^${title}( \\*)?(,|$)`));
/**
 * Matches "Duration (days), 0.5" as well as "Duration (hours) *, 8", whatever the unit. The end is
 * anchored, so "1" does not pass for "1.5" or "10". Waiting for the label is the check itself, as
 * the figure may come late.
 */
const duration = (page: Page, amount: string) =>
  page.getByLabel(new RegExp(`^Duration \\(\\w+\\)( \\*)?, ${amount}$`)).waitFor();

/**
 * The title ends up in a pattern, so callers escape brackets, as in `Duration \\(hours\\)`. The
 * option must match in full, or "2" would also find "12".
 */
async function choose(page: Page, title: string, option: string) {
  await row(page, title).click();
  const answer = page.getByRole('radio', { name: option, exact: true });
  await answer.click();
  await answer.waitFor({ state: 'hidden' });
}

/** Turns the wheels of a date picker, each by so many steps. */
async function turn(page: Page, title: string, steps: Record<string, number> = {}) {
  await row(page, title).click();
  // The sign gives the direction: `{ Hour: -5 }` presses ArrowUp five times on the Hour wheel.
  // With no steps the date is confirmed as the picker shows it.
  for (const [name, count] of Object.entries(steps)) {
    const wheel = page.getByRole('slider', { name });
    for (let step = 0; step < Math.abs(count); step++) await wheel.press(count > 0 ? 'ArrowDown' : 'ArrowUp');
  }
  await button(page, 'Confirm').click();
  await button(page, 'Confirm').waitFor({ state: 'hidden' });
}

/** Hands in the form, finds it first in My forms, and has it approved. */
async function handIn({ page, shot, open, sandbox }: Flow, company: string, values: string[]) {
  await shot('filled');
  // The second press of the double click must not send the form again, and the count of requests
  // below has to be exactly one. Earlier attempts that the form refused count too, so they may not
  // have sent anything either.
  await button(page, 'Submit').dblclick();
  await see(page, 'Your leave request has been handed in.');
  const sent = await sandbox<{ url: string }[]>('requests');
  assert.equal(sent.filter(({ url }) => url.includes('SubmitEmployeeLeave')).length, 1);
  await open('MyFormsCloud');
  // The form just handed in has to be the first card, otherwise the values are looked for in the
  // wrong one.
  const card = page.getByRole('button', { name: /Leave type/ }).first();
  for (const value of values) await card.getByText(value).first().waitFor();
  await shot('listed');
  // Names just the company and no form. The approval has to be through before a flow reads the
  // balance.
  await sandbox('forms/decide', { company });
}

async function balance({ page, open, shot }: Flow, route: string, text: string | RegExp) {
  await open(route);
  await button(page, 'Leave balance').click();
  // Pages that are open but hidden can hold the same text, so only visible matches count.
  await page.getByText(text).filter({ visible: true }).first().waitFor();
  await shot('balance');
}

flow('half a day of annual leave from the work tab', at('sandbox'), async (phone) => {
  const { page, shot, sandbox } = phone;
  // Set before the form opens, so that its first request for the duration fails. With `times: 1`
  // the fault is used up by then, and "Try again" succeeds.
  await sandbox('fault', { match: 'GetEmployeeLeaveTime', kind: 'status', times: 1 });
  await page.getByRole('tab', { name: 'Work' }).click();
  await button(page, 'Leave').click();
  await button(page, 'Try again').waitFor();
  await shot('no duration');
  await button(page, 'Try again').click();
  await duration(page, '1');
  await choose(page, 'Part of the day', 'Second half of the day');
  await duration(page, '0.5');
  await choose(page, 'Reason', 'Holiday');
  await page.getByRole('textbox', { name: 'Details' }).fill('A long weekend');
  await attach(page);
  await button(page, 'Photo 1').waitFor();
  // The second half of the day starts at 14:00, and 0.5 is the duration awaited above.
  await handIn(phone, 'sandbox', ['Annual leave', `${today} 14:00`, '0.5', 'Holiday', 'A long weekend']);
  // Half a day leaves 7 here and a quarter leaves 7.25 in other flows, so both start from 7.5.
  await balance(phone, 'LeaveApply', 'Balance: 7 ');
  await button(page, /^Annual leave/).click();
  await see(page, /Total: 12/);
  await shot('periods');
});

flow('marriage leave asks for its own fields and a photo', at('sandbox4'), async (phone) => {
  const { page, open, shot } = phone;
  await open('LeaveApplyCloud');
  await choose(page, 'Leave type', 'Breastfeeding leave');
  await duration(page, '1');
  await shot('breastfeeding');
  await choose(page, 'Leave type', 'Time off in lieu');
  await page.getByRole('switch', { name: 'Repeats' }).click();
  // The same day that counted as 1 for the leave before counts as 8 here: the unit changes with
  // the type of leave.
  await duration(page, '8');
  await button(page, 'One more').click();
  await shot('repeated');
  await choose(page, 'Leave type', 'Family leave');
  await duration(page, '1');
  // Handed in too early on purpose. The form names the missing wedding day first, and asks for the
  // attachment only when the fields are complete.
  await button(page, 'Submit').click();
  await see(page, /^Please enter Wedding day/);
  // No steps are given, so the day offered by the picker is taken.
  await turn(page, 'Wedding day');
  await choose(page, 'Province', 'Jiangsu');
  await choose(page, 'City', 'Suzhou');
  await page.getByRole('checkbox').click();
  await button(page, 'Submit').click();
  await see(page, 'Please add an attachment.');
  await attach(page);
  await button(page, 'Photo 1').waitFor();
  // "Family leave" was chosen, but the list shows the form as "Marriage leave".
  await handIn(phone, 'sandbox4', ['Marriage leave', `${today} 09:00`]);
});

flow('the older standard form takes a custom range from the schedule', at('flexible'), async (phone) => {
  const { page, open } = phone;
  await open('MonthSchedule');
  await page
    .getByRole('button', { name: /^Leave, / })
    .first()
    .click();
  await choose(page, 'Part of the day', 'Custom time');
  await duration(page, '1');
  // Seven hours on from 09:00 is 16:00. Up to 18:00 that makes two hours, a quarter of an
  // eight-hour day, hence 0.25.
  await turn(page, 'Start date', { Hour: 7 });
  await duration(page, '0.25');
  await handIn(phone, 'flexible', ['Annual leave', `${today} 16:00`, `${today} 18:00`]);
  await balance(phone, 'LeaveApply', 'Balance: 7.25 ');
});

flow('a teacher splits a day of leave', at('learning'), async (phone) => {
  const { page, open } = phone;
  await open('LeaveApply', shift);
  await choose(page, 'Leave type', 'Personal leave');
  await duration(page, '8');
  // One number has a comma and the other a point, and both must be understood: 5.7 and 2.3 add up
  // to the 8 hours of the duration.
  await page.getByRole('textbox', { name: 'Class hours' }).fill('5,7');
  await page.getByRole('textbox', { name: 'Office hours' }).fill('2.3');
  await handIn(phone, 'learning', ['Personal leave']);
});

flow('Vornel: a late start of two hours', at('vornel'), async (phone) => {
  const { page, open } = phone;
  await open('LeaveApplyVornel', shift);
  await duration(page, '8');
  await choose(page, 'Part of the day', 'Late start');
  await choose(page, 'Duration \\(hours\\)', '2');
  // The shift starts at 09:00, so two hours of late start last until 11:00.
  await handIn(phone, 'vornel', ['Annual leave', `${today} 11:00`]);
  await balance(phone, 'LeaveApplyVornel', /^7\.25 /);
});

flow('Tarvo: a custom time whose end the back end settles', at('tarvo'), async (phone) => {
  const { page, open } = phone;
  await open('LeaveApplyTarvo', shift);
  await choose(page, 'Part of the day', 'Custom time');
  await choose(page, 'Duration \\(hours\\)', '2');
  // The end is not entered but follows from the start at 09:00 and the two hours. It has to be
  // there before the form is handed in.
  await page.getByLabel('End time, 11:00').waitFor();
  await handIn(phone, 'tarvo', ['Annual leave', `${today} 11:00`]);
  await balance(phone, 'LeaveApplyTarvo', 'Balance: 7.25 ');
});

flow('Brevik: an end before the start is refused, and nothing is lost', at('brevik'), async (phone) => {
  const { page, open, shot } = phone;
  const tomorrow = addDays(today, 1);
  await open('LeaveApplyBrevik', { data: { ShiftDate: tomorrow, TimeFrom: '08:00', TimeTo: '12:00' } });
  await page.getByRole('textbox', { name: 'Details' }).fill('Dentist');
  // Five hours back from 12:00 is 07:00, before the start at 08:00. The same five steps forward
  // restore the end, and "Dentist" in the list shows that the text typed earlier has survived the
  // error.
  await turn(page, 'End date', { Hour: -5 });
  await see(page, 'The start must be before the end.');
  await shot('reversed');
  await turn(page, 'End date', { Hour: 5 });
  await duration(page, '0.5');
  await handIn(phone, 'brevik', ['Annual leave', `${tomorrow} 08:00`, 'Dentist']);
  await balance(phone, 'LeaveApplyBrevik', 'Balance: 7 ');
});
