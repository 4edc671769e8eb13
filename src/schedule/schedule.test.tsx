/*
 * Drives the schedule screens and a few of their readers against the test back end that
 * `withBackEnd` provides. The tests sign in first, then alter the session or plant a fault before
 * the request that it must catch. They work the screens through visible texts and labels, and
 * check both the requests that went out and what is left on screen. Dates are often counted from
 * today with `day`, so those tests hold on whatever date they run.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { monthOf, weekdayOf } from '@/core/dates/days';
import { emit } from '@/core/events';
import { session } from '@/core/session';
import * as http from '@/host/http';
import { command, renderScreen, requests, setClock, settle, signIn, withBackEnd } from '@/testing';
import { addMonths } from '@/ui/calendar/weeks';
import * as pickers from '@/ui/pickers/pickDate';
import { page } from '@/web/WebPage.testing';
import { markOfDay } from './mine/markOfDay';
import { readAgenda } from './mine/ScheduleService';
import { getShiftsToOffer, offerShift } from './shifts/pool';
import { getPreview } from './store/previews';
import { day, press } from './testing';

withBackEnd();
jest.setTimeout(60_000);
// Spies such as those on the pickers would otherwise stay in place for the next test.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * Reads the session anew on each call and returns the live object, so a test can change a setting
 * in place. It needs the company data to be there, hence `signIn` comes first.
 */
const settings = () => session.companyResponseData!.verNine!;

