/*
 * Handles what proves an account: codes by SMS and e-mail, passwords, the bound phone and address,
 * the login on the web and the pass account. Most requests follow one path: check the signature
 * where there is one, decipher the fields, compare a code or password, and only then change the
 * person or the state. Codes are kept in the state by phone key or e-mail address, so the request
 * that sends a code and the one that uses it must arrive at the same key. A refusal carries a text
 * for the user, while an Intruder is thrown for a request that the app should not make. The
 * endpoints are grouped by whether the caller must be signed in.
 */
import type { Person } from '../data/people';
import { phoneKey } from '../data/phones';
import { findTenant } from '../data/tenants';
import type { Text } from '../data/text';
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
import { caller, Intruder } from '../wire/gate';
import { keys } from '../wire/settings';

/** Only the named fields were signed; the request may carry more. */
function checkSign(call: Call, signed: Fields): void {
  // Requests spell this field in two ways.
  const timeStamp = text(call, 'timeStamp') || text(call, 'timestamp');
  if (text(call, 'sign').toLowerCase() !== bodySign(signed, timeStamp)) {
    throw new Intruder(`The signature over ${Object.keys(signed).join(', ')} does not match`);
  }
}

/**
 * The body wins over the query. A name found in neither stays in the result as undefined.
 */
const picked = (call: Call, ...names: string[]): Fields =>
  Object.fromEntries(names.map((name) => [name, fields(call.body)[name] ?? call.query[name]]));

function deciphered(call: Call, name: string): string {
  return decrypt(text(call, name)) ?? refuse(`"${name}" cannot be deciphered`, `“${name}”无法解密`);
}

function sendCode(state: State, to: string): void {
  const last = state.codes.get(to);
  // Shorter than the minute in the text, so a client that counts down from 60 is not turned away:
  // after 49 seconds a new code is refused, after 50 it is sent.
  if (last && Date.now() - last.at < 50_000) {
    refuse('A code was just sent. Please wait a minute.', '验证码已发送，请一分钟后再试。');
  }
  state.sendCode(to);
}

/** The app goes back to the code on exactly these texts. */
const wrongCode = () => refuse('Please enter the correct verification code.', '请输入正确有效的验证码');

function sendSms(call: Call): Fields {
  // Checked before anything else, so that a request with a wrong signature sends no code and
  // starts no waiting time.
  checkSign(call, picked(call, 'mobileNum', 'randomUid', 'companyCode'));
  const phone = text(call, 'mobileNum');
  if (!/^\d{6,15}$/.test(phone)) refuse('This is not a phone number.', '手机号码不正确。');
  sendCode(call.state, phoneKey(phone));
  return {};
}

function sendSmsByGateway(call: Call): Fields {
  // The signature can't cover itself, so it is taken out. All other fields of the body are signed,
  // whatever their names.
  const { signature, ...signed } = fields(call.body);
  if (String(signature).toLowerCase() !== gatewaySign(signed)) {
    throw new Intruder('The signature of the SMS request does not match');
  }
  sendCode(call.state, phoneKey(text(call, 'phone')));
  return {};
}

function validateSms(call: Call): boolean {
  // Despite its name, the field holds the enciphered phone number.
  const key = phoneKey(deciphered(call, 'sessionId'));
  if (!call.state.codeHolds(key, text(call, 'smsCode'))) wrongCode();
  // Remembered with the time, so that a new password can be set soon afterwards without the code.
  call.state.provedPhones.set(key, Date.now());
  return true;
}

/** Whoever only knows a password must not replace what the account is proved by. */
function checkMayReplace(call: SignedInCall, old: string, next: string): void {
  // Binding for the first time and binding the same value again remain possible, as neither
  // replaces anything.
  if (call.half && old && old !== next) {
    throw new Intruder('What is bound to an account can only be replaced by someone fully signed in');
  }
}

/** False: the number belongs to somebody else. */
function bindPhone(call: SignedInCall): boolean {
  checkSign(call, picked(call, 'loginName', 'appVersion', 'companyCode'));
  const { state, person, tenant } = call;
  if (deciphered(call, 'loginName').toLowerCase() !== person.loginName) {
    throw new Intruder('A phone can only be bound to the account that is signed in');
  }
  // Leaves the digits only: "+86" becomes "86".
  const areaCode = text(call, 'areaCode').replace(/\D/g, '');
  const phone = deciphered(call, 'phoneNumber');
  const key = phoneKey(phone, areaCode);
  if (!state.codeHolds(key, text(call, 'code'))) wrongCode();
  // Only within the company: the same number may belong to an account of another one.
  const owner = state.personByPhone(tenant.code, key);
  if (owner && owner !== person) return false;
  checkMayReplace(call, person.phone && phoneKey(person.phone, person.areaCode), key);
  // The code stays: it may be for a new password, too.
  state.provedPhones.set(key, Date.now());
  // Without an area code the key itself is stored as the phone, with 86 as its code.
  Object.assign(person, { phone: areaCode ? phone : key, areaCode: areaCode || '86' });
  return true;
}

