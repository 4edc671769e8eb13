/*
 * Takes approvals from a waiting form's detail to the recorded decision, against the test back
 * end. openForm signs the manager in and opens a fitting form; the tests then press, tick and type
 * as a user would. What came of it is read from the screen, the open routes, the requests sent and
 * the back end's book. Faults set by command make chosen requests fail, answer late or lose their
 * answer, and have to be in place before the press that sends the request.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { FormConsts } from '@/core/forms/FormConsts';
import { session } from '@/core/session';
import { detailParamsFor } from '@/forms/common';
import { images, photo } from '@/host/images/index.testing';
import { isRecordKnown, patience } from '@/login';
import { command, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { type BookForm, bodiesOf, book, press, SIGN_OFF, tap, typeComment } from '../testing/desk';

withBackEnd();

const [LEAVE, OVERTIME, REVOCATION] = ['PROCESSLEAVEFORM', 'PROCESSOVERTIMEFORM', 'PROCESSCANCELFORM'];
const HOURS = 'getEmployeeActualOTHours';

/** Opens the detail of a form that waits for the manager. */
async function openForm(company: string, formType: string, isBatch = false) {
  await signIn('manager', company);
  FormConsts.HasNewWorkflow = true;
  // A batch is a form with more than one item, and isBatch has to match exactly: without it,
  // batches are passed over.
  const form = (await book(company)).find(
    ({ type, waitsFor, items }) =>
      type === formType && waitsFor.includes('manager') && items.length > 1 === isBatch,
  )!;
  const formDetail = { ProcessId: form.id, WorkItemId: form.workItemId };
  const app = await renderScreen(
    'FormDetailUi',
    detailParamsFor({ formType, flag: '1', formDetail }, 'pending'),
  );
  await settle();
  // Reads the book anew at each call, whereas form keeps the state from before the decision.
  const now = async (): Promise<BookForm> => (await book(company)).find(({ id }) => id === form.id)!;
  return { app, form, now };
}

/**
 * Places count from 0 in screen order, and their order here is the order of ticking:
 * tickChildren(1, 0) ticks the second box, then the first. The boxes are looked up again for each
 * tick.
 */
async function tickChildren(...places: number[]) {
  for (const place of places) fireEvent.press(screen.getAllByRole('checkbox')[place]!);
  await press('OK');
}

const outcomes = { Agree: 'COMPLETED', 'Send back': 'REJECT', Refuse: 'REFUSE' };

// Both workflows, each with and without task levels.
describe.each(['client', 'sandbox2', 'sandbox4', 'sandbox1'])('at %s', (company) => {
  test.each([
    [OVERTIME, 'Agree'],
    [REVOCATION, 'Send back'],
    [LEAVE, 'Refuse'],
  ] as const)('%s: %s', async (formType, action) => {
    const { app, form, now } = await openForm(company, formType);
    await press(action);
    typeComment('As discussed');
    await press('OK');
    expect(screen.getByText('Your decision was recorded.')).toBeTruthy();
    expect(app.routes()).toEqual(['Opener']);
    // The decision changes the status and leaves the item's data as it was.
    expect(await now()).toMatchObject({ status: outcomes[action], items: [{ data: form.items[0]!.data }] });
  });
});

test.each(['sandbox4', 'sandbox1'])('one child form of a batch is sent back alone at %s', async (company) => {
  const { app, now } = await openForm(company, OVERTIME, true);
  await press('Send back');
  await tickChildren(1);
  typeComment('Wrong day');
  await press('OK');
  expect(app.routes()).toEqual(['Opener']);
  // Place 1 is the second of six children; the other five go on waiting.
  expect((await now()).items.map(({ status }) => status).join()).toBe(
    'ACTIVE,REJECT,ACTIVE,ACTIVE,ACTIVE,ACTIVE',
  );
});

