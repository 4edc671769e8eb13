import type { Person } from '../data/people';
import { formsOf } from '../forms/book';
import type { Item, Status } from '../forms/form';
import type { Overtime } from '../overtime/kind';
import { hoursBetween } from '../schedule/roster';
import type { State } from '../state';
import type { SignedInCall } from '../wire/endpoint';
import { amountOf, HOURS_A_DAY, type Leave, overlaps, type Period, periodsOf, rounded } from './leave';
import { type LeaveType, leaveTypes } from './types';

/** What the balances need of a revocation. */
type Revoked = Pick<Leave, 'type' | 'from' | 'to'>;

/** By type code: the kinds show balances in their details, and so can't be imported here. */
function items<Data>(state: State, person: Person, type: string, status: Status): Item<Data>[] {
  const all = formsOf(state, person.tenant).flatMap((form) => (form.kind.type === type ? form.items : []));
  return all.filter((item) => item.applicant === person && item.status === status) as Item<Data>[];
}

export interface BookedPeriod extends Period {
  item: Item<Leave>;
}

const booked = (state: State, person: Person, status: Status): BookedPeriod[] =>
  items<Leave>(state, person, 'PROCESSLEAVEFORM', status).flatMap((item) =>
    periodsOf(item.data).map((period) => ({ ...period, item })),
  );

const clockHours = (from: string, to: string) => (Date.parse(`${to}Z`) - Date.parse(`${from}Z`)) / 3_600_000;

/** What is left on either side keeps its share of the cost. */
export function without(
  state: State,
  person: Person,
  period: BookedPeriod,
  revoked: Revoked,
): BookedPeriod[] {
  if (revoked.type.id !== period.item.data.type.id || !overlaps(period, revoked)) return [period];
  // The roster may have changed since, and have no shift there any more.
  const isPlanned = hoursBetween(state, person, period.from, period.to) > 0;
  const weigh = (from: string, to: string) =>
    isPlanned ? hoursBetween(state, person, from, to) : clockHours(from, to);
  return [
    { from: period.from, to: revoked.from },
    { from: revoked.to, to: period.to },
  ].flatMap(({ from, to }) => {
    const share = from < to ? weigh(from, to) / weigh(period.from, period.to) : 0;
    return share > 0 ? [{ ...period, from, to, hours: period.hours * share, days: period.days * share }] : [];
  });
}

/** Approved leave, less what has been revoked of it. */
export function takenLeave(state: State, person: Person): BookedPeriod[] {
  return items<Revoked>(state, person, 'PROCESSCANCELFORM', 'COMPLETED').reduce(
    (periods, { data }) => periods.flatMap((period) => without(state, person, period, data)),
    booked(state, person, 'COMPLETED'),
  );
}

/** Leave that is still in approval. */
export const askedLeave = (state: State, person: Person) => booked(state, person, 'ACTIVE');

const hoursInLieu = (state: State, person: Person) =>
  items<Overtime>(state, person, 'PROCESSOVERTIMEFORM', 'COMPLETED').reduce(
    (sum, { data }) => sum + (data.isCompTime ? data.hours : 0),
    0,
  );

/** Undefined for a type without a limit. Nothing is stored: it follows from the book of forms. */
export function balanceOf(state: State, person: Person, type: LeaveType, unit = type.unit) {
  if (!type.allowance) return undefined;
  const { carriedOver = 0, usedBefore } = type.allowance;
  const granted = type.allowance.granted + (type.id === 'TOIL' ? hoursInLieu(state, person) : 0);
  const cost = (periods: BookedPeriod[]) =>
    amountOf(
      periods.filter(({ item }) => item.data.type.id === type.id),
      type.unit,
    );
  const factor = unit === type.unit ? 1 : unit === 'H' ? HOURS_A_DAY : 1 / HOURS_A_DAY;
  const used = usedBefore + cost(takenLeave(state, person));
  return {
    total: rounded((granted + carriedOver) * factor),
    carriedOver: rounded(carriedOver * factor),
    used: rounded(used * factor),
    approving: rounded(cost(askedLeave(state, person)) * factor),
    remain: rounded((granted + carriedOver - used) * factor),
  };
}

export const unitCode = (unit: 'D' | 'H') => (unit === 'D' ? '0' : '1');

function balances({ state, person }: SignedInCall) {
  return (state.scenario.empty ? [] : leaveTypes).flatMap((type) => {
    const balance = balanceOf(state, person, type);
    return balance ? [{ type, ...balance }] : [];
  });
}

/** The balances as home, the balance screen and the forms get them. */
export function creditRecords(call: SignedInCall) {
  const year = call.at.getFullYear();
  return balances(call).map(({ type, total, carriedOver, used, approving, remain }) => {
    const name = type.name[call.language];
    const common = { creaditName: name, creaditUnit: unitCode(type.unit), creaditRemain: remain };
    const grant = {
      ...common,
      creaditUsed: used,
      creaditTotal: total - carriedOver,
      LASTYEARREMAINDAYS: carriedOver,
      effectiveYear: type.unit === 'D' ? String(year) : '0',
      effectiveDate: `${year}-01-01`,
      expDate: `${year}-12-31`,
    };
    return {
      ...common,
      creaditId: type.id,
      CodeName: name,
      creaditTotal: total,
      creaditApproving: approving,
      creaditBranch: [grant],
    };
  });
}

/** The shape of Vornel's older service. */
export const plainBalances = (call: SignedInCall) =>
  balances(call).map(({ type, total, remain }) => ({
    LeaveName: type.name[call.language],
    RemainHours: remain,
    TotalHours: total,
    LeaveModeUnit: unitCode(type.unit),
  }));
