/*
 * Loads the hours of two weeks and shows a bar chart for each, opening on the current week. The
 * answer goes through the store: the load writes it to `hoursChartModels`, and the charts read it
 * from there. `Loaded` decides just when the charts may appear, which is why its child function
 * ignores the data.
 */
import dayjs from 'dayjs';
import { useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { dispatch, useModel } from '@/core/store';
import { useToday } from '@/core/useToday';
import { vars } from '@/ui/theme';
import { BarChart } from '../charts/BarChart';
import '../models';
import { getHours, placeInWeek, toSeries, weekOrderArray } from '../services/hours';
import '../texts';
import { CardPages } from './CardPages';
import { type CardProps, HomeCard, Loaded, useCardWidth } from './HomeCard';
import { useCard } from './useCard';

/** The hours of this week and of the last. */
export function HoursCard({ ref }: CardProps) {
  // Without this callback the charts would go on drawing what the model held before.
  const hours = useCard('hours', getHours, (data) => dispatch.hoursChartModels.setData(data, true));
  useImperativeHandle(ref, () => ({ pullDownRefresh: hours.reload }));
  return (
    <HomeCard title={t('mobile.module.home.mytime')}>
      <Loaded content={hours}>
        {() => (
          <CardPages
            first={1}
            titles={[t('mobile.module.hours.lastweek'), t('mobile.module.hours.thisweek')]}
          >
            <HoursWeekChart week="lastweek" />
            <HoursWeekChart week="thisweek" />
          </CardPages>
        )}
      </Loaded>
    </HomeCard>
  );
}

function HoursWeekChart({ week }: { week: 'lastweek' | 'thisweek' }) {
  const { data } = useModel('hoursChartModels');
  const { content } = useCardWidth();
  // dayjs counts days from 0 for Sunday to 6 for Saturday. `placeInWeek` turns that into a column
  // for a week that begins on `startDay`, the same start that orders the labels, so mark and label
  // agree. `useToday` moves the mark on at midnight.
  const today = dayjs(useToday()).day();
  return (
    <View style={styles.week}>
      <BarChart
        labels={weekOrderArray(data.startDay)}
        marked={week === 'thisweek' ? placeInWeek(today, data.startDay) : undefined}
        series={toSeries(data[week])}
        width={content}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  week: { paddingHorizontal: vars.$page_horizontal_space },
});
