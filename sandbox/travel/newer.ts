/*
 * Answers the requests of the newer trip form, from its choices to its submission. The hours told
 * beforehand and the hours checked on submission both come from `hoursOf`, so a client that sends
 * back what it was told passes as long as the roster stays the same. Submission reads and checks
 * the whole body before it calls `file`, so a refused form is not filed.
 */
import { filesFrom } from '../files';
import { file } from '../forms/book';
import { superiorOf } from '../forms/newForm';
import { usesTaskLevels } from '../forms/settings';
import { datesOf } from '../schedule/dates';
import { hoursBetween, hoursOn, shiftOn } from '../schedule/roster';
import { timesOf } from '../schedule/shifts';
import { type Fields, fields, refuse, type SignedInCall } from '../wire/endpoint';
import {
  advancesIn,
  asTyped,
  choiceLists,
  expensesIn,
  listIn,
  matching,
  oneOf,
  type Period,
  periodIn,
  requiredText,
  wrong,
} from './bodies';
import { trip } from './kinds';
import { ownFields, projects, type TripType, tripTypes } from './offer';

export function initialInfo(call: SignedInCall) {
  const { customers, categories, currencies } = choiceLists(call);
  // The empty scenario takes away the travel types here; the other lists are passed on as
  // `choiceLists` gives them.
  return {
    travelType: (call.state.scenario.empty ? [] : tripTypes).map(({ id, name, description }) => ({
      TravelId: id,
      TravelName: name[call.language],
      TravelDescription: description?.[call.language],
    })),
    customerList: customers,
    costCategory: categories,
    currency: currencies,
    showApplyForm: call.tenant.code !== 'sandbox0',
  };
}

/**
 * A field without options gets an empty object as its list. For the vehicle, in English, the list
 * maps 10 to Train, 20 to Plane and 30 to Car.
 */
export const configuration = ({ language }: SignedInCall) =>
  ownFields.map(({ id, name, type, isRequired, options = [] }) => ({
    FieldId: id,
    FieldName: name[language],
    FieldType: type,
    FieldLength: '20',
    QaIsMustin: isRequired ? '1' : '0',
    QASValuelist: Object.fromEntries(options.map((option) => [option.id, option.name[language]])),
  }));

export function shiftOfDay({ state, person, query }: SignedInCall) {
  const shift = shiftOn(state, person, matching(query, 'timeInfo', /^\d{4}-\d\d-\d\d$/));
  const { startTime, endTime } = timesOf(shift);
  // Three cases: no shift gives an empty list, a shift without spans gives one entry with an empty
  // time, and any other shift gives its start and end joined by a hyphen.
  return shift ? [{ UserWorkingTime: shift.spans.length > 0 ? `${startTime}-${endTime}` : '' }] : [];
}

/**
 * Takes the rostered hours within the period and, for a type that counts days off, adds a full 8
 * for each date without rostered hours, whatever the times of day. A trip over two working days of
 * 8 hours and two days off comes to 16 + 16 = 32 abroad, but to 16 at home.
 */
function hoursOf({ state, person }: SignedInCall, type: TripType, { from, to }: Period): number {
  const daysOff = datesOf(from.slice(0, 10), to.slice(0, 10)).filter(
    (date) => hoursOn(state, person, date) === 0,
  );
  return hoursBetween(state, person, from, to) + (type.countsDaysOff ? daysOff.length * 8 : 0);
}

export const validHours = (call: SignedInCall) =>
  hoursOf(call, oneOf(tripTypes, call.query, 'travelId'), periodIn(call.query));

/**
 * Keyed by the `type` of an own field. Each pattern also accepts an empty text, because whether a
 * value is required is decided later, in `ownValuesIn`.
 */
const patterns: Record<string, RegExp | undefined> = {
  '0': /^\d*$/,
  '1': /^(-?[\d.]+)?$/,
  '3': /^(\d{4}-\d\d-\d\d)?$/,
};

/**
 * Goes by the fields on offer, not by those sent. Every offered field needs an entry, even an
 * optional one that is left blank, and entries with unknown ids are ignored.
 */
function ownValuesIn(body: Fields) {
  const sent = listIn(body, 'configurateInfoList');
  return ownFields.map(({ id, name, type, isRequired, options }) => {
    const entry = sent.find(({ fieldId }) => fieldId === id) ?? wrong(id);
    // What is kept is the option's bilingual name, not its id.
    if (options) return { name, value: oneOf(options, entry, 'fieldValue').name };
    // A type without a pattern falls back to one that matches any text.
    const value = matching(entry, 'fieldValue', patterns[type] ?? /^/);
    return isRequired && !value ? wrong(id) : { name, value: asTyped(value) };
  });
}

export function submitTrip(call: SignedInCall) {
  const body = fields(call.body);
  const type = oneOf(tripTypes, body, 'id');
  const period = periodIn(body);
  const duration = hoursOf(call, type, period);
  // The hours must come as text with exactly two decimals: 4 hours match "4.00", but neither "4"
  // nor the number 4. A period without any hours is refused even if the client agrees on zero.
  if (duration === 0 || body.totalHours !== duration.toFixed(2)) {
    refuse('The hours do not match your schedule.', '出差时长与排班不符。');
  }
  // Only an empty `custId` means a trip without a project; any other value has to be found among
  // the projects. Own values are read only for tenants that use task levels, and are an empty list
  // for the rest.
  const data = {
    ...period,
    type,
    duration,
    project: body.custId === '' ? undefined : oneOf(projects, body, 'custId'),
    destination: requiredText(body, 'destination'),
    reason: requiredText(body, 'purpose'),
    itinerary: requiredText(body, 'tripDescription'),
    ownValues: usesTaskLevels(call.tenant) ? ownValuesIn(body) : [],
    expenses: expensesIn(body, period),
    advances: advancesIn(body),
  };
  // The copy goes to the superior's superior. Where that turns out to be the applicant, nobody
  // gets a copy.
  const copies = [superiorOf(call.state, superiorOf(call.state, call.person))].filter(
    (one) => one !== call.person,
  );
  file(call, trip, { data, files: filesFrom(call, body.attachmentList) }, { copies });
  return true;
}
