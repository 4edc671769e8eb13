/*
 * Builds the web address of a tenant's chat or assistant page and opens it in a stacked web view.
 * The address begins with a gateway from the session's configuration; without one there is no
 * address, and opening does nothing. Both pages get the same query: language, company code and a
 * random value.
 */
import { AppConfig } from '@/core/config';
import { randomRange } from '@/core/crypto';
import { t } from '@/core/i18n';
import { navigateToComponent } from '@/core/navigation';
import { session } from '@/core/session';
import { dispatch } from '@/core/store';
import { CompanyHelper } from '@/core/tenant';
import './texts';

/** The page of the tenant's chat service or assistant; undefined where there is none. */
export function servicePageUrl(page: 'customer' | 'assistant'): string | undefined {
  const gateway = session.configCenter?.['CurrentCloud:External:GatewayAddress'];
  if (!gateway) return undefined;
  const query = [
    `language=${encodeURIComponent(AppConfig.appLanguage)}`,
    `companyCode=${encodeURIComponent(new CompanyHelper().getCompanyCode())}`,
    `v=${randomRange(32)}`,
  ].join('&');
  if (page === 'customer') {
    return `${gateway}/micro-chat/index.html?state=zarn&hide-chat-header=true&${query}`;
  }
  // Only a `supportedVersion` of exactly 8 counts as older, so missing company data leads to the
  // other assistant. In both addresses the query stands behind the `#`: the page's own code reads
  // it, and the server never gets it.
  const isOlder = session.mobileplatInfo?.company?.supportedVersion === 8;
  return `${gateway}/${isOlder ? 'ai-assistant-h5' : 'ai-assistant-h5-new-calculation'}/#/ai-assistant?state=zarn&${query}`;
}

export function openServicePage(page: 'customer' | 'assistant'): void {
  const webUrl = servicePageUrl(page);
  if (!webUrl) return;
  const title =
    page === 'customer'
      ? t('mobile.module.customservice.customerservice')
      : t('mobile.module.customservice.zarnai');
  dispatch(navigateToComponent('StackedWebView', { title, webUrl, isRefreshBack: true }));
}
