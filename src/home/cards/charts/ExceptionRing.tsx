/*
 * Turns counts of exceptions into slices for the ring chart, and puts one grey slice in their
 * place when nothing was counted.
 */
import { t } from '@/core/i18n';
import { RingChart, type Slice } from './RingChart';
import '../texts';

interface Props {
  kinds: readonly { name: string; count: number; onPress?: () => void }[];
  width: number;
}

const colors = ['#F4AE72', '#F8CC55'] as const;

export const timesText = (count: number) => t('mobile.module.home.exceptions.count', { count });

/** A period's exceptions by kind; a grey ring when there are none. */
export function ExceptionRing({ kinds, width }: Props) {
  // Empty kinds go before colours are given out, so the two colours alternate among the slices
  // that are drawn; a third slice takes the first colour again.
  const slices = kinds
    .filter(({ count }) => count > 0)
    .map(
      ({ name, count, onPress }, i): Slice => ({
        value: count,
        name,
        amount: timesText(count),
        color: colors[i % 2]!,
        onPress,
      }),
    );
  const total = slices.reduce((sum, { value }) => sum + value, 0);
  // Its value of 1 is there to fill the ring, while the amount reads zero. The total is summed
  // from the real slices and stays 0.
  const none: Slice = {
    value: 1,
    name: t('mobile.module.home.noException'),
    amount: timesText(0),
    color: '#C0C0C0',
  };
  return (
    <RingChart
      caption={t('mobile.module.leavelimit.total')}
      slices={slices.length > 0 ? slices : [none]}
      total={t('mobile.module.home.exceptions.total', { count: total })}
      width={width}
    />
  );
}
