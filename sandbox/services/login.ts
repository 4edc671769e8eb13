import type { Person } from '../data/people';
import { findTenant, type Tenant } from '../data/tenants';
import type { State } from '../state';
import { bodyIsSigned, sealed, unsealed } from '../wire/ciphers';
import { type Call, type Endpoints, type Fields, fields, refuse, type SignedInCall } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { sessionOf, tokenFor } from '../wire/sessions';

const mostWrongPasswords = 5;

const value = (request: Fields, name: string) => String(request[name] ?? '');

/** The record in the envelope, whose own signature covers all that was in it when it was signed. */
function openEnvelope(call: Call): { request: Fields; tenant: Tenant } {
  const request = unsealed(fields(call.body).data);
  if (!request) throw new Intruder('The login record cannot be deciphered');
  if (!bodyIsSigned(request, ['zarnUid']))
    throw new Intruder('The signature of the login record does not match');
  const tenant = findTenant(request.companyCode) ?? refuse('There is no such company.', '公司不存在。');
  return { request, tenant };
}

export function loginFacts(person: Person, mobileId: string) {
  if (person.disabled) refuse('This account has been disabled.', '该账号已停用。');
  const phoneIsKnown = !person.boundPhone || person.boundPhone === mobileId;
  const use = phoneIsKnown && person.passwordChange === 2 ? 'full' : 'half';
  return {
    SessionId: tokenFor(person, use),
    UserID: person.userId,
    PersonID: person.personId,
    LoginName: person.loginName,
    IsValid: phoneIsKnown,
    IsPWDFirstChange: person.passwordChange,
    BackGroundVersion: findTenant(person.tenant)?.backEnd ?? 'Y1',
    Uuid: 'FDA50693-A4E2-4FB1-AFCF-C6EB07647825',
    EmployeeTypeId: findTenant(person.tenant)?.employeeType ?? '1',
  };
}

const loginReply = (person: Person, request: Fields, withRefreshToken = false): string =>
  sealed({
    ...loginFacts(person, value(request, 'mobileId')),
    ...(withRefreshToken && { refreshToken: tokenFor(person, 'refresh') }),
  });

function passwordLogin(call: Call): string {
  const { request, tenant } = openEnvelope(call);
  const { state } = call;
  const person = state.person(tenant.code, value(request, 'loginName'));
  const wrong = (person && state.wrongPasswords.get(person)) ?? 0;
  if (wrong >= mostWrongPasswords) {
    refuse('This account is locked after too many wrong passwords.', '密码错误次数过多，账号已锁定。');
  }
  if (!person || person.password !== value(request, 'password')) {
    if (person) state.wrongPasswords.set(person, wrong + 1);
    return refuse('User name or password is wrong.', '用户名或密码错误。');
  }
  state.wrongPasswords.delete(person);
  return loginReply(person, request);
}

/** A token of an earlier login, in the place of a code or of the sign-on page's result. */
function refreshed(state: State, tenant: Tenant, token: string): Person | undefined {
  const session = token ? sessionOf(token) : undefined;
  if (session?.use !== 'refresh' || session.tenant !== tenant.code || !state.holds(session)) return undefined;
  return state.person(tenant.code, session.login);
}

function singleSignOn(call: Call): string {
  const { request, tenant } = openEnvelope(call);
  const ticket = value(request, 'tokenUuid');
  const person = ticket
    ? call.state.tickets.get(ticket)
    : refreshed(call.state, tenant, value(request, 'refreshToken'));
  call.state.tickets.delete(ticket);
  if (person?.tenant !== tenant.code || person.loginName !== value(request, 'loginName')) {
    return refuse('The single sign-on has run out. Please sign in again.', '单点登录已失效，请重新登录。');
  }
  return loginReply(person, request, true);
}

/** The record holds `phoneNumber`, `areaCode` and `smsCode`, or only the `refreshToken` of an earlier login by code. */
function codeLogin(call: Call): string {
  const { request, tenant } = openEnvelope(call);
  const { state } = call;
  const phone = value(request, 'phoneNumber');
  if (!phone) {
    const known = refreshed(state, tenant, value(request, 'refreshToken'));
    return known
      ? loginReply(known, request, true)
      : refuse('Please sign in with a new code.', '登录已失效，请重新获取验证码。');
  }
  const person = state.personByPhone(tenant.code, value(request, 'areaCode') + phone);
  if (!person || !state.spendCode(person, value(request, 'smsCode'))) {
    return refuse('The code is wrong or has run out.', '验证码错误或已过期。');
  }
  return loginReply(person, request, true);
}

function switchTenant(call: SignedInCall): string {
  const request = unsealed(fields(call.body).data) ?? {};
  const target = findTenant(request.tenantSwitchCode);
  const allowed = target && (target.sisters ?? []).concat(target.code).includes(call.tenant.code);
  const person = allowed && call.state.person(target.code, call.person.loginName);
  if (!person) return refuse('You do not work for that company.', '您不属于该公司。');
  return sealed({
    isVaild: true,
    loginName: person.loginName,
    userId: person.userId,
    personId: person.personId,
    sessionId: tokenFor(person, 'full'),
    IsPWDFirstChange: 2,
  });
}

export const logins: Endpoints = {
  'POST /mobilesaas/v1/login/login': passwordLogin,
  'POST /mobilesaas/v1/adfsLogin/ssoLogin': singleSignOn,
  'POST /mobilesaas/v1/login/messageLogin': codeLogin,
};

export const tenantSwitch: Endpoints<SignedInCall> = {
  'POST /mobilesaas/v1/login/tenantSwitchLogin': switchTenant,
};
