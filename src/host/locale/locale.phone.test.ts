/*
 * Sets the phone's time zone through a mocked `expo-localization` and checks the offset computed
 * from it. Rows that fall back to `Date` expect 1, so the tests must run in a zone one hour ahead
 * of UTC in December.
 */
import { getCalendars } from 'expo-localization';
import { getUtcOffset } from './index.ts';

jest.mock('expo-localization');

const travelTo = (timeZone: string | null) =>
  jest.mocked(getCalendars).mockReturnValue([{ timeZone } as ReturnType<typeof getCalendars>[0]]);

// The two rows of New York lie one second apart, on either side of the change to summer time.
test.each([
  ['Asia/Shanghai', '2026-12-27T04:59:59Z', 8],
  ['Asia/Shanghai', '2026-12-31T16:00:00Z', 8],
  ['Asia/Kathmandu', '2026-12-27T12:00:00Z', 5.75],
  ['America/St_Johns', '2026-12-27T01:00:00Z', -3.5],
  ['America/New_York', '2026-03-08T06:59:59Z', -5],
  ['America/New_York', '2026-03-08T07:00:00Z', -4],
  ['Pacific/Kiritimati', '2026-12-31T12:00:00Z', 14],
  ['Etc/GMT-8', '2026-12-27T12:00:00Z', 8],
  // `Intl` doesn't know them: the zone of the scripts' start is the best guess.
  ['GMT+8', '2026-12-27T12:00:00Z', 1],
  [null, '2026-12-27T12:00:00Z', 1],
])('a phone that has come to %s is, at %s, %s hours ahead of UTC', (timeZone, at, offset) => {
  travelTo(timeZone);
  expect(getUtcOffset(Date.parse(at))).toBe(offset);
});

// The moment is 16:30 UTC on the 26th: 0:30 on the 27th is 8 hours ahead, 12:30 is 20. "soon" has
// no digits, gives no finite number and falls back to 1.
test.each([
  ['12/27/2026, 12:30 AM', 8],
  ['12/27/2026, 12:30\u202fPM', 20],
  ['12/27/2026, 24:30', 8],
  ['soon', 1],
])('a phone may write its time as %j', (text, offset) => {
  jest
    .spyOn(Intl, 'DateTimeFormat')
    .mockReturnValue({ format: () => text } as unknown as Intl.DateTimeFormat);
  // A zone name of its own for each text keeps `offsetIn` from reusing the format of the row
  // before.
  travelTo(`Asia/${text}`);
  expect(getUtcOffset(Date.parse('2026-12-26T16:30:00Z'))).toBe(offset);
  jest.restoreAllMocks();
});
