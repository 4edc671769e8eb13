import { findUser } from '@/core/accounts';
import { AppConfig } from '@/core/config';
import { base64ToBytes, bytesToUtf8 } from '@/core/crypto/bytes';
import { getConfig, LocalStore, setConfig, writeCopy } from '@/core/db';
import {
  type CompanyResponse,
  type LoginResponse,
  resetUser,
  session,
  type UserInfo,
  whenUserLeaves,
} from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { getDeviceId } from '@/host/keychain';

const companyHelper = new CompanyHelper();

// --- The session token ---

/** A token with less time left than this counts as expired. */
const MARGIN_SECONDS = 1800;

export interface TokenPayload {
  /** Unix seconds. */
  exp?: number;
  /** The tenants that the person may switch to. */
  corp_code?: string;
}

function readToken(token: string | undefined): TokenPayload | undefined {
  const payload = token?.split('.')[1]?.replaceAll('-', '+').replaceAll('_', '/');
  if (!payload) return undefined;
  try {
    return JSON.parse(bytesToUtf8(base64ToBytes(payload)));
  } catch {
    return;
  }
}

export function decryptJWTToken(): TokenPayload | undefined {
  return readToken(session.loginResponseData?.SessionId);
}

/** The token at hand, when it was past its end as it came: the phone's clock is wrong and can't judge it. */
let beyondClock: string | undefined;

/** A token that doesn't tell its end is left to the back end to judge. */
export function sessionExp(token: string | undefined, margin = MARGIN_SECONDS): boolean {
  const exp = token === beyondClock ? undefined : readToken(token)?.exp;
  return exp !== undefined && exp - Date.now() / 1000 < margin;
}

/** The session at hand has run out, which a new start mends. Punching offline goes on without one. */
export const isSessionOver = (margin?: number): boolean =>
  !session.isOfflineMode && sessionExp(AppConfig.sessionId, margin);

// --- The remembered account ---

/**
 * Remembers who signed in. Only one account at a time keeps its password: that one is signed in at the next start.
 * Without `updatePassword` the remembered password stays.
 */
export function setUserData(
  reply: Pick<LoginResponse, 'UserID' | 'userInfo'> &
    Pick<UserInfo, 'EmpName' | 'EnglishName' | 'HeadImgUrl'>,
  name: string,
  password = '',
  updatePassword = true,
): void {
  const current = session.loginResponseData;
  const person = current?.userInfo;
  writeCopy((tx) => {
    const own = findUser(name) ?? tx.create('User', { name });
    if (updatePassword) {
      for (const user of LocalStore.where('User', { password: { not: '' } }))
        tx.update(user, { password: '' });
      tx.update(own, { password });
    }
    // The employee's record may arrive later, or not at all: what was known of the same person stays.
    const known = own.user_id === reply.UserID ? own : undefined;
    tx.update(own, {
      // Punches made offline go to this id, so it follows the account.
      user_id: reply.UserID,
      emp_id: reply.userInfo?.EmpID || known?.emp_id || '',
      emp_name: reply.EmpName || person?.EmpName || known?.emp_name || '',
      english_name: reply.EnglishName || person?.EnglishName || known?.english_name || '',
      head_url: reply.HeadImgUrl || person?.HeadImgUrl || known?.head_url || '',
      phone: person?.phoneNumber ?? '',
      refreshtoken: current?.refreshToken ?? '',
      accessToken: current?.SessionId ?? '',
    });
  });
}

/** Whoever comes next has to sign in. */
export function forgetCredentials(): void {
  writeCopy((tx) => {
    for (const user of LocalStore.all('User'))
      tx.update(user, { password: '', refreshtoken: '', accessToken: '' });
    for (const login of LocalStore.all('CodeLogin')) tx.update(login, { refreshtoken: '' });
    tx.delete(LocalStore.all('LoginReply'));
  });
}

/** Forgets every credential on this phone. Punches, settings and the tenant stay, save for the demonstration's. */
export function LoginOut(): void {
  deleteSwitchUserData();
  writeCopy((tx) => {
    forgetCredentials();
    const fingerprint = getConfig('touchIDEnable');
    if (fingerprint) tx.update(fingerprint, { enable: false });
    const company = LocalStore.first('Company');
    if (company?.code === 'trial') tx.update(company, { code: '' });
  });
}

// --- The session at hand ---

/** A new login has replaced `loginResponseData`: whatever is left of the person before goes. */
export function initGlobalUserInfo(): void {
  const reply = session.loginResponseData;
  resetUser();
  session.loginResponseData = reply;
  if (sessionExp(reply?.SessionId)) beyondClock = reply?.SessionId;
}

/** Keeps the reply as it came, still enciphered, for a start at which the back end fails. */
export function saveLoginResponse(sessionId: string, reply: string): void {
  const companyCode = companyHelper.getCompanyCode();
  const user_id = session.loginResponseData?.UserID;
  writeCopy((tx) => {
    tx.delete(LocalStore.all('LoginReply'));
    tx.create('LoginReply', { companyCode, user_id, sessionId, reply });
  });
}

/** The number that signed in by SMS code; empty after every other login. */
export function setSmsLoginType(phoneNumber: string): void {
  writeCopy(() => setConfig('smsLogin', { value: phoneNumber }));
}

/** What the number field of the SMS login starts with. */
export function isSmsLogin(): string {
  return getConfig('smsLogin')?.value ?? '';
}

export function setLoginNameType(loginName: string): void {
  writeCopy(() => setConfig('lastLoginName', { value: loginName }));
}

/** What the name field starts with when no password is remembered. */
export function getLastLoginName(): string {
  return getConfig('lastLoginName')?.value ?? '';
}

export function getPhoneNumber(): string {
  return session.loginResponseData?.userInfo?.phoneNumber || session.tempPhone;
}

/** The id by which the back end knows this phone. */
export function getNewMobileID(deviceId: string): string {
  return deviceId;
}

export async function getZarnUId(): Promise<string> {
  return getNewMobileID((await getDeviceId()).deviceId);
}

// --- Other tenants of the same person ---

/** What a switch to another tenant brought. */
export interface SwitchUserData {
  sessionId?: string;
  userID?: string;
  personID?: string;
  loginName?: string;
  empID?: string;
  empName?: string;
  areaCode?: string;
  phoneNumber?: string;
  companyCode?: string;
  sysParaInfo?: Record<string, string>;
  showNewConfigData?: CompanyResponse;
}

/** In memory only: the records hold session tokens, and the back end gives them again. */
const switchData = new Map<string, SwitchUserData>();
whenUserLeaves(deleteSwitchUserData);

export function getSwitchUserData(companyCode: string): SwitchUserData | undefined {
  return switchData.get(companyCode);
}

export function setSwitchUserData(companyCode: string, record: SwitchUserData): void {
  switchData.set(companyCode, record);
}

export function deleteSwitchUserData(): void {
  switchData.clear();
}

export function getSwitchCodeRealData(companyCode: string): { name?: string } | undefined {
  return session.TMSData?.find((tenant) => tenant.tenant_code?.toLowerCase() === companyCode.toLowerCase());
}
