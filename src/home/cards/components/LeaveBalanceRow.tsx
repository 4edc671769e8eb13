/*
 * Shows one balance as a block: the name, the remaining and total amounts, a bar for the share
 * that is left, and captions under the amounts. Everything comes from `rowData`, and nothing is
 * loaded or kept here.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { StackedProgressBar } from '@/ui/controls/progress';
import { AppText, DividerLine } from '@/ui/controls/text';
import '../texts';
import { textSize, vars } from '@/ui/theme';

interface Props {
  /**
   * Amounts may come as numbers or as text. They are shown as they come and turned into numbers
   * just for the bar.
   */
  rowData: {
    LeaveName?: string;
    RemainHours?: number | string;
    TotalHours?: number | string;
    /** "0" days, else hours. */
    LeaveModeUnit?: string;
  };
  isNeedLine?: boolean;
}

/** One kind of leave in a list of balances: what is left, of how much. */
export function LeaveBalanceRow({ rowData, isNeedLine }: Props) {
  const { LeaveName, RemainHours = 0, TotalHours = 0, LeaveModeUnit } = rowData;
  // The comparison is with the text "0"; a missing unit counts as hours.
  const unit = t(LeaveModeUnit === '0' ? 'mobile.module.common.day' : 'mobile.module.common.hour');
  // A total of 0 gives NaN or Infinity, which the bar below draws as empty. Other shares are
  // rounded to two decimals and held within 0 and 1: 5 of 15 gives 0.33, 12 of 10 gives 1.
  const share = Number(RemainHours) / Number(TotalHours);
  return (
    <View style={styles.block}>
      <AppText numberOfLines={1} style={styles.name}>
        {LeaveName}
      </AppText>
      <View style={styles.line}>
        <AppText style={styles.remain}>{`${RemainHours} (${unit})`}</AppText>
        <AppText style={styles.total}>{`${TotalHours} (${unit})`}</AppText>
      </View>
      <StackedProgressBar
        spacing={36}
        widthSecond={Number.isFinite(share) ? Math.min(1, Math.max(0, Number(share.toFixed(2)))) : 0}
      />
      <View style={styles.line}>
        <AppText style={styles.total}>{`${t('mobile.module.home.functions.s010030')} (${unit})`}</AppText>
        <AppText style={styles.total}>
          {`${t('mobile.module.leaveapply.leaveapplycreadittotal')} (${unit})`}
        </AppText>
      </View>
      {isNeedLine && <DividerLine style={styles.divider} />}
    </View>
  );
}

/**
 * The block is equally high with and without the divider.
 */
const styles = StyleSheet.create({
  block: { height: 140, paddingTop: 12, backgroundColor: '#fff' },
  name: { marginHorizontal: 18, fontSize: textSize.large, color: '#333333' },
  line: { marginHorizontal: 18, marginVertical: 6, flexDirection: 'row', justifyContent: 'space-between' },
  remain: { fontSize: textSize.small, color: '#333333' },
  total: { fontSize: textSize.small, color: vars.$quiet_text_color },
  divider: { height: 2, marginTop: 20 },
});
