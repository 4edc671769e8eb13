import { formatToLocalDateTime } from '@/core/dates';
import { t } from '@/core/i18n';
import { getDisplayPunchTimeList, type ShiftSegment } from '@/core/punch';
import { session } from '@/core/session';
import { PunchConfig } from '../punchConfig';
import '../../texts';

/** One day's shift. Where it has a break, `startTime1` and `endTime1` are the end and the begin around it. */
export interface Schedule {
  /** 0 on a day off. */
  hours?: number | string;
  shiftDate?: string;
  /** The same as it came: the back end is asked by it. */
  wireDate?: string;
  shiftName?: string;
  startTime?: string;
  endTime?: string;
  startTime1?: string;
  endTime1?: string;
  punchTimeList?: ShiftSegment[];
}

interface Ends {
  start?: boolean;
  end?: boolean;
}

/** "09:00-12:00 | 13:00-18:00", with or without its starts and ends. */
export function shiftTimes(
  schedule: Schedule,
  format: (time: string) => string,
  { start = true, end = true }: Ends = {},
): string {
  const { startTime = '', endTime = '', startTime1 = '', endTime1 = '' } = schedule;
  const spans =
    startTime1 && endTime1
      ? [
          [startTime, startTime1],
          [endTime1, endTime],
        ]
      : [[startTime, endTime]];
  return spans
    .map(([from, to]) => [start && from && format(from), end && to && format(to)].filter(Boolean).join('-'))
    .filter(Boolean)
    .join(' | ');
}

/** Today's, if anything is planned: a day without a shift may also come as one of -1 hours. */
export function plannedShift([schedule]: readonly Schedule[]): Schedule | undefined {
  return Number(schedule?.hours) < 0 ? undefined : schedule;
}

export interface ShiftText {
  /** Today has work. */
  hasSchedule: boolean;
  isDayOff: boolean;
  /** The shift's name, or that there is no work; may be empty, as `times`. */
  title: string;
  times: string;
}

const shortTime = (time: string) => formatToLocalDateTime(time, { showDate: false, showSecond: false });

/** What stands above the punch button about today's shift. */
export function describeShift(schedules: readonly Schedule[]): ShiftText {
  const schedule = plannedShift(schedules);
  const isDayOff = schedule !== undefined && Number(schedule.hours) === 0;
  const hasSchedule = schedule !== undefined && !isDayOff;
  const state = { hasSchedule, isDayOff };
  if (PunchConfig.showActualPunchTime()) return { ...state, title: '', times: '' };
  if (!schedule || (isDayOff && !schedule.startTime && !schedule.startTime1)) {
    const title = isDayOff || PunchConfig.isDisplaySchedule() ? t('mobile.module.clock.noworktoday') : '';
    return { ...state, title, times: '' };
  }

  const duration = t('mobile.module.clock.new.desc.duration');
  if (hasSchedule && String(session.loginResponseData?.SysParaInfo?.isScheduleMulti) === 'true') {
    const segments = getDisplayPunchTimeList(schedule.punchTimeList ?? []);
    const times = segments.map(({ beginTime = '', endTime = '' }) =>
      [beginTime, endTime].map(shortTime).join('-'),
    );
    return { ...state, title: duration, times: times.join(' | ') };
  }
  const ends = { start: PunchConfig.isShowClassStartDate(), end: PunchConfig.isShowClassEndDate() };
  const name = PunchConfig.isShowClassName();
  if (!name && !ends.start && !ends.end) return { ...state, title: '', times: '' };
  return {
    ...state,
    title: name ? (schedule.shiftName ?? '') : duration,
    times: shiftTimes(schedule, shortTime, ends),
  };
}
