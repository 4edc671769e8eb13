/*
 * Drives overtime requests through two forms and checks what the back end holds afterwards. The
 * small helpers turn a row's title into a wheel setting or a choice and wait until what they
 * opened has gone, so the steps of a flow can follow one another directly. Both entry flows go
 * through handInAndApprove, which moves to a manager's phone and returns the stored status and
 * hours. The last flow files nothing and opens forms that the sandbox already has.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { attach } from './attach';
import { type Flow, flow } from './harness';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
/**
 * Matches a title alone, with " *" after it, or followed by a comma and the value, so "End time"
 * finds "End time, 02:00" but "Meal break" doesn't find "Meal breaks". The title goes into the
 * pattern unescaped.
 */
const row = (page: Page, title: string) => button(page, new RegExp(`^${title}( \\*)?(,|$)`));
const see = (page: Page, text: string | RegExp) => page.getByText(text, { exact: true }).last().waitFor();
const hours = (page: Page, total: string) => page.getByLabel(`Total hours, ${total}`).waitFor();

async function confirm(page: Page) {
  await button(page, 'Confirm').click();
  // Later steps look for the last matching button, so they must not start while the closing sheet
  // still offers one.
  await button(page, 'Confirm').waitFor({ state: 'hidden' });
}

async function pickClock(page: Page, title: string, time: string) {
  await row(page, title).click();
  const [hour, minute] = time.split(':');
  for (const [name, value] of [
    ['Hour', hour!],
    ['Minute', minute!],
  ] as const) {
    const wheel = page.getByRole('slider', { name });
    await wheel.getByText(value, { exact: true }).dispatchEvent('click');
    // Waits until the wheel itself reports the value, such as "02" for the hour of 02:00;
    // confirming earlier could hand over the old time.
    await wheel.and(page.locator(`[aria-valuetext="${value}"]`)).waitFor();
  }
  await confirm(page);
}

async function choose(page: Page, title: string, option: string) {
  await row(page, title).click();
  const answer = page.getByRole('radio', { name: option });
  await answer.click();
  // A choice has no Confirm; the vanished radio shows that the list has closed.
  await answer.waitFor({ state: 'hidden' });
}

/** Hands it in after the back end's question, and has the manager agree to it. */
async function handInAndApprove({ page, shot, phoneOf, sandbox }: Flow, name: string) {
  await page.getByRole('textbox', { name: 'Details' }).fill('The lorry came late.');
  await button(page, 'Submit').click();
  await see(page, 'This overtime runs past midnight. Hand it in anyway?');
  await shot(`${name}-question`);
  await button(page, 'Hand in').click();
  await see(page, 'Your overtime request was handed in.');

  const manager = await phoneOf('manager');
  await manager.open('VerifyCloud');
  await manager.page.getByTestId('form-card').first().click();
  await see(manager.page, 'The lorry came late.');
  await see(manager.page, 'Stocktaking');
  await manager.shot(`${name}-approver`);
  await button(manager.page, 'Agree').click();
  // Listening starts before the press, since a quick answer could otherwise pass unseen. The forms
  // are read after it, when the status has settled.
  const signed = manager.page.waitForResponse(/signOff/i);
  await button(manager.page, 'OK').click();
  await signed;
  const forms = await sandbox<{ status: string; items: { data: { hours: number } }[] }[]>('forms', {});
  const { status, items } = forms.at(-1)!;
  return { status, hours: items[0]!.data.hours };
}

