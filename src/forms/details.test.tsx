/*
 * Opens seeded forms of several companies on the detail screen and checks which texts show, which
 * stay away, and how child forms, paging and attachments behave. Other tests skip that screen:
 * they wrap hand-written objects with `fieldsOf`, pass them to the functions that build the rows,
 * and compare the result as plain text. What a form shows depends on the company, so a test that
 * opens a form or builds rows signs in first, either by itself or through `seeded`.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { childKinds, type Lines } from '@/forms/common/detail/batch/childLines';
import { mayAttachTo } from '@/forms/common/detail/mayAttach';
import { images, photo } from '@/host/images/index.testing';
import { command, renderInApp, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { LeaveRows } from './leave/details/LeaveRows';
import { balanceLines, reasonLines, singleLeaveLines, timeLines } from './leave/details/leaveLines';

withBackEnd();

/**
 * `LEAVE` is also the key under which the rows of a child leave are looked up in `childKinds`.
 */
const [LEAVE, APPEAL, REVOCATION] = ['PROCESSLEAVEFORM', 'ExceptionHandlingprocess', 'PROCESSCANCELFORM'];

/**
 * The part of a stored form that the tests read. `items` has one entry for each child form, so its
 * length tells a single form from a batch.
 */
interface Form {
  id: string;
  workItemId: string;
  type: string;
  status: string;
  creator: string;
  items: { files: string[] }[];
}

/**
 * Waits for a text of the loaded page, so that callers can go on with `getBy` and `queryBy`, which
 * look once and don't wait.
 */
async function open(formType: string, { id, workItemId }: Form, entranceOfFormDetail = 0) {
  const data = { formType, formDetail: { ProcessId: id, WorkItemId: workItemId } };
  await renderScreen('FormDetailUi', { data, entranceOfFormDetail });
  await screen.findByText('Form number');
}

/**
 * Signs in as the company's employee before it looks, and `open` relies on that session. Type,
 * creator, status and number of items must all fit, and the first such form wins. If none fits,
 * the result is undefined in spite of the `!`, and `open` throws as it takes the ids out of it.
 */
async function seeded(company: string, type: string, count: number, status = 'COMPLETED') {
  await signIn('employee', company);
  const forms = await command<Form[]>('forms', { company });
  return forms.find(
    (form) =>
      form.type === type &&
      form.creator === 'employee' &&
      form.status === status &&
      form.items.length === count,
  )!;
}

/**
 * Waits for the button to appear. `nth` chooses among buttons whose names match alike, such as the
 * child forms of one batch.
 */
async function press(name: string | RegExp, nth = 0) {
  fireEvent.press((await screen.findAllByRole('button', { name }))[nth]!);
  await settle();
}

/**
 * Builders leave a falsy gap where a row doesn't apply. The gaps are dropped here, so the tests
 * see just the rows that would be shown, each as `label: value`.
 */
const shown = (lines: Lines) => lines.flatMap((line) => (line ? [`${line.label}: ${line.value}`] : []));

// Company, form type, number of child forms, texts that must be there, texts that must not. An
// appeal at sandbox4 shows how the number matters: with one child its 18:05 is visible at once,
// with two there is an Overview and 18:05 stays hidden until a child is opened.
test.each([
  ['sandbox', LEAVE, 1, ['Sick leave', 'Family matters'], ['Leave balance']],
  ['sandbox2', LEAVE, 1, ['Sick leave', 'Leave balance'], ['Overview']],
  ['sandbox', APPEAL, 1, ['No punch', '— —', '18:05'], ['Exception 1']],
  ['sandbox', APPEAL, 2, ['Exception 1', 'Exception 2', / 00:10$/, 'Attachment'], []],
  ['sandbox4', APPEAL, 1, ['Exception appeal', '18:05', 'Approval'], ['Overview']],
  ['sandbox4', APPEAL, 2, ['Overview', 'Created by'], ['18:05']],
  ['sandbox', REVOCATION, 1, ['Annual leave', '4h', 'The appointment was moved.'], ['Revoked leave 1']],
  ['sandbox4', REVOCATION, 2, ['Revoked leave 2', 'Personal leave', 'Attachment'], []],
  ['tamsel', REVOCATION, 1, ['4', 'Approval'], ['Leave type']],
])('at %s, %s with %i', async (company, type, count, there, absent) => {
  await open(type, await seeded(company, type, count));
  // `getAllByText` throws when nothing matches, so it needs no `expect`. It also accepts a text
  // that occurs more than once, where `getByText` would fail.
  for (const text of there) screen.getAllByText(text);
  for (const text of absent) expect(screen.queryByText(text)).toBeNull();
});

