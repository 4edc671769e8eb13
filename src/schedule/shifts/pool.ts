/*
 * Reads the shift pool and the user's own shifts, and sends offers and swap requests. The three
 * readers share readShift, so own shifts and pool entries have one shape, with the extra fields
 * added for the pool. Both senders go through handIn and return an outcome, which is what
 * OwnShiftForm passes to useSubmit.
 */
import { getCurrentTime } from '@/core/dates';
import { handIn } from '@/core/handIn';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { outcomeOf } from '@/core/outcome';
import { type Fields, fieldsOf, readRows } from '@/core/read';
import { sessionId } from '@/core/session/requestFields';

export interface ShiftRecord {
  date: string;
  /** As it came: a request names the shift by it. */
  wireDate?: string;
  from: string;
  to: string;
  hours: string;
  /** One of `ShiftConstants`. */
  dayKind: string;
  name: string;
  /** Only entries of the pool have these. */
  id?: string;
  owner?: string;
  offeredAt?: string;
}

/**
 * The date is read twice: `date` is the form that the screens show and compare, while wireDate
 * keeps the text that requests must repeat.
 */
const readShift = (row: Fields): ShiftRecord => ({
  date: row.dayText('ShiftDate'),
  wireDate: row.text('ShiftDate'),
  from: row.time('TimeFrom'),
  to: row.time('TimeTo'),
  hours: row.text('TotalHours'),
  dayKind: row.text('ShiftType'),
  name: row.text('ShiftName'),
});

/**
 * Year down to second, without separators.
 */
const now = () => getCurrentTime('YYYYMMDDHHmmss');

/** `anchor` is the time of the first page's first entry, so that new offers don't move the later pages. */
export async function getPoolPage(type: number, page: number, anchor: string, tag: string) {
  // Pages hold 10 entries. The clock is read anew for each page, while the anchor stays that of
  // the first.
  const query = { currentToday: now(), latestDateTime: anchor, page, size: 10, type };
  const reply = fieldsOf(await get(UrlCatalog.GetShiftFromDemandPool(query), tag));
  const rows = reply.rows('detail', (row) => ({
    ...readShift(row),
    id: row.text('ID'),
    owner: row.text('PersonName'),
    offeredAt: row.text('ApplyDTM'),
  }));
  // A reply without a count gives a total of 0.
  return { rows, total: reply.number('count') ?? 0 };
}

export const getShiftsToOffer = async (tag: string) =>
  readRows(await get(UrlCatalog.getMyAvailableShift({ currentToday: now() }), tag), readShift);

/**
 * The other shift's id goes along, as the reply depends on which shift is wanted.
 */
export const getShiftsToSwap = async (OtherShiftID: string, tag: string) =>
  readRows(await get(UrlCatalog.GetValidChangeShift({ OtherShiftID }), tag), readShift);

/**
 * The own shift is named by its date as it came, not by an id, which own shifts don't have.
 */
export const offerShift = async (shift: ShiftRecord, reason: string) =>
  outcomeOf(
    await handIn(UrlCatalog.SubmitShiftDemand(), {
      sessionId: sessionId(),
      shiftDate: shift.wireDate,
      reason,
    }),
  );

/**
 * The two shifts are named differently: the own one by wireDate, the pool's by its id.
 */
export async function applyForSwap(mine: ShiftRecord, otherShiftID: string, reason: string) {
  const body = { sessionId: sessionId(), myShiftDate: mine.wireDate, otherShiftID, reason };
  return outcomeOf(await handIn(UrlCatalog.SubmitShiftFormRequest(), body));
}
