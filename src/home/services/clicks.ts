import dayjs from 'dayjs';
import { device } from '@/core/device';
import { routeModuleTable } from '@/core/modules';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { findFeature, getFeatures } from './features';

let lastRoute = '';

/** Tells the data-analysis service that a feature was opened: once, until the person has been elsewhere. */
export function saveModuleClickInfoToDataAnalysis(routeName: string): void {
  if (routeName === 'Tab') lastRoute = '';
  const moduleId = routeModuleTable(routeName);
  if (!moduleId || routeName === lastRoute) return;
  lastRoute = routeName;
  if (!getFeatures()) return;
  const { EmpID, EmpName, LoginName } = session.loginResponseData?.userInfo ?? {};
  const record = {
    moduleId,
    moduleName: findFeature(moduleId)?.Name ?? '',
    personCode: EmpID,
    personName: EmpName,
    tenantCode: new CompanyHelper().getCompanyCode(),
    loginName: LoginName,
    clickedTime: dayjs().format('YYYY-M-D H:m:s'),
    phoneType: device.isAndroid ? 1 : 2,
    infoSource: '0',
  };
  const address = UrlCatalog.moduleClickInfoToDataAnalysis();
  post(address, record, 'moduleClickInfoToDataAnalysis').catch(() => {});
}
