/*
 * Fetches leave balances and turns each reply into texts and a bar share that can be shown as they
 * are. A credit is built from its periods: readPeriod works out each one, and readCredits adds up
 * what remains of them. Amounts are added as decimals and leave as texts, so no rounding creeps
 * in. The tenant decides both which address is asked and how a total is made up.
 */
import { AppConfig } from '@/core/config';
import { sum } from '@/core/decimal';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Fields, readRows } from '@/core/read';
import { accrualFlags } from '@/core/session/requestFields';
import { tenant } from './tenant';

export interface CreditPeriod {
  title: string;
  isInDays: boolean;
  remain: string;
  total: string;
  /** Of the total that is left, from 0 to 1. */
  share: number;
  from: string;
  until: string;
}

export interface Credit {
  name: string;
  isInDays: boolean;
  remain: string;
  /**
   * "0" where the reply has no readable figure.
   */
  approving: string;
  periods: CreditPeriod[];
}

const totalOf = (row: Fields, ...names: string[]) => sum(names.map((name) => row.decimal(name)));

function readPeriod(row: Fields): CreditPeriod {
  const { Tarvo, Brevik } = AppConfig.companysCode;
  const remain = totalOf(row, 'creaditRemain');
  // For two companies the total is what remains plus what was used, 8.2 + 1.8 = 10. For the others
  // it is the allowance plus last year's remainder, 10 + 2 = 12.
  const total = tenant.isOneOf(Tarvo, Brevik)
    ? totalOf(row, 'creaditRemain', 'creaditUsed')
    : totalOf(row, 'creaditTotal', 'LASTYEARREMAINDAYS');
  // Both an empty year and "0" mean that there is none, and the title falls back to the name.
  const year = row.text('effectiveYear');
  // The share is rounded and then kept within 0 and 1: 8.2 of 12 gives 0.68, and an overdrawn -1
  // of 12 gives 0. A total of 0 or less skips the division.
  return {
    title: year && year !== '0' ? year : row.text('creaditName'),
    isInDays: row.text('creaditUnit') === '0',
    remain: remain.toFixed(),
    total: total.toFixed(),
    share: total.gt(0) ? Math.min(1, Math.max(0, remain.div(total).round(2).toNumber())) : 0,
    from: row.day('effectiveDate'),
    until: row.day('expDate'),
  };
}

export const readCredits = (reply: unknown): Credit[] =>
  readRows(reply, (row) => {
    const periods = row.rows('creaditBranch', readPeriod);
    // The first period sets the unit; the credit's own unit counts only when there are no periods.
    // An overdrawn period lowers the sum: 8.2 + 0.05 - 1 = 7.25.
    return {
      name: row.text('creaditName'),
      isInDays: periods[0]?.isInDays ?? row.text('creaditUnit') === '0',
      remain: sum(periods.map(({ remain }) => remain)).toFixed(),
      approving: row.decimal('creaditApproving') ?? '0',
      periods,
    };
  });

const olderBalance = () => UrlCatalog.getCreadits(tenant.getPrefix(), accrualFlags());

/**
 * Both addresses are read by the same reader, so their replies must share one shape.
 */
export const getCredits = async (tag: string) =>
  readCredits(
    await get(tenant.getPrefix() === '_Custom' ? olderBalance() : UrlCatalog.getCreaditsNew(), tag),
  );

/**
 * Asks the older address whatever the prefix, and keeps the reply's field names, without periods
 * or a share.
 */
export const getVornelCredits = async (tag: string) =>
  readRows(await get(olderBalance(), tag), (row) => ({
    LeaveName: row.text('LeaveName'),
    RemainHours: row.decimal('RemainHours'),
    TotalHours: row.decimal('TotalHours'),
    LeaveModeUnit: row.text('LeaveModeUnit'),
  }));
