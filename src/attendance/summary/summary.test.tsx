/*
 * Tests the attendance summary, from the readers of punches and totals up to the whole screen
 * against a test back end. The first two tests call the readers directly with hand-made replies.
 * The others sign in, change the session or order a fault where needed, and only then open the
 * screen or press on. Besides what is on screen they check the recorded requests, to prove what
 * was sent and how often.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { command, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { bodiesOf, button, day, press } from '../testing';
import { getPunchRecordStatus, getPunchTimeText, hasPunches, readPunches } from './punches';
import { readTotals } from './totals';

withBackEnd();
// Leaves room for whole-screen tests, one of which may wait 20 seconds for a single button.
jest.setTimeout(60_000);

async function open() {
  const app = await renderScreen('CheckinSummary');
  await settle();
  return app;
}

/**
 * The comma in the pattern matters: the header's label has one only once the dates are known, so
 * this also checks that the period has loaded.
 */
async function showPrevious() {
  await press(/^Current pay period, /);
  await press('Previous period');
}

const count = async (path: string) => (await requests(path)).length;

test('totals leave out what counts "0", and days whose hours are the number 0', () => {
  // Of these five, the number 0, the empty text and null are dropped as falsy. The text "0" and
  // 7.5 stay, which gives the two days expected below.
  const attendanceBranch = [0, '0', '', null, 7.5].map((PAYHOURS) => ({
    TIMECARDDATE: '2024-02-29',
    PAYHOURS,
  }));
  const sections = readTotals([
    { titleType: 'A', children: [{ attendanceName: 'Sick', attendanceCount: '0' }] },
    { titleType: 'D', children: null },
    { titleType: 'I', children: [null, { attendanceName: 'Worked', attendanceCount: 0, attendanceBranch }] },
  ]);
  expect(sections).toMatchObject([
    { kind: 'I', items: [{ name: 'Worked', count: '0', days: [{ hours: '0' }, { hours: '7.5' }] }] },
  ]);
});

test('a day of four punches keeps their order, and a missed one says so', () => {
  const wire = {
    TimeFrom: '08:00',
    TimeSecondFrom: '12:01',
    ToSecondType: 'M',
    TimeTo: '17:00',
    ToType: 'M',
  };
  const punches = readPunches(fieldsOf({ ...wire, FourCardType: true }));
  expect(punches.map(getPunchTimeText)).toEqual(['08:00', '12:01', 'Missed', 'Missed']);
  // The two lists differ in the last punch, which has both a time and the state "M": the list of
  // days says that it was missed, the day's record gives the time.
  expect(punches.map(getPunchRecordStatus)).toEqual(['08:00', '12:01', 'Missed', '17:00']);
  // Without FourCardType the break fields aren't read, so a time there doesn't make it a day with
  // punches.
  expect(hasPunches(readPunches(fieldsOf({ TimeSecondFrom: '12:01' })))).toBe(false);
});

test.each([
  ['Y1', ['C010030'], 'Days worked'],
  ['Y1', ['C010020', 'X'], 'Working time'],
  ['Y1', undefined, 'No attendance summary'],
  ['N1', ['C010020', 'C010030'], 'No attendance summary'],
])('back end %s with the tabs %j shows "%s" and no tab bar', async (backEnd, tabs, text) => {
  await signIn();
  // The session has to be changed before the screen opens, because the selected tab is settled on
  // the first render.
  session.loginResponseData!.BackGroundVersion = backEnd;
  session.companyResponseData!.checkInSummary = tabs;
  await open();
  screen.getByText(text);
  expect(screen.queryAllByRole('tab')).toEqual([]);
});

test.each(['sandbox', 'vornel'])(
  '%s: each tab keeps its own period; punches are asked up to today',
  async (company) => {
    await signIn('employee', company);
    await open();
    await showPrevious();
    await press('Punches');
    // The second tab starts at the current period although the first has moved to the previous
    // one; the last check finds the first where it was left.
    button(/^Current pay period, /);
    screen.getByText('Days worked');
    screen.getByText(/^[1-9]\d* days$/);
    expect((await requests('GetEmployeePunchTimeInfo'))[0]!.url).toContain(`endDate=${day(0)}`);
    fireEvent.press(screen.getByRole('tab', { name: 'Attendance' }));
    button(/^Previous period, /);
  },
);

