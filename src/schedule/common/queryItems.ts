/*
 * Supplies the company code and app version, read on each call.
 */
import { AppConfig } from '@/core/config';
import { CompanyHelper } from '@/core/tenant';

const tenant = new CompanyHelper();

export const companyAndVersion = () => ({
  companyCode: tenant.getCompanyCode(),
  appVersion: AppConfig.appVersion,
});
