/** When the person has clocked in and out today; the second pair stands around the break. */
export interface UserClockInfo {
  ClockInTime?: string | null;
  ClockOutTime?: string | null;
  ClockInTime1?: string | null;
  ClockOutTime1?: string | null;
}

/** What drives the older slice of the store. */
export type SliceAction =
  | { type: 'RETRIEVE_STORAGE_COMPANY_CODE' | 'CHANGE_COMPANY_CODE'; companyCode?: string }
  | { type: 'CHANGE_USER_WORKING_TIME'; userWorkingTime?: string }
  | { type: 'CHANGE_USER_SHIFT'; userShift?: string }
  | { type: 'CHANGE_USER_CLOCK_INFO'; userClockInfo?: UserClockInfo };

export interface RootSlice {
  companyCodeReducer: { companyCode: string | undefined };
  mobileCheckInReducer: { userShift: string; userWorkingTime: string; userClockInfo: UserClockInfo };
}

export const initialSlice: RootSlice = {
  companyCodeReducer: { companyCode: '' },
  mobileCheckInReducer: { userShift: '', userWorkingTime: '...', userClockInfo: {} },
};

export function rootReducer(slice: RootSlice, action: SliceAction): RootSlice {
  const company = (change: Partial<RootSlice['companyCodeReducer']>) => ({
    ...slice,
    companyCodeReducer: { ...slice.companyCodeReducer, ...change },
  });
  const checkIn = (change: Partial<RootSlice['mobileCheckInReducer']>) => ({
    ...slice,
    mobileCheckInReducer: { ...slice.mobileCheckInReducer, ...change },
  });
  const empty = initialSlice.mobileCheckInReducer;

  switch (action.type) {
    case 'RETRIEVE_STORAGE_COMPANY_CODE':
      return company({ companyCode: action.companyCode || '' });
    case 'CHANGE_COMPANY_CODE':
      return company({ companyCode: action.companyCode });
    case 'CHANGE_USER_WORKING_TIME':
      return checkIn({ userWorkingTime: action.userWorkingTime || empty.userWorkingTime });
    case 'CHANGE_USER_SHIFT':
      return checkIn({ userShift: action.userShift || empty.userShift });
    case 'CHANGE_USER_CLOCK_INFO':
      return checkIn({ userClockInfo: action.userClockInfo || empty.userClockInfo });
    default:
      return slice;
  }
}
