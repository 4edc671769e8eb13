import { AppConfig } from '@/core/config';
import { LocalStore, writeCopy } from '@/core/db';
import { emit } from '@/core/events';
import { NavigationService } from '@/core/navigation';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { resetUser, session } from '@/core/session';
import { LoginOut } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import { clearCookies } from '@/host/cookies';
import { stopJPushService } from '@/host/push';
import { beginsWithPages } from './loginMethod';
import { ADFSTokenStore } from './ssoStore';

/** Whoever signed in last; his password may be forgotten already. */
const lastLoginName = (): string => LocalStore.first('lastPersonInfo')?.name ?? '';

/** The company's own page is to end its session too. */
function loginPage(isADFSLogout: boolean) {
  const company = new CompanyHelper();
  return isADFSLogout && beginsWithPages()
    ? company.getMultipleLoginRouteName()
    : company.getLoginRouteName();
}

/** Forgets the signed-in person on this phone and leads to the page where the next one signs in. */
export function endSession(): void {
  const userName = lastLoginName();
  // These sign on in the system's browser, whose session the app can't end.
  const isExternal = new CompanyHelper().isOneOf('quarn', 'quarntest');
  const isADFSLogout = ADFSTokenStore.getADFSToken() !== '' && !isExternal;
  const isTrial = new CompanyHelper().getCompanyCode() === 'trial';
  emit('EXIT', true);
  ADFSTokenStore.cleanADFSToken();
  LoginOut();
  stopJPushService().catch(() => {});
  session.registrationId = '';
  if (isTrial) {
    writeCopy(() => new CompanyHelper().setCompanyCode(''));
    NavigationService.resetTo('CompanyCode');
  } else {
    NavigationService.resetTo(loginPage(isADFSLogout), { userName, isADFSLogout });
  }
  // Last, so that no page is drawn again without its person.
  AppConfig.sessionId = '';
  resetUser();
  // Pages that close set cookies once more.
  clearCookies().catch(() => {});
}

/** The back end has ended the session already; it still has to stop sending notices to this phone. */
export function leaveExpiredSession(): void {
  const query = { loginName: lastLoginName() };
  get(UrlCatalog.logoutForNotification(query), 'AboutLoginOut').catch(() => {});
  endSession();
}
