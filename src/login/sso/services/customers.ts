import { addUrlParams } from '@/core/common';
import { AppConfig, settings } from '@/core/config';
import { encrypt, randomRange } from '@/core/crypto';
import { getConfig, LocalStore } from '@/core/db';
import { device } from '@/core/device';
import { getCurrentLanguage } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type LoginResponse, session } from '@/core/session';
import { getNewMobileID } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import { getDeviceId } from '@/host/keychain';
import { RegistrationId } from '@/host/push';
import { installSession } from '../../services/installSession';
import { LoginType } from '../../services/loginMethod';
import { readLogin } from '../../services/readReplies';

/** A customer whose people sign in on its own page, which hands the app a code. */
export interface Customer {
  url: string;
  /** The setting that holds the account which was typed on the login screen. */
  account: string;
  /** Where the back end keeps the customer's own name of the account. */
  qasField: string;
  hasState?: true;
}

export const quellin: Customer = {
  url: settings.quellinSignInUrl,
  account: 'quellinLoginName',
  qasField: 'string15',
};
export const corvanta: Customer = {
  url: settings.corvantaSignInUrl,
  account: 'CorvantaName',
  qasField: 'string9',
  hasState: true,
};

export const SSO_LOGIN = 'SSOLogin';

const typedAccount = ({ account }: Customer) => getConfig(account)?.value ?? '';

/** Where the customer's page sends people back to. */
export function redirectUri(): string {
  const entry = session.companyResponseData?.originConfig?.singleLogin;
  return (entry?.configEnable && entry.configValue) || '';
}

/** `hint` is the account as the customer knows it. */
export function signInAddress(customer: Customer, hint = typedAccount(customer)): string {
  return addUrlParams(customer.url, {
    redirect_uri: redirectUri(),
    login_name: typedAccount(customer),
    login_hint: hint,
    ...(customer.hasState && { state: randomRange(32) }),
  });
}

/** Signs in with the code that the customer's page has given. */
export async function SSOLogin(customer: Customer, code: string): Promise<LoginResponse> {
  localActionLog(`${device.mobileName}-${device.mobileOS},登录请求`);
  const loginName =
    typedAccount(customer) || (LocalStore.where('User', { name: { not: '' } }).at(-1)?.name ?? '');
  const [{ deviceId, simId }, registrationId, language, cipher] = await Promise.all([
    getDeviceId(),
    RegistrationId(),
    getCurrentLanguage(),
    encrypt(loginName),
  ]);
  const body = {
    mobileId: getNewMobileID(deviceId),
    loginName: cipher,
    password: code,
    simId,
    phoneModel: device.mobileName,
    phoneSysVersion: device.mobileOS,
    appVersion: AppConfig.appVersion,
    language,
    isClearGesturePwd: 0,
    companyCode: new CompanyHelper().getCompanyCode(),
    registrationId,
    resolution: `${device.width / device.hairlineWidth}x${device.height / device.hairlineWidth}`,
    qasField: customer.qasField,
  };
  const reply = readLogin(await post(UrlCatalog.SSOLogin(), body, SSO_LOGIN), loginName);
  if (!reply.IsValid) return reply;
  return installSession(reply, { method: LoginType.singleSignOn, loginName, isUnknownToCentre: true });
}
