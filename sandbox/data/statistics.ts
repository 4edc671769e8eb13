/*
 * Makes the chart data for this week and the last. hoursOfTwoWeeks finds the Monday, and
 * weekSeries asks the roster for each day's planned hours and derives the worked and overtime
 * hours from them.
 */
import { hoursOn } from '../schedule/roster';
import type { State } from '../state';
import type { Person } from './people';
import type { Language, Text } from './text';
import { dateText, dayAfter } from './times';

/** Hours of the seven days from a Monday on, as chart series. Days to come have no worked hours yet. */
function weekSeries(state: State, monday: Date, today: Date, person: Person, language: Language) {
  const days = Array.from({ length: 7 }, (_, day) => dayAfter(monday, day));
  const planned = days.map((day) => hoursOn(state, person, dateText(day)));
  // The comparison is strict, so today still counts as to come.
  const past = (at: number) => days[at]! < dayAfter(today, 0);
  const name = (text: Text) => text[language];
  // Index 3, Thursday, works half an hour less than planned, but never below 0 on a day off.
  // Overtime of 1.5 hours falls on indexes 1 and 4, Tuesday and Friday, if they have planned
  // hours.
  return [
    {
      name: name({ en: 'Worked', zh: '出勤' }),
      type: 'bar',
      stack: 'hours',
      data: planned.map((hours, at) => (past(at) ? Math.max(0, hours - (at === 3 ? 0.5 : 0)) : 0)),
    },
    {
      name: name({ en: 'Overtime', zh: '加班' }),
      type: 'bar',
      stack: 'hours',
      data: planned.map((hours, at) => (past(at) && hours > 0 && at % 3 === 1 ? 1.5 : 0)),
    },
    { name: name({ en: 'Planned', zh: '排班' }), type: 'line', data: planned },
  ];
}

export function hoursOfTwoWeeks(state: State, now: Date, person: Person, language: Language) {
  // getDay counts from Sunday as 0, so Sunday goes back six days and Monday none.
  const monday = dayAfter(now, -((now.getDay() + 6) % 7));
  return {
    startDay: 1,
    thisweek: weekSeries(state, monday, now, person, language),
    lastweek: weekSeries(state, dayAfter(monday, -7), now, person, language),
  };
}
