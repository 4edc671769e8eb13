import { AppConfig, applyServiceAddresses, EnvConfig } from '@/core/config';
import { serviceAddressNames } from '@/core/config/appConfig';
import type { UrlBuilder } from '@/core/net/types';
import { type CompanyResponse, type LoginResponse, resetTenant, resetUser, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { UrlCatalog } from '.';

const tenant = new CompanyHelper();

/** Every service answers under its own name, so that a URL tells which one it goes to. */
const https = (name: string) => `https://${name.toLowerCase()}/`;
const urlOf = (builder: UrlBuilder) => builder(AppConfig.apiAddress, 'TOKEN').replace('https://', '');

beforeEach(() => {
  resetUser();
  resetTenant();
  applyServiceAddresses(Object.fromEntries(serviceAddressNames.map((name) => [name, https(name)])));
  AppConfig.javaUrl = '';
  EnvConfig.baseUrlMobile = https('mobile');
  EnvConfig.mobilePlatformAddress = 'https://platform';
  session.loginResponseData = { SessionId: 'LOGIN', PersonID: 'p/1' } as LoginResponse;
  tenant.setCompanyCode('demo4');
});

test.each<[string, UrlBuilder, string]>([
  [
    'prefix, token and a sorted record without absent items',
    UrlCatalog.getCreadits('_Custom', { b: 'R&D 张', none: undefined, a: 1, empty: '' }),
    'apiaddress/Leave_Custom/GetEmployeeLeaveBalance?sessionId=TOKEN&a=1&b=R%26D%20%E5%BC%A0&empty=',
  ],
  [
    'no record',
    UrlCatalog.getLeaveApplyType(''),
    'apiaddress/Leave/GetEmployeeCanApplyLeaveTypeListAddCustom?sessionId=TOKEN&',
  ],
  [
    'free values',
    UrlCatalog.ManagerFormSearchGet('R&D 张', 'u#1', '1'),
    'apiaddress/StatisticsForm/GetStairDepartmentSearchInfo?sessionId=LOGIN&searchValue=R%26D%20%E5%BC%A0&unitId=u%231&authOrityID=1',
  ],
  [
    'values in the order of the parameters',
    UrlCatalog.requestValidateSMSCode('ZH-CN', 'a+/=', '12&34'),
    'mobile/validateSMSCodeMobile?language=ZH-CN&sessionId=a%2B%2F%3D&smsCode=12%2634',
  ],
  [
    'path segments',
    UrlCatalog.getNotificationMessageNew('demo4', '../p1'),
    'deviceaddress/api/v1/deviceCloud/demo4/authUser/mobile/..%2Fp1',
  ],
  [
    'a record given before its place in the path',
    UrlCatalog.getOriginCard({ pageNum: 0 }, 'demo4'),
    'deviceaddress/api/v1/deviceCloud/app/queryCardData/demo4?pageNum=0',
  ],
  ['the own person', UrlCatalog.zarnpassAccount(), 'platform/api/v1/zarnpass/account/p%2F1'],
  [
    'the API address inside a query',
    UrlCatalog.getSubmitScheduleInfo(),
    'mobile//post-info?peltaUrl=https://apiaddress/Schedule/SubmitScheduleInfo',
  ],
])('%s', (_, builder, url) => {
  expect(urlOf(builder)).toBe(url);
});

test('a builder reads addresses and company when it runs', () => {
  const builder = UrlCatalog.submitLocationPunch();
  tenant.setCompanyCode('reg4');
  AppConfig.punchServiceAddress = https('moved');
  expect(urlOf(builder)).toBe('moved/api/v1/deviceCloud/app/SubmitEmployeeAttendanceDataByMAP/reg4');
});

interface Switch {
  entry: () => UrlBuilder;
  code?: string;
  javaUrl?: string;
  config?: CompanyResponse;
  url: string;
}

const cloud: CompanyResponse = { verNine: { javaUrlEnable: true } };

test.each<Switch>([
  { entry: UrlCatalog.getServerTime, url: 'apiaddress/v5/Other/GetServiceTime' },
  { entry: UrlCatalog.getServerTime, config: cloud, url: 'baseurlcloud/api/v5/other/getServiceTime' },
  {
    entry: UrlCatalog.getServerTime,
    code: 'tamsel',
    javaUrl: https('java'),
    config: cloud,
    url: 'java/v5/Other/GetServiceTime',
  },
  { entry: UrlCatalog.getServerTime, code: 'tamsel', url: 'apiaddress/v5/Other/GetServiceTime' },

  {
    entry: () => UrlCatalog.getEmployeeScheduleInfo({ a: 1 }),
    code: 'vevida',
    javaUrl: https('java'),
    url: 'java/Schedule/GetEmployeeScheduleInfo?sessionId=TOKEN&a=1',
  },
  {
    entry: () => UrlCatalog.getEmployeeScheduleInfo(),
    code: 'vevida',
    url: 'apiaddress/Schedule/GetEmployeeScheduleInfo?sessionId=TOKEN&',
  },

  {
    entry: () => UrlCatalog.getMyForms('_X', { page: 1 }),
    url: 'apiaddress/V5/History_X/GetMyFormsHeadInfo?sessionId=TOKEN&isNewCancelForm=true&page=1',
  },
  {
    entry: () => UrlCatalog.getMyForms('_X', { page: 1 }),
    code: 'learning',
    url: 'apiaddress//History_X/GetMyFormsHeadInfo?sessionId=TOKEN&page=1',
  },

  {
    entry: () => UrlCatalog.getEmployeePunchTimeInfo('_X'),
    config: { version: [{ moduleCode: 'S010030', companyCode: '3' }] },
    url: 'apiaddress/Exception/GetEmployeePunchTimeInfo?sessionId=TOKEN&',
  },
  {
    entry: () => UrlCatalog.getEmployeePunchTimeInfo('_X'),
    config: { version: [{ moduleCode: 'S010030', companyCode: '1' }] },
    url: 'apiaddress/Exception_X/GetEmployeePunchTimeInfo?sessionId=TOKEN&',
  },

  {
    entry: () => UrlCatalog.getBasedSchedule({ unit: 7 }),
    url: 'baseurlcloud/api/v1/schedule/getBasedSchedulingByUnit?apiFlag=0&unit=7',
  },
  {
    entry: () => UrlCatalog.GetTodaySchedule({ personId: 1, startDate: 'a', endDate: 'b', other: 'c' }),
    config: cloud,
    url: 'baseurlcloud/api/v1/schedule/getBasedSchedulingByUnit?sessionId=TOKEN&apiFlag=1&endDate=b&personId=1&startDate=a',
  },

  {
    entry: () => UrlCatalog.getEmployeePayrollInfoNew({ month: 5 }),
    config: { verNine: { salaryAddress: 'http://Payroll/' } },
    url: 'payroll/PayRoll/GetEmployeePayrollInfoNew?SessionID=&month=5',
  },
  {
    entry: () => UrlCatalog.getCreaditsNew(),
    config: { verSeven: { isUsedAccrual: true } },
    url: 'apiaddress/Leave/GetEmployeeLeaveBalanceNew?sessionId=TOKEN&isUsedAccrual=true&isUseNewCalculate=false&startDate=',
  },
  {
    entry: () => UrlCatalog.deleteSchedule(),
    config: { businessSystemVersion: '2' },
    url: 'baseurlcloud/api/v1/schedule/deleteSchedule?apiAddress=https://apiaddress/&zudFlag=2',
  },
])('$url for $code $config', ({ entry, code, javaUrl, config, url }) => {
  if (code) tenant.setCompanyCode(code);
  AppConfig.javaUrl = javaUrl ?? '';
  session.companyResponseData = config;
  expect(urlOf(entry())).toBe(url);
});

test('the config centre is asked with and without a tenant', () => {
  const path = `${EnvConfig.ServerTimeUrl}api/v2/configCenter`;
  expect(UrlCatalog.getConfigFromConfigCenter('')('', '')).toBe(path);
  expect(UrlCatalog.getConfigFromConfigCenter('demo4')('', '')).toBe(`${path}?tenant=demo4`);
});
