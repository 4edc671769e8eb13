/*
 * Runs the screens for one's own forms, their filter and their search against the test back end,
 * and checks both what is shown and what was requested. Tests sign in, render a route, act through
 * visible buttons and tabs, and settle before they look. Faults and decisions are set by command,
 * so a test can make a page fail, arrive late or become outdated behind the app's back. Rows are
 * read from the list's props, which also covers rows that aren't mounted.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { emit } from '@/core/events';
import { FormTypeService } from '@/core/forms/formTypes';
import { fieldsOf } from '@/core/read';
import { command, renderScreen, requests, setClock, settle, signIn, withBackEnd } from '@/testing';
import { pickDate } from '@/ui/pickers/pickDate';
import { detailParamsFor } from '../cards/detailParamsFor';
import { numberOf } from '../kinds/formFields';
import { defaultFilter } from './filter';
import { type FormRow, firstCursor, readFormPage } from './formPages';

// The picker is replaced, so a test decides which date comes back.
jest.mock('@/ui/pickers/pickDate');

withBackEnd();
// Keeps a clock changed in one test from reaching the next.
afterEach(() => void jest.useRealTimers());

const list = () =>
  screen.UNSAFE_getByType(FlatList<FormRow>).props as { data: FormRow[]; onEndReached(): void };
const asked = async () => (await requests('getMyFormsHeadInfo')).map(({ body }) => fieldsOf(body).wire);
const press = async (name: string | RegExp, role: 'button' | 'tab' = 'button') => {
  fireEvent.press(await screen.findByRole(role, { name }));
  await settle();
};
async function scrollOn() {
  act(() => list().onEndReached());
  await settle();
}
/**
 * Takes 25 from a label such as "All(25)". A tab without a count gives NaN.
 */
const countOf = (tab: RegExp) =>
  Number(/\((\d+)\)/.exec(screen.getByRole('tab', { name: tab }).props.accessibilityLabel)?.[1]);

test('the anchor follows the first row, is dropped where the parts meet, and follows the HR forms', () => {
  const after = (page: number, latestDateTime: string, formDetail: object, isBeginHrForm = false) => {
    // With ten rows a page, page 2 spans rows 11 to 20 and so crosses the border after row 15.
    // That is why the second case below expects an empty anchor, and the third a date taken from
    // applyDate.
    const reply = fieldsOf({
      count: 15,
      hrCount: 10,
      totalCount: 25,
      isBeginHrForm,
      detail: [{ formDetail }],
    });
    return readFormPage(reply, { ...firstCursor, page, latestDateTime }).rows[0]!.next.latestDateTime;
  };
  expect(after(1, '', { ApplyDTM: '2026-03-09 10:00:00' })).toBe('2026-03-09 10:00:00');
  expect(after(2, '2026-03-09 10:00:00', { ApplyDTM: '2026-03-07 10:00:00' })).toBe('');
  expect(after(3, '', { applyDate: '2026-03-05' }, true)).toBe('2026-03-05');
});

test.each([
  ['MyFormsCloud', 'sandbox', 'api/v2/form/getMyFormsHeadInfo'],
  ['MyForms', 'platform', 'V5/History/GetMyFormsHeadInfo'],
] as const)(
  '%s at %s loads every form once, also past a page that ends short',
  async (route, company, path) => {
    await command('reset', { scenario: 'shortpages' });
    await signIn('employee', company);
    await renderScreen(route);
    await settle();
    const all = countOf(/^All/);
    // Scrolls until a round adds no rows: `before` takes the length ahead of each scroll, and the
    // loop ends when the length is still the same afterwards.
    for (let before = 0; list().data.length > before; await scrollOn()) before = list().data.length;
    expect(all).toBeGreaterThan(100);
    expect(list().data).toHaveLength(all);
    // Leaves room for one request beyond the full pages, which a short page can cost: 104 forms
    // allow 11 + 1 = 12.
    expect((await requests(path)).length).toBeLessThanOrEqual(Math.ceil(all / 10) + 1);
  },
  30_000,
);

