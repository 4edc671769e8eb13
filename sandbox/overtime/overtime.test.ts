/*
 * Checks the deduction arithmetic and the refusals against one night of 480 minutes, then follows
 * a form from filing through an amended approval into the roster. The tables give only the meal
 * settings that matter and lay them over noMeals.
 */
import { decide, file } from '../forms/book';
import { entriesOn } from '../schedule/roster';
import { State } from '../state';
import { type Meals, noMeals, overtimeHours, stretchOn } from './hours';
import { amendOvertime, overtime } from './kind';
import { overtimeTypes } from './rules';

const night = stretchOn('2030-05-01', '18:00', '02:00');

// Dinner and night meal take 60 minutes off 480, which leaves 7 hours. A break until 00:30 touches
// the night meal without sharing a minute, so 90 go and 6.5 remain. The break from 00:00 to 01:00
// contains the meal, so only 60 go. Typed minutes beyond the length end at 0.
test.each<[Partial<Meals>, number]>([
  [{}, 8],
  [{ mealIds: ['3', '5'] }, 7],
  [{ breaks: [['23:30', '00:30']], mealIds: ['5'] }, 6.5],
  [{ breaks: [['00:00', '01:00']], mealIds: ['5'] }, 7],
  [{ mealMinutes: 600 }, 0],
])('18:00 to 02:00 with %j are %d hours', (meals, hours) => {
  expect(overtimeHours(night, { ...noMeals, ...meals })).toBe(hours);
});

// The first break starts before the overtime and wraps to minute 1410. The second starts inside at
// minute 450 but runs past 480. Lunch at 12:00 would be minute 1080.
test.each<[Partial<Meals>, RegExp]>([
  [{ breaks: [['17:30', '18:30']] }, /outside/],
  [{ breaks: [['01:30', '02:30']] }, /outside/],
  [{ mealIds: ['1'] }, /not on offer/],
])('%j is refused', (meals, why) => {
  expect(() => overtimeHours(night, { ...noMeals, ...meals })).toThrow(why);
});

test('overtime shows in the roster once approved, with the hours that the approver left', () => {
  const state = new State();
  const actor = (name: string) => ({ state, person: state.person('sandbox', name)!, at: new Date() });
  const booked = () =>
    entriesOn(state, actor('employee').person, '2030-05-01').filter(({ type }) => type === 'D');
  // Filed straight into the book, past the checks of submit, so the hours are given by hand and
  // have to fit the stretch.
  const { workItemId } = file(actor('employee'), overtime, {
    data: {
      ...night,
      ...noMeals,
      type: overtimeTypes[0]!,
      date: '2030-05-01',
      hours: 8,
      isCompTime: false,
      remark: { en: '', zh: '' },
    },
  });
  expect(booked()).toEqual([]);
  // The approver ticks dinner, so 30 minutes go and the roster must show 7.5 instead of the 8 that
  // were filed.
  decide(actor('manager'), [
    { workItemId, type: 'A', amend: (item) => amendOvertime(item, { mealIds: ['3'] }) },
  ]);
  expect(booked()).toMatchObject([{ span: ['18:00', '02:00'], hours: 7.5 }]);
});
