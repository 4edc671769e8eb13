/*
 * Follows messages from the Messages tab to the pages they open, and checks that the counts and
 * lists keep up with what was read or decided. The state behind the messages is set up through the
 * sandbox or by a real form: one flow has a form approved before it opens the tab, another hands
 * one in and withdraws it while a manager's phone looks on. Pages pile up as messages are opened,
 * so the calls of `back` must match the pages opened since the list.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { flow } from './harness';

/**
 * Without `exact` a string matches any part of a name, in upper or lower case. Where that would be
 * too wide, callers pass an anchored pattern such as /^Back$/.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();
const see = (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor();
const back = (page: Page) => button(page, /^Back$/).click();
const messagesTab = (page: Page, name: string | RegExp = /^Messages/) =>
  page.getByRole('tab', { name, exact: true });

flow('an approved form’s message opens that form', { as: 'employee' }, async ({ page, sandbox, shot }) => {
  const book = (await sandbox('forms', {})) as {
    number: string;
    type: string;
    creator: string;
    waitsFor: string[];
  }[];
  // Takes a form that waits for the director and nobody else, so that a single decision settles it
  // and the message of approval is sent.
  const { number } = book.find(
    (form) =>
      form.type === 'PROCESSLEAVEFORM' && form.creator === 'employee' && form.waitsFor.join() === 'director',
  )!;
  await sandbox('forms/decide', { number });
  await messagesTab(page).click();
  await messagesTab(page, 'Messages, 4 new').waitFor();
  await shot('messages');
  await button(page, /^Work notices, 2 unread/).click();
  await button(page, /Form approved.*annual leave/).waitFor();
  await shot('work-list');
  // The form's number tells this message from those about other approved forms.
  await button(page, new RegExp(`Form approved.*${number}`)).click();
  await see(page, 'Approval');
  await see(page, number);
  await back(page);
  await button(page, /A word from the store manager/).click();
  // The text of the notice is in a frame, which a search of the page itself does not enter.
  await page.frameLocator('iframe').getByText('Late shifts get a taxi home.').waitFor();
  await shot('rich-notice');
  await back(page);
  await button(page, /earned points/).click();
  await button(page, /Points received/).waitFor();
  await shot('coins');
  await button(page, /Points received/).click();
  await see(page, 'NO.3');
  // Listening starts before the click, or the download could begin unnoticed.
  const download = page.waitForEvent('download');
  await button(page, 'Save picture').click();
  assert.match((await download).suggestedFilename(), /\.png$/);
  await shot('coin-card');
  await back(page);
  await back(page);
  await button(page, /expense claim/).click();
  await see(page, 'Please note');
  await shot('unsupported');
  // Once to leave the notice, once more to leave the list, as the count is on the tab.
  await back(page);
  await back(page);
  // Of the 4 new messages at the start, 2 are left, after a visit to Work notices, which had 2
  // unread.
  await messagesTab(page, 'Messages, 2 new').waitFor();
});

flow('every row of the tab leads to its messages', { as: 'manager' }, async ({ page, shot, routes }) => {
  await messagesTab(page).click();
  await button(page, /^To do/).waitFor();
  await shot('messages-manager');

  await button(page, /^Announcements/).click();
  await see(page, 'Unread');
  await shot('notices');
  await button(page, /Stocktaking/).click();
  await page.frameLocator('iframe').getByText('whole store').waitFor();
  await shot('notice');
  await back(page);
  await button(page, 'Message settings').click();
  await page.getByRole('switch', { name: 'Pin to the top' }).click();
  // The switch must be on and usable again before the page is left.
  await page.getByRole('switch', { name: 'Pin to the top', checked: true, disabled: false }).waitFor();
  await shot('message-settings');
  await back(page);
  await back(page);
  // Focused, not pressed: a press would undo the pin.
  await button(page, 'Unpin').focus();
  await shot('pinned');

  await button(page, /^Annual report/).click();
  // The button is inside the report's frame, but the picture it leads to is offered by the app
  // around it.
  await page.frameLocator('iframe').getByRole('button', { name: 'Share' }).click();
  await button(page, 'Save picture').waitFor();
  await shot('annual-report');
  await button(page, 'Save picture').click();
  await see(page, 'The picture has been saved.');
  await back(page);

  for (const [row, text] of [
    [/^Learning centre/, 'New course'],
    [/^Shift confirmation/, 'Shift details'],
    [/^Temporary permissions/, 'Harbour kiosk'],
  ] as const) {
    await button(page, row).click();
    await see(page, text);
    await back(page);
  }

  await button(page, /^To do/).click();
  await button(page, /^Select$/).click();
  await page.getByRole('checkbox').first().click();
  await shot('todos');
  await button(page, 'Cancel').click();
  // A locator searches anew each time it is used. The same one can thus open the entry now and
  // later wait until no entry of this kind is left.
  const todo = button(page, /SD\d+ is waiting for you/);
  await todo.click();
  await button(page, /^Agree$/).waitFor();
  // The last route is the page on top.
  assert.equal((await routes()).at(-1), 'FormDetailUi');
  await button(page, /^Agree$/).click();
  await button(page, /^OK$/).click();
  await button(page, /^Select$/).waitFor();
  await todo.waitFor({ state: 'detached' });
  await shot('decided');
});

flow('the approver hears of a form handed in, and of its withdrawal', { as: 'employee' }, async (phone) => {
  const { page, open, sandbox, phoneOf } = phone;
  await open('LeaveApplyCloud');
  await button(page, 'Submit').click();
  await see(page, 'Your leave request has been handed in.');
  // The newest form is the last in the sandbox's list, so this must be read right after handing
  // in.
  const { number } = (await sandbox<{ number: string }[]>('forms', {})).at(-1)!;

  const manager = await phoneOf('manager');
  const waiting = button(manager.page, new RegExp(`Form to approve.*${number}`));
  const agree = button(manager.page, /^(Agree|Approve)$/);
  await manager.open('WorkList');
  await waiting.click();
  // Shows that the button is there while the form waits, which gives its absence at the end a
  // meaning.
  await agree.waitFor();

  await open('MyFormsCloud');
  await page.getByTestId('form-card').first().click();
  await button(page, 'Withdraw').click();
  await see(page, 'The form was withdrawn.');

  // Leaves the form and the list, so that the list is opened afresh and brings the news of the
  // withdrawal.
  await back(manager.page);
  await back(manager.page);
  await manager.open('WorkList');
  await see(manager.page, `${number} has been withdrawn.`);
  await manager.shot('withdrawn');
  await waiting.click();
  await see(manager.page, /^Withdrawn$/);
  // `count` does not wait, so the page must already have shown "Withdrawn".
  assert.equal(await agree.count(), 0);
});