// One form of each type, all at the same company. Only texts that can't be derived are listed;
// dates and file names are taken from the seeded form itself.
test.each([
  ['RESIGNATION', ['6222020200112233445', 'Granite Bank', 'Further studies']],
  ['CCSUBSIDY', ['Wedding;Own', '2000', '500', 'Tea set']],
  ['PREGNANCYINFO', ['39']],
  ['CHILDRENSUBSIDY', ['1200', 'Anna Lin', '700', 'Ben Lin', '500']],
  ['TRAININGSUBSIDY', ['150.5', 'English', '100', 'Korean', '50.5']],
  ['SELFDEVELOPMENTSUBSIDY', ['Bookkeeping course', '180000', 'Textbook', '24500']],
  ['ShorteningHoursForm', ['Child care', '1']],
  ['PROCESSENTRYAPPLICATIONFORM', ['Nina Zhou', 'Lakeside College']],
  ['PROCESSDISMISSIONFORM', ['Nina Zhou', 'At own request', 'Moving away']],
  ['PROCESSTRANSFERFORM', ['Nina Zhou', 'Trainee']],
  ['PROCESSADJUSTFORM', ['Nina Zhou', 'Bakery']],
  ['ChangeMobileInfoForm', ['Pixel 6', 'Pixel 9']],
  [APPEAL, ['No punch']],
])('%s shows its dates, its files and %j', async (type, texts) => {
  const form = await seeded('client', type, 1);
  await open(type, form);
  // Folded texts are opened first, since a wanted text may be in the hidden part. A page without
  // any is fine, because `queryAllByText` then gives an empty list.
  for (const more of screen.queryAllByText('Show more')) fireEvent.press(more);
  // Picks every date such as 2024-05-06 and every png or pdf name out of the serialized items, at
  // whatever depth they are stored. `match` gives null when there are none, hence the fallback.
  const datesAndFiles = JSON.stringify(form.items).match(/\d{4}-\d\d-\d\d|\w+\.(png|pdf)/g) ?? [];
  for (const text of [...texts, ...datesAndFiles]) screen.getAllByText(text);
});

test('one child form is open at a time', async () => {
  await open(APPEAL, await seeded('sandbox4', APPEAL, 2));
  await press(/No punch/, 0);
  expect(screen.getByText('18:05')).toBeTruthy();
  // Opening the second child has to close the first, so 18:05 goes and the second child's 00:10
  // comes.
  await press(/No punch/, 1);
  expect(screen.queryByText('18:05')).toBeNull();
  expect(screen.getByText(/ 00:10$/)).toBeTruthy();
  // A press on the child that is open closes it and leaves none open.
  await press(/No punch/, 1);
  expect(screen.queryByText('Reason for appeal')).toBeNull();
});

