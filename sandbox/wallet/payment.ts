/*
 * Answers the wallet's requests: balance and records, payouts, the pay password, the linked
 * account and red packets. Most requests arrive as an enciphered envelope, which `plain` opens and
 * compares with the person signed in before a handler sees the body and that person's wallet;
 * `enciphered` seals the answer as well. Handlers change the wallet in place, and its entries are
 * the one source for balance, totals and lists. Resetting a forgotten password takes a fixed
 * order: send a code, validate it for an identity, then hand that identity in with the new
 * password.
 */
import { randomUUID } from 'node:crypto';
import type { Person } from '../data/people';
import { phoneKey } from '../data/phones';
import type { Text } from '../data/text';
import { dateText, dateTimeText } from '../data/times';
import { registeredPhone, registrationsOf } from '../esign/registrations';
import { shareOfState } from '../state';
import {
  type Endpoints,
  type Fields,
  fields,
  Refusal,
  refuse,
  type SignedInCall,
  text,
} from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { keys } from '../wire/settings';
import {
  type Accounts,
  accountsOf,
  balanceOf,
  type Entry,
  entry,
  incomeOf,
  once,
  paidOutOf,
} from './accounts';
import { centsOf, openBlocks, pageOf, sealBlocks, yuan } from './money';

type Wallet = Accounts['payment'];
type Handler = (body: Fields, wallet: Wallet, call: SignedInCall) => unknown;

/**
 * `category` is what the app filters by, `value` is what it gets back as `typeValue`. Payouts must
 * keep values from 5 up and the other kinds must stay below, because `entryOf` tells them apart by
 * that.
 */
const kinds: Record<Entry['kind'], { value: number; category: string; name: Text }> = {
  reward: { value: 1, category: '1', name: { en: 'Reward', zh: '奖励' } },
  allowance: { value: 2, category: '2', name: { en: 'Allowance', zh: '津贴' } },
  packet: { value: 3, category: '1', name: { en: 'Red packet', zh: '红包' } },
  salary: { value: 4, category: '4', name: { en: 'Pay', zh: '薪资' } },
  payout: { value: 5, category: '3', name: { en: 'Payout', zh: '转出' } },
  returned: { value: 6, category: '3', name: { en: 'Payout returned', zh: '转出退回' } },
};

const locked: Text = {
  en: 'The pay password was wrong too often. Reset it, or try again in three hours.',
  zh: '支付密码错误次数过多，请重置密码或3小时后再试。',
};

/** Proofs of a check by SMS, each good for one reset. */
const identitiesOf = shareOfState(() => new Map<string, Person>());

/** Opens the envelope. `who` lists the fields that must name the caller. */
const plain =
  (handle: Handler, who = ['tenant', 'personId']) =>
  (call: SignedInCall) => {
    // `openBlocks` gives undefined for a wrong key, damaged blocks or bad JSON, and all of these
    // end as an intruder.
    const body = openBlocks(text(call, 'data'), keys.payment);
    if (!body) throw new Intruder('"data" cannot be deciphered');
    const { tenant, personId } = call.person;
    for (const name of who) {
      // `personId` is compared with the person's id, and whatever other name is listed with the
      // tenant, which is why `friend-sign` can ask for `tenantCode`. An empty list skips the
      // comparison.
      if (fields(body)[name] !== (name === 'personId' ? personId : tenant)) {
        throw new Intruder(`"${name}" is not that of the one signed in`);
      }
    }
    // Handlers such as `bind` return nothing; they answer with an empty text.
    return handle(fields(body), accountsOf(call).payment, call) ?? '';
  };

/**
 * Sealing happens inside the handler given to `plain`, so a refusal is thrown past it and leaves
 * unsealed. A handler wrapped here must return a value: `JSON.stringify(undefined)` is no text
 * that the cipher could take.
 */
const enciphered = (handle: Handler, who?: string[]) =>
  plain((...given) => sealBlocks(handle(...given), keys.payment), who);

/**
 * Returns quietly for the right password and throws otherwise, so callers can go straight on to
 * the next step. `withdraw` does not use it, because it reports the verdict as a flag.
 */
function checkPassword({ password }: Wallet, cipher: unknown): void {
  const verdict = password.check(cipher);
  if (verdict === 'locked') throw new Refusal(locked);
  if (verdict === 'wrong') refuse('The pay password is wrong.', '支付密码错误。');
}

const list: Handler = ({ type, detailDate }, { entries }, { query, language }) => {
  if (!/^\d{4}-\d\d$/.test(String(detailDate))) throw new Intruder('"detailDate" is not YYYY-MM');
  // Both totals are taken from the whole month, before the filter by type and before paging, so
  // they stay the same while the person switches filters or pages.
  const month = entries.filter(({ at }) => dateText(at).startsWith(String(detailDate)));
  // Type "0" matches each entry because it is always in the list. Type "3" finds payouts and
  // returned payouts, type "1" rewards and red packets.
  const chosen = month.filter(({ kind }) => ['0', kinds[kind].category].includes(String(type)));
  return {
    income: yuan(incomeOf(month)),
    withdraw: yuan(paidOutOf(month)),
    page: { total: chosen.length },
    data: pageOf(chosen, query).map(({ id, kind, cents, at }) => ({
      id,
      type: kinds[kind].name[language],
      typeValue: kinds[kind].value,
      num: Number(yuan(cents)),
      createDtm: dateTimeText(at),
      status: kind === 'returned' ? 4 : 1,
    })),
  };
};

