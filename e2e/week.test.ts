/*
 * Plays one working week on two phones, an employee's and a manager's, and checks that planning,
 * punches, requests and approvals agree wherever they are shown. Time moves on when later restarts
 * a phone at a given date and hour, so the days must run in order and the two phones are moved
 * separately. Figures that earlier days left behind are read at the start, and later checks expect
 * them plus what this week adds.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { addDays } from '../sandbox/data/times';
import { type Flow, flow } from './harness';

// The flow has a clock of its own. Its week follows a change to summer time and runs into another month.
const monday = process.env.ZARN_MONDAY ?? '2027-03-29';
const [tuesday, wednesday, thursday, friday, saturday, sunday] = [1, 2, 3, 4, 5, 6].map((days) =>
  addDays(monday, days),
) as [string, string, string, string, string, string];

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const tab = (page: Page, name: string) => page.getByRole('tab', { name: new RegExp(`^${name}`) }).last();
const see = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last().waitFor();
const back = (page: Page) => button(page, 'Back').click();
/**
 * The number is an optional part of the name, so a tile is found with or without something to do.
 */
const tile = (page: Page, name: string) => button(page, new RegExp(`^${name}(, \\d+ to do)?$`));

async function openTile(page: Page, name: string) {
  await tab(page, 'Work').click();
  await tile(page, name).click();
}

/** The first number in a control's name. */
async function figure(page: Page, role: 'button' | 'tab', name: RegExp): Promise<number> {
  const label = await page.getByRole(role, { name }).last().getAttribute('aria-label');
  // "Messages, 12 new" gives 12. Without a number the result is NaN, and the counts worked out
  // from it would then match nothing.
  return Number(/\d+(\.\d+)?/.exec(label ?? '')?.[0]);
}

async function badge(page: Page, name: string, count: number) {
  await tab(page, 'Work').click();
  await button(page, `${name}, ${count} to do`).waitFor();
}

/** The person takes out the phone again at that time. */
async function later(phone: Flow, date: string, time: string) {
  await phone.restartAt(`${date} ${time}`);
  await tab(phone.page, 'Home').waitFor();
}

async function punch(phone: Flow, date: string, time: string, nth: number) {
  const { page } = phone;
  // The page was taken before the restart and is used after it: restarting keeps the same page
  // object.
  await later(phone, date, time);
  await button(page, 'Punch').click();
  await see(page, 'You’re in range');
  await button(page, 'Punch').click();
  await see(page, `Punches today: ${nth}`);
}

/** Sets the wheels of a picker by the values that they speak. */
async function pick(page: Page, row: string, wheels: Record<string, string>) {
  await button(page, new RegExp(`^${row} \\*`)).click();
  for (const [name, value] of Object.entries(wheels)) {
    const wheel = page.getByRole('slider', { name });
    // A value can lie outside the visible part of the wheel, where a real click would fail, so the
    // event is sent straight to it.
    await wheel.getByText(value, { exact: true }).dispatchEvent('click');
    // Waits until the wheel has taken the value, or Confirm could still hand over the old one.
    await wheel.and(page.locator(`[aria-valuetext="${value}"]`)).waitFor();
  }
  await button(page, 'Confirm').click();
  await button(page, 'Confirm').waitFor({ state: 'hidden' });
}

/**
 * 2027-04-02 gives 2027, 04 and 02. pick sets them in this order, so year and month already stand
 * when the day is chosen.
 */
const wheelsOf = (date: string) => ({ Year: date.slice(0, 4), Month: date.slice(5, 7), Day: date.slice(8) });

async function openGrid(page: Page) {
  await openTile(page, 'Basic schedule');
  await button(page, 'Choose a unit').click();
  await page.getByPlaceholder('Search units').fill('Bakery');
  await page.keyboard.press('Enter');
  await button(page, 'Bakery').click();
}

const cell = (page: Page, date: string, shift = '') =>
  page.getByLabel(new RegExp(`^Kiki Sun, ${date}, ${shift}`));

async function plan(page: Page, dates: string[], shift: string) {
  await button(page, 'Schedule').click();
  for (const date of dates) await cell(page, date).click();
  await button(page, 'Set shift').click();
  await page.getByRole('radio', { name: new RegExp(`^${shift}`) }).click();
  // The shift in the cells' names shows that the plan was taken. The return of "Schedule" then
  // shows that choosing cells is over, which the next call of plan relies on.
  for (const date of dates) await cell(page, date, shift).waitFor();
  await button(page, 'Schedule').waitFor();
}

