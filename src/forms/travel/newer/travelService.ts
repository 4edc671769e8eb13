/*
 * Carries the newer travel form's requests: it reads the offer, the configured fields, the start
 * of the shift and the valid hours, and sends the finished trip. Replies are turned into the
 * form's own types here, so the form doesn't meet the wire names. The query for the hours and the
 * final body both take the period from periodOf, which keeps the two alike. submitTrip checks
 * nothing itself and relies on the checks having passed.
 */
import { getNowFormatDate } from '@/core/dates';
import { toFixed } from '@/core/decimal';
import { handIn } from '@/core/handIn';
import type { Call } from '@/core/latest';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Outcome, outcomeOf } from '@/core/outcome';
import { fieldsOf, readDecimal, readRows, readTime } from '@/core/read';
import { session } from '@/core/session';
import { systemParameter } from '@/forms/common/kinds/formFields';
import { knownRecord } from '@/login';
import { amountOf } from '../expenses/amounts';
import { readExpenseChoices, totalsOf } from '../expenses/lines';
import { readProjects } from '../projects/projectCodes';
import { fieldsBody, readConfiguredFields } from './configuredFields';
import { dayOf, orderProblem, type TravelOffer, type Trip } from './trip';

export async function getTravelOffer({ tag, isFresh }: Call): Promise<TravelOffer> {
  // Awaited first because systemParameter, further down, is read without waiting.
  await knownRecord('parameters', isFresh);
  const reply = fieldsOf(await get(UrlCatalog.getEmployeeBusinessTravelInitializedInfo(), tag));
  // An empty list of projects also lifts the check that asks for one, so any parameter value other
  // than "Y" both hides the projects and makes them optional.
  return {
    ...readExpenseChoices(reply),
    types: reply.rows('travelType', (row) => ({
      id: row.text('TravelId', 'Id'),
      label: row.text('TravelName'),
      description: row.text('TravelDescription'),
    })),
    projects: systemParameter('CustomerIsVisible') === 'Y' ? readProjects(reply) : [],
    hasExpenses: reply.flag('showApplyForm'),
  };
}

export const getConfiguredFields = async (tag: string) =>
  readConfiguredFields(await get(UrlCatalog.getBusinessTravelConfigurationInfo(), tag));

/** When today's shift begins, "YYYY-MM-DD HH:mm"; undefined without one. */
export async function fetchShiftTime(tag: string): Promise<string | undefined> {
  const timeInfo = getNowFormatDate();
  const reply = await get(UrlCatalog.getShiftAndShiftTime({ timeInfo }), tag);
  const [times] = readRows(reply, (day) => day.text('UserWorkingTime'));
  // Of "09:00-18:00" only the part before the dash is read. A start that readTime can't make out
  // becomes 00:00, while an empty or absent working time gives undefined and leaves the form's own
  // start in place.
  return times ? `${timeInfo} ${readTime(times.split('-')[0]!.trim()) || '00:00'}` : undefined;
}

/**
 * "2026-03-02 09:00" becomes "2026-03-02" and "09:00": the day is the first ten characters, and
 * the time begins after the blank at index 10.
 */
const periodOf = ({ start, end }: Trip) => ({
  startDate: dayOf(start),
  startTime: start.slice(11),
  endDate: dayOf(end),
  endTime: end.slice(11),
});

/** Undefined while there is nothing to ask. */
export const hoursQueryOf = (trip: Trip) =>
  trip.type && trip.end && !orderProblem(trip) ? { travelId: trip.type.id, ...periodOf(trip) } : undefined;

/**
 * A reply that holds no number becomes "0.00", which the form's send refuses.
 */
export async function getValidHours(query: ReturnType<typeof hoursQueryOf>, tag: string): Promise<string> {
  return toFixed(readDecimal(await get(UrlCatalog.getEmployeeValidTravelHours(query), tag)) ?? 0, 2);
}

export async function submitTrip(trip: Trip, totalHours: string): Promise<Outcome> {
  const { fields = [], lines } = trip;
  // The trip's attachments are set to upload at submit, and the body needs their ids, so this has
  // to finish first.
  const attachmentList = await trip.files.ids();
  // A line without a readable amount is sent with a cost of 0. Advances go out by currency and not
  // by line, so 30 and 20 in one currency become a single "50.00". The lists of fields and
  // attachments are left out altogether when they are empty.
  const body = {
    sessionId: session.loginResponseData?.SessionId,
    id: trip.type?.id,
    name: trip.type?.label,
    custId: trip.project?.id ?? '',
    destination: trip.destination,
    purpose: trip.reason,
    tripDescription: trip.itinerary,
    ...periodOf(trip),
    totalHours,
    travelDetailList: lines.map((line) => ({
      costCategoryId: line.category?.id,
      costCategory: line.category?.label,
      startDate: line.startDate,
      endDate: line.endDate,
      agenda: line.agenda,
      costAmount: amountOf(line.amount) ?? 0,
      currenyId: line.currency?.id ?? '',
      currency: line.currency?.label ?? '',
    })),
    travelAdvanceList: totalsOf(lines, 'advance').map(({ currency, amount }) => ({
      advanceCurrenyId: currency.id,
      advanceTotalAmount: amount,
    })),
    ...(fields.length > 0 && { configurateInfoList: fieldsBody(fields) }),
    ...(attachmentList.length > 0 && { attachmentList }),
  };
  return outcomeOf(await handIn(UrlCatalog.submitEmployeeBusinessTravelFormRequest(), body));
}
