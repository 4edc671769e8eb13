import { randomUUID } from 'node:crypto';
import type { Person } from '../data/people';
import { findTenant, type Tenant } from '../data/tenants';
import type { State } from '../state';
import { bodyIsSigned, sealed, unsealed } from '../wire/ciphers';
import {
  type Call,
  type Endpoints,
  type Fields,
  fields,
  page,
  redirect,
  refuse,
  type SignedInCall,
} from '../wire/endpoint';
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

function loginReply(person: Person, request: Fields, withRefreshToken = false): string {
  if (person.disabled) refuse('This account has been disabled.', '该账号已停用。');
  const phoneIsKnown = !person.boundPhone || person.boundPhone === request.mobileId;
  const use = phoneIsKnown && person.passwordChange === 2 ? 'full' : 'half';
  return sealed({
    SessionId: tokenFor(person, use),
    UserID: person.userId,
    PersonID: person.personId,
    LoginName: person.loginName,
    IsValid: phoneIsKnown,
    IsPWDFirstChange: person.passwordChange,
    BackGroundVersion: 'Y1',
    Uuid: 'FDA50693-A4E2-4FB1-AFCF-C6EB07647825',
    EmployeeTypeId: '1',
    ...(withRefreshToken && { refreshToken: tokenFor(person, 'refresh') }),
  });
}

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

const signOnPage = (error: string, external: boolean) => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>Copperfield ID</title>
<style>
  body { font: 16px system-ui, sans-serif; margin: 48px auto; max-width: 320px; padding: 0 16px; color: #222 }
  h1 { font-size: 22px } label { display: block; margin: 16px 0 4px }
  input, button { font: inherit; width: 100%; box-sizing: border-box; padding: 10px; border-radius: 8px; border: 1px solid #bbb }
  button { margin-top: 24px; background: #b4602d; border: 0; color: #fff } a { display: block; margin-top: 16px; color: #b4602d }
  [role=alert] { color: #b00020 }
</style>
<h1>Copperfield ID</h1>
${error && `<p role="alert">${error}</p>`}
<form method="post" action="page${external ? '?browser=1' : ''}">
  <label for="name">Name</label><input id="name" name="name" autocapitalize="none" autocomplete="username" required>
  <label for="password">Password</label><input id="password" name="password" type="password" autocomplete="current-password" required>
  <button>Sign in</button>
</form>
<a href="?error=access_denied">I have no Copperfield ID</a>
</html>`;

/** The company's own sign-in, outside the app: it ends on an address with the name and a one-time token. */
export const signOnPages: Endpoints = {
  'GET /signon/page': ({ query }) =>
    page(signOnPage(query.error ? 'Access denied.' : '', query.browser === '1')),
  'POST /signon/page': ({ state, body, query, origin }) => {
    const { name = '', password } = fields(body);
    const person = state.person('signon', String(name));
    if (!person || person.disabled || person.password !== password) {
      return page(signOnPage('Name or password is wrong.', query.browser === '1'));
    }
    const ticket = randomUUID();
    state.tickets.set(ticket, person);
    const result = `loginName=${encodeURIComponent(person.loginName)}&uuid=${ticket}`;
    const address =
      query.browser === '1' ? `zarn://adfs?${result}` : `${origin}/signon/adfsLogin/blank-pages?${result}`;
    return redirect(address);
  },
  'GET /signon/adfsLogin/blank-pages': () =>
    page('<!doctype html><title>Signed in</title><p>You are signed in.</p>'),
};

export const logins: Endpoints = {
  'POST /mobilesaas/v1/login/login': passwordLogin,
  'POST /mobilesaas/v1/adfsLogin/ssoLogin': singleSignOn,
  'POST /mobilesaas/v1/login/messageLogin': codeLogin,
};

export const tenantSwitch: Endpoints<SignedInCall> = {
  'POST /mobilesaas/v1/login/tenantSwitchLogin': switchTenant,
};
