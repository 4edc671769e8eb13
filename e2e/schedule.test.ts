/*
 * Drives the schedule screens against the sandbox: a manager edits shifts in the grid, and a
 * second phone checks what the employee then sees. Further flows cover a lost answer, a grid of
 * 500 people, a session that ends halfway, a shift passed between colleagues, and a notice that
 * asks for agreement. The manager flows start from openGrid, which must have picked unit and
 * period before cells can be pressed. Sandbox calls set faults, end the session and list the
 * requests made.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { addDays, dateText } from '../sandbox/data/times';
import { type Flow, flow } from './harness';
import { wordingIn } from './wording';

const day = (ahead: number) => addDays(dateText(new Date()), ahead);
/**
 * Exact matching applies to plain strings only; a pattern has to anchor itself. The last match is
 * the one latest in the document when several share a name.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
/**
 * Cell labels start with name and date, so this pattern finds a cell whatever shift the rest of
 * the label tells of.
 */
const cell = (page: Page, name: string, date: string) => page.getByLabel(new RegExp(`^${name}, ${date}`));

async function openGrid(
  { page, open }: Flow,
  unit: string,
  period: string,
  language?: string,
): Promise<void> {
  // Only the app's own wording is translated; the unit name is sandbox data and is passed as it
  // stands.
  const { whole } = wordingIn(language);
  await open('BasicSchedule');
  await button(page, whole('Choose a unit')).click();
  await page.getByPlaceholder(whole('Search units')).fill(unit);
  await page.keyboard.press('Enter');
  await button(page, unit).click();
  await button(page, whole('This week')).click();
  await page.getByRole('radio', { name: whole(period) }).click();
}

/** What the person's own schedule says of a day. */
async function sees(
  { page, open }: Flow,
  date: string,
  text: string | RegExp,
  language?: string,
): Promise<void> {
  const { whole } = wordingIn(language);
  await open('MySchedule', { todayTime: date });
  await page.getByTestId(`day ${date}`).last().getByText(text).first().waitFor();
  await button(page, whole('Back')).click();
}

// The same steps run once in the default language and once in Arabic, so a layout that breaks when
// mirrored fails under its own title.
for (const [direction, start] of [
  ['left to right', { language: undefined }],
  ['right to left', { company: 'arabic', language: 'ar' }],
] as const) {
  const { whole } = wordingIn(start.language);
  flow(
    `${direction}: a manager sets, swaps and deletes shifts`,
    { ...start, as: 'manager' },
    async (manager) => {
      const { page, shot } = manager;
      // Three days of next week on which the employee has stated nothing.
      const sunday = 14 - (new Date().getDay() || 7);
      // The offset is that of next week's Sunday, with today's Sunday counted as day 7. On a
      // Wednesday it is 14 - 3 = 11, so the three days are 9, 10 and 11 days ahead: Friday,
      // Saturday and Sunday. On a Sunday it is 7.
      const [first, second, third] = [day(sunday - 2), day(sunday - 1), day(sunday)];
      await openGrid(manager, 'Riverside store', 'Next week', start.language);
      // One round of the toolbar: start selecting, mark the cells, pick the tool, answer its
      // question. The Schedule button coming back ends the round, and the next call relies on it.
      async function edit(dates: string[], tool: string, choice: () => Promise<void>) {
        await button(page, whole('Schedule')).click();
        for (const date of dates) await cell(page, 'Joy Lin', date).click();
        await shot(tool);
        await button(page, whole(tool)).click();
        await choice();
        await button(page, whole('Schedule')).waitFor();
      }
      const confirm = () => button(page, whole('Confirm')).click();
      // Returns a function, since edit must make the choice only after the tool has opened its
      // list.
      const shift = (name: RegExp) => () => page.getByRole('radio', { name }).click();
      // Night, early, night is what these two calls set. The swap turns the first two into early,
      // night, and the deletion empties the third, which is what the employee is checked for
      // below.
      await edit([first, third], 'Set shift', shift(/^Night shift/));
      await edit([second], 'Set shift', shift(/^Early shift/));
      await edit([first, second], 'Swap', confirm);
      await edit([third], 'Delete', confirm);

      // Reads the result on another phone, so it must have reached the sandbox and not just the
      // manager's screen.
      const employee = await manager.phoneOf('employee');
      await sees(employee, first, 'Early shift', start.language);
      await sees(employee, second, 'Night shift', start.language);
      await sees(employee, third, whole('Nothing scheduled'), start.language);
    },
  );
}

flow('a swap whose answer is lost with the network happens once', { as: 'manager' }, async (manager) => {
  const { page, shot, sandbox, loseAnswer } = manager;
  const sunday = 14 - (new Date().getDay() || 7);
  await openGrid(manager, 'Riverside store', 'Next week');
  await button(page, 'Schedule').click();
  for (const date of [day(sunday - 2), day(sunday - 1)]) await cell(page, 'Joy Lin', date).click();
  await button(page, 'Swap').click();
  // Has to be in place before Confirm, which sends the request.
  await loseAnswer('quickShifts');
  await button(page, 'Confirm').click();
  await page.getByText(/Check the schedule/).waitFor();
  await shot('no answer');
  // A repeat would have gone out by now.
  await page.waitForTimeout(4000);
  const swaps = await sandbox<{ url: string }[]>('requests');
  // The swap undoes itself when done twice, so a silent repeat would leave the shifts as they
  // were.
  assert.equal(swaps.filter(({ url }) => url.includes('quickShifts')).length, 1);
});

