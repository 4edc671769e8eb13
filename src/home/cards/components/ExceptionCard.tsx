/*
 * Loads the exceptions of the tenant's periods and draws a ring chart for each period, side by
 * side as pages unless there is just one. A refresh from the home page and the
 * `UPDATE_EXCEPTION_DATA` event both end in the same `reload`. Pressing a kind in a ring opens the
 * list for that kind and period.
 */
import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { on } from '@/core/events';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { vars } from '@/ui/theme';
import { ExceptionRing } from '../charts/ExceptionRing';
import {
  type ExceptionClass,
  getExceptions,
  type Period,
  periodsOfTenant,
  typeOf,
} from '../services/exceptions';
import '../texts';
import { CardPages } from './CardPages';
import { type CardProps, HomeCard, Loaded, useCardWidth } from './HomeCard';
import { useCard } from './useCard';

/** How often the person came late, left early or forgot to punch. */
export function ExceptionCard({ ref, navigation }: CardProps) {
  const exceptions = useCard('exceptions', getExceptions);
  const { reload } = exceptions;
  useImperativeHandle(ref, () => ({ pullDownRefresh: reload }));
  // The event listener is added once, on mount. Through this ref it calls the `reload` of the
  // latest render, where a direct call would hold on to that of the first.
  const latest = useRef(reload);
  latest.current = reload;
  useEffect(() => on('UPDATE_EXCEPTION_DATA', () => void latest.current()), []);

  const periods = periodsOfTenant();
  // Chooses between page 0 and page 1 at the start; with one period there are no pages and it has
  // no effect.
  const opensOnCurrent = session.companyResponseData?.verEight?.attendanceCycle === 1;
  return (
    <HomeCard title={t('mobile.module.home.functions.s010080')}>
      <Loaded content={exceptions}>
        {(lists) => {
          // Lists and periods are matched by index, so `getExceptions` has to answer in the order
          // of `periodsOfTenant`. A period without a list gets a chart with no kinds.
          const charts = periods.map((period, i) => (
            <ExceptionPeriodChart
              classes={lists[i] ?? []}
              key={period}
              navigation={navigation}
              period={period}
            />
          ));
          // The two titles are fixed, so the paged form counts on two periods in the same order as
          // the titles.
          return charts.length === 1 ? (
            charts
          ) : (
            <CardPages
              first={opensOnCurrent ? 1 : 0}
              titles={[t('mobile.module.home.propdate'), t('mobile.module.home.nowdate')]}
            >
              {charts}
            </CardPages>
          );
        }}
      </Loaded>
    </HomeCard>
  );
}

interface ChartProps {
  period: Period;
  classes: ExceptionClass[];
  navigation: Navigation;
}

function ExceptionPeriodChart({ period, classes, navigation }: ChartProps) {
  const { content } = useCardWidth();
  const kinds = classes.map((one) => ({
    name: one.Name,
    count: one.Count,
    onPress: () => navigation.navigate('MyAbnormalListCloud', { period, type: typeOf(one) }),
  }));
  return (
    <View style={styles.period}>
      <ExceptionRing kinds={kinds} width={content} />
    </View>
  );
}

const styles = StyleSheet.create({
  period: { paddingHorizontal: vars.$page_horizontal_space, paddingVertical: 8 },
});