test('overtime of two types cannot be selected together', async () => {
  await signIn('manager', 'sandbox4');
  const { PersonID } = session.loginResponseData!;
  const Detail = ['PAID', 'TOIL'].map((OverTimeType) => ({
    WorkItemId: OverTimeType,
    OverTimeType,
    OverTimeName: OverTimeType,
    ApprovalInfoList: [{ PersonId: PersonID, FlowStatusCode: 'Under Approval' }],
  }));
  const data = { formType: OVERTIME, formDetail: { List: [{ Detail }] } };
  const app = await renderScreen(
    'SelectChildOTForm',
    { data, type: 'refuse', callback() {}, reload: async () => undefined },
    { stubs: 'others' },
  );
  await press('PAID', 'checkbox');
  await press('Select all');
  expect(screen.getByText('Select forms of one overtime type at a time.')).toBeTruthy();
  // PAID and TOIL together are refused, and Select all falls back to an empty selection, so the
  // earlier tick on PAID is gone too.
  expect(screen.getByRole('button', { name: 'OK' })).toBeDisabled();
  // TOIL is ticked first. PAID is then turned down, and a single tick keeps the old selection, so
  // only TOIL goes on to the next screen.
  await tickChildren(1, 0);
  expect(app.top()).toMatchObject({ name: 'RefuseUi', params: { WorkItemIdList: ['TOIL'] } });
});

test('of a whole crew only the first are named', async () => {
  await signIn('manager', 'sandbox4');
  const PersonId = session.loginResponseData!.PersonID;
  const Detail = Array.from({ length: 127 }, (_, at) => ({
    WorkItemId: `${at}`,
    EnglishName: `Ann${at}`,
    ApprovalInfoList: [{ PersonId, FlowStatusCode: 'Under Approval' }],
  }));
  await renderScreen('ApproveUi', {
    data: { formType: LEAVE, formDetail: { List: [{ Detail }] } },
    WorkItemIdList: Detail.map(({ WorkItemId }) => WorkItemId),
    callback() {},
    reload: async () => undefined,
  });
  // Ten names, Ann0 to Ann9, are written out; 127 - 10 leaves 117 for the remainder.
  expect(screen.getByText(/^Ann0, .*Ann9, 117 more/)).toBeTruthy();
  expect(screen.getByText('127 of 127 child forms')).toBeTruthy();
});

test('a required comment of blanks sends nothing', async () => {
  await openForm('sandbox', LEAVE);
  await press('Send back');
  typeComment('   ');
  await press('OK');
  expect(screen.getByText('Please enter your comment')).toBeTruthy();
  expect(await requests(SIGN_OFF)).toEqual([]);
});

describe('while the company’s rules for comments aren’t known', () => {
  const match = 'GetSysParaInfo';

  // The first fault keeps the rules unknown through sign-in and opening. The second sets how the
  // same request behaves from the moment the action is tapped.
  async function openWithoutRules(action: string, fault: object) {
    await command('fault', { match, kind: 'status', status: 500 });
    await openForm('sandbox', LEAVE);
    await command('fault', { match, ...fault });
    await tap(action);
  }

  // Each row gives the action, the fault, the expected message and the number of sign-offs sent.
  // Whether the rules come late or are refused, sending back without a comment is stopped and
  // agreeing without one goes through.
  test.each([
    ['Send back', { kind: 'slow', ms: 500 }, 'Please enter your comment', 0],
    ['Agree', { kind: 'slow', ms: 500 }, 'Your decision was recorded.', 1],
    ['Send back', { kind: 'refuse' }, 'Please enter your comment', 0],
    ['Agree', { kind: 'refuse' }, 'Your decision was recorded.', 1],
  ])('%s waits for them (%j)', async (action, fault, told, sent) => {
    await openWithoutRules(action, fault);
    await press('OK');
    expect(screen.getByText(told)).toBeTruthy();
    expect(await requests(SIGN_OFF)).toHaveLength(sent);
  });

  test.each([
    ['Send back', true],
    ['Agree', false],
  ])('%s isn’t held up by a silent service, and has a comment: %s', async (action, isCommentWanted) => {
    // patience is shared by the whole module, so its value is kept here and put back at the end.
    const { ms } = patience;
    patience.ms = 50;
    await openWithoutRules(action, { kind: 'slow', ms: 4000 });
    if (isCommentWanted) {
      await tap('OK');
      // The service takes 4000 ms to answer but the message must come within 3000, so it can't
      // have waited for the rules.
      await screen.findByText('Please enter your comment', {}, { timeout: 3000 });
      typeComment('Too short');
    }
    await tap('OK');
    await screen.findByText('Your decision was recorded.', {}, { timeout: 3000 });
    // The rules are still unknown, which proves that the decision went out without them.
    expect(isRecordKnown('parameters')).toBe(false);
    patience.ms = ms;
  });
});

