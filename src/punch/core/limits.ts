import { getCompanyCode } from '@/core/common';
import { t } from '@/core/i18n';
import { get, post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { checkPregnancyTCEnabled } from '@/core/punch';
import { session } from '@/core/session';
import { readTodaySchedule } from '@/login';
import { PunchConfig } from './punchConfig';
import type { Schedule } from './records/shift';
import { HOUR, joined, phoneOffset, wallTime } from './time/clock';
import { serverNow } from './time/serverClock';
import '../texts';

function readScheduleFlags(): void {
  const [schedule] = readTodaySchedule() as Schedule[];
  const isDayOff = schedule !== undefined && Number(schedule.hours) === 0;
  PunchConfig.setISDayOffSchedule(isDayOff);
  if (!schedule || isDayOff) return;
  PunchConfig.setHasSchedule(true);
  PunchConfig.setScheduleDate(schedule.shiftDate ?? '');
}

/** Resolves when the tenant's limit on overtime lets the person punch now; else rejects with a text to show. */
export async function getLimitPunchRules(): Promise<void> {
  const { SysParaInfo, PersonID: personId } = session.loginResponseData ?? {};
  if (SysParaInfo?.IsUseOTCheckLimit !== '1') return;
  readScheduleFlags();
  if (!PunchConfig.getHasSchedule()) {
    if (PunchConfig.getIsDayOffSchedule() && session.companyResponseData?.verNine?.enableDayOff) return;
    throw new RequestError({ text: t('mobile.module.clock.punch.noschedule') });
  }
  const cardTime = joined(wallTime(serverNow() + phoneOffset() * HOUR));
  const body = { personId, cardTime, scheduleDate: PunchConfig.getScheduleDate() };
  try {
    await post(UrlCatalog.checkOTLimitPunch(), body, 'checkOTLimitPunch');
  } catch (error) {
    if (!(error instanceof RequestError && error.useCache)) throw error;
  }
}

/** The same, with the rule for expectant employees before it. */
export async function checkLimitPunch(): Promise<void> {
  if (!checkPregnancyTCEnabled())
    throw new RequestError({ text: t('mobile.module.clock.punch.pregnancylimit') });
  await getLimitPunchRules();
}

/** Whether the person's face is enrolled. Rejects with `useCache` when the check may be done later. */
export async function checkHasEnterFace(): Promise<boolean> {
  const { PersonID, userInfo } = session.loginResponseData ?? {};
  const query = {
    companyCode: getCompanyCode(),
    personId: PersonID ?? '',
    employeeId: userInfo?.EmpID ?? '',
  };
  return Boolean(await get(UrlCatalog.findIsCreateFace(query), 'findIsCreateFace'));
}
