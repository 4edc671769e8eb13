import { resetUser } from '@/core/session';
import { signIn, withBackEnd } from '@/testing/backEnd';
import { readTodaySchedule, todayScheduleWithCache } from './todaySchedule';

withBackEnd();

test('shifts that arrive once their person has left are shown to nobody else', async () => {
  await signIn();
  expect(await todayScheduleWithCache()).toEqual(readTodaySchedule());
  expect(readTodaySchedule()).not.toEqual([]);

  const asked = todayScheduleWithCache();
  resetUser();
  await asked;
  expect(readTodaySchedule()).toEqual([]);
});
