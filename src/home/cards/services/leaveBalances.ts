import { listOf } from '@/core/common';
import { getNowFormatDate } from '@/core/dates';
import { get } from '@/core/net';
import { encodeQuery, UrlCatalog } from '@/core/net/catalogue';
import { readList } from '@/core/read';
import { asDate, asFigure, asList, asRecord, asText, texts } from '@/core/read/shapes';
import { session } from '@/core/session';
import { accrualFlags } from '@/core/session/requestFields';
import { CompanyHelper } from '@/core/tenant';

type Amount = number | string | null;

interface Figures {
  /** "0" days, else hours. */
  creaditUnit?: string;
  creaditRemain?: Amount;
  creaditTotal?: Amount;
  /** Carried over from last year, on top of the total. */
  LASTYEARREMAINDAYS?: Amount;
  expDate?: string;
}

/** What is left of one kind of leave, as the back end answers it. */
export interface LeaveBalance extends Figures {
  creaditName?: string;
  /** The name where the tenant's leave accrues. */
  CodeName?: string;
  /** Applied for and not yet approved. */
  creaditApproving?: Amount;
  /** The grants that it is made of. */
  creaditBranch?: Figures[] | '' | null;
}

const figures = {
  creaditUnit: asText,
  expDate: asDate,
  creaditRemain: asFigure,
  creaditTotal: asFigure,
  LASTYEARREMAINDAYS: asFigure,
};
const asBalance = asRecord({
  ...figures,
  ...texts('creaditName', 'CodeName'),
  creaditApproving: asFigure,
  creaditBranch: asList(asRecord(figures)),
});

const tenant = new CompanyHelper();

const isAccrued = () => session.companyResponseData?.verSeven?.isUsedAccrual === true;

function standard(redisFlag: 0 | 1) {
  const { SessionId: sessionId, PersonID: personId } = session.loginResponseData ?? {};
  const isCustom = tenant.isCompanyInBrevikTarvoVornel();
  return UrlCatalog.getHomeCreaditsNewTotal({
    companyCode: tenant.getCompanyCode(),
    ioname: isCustom
      ? `Leave${tenant.getPrefix()}/GetEmployeeLeaveBalance`
      : 'Leave/GetEmployeeLeaveBalanceNew',
    value: encodeQuery({ sessionId }),
    redisFlag,
    personId,
    ...accrualFlags(),
  });
}

export async function getLeaveBalances(redisFlag: 0 | 1, tag?: string): Promise<LeaveBalance[]> {
  const url = isAccrued()
    ? UrlCatalog.getCreaditsNew()
    : tenant.isVornel()
      ? UrlCatalog.getCreaditsVornel()
      : standard(redisFlag);
  return readList(await get(url, tag), asBalance);
}

export const nameOf = ({ CodeName, creaditName }: LeaveBalance): string =>
  (isAccrued() ? CodeName : creaditName) ?? '';

const number = (amount: Amount | undefined) => Number(amount) || 0;

const sum = (grants: Figures[], of: (grant: Figures) => number) =>
  Number(grants.reduce((total, grant) => total + of(grant), 0).toFixed(4));

/** The figures of a kind of leave; where the back end doesn't add them up, those of its grants together. */
export function figuresOf(balance: LeaveBalance, today = getNowFormatDate()) {
  const grants = listOf(balance.creaditBranch);
  const own = balance.creaditRemain != null ? [balance] : grants;
  return {
    isInDays: (balance.creaditUnit ?? grants[0]?.creaditUnit) === '0',
    remain: sum(own, (grant) => number(grant.creaditRemain)),
    total: sum(own, (grant) => number(grant.creaditTotal) + number(grant.LASTYEARREMAINDAYS)),
    approving: number(balance.creaditApproving),
    /** When the next of it runs out. */
    expires: grants
      .filter((grant) => number(grant.creaditRemain) > 0)
      .map((grant) => grant.expDate ?? '')
      .filter((date) => date >= today)
      .sort()[0],
  };
}

/** With two decimals; an empty text counts as 0. */
export const LeaveLimitNumberFormate = (value: Amount | undefined): string => number(value).toFixed(2);

/** How much of a ring is filled, in per cent, and in which colour: all of it when the leave is used up or overdrawn. */
export function gaugeOf(remain: number, total: number): { fill: number; color: string } {
  if (remain < 0) return { fill: 100, color: 'orange' };
  if (remain === 0) return { fill: 100, color: '#ddd' };
  return { fill: remain >= total ? 100 : (remain / total) * 100, color: '#14be4b' };
}
