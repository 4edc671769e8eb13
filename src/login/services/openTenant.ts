import { rememberedCodeLogin, rememberedUser } from '@/core/accounts';
import { AppConfig, type TenantAddressItem } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { getConfig, LocalStore } from '@/core/db';
import { readLatestPrivacyVersion, saveLatestPrivacyVersion } from '@/core/db/localCaches';
import { NavigationService } from '@/core/navigation';
import { get, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import type { Way } from '@/core/routes';
import { session } from '@/core/session';
import { forgetCredentials } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import { canEvaluatePolicy } from '@/host/safety';
import { findOwnSignIn } from '../signin/services/ownSignIn';
import { quellin } from '../sso/services/customers';
import { checkAfterLogin } from './afterLogin';
import { firstPage, isFirstLaunch, lastPerson, needsConsent, recordConsent } from './consent';
import { getLastLoginType, LoginType } from './loginMethod';
import { ADFSTOLogin, messageLoginCloud, setUserLoginRequest } from './logins';
import { soonOr } from './patience';
import { cheatTip } from './phoneSafety';
import { syncUserInfo, updateRegistIdToRedis } from './reports';
import { ADFSTokenStore } from './ssoStore';
import type { Door } from './startUp';
import { askForLoginModesAhead, loadTenant, TenantError } from './tenant';
import type { Stopwatch } from './timing';
import { askForTodayScheduleAhead } from './todaySchedule';

const companyHelper = new CompanyHelper();

/** What the back end didn't accept is not tried again. */
function forgetRefused(): void {
  if (session.netinfo?.isConnected) forgetCredentials();
}

export function loginPage(params?: { isRefused?: true; userName?: string }): Way {
  if (companyHelper.isSupportCommonOrMobile()) return { name: companyHelper.getLoginRouteName(), params };
  if (companyHelper.isSupportThirdMode()) return { name: companyHelper.getMultipleLoginRouteName(), params };
  return { name: 'CompanyCode' };
}

/** The login that needs nobody's help; undefined when there is nothing to sign in with. */
function rememberedLogin(): (() => Promise<unknown>) | undefined {
  const code = rememberedCodeLogin();
  const token = ADFSTokenStore.getADFSToken();
  const modes = session.multipleLoginType;
  switch (getLastLoginType()) {
    case LoginType.singleSignOn:
      return token ? () => ADFSTOLogin(ADFSTokenStore.getADFSName(), '', token) : undefined;
    case LoginType.sms:
      return code && (() => messageLoginCloud('', '', code.name));
    default:
      // A company may ask for a second proof since the password was kept. The login page asks whether it does.
      return rememberedUser() && modes && modes.twoFactorValidation !== 'Y'
        ? () => setUserLoginRequest()
        : undefined;
  }
}

export const signsInAlone = (): boolean => rememberedLogin() !== undefined;

/** The page that follows the login which is now in the session. */
export async function enterAfterLogin(
  door: Pick<Door, 'showPrivacyTips'>,
  checked = checkAfterLogin(),
): Promise<Way> {
  const next = await checked;
  if (next === 'changePassword' || next === 'deviceChange') {
    forgetRefused();
    // That page also tells why.
    return loginPage({ isRefused: true });
  }
  const { PersonID = '' } = session.loginResponseData ?? {};
  askForTodayScheduleAhead();
  updateRegistIdToRedis(PersonID);
  syncUserInfo(PersonID);
  if (next === 'tab') return { name: 'Tab' };
  if (next === 'agreements') {
    const goActyBack = () => NavigationService.resetTo('Tab');
    return { name: companyHelper.getWebPrivacyActRouteName(), params: { showAgree: 'true', goActyBack } };
  }
  await door.showPrivacyTips();
  return loginPage();
}

async function signIn(door: Door, watch: Stopwatch): Promise<Way> {
  if (companyHelper.isOneOf(AppConfig.companysCode.Quellin)) {
    const account = getConfig(quellin.account)?.value ?? '';
    const ownPage = await findOwnSignIn(account).catch(() => undefined);
    if (ownPage) return ownPage;
  }
  if (getConfig('touchIDEnable')?.enable && rememberedLogin()) {
    // Deleting the phone's fingerprints must not be a way in.
    return (await canEvaluatePolicy()) ? { name: 'TouchIDLogin', params: { keepTime: 1 } } : loginPage();
  }
  return signInRemembered(door, watch);
}

/** Signs in whom this phone remembers. Resolves with the page that follows. */
export async function signInRemembered(
  door: Pick<Door, 'showError' | 'showPrivacyTips'>,
  watch: Stopwatch,
): Promise<Way> {
  if (isFirstLaunch()) return { name: 'Guide' };

  const login = rememberedLogin();
  if (!login) {
    const chooser =
      getLastLoginType() === LoginType.singleSignOn && session.multipleLoginType?.thirdUrls?.length;
    if (!chooser) return loginPage();
    const params = { companyCode: companyHelper.getCompanyCode() };
    return { name: companyHelper.getMultipleLoginRouteName(), params };
  }
  NavigationService.prepare('Tab');
  try {
    await watch.time('login', login());
  } catch (error) {
    if (!(error instanceof RequestError)) throw error;
    door.showError(error.text);
    // A back end that can't answer says nothing about the password.
    if (error.refused) forgetRefused();
    return loginPage();
  }
  return enterAfterLogin(door, watch.time('agreements', checkAfterLogin()));
}

type Latest = { isLatestPrivacy?: boolean; latestVersion?: string } | undefined;

/** A newer common agreement than the person has accepted; only asked for where the tenant wants it. */
async function changedAgreement(): Promise<string | undefined> {
  const companyCode = companyHelper.getCompanyCode();
  const person = lastPerson();
  if (!session.companyResponseData?.originConfig?.enableCommonPrivacy?.configEnable) return undefined;
  if (!companyCode || !person?.name || !person.user_id) return undefined;
  const load = async () => {
    const [loginName, userId] = await Promise.all([encrypt(person.name), encrypt(person.user_id)]);
    const latest = await get<Latest>(UrlCatalog.validateLatestPrivacy({ companyCode, loginName, userId }));
    saveLatestPrivacyVersion(companyCode, person.name, latest ?? {});
    return latest;
  };
  const answer = await soonOr(load(), readLatestPrivacyVersion(companyCode, person.name));
  const { isLatestPrivacy, latestVersion } = answer ?? {};
  const changed = isLatestPrivacy === false && latestVersion;
  return changed && needsConsent(latestVersion, person.user_id, companyCode) ? latestVersion : undefined;
}

/** The start of a phone that knows its company: loads the tenant and signs the remembered person in. */
export async function openTenant(door: Door, watch: Stopwatch, addresses: TenantAddressItem[]): Promise<Way> {
  const loginModes = askForLoginModesAhead(addresses);
  try {
    await watch.time('tenant', loadTenant(undefined, addresses));
  } catch (error) {
    if (!(error instanceof TenantError)) throw error;
    const tip = await cheatTip();
    if (tip) return door.turnAway(tip);
    door.showError(error.text);
    // Within a run the tenant of before is still there.
    if (!AppConfig.apiAddress) return firstPage();
    if (LocalStore.all('User').length > 0) return { name: companyHelper.getLoginRouteName() };
  }
  const [tip, agreement] = await watch.time(
    'checks',
    Promise.all([
      session.companyResponseData?.verNine?.rootCheck ? cheatTip() : undefined,
      changedAgreement().catch(() => undefined),
      loginModes().catch(() => undefined),
    ]),
  );
  if (tip) return door.turnAway(tip);
  if (agreement) {
    await watch.time('consent', door.askConsent());
    recordConsent(agreement);
  }
  return signIn(door, watch);
}