test('a pay period that can’t be had is asked for again', async () => {
  await signIn();
  // The fault holds for one request, so trying again succeeds.
  await command('fault', { match: 'GetAttendanceStatistics', kind: 'refuse', text: 'Busy', times: 1 });
  await open();
  screen.getByText('Busy');
  await press(/try again/i);
  screen.getByText('Working time');
});

describe('confirming', () => {
  test('only a period that is over, once, with the dates on show', async () => {
    await signIn();
    await open();
    expect(button('Confirm')).toBeDisabled();
    await showPrevious();
    await press('Confirm');
    expect(button('Confirmed')).toBeDisabled();
    // Taking the rest of the list apart shows that exactly one request was sent, not just at least
    // one.
    const [body, ...more] = await bodiesOf('attendanceComfirmed/save');
    expect(more).toEqual([]);
    button(`Previous period, ${body!.startDate} - ${body!.endDate}`);

    // Going back to the current period must bring back "Confirm": what was taken for one period
    // may not show under another.
    await press(/^Previous period, /);
    await press('Current pay period');
    button('Confirm');
  });

  test('not while the state or the figures of the shown period are missing', async () => {
    await signIn();
    await open();
    await showPrevious();
    // The first match hits the state of the confirmation, the second the figures. Choosing the
    // period already on show loads it again, which is what runs into the fault.
    for (const match of ['attendanceComfirmed', 'DataForH5']) {
      await command('fault', { match, kind: 'refuse', text: 'Busy', times: 1 });
      await press(/^Previous period, /);
      await press('Previous period');
      expect(button('Confirm')).toBeDisabled();
      await press(/try again/i);
      expect(button('Confirm')).toBeEnabled();
    }
  });

  test('a refusal leaves the button; after a lost answer it shows what the back end holds', async () => {
    await signIn();
    await open();
    await showPrevious();
    await command('fault', { match: '/save', kind: 'refuse', text: 'Payroll is running', times: 1 });
    await press('Confirm');
    screen.getByText('Payroll is running');
    await command('fault', { match: '/save', kind: 'lost' });
    await press('Confirm');
    // After the lost answer the button can change only once the state has been asked for again,
    // hence the long wait.
    await screen.findByRole('button', { name: 'Confirmed' }, { timeout: 20_000 });
  });

  test('a period with nothing counted has no button', async () => {
    // The scenario has to be set before signing in, so that everything loaded afterwards comes
    // from it.
    await command('reset', { scenario: 'empty' });
    await signIn();
    await open();
    screen.getByText('Nothing counted yet');
    expect(screen.queryByText('Confirm')).toBeNull();
  });
});

describe('the calendar', () => {
  test('is asked for once while the views change, and again on a pull', async () => {
    await signIn();
    await open();
    for (const view of ['Calendar', 'List', 'Calendar']) await press(view);
    // The calendar is visited twice, but its events are asked for once.
    expect([await count('StatisticsEvents'), await count('DataForH5')]).toEqual([1, 2]);
    expect(button(new RegExp(`^${day(0)}`))).toBeSelected();
    // Calls the handler of the refresh control directly, in place of a pull gesture.
    await act(() => screen.UNSAFE_getAllByProps({ refreshing: false })[0]!.props.onRefresh());
    await settle();
    expect(await count('StatisticsEvents')).toBe(2);
  });

  test('never shows one day’s punches under another', async () => {
    await signIn();
    await open();
    await press('Calendar');
    await press(/, Exception$/);
    screen.getAllByText(/^Punch time: /);
    // The fault is set after the first day's punches are on show, so it hits the next day. Its
    // error must replace them, not appear beside them.
    await command('fault', { match: 'queryCardData', kind: 'refuse', text: 'Busy' });
    await press(new RegExp(`^${day(-1)}(,|$)`));
    expect(screen.queryByText(/^Punch time: /)).toBeNull();
    screen.getByText('Busy');
  });

  test.each([
    ['1', false],
    ['3', true],
  ])('with the setting "%s" the devices are not asked', async (setting, showsPunches) => {
    await signIn();
    session.companyResponseData!.verNine!.isShowCardDataOnCalendar = setting;
    await open();
    await press('Calendar');
    await press(/, Exception$/);
    // "Out: Missed" is the title of a counted punch, so finding it shows that the punches came
    // with the events.
    expect(screen.queryByText('Out: Missed') !== null).toBe(showsPunches);
    expect(await count('queryCardData')).toBe(0);
  });
});