function entryOf({ id }: Fields, { entries }: Wallet, isPayout: boolean): Entry {
  // `>=` binds tighter than `===`, so this compares "is a payout" with what was asked for. A red
  // packet has value 3, which gives false, and is found only when `isPayout` is false; asked for
  // as a payout it counts as missing.
  const found = entries.find((one) => one.id === String(id) && kinds[one.kind].value >= 5 === isPayout);
  return found ?? refuse('There is no such record.', '记录不存在。');
}

const withdraw: Handler = ({ checkCode, num }, wallet, call) =>
  once(call, (order) => {
    const { language, origin, person } = call;
    // A wrong or locked password is answered with a flag inside a normal reply, and this comes
    // before the amount is even read.
    const verdict = wallet.password.check(checkCode);
    if (verdict === 'wrong') return { flag: 2 };
    if (verdict === 'locked') return { flag: 3, message: locked[language] };
    const cents = centsOf(num);
    const { payee } = wallet;
    if (!payee) return refuse('No account is linked.', '未绑定收款账户。');
    // Nothing has been entered at this point, so the payout has to be requested again after
    // signing.
    if (!wallet.isSigned) return { flag: 4, htmlUrl: `${origin}/payment/sign?person=${person.personId}` };
    // The limits are inclusive: 10 cents and the exact balance both pass.
    if (cents < 10 || cents > balanceOf(wallet)) {
      return {
        flag: 3,
        message: { en: 'This amount cannot be paid out.', zh: '该金额无法领取。' }[language],
      };
    }
    // New entries go to the front, which keeps the lists newest first. `bind` assigns a new payee
    // object instead of changing the old one, so linking another account does not alter what
    // earlier payouts show.
    wallet.entries.unshift(entry({ kind: 'payout', cents, at: new Date(), payee, order }));
    return { flag: 1 };
  });

const updatePassword: Handler = (body, { password }, { state, person }) => {
  // Type 0 sets the first password and must come without an identity; type 1 replaces a password
  // and needs one from `validate-code`.
  if (body.type === 0) {
    if ('identity' in body) throw new Intruder('A first password needs no "identity"');
    if (password.isSet) refuse('A pay password is set already.', '已设置支付密码。');
  } else {
    const identities = identitiesOf(state);
    const identity = String(body.identity);
    // An unknown identity gives undefined and one issued to somebody else gives another person;
    // neither equals the caller.
    if (body.type !== 1 || identities.get(identity) !== person) {
      refuse('Please verify your mobile number first.', '请先验证手机号。');
    }
    identities.delete(identity);
  }
  password.set(body.password);
};

const bind: Handler = ({ account, name }, wallet, { state, person }) => {
  // A registration is needed in any case. Persons of the tenant `wallet` may then link an account
  // under a different name, others must give exactly the registered one.
  const own = registrationsOf(state).get(person)?.name;
  if (!own || (name !== own && person.tenant !== 'wallet')) {
    refuse('The account must be in your own name.', '收款账户须为本人实名账户。');
  }
  // Accepts eleven digits starting with 1, or something shaped like an email address.
  if (!/^(1\d{10}|\S+@\S+\.\S+)$/.test(String(account)))
    refuse('Alipay has no such account.', '支付宝账户不存在。');
  wallet.payee = { account: String(account), name: String(name) };
};

/**
 * In `status`, 2 is taken, 1 expired and 0 still open. Taken is tested first, so a packet opened
 * in time stays at 2 after its expiry.
 */
const notices: Handler = (_, { packets }, { language, query, origin, tenant, at }) => ({
  page: { total: packets.length },
  data: pageOf(packets, query).map((packet) => ({
    createTime: dateTimeText(packet.at),
    message: {
      en: `${tenant.name.en} has sent you a red packet.`,
      zh: `${tenant.name.zh}给您发了一个红包。`,
    }[language],
    receiveType: 1,
    status: packet.isTaken ? 2 : packet.expires < at ? 1 : 0,
    moneyDetailId: packet.id,
    expireTime: dateTimeText(packet.expires),
    amount: Number(yuan(packet.cents)),
    bonusName: packet.name[language],
    label: packet.name[language],
    wishWord: packet.wish[language],
    coverWordColor: '#FFE9B8',
    messageImage: `${origin}/payment/pictures/card`,
    coverImage: `${origin}/payment/pictures/cover`,
    detailImage: `${origin}/payment/pictures/detail`,
  })),
});

