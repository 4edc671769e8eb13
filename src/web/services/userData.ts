import { isCFCA } from '@/core/common';
import { AppConfig } from '@/core/config';
import { device } from '@/core/device';
import { t } from '@/core/i18n';
import { RequestError } from '@/core/net';
import { type CompanyResponse, session } from '@/core/session';
import {
  getSwitchUserData,
  type SwitchUserData,
  sessionExp,
  setSwitchUserData,
} from '@/core/session/records';
import { CompanyHelper, getHomeCompanyCode } from '@/core/tenant';
import { getTenantSwitchData } from '@/login';
import '../texts';

/** Parts of the configuration that are the app's own business. */
const withheld = [
  'serverAddresses',
  'content',
  'interfaceDelayInfo',
  'forceUpdateConfig',
  'loginPageTip',
  'faceProtocol',
];

function configFor({ serviceAddresses: _, verNine, ...others }: CompanyResponse = {}) {
  const kept = Object.entries(verNine ?? {}).filter(([name]) => !withheld.includes(name));
  return { ...others, verNine: Object.fromEntries(kept) };
}

/**
 * What a page of another company needs to know of the person there. Nobody but the page goes there: punches, badges
 * and all else stay with the company that the person is signed in to.
 */
async function getSwitchTenantUserData(code: string): Promise<SwitchUserData> {
  const known = getSwitchUserData(code);
  if (known && !sessionExp(known.sessionId)) return known;
  const { LoginName = '', SessionId = '' } = session.loginResponseData ?? {};
  const record = await getTenantSwitchData(code, LoginName, SessionId);
  // Somebody else may have signed in meanwhile.
  if (session.loginResponseData?.SessionId !== SessionId) throw new RequestError();
  setSwitchUserData(code, record);
  return record;
}

/**
 * Undefined for a page of the company that the person is signed in to. Rejects when the other company can't be
 * reached: with the login at hand, its page would show or decide what has the same number here.
 */
export async function pageTenant(switchTenant: string | undefined): Promise<SwitchUserData | undefined> {
  const isOther = switchTenant && switchTenant.toLowerCase() !== getHomeCompanyCode().toLowerCase();
  return isOther ? getSwitchTenantUserData(switchTenant) : undefined;
}

function userAt(tenant: SwitchUserData | undefined) {
  if (tenant) {
    const { sessionId, userID, personID, loginName, empID, empName, areaCode, companyCode } = tenant;
    const phoneNumber = tenant.phoneNumber ?? '';
    return { sessionId, userID, personID, loginName, empID, empName, areaCode, phoneNumber, companyCode };
  }
  const reply = session.loginResponseData;
  return {
    sessionId: reply?.SessionId,
    userID: reply?.UserID,
    personID: reply?.PersonID,
    loginName: reply?.userInfo?.LoginName,
    empID: reply?.userInfo?.EmpID,
    empName: reply?.userInfo?.EmpName,
    areaCode: reply?.areaCode,
    phoneNumber: reply?.userInfo?.phoneNumber ?? '',
    companyCode: new CompanyHelper().getCompanyCode(),
  };
}

/** How dark the company's watermark is, by the strength that it has chosen. */
function watermarkColor(styleColor = ''): string {
  // Pages have always got the sum in full, as 0.30000000000000004.
  const [faint, strong, usual] = device.isAndroid ? [0.1, 0.1 + 0.2, 0.2] : [0.05, 0.2, 0.1];
  return `rgba(0,0,0,${styleColor.includes('1') ? faint : styleColor.includes('3') ? strong : usual})`;
}

function platformFor(tenant: SwitchUserData | undefined) {
  const { mobileplatInfo } = session;
  const own = mobileplatInfo?.company;
  if (!own) return mobileplatInfo ?? {};
  const company = { ...own, styleRGBColor: watermarkColor(own.styleColor) };
  for (const name of ['companyName', 'companyCode'] as const) {
    if (tenant && own[name] !== undefined) company[name] = tenant.companyCode;
  }
  return { ...mobileplatInfo, company };
}

function getIdentityData() {
  const identity = session.bestSignInfoData;
  if (!identity) return { verification: false };
  const { name, personId, account, mobile } = identity;
  const proof = isCFCA() ? account : identity.identity;
  return { name, personId, account, ...(mobile && { mobile }), verification: Boolean(proof) };
}

/** What every page of the tenant's web front end may know. */
export const getH5UserInfo = (tenant?: SwitchUserData) => ({
  config: configFor(tenant ? tenant.showNewConfigData : session.companyResponseData),
  user: userAt(tenant),
  sysParaInfo: tenant ? tenant.sysParaInfo : (session.loginResponseData?.SysParaInfo ?? {}),
  moduleList: [],
  noNetwork: t('mobile.module.webview.noNetwork'),
  btnRefresh: t('mobile.module.webview.btnRefresh'),
  language: AppConfig.appLanguage,
  mobileplatInfo: platformFor(tenant),
  identityData: getIdentityData(),
});

/** The same for pages of the other products. */
export const getH5UserInfoByProdLine = (tenant?: SwitchUserData) => ({
  user: userAt(tenant),
  language: AppConfig.appLanguage,
  themeColors: session.companyResponseData?.h5Config?.themeColors ?? {},
  mobileplatInfo: platformFor(tenant),
  identityData: getIdentityData(),
});
