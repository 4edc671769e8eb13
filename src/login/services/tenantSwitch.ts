import { AppConfig } from '@/core/config';
import { decrypt, encrypt } from '@/core/crypto';
import { t } from '@/core/i18n';
import { post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf, readFlag } from '@/core/read';
import { type LoginResponse, session } from '@/core/session';
import type { SwitchUserData } from '@/core/session/records';
import { isAccepted } from './afterLogin';
import { getShowNewConfigDESFromServer } from './cachedRequests';
import { getBaseMobileConfig } from './cloudAddresses';
import { getLoginAttempt, installSession } from './installSession';
import { getLastLoginType, LoginType } from './loginMethod';
import { areaCodeOf, getApppunchUserInfoDES, readUserCentre } from './people';
import { readLogin } from './readReplies';
import { updateRegistIdToRedis } from './reports';
import { ADFSTokenStore } from './ssoStore';
import { getSysParaInfoFromServer } from './systemParameters';
import { asTenant, loadTenant } from './tenant';
import '../texts';

/** Signs the person in at another of the companies that he works for. Nothing changes here yet. */
async function signInAt(
  tenantSwitchCode: string,
  userName: string,
  sessionId: string,
): Promise<LoginResponse> {
  const data = await encrypt(JSON.stringify({ refreshToken: sessionId, userName, tenantSwitchCode }));
  const cipher = await post<string>(UrlCatalog.getTenantSwitchLogin(), { data }, 'getTenantSwitchLogin');
  const fields = fieldsOf(JSON.parse(await decrypt(cipher)));
  // A login reply, but for the way in which some of its members are written.
  const login = {
    ...fields.wire,
    IsValid: readFlag(fields.raw('isVaild', 'isValid') ?? true),
    LoginName: fields.raw('loginName'),
    UserID: fields.raw('userId'),
    PersonID: fields.raw('personId'),
    SessionId: fields.raw('sessionId'),
    BackGroundVersion: 'Y1',
  };
  const reply = readLogin(login, userName);
  if (!isAccepted(reply)) {
    throw new RequestError({ text: t('mobile.module.login.switch.refused'), refused: true });
  }
  return reply;
}

/** Takes the person to another company. When it rejects, everything is still as it was at the old one. */
export async function tenantSwitchLoginHR(
  companyCode: string,
  loginName: string,
  sessionId: string,
): Promise<void> {
  const person = session.loginResponseData;
  const reply = await signInAt(companyCode, loginName, sessionId);
  const { LoginName: name, refreshToken } = reply;
  const password = getLoginAttempt()?.password;
  // The next start signs in with the same password. Without one it takes the token that the new company has sent.
  const last = getLastLoginType();
  const hasToken = refreshToken && (last === LoginType.sms || last === LoginType.singleSignOn);
  const method = hasToken ? last : LoginType.tenantSwitch;
  await loadTenant(companyCode, undefined, {
    isHere: () => session.loginResponseData === person,
    signIn() {
      if (hasToken && last === LoginType.singleSignOn) ADFSTokenStore.saveADFSToken(name, refreshToken);
      return installSession(reply, { method, loginName: name, password });
    },
  });
}

/** What a page of another company needs to know of the person there. The app itself stays where it is. */
export async function getTenantSwitchData(
  companyCode: string,
  loginName: string,
  sessionId: string,
): Promise<SwitchUserData> {
  const addresses = await getBaseMobileConfig(companyCode);
  if (!addresses) throw new RequestError();
  const showNewConfigData = await asTenant(companyCode, addresses, () =>
    getShowNewConfigDESFromServer(companyCode, AppConfig.appLanguage),
  );
  const reply = await signInAt(companyCode, loginName, sessionId);
  const member = { sessionId: reply.SessionId, serviceAddresses: showNewConfigData.serviceAddresses };
  const there = <T>(send: () => Promise<T>) => asTenant(companyCode, addresses, send, member);

  const name = reply.LoginName;
  const nothing = () => undefined;
  const [sysParaInfo, person, employee] = await Promise.all([
    there(() => getSysParaInfoFromServer(companyCode, showNewConfigData.verSeven)).catch(nothing),
    there(() => readUserCentre({ tenant: companyCode, userName: name })).catch(nothing),
    getApppunchUserInfoDES(name, companyCode, there),
  ]);
  updateRegistIdToRedis(reply.PersonID, companyCode, there);
  return {
    loginName: name,
    userID: reply.UserID,
    personID: reply.PersonID,
    sessionId: reply.SessionId,
    empID: employee.EmpID,
    empName: employee.EmpName,
    phoneNumber: employee.phoneNumber ?? person?.mobile,
    areaCode: areaCodeOf(person),
    companyCode,
    showNewConfigData,
    sysParaInfo,
  };
}
