/*
 * Talks to the back end for the older travel form: it reads the offer, asks for the duration of a
 * period, and hands in the trip. Replies are turned into the types of legacyTrip here, with a
 * fallback for each value that may be missing. The Duration from getDuration goes back into
 * submitLegacyTrip, so the period handed in is the settled one and not the one typed.
 */
import { getNewWorkflowParams } from '@/core/common';
import { FormConsts } from '@/core/forms/FormConsts';
import { handIn } from '@/core/handIn';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Outcome, outcomeOf } from '@/core/outcome';
import { type Fields, fieldsOf, readList } from '@/core/read';
import { session } from '@/core/session';
import { amountOf } from '../expenses/amounts';
import { readExpenseChoices } from '../expenses/lines';
import { readProjects } from '../projects/projectCodes';
import { readRowSettings, shownRows } from '../rowSettings';
import { type Duration, type LegacyOffer, type LegacyTrip, type LegacyType, totalHourOf } from './legacyTrip';
import { Mode, periodProblem, withChange } from './period';

/**
 * The order counts: it becomes the order of a type's modes, and the first of them is the one
 * preselected. With just FirstHalfAvailable and FlexibleTimeAvailable set, modes is [1, 3] and the
 * form starts with 1.
 */
const modeFlags = [
  ['FullDayAvailable', Mode.fullDay],
  ['FirstHalfAvailable', Mode.firstHalf],
  ['SecondHalfAvailable', Mode.secondHalf],
  ['FlexibleTimeAvailable', Mode.flexible],
] as const;

/**
 * Sent with the request for the offer and again with the trip, so that both follow the same
 * settings. Each is false where the company has no verSeven.
 */
function accrualFlags() {
  const { isUsedAccrual = false, isUseNewCalculate = false } = session.companyResponseData?.verSeven ?? {};
  return { isUsedAccrual, isUseNewCalculate };
}

/**
 * Without the attachment flag proofAbove is undefined and no photo is asked for. With the flag but
 * no OVERDRAWN it becomes 0, the strictest case, where every trip needs one.
 */
const readType = (row: Fields): LegacyType => ({
  id: row.text('LeaveId'),
  label: row.text('LeaveType'),
  description: row.text('LeaveDescription'),
  unit: row.text('LeaveModeUnit'),
  modes: modeFlags.filter(([flag]) => row.flag(flag)).map(([, mode]) => mode),
  proofAbove: row.flag('IsNeedAttchment') ? (row.number('OVERDRAWN') ?? 0) : undefined,
});

export async function getLegacyOffer(tag: string): Promise<LegacyOffer> {
  const query = {
    sessionId: session.loginResponseData?.SessionId,
    ...accrualFlags(),
    isNeedShowLeaveDescription: false,
  };
  // The reply is a list whose first row holds everything: choices, types, projects and row
  // settings.
  const reply = fieldsOf(readList(await get(UrlCatalog.getOnbusinessType(query), tag))[0]);
  return {
    ...readExpenseChoices(reply),
    types: reply.rows('TravelType', readType),
    projects: readProjects(reply),
    rows: shownRows(readRowSettings(reply)),
  };
}

/** Undefined while there is nothing to ask. */
export const durationQueryOf = ({ type, period }: LegacyTrip) =>
  periodProblem(period) ? undefined : { leaveId: type.id, LeaveUnit: type.unit, ...period };

/**
 * Derived from durationQueryOf, so a field added to Period reaches the request without a change
 * here.
 */
type DurationQuery = NonNullable<ReturnType<typeof durationQueryOf>>;

/**
 * The mode is taken out because the back end knows it as leaveMode. For whole days the times
 * spread in later replace those of the period, so the query spans 00:00 to 23:59:59 whatever was
 * stored.
 */
export async function getDuration({ mode, ...asked }: DurationQuery, tag: string): Promise<Duration> {
  const query = {
    ...asked,
    ...(mode === Mode.fullDay && { startTime: '00:00', endTime: '23:59:59' }),
    leaveMode: mode,
    hours: 0,
    isFixedPeriod: 0,
    FixedDurationCount: 0,
  };
  const reply = fieldsOf(await get(UrlCatalog.getOnbusinessDuration(query), tag));
  // A missing hour counts as 0, which checksWith refuses on sending. A missing hours takes the
  // value of hour: a reply with just hour 2 gives 2 for both, and the form shows a single figure.
  const hour = reply.number('hour') ?? 0;
  // Empty dates and times in the reply fall back to those of the query. The empty change passed to
  // withChange applies its rules to the result, so half a day still ends on the day it starts.
  return {
    hour,
    hours: reply.number('hours') ?? hour,
    period: withChange(
      {
        mode,
        startDate: reply.day('startDate') || query.startDate,
        startTime: reply.text('startTime') || query.startTime,
        endDate: reply.day('endDate') || query.endDate,
        endTime: reply.text('endTime') || query.endTime,
      },
      {},
    ),
  };
}

/**
 * Turns amounts as typed into amounts to send. Where amountOf gives nothing, an expense goes out
 * as "0.00" and an advance as 0.
 */
const moneyOf = ({ lines, advances }: LegacyTrip) => ({
  TravelDetailList: lines.map((line) => ({
    CostCategoryId: line.category?.id,
    CostCategory: line.category?.label,
    StartDate: line.startDate,
    EndDate: line.endDate,
    Agenda: line.agenda,
    CostAmount: amountOf(line.amount) ?? '0.00',
    CurrenyId: line.currency?.id ?? '',
    Currency: line.currency?.label ?? '',
    FlightNumber: line.flightNumber || undefined,
  })),
  TravelAdvanceList: advances.map(({ currency, amount }) => ({
    advanceTotalAmount: amountOf(amount) ?? 0,
    Currency: currency.label,
    advanceCurrenyId: currency.id,
  })),
});

/**
 * Expects a trip that has passed its checks, as nothing is checked again here.
 */
export async function submitLegacyTrip(trip: LegacyTrip, duration: Duration): Promise<Outcome> {
  const { type } = trip;
  const { rows } = trip.offer;
  const { period } = duration;
  // Rows the company doesn't show leave their keys out altogether, since spreading undefined adds
  // nothing. The cost centre is the exception and goes out as an empty string. The ids of the
  // files are awaited while the body is built, so the request starts after they are there.
  const body = {
    SessionId: session.loginResponseData?.SessionId,
    LeaveType: type.label,
    LeaveId: type.id,
    LeaveMode: period.mode,
    StartDate: period.startDate,
    EndDate: period.endDate,
    StartTime: period.startTime,
    EndTime: period.endTime,
    LeaveUnit: type.unit,
    TotalHour: totalHourOf(type, duration),
    TotalHours: duration.hours,
    Remark: trip.remark.trim(),
    ...accrualFlags(),
    // These trips run on the workflow of leave.
    IsUseNewWorkflow: getNewWorkflowParams(FormConsts.FORMTYPE_PROCESSLEAVEFORM),
    IsNewAttachment: true,
    AttachmentList: await trip.files.ids(),
    costBelong: trip.costBelong?.id ?? '',
    ...(rows.officeLocation && { Destination: trip.destination.trim() }),
    ...(rows.specificMatters && { TripDescription: trip.itinerary.trim() }),
    ...(rows.projectCodeId && { CustId: trip.project?.id }),
    ...(rows.expensesDetail && moneyOf(trip)),
  };
  return outcomeOf(await handIn(UrlCatalog.submitOnbusinessRequest(), body));
}
