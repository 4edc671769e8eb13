import type { Routes } from '@/core/routes';
import type { Cell } from './grid/cells';
import type { PeriodOption } from './grid/periods';
import type { Unit } from './grid/units';
import type { ShiftNews } from './shifts/confirmations';
import type { ShiftRecord } from './shifts/pool';
import type { ScheduleDay, SchedulePeriod } from './store/approvals';
import type { Store } from './store/previews';

declare module '@/core/routes' {
  interface RouteParams {
    /** `todayTime`: the back end's date of today. */
    MySchedule: { hasSchedule?: boolean; isShowStatusBar?: boolean; todayTime?: string } | undefined;
    MyScheduleCalendar: undefined;
    MonthSchedule: undefined;

    EnableTime: undefined;
    /** `data` is the date. */
    EnableSubmit: { data: string; callback?: () => void };

    StandardPreviewShoplists: undefined;
    ShopItemDetailForSectionList: { data: Store };
    Shoplists: undefined;
    /** `callback` gets 1 after an approval and 0 after a refusal. */
    ShopScheduleList: { id: string; callback?: (result: 0 | 1) => void };
    /** With a `parameterValue` of 1 the refusal needs a comment. */
    ShopRefuse: { id: string; parameterValue: number; callback?: (result: 0 | 1) => void };
    ShopDayList: { id: string; rowData: ScheduleDay; calenderData: SchedulePeriod };

    BasicSchedule: undefined;
    OriDepartment: { callBack: (unit: Unit) => void };
    CycleDate: { selectCycle: PeriodOption; dateCallBack: (option: PeriodOption) => void };
    Calender: undefined;
    /** The callback is also called when the answer was lost, as the shift may have changed. */
    ModifyScheduleTime: { selectData: [Cell]; modifyTimeCallBack: () => void };

    AvailableShift: undefined;
    ChangeShiftSubmit: { data: ShiftRecord };
    /** `toPage` 0: opened from the pool. Otherwise the list of shifts has opened it, with its choice. */
    ApplyShift: { toPage?: 0; data?: ShiftRecord } | undefined;
    /** `toPage` -1 answers with `selectMyShift`, 0 goes on to the offer. `ShiftDate` is the shift chosen so far. */
    EmployeeShiftList: {
      toPage: -1 | 0;
      fromPage: 'ApplyShift' | 'SubmitShift';
      otherID: string;
      ShiftDate?: ShiftRecord;
    };
    ScheduleList: { language?: string; onLoadNotificationMessage?: () => void } | undefined;
    ScheduleDetail: { data: ShiftNews; callback?: () => void };
  }
}

export const routes: Routes = {
  MySchedule: () => import('./mine/MyScheduleAgenda'),
  MyScheduleCalendar: () => import('./mine/MyScheduleCalendar'),
  MonthSchedule: () => import('./mine/MonthSchedule'),
  EnableTime: () => import('./availability/AvailableTimeView'),
  EnableSubmit: () => import('./availability/AvailableTimeSubmit'),
  StandardPreviewShoplists: () => import('./store/StandardPreviewShoplists'),
  ShopItemDetailForSectionList: () => import('./store/ShopItemDetailForSectionList'),
  Shoplists: () => import('./store/Shoplists'),
  ShopScheduleList: () => import('./store/ShopScheduleList'),
  ShopRefuse: () => import('./store/ShopRefuse'),
  ShopDayList: () => import('./store/ShopDayList'),
  BasicSchedule: () => import('./grid/BasicSchedule'),
  OriDepartment: () => import('./grid/OriDepartment'),
  CycleDate: () => import('./grid/CycleDate'),
  Calender: () => import('./grid/Calender'),
  ModifyScheduleTime: () => import('./grid/ModifyScheduleTime'),
  AvailableShift: () => import('./shifts/AvailableShift'),
  ChangeShiftSubmit: () => import('./shifts/ChangeShiftSubmit'),
  ApplyShift: () => import('./shifts/ApplyShift'),
  EmployeeShiftList: () => import('./shifts/EmployeeShiftList'),
  ScheduleList: () => import('./shifts/ScheduleList'),
  ScheduleDetail: () => import('./shifts/ScheduleDetail'),
};
