/*
 * Adds the params of the attendance screens to the app's RouteParams and maps the same names to
 * their modules. A new screen needs an entry in both places.
 */
import type { Routes } from '@/core/routes';
import type { ExceptionRecord } from './exceptions/exceptionService';
import type { Period } from './periods';
import type { CountedDay } from './summary/totals';

export interface ExceptionListParams {
  period?: Period;
  /** The kind of exception that is shown opened. */
  type?: string;
}

declare module '@/core/routes' {
  interface RouteParams {
    CheckinSummary: undefined;
    AttendanceDetail: { attendanceDetailData: CountedDay[]; name?: string };

    MyAbnormalList: ExceptionListParams | undefined;
    MyAbnormalListCloud: ExceptionListParams | undefined;
    /**
     * With 0 the chooser shows the current period as checked; the callback is only ever given 1 or
     * -1.
     */
    PeriodChoose: { period?: Period | 0; callback?: (period: Period) => void } | undefined;
    ExceptionSubmit: {
      attendanceData: ExceptionRecord;
      dateColor?: string;
      refreshListCallback?: () => void;
    };

    LeaveLimit: { isShowStatusBar?: boolean } | undefined;
  }
}

/**
 * Each import runs when its function is called, so a screen's code is not evaluated just by
 * loading this table.
 */
export const routes: Routes = {
  CheckinSummary: () => import('./summary/CheckinSummaryScreen'),
  AttendanceDetail: () => import('./summary/AttendanceDetail'),
  MyAbnormalList: () => import('./exceptions/AbnormalList'),
  MyAbnormalListCloud: () => import('./exceptions/AbnormalListCloud'),
  PeriodChoose: () => import('./exceptions/PeriodChooser'),
  ExceptionSubmit: () => import('./exceptions/ExceptionAppealForm'),
  LeaveLimit: () => import('./leavebalance/LeaveLimit'),
};
