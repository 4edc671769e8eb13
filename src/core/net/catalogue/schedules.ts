/*
 * Maps the names of schedule, availability and shift calls to address templates whose braces mark
 * the parts to be filled in. Nearly all entries are plain strings. Two are functions, because
 * their address or items depend on the tenant: they ask isCloudGeneration, hand a template to
 * endpoint and pass the items to what it returns. The tenant is looked up in session on each call,
 * so one import serves whichever tenant is current then, and until its data has arrived the tenant
 * counts as not cloud.
 */
import { session } from '@/core/session';
import { endpoint } from './endpoint';
import type { Query } from './query';

/** The tenant runs on the cloud generation of the back end. */
export const isCloudGeneration = () => session.companyResponseData?.verNine?.javaUrlEnable ?? false;

/**
 * Code that uses an entry must allow for both kinds, string and function. A template without
 * {record} has no place for query items. getDepTimeClass and getNowCircleDate share one template,
 * so only the record can tell these two requests apart.
 */
export const schedules = {
  // Schedules and scheduling
  getEmployeeScheduleInfo: '{customerApi}Schedule/GetEmployeeScheduleInfo?sessionId={token}&{record}',
  getStandardPreviewShoplists: '{baseUrlCloud}api/v1/schedule/getEmployeeBranchInfo?sessionId={token}',
  getStandardPreviewShopDetailNew:
    '{baseUrlCloud}api/v2/schedule/getEmployeeStandardScheduleInfoNew?sessionId={token}&{record}',
  getWeekSelect: '{api}Schedule/WeekSelect?sessionId={token}',
  getDepTimeClass: '{baseUrlMobile}get-info-v6?{record}',
  getNowCircleDate: '{baseUrlMobile}get-info-v6?{record}',
  // apiFlag comes after the spread, so it wins over one in the record: { personId: 7, apiFlag: 5 }
  // becomes { personId: 7, apiFlag: 1 } for a cloud tenant. Without a record the spread adds
  // nothing and the flag goes alone. The 0 is a value like any other; only null and undefined
  // count as having none.
  getBasedSchedule: (record?: Query) =>
    endpoint('{baseUrlCloud}api/v1/schedule/getBasedSchedulingByUnit?{record}')({
      ...record,
      apiFlag: isCloudGeneration() ? 1 : 0,
    }),
  getEmployeeCalendarHours: '{api}Schedule/GetEmployeeCalendarHours?sessionId={token}&{record}',
  // Only these three items are passed on; whatever else the caller puts in the record is dropped.
  // The generation decides about the host and the path, and only the cloud address gets apiFlag.
  // The empty default lets it be called without arguments; the three items are then undefined and
  // count as left out.
  GetTodaySchedule: ({ personId, startDate, endDate }: Query = {}) =>
    isCloudGeneration()
      ? endpoint('{baseUrlCloud}api/v1/schedule/getBasedSchedulingByUnit?sessionId={token}&{record}')({
          personId,
          startDate,
          endDate,
          apiFlag: 1,
        })
      : endpoint('{punchApi}Schedule/GetBasedSchedulingByUnit?sessionId={token}&{record}')({
          personId,
          startDate,
          endDate,
        }),
  getSchedulePersons: '{baseUrlCloud}api/v1/schedule/getEmployeeList?{record}',
  getSubmitScheduleInfo: '{baseUrlMobile}/post-info?peltaUrl={api}Schedule/SubmitScheduleInfo',
  changeSinglePersonScheduleTime:
    '{baseUrlCloud}api/v1/schedule/getSingleSchedule?apiAddress={api}&zudFlag={generation}',
  getSchueduleDetailInfo: '{baseUrlCloud}api/v1/schedule/getScheduleAndLeave?{record}',
  deleteSchedule: '{baseUrlCloud}api/v1/schedule/deleteSchedule?apiAddress={api}&zudFlag={generation}',
  changePersonSchedule: '{baseUrlCloud}api/v1/schedule/quickShifts?apiAddress={api}&zudFlag={generation}',
  GetEmployeeScheduleForFour:
    '{punchApi}Schedule/GetEmployeeScheduleForFour?sessionId={token}&{record}{accrual}',
  GetAttendanceAndSchedule: '{api}Schedule/GetAttendanceAndSchedule?sessionId={token}&{record}',
  GetEmployeeScheduleNextSeven: '{api}Schedule/EmployeeScheduleNextSeven?sessionId={token}&{record}',
  GetScheduleInfo: '{baseUrlCloud}api/v2/schedule/getScheduleInfo?sessionId={token}&{record}',

  // Store schedules and their approval
  getVerifyShoplists: '{baseUrlCloud}api/v2/schedule/getEmployeeBranchInfo?{record}',
  getUserInfoOneDay: '{baseUrlCloud}api/v1/schedule/getUserInfoOneDay?{record}',
  getScheduleApprove: '{scheduleAddress}Schedule/ScheduleApproval/calendar/detail?sessionId={token}&{record}',
  scheduleApprove: '{scheduleAddress}Schedule/ScheduleApproval/approve',
  getScheduleParameter: '{scheduleAddress}Schedule/GetScheduleParameter?{record}',

  // Availability
  submitAvailableTime: '{availabilityApi}Schedule/SubmitAvailableTime',
  appAvaliableTime: '{availabilityApi}Schedule/AppAvaiableTime?{record}',
  GetDateTypeList: '{api}Schedule/DateTypeList?{record}',
  GetAvailavbleTimeDetail: '{availabilityApi}Schedule/AvailavbleTimeDetail?sessionId={token}&{record}',
  GetDeleteEmpAvailableTime: '{availabilityApi}Schedule/DeleteEmpAvailableTime?sessionId={token}&{record}',

  // Shifts
  getMyAvailableShift: '{scheduleAddress}Shifts/GetCanChangeShift?sessionId={token}&{record}',
  GetShiftFromDemandPool: '{scheduleAddress}Shifts/GetShiftFromDemandPool?sessionId={token}&{record}',
  SubmitShiftDemand: '{scheduleAddress}Shifts/SubmitShiftDemand',
  SubmitShiftFormRequest: '{api}Shifts/SubmitShiftFormRequest',
  GetValidChangeShift: '{scheduleAddress}Shifts/GetValidChangeShift?sessionId={token}&{record}',
} as const;
