import { emit } from '@/core/events';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import {
  AllCompanyCodesWhichCheckPrivacyWhenActive,
  getPrivacyAllConfigNew,
} from '../../services/agreements';
import { isLogin } from '../../services/lookups';

/** Some tenants want agreements accepted as soon as they come up, not only at the next login. */
export async function checkPrivacyProtocol(): Promise<void> {
  const companyCode = new CompanyHelper().getCompanyCode().toLowerCase();
  const userId = session.loginResponseData?.UserID;
  if (!AllCompanyCodesWhichCheckPrivacyWhenActive.includes(companyCode) || !userId || !isLogin()) return;
  const { appStoredList } = await getPrivacyAllConfigNew(userId);
  if (appStoredList.length > 0 && session.loginResponseData?.UserID === userId) emit('AGREEMENTS_DUE');
}
