import { rememberedCodeLogin, rememberedUser } from '@/core/accounts';
import { EnvConfig } from '@/core/config';
import { decrypt } from '@/core/crypto';
import { LocalStore, writeCopy } from '@/core/db';
import { device } from '@/core/device';
import { t } from '@/core/i18n';
import { LogStore } from '@/core/log';
import { post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { orUnclear } from '@/core/outcome';
import { type LoginResponse, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { sendDeviceInfo } from '@/host/keychain';
import { isAccepted } from './afterLogin';
import { ADFSloginWithCache, loginWithCache } from './cachedRequests';
import { installSession } from './installSession';
import { LoginType } from './loginMethod';
import { rememberedUserId, sealLogin } from './loginRequest';
import { readLogin } from './readReplies';
import { reportPhone } from './reports';
import { ADFSTokenStore } from './ssoStore';

const companyHelper = new CompanyHelper();

/** An answer that can't be read is a failure like any other: it leads back to the login page. */
async function open(cipher: string, loginName: string): Promise<LoginResponse> {
  try {
    return readLogin(JSON.parse(await decrypt(cipher)), loginName);
  } catch {
    throw new RequestError({ text: t('mobile.module.network.common.error') });
  }
}

function accountToSignIn() {
  const remembered = rememberedUser();
  if (remembered) return remembered;
  // After a tenant's change to newer permissions only the person's name is left.
  if (!session.companyResponseData?.verNine?.whetherUseNewPermissions) return undefined;
  const name = LocalStore.first('lastPersonInfo')?.name;
  return name ? LocalStore.where('User', { name }).at(-1) : undefined;
}

function countLogin(reply: LoginResponse, loginName: string): void {
  const name = rememberedUserId(loginName) || reply.UserID;
  const num = (LocalStore.first('phoneChange', { name })?.num ?? 0) + 1;
  writeCopy((tx) => tx.upsert('phoneChange', { name }, { id: 0, num }));
}

/** A new phone was accepted: the count starts again. */
export function userLoginNumResetToZero(loginName = ''): void {
  const name = rememberedUserId(loginName);
  if (name) writeCopy((tx) => tx.upsert('phoneChange', { name }, { id: 0, num: 0 }));
}

/** A login that the back end has answered. Until `enter` is called nobody is signed in, and nothing of it is kept. */
interface AnsweredLogin {
  reply: LoginResponse;
  enter(): Promise<LoginResponse>;
}

/** Asks for a login with a name and a password, or, without them, for the remembered account's. */
export async function requestLogin(typedName?: string, typedPassword?: string): Promise<AnsweredLogin> {
  const typed = typedName !== undefined && typedPassword !== undefined;
  const remembered = typed ? undefined : accountToSignIn();
  const loginName = typedName ?? remembered?.name ?? '';
  // The back end takes no other characters in a password.
  const password = typed ? typedPassword.replace(/[^\x20-\x7f]/g, '') : (remembered?.password ?? '');
  sendDeviceInfo(companyHelper.getCompanyCode(), loginName, EnvConfig.baseUrlMobile).catch(() => {});

  const { request, body } = await sealLogin(
    { loginName, password, refreshToken: remembered?.refreshtoken || undefined },
    session.companyResponseData?.verNine?.showADLogin ?? false,
  );
  LogStore.log(
    `${request.simId}-${device.mobileName}-${device.mobileOS}-${device.deviceName},登录请求`,
    loginName,
  );
  const cipher = await loginWithCache(loginName, body, !typed);
  const reply = await open(cipher, loginName);
  return {
    reply,
    enter() {
      if (reply.IsValid && reply.UserID) {
        countLogin(reply, loginName);
        reportPhone(reply, request);
      }
      return installSession(reply, { method: LoginType.password, loginName, password, cipher });
    },
  };
}

/** The same, and signs in. Resolves with the reply, which is then the session; `checkAfterLogin` tells what comes next. */
export async function setUserLoginRequest(name?: string, password?: string): Promise<LoginResponse> {
  return (await requestLogin(name, password)).enter();
}

/** Signs in with the result of the single sign-on page (`tokenUuid`) or with the token that the last one left. */
export async function ADFSTOLogin(
  loginName: string,
  tokenUuid: string,
  refreshToken: string,
  password = '',
): Promise<LoginResponse> {
  const remembered = loginName ? undefined : accountToSignIn();
  const name = loginName || (remembered?.name ?? '');
  const credentials = {
    loginName: name,
    password: remembered?.password ?? password,
    tokenUuid,
    refreshToken,
  };
  const { body } = await sealLogin(credentials);
  const cipher = await ADFSloginWithCache(name, body, !tokenUuid);
  const reply = await open(cipher, name);
  if (reply.IsValid && reply.UserID) countLogin(reply, name);
  if (reply.refreshToken && isAccepted(reply)) ADFSTokenStore.saveADFSToken(name, reply.refreshToken);
  return installSession(reply, { method: LoginType.singleSignOn, loginName: name, password, cipher });
}

/** Signs in with a code sent by SMS; without a phone number, with what the last such login left on this phone. */
export async function messageLoginCloud(
  phoneNumber: string,
  smsCode: string,
  loginName: string,
  areaCode = '',
): Promise<LoginResponse> {
  const left = rememberedCodeLogin();
  const proof = phoneNumber ? { phoneNumber, areaCode, smsCode } : { refreshToken: left?.refreshtoken ?? '' };
  const { body } = await sealLogin({ loginName, ...proof });
  const url = phoneNumber ? UrlCatalog.messageLogin() : UrlCatalog.messageLoginByToken();
  const cipher = post<string>(url, body, 'messageLogin');
  const reply = await open(
    await (phoneNumber ? orUnclear(cipher, t('mobile.code.spent')) : cipher),
    loginName,
  );
  if (reply.IsValid && reply.UserID) countLogin(reply, reply.LoginName);
  return installSession(reply, { method: LoginType.sms, loginName });
}
