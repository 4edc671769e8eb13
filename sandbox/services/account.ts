import { phoneKey } from '../data/phones';
import { findTenant } from '../data/tenants';
import type { State } from '../state';
import { bodySign, decrypt, gatewaySign, sealed } from '../wire/ciphers';
import {
  type Call,
  type Endpoints,
  type Fields,
  fields,
  refuse,
  type SignedInCall,
  text,
} from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { keys } from '../wire/settings';

/** Only the named fields were signed; the request may carry more. */
function checkSign(call: Call, signed: Fields): void {
  const timeStamp = text(call, 'timeStamp') || text(call, 'timestamp');
  if (text(call, 'sign').toLowerCase() !== bodySign(signed, timeStamp)) {
    throw new Intruder(`The signature over ${Object.keys(signed).join(', ')} does not match`);
  }
}

const picked = (call: Call, ...names: string[]): Fields =>
  Object.fromEntries(names.map((name) => [name, fields(call.body)[name] ?? call.query[name]]));

function deciphered(call: Call, name: string): string {
  return decrypt(text(call, name)) ?? refuse(`"${name}" cannot be deciphered`, `“${name}”无法解密`);
}

function sendCode(state: State, to: string): void {
  const last = state.codes.get(to);
  if (last && Date.now() - last.at < 50_000) {
    refuse('A code was just sent. Please wait a minute.', '验证码已发送，请一分钟后再试。');
  }
  state.sendCode(to);
}

const wrongCode = () => refuse('The code is wrong or has run out.', '验证码错误或已过期。');

function sendSms(call: Call): Fields {
  checkSign(call, picked(call, 'mobileNum', 'randomUid', 'companyCode'));
  const phone = text(call, 'mobileNum');
  if (!/^\d{6,15}$/.test(phone)) refuse('This is not a phone number.', '手机号码不正确。');
  sendCode(call.state, phoneKey(phone));
  return {};
}

function sendSmsByGateway(call: Call): Fields {
  const { signature, ...signed } = fields(call.body);
  if (String(signature).toLowerCase() !== gatewaySign(signed)) {
    throw new Intruder('The signature of the SMS request does not match');
  }
  sendCode(call.state, phoneKey(text(call, 'phone')));
  return {};
}

function validateSms(call: Call): boolean {
  return call.state.codeHolds(phoneKey(deciphered(call, 'sessionId')), text(call, 'smsCode')) || wrongCode();
}

/** False: the number belongs to somebody else. */
function bindPhone(call: SignedInCall): boolean {
  checkSign(call, picked(call, 'loginName', 'appVersion', 'companyCode'));
  const { state, person, tenant } = call;
  if (deciphered(call, 'loginName').toLowerCase() !== person.loginName) {
    throw new Intruder('A phone can only be bound to the account that is signed in');
  }
  const areaCode = text(call, 'areaCode').replace(/\D/g, '');
  const phone = deciphered(call, 'phoneNumber');
  const key = phoneKey(phone, areaCode);
  if (!state.codeHolds(key, text(call, 'code'))) wrongCode();
  const owner = state.personByPhone(tenant.code, key);
  if (owner && owner !== person) return false;
  state.codes.delete(key);
  Object.assign(person, { phone: areaCode ? phone : key, areaCode: areaCode || '86' });
  return true;
}

/** The text of what is wrong with a new password; empty when nothing is. */
function objection(next: string, old: string, call: Call): string {
  const say = (en: string, zh: string) => (call.language === 'zh' ? zh : en);
  if (next === old) return say('The new password must differ from the old one.', '新密码不能与旧密码相同。');
  if (next.length < 8 || !/\d/.test(next) || !/[a-z]/i.test(next)) {
    return say('Use at least 8 characters, with letters and digits.', '密码至少8位，且须包含字母和数字。');
  }
  return '';
}

/** Answers an empty text when the password was changed, else what is wrong with it. */
function changePassword(call: Call, loginName: string, oldName: string, newName: string): string {
  const tenant = findTenant(call.headers.tenant)?.code ?? '';
  const person = call.state.person(tenant, loginName);
  const old = deciphered(call, oldName);
  if (!person || person.password !== old) return refuse('The old password is wrong.', '旧密码错误。');
  const next = deciphered(call, newName);
  const wrong = objection(next, old, call);
  if (!wrong) Object.assign(person, { password: next, passwordChange: 2 });
  return wrong;
}

function passwordBeforeLogin(call: Call): string {
  checkSign(call, picked(call, 'loginName', 'oldPwd', 'newPwd', 'language'));
  return changePassword(call, deciphered(call, 'loginName'), 'oldPwd', 'newPwd');
}

