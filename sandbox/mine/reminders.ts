/*
 * Gives the start, break and end times of a person's shifts as full dates with times, one entry
 * for each day asked for. The roster supplies the shift and this code works out on which day each
 * time falls.
 */
import { addDays, daysFrom } from '../data/times';
import { shiftOn } from '../schedule/roster';
import { timesOf } from '../schedule/shifts';
import { type Endpoints, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';

function dutyOn({ state, person }: SignedInCall, date: string) {
  const { startTime, startTime1, endTime1, endTime } = timesOf(shiftOn(state, person, date));
  // What the clock shows earlier than the start lies after midnight.
  const dated = (time: string) => time && `${time < startTime ? addDays(date, 1) : date} ${time}:00`;
  // A shift from 22:00 to 06:00 on the 1st ends on the 2nd, because "06:00" sorts before "22:00"
  // as text. An empty time stays empty instead of turning into a date.
  return {
    startTime: dated(startTime),
    startTime1: dated(startTime1),
    endTime1: dated(endTime1),
    endTime: dated(endTime),
  };
}

function duties(call: SignedInCall) {
  if (text(call, 'personId') !== call.person.personId)
    throw new Intruder('"personId" is not the one signed in');
  const { beginDate = '', endDate = '', days } = call.query;
  // A missing date has become an empty text, which fails the pattern and is refused before
  // daysFrom sees it.
  if (![beginDate, endDate].every((date) => /^\d{4}-\d\d-\d\d$/.test(date))) {
    refuse('The dates are not valid.', '日期不正确。');
  }
  if (call.state.scenario.empty) return [];
  // The days parameter caps the range: 3 keeps the first three dates. Without it the slice is
  // empty.
  return daysFrom(beginDate, endDate)
    .slice(0, Number(days))
    .map((date) => dutyOn(call, date));
}

export const reminders: Endpoints<SignedInCall> = {
  'GET /interfacecloud/api/v1/schedule/dutyReminder': duties,
};
