import { addUrlParams } from '@/core/common';
import { AppConfig } from '@/core/config';
import { randomRange } from '@/core/crypto';
import { t } from '@/core/i18n';
import { getLanguageName, getModuleName } from '@/core/modules';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { showMessage } from '@/ui/overlays/message';
import { flexiblePages, pageTable, walletPages } from './pageTable';
import './texts';

/** What is to be opened; an entry of the work grid can be passed as it is. */
export interface H5PageRequest {
  /** The feature's route name. */
  component?: string;
  /** Its module code. */
  Id?: string;
  /** The address and the names of a feature that the tenant has added by itself. */
  homeUrl?: string;
  moduleName?: string;
  /** From a push notice or a message: `url` is the end of the address, `data` the whole message. */
  from?: 'pushOrMsg';
  url?: string;
  data?: { h5UrlFlag?: number | string; h5FullUrl?: string };
  /** The tenant whose message it is. */
  companyCode?: string;
  /** The way to punch that a check-up is about. */
  punchType?: 'gps' | 'wifi';
}

/** In the address of another company's page: the person's id there, which is known once the page opens. */
export const USER_THERE = '{userThere}';

/** Opens with the route `BridgeWebView` when both are there. */
export interface H5PageLink {
  title: string;
  webUrl: string;
}

const tenant = new CompanyHelper();
const standard = (name: string) => session.companyResponseData?.standardConfig?.[name]?.configValue;
const origin = (name: string) => session.companyResponseData?.originConfig?.[name];
const isSet = (flag: number | string | undefined, value: number) => flag === value || flag === String(value);

/** What every page is told in its address. The random text keeps it from coming out of a cache. */
const visit = () => ({
  language: AppConfig.appLanguage === 'Arabic' ? 'ARABIC' : AppConfig.appLanguage,
  companyCode: tenant.getCompanyCode(),
  v: randomRange(32),
});

type Items = Record<string, string>;

const query = (items: Items) => addUrlParams('', items).slice(1);

/** "2": the tenant runs the feature as a web page. "1": the app's own screen. */
export function getH5OrNative(component: string): '1' | '2' {
  if (!session.companyResponseData?.standardConfig) return '1';
  if (walletPages[component]) return '2';
  const page = pageTable[component];
  return page && (!page.option || isSet(standard(page.option), 2)) ? '2' : '1';
}

export function getTitle(component: string): string {
  const { title = '' } = pageTable[component] ?? walletPages[component] ?? {};
  if (title.startsWith('mobile.')) return t(title);
  return getModuleName(title) || title;
}

const modifyWalletURLAddress = (address: string) => addUrlParams(address, { state: 'zarn' });

/** Addresses of tenants mark where they want to be told about the visit. */
function ownPage(address: string): string {
  const { language, companyCode, v } = visit();
  const marked = ['eruda=true', 'state=zarn'].find((mark) => address.includes(mark));
  if (!marked) return addUrlParams(address, { state: 'zarn', language, companyCode, v });
  const eruda: Items = marked === 'eruda=true' ? { eruda: 'true' } : {};
  return address.replace(marked, () => query({ state: 'zarn', language, ...eruda, companyCode, v }));
}

function messagePage(base: string, { url, data, companyCode }: H5PageRequest): H5PageLink | null {
  // The page brings its own title.
  const title = '  ';
  const now = visit();
  const sender = { companyCode: companyCode || now.companyCode };
  if (isSet(data?.h5UrlFlag, 1)) {
    const address = data?.h5FullUrl;
    return { title, webUrl: address ? addUrlParams(address, { state: 'zarn', ...sender }) : '' };
  }
  if (!url) return null;
  const items = { ...sender, state: 'zarn', language: now.language, v: now.v };
  return { title, webUrl: `${base}?${query(items)}&${url}` };
}

function flexiblePage(component: string): H5PageLink | null {
  if (!AppConfig.tesselAddress) {
    showMessage('error', t('mobile.module.flexi.nocigured'));
    return null;
  }
  const webUrl = `${AppConfig.tesselAddress}#/${pageTable[component]?.path ?? ''}`;
  return { title: getTitle(component), webUrl };
}

/** The web page that the tenant has for a feature; null when the app's own screen is to open. */
export function getHybridH5(request: H5PageRequest): H5PageLink | null {
  const { component = '', Id = '', homeUrl, punchType } = request;
  if (homeUrl && !component) {
    return { title: getLanguageName(request.moduleName), webUrl: ownPage(homeUrl) };
  }
  const base = standard('h5ApiAddress');
  if (!base) return null;
  if (request.from === 'pushOrMsg') return messagePage(base, request);
  if (flexiblePages.includes(Id)) return flexiblePage(component);

  const title = getTitle(component);
  const wallet = walletPages[component];
  if (wallet) {
    const { configEnable, configValue = '' } = origin(wallet.option) ?? {};
    return configEnable ? { title, webUrl: modifyWalletURLAddress(configValue) } : null;
  }
  const page = pageTable[component];
  if (!page || getH5OrNative(component) !== '2') return null;

  const { language, companyCode, v } = visit();
  const ownHome = component === 'HomePage' && origin('appPunchHomeAddress')?.configValue;
  if (ownHome) {
    const items = { state: 'zarn', ruda: 'true', language, companyCode, v };
    return { title, webUrl: addUrlParams(ownHome, items) };
  }
  const about: Items = component === 'clockHealth' && punchType ? { punchType } : {};
  const items = { companyCode, state: 'zarn', language, ...about, v };
  return { title, webUrl: `${base}?${query(items)}#/${page.path}` };
}
