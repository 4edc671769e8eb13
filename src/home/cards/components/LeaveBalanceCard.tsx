/*
 * Loads the leave balances and shows a page for each, with a gauge beside its figures, and below
 * the pages a button to the full list. The answer is written to `leaveLimitChartModel`, and the
 * pager reads it from there instead of taking it from `Loaded`. Page titles and amounts come from
 * the helpers of the service, so this code holds layout and the choice of units.
 */
import { useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import { getYYYYMMDDFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { withUnitLetter } from '@/core/i18n/units';
import type { Navigation } from '@/core/routes';
import { dispatch, useModel } from '@/core/store';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import '../models';
import {
  figuresOf,
  getLeaveBalances,
  type LeaveBalance,
  LeaveLimitNumberFormate,
  nameOf,
} from '../services/leaveBalances';
import '../texts';
import { CardPages } from './CardPages';
import { CardButton, type CardProps, HomeCard, Loaded } from './HomeCard';
import { LeaveGauge } from './LeaveGauge';
import { useCard } from './useCard';

/** How much leave the person has left, a page for each kind. */
export function LeaveBalanceCard({ ref, navigation }: CardProps) {
  // The pager draws from the model, so an answer that isn't put there would not show.
  const balances = useCard('leaveBalances', getLeaveBalances, (data) =>
    dispatch.leaveLimitChartModel.setData(data, true),
  );
  useImperativeHandle(ref, () => ({ pullDownRefresh: balances.reload }));
  return (
    <HomeCard title={t('mobile.module.home.leavebalance')}>
      <Loaded content={balances}>{() => <LeaveBalancePager navigation={navigation} />}</Loaded>
    </HomeCard>
  );
}

/**
 * Subscribes to the model itself, so any change to it redraws the pages, whether or not this card
 * did the loading.
 */
function LeaveBalancePager({ navigation }: { navigation: Navigation }) {
  const { data } = useModel('leaveLimitChartModel');
  // An empty list is a valid answer, not a failure, so it gets a text of its own. `CardPages`
  // without titles would also end up on page -1.
  if (data.length === 0) {
    return (
      <View style={styles.none}>
        <AppText style={styles.noneText}>{t('mobile.module.home.noleavebalance')}</AppText>
      </View>
    );
  }
  // Titles and pages come from the same `data` in the same order, which keeps each title above its
  // own balance. The button stands outside the pages and stays put while they turn.
  return (
    <>
      <CardPages titles={data.map(nameOf)}>
        {data.map((balance, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: names may be missing
          <LeaveBalancePage balance={balance} key={i} />
        ))}
      </CardPages>
      <CardButton
        onPress={() => navigation.navigate('LeaveLimit', { isShowStatusBar: false })}
        title={t('mobile.module.leavelimit.valid')}
      />
    </>
  );
}

function LeaveBalancePage({ balance }: { balance: LeaveBalance }) {
  const { isInDays, remain, total, approving, expires } = figuresOf(balance);
  // Days go through a translated phrase with the figure filled in, so a language can place the
  // word itself; hours get the letter "h" added by `withUnitLetter`.
  const amount = (value: number) => {
    const figure = LeaveLimitNumberFormate(value);
    return isInDays ? t('mobile.consts.leave.days', { amount: figure }) : withUnitLetter(figure, 'h');
  };
  // Pairs of a name and its finished text. The row for the expiry date is left out when there is
  // no date. The names also serve as React keys below, so no two rows may have the same name.
  const facts = [
    [t('mobile.module.leaveapply.leaveapplycreadittotal'), amount(total)],
    [t('mobile.module.home.leave.approving'), amount(approving)],
    ...(expires ? [[t('mobile.module.home.leave.expires'), getYYYYMMDDFormat(expires)]] : []),
  ];
  return (
    <View style={styles.page}>
      <LeaveGauge
        num={total}
        size={112}
        title={remain}
        titleName={t(isInDays ? 'mobile.module.common.day' : 'mobile.module.common.hour')}
      />
      <View style={styles.facts}>
        {facts.map(([name, value]) => (
          <View key={name} style={styles.fact}>
            <AppText style={styles.name}>{name}</AppText>
            <AppText style={styles.value}>{value}</AppText>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * A page has a minimum height, not a fixed one: facts that wrap make it higher, and the scroll
 * view follows the height of the page on show.
 */
const styles = StyleSheet.create({
  none: { height: 96, alignItems: 'center', justifyContent: 'center' },
  noneText: { fontSize: textSize.small, color: vars.$quiet_text_color },
  page: {
    minHeight: 148,
    paddingHorizontal: vars.$page_horizontal_space,
    flexDirection: 'row',
    alignItems: 'center',
  },
  facts: { flex: 1, marginStart: 24 },
  // A value without room beside its name goes below it.
  fact: { paddingVertical: 5, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  name: { marginEnd: 12, fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
  value: { fontSize: textSize.small, lineHeight: 20, fontWeight: 'bold', color: vars.$title_text_color },
});
