import { AppConfig } from '@/core/config';
import { CompanyHelper } from '@/core/tenant';
import { endpoint } from './endpoint';
import { isCloudGeneration } from './schedules';

const tenant = new CompanyHelper();

function serverTimePath() {
  if (tenant.isCompanyKelDor() && AppConfig.javaUrl) return '{javaUrl}v5/Other/GetServiceTime';
  return isCloudGeneration()
    ? '{baseUrlCloud}api/v5/other/getServiceTime'
    : '{punchApi}v5/Other/GetServiceTime';
}

export const punching = {
  // Submission and matching
  submitEmployeeAttendanceDataByBHT:
    '{punchServiceAddress}api/v1/deviceCloud/app/submitEmployeeAttendanceDataByBHT/{tenant}',
  submitEmployeeAttendanceDataByQR:
    '{punchServiceAddress}api/v1/deviceCloud/app/submitEmployeeAttendanceDataByQR/{tenant}',
  submitLocationPunch:
    '{punchServiceAddress}api/v1/deviceCloud/app/SubmitEmployeeAttendanceDataByMAP/{tenant}',
  submitEmployeeAttendanceDataByWIFI:
    '{punchServiceAddress}api/v1/deviceCloud/app/submitEmployeeAttendanceDataByWIFI/{tenant}',
  getUserDeterminefAddressIsInRestriction:
    '{punchServiceAddress}api/v1/deviceCloud/app/getUserDetermineAddressIsInRestriction/{tenant}?&{record}',
  matchOptimalLocationInfo: '{punchServiceAddress}api/v1/deviceCloud/app/MatchOptimalLocationInfo/{tenant}',
  matchOptimalBHT: '{punchServiceAddress}api/v1/deviceCloud/app/matchOptimalBHT/{tenant}',
  saveAttendanceImage: '{punchServiceAddress}api/v1/deviceCloud/app/uploadEmployeeAttendanceFile/{tenant}',
  getAttendancePunchConfig:
    '{punchServiceAddress}api/v1/deviceCloud/app/getAttendancePunchConfig/{tenant}?{record}',
  getSwitch: '{punchServiceAddress}api/v1/deviceCloud/getSwitch/{tenant}/{switchName}',
  checkNeedCalibrationBHT: '{punchServiceAddress}api/v1/deviceCloud/app/checkNeedCalibrationBHT/{tenant}',
  GetOfflinePunchConfig: '{punchServiceAddress}api/v1/deviceCloud/app/getOfflinePunchConfig',
  SubmitOfflineAttendanceData: '{punchServiceAddress}api/v1/deviceCloud/app/SubmitOfflineAttendanceData',
  submitOfflineLowClock: '{offlinePunchHost}/api/punch-card',
  getUserClockInAndOutInformation: '{api}Attendance/GetAttendanceInfo?sessionID={token}&{record}',
  checkOTLimitPunch: '{punchApi}attendance/CheckOTLimitPunch',
  checkAuth: '{baseUrlCloud}api/v1/checkAuthority',

  // Server time
  getServerTime: () => endpoint(serverTimePath())(),
  getServerTimeNew: '{ServerTimeUrl}api/v1/timeService/getServerTime',

  // Beacons and beacon boxes
  getSysParamUUID: '{punchServiceAddress}api/v1/deviceCloud/app/getSysParamUUID/{tenant}',
  getThirdSysParamUUID: '{punchServiceAddress}api/v1/deviceCloud/app/getThirdSysParamUUID/{tenant}',
  submitBeaconInfo: '{dataAnalysisUrl}api/dap/app/commitClockBeacon',
  getUpdateBeaconInfoForApp: '{dataAnalysisUrl}api/dap/app/getUpdateBeaconInfo',
  saveUpdateBeaconInfoForApp: '{dataAnalysisUrl}api/dap/app/saveUpdateBeaconInfo',
  checkIfNeedInfo: '{deviceAddress}api/v1/deviceCloud/beacon/checkIfNeedInfo',
  saveUpdateBeaconInfo: '{deviceAddress}api/v1/deviceCloud/beacon/saveUpdateBeaconInfo',
  updateBlueTooth: '{deviceAddress}api/v1/deviceCloud/app/updateDeviceMajorMinor/{companyCode}',
  matchValidBHTDevice: '{deviceAddress}api/v1/deviceCloud/app/checkValidBHT/{companyCode}',
  gain3GBlueTooth: '{deviceAddress}api/deviceCloud/app/getThirdBeaconInfo/{companyCode}',
  update3GBlueTooth: '{deviceAddress}api/deviceCloud/app/updateBeaconInfo/{companyCode}',
  getSystemTime: '{deviceAddress}api/deviceCloud/app/getSystemTime/{companyCode}',

  // Punch devices and the phone that a person punches with
  getNeedChangeMachine: '{api}Attendance/GetNeedChangeMachine?sessionId={token}&{record}',
  changeMachineInfo: '{api}Attendance/ChangeMachineInfo',
  getNeedChangeMachineByDevice:
    '{deviceAddress}api/v1/deviceCloud/{companyCode}/groupDevice/mobile/{machineGroupId}/{authToken}',
  changeMachineInfoByDevice: '{deviceAddress}api/v1/deviceCloud/{companyCode}/deviceUpdate/mobile',
  addAppCompanyDevice: '{baseUrlMobile}api/addAppCompanyDevice',
  updateAppDevice: '{baseUrlMobile}api/updateAppDevice',

  // Addresses of positions
  getLocalAddress: '{baseUrlCloud}api/v1/analysisBaiduMapAddress?{record}',
  getLocalAddressNew: '{baseUrlCloud}api/v1/analysisGaodeMapAddress?{record}',

  // Face checks
  verifyPersonIdentity: '{baseUrlCloud}api/v1/verifyFace/verifyPersonIdentity?{record}',
  findIsCreateFace: '{baseUrlCloud}api/v4/verifyFace/findIsCreateFace?{record}',
  detectLiveFace: '{baseUrlCloud}api/v4/verifyFace/detectLiveFace',
  createPersonFace: '{baseUrlCloud}api/v4/verifyFace/createPersonFace',
  verifyPersonFace: '{baseUrlCloud}api/v4/verifyFace/verifyPersonFace',

  // Others
  getDutyReminder: '{baseUrlCloud}api/v1/schedule/dutyReminder?sessionId={token}&{record}',
  setUpdateEmployeeRedis: '{baseUrlCloud}api/v1/login/updateEmployeeRedis',
  getStoresPackageArray: '{baseUrlMobile}v1/api/getStoresPackageArray?{record}',
  getZarnAssitantMessage: '{MSGCenterAddress}v1/noticeCenter/zarn-ai-assistant/messages/statistic?{record}',
} as const;
