/*
 * Checks which reminders are planned, in what order and under which names. Replies pass through
 * `readDutyTimes` first, so reading and planning are tested together.
 */
import dayjs from 'dayjs';
import { readDutyTimes } from './dutyTimes';
import { planReminders } from './planReminders';

const at = (time: string) => `2026-03-09 ${time}:00`;
const split = {
  startTime: at('09:00'),
  startTime1: at('12:00'),
  endTime1: at('14:00'),
  endTime: at('18:00'),
};
const plain = { startTime: at('09:00'), endTime: at('18:00') };

function plan(days: unknown, before: number[], after: number[], now: string, isAfterOn = true) {
  const choices = { on: { isOn: true, minutes: before }, off: { isOn: isAfterOn, minutes: after } };
  return planReminders(readDutyTimes(days), choices, dayjs(at(now)).valueOf()).map(
    (reminder) => `${dayjs(reminder.at).format('HH:mm')} ${reminder.name}`,
  );
}

// The starts are 09:00 and 14:00. At 11:00 the reminder for the first, 08:50, has passed, which
// leaves 13:50 with index 1.
test('a split shift has two starts and two ends', () => {
  expect(plan([split], [10], [5], '11:00')).toEqual([
    '12:05 20000_5_0',
    '13:50 10000_10_1',
    '18:05 20000_5_1',
  ]);
});

// Twenty minutes before 09:00 is 08:40, exactly now, and that no longer counts as to come.
test('what is due now or was due earlier is left out, and so is a kind that is off', () => {
  expect(plan([plain], [10, 20, 30], [5], '08:40', false)).toEqual(['08:50 10000_10_0']);
});

test('days off and unreadable times give nothing but keep their numbers', () => {
  expect(plan([{}, { startTime: 'soon', endTime: null }, plain], [10], [], '06:00')).toEqual([
    '08:50 10000_10_2',
  ]);
  expect(plan(null, [10], [5], '06:00')).toEqual([]);
});
