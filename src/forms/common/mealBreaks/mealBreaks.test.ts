/*
 * Checks `pickBreakTime` on breaks written as short text. The first table expects either the total
 * minutes after the pick or a pattern for the refusal; the second checks which of the two times is
 * kept when one moves past the other.
 */
import { type MealBreak, pickBreakTime, totalMinutes } from './mealBreaks';

/**
 * "12:00-" gives an empty end, and "-" a break with neither time.
 */
const breaksOf = (text: string): MealBreak[] =>
  text.split(' ').map((one) => {
    const [startTime = '', endTime = ''] = one.split('-');
    return { startTime, endTime };
  });

// The last break is the one being edited.
test.each<[string, keyof MealBreak, string, number, number | RegExp]>([
  ['23:00-', 'endTime', '01:00', 0, 120],
  ['12:00-', 'endTime', '12:01', 0, 1],
  ['12:00-12:30', 'startTime', '12:30', 30, /at least 30/],
  ['12:00-12:30', 'startTime', '13:00', 30, 0],
  ['22:00-', 'endTime', '10:00', 30, 720],
  ['12:00-', 'endTime', '12:45', 30, /multiple of 30/],
  ['18:00-18:30 12:00-12:30', 'startTime', '13:00', 30, 30],
  ['13:00-14:00 12:00-12:30', 'startTime', '13:00', 30, /overlap/],
  ['12:00-12:30 12:30-', 'endTime', '13:00', 30, 60],
  ['12:00-12:30 11:30-', 'endTime', '12:00', 30, 60],
  ['12:00-12:30 -', 'startTime', '12:00', 0, /overlap/],
  ['12:00-12:30 -', 'endTime', '12:30', 0, /overlap/],
  ['12:00-12:30 11:00-', 'endTime', '14:00', 0, /overlap/],
  ['23:30-00:30 -', 'startTime', '00:00', 0, /overlap/],
  ['00:00-00:30 23:30-', 'endTime', '01:00', 0, /overlap/],
  ['12:10- 12:00-', 'endTime', '12:30', 0, 30],
])('%s, %s %s, limit %d: %s', (before, side, time, limit, expected) => {
  // The total covers all breaks: 12:00-12:30 plus 12:30-13:00 gives 60. Moving the start of
  // 12:00-12:30 to 13:00 would last 1410 minutes, over the limit of 720, so the end is cleared and
  // the total is 0.
  const breaks = breaksOf(before);
  const picked = pickBreakTime(breaks, breaks.length - 1, side, time, limit);
  expect('problem' in picked ? picked.problem : totalMinutes(picked.breaks)).toEqual(
    typeof expected === 'number' ? expected : expect.stringMatching(expected),
  );
});

// An end moved to 11:30 would also make 1410 minutes, so here the start is cleared.
test.each<[keyof MealBreak, string, MealBreak]>([
  ['startTime', '13:00', { startTime: '13:00', endTime: '' }],
  ['endTime', '11:30', { startTime: '', endTime: '11:30' }],
])('whoever moves 12:00-12:30 by its %s to %s picks the other time anew', (side, time, expected) => {
  expect(pickBreakTime(breaksOf('12:00-12:30'), 0, side, time, 30)).toEqual({ breaks: [expected] });
});