/**
 * The order matters: only the first broken rule is reported. The app gets the same texts as its
 * password policy, so a rule added here is shown and enforced at once.
 */
const passwordRules: { text: Text; holds: (next: string, old: string, person: Person) => boolean }[] = [
  { text: { en: 'At least 8 characters', zh: '至少8个字符' }, holds: (next) => next.length >= 8 },
  { text: { en: 'At least one letter', zh: '至少包含一个字母' }, holds: (next) => /[a-z]/i.test(next) },
  { text: { en: 'At least one digit', zh: '至少包含一个数字' }, holds: (next) => /\d/.test(next) },
  {
    text: { en: 'Not the same character four times in a row', zh: '同一字符不能连续出现四次' },
    // One character and three repeats of it: "aaa1" passes, "aaaa" does not.
    holds: (next) => !/(.)\1{3}/.test(next),
  },
  {
    text: { en: 'Not your user name', zh: '不能包含用户名' },
    // Only the password is put in lower case, so the login name must already be kept that way.
    holds: (next, _, { loginName }) => !next.toLowerCase().includes(loginName),
  },
  {
    text: { en: 'Different from the old password', zh: '不能与旧密码相同' },
    holds: (next, old) => next !== old,
  },
];

/** The text of what is wrong with a new password; empty when nothing is. */
function objection(next: string, person: Person, { language }: Call): string {
  // Compares with the password still stored in the person, so it has to run before the new one is
  // assigned.
  const broken = passwordRules.find(({ holds }) => !holds(next, person.password, person));
  if (!broken) return '';
  return (
    { en: 'The new password breaks a rule: ', zh: '新密码不符合规则：' }[language] + broken.text[language]
  );
}

/** Answers an empty text when the password was changed, else what is wrong with it. */
function changePassword(call: Call, loginName: string, oldName: string, newName: string): string {
  const tenant = findTenant(call.headers.tenant)?.code ?? '';
  const person = call.state.person(tenant, loginName);
  const old = deciphered(call, oldName);
  // An unknown user and a wrong password get the same answer.
  if (!person || person.password !== old) return refuse('The old password is wrong.', '旧密码错误。');
  const next = deciphered(call, newName);
  const wrong = objection(next, person, call);
  // A broken rule is handed back as the result, not refused; the password then stays as it was.
  if (!wrong) Object.assign(person, { password: next, passwordChange: 2 });
  return wrong;
}

function passwordBeforeLogin(call: Call): string {
  // The signature covers the fields as they were sent, so it is checked before they are
  // deciphered.
  checkSign(call, picked(call, 'loginName', 'oldPwd', 'newPwd', 'language'));
  return changePassword(call, deciphered(call, 'loginName'), 'oldPwd', 'newPwd');
}

/** By a code to his phone or address; without one, he must be signed in and have proved his phone a moment ago. */
function isProved(call: Call, person: Person): boolean {
  const { state, headers } = call;
  const phone = phoneKey(person.phone, person.areaCode);
  const code = text(call, 'code');
  // A code that was given decides alone: if it is wrong, a phone proved a moment ago does not
  // help.
  if (code) return state.codeHolds(phone, code) || state.codeHolds(person.email, code);
  return caller(state, headers).person === person && state.provedLately(phone);
}

function passwordByCode(call: Call): Fields {
  const { state } = call;
  const tenant = findTenant(text(call, 'tenant'));
  // The company is signed under another name than the one it has in the request.
  checkSign(call, { ...picked(call, 'loginName', 'appVersion'), companyCode: text(call, 'tenant') });
  const person = tenant && state.person(tenant.code, deciphered(call, 'loginName'));
  // An unknown company, an unknown user and a missing proof all end in the same text.
  if (!person || !isProved(call, person)) return wrongCode();
  const next = deciphered(call, 'newPassword');
  const wrong = objection(next, person, call);
  // Refused before the codes are forgotten, so the user can try another password with the same
  // code.
  if (wrong) refuse(wrong, wrong);
  Object.assign(person, { password: next, passwordChange: 2 });
  // With the new password in place, earlier failed attempts no longer count, and the codes that
  // allowed the change can't be used for another.
  state.wrongPasswords.delete(person);
  state.forgetCodes(person);
  return {};
}

function userCentreRecord(call: Call): string {
  const credential = /^Basic (.+)$/.exec(call.headers.authorization ?? '')?.[1] ?? '';
  // Three parts instead of the usual two: client, tenant and password, with colons between them.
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
    expiryDate: person.expiryDate,
    properties: [{ key: 'areaCode', value: person.areaCode }],
  });
}

