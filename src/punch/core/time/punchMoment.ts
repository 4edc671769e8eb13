import { formatToLocalDateTime, getNowFormatDate } from '@/core/dates';

/** When a punch was made, for a text about it: a clock time says it all for today's. */
export const punchMoment = (time: string) =>
  formatToLocalDateTime(time, { showDate: !time.startsWith(getNowFormatDate()) });
