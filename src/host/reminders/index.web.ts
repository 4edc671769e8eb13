import { hasPermission } from '@/host/permissions';
import { canSimulate } from '@/host/shared/surroundings';
import type { RemindersHost } from './types';

/** A longer timer would overflow and fire at once. */
const LONGEST_MS = 2 ** 31 - 1;

let timers: ReturnType<typeof setTimeout>[] = [];

const mayNotify = () => 'Notification' in window && Notification.permission === 'granted';

export const allowReminders: RemindersHost['allowReminders'] = async () => {
  if (canSimulate) return hasPermission('notifications');
  return 'Notification' in window && (await Notification.requestPermission()) === 'granted';
};

/** A page can only remind while it is open. The simulated phone lists them in `localStorage['zarn.reminders']`. */
export const placeReminders: RemindersHost['placeReminders'] = async (reminders, label) => {
  if (canSimulate) localStorage.setItem('zarn.reminders', JSON.stringify(reminders));
  for (const timer of timers) clearTimeout(timer);
  timers = reminders
    .filter(({ at }) => at - Date.now() < LONGEST_MS)
    .map(({ at, title }) =>
      setTimeout(() => mayNotify() && new Notification(label, { body: title }), at - Date.now()),
    );
};
