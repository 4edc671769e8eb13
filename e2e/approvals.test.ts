/*
 * Drives the approval list as a manager and checks outcomes on the screen, in the sandbox's own
 * forms, or in both. The helpers form a chain: openApprovals brings up the list, find narrows it
 * to one form and opens it, the action button asks for a comment, and confirm sends that and waits
 * for the list again. Counts are taken before anything is decided, because the later checks are
 * differences from them. Where a second person matters, phoneOf supplies another phone in the same
 * flow.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { dateText } from '../sandbox/data/times';
import { type Flow, flow } from './harness';

interface BookForm {
  number: string;
  type: string;
  status: string;
  waitsFor: string[];
  items: { status: string }[];
}

/**
 * A pattern ignores `exact`, so patterns carry their own anchors. Of several matches the last in
 * the document is taken.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name }).last();
const cards = (page: Page) => page.getByTestId('form-card').filter({ visible: true });
/**
 * Takes the first run of digits: "Agreed(12)" gives 12, and a text without digits, or null, gives
 * 0.
 */
const numberIn = (text: string | null) => Number(/\d+/.exec(text ?? '')?.[0] ?? 0);

/**
 * Asks the sandbox and not the page, so the answer is independent of what the list has loaded.
 * Every call reads afresh: a result from before a decision can be compared with one from after it.
 */
const waitingForms = async ({ sandbox }: Flow, company: string) =>
  (await sandbox<BookForm[]>('forms', { company })).filter(({ waitsFor }) => waitsFor.includes('manager'));

/**
 * Needs at least one waiting form, since it ends by waiting for a first card.
 */
async function openApprovals(page: Page) {
  await tab(page, /^Work/).click();
  await button(page, /^Approvals/).click();
  await cards(page).first().waitFor();
}

/**
 * Listens for the answer before typing, or a quick one would be missed. The answer alone is not
 * enough: the old cards may still be on show, and the first of them would be the wrong form. So it
 * also waits until there is no second visible card.
 */
async function find(page: Page, number: string) {
  const answered = page.waitForResponse((answer) => Boolean(answer.request().postData()?.includes(number)));
  await page.getByPlaceholder('Search').fill(number);
  await page.keyboard.press('Enter');
  await answered;
  await cards(page).nth(1).waitFor({ state: 'hidden' });
  await cards(page).first().click();
}

/**
 * The search field stands for the list: once it shows again, the comment page is closed and the
 * next step can begin.
 */
async function confirm(page: Page, comment: string) {
  await page.getByPlaceholder('Please enter your comment').fill(comment);
  await button(page, 'OK').click();
  await page.getByPlaceholder('Search').waitFor();
}

/**
 * Form type, button to press, and start of the tab that counts such decisions. The position links
 * a row to its entry in `numbers` and `before`.
 */
const decisions = [
  ['PROCESSOVERTIMEFORM', 'Agree', /^Agreed/],
  ['PROCESSCANCELFORM', 'Send back', /^Sent back/],
  ['PROCESSLEAVEFORM', 'Refuse', /^Refused/],
] as const;

