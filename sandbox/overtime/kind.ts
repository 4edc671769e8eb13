/*
 * Defines overtime as a kind of form: the data that it stores, the fields and details that it
 * shows, its seeded samples and its entries in the roster. Hours are stored with each item, not
 * worked out on reading, so an approver's change has to go through amendOvertime. The monthly
 * totals are read from the stored items and serve the details here as well as the preset and the
 * submission. Loading the module also registers the roster entries.
 */
import type { Person } from '../data/people';
import type { Text } from '../data/text';
import { daysBetween } from '../data/times';
import { itemsOf } from '../forms/book';
import type { Item } from '../forms/form';
import { type Cast, defineKind, inEveryState } from '../forms/kind';
import { showInRoster } from '../schedule/roster';
import type { State } from '../state';
import type { Fields, SignedInCall } from '../wire/endpoint';
import { filledFields } from './customFields';
import { type Meals, mealTypesWithin, noMeals, overtimeHours, type Stretch } from './hours';
import {
  BREAK_UNIT,
  costDepartments,
  FIXED_MEAL,
  hasFixedMeal,
  type Named,
  OVERTIME,
  overtimeTypes,
  policyOf,
  reasons,
  SAFE_LIMIT,
} from './rules';

declare module '../scenarios' {
  interface Scenario {
    /** The batch of overtime has so many child forms. */
    overtimeBatch?: number;
  }
}

export interface Overtime extends Stretch, Meals {
  type: Named;
  /** The day it counts for; it may begin a day before or after. */
  date: string;
  /**
   * Derived from the stretch and the meals when the form is filed or amended. Code that changes
   * either must work it out again, or the totals and the roster show stale hours.
   */
  hours: number;
  isCompTime: boolean;
  reason?: Text;
  remark: Text;
  department?: Named;
  custom?: Record<string, string>;
}

/** An approver's changes. The hours follow them. */
export function amendOvertime(item: Item, changes: Partial<Meals & Pick<Overtime, 'isCompTime'>>): void {
  // Changes lie over the stored data, so what the approver leaves out stays as it was. The merged
  // object serves overtimeHours as both stretch and meals. If that refuses, it throws before the
  // assignment and the item keeps its old data.
  const data = { ...(item.data as Overtime), ...changes };
  item.data = { ...data, hours: overtimeHours(data, data) };
}

/**
 * The month is that of the counted date, not of the start: overtime for 2030-05-01 that begins on
 * 2030-04-30 at 22:00 belongs to May.
 */
export function hoursInMonth(state: State, person: Person, date: string) {
  const inMonth = itemsOf(state, overtime, person).filter(({ data }) =>
    data.date.startsWith(date.slice(0, 7)),
  );
  // Sums whole hundredths and divides once at the end, so that fractions such as 0.1 and 0.2 add
  // up to exactly 0.3. Items in any other status count for nothing.
  const total = (status: string) =>
    inMonth.reduce((sum, item) => sum + (item.status === status ? Math.round(item.data.hours * 100) : 0), 0) /
    100;
  return { approved: total('COMPLETED'), applying: total('ACTIVE') };
}

function subInfo(data: Overtime, { tenant, language }: SignedInCall): Fields {
  const { meals } = policyOf(tenant);
  // Whole half-hours are given in hours, other lengths in minutes, and MealUnit says which: 90
  // becomes 1.5 with unit 1, 45 stays 45 with unit 0.
  const inHours = data.mealMinutes % 30 === 0;
  return {
    CompTimeIsVisable: true,
    IsAllowedToModifyCompTime: true,
    IsCompTime: Number(data.isCompTime),
    IsDeductDine: Number(data.deductsMeal),
    IsAllowedToModifyReduceMealTime: meals === 'fixed',
    toDinner: meals === 'fixed' || meals === 'locked' ? FIXED_MEAL : null,
    MealHoursIsVisable: meals === 'typed',
    MealHours: inHours ? data.mealMinutes / 60 : data.mealMinutes,
    MealUnit: inHours ? '1' : '0',
    MealTypeVisible: meals === 'listed',
    IsAllowedToModifyMealType: true,
    MealTypeList: mealTypesWithin(data).map(({ id, name, span }) => ({
      Id: id,
      MealName: name[language],
      MealTimeFrom: span[0],
      MealTimeTo: span[1],
      IsChecked: data.mealIds.includes(id),
    })),
    CustomMealVisable: meals === 'listed',
    CustomMealEnable: meals === 'listed',
    MealTimeLimit: BREAK_UNIT,
    MealPartlist: data.breaks.map(([startTime, endTime]) => ({ startTime, endTime })),
  };
}

