import { findUser } from '@/core/accounts';
import { AppConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { signed } from '@/core/crypto/signed';
import { LocalStore } from '@/core/db';
import { device } from '@/core/device';
import { getCurrentLanguage } from '@/core/i18n';
import { session } from '@/core/session';
import { getNewMobileID, getZarnUId } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import { getDeviceId } from '@/host/keychain';
import { RegistrationId } from '@/host/push';

/** Who signs in, and by what. */
export interface Credentials {
  loginName: string;
  password?: string;
  /** Left by an earlier login of the same kind. */
  refreshToken?: string;
  /** One-time result of the single sign-on page. */
  tokenUuid?: string;
  /** A login by SMS code. */
  phoneNumber?: string;
  areaCode?: string;
  smsCode?: string;
}

export type LoginRequest = Awaited<ReturnType<typeof describeLogin>>;

/** The id under which this phone remembers an account; empty for one that never signed in here. */
export function rememberedUserId(loginName: string): string {
  return findUser(loginName)?.user_id ?? '';
}

export function getLoginCount(loginName: string): number {
  const name = rememberedUserId(loginName);
  return (name && LocalStore.first('phoneChange', { name })?.num) || 0;
}

/** What every login tells of the phone and the app. */
async function describeLogin(credentials: Credentials) {
  const [{ deviceId, simId }, registrationId, language] = await Promise.all([
    getDeviceId(),
    RegistrationId(),
    getCurrentLanguage(),
  ]);
  const { verSeven } = session.companyResponseData ?? {};
  return {
    mobileId: getNewMobileID(deviceId),
    appBundleID: session.appBundleID,
    phoneOnly: verSeven?.mobileEmployeeBindingPhoneFlag,
    ignorePhoneChange: verSeven?.mobileInformationChangePromptFlag,
    isNeedReason: verSeven?.mobileInformationChangeFlag,
    ...credentials,
    registrationId,
    simId,
    phoneModel: device.mobileName,
    phoneSysVersion: device.mobileOS,
    appVersion: AppConfig.appVersion,
    language,
    companyCode: new CompanyHelper().getCompanyCode(),
    resolution: `${device.width / device.hairlineWidth}x${device.height / device.hairlineWidth}`,
    loginNum: getLoginCount(credentials.loginName),
  };
}

/** The login as it travels: nothing of it can be read on the way. `isAdLogin` only belongs to a password login. */
export async function sealLogin(
  credentials: Credentials,
  isAdLogin?: boolean,
): Promise<{ request: LoginRequest; body: { data: string } }> {
  const request = await describeLogin(credentials);
  const envelope = await signed({ ...request, isAdLogin });
  const zarnUid = isAdLogin === undefined ? undefined : await getZarnUId();
  return { request, body: { data: await encrypt(JSON.stringify({ ...envelope, zarnUid })) } };
}
