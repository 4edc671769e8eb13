import dayjs from 'dayjs';
import { decryptForZarnWallet, encryptForZarnWallet, randomRange } from '@/core/crypto';
import { getCurrentLanguage } from '@/core/i18n';
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf } from '@/core/read';
import { who } from './messages';

export interface CoinNotice {
  /** Goes back as it came, a text or a number. */
  id: unknown;
  type: number;
  coinTime: string;
  notice: string;
  /** Of a reward for punching: the time or the hours worked, the place in the ranking and the amount. */
  content: string;
  rank: string;
  money: string;
}

export const isShareable = ({ type, content, rank }: CoinNotice) =>
  type === 1 && content !== '' && rank !== '';

function owner() {
  const { userName, companyCode } = who();
  return { userName, tenantCode: companyCode };
}

export async function getUserCoinItem(tag = ''): Promise<CoinNotice[]> {
  const query = { ...owner(), language: await getCurrentLanguage() };
  const sealed = await get<string | null>(UrlCatalog.getUserCoinItem(query), tag);
  return fieldsOf(sealed && (await decryptForZarnWallet(sealed))).rows('list', (row) => ({
    id: row.raw('id'),
    type: row.number('type') ?? 0,
    coinTime: row.text('coinTime'),
    notice: row.text('notice'),
    content: row.text('content'),
    rank: row.text('rank'),
    money: row.text('money'),
  }));
}

/** They are never listed again. */
export async function alreadyReadList(notices: readonly CoinNotice[], tag = ''): Promise<void> {
  const idsList = notices.map(({ id }) => id);
  const body = { idsList, timestamp: dayjs().format('YYYYMMDDHHmmss'), nonce: randomRange(32) };
  const sign = await encryptForZarnWallet({ ...owner(), ...body });
  await post(UrlCatalog.alreadyReadList(owner()), { ...body, sign }, tag);
}
