import { AppConfig } from '@/core/config';
import type { Call } from '@/core/latest';
import { get } from '@/core/net';
import { encodeQuery, UrlCatalog } from '@/core/net/catalogue';
import { type Fields, readRows } from '@/core/read';
import { accrualFlags, sessionId } from '@/core/session/requestFields';
import { CompanyHelper } from '@/core/tenant';
import type { Period } from '../periods';

const tenant = new CompanyHelper();

/** Times are as they came: an appeal sends them back. */
export interface ExceptionRecord {
  key: number;
  date: string;
  /** As it came, for the appeal. */
  wireDate: string;
  calendarDate: string;
  /** In Chinese, whatever the language. */
  weekName: string;
  plannedDate: string;
  planned: string;
  /** Empty: there was no punch. */
  actual: string;
  code: string;
  /** "F" late, "G" early, "M" missed. */
  type: string;
  name: string;
  shiftName: string;
  /** It concerns the day, not one of its punches. */
  isWholeDay: boolean;
  /** 0 until it has been appealed; undefined when the back end does not say. */
  appealFlag?: number;
  /** The back end lets it be appealed. */
  isOpen: boolean;
}

export interface ExceptionKind {
  /** By which the home page names it. */
  type: string;
  name: string;
  count: number;
  records: ExceptionRecord[];
}

export const readException = (row: Fields, key = 0): ExceptionRecord => ({
  key,
  date: row.dayText('ExceptionDate'),
  wireDate: row.text('ExceptionDate'),
  calendarDate: row.dayText('CALENDARDATE', 'ExceptionDate'),
  weekName: row.text('WeekName'),
  plannedDate: row.dayText('PlanPunchDate'),
  planned: row.text('PlanPunchTime'),
  actual: row.text('ActualPunchTime'),
  code: row.text('ExceptionCode'),
  type: row.text('ExceptionType'),
  name: row.text('ExceptionName'),
  shiftName: row.text('ShiftName'),
  isWholeDay: row.number('ExceptionId') === 5,
  appealFlag: row.number('ExpectionForm'),
  isOpen: row.number('ExceptionVisible') === 1,
});

export const hasActualTime = ({ type, actual }: ExceptionRecord) => type !== 'M' && actual !== '';

function controller(): string {
  const { Brevik, Tarvo } = AppConfig.companysCode;
  if (tenant.isOneOf(Brevik, Tarvo)) return 'Exception_Custom';
  return tenant.isVornel() ? 'Exception_Vornel' : 'Exception';
}

export async function getExceptionListFromServer(period: Period, { tag }: Call): Promise<ExceptionKind[]> {
  const url = UrlCatalog.getEmployeeExceptionListNew({
    companyCode: tenant.getCompanyCode(),
    ioname: `${controller()}/GetEmployeeExceptionList`,
    value: encodeQuery({ period, sessionId: sessionId() }),
    ...accrualFlags(),
  });
  return readRows(await get(url, tag), (row) => {
    const name = row.text('ExceptionName');
    const records = row.rows('data', readException);
    const type = tenant.isVornel() ? name : row.text('ExceptionCode') || name;
    return { type, name, count: row.number('num') ?? records.length, records };
  });
}

export interface Reason {
  /** Goes back as it came. */
  id: unknown;
  text: string;
  correctsTime: boolean;
}

export const getExceptionReasonFromServer = async (tag: string): Promise<Reason[]> =>
  readRows(await get(UrlCatalog.getEmployeeExceptionReasonList(), tag), (row) => ({
    id: row.raw('Id'),
    text: row.text('Reason'),
    correctsTime: row.text('AllowedToModify') === 'Y',
  }));
