import { Big, decimalOf } from '@/core/decimal';
import type { WalletName } from '../routes';

const rules = {
  points: { pattern: /^\d+(\.\d{0,2})?$/, least: '0.01' },
  payment: { pattern: /^(0|[1-9]\d{0,10})(\.\d{0,2})?$/, least: '0.1' },
};

/** What the amount field holds after a change. Many keyboards have a comma in place of the point. */
export function typedAmount(wallet: WalletName, before: string, typed: string): string {
  const text = typed.replace(',', '.');
  return text === '' || rules[wallet].pattern.test(text) ? text : before;
}

export const isPayable = (wallet: WalletName, amount: string): boolean =>
  decimalOf(amount)?.gte(rules[wallet].least) ?? false;

export const isCovered = (amount: string, balance: string | undefined): boolean =>
  decimalOf(balance)?.gte(amount) ?? false;

/** The most that can be paid out in whole cents. */
export const allOf = (balance: string): string => new Big(balance).round(2, Big.roundDown).toFixed();
