/*
 * Decides whether a record may be appealed. The newer list uses `isOpenToAppeal` directly, the
 * older one goes through `canAppeal`.
 */
import { AppConfig } from '@/core/config';
import { getNowFormatDate } from '@/core/dates';
import { daysBetween } from '@/core/dates/days';
import { readDay } from '@/core/read';
import { CompanyHelper } from '@/core/tenant';
import type { ExceptionRecord } from './exceptionService';

const tenant = new CompanyHelper();
const DAYS_TO_APPEAL = 7;

/**
 * An undefined flag is not 0, so such a record is closed.
 */
export const isOpenToAppeal = ({ appealFlag, isOpen }: ExceptionRecord) => appealFlag === 0 && isOpen;

/** With the rules that three clients have for the older list. */
export function canAppeal(record: ExceptionRecord, today = getNowFormatDate()): boolean {
  const { Vornel, Tarvo, Brevik } = AppConfig.companysCode;
  // Only age counts here, not the flags: a difference of 6 days passes, 7 does not.
  if (tenant.isOneOf(Vornel, Tarvo)) return daysBetween(readDay(record.date), today) < DAYS_TO_APPEAL;
  // Brevik's rule ignores the appeal flag, so an appealed record can be appealed again while it is
  // open.
  return tenant.isOneOf(Brevik) ? record.isOpen : isOpenToAppeal(record);
}
