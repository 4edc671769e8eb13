/*
 * Heads a tab with the name and dates of its pay period, and makes both one button that opens the
 * choice of another. The period comes from usePayPeriod, while the caller supplies the action and
 * may add controls at the end of the row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import { type PayPeriod, payPeriodTitle } from './usePayPeriod';
import '../texts';

interface Props {
  payPeriod: PayPeriod;
  onPress(): unknown;
  /** At the end of the row. */
  children?: ReactNode;
}

export function PeriodHeader({ payPeriod: { period, range }, onPress, children }: Props) {
  const title = payPeriodTitle(period);
  // The range is undefined until the period's statistics have loaded. The label is then the title
  // alone; afterwards it reads like "Current pay period, " followed by both dates.
  const dates = range && `${range.startDate} - ${range.endDate}`;
  return (
    <View style={styles.row}>
      <Touchable
        accessibilityHint={t('mobile.module.exception.choosepayperiod')}
        accessibilityLabel={dates ? `${title}, ${dates}` : title}
        onPress={onPress}
        style={styles.period}
      >
        <View style={styles.line}>
          <AppText style={styles.title}>{title}</AppText>
          <Icon color={vars.$title_text_color} name="ic_arrow_down" size={18} />
        </View>
        <AppText style={styles.dates}>{dates}</AppText>
      </Touchable>
      {children}
    </View>
  );
}

/**
 * The dates keep a minimum height of 18, equal to their line height, so the header doesn't grow
 * when they arrive. The period may shrink, which leaves room for the children beside a long title.
 */
const styles = StyleSheet.create({
  row: {
    paddingHorizontal: vars.$page_horizontal_space + 4,
    paddingTop: 12,
    paddingBottom: 4,
    gap: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  period: { flexShrink: 1, gap: 2, alignItems: 'flex-start' },
  line: { gap: 4, flexDirection: 'row', alignItems: 'center' },
  title: {
    flexShrink: 1,
    fontSize: textSize.heading,
    lineHeight: 24,
    fontWeight: 'bold',
    color: vars.$title_text_color,
  },
  dates: { minHeight: 18, fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
});
