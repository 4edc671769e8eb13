/*
 * Runs the detail screen against the test back end, from opening a form to withdrawing,
 * resubmitting and deciding it. Most cases pick a form from the back end's own book, open the
 * screen as a list would, press a button by its visible name and then compare the routes with the
 * status that the book holds afterwards. Faults set by `command` make single requests fail, lose
 * their answer or come late. Signing in comes first, and a fault is set just before the step it is
 * meant for.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { emit, on } from '@/core/events';
import { session } from '@/core/session';
import { command, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { detailParamsFor } from '../cards/detailParamsFor';
import type { FormList } from '../kinds/types';
import type { FormItem } from '../params';
import { getDetailInfo } from './detailService';

withBackEnd();

/**
 * One form as the back end's book has it, which is the truth the tests compare the screen with.
 */
interface Listed {
  id: string;
  workItemId: string;
  number: string;
  type: string;
  flag?: string;
  creator: string;
  status: string;
  waitsFor: string[];
  items: unknown[];
}

/**
 * Asks the back end anew at each call, so a status read after an action includes its effect.
 */
const book = (company = 'sandbox') => command<Listed[]>('forms', { company });
/**
 * Builds the item that a list row would hand to the screen. It carries no status unless a test
 * adds one, and a form without a flag gets '1'.
 */
const itemOf = ({ type, flag, id, workItemId }: Listed): FormItem => ({
  formType: type,
  flag: flag ?? '1',
  formDetail: { ProcessId: id, WorkItemId: workItemId },
});
/**
 * A given `test` replaces the default one, it does not add to it: a caller who passes only a
 * status check may get a form that waits for somebody else. The `!` checks nothing, so a missing
 * form shows up as undefined where it is first used.
 */
const find = async (
  type: string,
  test = (form: Listed) => form.waitsFor.includes('manager') && form.items.length === 1,
) => (await book()).find((form) => form.type === type && form.creator === 'employee' && test(form))!;
const statusOf = async ({ id }: Listed) => (await book()).find((form) => form.id === id)!.status;
/**
 * `ApproveUi` is stubbed, so a test can see that the screen was reached and with which params,
 * without running it.
 */
async function open(form: Listed, list: FormList) {
  const app = await renderScreen('FormDetailUi', detailParamsFor(itemOf(form), list), {
    stubs: ['ApproveUi'],
  });
  await settle();
  return app;
}
/**
 * Waits for the button to appear, and after the press until the work it started has settled, so
 * that callers can assert at once.
 */
const press = async (name: string) => {
  fireEvent.press(await screen.findByRole('button', { name }));
  await settle();
};

test.each(['sandbox', 'sandbox2', 'sandbox4', 'brevik', 'learning', 'tamsel'])(
  'every form of %s is read whole, whatever its service and shape',
  async (company) => {
    await signIn('employee', company);
    const forms = (await book(company)).filter(
      ({ creator, type, status }) =>
        creator === 'employee' && status === 'ACTIVE' && type !== 'PROCESSDEMANDPOOLFORM',
    );
    for (const form of forms) {
      const { head, approval, children } = (await getDetailInfo(detailParamsFor(itemOf(form), 'mine')))!;
      const { id, number, status } = form;
      expect(head).toMatchObject({
        id,
        number,
        status,
        name: 'Joy Lin',
        appliedOn: expect.stringMatching(/^2/),
      });
      // Faces are gathered from the form and its children together, so a form whose approval is
      // recorded only in its children passes too.
      const faces = [approval, ...children.map((child) => child.approval)].flatMap((one) => one.faces);
      if (form.type !== 'Others') expect(faces).not.toEqual([]);
    }
  },
);

test('a withdrawal whose answer is lost is not called a success, and the form shows what became of it', async () => {
  await signIn();
  const form = await find('PROCESSOVERTIMEFORM');
  const app = await open(form, 'mine');
  // Set after opening, so that the fault meets the withdrawal itself.
  await command('fault', { match: 'cancelMyFormRequest', kind: 'lost' });
  await press('Withdraw');
  expect(screen.getByText(/No answer came back/)).toBeTruthy();
  // CANCEL in the book shows that the withdrawal did arrive; only its answer was lost. The screen
  // therefore stays open and shows the reloaded form, which no longer offers the button.
  expect([app.top().name, await statusOf(form)]).toEqual(['FormDetailUi', 'CANCEL']);
  expect(screen.queryByRole('button', { name: 'Withdraw' })).toBeNull();
});

test('an appeal that never arrived is submitted again', async () => {
  await signIn();
  const form = await find('ExceptionHandlingprocess', ({ status }) => status === 'SUBMITFAIL');
  const heard = jest.fn();
  const stop = on('REFRESH_CORNER_EVENT', heard);
  const app = await open(form, 'mine');
  await press('Submit again');
  stop();
  // The list must hear exactly one event, with `true` as its argument.
  expect([app.routes(), await statusOf(form), heard.mock.calls]).toEqual([['Opener'], 'ACTIVE', [[true]]]);
});

test('an appeal is not offered again when the answer to its resubmission is lost', async () => {
  await signIn();
  const form = await find('ExceptionHandlingprocess', ({ status }) => status === 'SUBMITFAIL');
  const row = itemOf(form);
  // Marked as failed in the row too, as a list that already knows of the failure would pass it.
  const data = { ...row, formDetail: { ...row.formDetail, IsSubmitFailed: true } };
  const app = await renderScreen('FormDetailUi', detailParamsFor(data, 'mine'));
  await command('fault', { match: 'RepeatSubmitExpectionForm', kind: 'lost' });
  await press('Submit again');
  await screen.findByText(/No answer came back/);
  // The book says ACTIVE, so the resubmission went through although no answer came. Leaving the
  // screen takes the button away, and the message tells why.
  expect([app.routes(), await statusOf(form)]).toEqual([['Opener'], 'ACTIVE']);
});