/** What a day of "My schedule" shows, which must be open. */
async function scheduleOf(page: Page, date: string): Promise<string> {
  const day = button(page, new RegExp(`^${date}`));
  // count() doesn't wait, so the page must be up before it is asked. One step to the next week is
  // tried, no more.
  await button(page, 'Whole month').waitFor();
  if ((await day.count()) === 0) await button(page, 'Next week').click();
  await day.click();
  // Invisible direction marks around the times would keep a pattern such as 09:00 - 18:00 from
  // matching.
  return (await page.getByTestId(`day ${date}`).innerText()).replace(/[\u2066-\u2069]/g, '');
}

async function agree(page: Page, remark: string) {
  await page.getByTestId('form-card').filter({ visible: true, hasText: remark }).click();
  await button(page, 'Agree').click();
  await button(page, 'OK').click();
  // The list's search field is back once the decision is made, so the next form can be looked for.
  await page.getByPlaceholder('Search').waitFor();
}

flow('a working week', { as: 'nophone', at: `${monday} 07:30` }, async (employee) => {
  const { page, shot } = employee;
  const manager = await employee.phoneOf('manager');

  // How things stand, with what the days before have left.
  const exceptions = 2;
  await badge(page, 'Exceptions', exceptions);
  const unread = await figure(page, 'tab', /^Messages, \d/);
  await openTile(page, 'Attendance summary');
  const worked = await figure(page, 'button', /^Worked \(h\)/);
  await back(page);
  await tab(manager.page, 'Work').click();
  const waiting = await figure(manager.page, 'button', /^Approvals, \d/);
  const managerUnread = await figure(manager.page, 'tab', /^Messages, \d/);

  // Monday: the manager plans four days, and the employee works the first.
  await openGrid(manager.page);
  // Friday must be a working day: the leave asked for on Wednesday covers its 8 planned hours.
  await plan(manager.page, [monday, tuesday, wednesday, friday], 'Day shift');
  await plan(manager.page, [thursday, saturday, sunday], 'Day off');
  await manager.shot('01 planned');
  await openTile(page, 'My schedule');
  assert.match(await scheduleOf(page, tuesday), /09:00 - 18:00.*Day shift/s);
  assert.match(await scheduleOf(page, thursday), /Day off/);
  await punch(employee, monday, '08:50', 1);
  await punch(employee, monday, '18:10', 2);

  // Tuesday: she forgets to punch out, which is no exception before the day is over.
  await punch(employee, tuesday, '08:50', 1);
  await later(employee, tuesday, '23:50');
  // From 08:50 to 18:10 is 9 h 20 min, yet the day counts as 8 hours with no overtime.
  await button(page, /^Mon, Worked 8h, Overtime 0h, Planned 8h/).waitFor();
  await badge(page, 'Exceptions', exceptions);

  // Wednesday: she appeals, and asks for Friday off.
  await punch(employee, wednesday, '08:50', 1);
  await later(employee, wednesday, '12:30');
  // Tuesday's missing punch counts now that the day is over, so 2 becomes 3.
  await badge(page, 'Exceptions', exceptions + 1);
  await tab(page, 'Home').click();
  await button(page, 'No punch, 2×').click();
  const missed = page.getByTestId(`exception ${tuesday}`);
  await missed.getByText('Due at 18:00').waitFor();
  await missed.getByRole('button', { name: 'Appeal' }).click();
  await page.getByRole('textbox', { name: 'Details' }).fill('My phone was flat');
  await button(page, 'Submit').click();
  await missed.getByText('Appealed').waitFor();
  await shot('02 appealed');
  await back(page);

  await openTile(page, 'Leave');
  // With the end moved first, the start isn't set to a day after the end.
  await pick(page, 'End date', wheelsOf(friday));
  await pick(page, 'Start date', wheelsOf(friday));
  await page.getByLabel(/^Duration \(days\).*, 1$/).waitFor();
  await page.getByRole('textbox', { name: 'Details' }).fill('My sister’s wedding');
  await button(page, 'Submit').click();
  await see(page, 'Your leave request has been handed in.');

  // She stays for the stocktaking, and claims the hours late at night.
  await punch(employee, wednesday, '21:05', 2);
  await later(employee, wednesday, '23:50');
  await see(page, /^1\.00 days$/);
  await openTile(page, 'Overtime');
  // The form fills in the date and the end of the shift, 18:00, by itself. With 21:00 picked
  // below, that makes 3.00 hours.
  await button(page, `Overtime date *, ${wednesday}`).waitFor();
  await button(page, 'Start time *, 18:00').waitFor();
  await pick(page, 'End time', { Hour: '21', Minute: '00' });
  await page.getByRole('switch', { name: 'Take as time off' }).click();
  await page.getByLabel('Total hours, 3.00').waitFor();
  await page.getByRole('checkbox', { name: 'I have read it and agree' }).click();
  await page.getByRole('textbox', { name: 'Details' }).fill('Counted the flour store');
  await button(page, 'Submit').click();
  await see(page, 'Your overtime request was handed in.');

  // Nothing counts while it waits.
  await badge(page, 'Exceptions', exceptions + 1);
  await openTile(page, 'My schedule');
  assert.doesNotMatch(await scheduleOf(page, wednesday), /overtime/i);
  assert.doesNotMatch(await scheduleOf(page, friday), /leave/i);

  // Thursday: the manager decides.
  await later(manager, thursday, '09:15');
  // Three requests came in: the appeal, the leave and the overtime. Both counts build on those
  // read on Monday.
  await tab(manager.page, `Messages, ${managerUnread + 3} new`).waitFor();
  await badge(manager.page, 'Approvals', waiting + 3);
  await tile(manager.page, 'Approvals').click();
  await manager.page.getByTestId('form-card').first().waitFor();
  await manager.shot('03 waiting');
  for (const remark of ['Counted the flour store', 'My sister’s wedding', 'My phone was flat']) {
    await agree(manager.page, remark);
  }
  await back(manager.page);
  await badge(manager.page, 'Approvals', waiting);
  await openGrid(manager.page);
  // The cell keeps "Day shift" in its name although the leave was granted; the leave shows after a
  // click.
  await cell(manager.page, friday, 'Day shift').click();
  await see(manager.page, 'Annual leave');

  await later(employee, thursday, '10:00');
  await badge(page, 'Exceptions', exceptions);
  await badge(page, 'My forms', 3);
  await tab(page, `Messages, ${unread + 3} new`).click();
  await button(page, /^Work notices/).click();
  for (const form of ['Exception appeal EX', 'Leave LV', 'Overtime OT']) await see(page, form);
  await shot('04 messages');
  await page
    .getByRole('button', { name: /Form approved.*Leave LV/ })
    .first()
    .click();
  await see(page, 'My sister’s wedding');
  await back(page);
  await back(page);
  await openTile(page, 'My schedule');
  // The s flag lets the dot run across line breaks, as the text of a day can take several lines.
  assert.match(await scheduleOf(page, wednesday), /18:00 - 21:00.*overtime/is);
  assert.match(await scheduleOf(page, friday), /Annual leave/);
  await shot('05 schedule');

  // Saturday: the day of leave is no absence, and the week adds up everywhere.
  await later(employee, saturday, '11:00');
  // Tuesday reaches 8 hours without a second punch because the appeal was granted, and Friday
  // keeps its 8 planned hours with none worked.
  for (const day of [
    'Tue, Worked 8h, Overtime 0h, Planned 8h',
    'Wed, Worked 8h, Overtime 3h, Planned 8h',
    'Thu, Worked 0h, Overtime 0h, Planned 0h',
    'Fri, Worked 0h, Overtime 0h, Planned 8h',
  ]) {
    await button(page, day).waitFor();
  }
  await button(page, 'No punch, 1×').waitFor();
  await shot('06 home');
  await button(page, 'Balances and validity').click();
  await button(page, /^Annual leave, Balance: 7\.50 days/).waitFor();
  await button(page, /^Time off in lieu, Balance: 17\.00 hours/).waitFor();
  await back(page);
  await badge(page, 'Exceptions', exceptions);
  await openTile(page, 'Attendance summary');
  // Monday to Wednesday bring 3 times 8, so 24 hours; the overtime isn't in this figure. Rounding
  // to two places hides the error that adding decimals can leave.
  assert.equal((await figure(page, 'button', /^Worked \(h\)/)).toFixed(2), (worked + 24).toFixed(2));
  await button(page, 'Annual leave (h), 8').waitFor();
  await button(page, /overtime \(h\), 3$/).waitFor();
  await shot('07 totals');
  await button(page, 'Calendar').click();
  await button(page, `${friday}, Leave`).waitFor();
  // The name has to be the bare date, so the calendar has nothing left to note on Tuesday after
  // the appeal.
  await button(page, tuesday).waitFor();
  await shot('08 calendar');
  await tab(page, 'Punches').click();
  // The clock runs on after the restart at 21:05, so the punch may be stamped a minute later.
  await see(page, /^21:0[56]$/);
  await page.getByText(/^21:0[56]$/).scrollIntoViewIfNeeded();
  await shot('09 punches');
});
