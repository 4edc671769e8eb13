import { AppConfig } from '@/core/config';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

const tenant = new CompanyHelper();

export const sessionId = () => session.loginResponseData?.SessionId ?? '';

export const ownPersonId = () => session.loginResponseData?.PersonID ?? '';

export const companyAndVersion = () => ({
  companyCode: tenant.getCompanyCode(),
  appVersion: AppConfig.appVersion,
});

export function accrualFlags() {
  const { isUsedAccrual, isUseNewCalculate } = session.companyResponseData?.verSeven ?? {};
  return { isUsedAccrual, isUseNewCalculate };
}
