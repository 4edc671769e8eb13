import { formatToLocalDateTime } from '@/core/dates';
import { LocalStore } from '@/core/db';
import { session } from '@/core/session';

export interface StampParams {
  Address: string;
  ClockDate: string;
  ClockTime: string;
}

/** Who, when and where, as it is drawn into a punch's photo. */
export function stampOf({ Address, ClockDate, ClockTime }: StampParams) {
  const { EmpName, EnglishName } = session.loginResponseData?.userInfo ?? {};
  const showAddress = session.companyResponseData?.originConfig?.isDisplayActualAddress?.configEnable;
  return {
    time: formatToLocalDateTime(ClockTime, { showDate: false, showSecond: false }),
    date: formatToLocalDateTime(ClockDate, { showTime: false, customDateFormat: 'YYYY.MM.DD' }),
    name: EmpName || EnglishName || '',
    address: showAddress ? Address : undefined,
  };
}

/** Strength of the beauty filter that the person has set, from 0 to 1. */
export const filterLevel = () => Number(LocalStore.first('FilterLevel')?.level) || 0;
