/*
 * Runs the schedule grid against a simulated back end, from opening a unit to what was sent and
 * what is shown afterwards. Tests act through visible texts and accessibility labels, so the label
 * that ScheduleCell builds is part of what they rely on. `command` makes chosen requests fail,
 * slow down or lose their answer, and `requests` returns those that were made. A fault has to be
 * set before the press that triggers the request.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { command, requests, settle, withBackEnd } from '@/testing';
import * as pickers from '@/ui/pickers/pickDate';
import { day, openGrid, press } from '../testing';

withBackEnd();
jest.setTimeout(60_000);
afterEach(() => jest.restoreAllMocks());

/**
 * Matches only the start of a label, name and date, so a cell is found whatever its shift or
 * warning.
 */
const at = (name: string, ahead: number) => new RegExp(`^${name}, ${day(ahead)}`);
/**
 * The third part of the label is the shift, or the text for none. That holds only for cells with
 * the look 'shift'; for others a warning stands there.
 */
const shiftOf = (name: string, ahead: number) =>
  screen.getByLabelText(at(name, ahead)).props.accessibilityLabel.split(', ')[2];

/**
 * Enters edit mode first, so it can be called again only once an earlier edit has ended.
 */
async function select(...cells: [name: string, ahead: number][]) {
  await press('Schedule');
  for (const cell of cells) fireEvent.press(screen.getByLabelText(at(...cell)));
}

test('a deletion that fails for one person leaves their shift, and names them', async () => {
  await openGrid('Riverside store', 0, 1);
  await select(['Joy Lin', 0], ['Howard Chen', 0], ['Grace Xu', 0]);
  await command('fault', { match: 'deleteSchedule', kind: 'refuse', text: 'Payroll is running', times: 1 });
  await press('Delete');
  await press('Confirm');

  // Only one request is refused, and the test doesn't assume whose. The name is taken from the
  // message, and the loop below expects the old shift for that person and an empty day for the
  // other two.
  const [, failed] = /^(.+): Payroll is running$/.exec(
    screen.getByText(/Payroll is running/).props.children,
  )!;
  expect(screen.queryByText('Schedule saved')).toBeNull();
  await press('OK');
  for (const name of ['Joy Lin', 'Howard Chen', 'Grace Xu']) {
    expect(shiftOf(name, 0)).toBe(name === failed ? 'Day shift' : 'Nothing scheduled');
  }
});

describe('a change for 500 people', () => {
  const setAll = async () => {
    await openGrid('Distribution centre', 0, 0);
    await press('Schedule');
    await press('Select all');
    await press('Set shift');
  };
  const written = async () => (await requests('SubmitScheduleInfo')).length;
  // Also finds texts that are hidden from accessibility.
  const text = (part: RegExp) => screen.getByText(part, { includeHiddenElements: true });

  test.each([
    ['stay away', { kind: 'lost' }, 'No answer came'],
    ['say that nobody is signed in', { kind: 'status', status: 401 }, 'Something went wrong'],
  ])('stops when the answers %s, and says once what is wrong', async (_, fault, problem) => {
    await setAll();
    await command('fault', { match: 'SubmitScheduleInfo', ...fault });
    await press(/^Day shift, 09:00/);
    // Accepts any count from 400 to 499, so the exact point of stopping is left open. The anchors
    // at both ends make sure that the problem is told once, for one person.
    const told = `^Anna Bian, .*: ${problem}.* Stopped early\\. Employees not changed: 4\\d\\d of 500$`;
    expect(text(new RegExp(told))).toBeTruthy();
    // Far below 500: the run must give up after a few failures instead of trying everybody.
    expect(await written()).toBeLessThan(12);
  });

  test('stops when the session ends, and names nobody at the login', async () => {
    await setAll();
    await command('fault', { match: 'SubmitScheduleInfo', kind: 'slow', ms: 100 });
    await command('fault', { match: 'getBasedSchedulingByUnit', kind: 'slow', ms: 400 });
    // Fired without waiting for the run to finish, because the session has to end in the middle of
    // it. The slowed answers and the pause of 700 ms leave some writes done and most still to
    // come.
    fireEvent.press(screen.getByText(/^09:00-18:00/));
    await act(() => new Promise((done) => setTimeout(done, 700)));
    await command('expire', {});
    await settle();
    // The message must begin with the stop itself, where the test above expects a name in front.
    expect(text(/^Stopped early\. Employees not changed: 4\d\d of 500$/)).toBeTruthy();
    expect(await written()).toBeLessThan(100);
  });
});