// Twelve children arrive in pages of five, so the list grows from 5 to 10 to 12, and the button
// goes with the last page.
test('a batch pages on, one request at a time, and asks for a failed page again', async () => {
  await signIn('employee', 'sandbox2');
  await open(LEAVE, await command<Form>('revocation/batch', { company: 'sandbox2', count: 12 }));
  const children = () => screen.getAllByText('Personal leave').length;
  expect(children()).toBe(5);
  // `times: 1` spends the fault on the first press. The page on show keeps its button, and the
  // next press gets through.
  await command('fault', { match: 'getMyFormDetailInfo', kind: 'refuse', text: 'Not now.', times: 1 });
  await press('View more');
  expect(screen.getByText('Not now.')).toBeTruthy();

  const more = screen.getByRole('button', { name: 'View more' });
  // Nothing settles between the two presses, so the second one lands while the first request is
  // under way. It must not start another.
  fireEvent.press(more);
  fireEvent.press(more);
  await settle();
  expect(children()).toBe(10);
  await press('View more');
  expect(children()).toBe(12);
  expect(screen.queryByText('View more')).toBeNull();
  const asked = await requests('getMyFormDetailInfo');
  // Requests without a `pageIndex` drop out through the empty array. A second request from the
  // double press would show up here as a repeated number.
  expect(asked.flatMap(({ body }) => fieldsOf(body).number('pageIndex') ?? [])).toEqual([1, 2, 3]);
});

test('the applicant adds a photo to a leave form that is in approval', async () => {
  const form = await seeded('sandbox2', LEAVE, 1, 'ACTIVE');
  await open(LEAVE, form);
  images.next = [photo('note')];
  await press('Add attachment');
  await press('Choose from album');
  // Asks the back end again instead of looking at the screen, which proves that the photo was
  // stored. `form` was read before the upload and so gives the old number of files.
  const after = await command<Form[]>('forms', { company: 'sandbox2' });
  expect(after.find(({ id }) => id === form.id)!.items[0]!.files).toHaveLength(
    form.items[0]!.files.length + 1,
  );
});

// The flag alone isn't enough. A COMPLETED form takes files at entrance 0 but not at 1, a
// COMPLETING one does at 1, and without the flag even an ACTIVE form at entrance 0 refuses.
test.each([
  [true, 'COMPLETED', 0, true],
  [true, 'COMPLETED', 1, false],
  [true, 'COMPLETING', 1, true],
  [true, 'ACTIVE', 2, false],
  [true, 'REJECT', 0, false],
  [false, 'ACTIVE', 0, false],
])('allowed %p, %s, entrance %i: may attach is %p', (canUploadAttachment, ApproveState, entrance, may) => {
  expect(mayAttachTo(fieldsOf({ canUploadAttachment, ApproveState }), entrance)).toBe(may);
});

test('a repeated leave shows its custom fields, and its periods on request', async () => {
  await signIn();
  // Spread into two fields that differ in `IsShowCheckBox`. Only the one that sets it may appear,
  // as a ticked box named after its remark. If both did, `getByRole` would fail on two matches.
  const notice = { FieldType: 8, FieldValue: 'true', FieldValueRemark: 'I agree' };
  const form = fieldsOf({
    FixedCount: '2',
    LeaveUnit: 'D',
    CustomFields: [{ FieldType: '1', FieldText: 'Venue', FieldValue: 'Town hall' }, null],
    CustomFieldsForExplain: [
      { ...notice, IsShowCheckBox: true },
      { ...notice, FieldText: 'Hidden' },
    ],
    LeaveFormDetail: [{ hours: 1 }, { startTime: '2024-05-13 09:00', hours: 0.5 }],
  });
  await renderInApp(<LeaveRows form={form} formType={LEAVE} />);
  expect(screen.getByText('Town hall')).toBeTruthy();
  expect(screen.getByRole('checkbox', { name: 'I agree' })).toBeChecked();
  expect(screen.queryByText(/Hidden|Period 2/)).toBeNull();
  // The periods are folded at first. The first one has no start time and must not keep the second
  // from showing.
  await press(/^Periods/);
  for (const text of ['Period 2', '2024-05-13 09:00', '0.5']) screen.getByText(text);
});

