import { clampDay, type DayRange } from '@/core/dates/days';
import type { ShiftTimes } from '../common/shiftTimes';
import '../texts';

export interface Person {
  personId: string;
  empName: string;
  empId: string;
  entryDate: string;
  /** Empty while employed. */
  dimissionDate: string;
  /** "N" belongs to the unit and is away in the periods; "Y" comes from another unit for them. */
  isSupport: string;
  supportInfo: DayRange[];
}

export interface Cell extends ShiftTimes {
  personId: string;
  shiftDate: string;
  /** Empty on a day without a shift. */
  shiftName: string;
  timeClassId: string;
  hours?: number;
  isLocked: boolean;
  locker: string;
  /** "0" open, "1" locked, "2" closed. */
  dateCondition: string;
  unableTimes: { startTime: string; endTime: string }[];
}

export interface RuleContext {
  ownPersonId: string;
  /** The day of leaving itself can no longer be scheduled. */
  closesOnLeaving: boolean;
}

export interface CellRule {
  look: 'shift' | 'otherUnit' | 'notEmployed' | 'closed';
  isOpen: boolean;
  /** The text that tells why it isn't. */
  warningKey?: string;
}

const dayStates: Record<string, string | undefined> = {
  1: 'mobile.module.schedule.locked',
  2: 'mobile.module.schedule.close',
};

function employmentWarning({ entryDate, dimissionDate }: Person, date: string, context: RuleContext) {
  if (date < entryDate) return 'mobile.module.schedule.entryno';
  const hasLeft = dimissionDate && (context.closesOnLeaving ? date >= dimissionDate : date > dimissionDate);
  return hasLeft ? 'mobile.module.schedule.ternimation' : undefined;
}

function accessWarning({ isSupport }: Person, cell: Cell, isInSupport: boolean, context: RuleContext) {
  if (cell.isLocked) return cell.locker === context.ownPersonId ? undefined : 'mobile.module.schedule.lock';
  if (isSupport === 'N' && isInSupport) return 'mobile.module.schedule.support';
  return isSupport === 'Y' && !isInSupport ? 'mobile.consts.basicSchedule.notThisDepartment' : undefined;
}

/** Decides how a cell looks, what a press does, and whether "select all" takes it. */
export function ruleOf(person: Person, cell: Cell, context: RuleContext): CellRule {
  const date = cell.shiftDate;
  const isInSupport = person.supportInfo.some((period) => clampDay(date, period) === date);
  const outside = employmentWarning(person, date, context);
  const warningKey = outside ?? accessWarning(person, cell, isInSupport, context);
  const access = { isOpen: !warningKey, warningKey };
  const isLent = person.isSupport === 'N' && person.supportInfo.length > 0;

  if (isLent && isInSupport) return { look: 'otherUnit', ...access };
  if (cell.dateCondition !== '0') {
    if (!isLent) return { look: 'closed', isOpen: false, warningKey: dayStates[cell.dateCondition] };
    const dayState = dayStates[cell.dateCondition];
    if (dayState) return { look: 'shift', isOpen: false, warningKey: warningKey ?? dayState };
  }
  return { look: outside && !isLent ? 'notEmployed' : 'shift', ...access };
}

/** What the toolbar offers for a selection. */
export function actionsFor(selection: readonly Cell[]) {
  const count = selection.length;
  const shifts = selection.filter((cell) => cell.shiftName).length;
  return {
    set: count > 0,
    time: count === 1 && shifts === 1,
    swap: count === 2 && shifts === 2,
    delete: shifts > 0,
  };
}
