import { getCurrentLanguage } from '@/core/i18n';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { CompanyHelper } from '@/core/tenant';

/** Asks whether another user of the tenant has bound that phone number. */
export async function hasBindPhone(phoneNum: string, areaCode: string): Promise<unknown> {
  const language = await getCurrentLanguage();
  const companyCode = new CompanyHelper().getCompanyCode();
  return post(UrlCatalog.hasBindPhone(), { phoneNum, areaCode, companyCode, language });
}
