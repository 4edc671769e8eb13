import { getVersionId } from '@/core/common';
import { AppConfig, EnvConfig } from '@/core/config';
import { session } from '@/core/session';
import { endpoint } from './endpoint';
import type { Query } from './query';

/** Three customers have a leave module of their own, on a path without the prefix. */
function punchTimePrefix(prefix: string): string {
  const { vornel, brevik, tarvo } = AppConfig.companyCodeList;
  const variant = getVersionId(session.companyResponseData?.version, AppConfig.moduleList.leave);
  return [vornel, brevik, tarvo].includes(variant) ? '' : prefix;
}

export const attendance = {
  // Statistics and exceptions
  getAttendanceStatistics: '{formApi}Exception{prefix}/GetAttendanceStatistics?sessionId={token}&{record}',
  getAttendanceStatisticsNew: '{baseUrlMobile}v1/api/schedule/getEmployeeException?{record}',
  getEmployeeExceptionList:
    '{customerApi}Exception{prefix}/GetEmployeeExceptionList?sessionId={token}&{record}{accrual}',
  getEmployeeExceptionListNew: '{baseUrlMobile}v1/api/schedule/getEmployeeExceptionList?{record}',
  submitEmployeeExceptionFormRequst: '{api}Exception{prefix}/SubmitEmployeeExceptionFormRequst',
  getEmployeeExceptionReasonList: '{api}Exception/GetEmployeeExceptionReasonList',
  getEmployeeAttendanceDetail:
    '{api}Exception{prefix}/GetEmployeeAttendanceDetail?sessionId={token}&{record}',
  getEmployeePunchTimeInfo: (prefix: string, record?: Query) =>
    endpoint('{api}Exception{prefix}/GetEmployeePunchTimeInfo?sessionId={token}&{record}')(
      punchTimePrefix(prefix),
      record,
    ),
  getAttendanceState: '{api}attendance/attendanceComfirmed?{record}',
  submitAttendance: '{api}attendance/attendanceComfirmed/save',
  getEmployeeAttendanceDataNew: '{api}/attendancestatistics/getEmployeeAttendanceDataForH5?{record}',
  getCalendarAttendance: '{api}/attendancestatistics/getAttendanceStatisticsEvents?{record}',
  getAttendanceEvent: '{api}/attendancestatistics/getAttendanceEventsDetail?{record}',
  getOriginCard: (record: Query, companyCode: string) =>
    endpoint('{deviceAddress}api/v1/deviceCloud/app/queryCardData/{companyCode}?{record}')(
      companyCode,
      record,
    ),

  // Leave
  getCreadits: '{api}Leave{prefix}/GetEmployeeLeaveBalance?sessionId={token}&{record}',
  getCreaditsNew: '{formApi}Leave/GetEmployeeLeaveBalanceNew?sessionId={token}{accrual}&startDate=',
  getCreaditsVornel: '{api}Leave_Vornel/GetEmployeeLeaveBalanceNew?sessionId={token}{accrual}&startDate=',
  getHomeCreaditsNew: '{baseUrlMobile}get-info-v6?{record}',
  getHomeCreaditsNewTotal: '{baseUrlMobile}v3/getMyLeaveData?{record}',
  getLeaveApplyType:
    '{api}Leave{prefix}/GetEmployeeCanApplyLeaveTypeListAddCustom?sessionId={token}&{record}',
  /** The address of a page, new at each call so that no cache answers. */
  getWebViewHeightByContent: () => `${EnvConfig.baseUrlMobile}schduleInfo/schdule.html?t=${Date.now()}`,
  getLeaveApplyLast: '{api}Leave{prefix}/GetEmployeeLeaveTime?sessionId={token}&{record}{accrual}',
  getLeaveApplyLastDD: '{api}Leave{prefix}/GetEmployeeLeaveTimeNew?sessionId={token}&{record}{accrual}',
  getEmployeeLeaveReasonList: '{api}Leave{prefix}/GetEmployeeLeaveReasonList',
  getDefaultWorkingModel: '{api}Schedule/GetDefaultWorkingModel?sessionId={token}&{record}',
  SubmitEmployeeLeaveFormRequest: '{api}Leave{prefix}/SubmitEmployeeLeaveFormRequest',
  SubmitEmployeeLeaveFormRequestDD: '{api}Leave{prefix}/SubmitEmployeeLeaveFormRequestAddCustom',
  SubmitEmployeeLeaveFormRequestByLearning: '{api}Leave{prefix}/SubmitEmployeeLeaveFormRequest_Customer',
  getIsNeedToast:
    '{api}Leave_Vornel/IsMeetLeaveHours?sessionId={token}&leaveType={leaveType}&startDate={startDate}',
  SaveAttachment: '{api}v2/Other/SaveAttachment',
  SaveAttachmentForUrlCloud: '{baseUrlCloud}/api/v2/other/saveAttachment',

  // Leave revocation: two screens, two names of the same action
  getEmployeeLeaveInfoByDay: '{api}LeaveDecline/GetEmployeeLeaveInfoByDay?sessionId={token}',
  submitLeaveDeclineForm: '{api}LeaveDecline/SubmintLeaveDeclineForm',
  getEmployeeLeaveDeclineHours: '{api}LeaveDecline/GetEmployeeLeaveDeclineHours?sessionId={token}&{record}',
  getRevokeList: '{api}LeaveDecline/GetEmployeeLeaveDeclineList?sessionId={token}',
  submitRevokeInfo: '{api}LeaveDecline/SubmitLeaveDeclineForm',
  getHours: '{api}LeaveDecline/GetHours',
} as const;