test('after a lost answer the comment stays, and a repeat is taken as the same decision', async () => {
  const { app } = await openForm('sandbox', LEAVE);
  await press('Agree');
  typeComment('Enjoy');
  // With times: 1 only the first answer is lost; the second press gets through and ends like an
  // ordinary success.
  await command('fault', { match: SIGN_OFF, kind: 'lost', times: 1 });
  await press('OK');
  expect(screen.getByText(/may have been recorded/)).toBeTruthy();
  expect(screen.getByDisplayValue('Enjoy')).toBeTruthy();
  await press('OK');
  expect(app.routes()).toEqual(['Opener']);
});

test('without a network nothing was sent, unless an earlier try may have arrived', async () => {
  const { app } = await openForm('sandbox', LEAVE);
  await press('Agree');
  await command('fault', { match: SIGN_OFF, kind: 'status', status: 500 });
  const [unsent, unclear] = [/has no network, so nothing was sent/, /may have been recorded/];
  // The four tries build on each other. Two offline tries sent nothing; the third is online and
  // fails with a 500, so it may have arrived. From then on even an offline try has to be told as
  // unclear.
  for (const [isConnected, told] of [
    [false, unsent],
    [false, unsent],
    [true, unclear],
    [false, unclear],
  ] as const) {
    session.netinfo = { isConnected };
    await press('OK');
    expect(screen.getByText(told)).toBeTruthy();
  }
  await command('fault', { match: SIGN_OFF, times: 0 });
  // The loop ended with isConnected false, yet this press succeeds: the flag shapes the message
  // after a failure and doesn't itself stop a send.
  await press('OK');
  expect(app.routes()).toEqual(['Opener']);
});

test('once the lost decision shows in the form, it can’t be made again', async () => {
  const { app } = await openForm('sandbox', LEAVE);
  await press('Agree');
  await command('fault', { match: SIGN_OFF, kind: 'lost', times: 1 });
  await press('OK');
  // The decision was recorded though its answer was lost, so the detail underneath must no longer
  // offer the action.
  await app.goBack();
  expect(app.top().name).toBe('FormDetailUi');
  expect(screen.queryByRole('button', { name: 'Agree' })).toBeNull();
});

test('a form that has just been decided otherwise stays so', async () => {
  const { app, form, now } = await openForm('sandbox', LEAVE);
  await press('Agree');
  // Decides the form behind the open screen's back. The agreement that follows must not overwrite
  // it: the status stays REJECT and the user stays on ApproveUi.
  await command('forms/decide', { number: form.number, type: 'R' });
  await press('OK');
  expect(screen.getByText('This form is not waiting for you any more.')).toBeTruthy();
  expect([app.top().name, (await now()).status]).toEqual(['ApproveUi', 'REJECT']);
});

test('a photo goes up once for each child form', async () => {
  await openForm('sandbox4', LEAVE, true);
  await press('Agree');
  await tickChildren(0, 1);
  images.next = [photo('a')];
  await press(/^Add/);
  await press(/album/i);
  await press('OK');
  const [body] = await bodiesOf(SIGN_OFF);
  const ids = (body!.SignFormInfosByNewWorkFlow as { AttachmentList: string[] }[]).map(
    (one) => one.AttachmentList,
  );
  // One photo was picked for two children: each must carry exactly one id, and the ids must
  // differ, so the children don't share one upload.
  expect(ids).toEqual([[expect.any(String)], [expect.any(String)]]);
  expect(ids[0]).not.toEqual(ids[1]);
  expect(screen.getByText('Your decision was recorded.')).toBeTruthy();
});

