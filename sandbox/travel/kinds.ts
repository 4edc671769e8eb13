/*
 * Defines what a filed trip holds and how it is shown, for the newer and the older form. The
 * submitting code files an object of the matching shape under `trip` or `olderTrip`, and the
 * `fields` and `detail` functions turn it into a reply. Texts stay bilingual in the data and are
 * picked by the caller's language only when they are read. Money likewise stays in cents until it
 * is written out. Each kind also brings sample trips as its seeds.
 */
import type { Person } from '../data/people';
import type { Text } from '../data/text';
import { sample as samples } from '../files';
import { defineKind, inEveryState } from '../forms/kind';
import { unitNameOf } from '../forms/replies';
import type { SignedInCall } from '../wire/endpoint';
import {
  costCategories,
  costOwners,
  currencies,
  type Named,
  type OlderType,
  olderRows,
  olderTypes,
  projects,
  showsRow,
  tripTypes,
} from './offer';

export interface Money {
  /**
   * Hundredths of the currency's unit, for yen as well.
   */
  cents: number;
  /**
   * Has to be the very object from `currencies`: totalsOf compares by identity, so a copy with the
   * same id would drop out of the totals.
   */
  currency: Named;
}

export interface Expense extends Money {
  category: Named;
  startDate: string;
  endDate: string;
  agenda: Text;
  flightNumber?: string;
}

export interface AnyTrip {
  type: Named;
  /** "YYYY-MM-DD HH:mm". */
  from: string;
  to: string;
  /** In the type's unit. */
  duration: number;
  destination: Text;
  project?: Named;
  itinerary: Text;
  expenses: Expense[];
  advances: Money[];
}

export interface Trip extends AnyTrip {
  reason: Text;
  ownValues: { name: Text; value: Text }[];
}

export interface OlderTrip extends AnyTrip {
  type: OlderType;
  /**
   * From 0 to 3; on submission only a mode listed in the type's `modes` gets through.
   */
  mode: number;
  remark: Text;
  /**
   * Missing where the tenant does not show the costBelong row.
   */
  costOwner?: Named;
}

/**
 * Goes by position in `currencies`, so reordering that list changes the money of the samples.
 */
const [cny, usd] = currencies as [Named, Named];

function sample(date: string) {
  const day = { startDate: date, endDate: date };
  return {
    from: `${date} 09:00`,
    to: `${date} 18:00`,
    destination: { en: 'Hangzhou', zh: '杭州' },
    project: projects[0],
    itinerary: { en: 'Tasting of the spring teas.', zh: '品鉴春茶。' },
    expenses: [
      {
        ...day,
        category: costCategories[0]!,
        agenda: { en: 'Return ticket', zh: '往返车票' },
        cents: 123_450,
        currency: cny,
      },
      {
        ...day,
        category: costCategories[3]!,
        agenda: { en: 'Samples', zh: '样品' },
        cents: 4000,
        currency: usd,
      },
    ],
    advances: [{ cents: 100_000, currency: cny }],
  };
}

/**
 * The duration is written by hand, not measured against a roster, so it has to be changed together
 * with the times in `sample`.
 */
const sampleTrip = (date: string): Trip => ({
  ...sample(date),
  type: tripTypes[0]!,
  duration: 8,
  reason: { en: 'Supplier visit', zh: '拜访供应商' },
  ownValues: [{ name: { en: 'Travelling by', zh: '交通工具' }, value: { en: 'Train', zh: '火车' } }],
});

/**
 * The first older type is counted in days, so 1 stands here for the same 09:00 to 18:00 that the
 * newer sample gives as 8 hours.
 */
const sampleOlderTrip = (date: string): OlderTrip => ({
  ...sample(date),
  type: olderTypes[0]!,
  duration: 1,
  mode: 0,
  remark: { en: 'West Lake Tea Growers', zh: '西湖茶业合作社' },
  costOwner: costOwners[1],
});

/**
 * Two decimals and no thousands separator: 123_450 cents become "1234.50".
 */
const amountOf = ({ cents }: Money) => (cents / 100).toFixed(2);

/**
 * One sum for each currency in use, in the order of `currencies` and not of the expenses. Nothing
 * is converted: the sample's 123_450 in CNY and 4000 in USD stay two totals. A currency without
 * expenses is left out, so a trip without expenses gives an empty list.
 */
function totalsOf(expenses: Money[]): Money[] {
  return currencies.flatMap((currency) => {
    const own = expenses.filter((expense) => expense.currency === currency);
    return own.length > 0 ? [{ currency, cents: own.reduce((sum, { cents }) => sum + cents, 0) }] : [];
  });
}

/**
 * Cuts the times by position: the first ten characters are the date, and what follows the space is
 * the time. Another format for `from` and `to` would have to be followed here.
 */
