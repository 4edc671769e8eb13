import { encrypt } from '../wire/ciphers';

/** Another name of this machine: for a browser that is another origin, as with real companies' web pages. */
export const webOrigin = (origin: string) => origin.replace('//localhost', '//127.0.0.1');

/** Each service has a path prefix of its own; none is the beginning of another. */
export const environment = (origin: string) => ({
  mobileSaasAddress: `${origin}/mobilesaas/`,
  appLoggerAddress: `${origin}/applog/api/app-log/add`,
  timeServiceAddress: `${origin}/interfaceservice/`,
  mobilePlatformAddress: `${origin}/mobileplatformapi`,
  ALPAddress: `${origin}/language/SAASAPP/`,
});

/** The tenant's own services, under the names by which the app keeps their addresses. */
export function serviceAddresses(origin: string): Record<string, string> {
  const at = (path: string) => `${origin}/${path}`;
  const open = {
    apiAddress: at('workforce/'),
    baseUrlCloud: at('interfacecloud/'),
    userCenterForAppAddress: at('accounts/'),
    userCenterAddress: at('accountcentre/'),
    baseSSOCenter: at('signon/'),
    punchServiceAddress: at('punching/'),
    deviceAddress: at('devices/'),
    scheduleAddress: at('scheduling/'),
    gateWayUrl: at('smsgateway/'),
    dataAnalysisUrl: at('analysis/'),
    MSGCenterAddress: at('noticecentre/'),
    mobilePlatfromPushAddress: at('push/'),
    TMSAddress: at('tenantcare/'),
    configCenterAddress: at('configfiles'),
    annualAddress: at('personreport'),
    annualH5Address: at('personreportpages/'),
    CoreHRAddress: at('corehr/'),
    CoreHRPublicAddress: at('corehrpublic/'),
    newPermissionAddress: at('permissions/'),
    scheduleJavaAddress: at('availability/'),
    serverAttendanceWebJavaAdderss: at('attendancepages/'),
    AttendanceJavaAdderss: at('attendance/'),
    attendanceWebApiAddress: at('attendanceapi/'),
    javaAppPunchAddress: at('apppunch/'),
    BIChartAddress: `${webOrigin(origin)}/bicharts/`,
    baseUrlWallet: at('pay/'),
    payMentAddress: at('payment/'),
    lorvaneUrl: at('zud/'),
    contractH5Url: `${webOrigin(origin)}/contracts/`,
    healthH5: `${webOrigin(origin)}/health/`,
    hotUpdateUrl: at('updates/'),
    integralH5: at('points/h5/'),
    tesselAddress: at('tessel/'),
  };
  // The forwarding service gets these back in headers and reads them itself.
  const forwarded = {
    desApiAddress: open.apiAddress,
    desDeviceAddress: open.deviceAddress,
    desAnnualAddress: open.annualAddress,
    userCenterAddressDes: open.userCenterAddress,
    desBaseSSOCenter: open.baseSSOCenter,
    desCoreHRAddress: open.CoreHRAddress,
    desNewPermissionAddress: open.newPermissionAddress,
    desScheduleJavaServerAddress: open.scheduleJavaAddress,
    desInterfaceConfigCenterAddress: open.configCenterAddress,
    gateWayUrlDes: open.gateWayUrl,
    desScheduleAddress: open.scheduleAddress,
    desMSGCenterAddress: open.MSGCenterAddress,
    serverInnerAddresses: origin,
    serverAttendanceJavaAdderssDes: open.AttendanceJavaAdderss,
    javaApppunchServerAddressDes: open.javaAppPunchAddress,
  };
  return {
    ...open,
    ...Object.fromEntries(Object.entries(forwarded).map(([name, address]) => [name, encrypt(address)])),
  };
}
