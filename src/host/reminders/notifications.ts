/*
 * Schedules reminders as local notifications, after cancelling those of the call before. The
 * reminder's name serves as identifier, and OWN tells by it which pending ones belong here.
 */
import { requestPermission } from '@/host/shared/permission';
import type { RemindersHost } from './types';

/** iOS keeps 64 pending notifications of an app and drops the rest. */
const MOST = 60;
/**
 * Matches "10000_5_0" and "20000_15_3". A name of another form would be scheduled but never
 * cancelled here.
 */
const OWN = /^[12]0000_/;

export const allowReminders: RemindersHost['allowReminders'] = async () => {
  const { getPermissionsAsync, requestPermissionsAsync } = await import('expo-notifications');
  return requestPermission(getPermissionsAsync, requestPermissionsAsync);
};

export const placeReminders: RemindersHost['placeReminders'] = async (reminders, label) => {
  const notifications = await import('expo-notifications');
  for (const { identifier } of await notifications.getAllScheduledNotificationsAsync()) {
    if (OWN.test(identifier)) await notifications.cancelScheduledNotificationAsync(identifier);
  }
  // The list comes soonest first, so the cut drops the latest ones: of 90 the first 60 stay.
  for (const { name, at, title } of reminders.slice(0, MOST)) {
    await notifications.scheduleNotificationAsync({
      identifier: name,
      content: { title: label, body: title, sound: 'default', data: { name, state: 'clock' } },
      trigger: { type: notifications.SchedulableTriggerInputTypes.DATE, date: at },
    });
  }
};
