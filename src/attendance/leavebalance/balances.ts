/*
 * Loads the leave balances and turns them into the text and the bar share that the screen shows. A
 * leave type and its grants are read by the same function, so balanceLine serves both. Amounts
 * stay decimal text until Big or toFixed takes them, which keeps floating-point errors out of the
 * sums.
 */
import { timeTypeConversion } from '@/core/amounts';
import { Big, toFixed } from '@/core/decimal';
import { t } from '@/core/i18n';
import { get } from '@/core/net';
import { encodeQuery, UrlCatalog } from '@/core/net/catalogue';
import { type Fields, readRows } from '@/core/read';
import { session } from '@/core/session';
import { accrualFlags, sessionId } from '@/core/session/requestFields';
import { CompanyHelper } from '@/core/tenant';
import '../texts';

interface Figures {
  key: number;
  name: string;
  isInDays: boolean;
  remain: string;
  total: string;
}

export interface Grant extends Figures {
  /** From last year, on top of the total. */
  carriedOver: string;
  validFrom: string;
  validTo: string;
}

export interface LeaveType extends Figures {
  grants: Grant[];
}

/**
 * Only a unit of '0' means days; anything else, a missing unit included, counts as hours. An
 * amount that cannot be read becomes '0'.
 */
const readFigures = (row: Fields, key: number): Figures => ({
  key,
  name: row.text('creaditName'),
  isInDays: row.text('creaditUnit') === '0',
  remain: row.decimal('creaditRemain') ?? '0',
  total: row.decimal('creaditTotal') ?? '0',
});

export const readGrant = (row: Fields, key = 0): Grant => ({
  ...readFigures(row, key),
  carriedOver: row.decimal('LASTYEARREMAINDAYS') ?? '0',
  validFrom: row.dayText('effectiveDate'),
  validTo: row.dayText('expDate'),
});

export async function getLeaveTypes(tag: string): Promise<LeaveType[]> {
  const url = UrlCatalog.getHomeCreaditsNew({
    companyCode: new CompanyHelper().getCompanyCode(),
    ioname: 'Leave/GetEmployeeLeaveBalanceNew',
    value: encodeQuery({ sessionId: sessionId() }),
    ...accrualFlags(),
  });
  return readRows(await get(url, tag), (row, key) => ({
    ...readFigures(row, key),
    grants: row.rows('creaditBranch', readGrant),
  }));
}

/**
 * With both units wanted, the converted amount follows in brackets, as in "1.00 days (8 h...)".
 */
function amountText(amount: string, isInDays: boolean): string {
  const unit = isInDays ? t('mobile.module.common.day') : t('mobile.module.common.hour');
  const showsBoth = session.loginResponseData?.SysParaInfo?.IsAllQuota === 'Y';
  return `${toFixed(amount, 2)} ${unit}${showsBoth ? ` (${timeTypeConversion(amount, isInDays)})` : ''}`;
}

export const balanceLine = ({ remain, total, isInDays }: Figures) =>
  `${t('mobile.module.leavelimit.balance')}: ${amountText(remain, isInDays)} / ` +
  `${t('mobile.module.leavelimit.total')}: ${amountText(total, isInDays)}`;

/** How much of the bar is filled: all of it when the grant is overdrawn. */
export function fillShare({ remain, total, carriedOver }: Grant): number {
  const [left, whole] = [Big(remain), Big(total).plus(carriedOver)];
  // Settled first, so that 0 of 0 is an empty bar. What remains is full when negative or at least
  // the whole, which also covers a whole of 0 before the division. 1 of 3 gives 0.33.
  if (left.eq(0)) return 0;
  return left.lt(0) || left.gte(whole) ? 1 : left.div(whole).round(2).toNumber();
}