flow(
  'overtime past midnight with two breaks is confirmed and approved',
  { as: 'employee' },
  async (phone) => {
    const { page, shot, open } = phone;
    await page.getByRole('tab', { name: 'Work' }).click();
    await button(page, 'Overtime').click();
    await row(page, 'Cost department').waitFor();
    await shot('cloud-open');
    await pickClock(page, 'End time', '02:00');
    await hours(page, '8.00');

    await row(page, 'Meal break').click();
    await button(page, 'Add a meal break').click();
    await pickClock(page, 'Start time', '23:30');
    await pickClock(page, 'End time', '00:30');
    await button(page, 'Add a meal break').click();
    // 00:10 lies within the first break, which runs until 00:30, so the form objects. Starting at
    // 00:30 instead is accepted, as breaks may touch.
    await pickClock(page, 'Start time', '00:10');
    await see(page, 'Meal breaks must not overlap.');
    await pickClock(page, 'Start time', '00:30');
    await pickClock(page, 'End time', '01:00');
    await shot('cloud-breaks');
    await button(page, 'Save').click();
    // The 8 hours lose 1 hour from 23:30 to 00:30 and half an hour from 00:30 to 01:00, which
    // leaves 6.50.
    await hours(page, '6.50');

    await choose(page, 'Cost department', 'Lakeside store');
    await shot('cloud-hours');
    await choose(page, 'Work area', 'Warehouse');
    await choose(page, 'Station', 'Cold store');
    await page.getByRole('textbox', { name: 'Taxi fare' }).fill('12,5');
    // Submitting before the box is ticked has to bring up the request to agree; the submit that
    // counts comes later, in handInAndApprove.
    await button(page, 'Submit').click();
    await see(page, /^Please agree to/);
    await page.getByRole('checkbox', { name: 'I have read it and agree' }).click();
    await attach(page);
    await button(page, 'Photo 1').waitFor();
    await shot('cloud-custom');
    assert.deepEqual(await handInAndApprove(phone, 'cloud'), { status: 'COMPLETED', hours: 6.5 });

    await open('MyFormsCloud');
    await page.getByTestId('form-card').first().click();
    await see(page, '23:30 - 00:30; 00:30 - 01:00');
    // The fare typed as "12,5" comes back with a point and two decimals.
    await page.getByText('12.50').scrollIntoViewIfNeeded();
    await shot('cloud-detail');
  },
);

flow('the same in the older form, with two meals', { as: 'employee' }, async (phone) => {
  const { page, shot, open } = phone;
  await open('OvertimeApply');
  await button(page, /^Start time.*18:00$/).waitFor();
  await pickClock(page, 'End time', '02:00');
  await hours(page, '8.00');
  await row(page, 'Meals').click();
  await page.getByRole('checkbox', { name: 'Dinner' }).click();
  await page.getByRole('checkbox', { name: 'Night meal' }).click();
  await shot('older-meals');
  await confirm(page);
  // The two meals together take 1 hour off the 8.
  await hours(page, '7.00');
  await shot('older-hours');
  assert.deepEqual(await handInAndApprove(phone, 'older'), { status: 'COMPLETED', hours: 7 });
});

flow('a filed form and a batch, on either workflow', { as: 'employee' }, async (older) => {
  const newer = await older.phoneOf('employee', 'sandbox4');
  async function show({ sandbox, open }: Flow, company: string, count: number) {
    const forms = await sandbox<{ id: string; type: string; items: unknown[] }[]>('forms', { company });
    // Picks a form by its number of items: 6 is a batch, 1 a single entry. If no form has that
    // count, find gives undefined and the destructuring throws.
    const { id, type } = forms.find(
      (one) => one.type === 'PROCESSOVERTIMEFORM' && one.items.length === count,
    )!;
    await open('FormDetailUi', {
      data: { formType: type, formDetail: { ProcessId: id } },
      entranceOfFormDetail: 0,
    });
  }
  await show(older, 'sandbox', 6);
  await see(older.page, /Overtime details 4$/);
  await older.shot('detail-batch');
  await button(older.page, /View more/).click();
  await older.page
    .getByText(/Overtime details 2$/)
    .nth(1)
    .waitFor();

  await show(newer, 'sandbox4', 1);
  await see(newer.page, 'Deduct meal time');
  await newer.shot('detail-list');
  await show(newer, 'sandbox4', 6);
  await button(newer.page, /^Paid overtime/).click();
  await see(newer.page, 'Schedule date');
  await newer.shot('detail-list-batch');
});
