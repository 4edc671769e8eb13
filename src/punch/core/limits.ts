import dayjs from 'dayjs';
import { getCompanyCode } from '@/core/common';
import { DATE } from '@/core/dates';
import { t } from '@/core/i18n';
import { get, post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { checkPregnancyTCEnabled } from '@/core/punch';
import { session } from '@/core/session';
import { fetchSchedule, getSysParaInfoFromServer, readTodaySchedule } from '@/login';
import { PunchConfig } from './punchConfig';
import type { Schedule } from './records/shift';
import { HOUR, joined, phoneOffset, wallTime } from './time/clock';
import { serverNow } from './time/serverClock';
import '../texts';

const isDayOff = (day: Schedule | undefined) => Number(day?.hours) === 0;

/** Hours are -1 where nothing is planned. */
const hasShift = (day: Schedule | undefined): day is Schedule =>
  day !== undefined && !(Number(day.hours) <= 0);

const mayPunchOnDayOff = () => session.companyResponseData?.verNine?.enableDayOff;

/** Until then whoever has closed up may still be about to leave, though the shift was planned to end before midnight. */
const LATEST_WAY_HOME = 6;

/** The day whose shift a punch counts for now. Rejects when the back end can't tell. */
async function currentDay(): Promise<Schedule | undefined> {
  const [known] = readTodaySchedule() as Schedule[];
  if (hasShift(known) || (isDayOff(known) && mayPunchOnDayOff())) return known;
  const now = dayjs();
  const dayBefore = fetchSchedule(now.subtract(1, 'day').format(DATE));
  dayBefore.catch(() => {});
  // A shift may have been planned since.
  const [today] = (await fetchSchedule(now.format(DATE))) as Schedule[];
  if (hasShift(today) || (isDayOff(today) && mayPunchOnDayOff())) return today;
  const [yesterday] = (await dayBefore) as Schedule[];
  const { startTime = '', endTime = '' } = yesterday ?? {};
  const mayCount = endTime <= startTime || now.hour() < LATEST_WAY_HOME;
  return hasShift(yesterday) && mayCount ? yesterday : today;
}

function setScheduleFlags(day: Schedule | undefined): void {
  PunchConfig.setISDayOffSchedule(isDayOff(day));
  PunchConfig.setHasSchedule(day !== undefined && !isDayOff(day));
  PunchConfig.setScheduleDate(day?.wireDate ?? '');
}

/** Resolves when the tenant's limit on overtime lets the person punch now; else rejects with a text to show. */
export async function getLimitPunchRules(): Promise<void> {
  const { SysParaInfo, PersonID: personId } = session.loginResponseData ?? {};
  if (SysParaInfo?.IsUseOTCheckLimit !== '1') return;
  try {
    setScheduleFlags(await currentDay());
  } catch {
    // Nobody is kept from punching by a schedule that can't be looked up.
    return;
  }
  if (!PunchConfig.getHasSchedule()) {
    if (PunchConfig.getIsDayOffSchedule() && mayPunchOnDayOff()) return;
    throw new RequestError({ text: t('mobile.module.clock.punch.noschedule'), refused: true });
  }
  const cardTime = joined(wallTime(serverNow() + phoneOffset() * HOUR));
  const body = { personId, cardTime, scheduleDate: PunchConfig.getScheduleDate() };
  try {
    await post(UrlCatalog.checkOTLimitPunch(), body, 'checkOTLimitPunch');
  } catch (error) {
    if (!(error instanceof RequestError && error.useCache)) throw error;
  }
}

/** What the login said may be over by now. Nobody is kept from punching by an answer that doesn't come. */
async function mayExpectantPunch(): Promise<boolean> {
  if (checkPregnancyTCEnabled()) return true;
  const { verSeven } = session.companyResponseData ?? {};
  const parameters = await getSysParaInfoFromServer(getCompanyCode(), verSeven).catch(() => null);
  return parameters?.isPregnancyTimeControl !== 'Y';
}

/** The same, with the rule for expectant employees before it. */
export async function checkLimitPunch(): Promise<void> {
  if (!(await mayExpectantPunch()))
    throw new RequestError({ text: t('mobile.module.clock.punch.pregnancylimit'), refused: true });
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
