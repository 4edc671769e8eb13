/*
 * Lists a person's unread points messages and marks them as read. Both calls must name the caller,
 * and both answers are sealed with the points key. The messages are the same for everybody; what
 * differs is the set of read ids in the mailbox, which `read` fills and `unread` filters by.
 */
import { dateTimeText } from '../data/times';
import { sealBlocks } from '../wallet/money';
import { md5 } from '../wire/ciphers';
import { type Endpoints, fields, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { keys } from '../wire/settings';
import { checkNames, hoursAgo, isRead, markRead } from './mailbox';

const all = [
  {
    id: 'C1',
    type: 1,
    hours: 5,
    content: '07:42',
    rank: 3,
    money: '1.88',
    notice: {
      en: 'You were the third to punch in: 1.88 points.',
      zh: '您是第 3 位打卡的同事，获得 1.88 积分。',
    },
  },
  {
    id: 'C2',
    type: 3,
    hours: 30,
    notice: { en: '20 points have been paid out.', zh: '20 积分已提现到账。' },
  },
  {
    id: 'C3',
    type: 2,
    hours: 52,
    notice: { en: 'You have asked for 20 points.', zh: '您已申请提现 20 积分。' },
  },
];

function unread(call: SignedInCall) {
  checkNames(call, 'userName', 'tenantCode');
  // `hours` is an age counted back from the sandbox's start. It is taken out of the record and
  // sent as `coinTime` instead.
  const list = all
    .filter((one) => !call.state.scenario.empty && !isRead(call, one))
    .map(({ hours, notice, ...rest }) => ({
      ...rest,
      coinTime: dateTimeText(hoursAgo(call.state, hours)),
      notice: notice[call.language],
    }));
  return sealBlocks({ list }, keys.points);
}

function read(call: SignedInCall) {
  checkNames(call, 'userName', 'tenantCode');
  const { idsList, sign } = fields(call.body);
  if (!Array.isArray(idsList)) throw new Intruder('"idsList" is no list');
  // The order of the names is part of the signature, so it must not change.
  const named = ['nonce', 'tenantCode', 'timestamp', 'userName'].map((name) => `${name}=${text(call, name)}`);
  // For the ids C1 and C2 the signed text begins with `idsList=[C1,C2]&nonce=` and ends with the
  // signing key.
  const signed = [`idsList=[${idsList}]`, ...named, `key=${keys.pointsSigning}`].join('&');
  if (sign !== md5(signed).toUpperCase()) throw new Intruder('The wallet signature does not match');
  // Ids that belong to no message here are dropped without an error.
  markRead(
    call,
    all.filter(({ id }) => idsList.includes(id)),
  );
  return sealBlocks({}, keys.points);
}

export const coins: Endpoints<SignedInCall> = {
  'GET /pay/api/pay/app/zarn-coin/unReadList': unread,
  'POST /pay/api/pay/app/zarn-coin/alreadList': read,
};
