/*
 * Checks that today's shifts stay with the person they were fetched for, and that malformed
 * replies count as an empty day.
 */
import { resetUser } from '@/core/session';
import { command, signIn, withBackEnd } from '@/testing/backEnd';
import { readTodaySchedule, todayScheduleWithCache } from './todaySchedule';

withBackEnd();

test('shifts that arrive once their person has left are shown to nobody else', async () => {
  await signIn();
  expect(await todayScheduleWithCache()).toEqual(readTodaySchedule());
  expect(readTodaySchedule()).not.toEqual([]);

  // Not awaited yet: the request has to begin under the old login, which `fetchTodaySchedule`
  // compares with the current one before it keeps the shifts.
  const asked = todayScheduleWithCache();
  resetUser();
  await asked;
  expect(readTodaySchedule()).toEqual([]);
});

test.each([[null], ['none'], [[null]]])('a reply of %p is a day without shifts', async (data) => {
  await signIn();
  const text = JSON.stringify({ result: true, data });
  await command('fault', { match: 'BasedSchedulingByUnit', kind: 'status', status: 200, text });
  // Uses up an answer that the login may have asked for ahead, before the fault was set; the
  // second call then has to ask anew.
  await todayScheduleWithCache();
  expect(await todayScheduleWithCache()).toEqual([]);
});
