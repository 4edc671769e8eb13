import { AppConfig } from '@/core/config';
import { getConfig, LocalStore } from '@/core/db';
import { device } from '@/core/device';
import { localActionLog } from '@/core/log';
import { RequestError } from '@/core/net';
import { OfflineManager } from '@/core/net/offline';
import type { Way } from '@/core/routes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { getNetworkState, onNetworkChange } from '@/host/app';
import { initialSDK } from '@/host/push';
import { canEvaluatePolicy, safeAppDeviceCheck } from '@/host/safety';
import { type AfterLogin, checkAfterLogin } from './afterLogin';
import { getCommonPrivacy } from './agreements';
import { getBaseMobileConfig } from './cloudAddresses';
import {
  changedAgreement,
  completeFirstConsent,
  isConfirmPrivacy,
  isFirstLaunch,
  recordConsent,
  recordFirstConsent,
} from './consent';
import { getLastLoginType, LoginType } from './loginMethod';
import { ADFSTOLogin, messageLoginCloud, setUserLoginRequest } from './logins';
import { OfflineReason, prepareOffline } from './offline';
import { syncUserInfo, updateRegistIdToRedis } from './reports';
import { ADFSTokenStore } from './ssoStore';
import { getMultipleLoginType, loadTenant, TenantError } from './tenant';
import type { Stopwatch } from './timing';
import { todayScheduleWithCache } from './todaySchedule';

/** What the sequence needs of the launch screen. */
export interface Door {
  /** Resolves when the person has accepted the privacy agreement; whoever refuses leaves the app. */
  askConsent(): Promise<void>;
  /** Says why this phone can't be used, and leaves the app. */
  turnAway(tip: string): Promise<never>;
  /** The tenant's own privacy text, in place of its agreements. */
  showPrivacyTips(): Promise<void>;
  showError(text: string | undefined): void;
}

const companyHelper = new CompanyHelper();

/** An iPhone asks at the first start whether the app may use the network; until then nothing gets through. */
async function networkAllowed(): Promise<void> {
  if (!device.isIos || !(Number.parseFloat(device.mobileOS) > 16) || !isFirstLaunch()) return;
  if (await getNetworkState()) return;
  await new Promise<void>((resolve) => {
    const stop = onNetworkChange((isConnected) => {
      if (!isConnected) return;
      stop();
      resolve();
    });
  });
}

async function firstConsent(door: Door): Promise<void> {
  let version = '';
  getCommonPrivacy()
    .then((answer) => {
      version = answer?.appZarnList?.[0]?.protocolVersion ?? '';
      completeFirstConsent(version);
    })
    .catch(() => {});
  await door.askConsent();
  recordFirstConsent(version);
}

const entry = (): Way => ({ name: isFirstLaunch() ? 'Guide' : 'CompanyCode' });

/** The text of what is wrong with this phone, if anything. */
async function cheatTip(): Promise<string | undefined> {
  const code = await safeAppDeviceCheck();
  if (code === '1' || code === '2') return 'mobile.module.login.cheat.tips';
  return code === '4' ? 'mobile.module.login.root.tips' : undefined;
}

/** The login page that the tenant uses. Credentials that didn't work are dropped, unless only the network was missing. */
export function backToLoginPage(): Way {
  if (session.netinfo?.isConnected) {
    LocalStore.write((tx) => {
      for (const user of LocalStore.where('User', { password: { not: '' } }))
        tx.update(user, { password: '' });
      for (const login of LocalStore.where('CodeLogin', { refreshtoken: { not: '' } })) {
        tx.update(login, { refreshtoken: '' });
      }
    });
  }
  if (companyHelper.isSupportCommonOrMobile()) return { name: companyHelper.getLoginRouteName() };
  return {
    name: companyHelper.isSupportThirdMode() ? companyHelper.getMultipleLoginRouteName() : 'CompanyCode',
  };
}

