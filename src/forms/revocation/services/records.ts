import { Big } from '@/core/decimal';
import { withUnitLetter } from '@/core/i18n/units';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Fields, readRows, type Wire } from '@/core/read';

/** Both are "YYYY-MM-DD HH:mm", which compares as text. */
export interface Span {
  start: string;
  end: string;
}

/** Approved leave that can still be revoked. */
export interface RevokeLeaveRecord extends Span {
  key: string;
  day: string;
  typeName: string;
  amount: string;
  isInDays: boolean;
  /** Long enough for a part of it to be revoked. */
  isDivisible: boolean;
  /** Goes back to the back end with all its fields. */
  wire: Wire;
}

function isDivisible(row: Fields, amount: Big): boolean {
  const [unit, least] = [row.text('leaveUnit'), row.decimal('minHour')];
  if (!amount.gt(least ?? 0)) return false;
  return unit === '1' || (unit === '0' && amount.gt(0.5) && Boolean(row.wire.scheduleOnTimecard));
}

export function readRecord(row: Fields): RevokeLeaveRecord {
  const [start, end, amount] = [
    row.dayTime('startDTM'),
    row.dayTime('endDTM'),
    row.decimal('payHours') ?? '0',
  ];
  return {
    key: [row.text('payId'), start, end].join(' '),
    day: row.day('timeCardDate'),
    typeName: row.text('className'),
    start,
    end,
    amount,
    isInDays: row.text('leaveUnit') === '0',
    isDivisible: isDivisible(row, new Big(amount)),
    wire: row.wire,
  };
}

export const getRevokeList = async (tag: string): Promise<RevokeLeaveRecord[]> =>
  readRows(await get(UrlCatalog.getRevokeList(), tag), readRecord);

export const withUnit = (amount: string, isInDays: boolean) =>
  amount && withUnitLetter(amount, isInDays ? 'd' : 'h');
