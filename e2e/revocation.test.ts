/*
 * Revokes approved leave in the running app, first a part of one leave, then several records at
 * once, and pages through a batch of 500. The sandbox creates the leave, and detailOf turns a form
 * it returns into what FormDetailUi needs to open it. In the first flow the order counts: the
 * balance is read before the revocation and again after the decision on it.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { attach } from './attach';
import { flow } from './harness';

/**
 * There is no last() here, so a press fails if two buttons match; callers narrow "Back"
 * themselves.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const shows = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).first().waitFor();

/** The last row of a leave's balance. */
const daysLeft = async (page: Page) =>
  Number.parseFloat(
    await page
      .getByText(/^\d+\.\d\d days$/)
      .filter({ visible: true })
      .nth(2)
      .innerText(),
  );

interface Form {
  id: string;
  workItemId: string;
  type: string;
  creator: string;
  items: unknown[];
}

const detailOf = (formType: string, { id, workItemId }: Form) => ({
  data: { formType, formDetail: { ProcessId: id, WorkItemId: workItemId } },
  entranceOfFormDetail: 0,
});

/** Days from today to the next 10th that is clear of the seeded leave, so that the leave lies within one month. */
function daysToTenth(): number {
  const today = new Date();
  const midnight = new Date(today.getFullYear(), today.getMonth(), today.getDate());
  // Date carries a month past December into the next year: November has index 10, and 10 + 3 gives
  // February.
  const tenth = new Date(today.getFullYear(), today.getMonth() + 3, 10);
  // Both ends are local midnights, and a clock change between them makes the gap an hour longer or
  // shorter than whole days: 84.96 has to count as 85.
  return Math.round((tenth.getTime() - midnight.getTime()) / 86_400_000);
}

flow(
  'approved leave is revoked in part, and the balance comes back',
  { as: 'employee', company: 'sandbox2' },
  async (app) => {
    const { page, open, sandbox, shot } = app;
    const company = 'sandbox2';
    const leave = await sandbox<Form>('revocation/leave', { company, inDays: daysToTenth() });
    const showLeave = () => open('FormDetailUi', detailOf('PROCESSLEAVEFORM', leave));
    await showLeave();
    // Reads the third visible text of the form "7.00 days", so the detail page must be the one in
    // view.
    const before = await daysLeft(page);
    await shot('leave');
    await button(page, 'Back').last().click();

    await open('NewRevokeCloud');
    await button(page, /^Annual leave, 3d/).waitFor();
    await shot('list');
    await button(page, /^Annual leave, 3d/).click();
    await page.getByRole('switch', { name: 'Revoke only a part' }).click();
    await button(page, /^Start time/).click();
    // One day further starts the revoked part on the second of three days, so 2 days are revoked
    // and 1 stays.
    await page.getByRole('slider', { name: 'Day' }).press('ArrowDown');
    await button(page, 'Confirm').click();
    await page.getByLabel('Time revoked, 2d').waitFor();
    await page.getByRole('textbox').fill('I am back on the second day.');
    await shot('part');
    await button(page, 'Submit').click();
    await shows(page, 'Your revocation was handed in and is waiting for approval.');
    await button(page, /^Annual leave, 1d/).waitFor();

    // Handing in leaves the revocation waiting. It has to be decided before the leave is opened
    // again, or the balance would not have moved.
    const revocation = await sandbox<Form>('forms/decide', { company });
    await open('FormDetailUi', detailOf('PROCESSCANCELFORM', revocation));
    await shows(page, 'I am back on the second day.');
    await shot('revocation');
    await button(page, 'Back').last().click();
    await showLeave();
    // With 7 days before, 9 are expected now.
    assert.equal(await daysLeft(page), before + 2);
  },
);

flow('several records are revoked with one reason and a photo', { as: 'employee' }, async (app) => {
  const { page, open, sandbox, shot } = app;
  await open('RevokeLeaveNew');
  await button(page, 'Select').click();
  await page.getByRole('checkbox', { name: 'Select all' }).click();
  await shot('ticked');
  await button(page, 'OK').click();
  await page.getByRole('textbox').fill('The trip is off.');
  await attach(page);
  await button(page, 'Photo 1').click();
  await shot('photo');
  await button(page, 'Back').last().click();
  await shot('reason');
  await button(page, 'Submit').click();
  await shows(page, /^Handed in. This leave has begun/);

  const forms = await sandbox<Form[]>('forms', {});
  // The ticked records went into one form, the last in the list, which has to show all three.
  await open('FormDetailUi', detailOf('PROCESSCANCELFORM', forms.at(-1)!));
  await shows(page, 'Revoked leave 3');
  await shows(page, 'Attachment');
  await shot('several');
});

// Page sizes differ by company, and "View more" adds as many as the first page held: 5 become 10,
// 50 become 100.
for (const [company, first, further] of [
  ['sandbox2', '5 of 500', '10 of 500'],
  ['sandbox', '50 of 500', '100 of 500'],
] as const) {
  flow(`a batch of 500 opens and pages on at ${company}`, { as: 'employee', company }, async (app) => {
    const { page, open, sandbox, shot } = app;
    const batch = await sandbox<Form>('revocation/batch', { company, count: 500 });
    await open('FormDetailUi', detailOf('PROCESSLEAVEFORM', batch));
    await shows(page, first);
    await shot(`batch-${company}`);
    await button(page, 'View more').click();
    await shows(page, further);
    await shot(`more-${company}`);
  });
}