describe('the meal deduction of newer overtime', () => {
  async function agreeToThird() {
    const opened = await openForm('sandbox4', OVERTIME, true);
    await press('Agree');
    await tickChildren(2);
    // The deduction is on at first, so this press switches it off. That is why the third child is
    // later signed with IsDeductDine 0 and its hours rise to 3.
    await press('Deduct meal time', 'checkbox');
    return opened;
  }
  // Holds one entry for each sign-off sent, taken from its first child, so the length also tells
  // how often a decision went out.
  const params = async () =>
    (await bodiesOf(SIGN_OFF)).map(
      (body) => (body.SignFormInfosByNewWorkFlow as { OTParams: object }[])[0]!.OTParams,
    );

  test('is signed only once all hours have been worked out anew', async () => {
    const { now } = await agreeToThird();
    // Only the first request for hours is refused. That press must stop before signing, which the
    // single entry in params confirms after the second one.
    await command('fault', { match: HOURS, kind: 'refuse', text: 'Busy', times: 1 });
    await press('OK');
    expect(screen.getByText('Busy')).toBeTruthy();
    await press('OK');
    expect(await params()).toMatchObject([{ IsDeductDine: 0, Hours: 3 }]);
    // Only the ticked child, at place 2, moves from 2.5 to 3.
    expect((await now()).items.map(({ data }) => data.hours)).toEqual([2.5, 2.5, 3, 2.5, 2.5, 2.5]);
  });

  // A second press on the checkbox switches the deduction back on, so this sends a decision that
  // differs from the first.
  const correct = async () => {
    await press('Deduct meal time', 'checkbox');
    await press('OK');
  };
  const hoursOfThird = async ({ now }: Awaited<ReturnType<typeof agreeToThird>>) =>
    (await now()).items[2]!.data.hours;

  test('corrected after a lost answer, is not told as recorded when the first decision holds', async () => {
    const opened = await agreeToThird();
    await command('fault', { match: SIGN_OFF, kind: 'lost', times: 1 });
    await press('OK');
    // With the detail failing as well, there is no way to see which decision holds, so the
    // correction is held back as not sent.
    await command('fault', { match: 'FormDetail', kind: 'status', status: 500 });
    await correct();
    expect(screen.getByText(/^Not sent/)).toBeTruthy();
    await command('fault', { match: 'FormDetail', times: 0 });
    await press('OK');
    expect(screen.getByText(/^The form has changed since/)).toBeTruthy();
    // The third child has the 3 hours of the first decision, and one sign-off in all was sent: the
    // correction never went out.
    expect([await hoursOfThird(opened), (await params()).length]).toEqual([3, 1]);
    // The selection underneath offers only what is still open.
    expect(screen.getAllByRole('checkbox')).toHaveLength(5);
    await opened.app.goBack();
    // Five children still wait, so the detail goes on offering the action.
    expect(screen.getByRole('button', { name: 'Agree' })).toBeTruthy();
  });

  test('corrected after a try that never arrived, counts as corrected', async () => {
    const opened = await agreeToThird();
    // Unlike a lost answer, this fault leaves the first try unrecorded. The correction may
    // therefore be sent, and the child keeps 2.5 hours.
    await command('fault', { match: SIGN_OFF, kind: 'status', status: 500, times: 1 });
    await press('OK');
    await correct();
    expect(screen.getByText('Your decision was recorded.')).toBeTruthy();
    expect(await hoursOfThird(opened)).toBe(2.5);
  });

  test('changed twice, asks for no hours', async () => {
    await agreeToThird();
    await press('Deduct meal time', 'checkbox');
    await press('OK');
    // Two presses bring the deduction back to where it began, so there is nothing to work out anew
    // and Hours goes out as 0.
    expect(await requests(HOURS)).toEqual([]);
    expect(await params()).toMatchObject([{ IsDeductDine: 1, Hours: 0 }]);
  });
});

test('the choices of older overtime reach the form', async () => {
  const { now } = await openForm('sandbox', OVERTIME);
  await press('Agree');
  await press('Take as time off', 'checkbox');
  await press(/^Dinner/, 'checkbox');
  await press('OK');
  // Pressing Dinner takes that meal off, which leaves mealIds empty.
  expect((await now()).items[0]!.data).toMatchObject({ isCompTime: true, mealIds: [], hours: 3 });
});
