/*
 * Runs the points account: balance, withdrawals, its own password and the link to Alipay, whose
 * app is played here too. `service` compares the caller's names with the session and seals the
 * answer. Linking passes through three steps that share `alipayOf`: `getAuthInfoStr` records a
 * request, `alipay` trades it for a code, and `getAuthUserInfo` redeems the code and stores a
 * nickname. That nickname then serves as the sign that an account is linked.
 */
import { randomUUID } from 'node:crypto';
import { dateTimeText } from '../data/times';
import { checkOwn } from '../esign';
import { registeredPhone, registrationsOf } from '../esign/registrations';
import { shareOfState } from '../state';
import { decrypt, unsealed } from '../wire/ciphers';
import { type Endpoints, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import type { Command } from '../wire/service';
import { keys } from '../wire/settings';
import { type Accounts, accountsOf, balanceOf, entry, once, paidOutOf } from './accounts';
import { centsOf, pageOf, sealBlocks, yuan } from './money';

type Points = Accounts['points'];

/**
 * The verdicts of a password check as the app reads them. `savePassword` also answers with `wrong`
 * when a recent proof by phone is missing.
 */
const codes = { right: '0', wrong: '1', locked: '2' };

/** Authorization requests that Alipay has yet to see, and the codes that it has given out. */
const alipayOf = shareOfState(() => ({
  requests: new Set<string>(),
  codes: new Set<string>(),
  status: '9000',
}));

const service = (handle: (call: SignedInCall, points: Points) => unknown) => (call: SignedInCall) => {
  const { loginName, tenant } = call.person;
  // `text` looks in the body first and then in the query, so the same test serves GET and POST.
  if (text(call, 'userName') !== loginName || text(call, 'tenantCode') !== tenant) {
    throw new Intruder('"userName" and "tenantCode" are not those signed in');
  }
  return sealBlocks(handle(call, accountsOf(call).points), keys.points);
};

function withdraw(call: SignedInCall, points: Points, order: string) {
  const means = text(call, 'orderMeans');
  // The form of the order is tested before the password, so a malformed order never reaches the
  // password check.
  if (
    text(call, 'orderType') !== '0' ||
    !['1', '2'].includes(means) ||
    !/^\d{14}$/.test(text(call, 'timestamp'))
  ) {
    throw new Intruder('This is no withdraw order');
  }
  const verdict = points.password.check(text(call, 'password'));
  // A wrong or locked password is a normal, sealed answer with a code, whereas the refusals below
  // are thrown and bypass the sealing in `service`.
  if (verdict !== 'right') return { errorCode: codes[verdict] };
  const cents = centsOf(fields(call.body).orderMoney);
  // Means "2" needs a linked Alipay account; means "1" goes ahead without one.
  if (means === '2' && !points.nickName) refuse('No Alipay account is linked.', '未绑定支付宝账户。');
  if (cents > balanceOf(points)) refuse('You do not have that many points.', '积分余额不足。');
  // The entry has no `about`, which is why `coinlist` falls back to "Points withdrawn" for it.
  // Adding it in front keeps the list newest first.
  points.entries.unshift(entry({ kind: 'payout', cents, at: new Date(), order }));
  return { errorCode: codes.right };
}

function savePassword(call: SignedInCall, { password }: Points) {
  const { state, person } = call;
  // The first password can be set freely; replacing it takes a recent proof for the registered
  // number.
  if (password.isSet && !state.provedLately(registeredPhone(state, person)))
    return { errorCode: codes.wrong };
  password.set(text(call, 'password'));
  return { errorCode: codes.right };
}

const at = '/pay/api/pay/app/zarn-coin';

export const points: Endpoints<SignedInCall> = {
  [`GET ${at}/user`]: service((_, own) => ({
    zarnCoin: Number(yuan(balanceOf(own))),
    orderSum: Number(yuan(paidOutOf(own.entries))),
    password: own.password.isSet ? 'set' : '',
    alipay: own.nickName ? '2088000000000001' : 0,
    remark: own.nickName ? { nickName: own.nickName } : 0,
  })),
  [`GET ${at}/coinlist`]: service(({ query, language }, { entries }) => ({
    total: entries.length,
    data: pageOf(entries, query).map(({ kind, cents, about, at: time }) => ({
      promt: (about ?? { en: 'Points withdrawn', zh: '积分提现' })[language],
      time: dateTimeText(time),
      coin: `${kind === 'payout' ? '-' : '+'}${Number(yuan(cents))}`,
      orderStatus: kind === 'payout' ? 0 : 1,
    })),
  })),
  [`GET ${at}/judge-locked`]: service((_, { password }) =>
    password.isLocked
      ? { errorCode: '2', limitTime: dateTimeText(new Date(password.lockedUntil)) }
      : { errorCode: '1' },
  ),
  [`POST ${at}/judge-pwd`]: service((call, { password }) => ({
    errorCode: codes[password.check(text(call, 'password'))],
  })),
  [`POST ${at}/applyWithdraw`]: service((call, own) => once(call, (order) => withdraw(call, own, order))),
  [`POST ${at}/save-user`]: service(savePassword),
  [`GET ${at}/getAuthInfoStr`]: ({ state }) => {
    const authInfoStr = `apiname=com.alipay.account.auth&target_id=${randomUUID()}`;
    // The entire string is remembered, because `alipay` looks up exactly the text that the app
    // passes on.
    alipayOf(state).requests.add(authInfoStr);
    return sealBlocks({ authInfoStr }, keys.points);
  },
  [`GET ${at}/getAuthUserInfo`]: service((call, own) => {
    // `delete` returns true only for a code that was there, so this tests the code and uses it up
    // in one step.
    if (!alipayOf(call.state).codes.delete(text(call, 'authCode'))) throw new Intruder('Unknown "authCode"');
    // Linking again switches the ending: the first link ends in 1, the next in 2, then 1 again, so
    // a change of account is visible.
    own.nickName = `${call.person.name.en} ${own.nickName?.endsWith('1') ? 2 : 1}`;
    return { nick_name: own.nickName };
  }),

  'GET /interfacecloud/api/v1/bestSignUser/getUserIntegralStatus': (call) => {
    checkOwn(call);
    return { status: accountsOf(call).points.isOpen };
  },
  'GET /interfacecloud/api/v1/bestSignUser/updateUserIntegralStatus': (call) => {
    checkOwn(call);
    // Points can be opened only after the person has registered a name.
    if (!registrationsOf(call.state).has(call.person))
      refuse('Please verify your name first.', '请先实名认证。');
    accountsOf(call).points.isOpen = true;
    return {};
  },
  'POST /integral/api/v1/integral/produceIntegral': (call) => {
    const { companyCode, personId, eventType, integralType, date } = fields(call.body);
    // The person's id arrives enciphered, the company code in the clear. A valid event is
    // acknowledged without adding an entry.
    if (decrypt(personId) !== call.person.personId || companyCode !== call.person.tenant)
      throw new Intruder('Not the one signed in');
    if (
      eventType !== 'stand_login' ||
      integralType !== 1 ||
      !/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/.test(String(date))
    )
      throw new Intruder('This is no points event');
    return {};
  },
  'POST /integral/api/v1/integral/insertUser': (call) => {
    // Data that cannot be unsealed gives undefined here and fails like a foreign id.
    if (unsealed(text(call, 'data'))?.personId !== call.person.personId)
      throw new Intruder('Not the one signed in');
    return {};
  },
};

/** Plays the Alipay app. `{ status: "6001" }` has the person cancel from now on. */
export const alipay: Command = ({ state, body }) => {
  const own = alipayOf(state);
  // Stored before the request is looked up, so a body with nothing but `status` takes effect
  // although it is answered with 4000.
  if (body.status) own.status = String(body.status);
  // The request is used up even if the person then cancels; another try needs a new one from
  // `getAuthInfoStr`.
  if (!own.requests.delete(String(body.authInfoStr))) return { resultStatus: '4000' };
  if (own.status !== '9000') return { resultStatus: own.status };
  const code = randomUUID().replaceAll('-', '');
  own.codes.add(code);
  return { resultStatus: '9000', result: `success=true&app_auth_code=1&auth_code=${code}&user_id=2088` };
};
