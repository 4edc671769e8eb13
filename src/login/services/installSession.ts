import { AppConfig } from '@/core/config';
import { LocalStore, writeCopy } from '@/core/db';
import { emit } from '@/core/events';
import { keepAnswer, keptAnswer } from '@/core/keptAnswers';
import { type LoginResponse, session, type UserInfo, whenUserLeaves } from '@/core/session';
import {
  initGlobalUserInfo,
  saveLoginResponse,
  setLoginNameType,
  setSmsLoginType,
  setUserData,
} from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import { isAccepted } from './afterLogin';
import { askForAgreementsAhead } from './agreements';
import { LoginType, setLoginMethodRecord } from './loginMethod';
import {
  areaCodeOf,
  contactOf,
  getOwnEmployee,
  takeContact,
  type UserCentreRecord,
  UserInfoDESLoginWithCache,
} from './people';
import { updateEmployeeRedis } from './reports';
import { getSysParaInfoWithLocal } from './systemParameters';
import { getMultipleLoginType } from './tenant';

export interface Login {
  method: LoginType;
  /** The name that was typed or remembered. */
  loginName: string;
  /** Kept for the next start once the login is accepted. */
  password?: string;
  /** Phone and address stand in the employee's record: the user centre doesn't know this company's people. */
  isUnknownToCentre?: true;
  /** The reply as it came. With it, a later start gets in while the back end fails. */
  cipher?: string;
}

/** The name and password of this login. In memory only, and gone with the person. */
let attempt: { loginName: string; password: string; isUnknownToCentre?: true } | undefined;
whenUserLeaves(() => {
  attempt = undefined;
});

export const getLoginAttempt = () => attempt;

const nothing = () => undefined;

/** What pages show of the employee at once, until his record is here. */
const shownEmployee = ({ EmpID, EmpName, EnglishName, HeadImgUrl, Position, DeptName }: UserInfo) => ({
  EmpID,
  EmpName,
  EnglishName,
  HeadImgUrl,
  Position,
  DeptName,
});

function askForContact(userName: string): Promise<UserCentreRecord> {
  if (attempt?.isUnknownToCentre) return getOwnEmployee(userName).then(contactOf);
  return UserInfoDESLoginWithCache({ tenant: new CompanyHelper().getCompanyCode(), userName });
}

/** For a login that couldn't have the person's phone and address. */
export async function syncContact(reply: LoginResponse): Promise<void> {
  takeContact(await askForContact(reply.LoginName), reply, reply.LoginName);
}

/** The record says so of everybody; what the phone has kept of it doesn't. */
export const isEmployeeKnown = ({ userInfo }: LoginResponse) => userInfo?.isFemale !== undefined;

/** The employee's own record arrives a moment after the login. */
export async function syncPunchUserInfo(
  reply: LoginResponse,
  loginName: string,
  record = getOwnEmployee(loginName),
): Promise<void> {
  const employee = await record;
  if (reply !== session.loginResponseData || isEmployeeKnown(reply)) return;
  const { phoneNumber, email } = reply.userInfo ?? {};
  reply.userInfo = {
    ...employee,
    LoginName: employee.LoginName || loginName,
    isFemale: employee.isFemale ?? false,
    phoneNumber,
    email,
  };
  setUserData(reply, loginName, '', false);
  keepAnswer('employee', AppConfig.appLanguage, shownEmployee(employee));
  emit('EMPLOYEE_KNOWN');
  updateEmployeeRedis();
}

/** A tenant that asks for a second proof doesn't want its people signed in by the phone alone. */
function remember(reply: LoginResponse, loginName: string, login: Login): void {
  const modes = session.multipleLoginType;
  if (!isAccepted(reply) || !modes || modes.twoFactorValidation === 'Y') return;
  setUserData(reply, loginName, login.password);
  if (login.cipher) saveLoginResponse(reply.SessionId, login.cipher);
  if (login.method === LoginType.sms && reply.refreshToken) {
    writeCopy((tx) => {
      // Only the last one is signed in by itself.
      for (const other of LocalStore.all('CodeLogin')) tx.update(other, { refreshtoken: '' });
      const { phoneNumber: phoneNum = '' } = reply.userInfo ?? {};
      const values = { refreshtoken: reply.refreshToken, phoneNum, name: loginName };
      tx.upsert('CodeLogin', { personId: reply.PersonID }, values);
    });
  }
}

/**
 * Makes a login reply the session. When this resolves, `loginResponseData` is complete but for the employee's record.
 * Whether the person may go on is told by `checkAfterLogin`.
 */
export async function installSession(reply: LoginResponse, login: Login): Promise<LoginResponse> {
  session.loginResponseData = reply;
  initGlobalUserInfo();
  AppConfig.sessionId = reply.SessionId;
  const { isUnknownToCentre } = login;
  attempt = { loginName: login.loginName, password: login.password ?? '', isUnknownToCentre };

  const loginName = reply.LoginName;
  const accepted = isAccepted(reply);
  if (accepted) {
    askForAgreementsAhead(reply.UserID);
    emit('LOGIN_ACCEPTED');
  }
  const employee = isUnknownToCentre && getOwnEmployee(loginName);
  const [parameters, person] = await Promise.all([
    getSysParaInfoWithLocal().catch(nothing),
    askForContact(loginName).catch(nothing),
    // Whoever comes from another tenant is here before them.
    session.multipleLoginType ?? getMultipleLoginType().catch(nothing),
  ]);
  const contact = person && { phoneNumber: person.mobile ?? '', email: person.email ?? '' };
  Object.assign(reply, {
    SysParaInfo: parameters,
    areaCode: areaCodeOf(person),
    userInfo: {
      EmpName: '',
      ...keptAnswer<UserInfo>('employee', AppConfig.appLanguage),
      LoginName: loginName,
      ...contact,
    },
    // A single sign-on leaves open which form the login screen starts with next time.
    loginPwd: login.method === LoginType.singleSignOn ? undefined : login.method !== LoginType.sms,
  });
  // Another login may have taken over meanwhile.
  if (reply !== session.loginResponseData) return reply;

  const { phoneNumber = '', email = '' } = contact ?? {};
  session.tempPhone = phoneNumber;
  session.userEmail = email;
  setSmsLoginType(login.method === LoginType.sms ? phoneNumber : '');
  if (login.method !== LoginType.singleSignOn) setLoginNameType(login.loginName);
  setLoginMethodRecord(login.method);
  remember(reply, loginName, login);
  if (accepted) syncPunchUserInfo(reply, loginName, employee).catch(nothing);
  return reply;
}
