/*
 * Stands in for the reminders in tests: isAllowed sets the answer, and placed holds only the list
 * of the latest call.
 */
import type { Reminder, RemindersHost } from './types';

export const reminding = { isAllowed: true, placed: [] as readonly Reminder[] };

export const allowReminders: RemindersHost['allowReminders'] = async () => reminding.isAllowed;

export const placeReminders: RemindersHost['placeReminders'] = async (reminders) => {
  reminding.placed = reminders;
};
