import { toFixed } from '@/core/decimal';
import { typedTotal } from '../../common/apply';

/** With two decimals; a bare 0 while nothing is claimed. */
export function subsidyTotal(items: readonly { subsidyAmount: string }[]): string {
  const total = typedTotal(items.map(({ subsidyAmount }) => subsidyAmount));
  return total.eq(0) ? '0' : toFixed(total, 2);
}