flow('names and dates stay in place in a grid of 500 people', { as: 'manager' }, async (manager) => {
  const { page, sandbox, shot } = manager;
  await openGrid(manager, 'Distribution centre', 'Current period');
  // The name goes into the pattern unescaped, which lets a later line pass a pattern that fits any
  // name.
  const cellsOf = (name: string) => page.getByLabel(new RegExp(`^${name}, \\d{4}-`));
  await cellsOf('Anna Bian').first().waitFor();
  const before = await cellsOf('Anna Bian').first().getAttribute('aria-label');
  // Scrolls both ways at once, 1500 across and 62 * 300 = 18600 down, so names and dates are both
  // put to the test.
  await page
    .getByTestId('schedule grid')
    .evaluate((grid) => void Object.assign(grid, { scrollLeft: 1500, scrollTop: 62 * 300 }));
  await cellsOf('Emma Wei').first().waitFor();
  await shot('scrolled');
  const name = await page.getByText('Emma Wei', { exact: true }).boundingBox();
  const corner = await page.getByText('Employee', { exact: true }).boundingBox();
  // The name must still be at the left edge and the header cell above it, although the content has
  // moved in both directions.
  assert.ok(
    name && corner && name.x >= 0 && name.x < 20 && corner.x >= 0 && corner.y > 0 && corner.y < name.y,
  );
  // These two limits hold only if the grid draws the part in view: 500 people over several days
  // would give far more than 400 cells.
  assert.ok((await page.getByText(/^M\d+$/).count()) <= 50);
  assert.ok((await cellsOf('[^,]+').count()) <= 400);
  const [first] = await cellsOf('Emma Wei').all();
  // The second part of a label is its date. A different first date shows that columns out of view
  // are dropped as well as rows.
  assert.notEqual((await first!.getAttribute('aria-label'))!.split(', ')[1], before!.split(', ')[1]);
  const asked = (await sandbox<{ url: string }[]>('requests')).filter(({ url }) =>
    url.includes('getBasedSch'),
  );
  // Counts requests, not names: scrolling past hundreds of rows must not load them all.
  assert.ok(asked.length < 120, `${asked.length} people were asked for`);
});

flow('a change for 500 people stops when the session ends', { as: 'manager' }, async (manager) => {
  const { page, sandbox, shot } = manager;
  await openGrid(manager, 'Distribution centre', 'Next week');
  await button(page, 'Schedule').click();
  await button(page, 'Select all').click();
  await page.getByText(/^\d{4} selected$/).waitFor();
  // Slows down the saving, so that the session can end while most people are still waiting their
  // turn.
  await sandbox('fault', { match: 'SubmitScheduleInfo', kind: 'slow', ms: 300 });
  await button(page, 'Set shift').click();
  // The wait is set up together with the press, or a quick answer could slip by. Once it resolves,
  // the change is under way.
  await Promise.all([
    page.waitForResponse(/SubmitScheduleInfo/),
    page.getByRole('radio', { name: /^Day shift/ }).click(),
  ]);
  await sandbox('expire', {});
  // A number from 400 to 499 means that at least one person was changed and that the rest were
  // counted as left out.
  await page.getByText(/^Stopped early\. Employees not changed: 4\d\d of 500$/).waitFor();
  await shot('stopped');
  // Late requests would close it.
  await page.waitForTimeout(1000);
  await button(page, 'OK').click();
  await button(page, 'Sign in now').click();
  await page.getByPlaceholder('Password').waitFor();
});

flow('a shift is offered, taken and approved', { as: 'employee' }, async (employee) => {
  const { page, shot, sandbox } = employee;
  await employee.open('AvailableShift');
  await button(page, 'Offer a shift').click();
  await button(page, /^Split shift/).click();
  await page
    .getByRole('radio', { name: /^Late shift/ })
    .first()
    .click();
  await shot('own shifts');
  await button(page, 'OK').click();
  await page.getByPlaceholder('Enter the reason for the swap').fill('A concert');
  await shot('offer');
  await button(page, 'Submit').click();
  await page.getByText('Your shift is on offer').waitFor();

  // Taking the shift needs a second person, signed in on a phone of their own while the first
  // stays open.
  const colleague = await employee.phoneOf('nophone');
  await colleague.open('AvailableShift');
  await colleague.page.getByRole('button', { name: 'All', pressed: true }).waitFor();
  await button(colleague.page, /^Joy Lin · Late shift/).waitFor();
  await colleague.shot('pool');
  await colleague.page
    .getByRole('button', { name: /^Joy Lin · Late shift/ })
    .first()
    .click();
  await colleague.page.getByPlaceholder('Enter the reason for the swap').fill('Suits me');
  await colleague.shot('swap');
  await button(colleague.page, 'Submit').click();
  await colleague.page.getByText('Swap requested').waitFor();

  // Decides the form in the sandbox directly, so no approver has to sign in.
  await sandbox('forms/decide', { type: 'A' });
  // The colleague now has the late shift three days ahead, the one that was offered.
  await sees(colleague, day(3), 'Late shift');
});

flow(
  'a notice shows its text, and its shifts are agreed to',
  { as: 'employee' },
  async ({ page, open, shot }) => {
    await open('ScheduleList');
    // The text of the notice sits in a frame of its own, where locators of the page don't reach.
    await page.frameLocator('iframe').getByText('The holiday week').waitFor();
    await button(page, 'Show more').click();
    await shot('notice');
    await page.getByText('2 more').click();
    await button(page, 'Select all').click();
    await button(page, 'Agree').click();
    await button(page, 'Submit').click();
    await page.getByText('Your answer was sent').waitFor();
    // The count of open shifts must go once they are answered.
    await page.getByText('2 more').waitFor({ state: 'detached' });
  },
);
