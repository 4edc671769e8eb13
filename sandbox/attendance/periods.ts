import type { Person } from '../data/people';
import { addDays } from '../data/times';
import { type State, shareOfState } from '../state';
import { Intruder } from '../wire/gate';

export type Range = [from: string, to: string];

const monthsLater = (date: string, months: number) => {
  const at = new Date(date);
  at.setUTCMonth(at.getUTCMonth() + months);
  return at.toISOString().slice(0, 10);
};

/** The cut-off lies about three weeks before the sandbox's start, so that both periods have something to show. */
export const payPeriods = shareOfState((state): { current: Range; last: Range } => {
  const start = addDays(state.startedOn, -20).replace(/(29|30|31)$/, '28');
  return {
    current: [start, addDays(monthsLater(start, 1), -1)],
    last: [monthsLater(start, -1), addDays(start, -1)],
  };
});

export function periodNumbered(state: State, period: unknown): Range {
  if (period !== '1' && period !== '-1') throw new Intruder(`"period" is neither 1 nor -1: ${period}`);
  return payPeriods(state)[period === '1' ? 'current' : 'last'];
}

/** Who has confirmed the last period. The current one isn't over yet. */
export const confirmations = shareOfState(() => new Set<Person>());

export const isConfirmed = (state: State, person: Person, date: string) =>
  confirmations(state).has(person) && date <= payPeriods(state).last[1];
