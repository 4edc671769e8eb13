/*
 * Holds the amount rules of both wallets, for text still being typed and for the finished amount.
 */
import { Big, decimalOf, readTypedAmount, type TypedAmount, typingProblem } from '@/core/decimal';
import type { WalletName } from '../routes';

/**
 * The start pattern of payment refuses a zero before another digit: '01' fails and '0.12' passes,
 * while points takes both.
 */
export const rules = {
  points: { places: 2, min: '0.01', start: /^\d/ },
  payment: { places: 2, min: '0.1', max: '99999999999.99', start: /^(0(?!\d)|[1-9])/ },
};

/** What the amount field holds after a change. */
export function typedAmount(wallet: WalletName, before: string, typed: string): string {
  const { start, ...rest } = rules[wallet];
  // Shortened text skips the start pattern, so a first digit can be deleted and replaced: '1,200'
  // may become ',200', which readPayout then calls notANumber.
  const isStart = typed.length < before.length || start.test(typed);
  return isStart && !typingProblem(typed, rest, before) ? typed : before;
}

export function readPayout(wallet: WalletName, typed: string): TypedAmount {
  const { start, ...rest } = rules[wallet];
  return typed === '' || start.test(typed) ? readTypedAmount(typed, rest) : { problem: 'notANumber' };
}

export const isCovered = (amount: string, balance: string | undefined): boolean =>
  decimalOf(balance)?.gte(amount) ?? false;

/** The most that can be paid out in whole cents. */
export const allOf = (balance: string): string => new Big(balance).round(2, Big.roundDown).toFixed();