function passwordByCode(call: Call): Fields {
  const tenant = findTenant(text(call, 'tenant'));
  checkSign(call, { ...picked(call, 'loginName', 'appVersion'), companyCode: text(call, 'tenant') });
  const person = tenant && call.state.person(tenant.code, deciphered(call, 'loginName'));
  const code = text(call, 'code');
  const next = deciphered(call, 'newPassword');
  if (!person || !(call.state.codeHolds(person.email, code) || call.state.spendCode(person, code))) {
    return wrongCode();
  }
  const wrong = objection(next, person.password, call);
  if (wrong) refuse(wrong, wrong);
  Object.assign(person, { password: next, passwordChange: 2 });
  call.state.wrongPasswords.delete(person);
  return {};
}

function userCentreRecord(call: Call): string {
  const credential = /^Basic (.+)$/.exec(call.headers.authorization ?? '')?.[1] ?? '';
  const [client, tenant, password] = Buffer.from(credential, 'base64').toString('utf8').split(':');
  if (client !== 'app' || password !== keys.userCentrePassword || tenant !== text(call, 'tenant')) {
    throw new Intruder('The user centre does not accept this credential');
  }
  const person = call.state.person(findTenant(tenant)?.code ?? '', text(call, 'userName'));
  if (!person) return refuse('There is no such user.', '用户不存在。');
  return sealed({
    userName: person.loginName,
    mobile: person.phone,
    email: person.email,
    isEnabled: !person.disabled,
    properties: [{ key: 'areaCode', value: person.areaCode }],
  });
}

/** Accepted at once, so that the next login from that phone succeeds. */
function acceptPhone(call: SignedInCall): Fields {
  if (text(call, 'personId') !== call.person.personId) throw new Intruder('A phone change for somebody else');
  call.person.boundPhone = text(call, 'mobileId');
  return {};
}

function sendEmailCode(call: Call): Fields {
  checkSign(call, picked(call, 'username', 'emailAddress', 'language'));
  sendCode(call.state, deciphered(call, 'emailAddress'));
  return {};
}

function validateEmailCode(call: Call): boolean {
  checkSign(call, picked(call, 'code', 'emailAddress', 'language'));
  return call.state.codeHolds(deciphered(call, 'emailAddress'), text(call, 'code')) || wrongCode();
}

function bindEmail(call: SignedInCall): boolean {
  const email = deciphered(call, 'emailAddress');
  if (!call.state.codeHolds(email, text(call, 'code'))) wrongCode();
  call.person.email = email;
  return true;
}

/** The web page shows a code; the phone looks at it (0), confirms it (1) or turns it down (2). */
function webLogin({ state, query, person }: SignedInCall): Fields {
  const login = state.webLogins.get(query.UId ?? '');
  const step = Number(query.State);
  if (login?.state !== 'waiting') return { state: step === 0 ? 1 : -1 };
  if (step !== 0) {
    login.state = step === 1 ? 'confirmed' : 'cancelled';
    login.by = person.loginName;
  }
  return { state: step };
}

export const codesAndPasswords: Endpoints = {
  'GET /mobilesaas/v1/smsLanguageTemplate': ({ query }) =>
    ['', '0', '86', '+86'].includes(query.areaCode ?? '') ? 10103 : 10704,
  'GET /mobilesaas/v3/sendSMSMobile': sendSms,
  'GET /mobilesaas/validateSMSCodeMobile': validateSms,
  'GET /smsgateway/sms/timestamp': () => ({ timestamp: String(Date.now()) }),
  'POST /smsgateway/sms/send': sendSmsByGateway,
  'GET /accounts/usercenter/user/usernamebymobile': (call) =>
    call.state.personByPhone(
      findTenant(call.headers.tenant)?.code ?? '',
      text(call, 'areaCode') + text(call, 'mobile'),
    )?.loginName ?? '',
  'GET /mobilesaas/v1/timestamp': () => Date.now(),
  'GET /interfacecloud/api/v1/other/getUnixTime': () => Date.now(),
  'POST /interfacecloud/api/v1/email/send': sendEmailCode,
  'POST /interfacecloud/api/v1/email/validate': validateEmailCode,
  'POST /workforce/Login/SetUserPassword': passwordBeforeLogin,
  'POST /accounts/usercenter/user/modifypassword/appterminal': passwordByCode,
  'POST /accounts/usercenter/app/encrypt/userinfo': userCentreRecord,
};

export const phoneAndPassword: Endpoints<SignedInCall> = {
  'POST /mobilesaas/v3/phone/bind': bindPhone,
  'POST /interfacecloud/api/v1/email/bind': bindEmail,
  'POST /workforce/Login/NewSetUserPassword': (call) =>
    changePassword(call, call.person.loginName, 'OldPwd', 'NewPwd'),
  'POST /attendanceapi/phone/change': acceptPhone,
};

export const ownAccount: Endpoints<SignedInCall> = {
  'GET /workforce/Other/CheckQRLogin': webLogin,
  'POST /workforce/Login/ChangeUserGesturePwd': () => '',
};