test('a shift is offered under its day as the back end wrote it', async () => {
  await signIn();
  // Taken before the spy is set: the mock calls this function, and through `http.fetchRequest` it
  // would call itself without end.
  const { fetchRequest } = http;
  jest.spyOn(http, 'fetchRequest').mockImplementation(async (...request) => {
    const answer = JSON.stringify(await fetchRequest(...request));
    // Gives each plain `ShiftDate` a time, so that "2024-02-01" arrives as "2024-02-01T00:00:00".
    return JSON.parse(answer.replace(/("ShiftDate":"\d{4}-\d\d-\d\d)"/g, '$1T00:00:00"'));
  });
  const [shift] = await getShiftsToOffer('');
  // Whether the offer is accepted does not matter here, only the request that it sends.
  await offerShift(shift!, 'Dentist').catch(() => {});
  // `date` is the short form for display, yet the request must repeat the form with the time.
  expect(await requests('SubmitShiftDemand')).toMatchObject([
    { body: { shiftDate: `${shift!.date}T00:00:00` } },
  ]);
});

test('the reason goes along with an offered shift, and with one taken from a colleague', async () => {
  await signIn();
  await renderScreen('AvailableShift');
  await settle();
  // The order of the pairs is also the order in which the requests are expected below.
  for (const [row, reason] of [
    ['Offer a shift', 'Dentist'],
    [/ · /, 'Suits me'],
  ] as const) {
    fireEvent.press(screen.getAllByText(row)[0]!);
    await settle();
    fireEvent.changeText(screen.getByPlaceholderText('Enter the reason for the swap'), reason);
    await press('Submit');
  }
  // Both addresses contain this text, so one look returns the offer as well as the swap.
  expect(await requests('/SubmitShift')).toMatchObject([
    { body: { reason: 'Dentist' } },
    { body: { reason: 'Suits me' } },
  ]);
  expect(screen.getByText('Swap requested')).toBeTruthy();
});

describe('my schedule', () => {
  test('a missing day moves no other, and hidden entries leave no dot', async () => {
    await signIn();
    // Only leave is hidden. The single entry of the 1st therefore drops out and takes its dot
    // along, while the entry of the 3rd keeps its own.
    Object.assign(settings(), {
      whetherShowLeaveInfo: false,
      whetherShowOvertimeInfo: true,
      whetherShowBusinessInfo: true,
    });
    // The 2nd is left out, and the hours of the 3rd come as text, which must still be read as the
    // number 0.
    const days = readAgenda([
      { shiftDate: '2024-02-01', hours: 8, isEvent: 'Y', list: [{ type: 'A' }] },
      { shiftDate: '2024-02-03', hours: '0', isEvent: 'Y', list: [{ type: 'D' }] },
    ]);
    expect(days).toMatchObject({
      '2024-02-01': { hours: 8, hasEvent: false },
      '2024-02-03': { hours: 0, hasEvent: true },
    });
    expect(days['2024-02-02']).toBeUndefined();
  });

  // With no hours given, the kind decides: the first record gets undefined and counts as work, the
  // second gets 0, and the empty name gets -1 and with it no label.
  test.each([
    [{ shiftName: 'Day shift', classCode: 'D', startTime: '09:00', endTime: '18:00' }, 'Working day'],
    [{ shiftName: 'Rest' }, 'Day off'],
    [{ shiftName: '' }, undefined],
  ])('%j without hours is marked as "%s"', (record, label) => {
    const day = readAgenda([{ shiftDate: '2024-02-01', ...record }])['2024-02-01']!;
    expect(markOfDay(day).label).toBe(label);
    // The record without a label is skipped, as `readAgenda` drops the shift fields of a day with
    // nothing scheduled.
    if (label) expect(day.day).toMatchObject(record);
  });

  test('the agenda stops at the company’s limits, and asks for nothing beyond them', async () => {
    await signIn();
    // No month back and one ahead: the reach runs from 2024-01-31 itself to 2024-02-29, as
    // February has no 31st.
    settings().scheduleCalendarInfo = [0, 1];
    await renderScreen('MySchedule', { todayTime: '2024-01-31' });
    // Four weeks on from 2024-01-31 is 2024-02-28. The fifth step would pass the limit, and the
    // sixth checks that nothing moves any more.
    for (let week = 0; week < 6; week++) await press('Next week');
    const asked = (await requests('getScheduleInfo')).map(({ url }) => url.match(/\d{4}-\d\d-\d\d/g));
    // The first request covers the rest of the opening week, the second the whole reach. The
    // presses past the end must add no third.
    expect(asked).toEqual([
      ['2024-01-31', '2024-02-03'],
      ['2024-01-31', '2024-02-29'],
    ]);
    expect(screen.getAllByTestId(/^day /).map(({ props }) => props.testID)).toEqual(['day 2024-02-29']);
    // January has just one day within the reach, and it must still be there on the way back.
    for (const name of ['Whole month', 'Month before']) await press(name);
    expect(screen.getByTestId('day 2024-01-31')).toBeTruthy();
  });

  test('the date that was stored before midnight is not called today', async () => {
    await signIn();
    // The session still holds yesterday's date, as if it had been stored before midnight.
    session.serverTime = day(-1);
    await renderScreen('MySchedule');
    // Waiting for the card matters: before the list is drawn, the check for a missing "Today"
    // would pass for nothing.
    await screen.findByTestId(`day ${day(-1)}`);
    expect(screen.queryByText(new RegExp(`^Today ${day(-1)}`))).toBeNull();
  });

  test('a page that was left open overnight knows the new day and a changed shift, and stays where it was', async () => {
    // Plants an answer for the agenda in which two days running have the same shift, which is why
    // its name is found twice below.
    const plan = (shiftName: string) => {
      const shift = { shiftName, classCode: 'D', startTime: '09:00', endTime: '18:00' };
      const data = ['2026-05-04', '2026-05-05'].map((shiftDate) => ({ shiftDate, ...shift }));
      const text = JSON.stringify({ result: true, data });
      return command('fault', { match: 'getScheduleInfo', kind: 'status', status: 200, text });
    };
    // Months count from 0 in `Date`, so this is 4 May 2026, ten minutes before midnight.
    setClock(new Date(2026, 4, 4, 23, 50));
    await signIn();
    await plan('Late shift');
    await renderScreen('MySchedule');
    expect(await screen.findAllByText('Late shift')).toHaveLength(2);
    const days = () => screen.getAllByTestId(/^day /).map(({ props }) => props.testID);
    const before = days();
    expect(screen.getByText(/^Today 2026-05-04/)).toBeTruthy();

    await plan('Early shift');
    setClock(new Date(2026, 4, 5, 7));
    // From 23:50 to 07:00 is 7 hours and 10 minutes, or 25,800 seconds.
    await act(async () => emit('ENTER_FOREGROUND', 25_800));
    await screen.findAllByText('Early shift');
    expect(screen.getByText(/^Today 2026-05-05/)).toBeTruthy();
    // Only the heading moves on to the 5th; the list still holds the days it had the evening
    // before.
    expect(days()).toEqual(before);
  });

  // Each company has its own leave form, but the way there and the times handed in must be the
  // same.
  test.each([
    ['sandbox', 'LeaveApply'],
    ['vornel', 'LeaveApplyVornel'],
    ['tarvo', 'LeaveApplyTarvo'],
    ['brevik', 'LeaveApplyBrevik'],
  ])('at %s a working day leads to %s, which is handed in for that day', async (company, route) => {
    await signIn('employee', company);
    Object.assign(session.loginResponseData!, {
      ModuleListMap: [{ ModuleList: [{ Id: 'S010030' }] }],
      ModuleListMapNew: [{ groupList: [{ code: 'S010030' }] }],
    });
    // A day shift other than today's, which the forms would propose anyway.
    const date = day(7);
    // A week ahead can fall in the next month: from 2024-01-28 it leads to 2024-02-04. The picker
    // therefore answers with the month of `date`.
    jest.spyOn(pickers, 'pickMonth').mockResolvedValue(date.slice(0, 7));
    const app = await renderScreen('MonthSchedule');
    await settle();
    expect(screen.queryByLabelText(new RegExp(`^Leave, ${day(-1)}`))).toBeNull();
    await press(/ Schedule$/);
    await press(new RegExp(`^Leave, ${date}`));
    expect(app.top().name).toBe(route);
    await press('Submit');
    expect(app.top().name).toBe('MonthSchedule');
    const forms = await command<{ items: { data: unknown }[] }[]>('forms', { company });
    // The last form is the one just handed in, and its times are those of the shift.
    expect(forms.at(-1)!.items).toMatchObject([{ data: { from: `${date} 09:00`, to: `${date} 18:00` } }]);
  });
});

describe('availability', () => {
  test('a repeated time is stated, shown and deleted', async () => {
    await signIn();
    await renderScreen('EnableTime');
    await settle();
    expect(screen.queryByLabelText('Add a time')).toBeNull();
    // Something is stated for that morning already.
    await press(new RegExp(`^${day(3)}`));
    await press('Add a time');

    await press(/^Type, /);
    await press('Preferred');
    const pickTime = jest.spyOn(pickers, 'pickTime');
    // The answers are used up in order: 13:00 as the start, 13:29 as an end one minute short of
    // the half hour, and 13:30 once the message has appeared.
    for (const time of ['13:00', '13:29', '13:30']) pickTime.mockResolvedValueOnce(time);
    await press(/^Start time, /);
    await press(/^End time, /);
    await press('Submit');
    expect(screen.getByText(/at least 30 minutes/)).toBeTruthy();
    await press(/^End time, /);
    await press(/^Repeat, /);
    // Sunday goes out as 0 and Monday as 1. The request names Monday first although Sunday was
    // pressed first.
    for (const name of ['Sun', 'Mon']) fireEvent.press(screen.getByRole('checkbox', { name }));
    await press('Confirm');
    fireEvent.changeText(screen.getByLabelText(/^Note/), 'At the till');
    await press('Submit');
    expect(await requests('SubmitAvailableTime')).toMatchObject([
      {
        body: {
          date: day(3),
          type: 2,
          isRepetition: 1,
          weekRepetiton: '1|0',
          dateRepetion: '',
          remark: 'At the till',
        },
      },
    ]);

    const stated = () => screen.queryAllByLabelText(/^Delete, /).map((one) => one.props.accessibilityLabel);
    // The check at the head of the second round proves that "Cancel" deleted nothing.
    for (const answer of ['Cancel', 'Delete']) {
      expect(stated()).toEqual(['Delete, 06:00-12:00', 'Delete, 13:00-13:30']);
      await press('Delete, 13:00-13:30');
      await press(answer);
    }
    expect(stated()).toEqual(['Delete, 06:00-12:00']);
    // Leads to the Sunday after `day(3)`, with Sunday counted as 0: if that day is a Wednesday, 10
    // - 3 gives `day(7)`. The time is still stated there, so deleting took away one day and not
    // the whole repetition.
    await press(new RegExp(`^${day(10 - weekdayOf(day(3)))}`));
    expect(stated()).toEqual(['Delete, 13:00-13:30']);
    expect(screen.getByText('Preferred')).toBeTruthy();
  });

  test('after a lost answer the day shows the time, so that nobody states it twice', async () => {
    await signIn();
    const app = await renderScreen('EnableTime');
    // In the next month both the 15th and the 28th lie ahead whatever today is, and no month lacks
    // a 28th.
    const nextMonth = addMonths(monthOf(day(0)), 1);
    await press(new RegExp(`^${nextMonth}-15`));
    await press('Add a time');
    await press(/^Repeat, /);
    await press('Specific dates');
    await press(`${nextMonth}-28`);
    await press('Confirm');
    // The request arrives and is carried out, but its answer never comes back.
    await command('fault', { match: 'SubmitAvailableTime', kind: 'lost' });
    await press('Submit');
    expect(await requests('SubmitAvailableTime')).toMatchObject([
      { body: { type: 0, isRepetition: 1, dateRepetion: `${nextMonth}-28` } },
    ]);
    // Without an answer the form stays open. Only going back shows that the time was stored after
    // all.
    expect(app.top().name).toBe('EnableSubmit');
    await app.goBack();
    await screen.findByLabelText('Delete, 12:00-16:00');
    expect(screen.getByText('Unavailable')).toBeTruthy();
  });

  test('nothing can be sent while the kinds are unknown', async () => {
    await signIn();
    // Refused just once, so that "Try again" gets the kinds.
    await command('fault', { match: 'AppAvaiableTime', kind: 'refuse', text: 'Not now', times: 1 });
    await renderScreen('EnableSubmit', { data: day(5) });
    await screen.findByText('Not now');
    expect(screen.queryByText('Submit')).toBeNull();
    await press('Try again');
    expect(screen.getByText('Submit')).toBeTruthy();
  });
});

describe('store schedules', () => {
  test('a refusal needs its comment even when the rule did not come at first', async () => {
    await signIn('manager');
    await command('fault', { match: 'GetScheduleParameter', kind: 'refuse', text: 'No', times: 1 });
    const app = await renderScreen('Shoplists');
    await press('Bakery');
    await press('Refuse');
    await press('OK');
    // With the rule unknown, an empty comment must hold the refusal back.
    expect(await requests('ScheduleApproval/approve')).toEqual([]);

    fireEvent.changeText(screen.getByLabelText('Comment'), ' Too few on Monday ');
    await press('OK');
    // The spaces around the comment are gone, and a `type` of 0 stands for the refusal.
    expect(await requests('ScheduleApproval/approve')).toMatchObject([
      { body: { type: 0, reason: 'Too few on Monday' } },
    ]);
    expect(app.top().name).toBe('Shoplists');
    expect(screen.queryByText('Bakery')).toBeNull();
  });

  test('an approval outlives its screen, and closes no other', async () => {
    await signIn('manager');
    const app = await renderScreen('Shoplists');
    await press('Bakery');
    // The delay leaves time to go back while the approval is still under way.
    await command('fault', { match: 'ScheduleApproval/approve', kind: 'slow', ms: 300 });
    fireEvent.press(screen.getByText('Agree'));
    await app.goBack();
    await settle();
    expect(screen.getByText('Schedule approved')).toBeTruthy();
    // The late answer finds its own screen closed already. If it went back once more, it would
    // close the list.
    expect(app.top().name).toBe('Shoplists');
    expect(screen.queryByText('Bakery')).toBeNull();
  });

  test('an approval whose answer is lost leaves the list all the same', async () => {
    await signIn('manager');
    const app = await renderScreen('Shoplists');
    await press('Bakery');
    await command('fault', { match: 'ScheduleApproval/approve', kind: 'lost' });
    await press('Agree');
    expect(screen.queryByText('Schedule approved')).toBeNull();
    await app.goBack();
    await settle();
    // `getByText` throws when the store is missing. This shows that the list is loaded, without
    // which the absence of "Bakery" would prove nothing.
    screen.getByText('Riverside store');
    expect(screen.queryByText('Bakery')).toBeNull();
  });

  test('each day shows the people who work on it', async () => {
    await signIn('manager');
    const month = addMonths(monthOf(day(0)), 1);
    const text = JSON.stringify({ result: true, data: { list: [{ name: 'Ann Lee' }] } });
    // Only the request for the 17th gets this name, so seeing it on the 16th would mean that the
    // days are mixed up.
    await command('fault', { match: `date=${month}-17`, kind: 'status', status: 200, text });
    await renderScreen('Shoplists');
    await press('Riverside store');
    await press(new RegExp(`^${month}-16`));
    expect(screen.queryByText('Ann Lee')).toBeNull();
    await press(new RegExp(`^${month}-17`));
    expect(screen.getByText('Ann Lee')).toBeTruthy();
  });

  test('the preview waits for the weeks, and translates the heading of those without a shift', async () => {
    await signIn('manager');
    await command('fault', { match: 'WeekSelect', kind: 'refuse', text: 'No weeks', times: 1 });
    await renderScreen('StandardPreviewShoplists');
    fireEvent.changeText(await screen.findByPlaceholderText('Store name or code'), 'LAKE');
    expect(screen.queryByText('Riverside store')).toBeNull();
    await press('Lakeside store');
    await press('Week');
    expect(screen.getByText('No weeks')).toBeTruthy();
    await press('Try again');
    await press('Day');
    const asked = await requests('getEmployeeStandardScheduleInfoNew');
    // Opening, "Week" and "Day" make one request each. Type 1 appears once, so none went out while
    // the weeks were missing.
    expect(asked.map(({ url }) => /\btype=(\d)/.exec(url)?.[1])).toEqual(['0', '1', '2']);
    expect(screen.getByText('Nothing scheduled')).toBeTruthy();
  });

  // A week's heading loses the time and gains the weekday, a day's heading keeps only the time,
  // and a key that is no date stays as it is.
  test.each([
    ['week', '2026-12-28', '2026-12-28 Mon'],
    ['week', '2026-12-28T00:00:00', '2026-12-28 Mon'],
    ['day', '2026-12-28T09:30:00', '09:30'],
    ['week', 'Holidays', 'Holidays'],
  ] as const)('in the preview of a %s %s reads %s', async (view, key, heading) => {
    await signIn('manager');
    // The group holds one empty row, as the heading is read from the rows.
    const text = JSON.stringify({ result: true, data: { data: [{ key, data: [{}] }] } });
    await command('fault', { match: 'StandardScheduleInfoNew', kind: 'status', status: 200, text });
    const { rows } = await getPreview({ view, unitId: 'D100', startDate: '', endDate: '' }, 1, '');
    expect(rows.map((row) => row.heading)).toEqual([heading]);
  });
});

describe('shift notices', () => {
  test('lines are answered one by one, and a description goes out with one answer only', async () => {
    await signIn();
    const app = await renderScreen('ScheduleList');
    await press('2 more');
    // The same shift comes again later in the week.
    await press(new RegExp(`^${day(7)}, Day shift`));
    await command('fault', { match: 'saveShiftNewsConfirm', kind: 'refuse', text: 'Later', times: 1 });
    await press('Refuse');
    fireEvent.changeText(screen.getByPlaceholderText('Enter a description'), 'A wedding');
    await press('Submit');
    // The description is not typed again: it has to survive the refused attempt and go out with
    // this one.
    await press('Refuse');
    await press('Submit');
    await press('Select all');
    await press('Agree');
    await press('Submit');

    // `slice(1)` leaves out the attempt that was refused. After the next one succeeds the
    // description must be empty again, so the agreement carries no text.
    expect((await requests('saveShiftNewsConfirm')).slice(1)).toMatchObject([
      { body: { Status: 1, Date: [day(7)], Msg: 'A wedding' } },
      { body: { Status: 0, Date: [8, 10, 11, 12].map(day), Msg: '' } },
    ]);
    expect(app.top().name).toBe('ScheduleList');
    expect(screen.queryByText('2 more')).toBeNull();
  });

  test('the page gets the text once, and a long one can be opened', async () => {
    await signIn();
    await renderScreen('ScheduleList');
    await settle();
    // The test reports the end of loading itself, and that is when the text is to be handed to the
    // page.
    await act(async () => page.props?.onLoadEnd?.());
    await act(async () => page.props?.onMessage?.('{"type":"height","data":"200"}'));
    // Exactly one call is allowed, although the reported height has changed the screen since. The
    // quotes within the text must arrive unharmed.
    expect(page.calls).toEqual([['setText', expect.stringContaining('say "why"')]]);
    await press('Show more');
    expect(screen.getByText('Show less')).toBeTruthy();
  });
});
