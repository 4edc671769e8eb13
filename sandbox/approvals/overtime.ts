/*
 * Reads the overtime changes that come with a decision and returns a function that applies them to
 * an item. The breaks are checked while reading, so a wrong one throws before any item is touched.
 */
import type { Decision } from '../forms/book';
import { amendOvertime, type Overtime } from '../overtime/kind';
import type { Span } from '../schedule/shifts';
import { fields } from '../wire/endpoint';
import { Intruder } from '../wire/gate';

const minuteOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3));

function breakOf(part: unknown): Span {
  const { startTime, endTime, hours } = fields(part);
  const [from, to] = [String(startTime), String(endTime)];
  // The added 1440 lets a break run past midnight: 23:30 to 00:15 is 15 - 1410 + 1440 = 45
  // minutes.
  if (hours !== (minuteOf(to) - minuteOf(from) + 1440) % 1440) {
    throw new Intruder('"hours" of a meal break is its length in minutes');
  }
  return [from, to];
}

/** What `OTParams` changes, in either workflow's names. The hours follow the choices. */
export function amendmentOf(params: unknown): Decision['amend'] {
  if (!params) return undefined;
  const { ChangeToRest, ModifiedCompTime, IsDeductDine, IsDineFixed, ModifiedMealId, MealPartList } =
    fields(params);
  // A choice that was not sent stays undefined and is left out of the changes, whereas a 0 counts
  // as sent and switches the setting off.
  const [compTime, deduction] = [ChangeToRest ?? ModifiedCompTime, IsDeductDine ?? IsDineFixed];
  const changes: Partial<Overtime> = {
    ...(compTime !== undefined && { isCompTime: compTime === 1 }),
    ...(deduction !== undefined && { deductsMeal: Boolean(deduction) }),
    ...(typeof ModifiedMealId === 'string' && { mealIds: ModifiedMealId.split(',').filter(Boolean) }),
    ...(Array.isArray(MealPartList) && { breaks: MealPartList.map(breakOf) }),
  };
  // A batch of the older workflow shows, and so changes, its first child form only.
  return (item) => {
    if (ChangeToRest !== undefined || item === item.form.items[0]) amendOvertime(item, changes);
  };
}
