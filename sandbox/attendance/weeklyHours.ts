/*
 * Prepares a chart of this week's and last week's hours. For each week, the timesheet supplies
 * seven days, which become three series: worked hours and overtime as bars, and planned hours as a
 * line. All series list their values in the order of the days, from Monday on, so the positions
 * must stay aligned.
 */
import type { Person } from '../data/people';
import type { Language, Text } from '../data/text';
import { addDays, dateText } from '../data/times';
import { mondayOf } from '../schedule/dates';
import { hoursOf } from '../schedule/shifts';
import type { State } from '../state';
import { type Day, rounded, timesheet } from './timesheet';

/**
 * Days that aren't counted yet give 0, in step with their worked hours. Entries of types other
 * than D don't add to the bar.
 */
const overtimeOf = ({ entries, isCounted }: Day) =>
  rounded(entries.reduce((sum, { type, hours }) => sum + (isCounted && type === 'D' ? hours : 0), 0));

/** Hours of the seven days from a Monday on, as chart series. */
function weekSeries(state: State, monday: string, person: Person, language: Language) {
  // The range includes both ends, so Monday plus 6 makes seven days.
  const days = timesheet(state, person, [monday, addDays(monday, 6)]);
  // The common stack name puts overtime on top of the worked hours instead of beside them. The
  // planned line also has values for days still to come.
  const bar = (name: Text, data: number[]) => ({ name: name[language], type: 'bar', stack: 'hours', data });
  return [
    bar(
      { en: 'Worked', zh: '出勤' },
      days.map(({ workedHours }) => workedHours),
    ),
    bar({ en: 'Overtime', zh: '加班' }, days.map(overtimeOf)),
    {
      name: { en: 'Planned', zh: '排班' }[language],
      type: 'line',
      data: days.map(({ shift }) => hoursOf(shift)),
    },
  ];
}

export function hoursOfTwoWeeks(state: State, now: Date, person: Person, language: Language) {
  const monday = mondayOf(dateText(now));
  return {
    startDay: 1,
    thisweek: weekSeries(state, monday, person, language),
    lastweek: weekSeries(state, addDays(monday, -7), person, language),
  };
}