/** Accepted at once, so that the next login from that phone succeeds. */
function acceptPhone(call: SignedInCall): Fields {
  if (text(call, 'personId') !== call.person.personId) throw new Intruder('A phone change for somebody else');
  const phone = text(call, 'mobileId');
  if (!phone) throw new Intruder('A phone change without the new phone');
  // A request from the punch page ("1") may do without.
  if (text(call, 'changeType') !== '1' && !text(call, 'changeReason'))
    refuse('Please tell why you changed your phone.', '请填写更换手机的原因。');
  call.person.boundPhone = phone;
  return {};
}

function sendEmailCode(call: Call): Fields {
  checkSign(call, picked(call, 'username', 'emailAddress', 'language'));
  const address = deciphered(call, 'emailAddress');
  if (!/^\S+@\S+$/.test(address)) refuse('This is not an e-mail address.', '邮箱地址不正确。');
  sendCode(call.state, address);
  return {};
}

function validateEmailCode(call: Call): boolean {
  checkSign(call, picked(call, 'code', 'emailAddress', 'language'));
  // Either true or a refusal, never false. Unlike the check of an SMS code, it leaves no proof
  // behind, so binding the address asks for the code again.
  return call.state.codeHolds(deciphered(call, 'emailAddress'), text(call, 'code')) || wrongCode();
}

function bindEmail(call: SignedInCall): boolean {
  const email = deciphered(call, 'emailAddress');
  if (!call.state.codeHolds(email, text(call, 'code'))) wrongCode();
  const owner = call.state.people.find((one) => one.tenant === call.tenant.code && one.email === email);
  // False tells the app that a colleague has this address. Binding one's own address again is
  // fine.
  if (owner && owner !== call.person) return false;
  checkMayReplace(call, call.person.email, email);
  call.person.email = email;
  return true;
}

/** The web page shows a code; the phone looks at it (0), confirms it (1) or turns it down (2). */
function webLogin({ state, query, person }: SignedInCall): Fields {
  const login = state.webLogins.get(query.UId ?? '');
  const step = Number(query.State);
  // A login that is unknown, confirmed or cancelled can't be changed any more: looking at it gives
  // 1, trying to decide gives -1.
  if (login?.state !== 'waiting') return { state: step === 0 ? 1 : -1 };
  if (step !== 0) {
    // Changed in place, in the object that the state holds, so whoever reads the login there next
    // sees the decision and who made it.
    login.state = step === 1 ? 'confirmed' : 'cancelled';
    login.by = person.loginName;
  }
  return { state: step };
}

/**
 * These take a plain call, so they also work before signing in. A handler that needs to know who
 * is calling must find out itself, as the password change by code does.
 */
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
  'GET /accounts/usercenter/user/app/passwordpolicy': ({ language }) =>
    passwordRules.map((rule) => rule.text[language]),
  'POST /accounts/usercenter/app/encrypt/userinfo': userCentreRecord,
};

/**
 * Here the person comes from the sign-in, so no request can name another account to be changed.
 */
export const phoneAndPassword: Endpoints<SignedInCall> = {
  'POST /mobilesaas/v3/phone/bind': bindPhone,
  'POST /interfacecloud/api/v1/email/bind': bindEmail,
  'POST /workforce/Login/NewSetUserPassword': (call) =>
    changePassword(call, call.person.loginName, 'OldPwd', 'NewPwd'),
  'POST /attendanceapi/phone/change': acceptPhone,
};

function sendPassCode(call: SignedInCall): Fields {
  // The message kind must fit the area code: "0" for 86, with or without the plus, and "2" for all
  // others.
  const kind = ['86', '+86'].includes(text(call, 'areaCode')) ? '0' : '2';
  if (text(call, 'msgType') !== kind) throw new Intruder('"msgType" does not match the area code');
  sendCode(call.state, phoneKey(text(call, 'phoneNum')));
  return {};
}

function openPassAccount(call: SignedInCall): Fields {
  const { state, person } = call;
  // The person is described in an object nested in the body, and both the id and the company must
  // fit the one signed in.
  const { personId, tenant } = fields(fields(call.body).userInfo);
  if (personId !== person.personId || tenant !== person.tenant) {
    throw new Intruder('A pass account is only for the person signed in');
  }
  const phone = text(call, 'phoneNum');
  if (!state.codeHolds(phoneKey(phone, text(call, 'areaCode')), text(call, 'verifyCode'))) wrongCode();
  // One phone per person: registering again replaces the earlier one.
  state.passAccounts.set(person.personId, phone);
  return {};
}

export const ownAccount: Endpoints<SignedInCall> = {
  'POST /mobileplatformapi/api/v1/sms/send': sendPassCode,
  'POST /mobileplatformapi/api/v1/zarnpass/register': openPassAccount,
  'GET /workforce/Other/CheckQRLogin': webLogin,
};
