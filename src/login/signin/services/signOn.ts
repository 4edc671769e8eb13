import { AppConfig } from '@/core/config';
import type { LoginModes } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import type { SignOnPage } from '../../params';
import { ADFSTokenStore } from '../../services/ssoStore';

type Provider = NonNullable<LoginModes['thirdUrls']>[number];

/** What a company's own sign-in page is opened with. */
export const pageOf = ({ loginUrl, displayName, appExternalBrowser }: Provider): SignOnPage => ({
  isComing: 'adfsLogin',
  weburl: AppConfig.baseSSOCenter + loginUrl,
  displayName,
  appExternalBrowser,
  isADFSLogout: false,
});

/**
 * After a logout, the page that the person had signed in on: it is opened once more, to end its own session as well.
 * In the phone's browser it couldn't come back by itself.
 */
export function pageToLeave(modes: LoginModes | undefined): SignOnPage | undefined {
  const last = ADFSTokenStore.getADFSLoginURL(new CompanyHelper().getCompanyCode());
  const page = modes?.thirdUrls?.map(pageOf).find(({ weburl }) => weburl === last);
  return page && !page.appExternalBrowser ? { ...page, isADFSLogout: true } : undefined;
}
