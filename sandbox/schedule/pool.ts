import type { Text } from '../data/text';
import { addDays, dateText, dateTimeText } from '../data/times';
import { file, formsOf, itemsOf, onKindEvent } from '../forms/book';
import type { Item } from '../forms/form';
import type { FormKind } from '../forms/kind';
import {
  type ShiftOfDay,
  shiftAdjustment,
  shiftOfDay,
  shiftOffer,
  shiftSwap,
  shiftUpdate,
} from '../forms/kinds/shifts';
import { type State, shareOfState } from '../state';
import { type Endpoints, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { filedOnce } from '../wire/filedOnce';
import { Intruder } from '../wire/gate';
import { aDate } from './checks';
import { datesOf } from './dates';
import { shiftRecord } from './mine';
import { plan, shiftOn } from './roster';
import { type Member, staffOf } from './staff';

const OPEN_FOR_DAYS = 14;

interface Offer {
  id: string;
  owner: Member & { position?: Text };
  date: string;
  at: Date;
  reason?: string;
}

const startedAt = shareOfState(() => new Date());

const allOf = <Data>(state: State, tenant: string, kind: FormKind<Data>) =>
  formsOf(state, tenant).flatMap((form) => (form.kind === kind ? (form.items as Item<Data>[]) : []));

/** Offers that people have filed, and some of colleagues without an account; the newest first. */
function openOffers(call: SignedInCall): Offer[] {
  const { state, tenant } = call;
  const filed = allOf(state, tenant.code, shiftOffer)
    .filter(({ status }) => status === 'ACTIVE')
    .map(({ id, applicant, data, form }) => ({ id, owner: applicant, ...data, at: form.appliedAt }));
  const samples = staffOf(call)
    .filter(({ offset, leaves }) => offset && offset <= 20 && !leaves)
    .map((owner, at) => ({
      id: `O${owner.personId}`,
      owner,
      date: addDays(dateText(startedAt(state)), 3 + ((at * 3) % 11)),
      at: new Date(startedAt(state).getTime() - (at + 1) * 3_600_000),
    }));
  const taken = allOf(state, tenant.code, shiftSwap)
    .filter(({ status }) => status === 'ACTIVE' || status === 'COMPLETED')
    .map(({ data }) => data.offerId);
  return [...filed, ...samples]
    .filter(
      ({ id, owner, date }) =>
        !taken.includes(id) && date > dateText(call.at) && shiftOn(state, owner, date)?.code,
    )
    .sort((a, b) => b.at.getTime() - a.at.getTime());
}

function pool(call: SignedInCall) {
  const { person, query, state, language } = call;
  const isHere = ({ owner }: Offer) => owner.department === person.department;
  const isAlike = ({ owner }: Offer) => (owner.position ?? person.position).en === person.position.en;
  const filters: Record<string, ((offer: Offer) => boolean) | undefined> = {
    '-1': () => true,
    0: isHere,
    1: (offer) => !isAlike(offer),
    2: (offer) => !isHere(offer) && isAlike(offer),
  };
  const filter = filters[query.type ?? ''];
  if (!filter) throw new Intruder('"type" is none of -1 to 2');
  const all = openOffers(call)
    .filter(filter)
    .filter(
      ({ owner, at }) =>
        owner !== person && (!query.latestDateTime || dateTimeText(at) <= query.latestDateTime),
    );
  const [page, size] = [Number(query.page), Number(query.size)];
  const detail = all.slice((page - 1) * size, page * size).map(({ id, owner, date, at }) => ({
    ...shiftRecord(shiftOn(state, owner, date)!, date, call),
    ID: id,
    PersonName: owner.name[language],
    ApplyDTM: dateTimeText(at),
  }));
  return { count: all.length, detail };
}

/** Working days ahead that are neither on offer nor part of a swap. */
function freeDates({ state, person, at }: SignedInCall): string[] {
  const isOpen = ({ status }: Item) => status === 'ACTIVE';
  const bound = [
    ...itemsOf(state, shiftOffer, person)
      .filter(isOpen)
      .map(({ data }) => data.date),
    ...itemsOf(state, shiftSwap, person)
      .filter(isOpen)
      .map(({ data }) => data.mine.date),
  ];
  return datesOf(addDays(dateText(at), 1), addDays(dateText(at), OPEN_FOR_DAYS)).filter(
    (date) => shiftOn(state, person, date)?.code && !bound.includes(date),
  );
}

const offerOf = (call: SignedInCall, id: string): Offer =>
  openOffers(call).find((offer) => offer.id === id && offer.owner !== call.person) ??
  refuse('This shift is no longer on offer.', '该班次已不在换班池中。');

/** A shift of the same day, or of a day that the other has off, for a day that one has off oneself. */
function datesToSwap(call: SignedInCall, { owner, date }: Offer): string[] {
  const { state, person } = call;
  const [mine, theirs] = [shiftOn(state, person, date), shiftOn(state, owner, date)];
  return freeDates(call).filter((own) =>
    mine?.code ? own === date && mine.id !== theirs?.id : !shiftOn(state, owner, own)?.code,
  );
}

function chosenShift(call: SignedInCall, field: string, dates: string[]): ShiftOfDay {
  const date = aDate(fields(call.body)[field], field);
  if (!dates.includes(date)) refuse('This shift can’t be given away.', '该班次不能用于换班。');
  return { ...shiftOfDay(call.state, call.person, date), reason: text(call, 'reason') };
}

function offer(call: SignedInCall) {
  const [item] = file(call, shiftOffer, { data: chosenShift(call, 'shiftDate', freeDates(call)) }).items;
  // It waits for a colleague, not for an approver.
  item!.steps = [];
}

function applyForSwap(call: SignedInCall) {
  const wanted = offerOf(call, text(call, 'otherShiftID'));
  const mine = chosenShift(call, 'myShiftDate', datesToSwap(call, wanted));
  if (!mine.reason) refuse('A swap needs a reason.', '请填写换班原因。');
  const theirs = { ...shiftOfDay(call.state, wanted.owner, wanted.date), reason: wanted.reason };
  file(call, shiftSwap, { data: { mine, theirs, other: wanted.owner, offerId: wanted.id } });
}

onKindEvent(shiftSwap, ({ what, item: { applicant, data }, by: { state } }) => {
  if (what !== 'approved') return;
  for (const date of new Set([data.mine.date, data.theirs.date])) {
    const own = shiftOn(state, applicant, date);
    plan(state, applicant, date, shiftOn(state, data.other, date));
    plan(state, data.other, date, own);
  }
  const offered = allOf(state, applicant.tenant, shiftOffer).find(({ id }) => id === data.offerId);
  if (offered) offered.status = 'COMPLETED';
});

for (const kind of [shiftUpdate, shiftAdjustment]) {
  onKindEvent(kind, ({ what, item: { applicant, data }, by: { state } }) => {
    if (what === 'approved') plan(state, applicant, data.date, data.after);
  });
}

const records = (call: SignedInCall, dates: string[]) =>
  dates.map((date) => shiftRecord(shiftOn(call.state, call.person, date)!, date, call));

export const shiftPool: Endpoints<SignedInCall> = {
  'GET /scheduling/Shifts/GetShiftFromDemandPool': pool,
  'GET /scheduling/Shifts/GetCanChangeShift': (call) => records(call, freeDates(call)),
  'GET /scheduling/Shifts/GetValidChangeShift': (call) =>
    records(call, datesToSwap(call, offerOf(call, text(call, 'OtherShiftID')))),
  'POST /scheduling/Shifts/SubmitShiftDemand': filedOnce(offer),
  'POST /workforce/Shifts/SubmitShiftFormRequest': filedOnce(applyForSwap),
};
