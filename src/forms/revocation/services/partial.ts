import { post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf } from '@/core/read';
import type { RevokeLeaveRecord, Span } from './records';
import '../texts';

/** A span of a leave with its amount, in the leave's unit. */
export interface RevokedPart extends Span {
  amount: string;
}

/** The key of the text that refuses a pick. One end of the span has to stay on an end of the leave. */
export function pickProblem(leave: Span, current: Span, side: keyof Span, value: string): string | undefined {
  if (value < leave.start || value > leave.end) return 'mobile.module.revoke.revokeovertime';
  const other = side === 'start' ? 'end' : 'start';
  const holdsAnEnd = value === leave[side] || current[other] === leave[other];
  return holdsAnEnd ? undefined : 'mobile.module.revoke.revokebetwentime';
}

/** A side that wasn't moved goes back as it came, seconds included. */
export const wireSpanOf = (record: RevokeLeaveRecord, { start, end }: Span) => ({
  startDTM: start === record.start ? record.wire.startDTM : start,
  endDTM: end === record.end ? record.wire.endDTM : end,
});

/** The back end may move either side, to the edge of a shift for example. */
export async function getHours(record: RevokeLeaveRecord, span: Span, tag: string): Promise<RevokedPart> {
  const body = { payId: record.wire.payId, ...wireSpanOf(record, span), clearPart: true };
  const reply = fieldsOf(await post(UrlCatalog.getHours(), body, tag));
  const amount = reply.decimal('hours');
  if (amount === undefined) throw new RequestError();
  return { start: reply.dayTime('startDTM') || span.start, end: reply.dayTime('endDTM') || span.end, amount };
}