const take: Handler = ({ id, expireTime }, { packets, entries }, { at }) => {
  // The expiry must come back in the very format that `notices` sent it in, so both places have to
  // use `dateTimeText`.
  const packet = packets.find((one) => one.id === id && dateTimeText(one.expires) === expireTime);
  if (!packet) return refuse('There is no such red packet.', '红包不存在。');
  if (packet.isTaken) refuse('This red packet has been opened already.', '红包已领取。');
  // `at` is when the request arrived. A packet that was still valid then can be taken even if
  // handling is delayed, and the entry bears the same time.
  if (packet.expires < at) refuse('This red packet has expired.', '红包已失效。');
  // Marking the packet and adding its entry belong together: the mark stops a second opening, the
  // entry raises the balance.
  packet.isTaken = true;
  entries.unshift(entry({ kind: 'packet', cents: packet.cents, at, about: packet.name }));
};

function ownPhone(call: SignedInCall): string {
  const { state, person } = call;
  const phone = phoneKey(text(call, 'phone'));
  // The test for an empty key keeps a missing number from matching a person who has no registered
  // one.
  if (!phone || phone !== registeredPhone(state, person)) {
    refuse('This is not your registered number.', '该手机号与实名信息不符。');
  }
  return phone;
}

const at = 'POST /payment/api/v1/trvm4/notify/wallet';

export const payment: Endpoints<SignedInCall> = {
  [`${at}/findMoney`]: enciphered((_, wallet) => ({
    totalNum: Number(yuan(balanceOf(wallet))),
    moneyNum: 0,
    totalIncome: yuan(incomeOf(wallet.entries)),
    totalWithdraw: yuan(paidOutOf(wallet.entries)),
    setPassword: wallet.password.isSet,
  })),
  [`${at}/v2/findList`]: enciphered(list),
  [`${at}/grant-detail`]: enciphered((body, wallet, { tenant, language }) => {
    // The empty list after this handler waives the comparison of names in `plain`. The record is
    // still looked up only in the wallet of the person signed in.
    const { id, kind, cents, about, at: time } = entryOf(body, wallet, false);
    return {
      grantCompany: tenant.name[language],
      grantTime: dateTimeText(time),
      bonusName: kind === 'packet' ? about?.[language] : undefined,
      feeDate: dateText(time),
      amount: yuan(cents),
      digest: about?.[language],
      serialNumber: `G${id}`,
    };
  }, []),
  [`${at}/draw-detail`]: enciphered((body, wallet, { tenant, language }) => {
    const { id, kind, cents, payee, at: time } = entryOf(body, wallet, true);
    const reason = { en: 'The account was not in the payee’s name.', zh: '收款账户与姓名不一致。' };
    return {
      payCompany: tenant.name[language],
      payTime: dateTimeText(time),
      channel: { en: 'Alipay', zh: '支付宝' }[language],
      account: payee?.account,
      userName: payee?.name,
      num: yuan(cents),
      serialNumber: `D${id}`,
      reason: kind === 'returned' ? reason[language] : '',
    };
  }, []),
  [`${at}/findPersonId`]: enciphered((_, { payee }) => ({
    aliAccount: payee?.account,
    registerName: payee?.name,
  })),
  [`${at}/bindAccount`]: plain(bind),
  [`${at}/friend-sign`]: enciphered(
    (_, __, { tenant }) => ({ friendSign: tenant.code === 'wallet' }),
    ['tenantCode'],
  ),
  [`${at}/lockAccount`]: plain((_, { password }) => {
    if (password.isLocked) throw new Refusal(locked);
  }),
  [`${at}/checkPassword`]: plain(({ password }, wallet) => checkPassword(wallet, password)),
  [`${at}/withdraw`]: enciphered(withdraw),
  [`${at}/updatePassword`]: plain(updatePassword),
  [`${at}/editPassword`]: plain(({ oldPassword, newPassword }, wallet) => {
    // Throws on a wrong or locked password, so the new one is set only after the old one has
    // passed.
    checkPassword(wallet, oldPassword);
    wallet.password.set(newPassword);
  }),
  [`${at}/send`]: (call) => call.state.sendCode(ownPhone(call)) ?? '',
  [`${at}/validate-code`]: (call) => {
    const phone = ownPhone(call);
    if (!call.state.codeHolds(phone, text(call, 'code'))) {
      refuse('Please enter the correct verification code.', '请输入正确有效的验证码');
    }
    // A code is used up by success alone; after a wrong entry it stays, and the person can try
    // again.
    call.state.codes.delete(phone);
    const identity = randomUUID();
    // Stored with the person, so that `updatePassword` can tell whose proof it is.
    identitiesOf(call.state).set(identity, call.person);
    return { identity };
  },
  [`${at}/v2/message/list4`]: enciphered(notices, ['personId']),
  [`${at}/message/updatePacketUnreadInfo`]: () => '',
  [`${at}/bonus/transfer`]: plain(take),
};
