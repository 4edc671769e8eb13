/*
 * Commands that put leave into the book for the person "employee", ready to be revoked. Both build
 * whole days with wholeDays and hand them to file. The first books one leave of several days, with
 * shifts planned under it and an empty list of levels; the second puts many single days into one
 * form.
 */
import { addDays, dateText } from '../data/times';
import { file } from '../forms/book';
import { leave } from '../leave/kind';
import type { Leave } from '../leave/leave';
import { leaveTypes } from '../leave/types';
import { plan } from '../schedule/roster';
import { timeClasses } from '../schedule/shifts';
import type { State } from '../state';
import type { Fields } from '../wire/endpoint';
import type { Command } from '../wire/service';

/**
 * Builds what file needs to know about the sender, with the present moment as the time of filing.
 * The company must have a person "employee".
 */
const employeeOf = (state: State, { company = 'sandbox' }: Fields) => ({
  state,
  person: state.person(String(company), 'employee')!,
  at: new Date(),
});

const inDays = (days: number) => addDays(dateText(new Date()), days);

/**
 * The first day counts, hence days - 1: three days from 2026-03-02 run from "2026-03-02 09:00" to
 * "2026-03-04 18:00" and make 24 hours. The type id must be one of leaveTypes.
 */
function wholeDays(typeId: string, first: string, days: number): Leave {
  const { id, name, unit } = leaveTypes.find((type) => type.id === typeId)!;
  const [from, to, hours] = [`${first} 09:00`, `${addDays(first, days - 1)} 18:00`, days * 8];
  const reason = { en: 'Holiday', zh: '休假旅行' };
  return { type: { id, name }, unit, from, to, hours, reason, remark: { en: '', zh: '' } };
}

export const commands: Record<string, Command> = {
  'POST /sandbox/revocation/leave': ({ state, body }) => {
    const by = employeeOf(state, body);
    const [first, days] = [inDays(Number(body.inDays ?? 60)), Number(body.days ?? 3)];
    const dates = Array.from({ length: days }, (_, nth) => addDays(first, nth));
    // The shifts come before the filing, so that each date has the day shift by the time the leave
    // is booked.
    for (const date of dates) plan(state, by.person, date, timeClasses.day);
    const { id, workItemId } = file(by, leave, { data: wholeDays('ANNUAL', first, days) }, { levels: [] });
    return { id, workItemId, dates };
  },
  'POST /sandbox/revocation/batch': ({ state, body }) => {
    // Each draft is one day further on than the last: 12 of them cover the days 100 to 111 from
    // today, so none overlaps another.
    const drafts = Array.from({ length: Number(body.count ?? 12) }, (_, nth) => ({
      data: wholeDays('PERSONAL', inDays(100 + nth), 1),
    }));
    const { id, workItemId } = file(employeeOf(state, body), leave, drafts);
    return { id, workItemId };
  },
};