/** The login that needs nobody's help; undefined when there is nothing to sign in with. */
function rememberedLogin(): (() => Promise<unknown>) | undefined {
  const password = LocalStore.first('User', { password: { not: '' } });
  const code = LocalStore.where('CodeLogin', { refreshtoken: { not: '' } }).at(-1);
  const token = ADFSTokenStore.getADFSToken();
  switch (getLastLoginType()) {
    case LoginType.singleSignOn:
      return token ? () => ADFSTOLogin(ADFSTokenStore.getADFSName(), '', token) : undefined;
    case LoginType.sms:
      return code && (() => messageLoginCloud('', '', code.name));
    default:
      return password && (() => setUserLoginRequest());
  }
}

function goOn(door: Door, next: AfterLogin): Way | Promise<Way> {
  const { PersonID = '' } = session.loginResponseData ?? {};
  switch (next) {
    case 'tab':
    case 'agreements':
      todayScheduleWithCache().catch(() => {});
      updateRegistIdToRedis(PersonID);
      syncUserInfo(PersonID);
      return next === 'tab'
        ? { name: 'Tab' }
        : { name: companyHelper.getWebPrivacyActRouteName(), params: {} };
    case 'privacyTips':
      return door.showPrivacyTips().then(() => ({ name: companyHelper.getLoginRouteName() }));
    default:
      return backToLoginPage();
  }
}

async function signIn(door: Door, watch: Stopwatch): Promise<Way> {
  if (companyHelper.getBusinessSystemVersion() !== '3')
    return { name: 'SelectLogin', params: { transition: 'forVertical' } };
  if (isFirstLaunch()) return { name: 'Guide' };
  if (companyHelper.isOneOf(AppConfig.companysCode.Quellin)) return { name: 'QuellinLogin' };
  if (getConfig('touchIDEnable')?.enable && (await canEvaluatePolicy()))
    return { name: 'TouchIDLogin', params: { keepTime: 1 } };

  const login = rememberedLogin();
  if (!login) {
    const chooser =
      getLastLoginType() === LoginType.singleSignOn && session.multipleLoginType?.thirdUrls?.length;
    if (!chooser) return backToLoginPage();
    return {
      name: companyHelper.getMultipleLoginRouteName(),
      params: { companyCode: companyHelper.getCompanyCode() },
    };
  }
  try {
    await watch.time('login', login());
  } catch (error) {
    door.showError(error instanceof RequestError ? error.text : undefined);
    return backToLoginPage();
  }
  return goOn(door, await watch.time('agreements', checkAfterLogin()));
}

/** From a cold start to the first page that the person can use. */
export async function startUp(door: Door, watch: Stopwatch): Promise<Way> {
  localActionLog('app进入启动页');
  await networkAllowed();
  const addresses = await watch.time('addresses', getBaseMobileConfig());
  if (!addresses) {
    prepareOffline(OfflineReason.serverFailed, true);
    return { name: 'OfflineModel' };
  }
  if (isFirstLaunch() && !isConfirmPrivacy()) await firstConsent(door);
  initialSDK();
  if (session.netinfo?.isConnected === false && new OfflineManager().canOfflineWithNetWorkError()) {
    prepareOffline(OfflineReason.noNetwork);
    return { name: 'OfflineModel' };
  }

  try {
    await watch.time('tenant', loadTenant(undefined, addresses));
  } catch (error) {
    if (!(error instanceof TenantError) || error.reason === 'none') return entry();
    const tip = await cheatTip();
    if (tip) return door.turnAway(tip);
    door.showError(error.text);
    // Within a run the tenant of before is still there.
    if (!AppConfig.apiAddress) return entry();
    if (LocalStore.all('User').length > 0) return { name: companyHelper.getLoginRouteName() };
  }
  const [tip, agreement] = await watch.time(
    'checks',
    Promise.all([
      session.companyResponseData?.verNine?.rootCheck ? cheatTip() : undefined,
      changedAgreement().catch(() => undefined),
      getMultipleLoginType().catch(() => undefined),
    ]),
  );
  if (tip) return door.turnAway(tip);
  if (agreement) {
    await door.askConsent();
    recordConsent(agreement);
  }
  return signIn(door, watch);
}