test('an appeal that its list already shows as failed leaves the list and its place alone', async () => {
  await signIn();
  const row = itemOf(await find('ExceptionHandlingprocess'));
  const data = { ...row, formDetail: { ...row.formDetail, ApproveState: 'ACTIVE', IsSubmitFailed: true } };
  const heard = jest.fn();
  const stop = on('REFRESH_CORNER_EVENT', heard);
  await renderScreen('FormDetailUi', detailParamsFor(data, 'mine'));
  // Waiting for this button proves that the detail has loaded; before that, silence would mean
  // nothing.
  await screen.findByRole('button', { name: 'Submit again' });
  stop();
  expect(heard).not.toHaveBeenCalled();
});

test('agreeing hands the work item on, and its callback returns to the list', async () => {
  await signIn('manager');
  const form = await find('PROCESSLEAVEFORM');
  const app = await open(form, 'pending');
  await screen.findByRole('button', { name: 'Refuse' });
  await press('Agree');
  const { name, params } = app.top<'ApproveUi'>();
  expect([name, params.WorkItemIdList, params.data.formType]).toEqual([
    'ApproveUi',
    [form.workItemId],
    form.type,
  ]);
  // The stub never calls back, so the test does it in its place, inside `act` because it changes
  // the navigation.
  act(() => params.callback());
  await settle();
  expect(app.routes()).toEqual(['Opener']);
});

// Each row holds the words for the test's name, the button to press, the status expected in the
// book and the `flag` that selects the kind of change.
test.each([
  ['a phone', 'Agree', 'COMPLETED', '2'],
  ['a phone', 'Send back', 'REJECT', '2'],
  ['a punch place', 'Send back', 'REJECT', '3'],
  ['a beacon box', 'Send back', 'REJECT', '4'],
])('a change of %s is decided on the spot: %s', async (_, answer, status, flag) => {
  await signIn('manager');
  const form = await find('Others', (one) => one.flag === flag && one.status === 'ACTIVE');
  const app = await open(form, 'pending');
  await press(answer);
  expect([app.routes(), await statusOf(form)]).toEqual([['Opener'], status]);
});

test('a change of phone decided without a network says that nothing was sent, unless an earlier try may have been', async () => {
  await signIn('manager');
  const form = await find('Others', ({ flag, status }) => flag === '2' && status === 'ACTIVE');
  await open(form, 'pending');
  // The form has to be loaded before the network goes, or there would be no button to press.
  await screen.findByText('Pixel 9');
  session.netinfo = { isConnected: false };
  await command('fault', { match: '', kind: 'status', status: 500 });
  await press('Agree');
  expect(screen.getByText(/nothing was sent/)).toBeTruthy();
  session.netinfo = { isConnected: true };
  // With the network back, the request goes out and fails with 500, which leaves open whether the
  // decision was taken.
  await press('Agree');
  expect(screen.getByText(/No answer came back/)).toBeTruthy();
  session.netinfo = { isConnected: false };
  await press('Agree');
  // Offline again, this try sent nothing, but the earlier one may have arrived. The message must
  // keep saying so rather than claim that nothing was sent.
  expect(screen.getByText(/No answer came back/)).toBeTruthy();
});

test('without the rights the form shows all the same, and they can be asked for again', async () => {
  await signIn('manager');
  const form = await find('PROCESSLEAVEFORM');
  // One failure only, so that "Try again" succeeds.
  await command('fault', { match: 'getFormApproveAuth', kind: 'status', status: 500, times: 1 });
  await open(form, 'pending');
  await screen.findByText(form.number);
  await screen.findByText(/approval rights couldn’t be loaded/);
  expect(screen.queryByRole('button', { name: 'Agree' })).toBeNull();
  await press('Try again');
  await screen.findByRole('button', { name: 'Agree' });
});

test('a notice switches the screen to another form; nothing of the earlier ones stays or comes back', async () => {
  await signIn();
  const [first, slow, last] = [
    await find('PROCESSLEAVEFORM'),
    await find('PROCESSOVERTIMEFORM'),
    await find('PROCESSCANCELFORM'),
  ];
  const switchTo = (form: Listed) =>
    act(() => emit('refreshFormDetailByPush', detailParamsFor(itemOf(form), 'mine')));
  await open(first, 'mine');
  await screen.findByText(first.number);
  // Holds back the second form's reply, so that it can still be under way when the third form is
  // opened.
  await command('fault', { match: 'getMyFormDetailInfoAddCustom', kind: 'late', ms: 300 });
  switchTo(slow);
  // Checked right after the switch, without waiting: the first form has to go at once, not when
  // the next one arrives.
  expect([screen.queryByText(first.number), screen.queryByText('Withdraw')]).toEqual([null, null]);
  switchTo(last);
  await screen.findByText(last.number);
  await settle();
  // `settle` has given the late reply time to come in, and it must not replace the form now shown.
  expect(screen.queryByText(slow.number)).toBeNull();
  expect((await requests('getEmployeeLeaveDecline'))[0]?.body).toMatchObject({
    processId: last.id,
    isHistory: true,
  });
});
