/*
 * Keeps the reminders as events in one calendar, which every placing deletes and, unless the list
 * is empty, builds anew. No event has to be compared or tracked that way.
 */
import { requestPermission } from '@/host/shared/permission';
import type { RemindersHost } from './types';

/** A local calendar of our own: found by this name in every language, and never synced to the person's account. */
const NAME = 'app.zarn.reminders';

export const allowReminders: RemindersHost['allowReminders'] = async () => {
  const { getCalendarPermissions, requestCalendarPermissions } = await import('expo-calendar');
  return requestPermission(getCalendarPermissions, requestCalendarPermissions);
};

export const placeReminders: RemindersHost['placeReminders'] = async (reminders, label) => {
  const calendars = await import('expo-calendar');
  // With nothing to place, a missing permission is no error. With reminders the calls below are
  // left to fail, so the caller learns of it.
  if (reminders.length === 0 && !(await calendars.getCalendarPermissions()).granted) return;
  for (const old of await calendars.getCalendars()) {
    // Compared by name, since the title is the label and changes with the language.
    if (old.name === NAME) await old.delete();
  }
  if (reminders.length === 0) return;
  const own = await calendars.createCalendar({
    name: NAME,
    title: label,
    color: '#14BE4B',
    source: { name: 'Zarn', type: calendars.SourceType.LOCAL, isLocalAccount: true },
    ownerAccount: 'Zarn',
    accessLevel: calendars.CalendarAccessLevel.OWNER,
    isVisible: true,
    isSynced: true,
  });
  for (const { at, text } of reminders) {
    // The event lasts one minute, and the offset of 0 sets its alarm to the start.
    await own.createEvent({
      title: label,
      notes: text,
      startDate: new Date(at),
      endDate: new Date(at + 60_000),
      alarms: [{ relativeOffset: 0, method: calendars.AlarmMethod.ALERT }],
    });
  }
};
