import { get } from '@/core/net';
import { encodeQuery, UrlCatalog } from '@/core/net/catalogue';
import { readRows } from '@/core/read';
import { session } from '@/core/session';
import { accrualFlags } from '@/core/session/requestFields';
import { CompanyHelper } from '@/core/tenant';

/** -1 is the attendance period before the current one. */
export type Period = -1 | 1;

/** How often a kind of exception happened in a period. */
export interface ExceptionClass {
  Count: number;
  Name: string;
  ClassID: string;
}

const tenant = new CompanyHelper();

/** Three customers count by the current period alone. */
export const periodsOfTenant = (): Period[] => (tenant.isCompanyInBrevikTarvoVornel() ? [1] : [-1, 1]);

function ioname(): string {
  if (tenant.isVornel()) return 'Exception_Vornel/GetAttendanceStatistics';
  const isCustom = tenant.isCompanyInBrevikTarvoVornel();
  return `${isCustom ? 'Exception_Custom' : 'Exception'}/GetAttendanceStatistics`;
}

async function exceptionsIn(period: Period, redisFlag: 0 | 1, tag?: string): Promise<ExceptionClass[]> {
  const { SessionId: sessionId, PersonID: personId } = session.loginResponseData ?? {};
  const query = {
    companyCode: tenant.getCompanyCode(),
    ioname: ioname(),
    value: encodeQuery({ period, sessionId }),
    personId,
    redisFlag,
    ...accrualFlags(),
  };
  return readRows(await get(UrlCatalog.getAttendanceStatisticsNew(query), tag), (row) => ({
    Count: row.number('Count') ?? 0,
    Name: row.text('Name'),
    ClassID: row.text('ClassID'),
  }));
}

/** One list for each of the tenant's periods. */
export const getExceptions = (redisFlag: 0 | 1, tag?: string): Promise<ExceptionClass[][]> =>
  Promise.all(periodsOfTenant().map((period) => exceptionsIn(period, redisFlag, tag)));

/** By which the exception list knows a class. */
export const typeOf = ({ ClassID, Name }: ExceptionClass): string => (tenant.isVornel() ? Name : ClassID);