function detail({ data, applicant }: Item<Overtime>, call: SignedInCall): Fields {
  const { language, state, tenant } = call;
  const policy = policyOf(tenant);
  // An item that is still active or completed is itself part of these totals, so its hours are not
  // added again when the sum is compared with the limit below.
  const { approved, applying } = hoursInMonth(state, applicant, data.date);
  const payRate = { en: 'Pay rate', zh: '计薪倍率' }[language];
  // ActualOverTimeDate is the number of days from the counted date to the start, such as -1 for
  // overtime that begins the day before. Filled custom fields are spread in by name, so the keys
  // after them win if names clash.
  return {
    ShowStartDate: policy.hasExtras,
    ActualOverTimeDate: String(daysBetween(data.date, data.from.slice(0, 10))),
    ShowDeineFixed: hasFixedMeal(policy),
    DineMealEnable: policy.meals === 'fixed',
    IsDineFixed: data.deductsMeal,
    ShowFormDetail: 1,
    costDepartmentLabel: data.department?.name[language] ?? '',
    ...filledFields(data.custom ?? {}, language),
    ConfigurateDetial:
      policy.hasExtras && !data.isCompTime ? [{ FieldName: payRate, FieldValue: '150%' }] : [],
    AppliedOTHours: approved,
    OTConvertedHourShow: Number(approved + applying > SAFE_LIMIT),
    OTSubInfo: subInfo(data, call),
  };
}

function sample({ tenant, day }: Cast, offset: number, nth: number): Overtime {
  const date = day(offset);
  const { meals, hasExtras } = policyOf(tenant);
  // Each policy takes 30 minutes off these 180, whether by a fixed meal, the listed dinner or
  // typed minutes, so a sample has (180 - 30) / 60 = 2.5 hours under all of them.
  const stretch = { from: `${date} 18:00`, to: `${date} 21:00` };
  const taken: Meals = {
    ...noMeals,
    deductsMeal: meals === 'fixed' || meals === 'locked',
    mealIds: meals === 'listed' ? ['3'] : [],
    mealMinutes: meals === 'typed' ? 30 : 0,
  };
  return {
    type: overtimeTypes[nth % overtimeTypes.length]!,
    date,
    ...stretch,
    ...taken,
    hours: overtimeHours(stretch, taken),
    isCompTime: nth % overtimeTypes.length === 1,
    reason: reasons[0]!.name,
    remark: { en: 'Counted the cold store after closing.', zh: '闭店后清点冷库。' },
    ...(hasExtras && {
      department: costDepartments[0],
      custom: { area: 'store', station: 'cold', rest: 'true' },
    }),
  };
}

export const overtime = defineKind<Overtime>({
  type: OVERTIME,
  name: { en: 'Overtime', zh: '加班' },
  prefix: 'OT',
  record: 'history',
  fields: ({ data }, { language }) => ({
    OverTimeType: data.type.id,
    OverTimeName: data.type.name[language],
    OverTimeDate: data.date,
    SchduleDate: data.date,
    ActualStartDate: data.from.slice(0, 10),
    StartTime: data.from.slice(11),
    ActualEndDate: data.to.slice(0, 10),
    EndTime: data.to.slice(11),
    TotalHours: data.hours,
    Hours: data.hours,
    Reason: data.reason?.[language] ?? '',
    ReasonDetail: data.remark[language],
  }),
  detail,
  seeds: (cast) => {
    // The single samples in named stages are filed a day after their overtime: two days ago for
    // day -3, seven days ago for day -8. In the batch the first four children name no applicant
    // and the rest belong to the colleague, so the default of 6 gives the colleague two.
    const { colleague, manager, director, state } = cast;
    return [
      ...inEveryState((nth) => sample(cast, -2 - nth * 5, nth)),
      { stage: 'secondLevel', daysAgo: 2, data: sample(cast, -3, 0) },
      { stage: 'transferred', daysAgo: 3, data: sample(cast, -4, 1) },
      { stage: 'delegated', daysAgo: 4, data: sample(cast, -5, 0) },
      { stage: 'approved', daysAgo: 7, data: sample(cast, -8, 0), levels: [[manager, director]] },
      {
        stage: 'waiting',
        daysAgo: 5,
        children: Array.from({ length: state.scenario.overtimeBatch ?? 6 }, (_, nth) => ({
          data: sample(cast, -28 - nth, 0),
          applicant: nth > 3 ? colleague : undefined,
        })),
      },
    ];
  },
});

// Runs when the module loads. Only completed overtime is shown, so a form that is still being
// decided leaves the roster as it is, and an unknown person gets an empty list.
showInRoster((state, { personId }) => {
  const person = state.people.find((one) => one.personId === personId);
  return (person ? itemsOf(state, overtime, person) : [])
    .filter(({ status }) => status === 'COMPLETED')
    .map(({ data: { type, from, to, hours } }) => ({ type: 'D', name: type.name, from, to, hours }));
});
