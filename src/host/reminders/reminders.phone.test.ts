/*
 * Tests both ways of placing reminders directly, without the choice by platform. The fakes keep
 * pending notifications and calendars in module variables, which the tests fill beforehand and
 * read afterwards. Nothing resets these between tests.
 */
import * as calendar from './calendar';
import * as notifications from './notifications';

const mockPending = new Set<string>();
let mockCalendars: { name: string; events: object[] }[] = [];
let mockIsGranted = true;

jest.mock('expo-notifications', () => ({
  SchedulableTriggerInputTypes: {},
  getAllScheduledNotificationsAsync: async () => [...mockPending].map((identifier) => ({ identifier })),
  // Works on the same set that scheduling adds to, so what is left at the end shows both steps.
  cancelScheduledNotificationAsync: async (identifier: string) => mockPending.delete(identifier),
  scheduleNotificationAsync: async ({ identifier }: { identifier: string }) => mockPending.add(identifier),
}));

jest.mock('expo-calendar', () => ({
  AlarmMethod: {},
  CalendarAccessLevel: {},
  SourceType: {},
  getCalendarPermissions: async () => ({ granted: mockIsGranted }),
  async getCalendars() {
    // Makes reading calendars fail without permission, so that the last test notices whether the
    // code gets that far.
    if (!mockIsGranted) throw new Error('No permission');
    return mockCalendars.map((one) => ({
      name: one.name,
      delete: async () => {
        // Removes this very object, so another calendar of the same name would stay.
        mockCalendars = mockCalendars.filter((other) => other !== one);
      },
    }));
  },
  async createCalendar({ name }: { name: string }) {
    const events: object[] = [];
    mockCalendars.push({ name, events });
    return { createEvent: async (event: object) => events.push(event) };
  },
}));

/**
 * Names begin with "10000_" as the cancelling expects, and times rise from 0, so the list is
 * soonest first.
 */
const reminders = (count: number) =>
  Array.from({ length: count }, (_, at) => ({ name: `10000_5_${at}`, at, title: '', text: `text ${at}` }));

test('an iPhone gets the nearest sixty, and keeps the app’s other notifications', async () => {
  mockPending.add('other').add('20000_15_3');
  await notifications.placeReminders(reminders(90), 'Reminders');
  // "20000_15_3" is gone as an earlier reminder, "other" stays, and of the 90 the names ending in
  // 0 to 59 are pending.
  expect([...mockPending]).toEqual(['other', ...reminders(60).map(({ name }) => name)]);
});

test('Android replaces the events of another language, and touches no other calendar', async () => {
  mockCalendars = [{ name: 'Private', events: [] }];
  await calendar.placeReminders(reminders(3), '打卡提醒');
  // The second call has another label, yet the three events of the first are gone, because the
  // calendar is found by its name.
  await calendar.placeReminders(reminders(1), 'Reminders');
  expect(mockCalendars).toMatchObject([
    { name: 'Private' },
    { events: [{ title: 'Reminders', notes: 'text 0' }] },
  ]);
});

test('without the calendar, placing fails but having none to place does not', async () => {
  mockIsGranted = false;
  await calendar.placeReminders([], 'Reminders');
  await expect(calendar.placeReminders(reminders(1), 'Reminders')).rejects.toThrow();
});