const tripFields = (trip: AnyTrip, { language }: SignedInCall) => ({
  StartDate: trip.from.slice(0, 10),
  StartTime: trip.from.slice(11),
  EndDate: trip.to.slice(0, 10),
  EndTime: trip.to.slice(11),
  Destination: trip.destination[language],
});

export const trip = defineKind<Trip>({
  type: 'PROCESSBUSINESSTRAVELFORM',
  name: { en: 'Business trip', zh: '出差' },
  prefix: 'BT',
  record: 'list',
  fields: ({ data }, call) => ({
    ...tripFields(data, call),
    TravelName: data.type.name[call.language],
    Duration: data.duration,
    Customer: data.project?.name[call.language] ?? '',
    Reason: data.reason[call.language],
    ReasonDetail: data.itinerary[call.language],
  }),
  // Own values carry their caption with them, so a filed form is shown without looking anything up
  // in `ownFields`.
  detail: ({ data }, { language }) => ({
    ConfigurateDetial: data.ownValues.map(({ name, value }) => ({
      FieldName: name[language],
      FieldValue: value[language],
    })),
    Moneys: data.expenses.map((expense) => ({
      type: expense.category.name[language],
      StartDate: expense.startDate,
      EndDate: expense.endDate,
      DetailReason: expense.agenda[language],
      AmountMoney: amountOf(expense),
      MoneyType: expense.currency.name[language],
    })),
    TravelAdvanceList: data.advances.map((advance) => ({
      AdvanceTotalAmount: amountOf(advance),
      AdvanceCurrency: advance.currency.name[language],
    })),
  }),
  // `nth` moves each sample to another day, counted from 50. The extra form at the second level
  // gets no receipt.
  seeds: ({ day }) => [
    ...inEveryState((nth) => sampleTrip(day(50 + nth)), [samples.receipt]),
    { stage: 'secondLevel', daysAgo: 2, data: sampleTrip(day(56)) },
  ],
});

/** `TravelDetailData`, for an empty form and for a filed one. */
export function rowSettings(call: SignedInCall, person: Person, costOwner?: Named) {
  const { language } = call;
  // Only rows whose value is known beforehand stand here; the others are sent with an empty Value.
  // An empty form has no cost owner yet, so costBelong is empty there too, while a filed form
  // gives the owner's id, not the name.
  const values: Record<string, string | undefined> = {
    job: person.position[language],
    cellphone: person.phone,
    department: unitNameOf(person, call),
    costBelong: costOwner?.id,
  };
  // Hidden rows are sent as well, with IsShow false, so the list has the same length and order for
  // every tenant. Only costBelong brings its choices along.
  return olderRows.map(({ id, name }) => ({
    Key: id,
    IsShow: showsRow(person.tenant, id),
    Field: name[language],
    Value: values[id] ?? '',
    ...(id === 'costBelong' && {
      Belongs: costOwners.map((owner) => ({ id: owner.id, label: owner.name[language] })),
    }),
  }));
}

/** Runs on the pattern of leave. */
export const olderTrip = defineKind<OlderTrip>({
  type: 'processTravelForm',
  name: { en: 'Official travel', zh: '公出' },
  prefix: 'TR',
  record: 'history',
  // The rows are filled from the applicant, not from the caller: an approver sees the traveller's
  // job and phone, but in the approver's own language.
  fields: ({ data, applicant }, call) => ({
    ...tripFields(data, call),
    LeaveName: data.type.name[call.language],
    LeaveUnit: data.type.isInDays ? 'D' : 'H',
    LeaveHours: data.duration,
    ReasonDetail: data.remark[call.language],
    TravelDetailData: rowSettings(call, applicant, data.costOwner),
  }),
  detail({ data }, { language }) {
    // Expense totals and advances share one shape, so both lists go through this function.
    const total = (money: Money) => ({
      AdvanceTotalAmount: amountOf(money),
      Currency: money.currency.name[language],
    });
    // The mode is worth showing only if there was a choice: an errand allows just [3] and hides
    // it, an official trip allows four modes and shows it.
    return {
      LeaveMode: String(data.mode),
      IsShowLeaveMode: data.type.modes.length > 1,
      CustName: data.project?.name[language] ?? '',
      TripDescription: data.itinerary[language],
      TravelSumList: totalsOf(data.expenses).map(total),
      TravelAdvanceList: data.advances.map(total),
      TravelDetailList: data.expenses.map((expense) => ({
        CostCategory: expense.category.name[language],
        StartDate: expense.startDate,
        EndDate: expense.endDate,
        Agenda: expense.agenda[language],
        FlightNumber: expense.flightNumber,
        CostAmount: amountOf(expense),
        Currency: expense.currency.name[language],
      })),
    };
  },
  seeds: ({ day }) => inEveryState((nth) => sampleOlderTrip(day(57 + nth))),
});
