/*
 * Finds the leave that can still be revoked and cuts parts out of it. revocable starts from the
 * approved leave and takes away every active revocation, anew at each call. A caller then either
 * picks one record by its payId and cuts off an end, or takes all parts within a stretch; partOf
 * does the cutting and the pricing for both. Moments are compared as text, which works because
 * their form puts the year first and has a fixed width.
 */
import { itemsOf } from '../forms/book';
import { type BookedPeriod, takenLeave, without } from '../leave/balances';
import { amountOf, overlaps, rounded } from '../leave/leave';
import { refuse, type SignedInCall } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { type Revocation, revocation } from './kind';

/**
 * Both ends are "YYYY-MM-DD HH:mm". Nothing here promises that "from" is the earlier one; partOf
 * deals with a stretch that is empty or turned round.
 */
export interface Stretch {
  from: string;
  to: string;
}

/** Approved leave, less what is revoked of it or about to be. */
export function revocable({ state, person }: SignedInCall): BookedPeriod[] {
  // Each revocation is taken from every period in turn. flatMap is needed because one period can
  // become none, one or two, as when its middle is revoked. A revocation that isn't active takes
  // nothing away.
  return itemsOf(state, revocation, person)
    .filter(({ status }) => status === 'ACTIVE')
    .reduce(
      (periods, { data }) => periods.flatMap((period) => without(state, person, period, data)),
      takenLeave(state, person),
    )
    .sort((one, other) => one.from.localeCompare(other.from));
}

/** Changes when the record does, so that an outdated list can't revoke anything twice. */
export const payIdOf = ({ item, from, to }: BookedPeriod) => `${item.id}.${(from + to).replace(/\D/g, '')}`;

export const isInDays = ({ item }: BookedPeriod) => item.data.unit === 'D';

export const amountIn = (period: BookedPeriod) => amountOf([period], isInDays(period) ? 'D' : 'H');

export const smallestAmount = (period: BookedPeriod) => (isInDays(period) ? 0.5 : 1);

/**
 * Searches a fresh list. Leave "L1" from 2026-03-02 09:00 to 2026-03-04 18:00 has the payId
 * "L1.202603020900202603041800"; once its last day is revoked the end differs, so the old payId
 * finds nothing and is refused.
 */
export function recordOf(call: SignedInCall, payId: unknown): BookedPeriod {
  return (
    revocable(call).find((period) => payIdOf(period) === payId) ??
    refuse('This leave has already been revoked.', '该假期已销假。')
  );
}

/**
 * A missing value becomes the text "undefined" and fails the pattern, so callers can pass on
 * fields unchecked.
 */
export function stretchOf(from: unknown, to: unknown): Stretch {
  const stretch = { from: String(from), to: String(to) };
  if (!Object.values(stretch).every((moment) => /^\d{4}-\d\d-\d\d \d\d:\d\d$/.test(moment))) {
    throw new Intruder('Start and end are not "YYYY-MM-DD HH:mm"');
  }
  return stretch;
}

/** What of the period lies within the stretch, at its share of the cost. */
function partOf({ state, person }: SignedInCall, period: BookedPeriod, stretch: Stretch): BookedPeriod {
  // Sorting two moments as text puts the later one at index 1 and the earlier one at index 0,
  // which gives the overlap of stretch and period.
  const from = [stretch.from, period.from].sort()[1]!;
  const to = [stretch.to, period.to].sort()[0]!;
  // Without an overlap the part has no length and no cost, and callers drop or refuse it by that
  // zero.
  if (from >= to) return { ...period, from, to: from, hours: 0, days: 0 };
  const left = without(state, person, period, { type: period.item.data.type, from, to });
  // The cost is the whole less what would be left: of 24 hours with 16 left, the part costs 8.
  // That way the part and the rest add up to the record.
  const less = (cost: 'hours' | 'days') => left.reduce((rest, one) => rest - one[cost], period[cost]);
  return { ...period, from, to, hours: less('hours'), days: less('days') };
}

/** The first or the last part of a record. */
export function endPartOf(call: SignedInCall, period: BookedPeriod, stretch: Stretch): BookedPeriod {
  if (stretch.from < period.from || stretch.to > period.to) {
    refuse('That time lies outside the leave.', '销假时间超出请假范围。');
  }
  // One end must be an end of the record. If both are, the part is the whole record.
  if (stretch.from !== period.from && stretch.to !== period.to) {
    refuse('Only the first or the last part of a leave can be revoked.', '只能销去假期的开头或结尾部分。');
  }
  return partOf(call, period, stretch);
}

export const partsWithin = (call: SignedInCall, stretch: Stretch): BookedPeriod[] =>
  revocable(call)
    .filter((period) => overlaps(period, stretch))
    .map((period) => partOf(call, period, stretch))
    .filter(({ hours }) => rounded(hours) > 0);

/**
 * "days" stays undefined for leave counted in hours, and the form reads its unit from that.
 */
export const revocationOf = (part: BookedPeriod, remark: string): Revocation => ({
  type: part.item.data.type,
  from: part.from,
  to: part.to,
  hours: rounded(part.hours),
  days: isInDays(part) ? rounded(part.days) : undefined,
  remark: { en: remark, zh: remark },
});
