/*
 * Checks how a day's answer becomes a kind, its working spans, its entries and its units. The
 * cases vary one ordinary shift by spreading it and overriding fields. What entriesOf shows also
 * depends on tenant settings in the session, which are therefore reset after every test.
 */
import { resetTenant, session } from '@/core/session';
import { type DayAnswer, entriesOf, kindOf, spansOf, supportsOf, timeDiff } from './schedule';

afterEach(resetTenant);

const shift: DayAnswer = { shiftName: 'Day', classCode: 'D', startTime: '09:00', endTime: '18:00', hours: 8 };

// In the night case the break from 02:00 to 03:00 splits the shift, and both amounts are worked
// out from the times: 4 and 3, not the 8 of the day.
test.each<[string, DayAnswer, string, string[]]>([
  ['no schedule', {}, 'none', []],
  ['a day off', { shiftName: 'Off', classCode: '' }, 'rest', []],
  [
    'a shift named by the other key',
    { ...shift, shiftName: '', ShiftName: 'Day' },
    'shift',
    ['09:00 - 18:00 8'],
  ],
  [
    'a night in two parts',
    { ...shift, startTime: '22:00', endTime: '06:00', startTime1: '02:00', endTime1: '03:00' },
    'shift',
    ['22:00 - 02:00 4', '03:00 - 06:00 3'],
  ],
  ['tasks', { ...shift, taskList: [{ taskName: 'Till' }] }, 'tasks', ['09:00 - 18:00 8']],
])('%s', (_, day, kind, spans) => {
  expect(kindOf(day)).toBe(kind);
  expect(spansOf(day).map(({ time, hours }) => `${time} ${hours}`)).toEqual(spans);
});

test('hours between two times of day', () => {
  // From 23:30 to 00:10 is minus 1400 minutes; a day of 1440 added gives 40, or 0.67 hours.
  expect([timeDiff('08:00', '08:00'), timeDiff('23:30', '00:10')]).toEqual([0, 0.67]);
});

describe('entries', () => {
  // One leave day counts as the whole day because its unit is "0". The trip has no unit, so it is
  // shown in hours, and without times its middle part is empty.
  const day: DayAnswer = {
    ...shift,
    list: [
      { type: 'A', className: 'Leave', startTime: '09:00', endTime: '18:00', hours: 1, unit: '0' },
      { type: 'D', className: 'Overtime', startTime: '18:00', endTime: '20:00', hours: 2, unit: '1' },
      { type: 'L', className: 'Trip', hours: 4 },
    ],
  };
  // A function, so that it reads the session settings afresh after each change.
  const shown = () => entriesOf(day).map(({ name, time, amount }) => [name, time, amount].join('|'));
  const all = ['Leave|09:00 - 18:00|1d', 'Overtime|18:00 - 20:00|2h', 'Trip||4h'];

  test('the tenant hides kinds of entries only once it has decided on all of them', () => {
    const kinds = {
      whetherShowLeaveInfo: true,
      whetherShowOvertimeInfo: false,
      whetherShowBusinessInfo: false,
    };
    // One undecided kind is enough for nothing to be hidden, even those set to false.
    session.companyResponseData = { verNine: { ...kinds, whetherShowLeaveInfo: undefined } };
    expect(shown()).toEqual(all);
    session.companyResponseData = { verNine: kinds };
    expect(shown()).toEqual([all[0]]);
  });

  test('leave for the whole day goes without its time where the tenant wants that', () => {
    session.companyResponseData = { originConfig: { isShowAllDayLeaveTime: { configEnable: false } } };
    // Overtime keeps its time, since its type isn't one of the leave types.
    expect(shown()).toEqual(['Leave||1d', all[1], all[2]]);
  });
});

test('the units of a day are its list, else its own one', () => {
  const own = { supportUnitCode: 'S1', supportUnitName: 'Lake' };
  expect(supportsOf(own)).toEqual(['S1-Lake']);
  expect(supportsOf({ ...own, supports: [{ supportUnitCode: 'S2', supportUnitName: 'Hill' }] })).toEqual([
    'S2-Hill',
  ]);
});