test.each([
  ['brevik', '//History_Custom/', 'PROCESSLEAVEFORMV1'],
  ['vornel', '//History_Vornel/', 'PROCESSLEAVEFORM'],
  ['learning', '//History/', 'PROCESSLEAVEFORM'],
  ['tamsel', '/V5/History/', 'PROCESSLEAVEFORM'],
])('the older list of %s finds leave under %s as %s', async (company, path, code) => {
  await signIn('employee', company);
  // The filter offers the types loaded here, so they must be there before its chips are pressed.
  await FormTypeService.sendRequestFormTypes();
  await renderScreen('MyForms');
  await press('Filter');
  await press('Leave request');
  await press('OK');
  // The last request is the one that OK caused; the first load went out without a type.
  expect((await requests('GetMyFormsHeadInfo')).at(-1)?.url).toMatch(
    new RegExp(`${path}GetMyFormsHeadInfo.*formType=${code}&`),
  );
  // The code sent may differ by company, yet the rows come back with the common one.
  expect(new Set(list().data.map(({ item }) => item.formType))).toEqual(new Set(['PROCESSLEAVEFORM']));
});

test('a failed page keeps rows and counts, and neither waits for the rights', async () => {
  await signIn();
  // This fault has no `times`, so the rights keep failing throughout, while the page fault below
  // hits once and lets the retry succeed.
  await command('fault', { match: 'getFormApproveAuth', kind: 'status', status: 500 });
  await renderScreen('MyFormsCloud');
  await settle();
  await command('fault', { match: 'getMyFormsHeadInfo', kind: 'status', status: 500, times: 1 });
  await scrollOn();
  expect([list().data.length, countOf(/^All/) > 0]).toEqual([10, true]);
  await press(/try again/i);
  expect(list().data).toHaveLength(20);
});

test('a tab drops the answer for the one before; a change elsewhere renews list and counts', async () => {
  await signIn();
  await renderScreen('MyFormsCloud');
  await settle();
  const [waiting, approved] = [countOf(/^In approval/), countOf(/^Approved/)];
  // The answer for "Sent back" takes 300 ms, so "Approved" is pressed while it is still on its
  // way. Had it been kept, rows of another status would show up in the set below.
  await command('fault', { match: 'getMyFormsHeadInfo', kind: 'late', ms: 300, times: 1 });
  fireEvent.press(screen.getByRole('tab', { name: /^Sent back/ }));
  await press(/^Approved/, 'tab');
  // A row without ApproveState counts as completed here.
  expect(new Set(list().data.map(({ item }) => item.formDetail.ApproveState ?? 'COMPLETED'))).toEqual(
    new Set(['COMPLETED']),
  );

  const forms = await command<{ number: string; type: string; status: string }[]>('forms', {});
  const { number } = forms.find(({ type, status }) => type === 'ChangeShiftForm' && status === 'ACTIVE')!;
  // Decides the form in the back end alone; the screen learns of it only through the event emitted
  // next. One form then moves from waiting to approved, hence minus one and plus one.
  await command('forms/decide', { number });
  act(() => emit('REFRESH_CORNER_EVENT', true));
  await settle();
  expect([countOf(/^In approval/), countOf(/^Approved/)]).toEqual([waiting - 1, approved + 1]);
});

test('a form that the detail shows as decided no longer waits in the list', async () => {
  await signIn();
  const app = await renderScreen('MyFormsCloud');
  await settle();
  const waiting = countOf(/^In approval/);
  const { item } = list().data.find(({ item: { formDetail } }) => formDetail.ApproveState === 'ACTIVE')!;
  // The number identifies the row again after the return, when the list may hold other objects.
  const number = numberOf(fieldsOf(item.formDetail));
  await command('forms/decide', { number });
  // Opens the detail over the list, which stays beneath it. No event is emitted by hand here, so
  // the list has to take the new state from the visit itself.
  await app.open('FormDetailUi', detailParamsFor(item, 'mine'));
  await settle();
  await app.goBack();
  await settle();
  expect(countOf(/^In approval/)).toBe(waiting - 1);
  const row = list().data.find(({ item: { formDetail } }) => numberOf(fieldsOf(formDetail)) === number);
  expect(row?.item.formDetail.ApproveState).toBe('COMPLETED');
  await press('Back');
  expect(app.top().name).toBe('Opener');
});

