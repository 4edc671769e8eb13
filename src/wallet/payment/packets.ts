import { UrlCatalog } from '@/core/net/catalogue';
import { ask, PAGE_SIZE, tell, who } from './envelope';

const STATES = ['new', 'expired', 'taken'] as const;

interface Face {
  image: string;
  /** The wish, unless the picture has its own. */
  words: string;
  color: string;
}

/** A notice of the payment wallet; most carry a red packet. */
export interface Notice {
  id: string;
  page: number;
  time: string;
  message: string;
  hasPacket: boolean;
  state: (typeof STATES)[number];
  name: string;
  label: string;
  wish: string;
  amount: string;
  card: Face;
  cover: Face;
  detailImage: string;
  /** Go back as they came. */
  moneyDetailId: unknown;
  expireTime: unknown;
}

export async function getWalletNotices(pageNum: number, tag = '') {
  const url = UrlCatalog.getWalletNotices({ pageNum, pageSize: PAGE_SIZE });
  const reply = await ask(url, { personId: who().personId }, tag);
  const rows = reply.rows('data', (row, at): Notice => {
    const wish = row.text('wishWord');
    return {
      id: `${pageNum}.${at}`,
      page: pageNum,
      time: row.text('createTime'),
      message: row.text('message'),
      hasPacket: row.number('receiveType') === 1,
      state: STATES[row.number('status') ?? -1] ?? 'expired',
      name: row.text('bonusName'),
      label: row.text('label'),
      wish,
      amount: row.text('amount'),
      card: {
        image: row.text('messageImage'),
        words: row.flag('hideMsgWord') ? '' : wish,
        color: row.text('msgWordColor') || '#ffffff',
      },
      cover: {
        image: row.text('coverImage'),
        words: row.flag('hideCoverWord') ? '' : wish,
        color: row.text('coverWordColor') || '#F04148',
      },
      detailImage: row.text('detailImage'),
      moneyDetailId: row.raw('moneyDetailId'),
      expireTime: row.raw('expireTime'),
    };
  });
  return { rows, total: reply.record('page').number('total') };
}

/** Takes the packet into the wallet. One that turns out to be there already, as after a lost answer, is no failure. */
export async function transferWallet({ moneyDetailId, expireTime, page }: Notice): Promise<void> {
  const { personId, tenant } = who();
  try {
    await tell(UrlCatalog.transferWallet(), { personId, id: moneyDetailId, expireTime, tenant });
  } catch (error) {
    const { rows } = await getWalletNotices(page).catch(() => Promise.reject(error));
    if (!rows.some((row) => row.moneyDetailId === moneyDetailId && row.state === 'taken')) throw error;
  }
}
