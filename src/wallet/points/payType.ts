/*
 * Remembers the pay type a person last used, in one stored row per login name and home company,
 * and tells whether WeChat may be offered.
 */
import { LocalStore, writeCopy } from '@/core/db';
import { readOneOf } from '@/core/read';
import { session } from '@/core/session';
import { getHomeCompanyCode } from '@/core/tenant';

export const WECHAT = '1';
export const ALIPAY = '2';

export type PayType = typeof WECHAT | typeof ALIPAY;

/**
 * Strictly `true` is needed; a company response that has not arrived counts as no.
 */
export const offersWeChat = () => session.companyResponseData?.verNine?.showWeChatPay === true;

const ownRow = () => ({
  name: 'payTypeId',
  userName: session.loginResponseData?.userInfo?.LoginName ?? '',
  companyCode: getHomeCompanyCode(),
});

export const lastPayType = (): PayType | undefined =>
  readOneOf(LocalStore.first('ZarnWallet', ownRow())?.value, [WECHAT, ALIPAY]);

export const keepPayType = (value: PayType) =>
  writeCopy((tx) => tx.upsert('ZarnWallet', ownRow(), { value }));