// With task levels and both workflows; without them on the newer, and on the older.
for (const company of ['sandbox', 'sandbox1', 'sandbox2']) {
  flow(
    `one form is agreed, one sent back, one refused at ${company}`,
    { as: 'manager', company },
    async (app) => {
      const { page, shot } = app;
      const waiting = await waitingForms(app, company);
      await openApprovals(page);
      await tab(page, 'Decided').click();
      // The tab with a bracket shows that the counts have arrived; read earlier, a name without
      // digits would count as 0.
      await tab(page, /^All\(/).waitFor();
      const before = await Promise.all(
        decisions.map(async (one) => numberIn(await tab(page, one[2]).innerText())),
      );
      await tab(page, 'Waiting').click();

      // Forms with a single item only, as a batch asks which children are meant before it takes a
      // comment.
      const numbers = decisions.map(
        ([type]) => waiting.find((one) => one.type === type && one.items.length === 1)!.number,
      );
      for (const [nth, [, action]] of decisions.entries()) {
        await find(page, numbers[nth]!);
        await button(page, action).click();
        await page.getByPlaceholder('Please enter your comment').waitFor();
        await shot(action);
        await confirm(page, `${action}, as discussed`);
        // The search still holds the number just decided, so an empty list means that this form no
        // longer waits.
        await page.getByText('No forms here').waitFor();
      }

      await page.getByPlaceholder('Search').fill('');
      await tab(page, 'Decided').click();
      for (const [nth, [, , name]] of decisions.entries()) {
        // Waiting for the name is the check. With 3 agreed before, the pattern becomes
        // `^Agreed\(4\)`.
        await tab(page, new RegExp(`${name.source}\\(${before[nth]! + 1}\\)`)).waitFor();
      }
      await button(page, 'Back').click();
      // Three forms were decided. `\D+` runs up to the first digit and `\b` ends the number, so an
      // expected 2 matches neither 12 nor 25.
      await button(page, new RegExp(`^Approvals\\D+${waiting.length - 3}\\b`)).waitFor();

      const employee = await app.phoneOf('employee');
      await employee.open('MyFormsCloud');
      await button(employee.page, 'Search').click();
      // The third number belongs to the refused leave form, which has to be one that this employee
      // finds among their own.
      await employee.page.getByPlaceholder('Search').fill(numbers[2]!);
      await employee.page.getByText(/^Leave request \//).click();
      await employee.page.getByText('Refuse, as discussed').waitFor();
    },
  );
}

flow('one child form of a batch is agreed alone', { as: 'manager', company: 'sandbox4' }, async (app) => {
  const { page, shot } = app;
  const isBatch = ({ type, items }: BookForm) => type === 'PROCESSOVERTIMEFORM' && items.length > 1;
  const { number } = (await waitingForms(app, 'sandbox4')).find(isBatch)!;
  await openApprovals(page);
  await find(page, number);
  await button(page, 'Agree').click();
  // Counted from 0, this is the second child, the one whose status is expected to change below.
  await page.getByRole('checkbox').nth(1).click();
  await shot('children');
  await button(page, 'OK').click();
  await page.getByRole('checkbox', { name: 'Deduct meal time' }).click();
  await shot('choices');
  await confirm(page, 'This one only');
  // The batch still waits for the manager because of its other children, so the same search finds
  // it again.
  const { items } = (await waitingForms(app, 'sandbox4')).find(isBatch)!;
  assert.equal(items.map(({ status }) => status).join(), 'ACTIVE,COMPLETED,ACTIVE,ACTIVE,ACTIVE,ACTIVE');
});

flow('25 forms are agreed at once, and one chunk fails', { as: 'manager' }, async (app) => {
  const { page, shot, sandbox } = app;
  await openApprovals(page);
  let hasThirdPage = false;
  // Set from the requests, since the list itself doesn't tell how many pages it has loaded. It
  // must listen before the scrolling starts.
  page.on('requestfinished', (request) => {
    hasThirdPage ||= Boolean(request.postData()?.includes('"Page":3'));
  });
  // The wheel acts on whatever is under the pointer, so that has to be over the list first.
  await page.mouse.move(200, 500);
  // Four turns move 3 × 300 down and 100 up, 800 in all. The limit turns a list that stops loading
  // into a failure instead of an endless loop.
  for (let turn = 0; !hasThirdPage; turn += 1) {
    assert.ok(turn < 400, 'no third page was asked for');
    await page.mouse.wheel(0, turn % 4 === 3 ? -100 : 300);
  }
  await page.getByRole('progressbar').waitFor({ state: 'hidden' });
  await button(page, 'Select several').click();
  await page.getByRole('checkbox', { name: 'Select all' }).click();
  // Two digits are required, so a count still at 0 or below 10 is waited out.
  const all = numberIn(await page.getByText(/^[1-9]\d selected$/).innerText());
  // Unticks from the end until 25 are left: with 30 selected, it clicks five times, for 29 down to
  // 25. The locator is looked up anew each time, so the count must have changed before the next
  // click.
  for (let left = all - 1; left >= 25; left -= 1) {
    await page.locator('[data-testid=form-card][aria-checked=true]').last().click();
    await page.getByText(`${left} selected`).waitFor();
  }
  await shot('selected');

  // Refuses one sign-off request and lets the others through. Of 25 forms, 10 fail with this text
  // and 15 are done, which shows that one refusal doesn't stop the rest.
  await sandbox('fault', {
    match: 'signOffEmployee',
    kind: 'refuse',
    text: 'The workflow is busy.',
    times: 1,
  });
  await button(page, 'Agree').click();
  await page.getByPlaceholder('Please enter your comment').fill('Fine');
  await button(page, 'Agree').click();
  await page.getByText(/Done: 15\s+Failed: 10\s+The workflow is busy/).waitFor();
  await shot('summary');
  await button(page, 'OK').click();
  await button(page, 'Back').click();
  // Read after the batch, so the badge is held against what the sandbox really has left.
  const left = (await waitingForms(app, 'sandbox')).length;
  await button(page, new RegExp(`^Approvals\\D+${left}\\b`)).waitFor();
});

flow(
  'a batch that the end of the session cuts off tells what was not sent',
  { as: 'manager' },
  async (app) => {
    const { page, sandbox, shot } = app;
    await openApprovals(page);
    await button(page, 'Select several').click();
    await page.getByRole('checkbox', { name: 'Select all' }).click();
    await button(page, 'Agree').click();
    await page.getByPlaceholder('Please enter your comment').waitFor();
    // Any sooner, a request of the start may be refused first, which closes the question.
    await page.route(/signOffEmployee/, async (route) => {
      // The session ends while the sign-off is held back, so this very request is the one that
      // meets the expired session.
      await sandbox('expire', {});
      await route.continue();
    });
    await button(page, 'Agree').click();
    await page.getByText(/Not sent \(session ended\)/).waitFor();
    await shot('summary');
    await button(page, 'OK').click();
    // The notice about the session comes after the summary is closed, so the list of unsent forms
    // can be read first.
    await page.getByText(/expired/).waitFor();
  },
);

flow('leave is applied for, agreed to, and shows as approved', { as: 'employee' }, async (app) => {
  const { page, open, shot } = app;
  const reason = 'A long weekend';
  // The reason typed below marks the form on both phones, so no number has to be known.
  const own = (phone: Page) => cards(phone).filter({ hasText: reason });
  // Date and times come with the route, which leaves only the reason to fill in.
  await open('LeaveApplyCloud', {
    data: { ShiftDate: dateText(new Date()), TimeFrom: '09:00', TimeTo: '18:00' },
  });
  await button(page, /^Reason/).click();
  await page.getByRole('radio', { name: 'Holiday' }).click();
  await page.getByRole('textbox', { name: 'Details' }).fill(reason);
  await button(page, 'Submit').click();
  await page.getByText('Your leave request has been handed in.').waitFor();
  await open('MyFormsCloud');
  await own(page).getByText('In approval').waitFor();

  const manager = await app.phoneOf('manager');
  await openApprovals(manager.page);
  await own(manager.page).click();
  await button(manager.page, 'Agree').waitFor();
  await manager.shot('detail');
  await button(manager.page, 'Agree').click();
  await confirm(manager.page, 'Enjoy it');
  // Gone from the manager's waiting list, the form is decided, and the employee's list can be
  // asked for it.
  await own(manager.page).waitFor({ state: 'hidden' });

  await tab(page, /^Approved/).click();
  await own(page).getByText('Approved', { exact: true }).click();
  await page.getByText('Enjoy it').waitFor();
  await shot('approved');
});
