/*
 * Registers people for electronic signing and tells them whether they are registered. With a phone
 * or a bank card this takes two calls: `sendCode` checks the personal data, ties it to a new key
 * and sends a code, then `register` wants the same data with that key and code. `openAccount`
 * needs one call, because it relies on a phone number proved shortly before. All three write to
 * `registrationsOf`, from which `status` reads. The card commands stand apart and simulate a
 * camera that reads text off a card.
 */
import { randomUUID } from 'node:crypto';
import { idCardNumber } from '../data/people';
import { phoneKey } from '../data/phones';
import { shareOfState } from '../state';
import { bodyIsSigned, decrypt, sealed } from '../wire/ciphers';
import { type Fields, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import type { Service } from '../wire/service';
import { bankCardNumber, type Registration, registered, registrationsOf } from './registrations';

type Way = 'phone' | 'card';

/** The personal data that each key was issued for. */
const keysOf = shareOfState(() => new Map<string, string>());

/**
 * `blurred` has no lines, so reading it gives an empty list, just as a card with an unknown name
 * does.
 */
const cards: Record<string, string[]> = {
  front: ['姓名 林悦', '性别 女 民族 汉', '出生 1990年3月7日', `公民身份号码 ${idCardNumber}`],
  back: ['中华人民共和国', '居民身份证', '签发机关 北京市公安局', '有效期限 2020.03.07-2040.03.07'],
  bank: ['Marigold Bank', bankCardNumber.replace(/(\d{4})/g, '$1 ')],
  blurred: [],
};
/**
 * An empty `card` means that none is held up, and the reader then falls back to the card it is
 * asked for.
 */
const cameraOf = shareOfState(() => ({ card: '' }));

/** What the request layer and the user centre add once the fields are signed. */
const unsigned = ['apiAddress', 'zudFlag', 'appVersion', 'userId', 'loginName', 'whetherUseNewPermissions'];

/**
 * Fields named in `unsigned` join the body after signing, so the check has to be told about them
 * or it would not match.
 */
function checkSigned({ body }: SignedInCall): void {
  if (!bodyIsSigned(fields(body), unsigned))
    throw new Intruder('The signature over the fields does not match');
}

export function checkOwn(call: SignedInCall): void {
  if (text(call, 'personId') !== call.person.personId)
    throw new Intruder('"personId" is not the one signed in');
}

/**
 * An empty result counts as missing, so callers always get a text with something in it.
 */
function opened(from: Fields, name: string): string {
  const value = decrypt(from[name]);
  if (!value) throw new Intruder(`"${name}" is missing or not enciphered`);
  return value;
}

/**
 * The name may be written in either language, but has to match exactly. One message covers both
 * name and number, so it doesn't tell which was wrong.
 */
function checkRealName({ person }: SignedInCall, name: string, identity: string): void {
  if (identity !== idCardNumber || ![person.name.en, person.name.zh].includes(name)) {
    refuse('Name and ID number do not match the official records.', '姓名与身份证号不匹配。');
  }
}

/**
 * Both steps of a registration read their fields here, which makes their marks comparable.
 */
function claimOf(call: SignedInCall, way: Way) {
  checkSigned(call);
  checkOwn(call);
  const names = ['name', 'identity', ...(way === 'phone' ? ['mobile'] : ['bankCard', 'bankCardPhoneNum'])];
  const claim: Partial<Registration> = Object.fromEntries(
    names.map((name) => [name, opened(fields(call.body), name)]),
  );
  // The phone way fills `mobile` and the card way `bankCardPhoneNum`, so just one of them is there
  // to use.
  const phone = phoneKey(claim.mobile ?? claim.bankCardPhoneNum ?? '');
  // The mark is a JSON text of the person and the deciphered fields. Their order is fixed by
  // `names`, so equal data gives equal text, and one changed digit gives another mark.
  return { claim, phone, mark: JSON.stringify([call.person.personId, claim]) };
}

const sendCode = (way: Way) => (call: SignedInCall) => {
  const { claim, phone, mark } = claimOf(call, way);
  checkRealName(call, claim.name ?? '', claim.identity ?? '');
  if (way === 'card' && claim.bankCard !== bankCardNumber) {
    refuse('This card is not held under your name.', '银行卡与持卡人信息不匹配。');
  }
  const key = randomUUID();
  // Reached only when name, number and card have passed, so a key also shows that `register`
  // needn't check them again.
  keysOf(call.state).set(key, mark);
  call.state.sendCode(phone);
  return { key };
};

const register = (way: Way) => (call: SignedInCall) => {
  const { state, person } = call;
  const { claim, phone, mark } = claimOf(call, way);
  const key = text(call, 'key');
  // An unknown or used key yields `undefined`, which equals no mark, so it is refused like changed
  // data.
  if (keysOf(state).get(key) !== mark) refuse('Please ask for a new code.', '请重新获取验证码。');
  if (!state.codeHolds(phone, text(call, 'vcode'))) {
    refuse('Please enter the correct verification code.', '请输入正确有效的验证码');
  }
  // This field is optional. If sent, it has to decipher, but its value isn't kept.
  if (text(call, 'signatureStates')) opened(fields(call.body), 'signatureStates');
  // Key and code are used up only after both have passed: a mistyped code leaves the key valid for
  // another try, while a finished registration can't be sent again.
  keysOf(state).delete(key);
  state.codes.delete(phone);
  // Replaces an earlier registration as a whole. After the phone way, `bankCard` is therefore
  // empty, even if a card was registered before.
  registrationsOf(state).set(person, registered(person, claim));
  return {};
};

function openAccount(call: SignedInCall): Fields {
  checkOwn(call);
  const { state, person } = call;
  const body = fields(call.body);
  const credential = fields(body.credential);
  const [name, identity, mobile] = [opened(body, 'name'), opened(body, 'account'), opened(body, 'mobile')];
  // The ID number arrives as `account` and again inside `credential`, and so does the phone
  // number. The deciphered values are compared.
  const isWhole =
    body.userType === '1' &&
    credential.identityType === '0' &&
    opened(credential, 'identity') === identity &&
    opened(credential, 'contactMobile') === mobile;
  if (!isWhole) throw new Intruder('"credential" does not match the account');
  // The number comes without its area code.
  if (![...state.provedPhones.keys()].some((phone) => phone.endsWith(mobile) && state.provedLately(phone))) {
    refuse('Please verify your mobile number first.', '请先验证手机号。');
  }
  checkRealName(call, name, identity);
  registrationsOf(state).set(person, registered(person, { name, identity, mobile }));
  return {};
}

const status = (isCertificateFlow: boolean) => (call: SignedInCall) => {
  checkOwn(call);
  const { state, person } = call;
  // People of the tenant `cfca` have to ask the certificate address and everybody else the other
  // one; a mix-up is an error, not an empty status.
  if ((person.tenant === 'cfca') !== isCertificateFlow) throw new Intruder('The company uses the other flow');
  const registration = registrationsOf(state).get(person);
  // An empty text stands for "not registered"; otherwise the registration goes out sealed, with
  // the person's id as a number.
  return registration ? sealed({ personId: Number(person.personId), ...registration }) : '';
};

const at = '/interfacecloud/api';

export const esign: Service = {
  signedIn: {
    [`GET ${at}/v1/contractForH5/getUserVerifyStatus`]: status(false),
    [`GET ${at}/v1/ContractForCfca/getUserVerifyStatus`]: status(true),
    [`POST ${at}/v2/contractForH5/userRegistrationForVcode`]: sendCode('phone'),
    [`POST ${at}/v2/contractForH5/userRegistrationValidateVcode`]: register('phone'),
    [`POST ${at}/v1/contractForH5/userRegistrationForVcodeWithBankCard`]: sendCode('card'),
    [`POST ${at}/v1/contractForH5/userRegistrationValidateVcodeWithBankCard`]: register('card'),
    [`POST ${at}/v1/signature/getSignatureState`]: (call) => {
      checkSigned(call);
      return [{ signatureDetail: text(call, 'signatureDetails'), state: 1 }];
    },
    'POST /interfacecloud/v2/bestSignUser/userRegistretion': openAccount,
    'POST /analysis/api/dataanalysis/identifycard': () => ({}),
  },
  commands: {
    /** Holds a card before the simulated camera; without one it sees whichever it is asked for. */
    'POST /sandbox/card': ({ state, body: { card = '' } }) => {
      // An empty name passes this check, which is how a card is taken away again.
      if (card && !(String(card) in cards)) throw new Error(`Cards are: ${Object.keys(cards).join(', ')}`);
      cameraOf(state).card = String(card);
    },
    'POST /sandbox/readcard': ({ state, body }) => cards[cameraOf(state).card || String(body.wanted)] ?? [],
  },
};