describe('the rows of a leave', () => {
  const halfDay = { LeaveMode: '1', StartDate: '2024-05-06', StartTime: '09:00' };
  // Joins the rows with line breaks, so a pattern can also check that one row directly follows
  // another. Call it after signing in, as the rows differ by company.
  const rows = (form: object, type = LEAVE) =>
    shown([...timeLines(fieldsOf(form), type), ...reasonLines(fieldsOf(form), type)]).join('\n');

  // An end date beats a count: with `FixedCount` 3 and a `RepeatEndDate`, "Repeats until" comes
  // right after "Repeats: Yes" and no number of repetitions is shown. A count of 0 means no
  // repeat. The same `halfDay` shows 09:00 at sandbox but only one word, without the time, at
  // flexible.
  test.each([
    ['sandbox', { FixedCount: '3' }, /Repeats: Yes\nRepetitions: 3\n/],
    [
      'sandbox',
      { FixedCount: '3', RepeatEndDate: '2024-06-01' },
      /Repeats: Yes\nRepeats until: 2024-06-01\nReason/,
    ],
    ['sandbox', { FixedCount: '0' }, /Repeats: No\nReason/],
    ['sandbox', { IsHiddenRepeat: true, IsHiddenReason: true, LeaveHours: 8 }, /: 8\nDetails: $/],
    ['sandbox', { IsShowLeaveMode: '' }, /^Start time/],
    ['sandbox', halfDay, /Start time: \S+ 09:00\n/],
    ['flexible', halfDay, /Start time: \S+\n/],
    ['sandbox4', { IsReplaceClass: 1, IsReplaceClassLanguage: 'Swap' }, /Swap: Yes/],
  ])('at %s with %j', async (company, form, wanted) => {
    await signIn('employee', company);
    expect(rows(form)).toMatch(wanted);
  });

  test('a child form tells its end, its length and until when it repeats', async () => {
    await signIn();
    const end = { EndDate: '2024-05-07', EndTime: '18:00' };
    const length = { LeaveUnit: 'D', LeaveHours: 2 };
    // The count of 0 would mean no repeat in the rows above, but here the end date alone makes it
    // "Repeats: Yes".
    const form = fieldsOf({ ...end, ...length, FixedCount: '0', RepeatEndDate: '2024-06-01' });
    // Both builders have to give the same wording for the same fields.
    for (const lines of [singleLeaveLines(form), childKinds[LEAVE]!.lines(form)]) {
      expect(shown(lines).join('\n')).toMatch(
        /End time: 2024-05-07 18:00\nDuration \(days\): 2\nRepeats: Yes\nRepeats until: 2024-06-01/,
      );
    }
  });

  test('an older trip neither repeats nor has a leave reason', async () => {
    await signIn();
    expect(rows({ FixedCount: '3' }, 'processTravelForm')).not.toMatch(/Repeats|Reason/);
  });

  test('the balance', async () => {
    await signIn();
    // Covers a number, a numeric string and an empty one. 1.005 must become 1.01, which a bare
    // `toFixed(2)` misses: the nearest binary number lies just below, so it gives 1.00. The empty
    // string counts as 0.00.
    const form = { isShowQuota: 1, LeaveUnit: 'H', UsedHours: 8, ApprovingHours: '1.005', RemainHours: '' };
    const balance = (change = {}) => shown(balanceLines(fieldsOf({ ...form, ...change })));
    expect(balance().map((row) => row.split(': ')[1])).toEqual(['8.00 hours', '1.01 hours', '0.00 hours']);
    // Only the number 1 turns the balance on. The string '1' gives no rows at all.
    expect(balance({ isShowQuota: '1' })).toEqual([]);
    // With this setting the hours are followed by the same amount in days, so 8 hours also read as
    // 1 day.
    session.loginResponseData!.SysParaInfo!.IsAllQuota = 'Y';
    expect(balance()[0]).toMatch(/8\.00 hours\(1 day/);
  });

  // One and the same child form, read at three companies: the first shows its class hours, the
  // second the leave mode in its own words, the third a reason but neither repeats nor those
  // words.
  test.each([
    ['learning', /Class hours: 2/, /Repeats/],
    ['tarvo', /: Own words/, /Details/],
    ['flexible', /Reason/, /Repeats|Own words/],
  ])('of a child form at %s', async (company, there, absent) => {
    await signIn('employee', company);
    const text = shown(childKinds[LEAVE]!.lines(fieldsOf({ ClassHours: 2, LeaveMode: 'Own words' }))).join(
      '\n',
    );
    expect(text).toMatch(there);
    expect(text).not.toMatch(absent);
  });
});