test.each([
  ['MyFormsCloud', 'PROCESSLEAVEFORM|PROCESSOVERTIMEFORM', 'All'],
  ['MyForms', 'PROCESSOVERTIMEFORM|PROCESSLEAVEFORM', 'PROCESSOVERTIMEFORM|PROCESSLEAVEFORM'],
] as const)(
  'the filter of %s wants a whole range in order, and gives %s',
  async (route, types, afterClosing) => {
    const pick = (end: string, date: string) => {
      // The date must be queued before the press, because the press calls the picker at once.
      jest.mocked(pickDate).mockResolvedValueOnce(date);
      return press(end);
    };
    await signIn();
    await FormTypeService.sendRequestFormTypes();
    const app = await renderScreen(route);
    await press(/^Approved/, 'tab');
    await press('Filter');
    // Overtime is tapped first on purpose: the cloud filter puts the codes in the order of its
    // type list, the older one keeps the order of tapping.
    await press('Overtime request');
    await press('Leave request');
    await pick('Start time', '2020-03-05');
    // This end lies before the start, so it is dropped with a warning. OK then finds only a start
    // and refuses.
    await pick('End time', '2020-03-04');
    expect(screen.getByText('The start must not be after the end.')).toBeTruthy();
    await press('OK');
    expect(screen.getByText(/both a start and an end/)).toBeTruthy();
    await pick('End time', '2020-03-05');
    await press('OK');
    const range = { startDate: '2020-03-05', endDate: '2020-03-05' };
    // formStatus is All although the "Approved" tab was open, since a new filter returns to the
    // first tab.
    expect((await asked()).at(-1)).toMatchObject({
      ...range,
      formType: types,
      formStatus: 'All',
      page: 1,
      count: -1,
    });
    expect([app.top().name, countOf(/^All/)]).toEqual([route, 0]);
    expect(screen.getByText('No forms here')).toBeTruthy();

    // Two types and one date range make the 3.
    await press('Filter(3)');
    await press('Close');
    // Closing the cloud filter resets it to the defaults, while closing the older one leaves the
    // chosen types and range in force.
    const startDate = afterClosing === 'All' ? defaultFilter().startDate : range.startDate;
    expect((await asked()).at(-1)).toMatchObject({ formType: afterClosing, startDate });
  },
  20_000,
);

test('the client’s search asks once for what was typed, without blanks, and opens the client’s detail', async () => {
  await signIn('employee', 'client');
  const app = await renderScreen('MyFormsCloudForTQV', undefined, { stubs: ['FormDetailTqvNewUi'] });
  await press('Search');
  const field = await screen.findByPlaceholderText('Search');
  // Three changes in a row restart the same timer, so only the last text is asked for, as 'RS2'.
  for (const text of ['R', 'RS', 'RS 2']) fireEvent.changeText(field, text);
  fireEvent.press((await screen.findAllByText(/^Resignation \//))[0]!);
  await settle();
  expect((await asked()).filter(({ search }) => search)).toMatchObject([{ search: 'RS2', formFlag: '1' }]);
  expect(app.top()).toMatchObject({
    name: 'FormDetailTqvNewUi',
    params: { iscacelVisible: true, entranceOfFormDetail: 0 },
  });
});

test('a list that is still open in a new month asks for that one as well, from its first page on', async () => {
  // Months count from 0 here, so 4 is May and 5 is June.
  setClock(new Date(2026, 4, 31, 23, 30));
  await signIn();
  await renderScreen('MyFormsCloud');
  await settle();
  setClock(new Date(2026, 5, 1, 0, 30));
  await scrollOn();
  await act(async () => emit('REFRESH_CORNER_EVENT', true));
  await settle();
  const ranges = (await asked()).map(({ page, startDate, endDate }) => [page, startDate, endDate]);
  // Page 2 keeps the range of page 1 even though June has begun, because pages of one list must
  // share a range. Only the renewal moves on to May and June.
  expect(ranges).toEqual([
    [1, '2026-04-01', '2026-05-31'],
    [2, '2026-04-01', '2026-05-31'],
    [1, '2026-05-01', '2026-06-30'],
  ]);
});