// One request covers a day that is taken and a day that is refused. The first changes to the early
// shift, the second keeps its late shift, and the message gives its date.
test('a shift is set on the days that the back end takes, and the others are named', async () => {
  await openGrid('Riverside store', 2, 3);
  await select(['Joy Lin', 2], ['Joy Lin', 3]);
  await press('Set shift');
  await press(/^Early shift, 06:30/);
  expect(screen.getByText(new RegExp(`Joy Lin: Not scheduled on ${day(3)}.*unavailable`))).toBeTruthy();
  await press('OK');
  expect([shiftOf('Joy Lin', 2), shiftOf('Joy Lin', 3)]).toEqual(['Early shift', 'Late shift']);
});

// A day off has a shift name of its own, so it counts as a shift and the swap is offered. The
// second round starts from the result of the first and must restore it.
test('a day off can be swapped, and swapped back', async () => {
  await openGrid('Riverside store', 1, 2);
  for (const expected of [
    ['Day off', 'Split shift'],
    ['Split shift', 'Day off'],
  ]) {
    await select(['Joy Lin', 1], ['Joy Lin', 2]);
    await press('Swap');
    await press('Confirm');
    expect([shiftOf('Joy Lin', 1), shiftOf('Joy Lin', 2)]).toEqual(expected);
  }
});

test('"select all" leaves out days that may not be changed, also of people out of view', async () => {
  await openGrid('Riverside store', 0, 0);
  await select(['Ben Gao', 0]);
  expect(screen.getByText('Somebody else has locked this shift.')).toBeTruthy();
  await press('Select all');
  await press('Set shift');
  await press(/^Day shift, 09:00/);
  expect(screen.getByText('Schedule saved')).toBeTruthy();
  const written = (await requests('SubmitScheduleInfo')).map(({ body }) => JSON.stringify(body)).join();
  // The ids are looked up with their quotes, so that one can't match inside a longer number. The
  // first two people must be absent from all the bodies sent, and the third present.
  const [ben, ivy, sam] = ['51103', '51106', '51107'];
  expect([ben, ivy, sam].map((id) => written.includes(`"${id}"`))).toEqual([false, false, true]);
});

test('choosing the unit or the period that is shown loads the grid anew', async () => {
  await openGrid('Bakery', 0, 0);
  for (const choose of ['Specific dates', 'This week', 'This week', 'This week']) await press(choose);
  await press('Bakery');
  fireEvent.changeText(screen.getByPlaceholderText('Search units'), 'Bakery');
  // Submitting puts the unit screen into search mode, where one press on a row chooses the unit
  // without Confirm.
  fireEvent(screen.getByPlaceholderText('Search units'), 'submitEditing');
  await press('Bakery');
  expect(await requests('GetNeedSchedulePersons')).toHaveLength(4);
});

// The refusal applies once, so the first load fails and the retry succeeds. A single press brings
// back the cells of both people.
test('a row that did not load says so, and can be asked for again', async () => {
  await command('fault', { match: 'getBasedSchedulingByUnit', kind: 'refuse', text: 'No', times: 1 });
  await openGrid('Bakery', 0, 0);
  await press('Not loaded. Try again');
  expect([shiftOf('Cindy Wang', 0), shiftOf('Kiki Sun', 0)]).toEqual(['Day shift', 'Day shift']);
});

// The first Confirm must send nothing: the request for the hours was refused, and the field still
// shows the old 8.00. After the retry, 08:00-12:00 and 13:00-15:00 give 4 + 2 = 6.00 hours, and
// only then is the change sent.
test('changed times are not sent until their hours are known', async () => {
  await openGrid('Riverside store', 1, 1);
  await select(['Joy Lin', 1]);
  await press('Change times');
  await command('fault', { match: 'GetEmployeeCalendarHours', kind: 'refuse', text: 'No', times: 1 });
  // Answers in place of the time picker; afterEach restores the real one.
  jest.spyOn(pickers, 'pickTime').mockResolvedValue('15:00');
  await press(/^End time, /);
  await press('Confirm');
  expect(screen.getByDisplayValue('8.00')).toBeTruthy();
  expect(await requests('getSingleSchedule')).toEqual([]);

  await press('Try again');
  await press('Confirm');
  expect(await requests('getSingleSchedule')).toMatchObject([
    { body: { StartTime1: '12:00', Endtime1: '13:00', Endtime: '15:00', Hours: '6.00' } },
  ]);
  // The \s stands for the line break that ScheduleCell puts between two periods.
  expect(screen.getByText(/^08:00-12:00\s13:00-15:00$/)).toBeTruthy();
});
