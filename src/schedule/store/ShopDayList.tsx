/*
 * Shows who works in a shop on one day, below a calendar of the schedule's period. The chosen date
 * drives everything: it marks the calendar day, selects the totals and is the query for the list
 * of people. The route brings the schedule's id, the day to start with and calenderData, which
 * serves both as the calendar's range and as a first source of totals.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dayOfMonth } from '@/core/dates/days';
import { t } from '@/core/i18n';
import { withUnitLetter } from '@/core/i18n/units';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { CalendarDay } from '@/ui/calendar/CalendarDay';
import { Tag } from '@/ui/controls/Tag';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { LoadState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { Section, SectionTitle } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { textSize, vars } from '@/ui/theme';
import { dateWithWeekday, dayTitle, getMonthText } from '../common/dayTexts';
import { timesText } from '../common/shiftTimes';
import { getScheduleDay } from './approvals';
import { PeriodCalendar } from './PeriodCalendar';
import { totalsTexts } from './totalsTexts';
import '../texts';

export default function ShopDayList({ navigation, route }: ScreenProps<'ShopDayList'>) {
  const { id, rowData, calenderData } = route.params;
  // The route's row sets just the first day; later choices stay in this screen.
  const [chosen, setChosen] = useState(rowData.date);
  const day = useLatest(chosen, { load: (date, { tag }) => getScheduleDay(id, date, tag) });
  // The day's own reply comes first. Until it is there, the totals that came with the route fill
  // the heading, so it needn't wait for the request. If neither has the day, the heading shows no
  // totals.
  const totals = day.data ?? calenderData.list.find(({ date }) => date === chosen);

  // Called by PeriodCalendar for days within the range, so a tap can't choose a date outside it.
  function renderDay(date: string) {
    // The month is named where it is first needed: on the first day of the period and on each day
    // 1. A period from the 28th to the 3rd has captions on the 28th and the 1st.
    const beginsMonth = date === calenderData.startDate || dayOfMonth(date) === 1;
    const mark = { color: vars.$link_text_color, caption: beginsMonth ? getMonthText(date) : undefined };
    // The touchable carries the full date as its label, because the number alone doesn't tell a
    // screen reader the month or weekday.
    return (
      <Touchable
        accessibilityLabel={dateWithWeekday(date)}
        aria-selected={date === chosen}
        onPress={() => setChosen(date)}
        style={styles.day}
      >
        <CalendarDay date={date} isSelected={date === chosen} isToday={false} mark={mark} />
      </Touchable>
    );
  }

  // The calendar stands outside LoadState, so another day can be chosen while one is loading or
  // has failed. A row's key joins employee and start time, which keeps two shifts of one person on
  // the same day apart.
  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.home.functions.s010140')}>
      <View style={styles.calendar}>
        <PeriodCalendar range={calenderData} renderDay={renderDay} />
      </View>
      <SectionTitle
        end={totals && <AppText style={styles.totals}>{totalsTexts(totals).join(' · ')}</AppText>}
        title={dayTitle(chosen)}
      />
      <LoadState
        empty={{ title: t('mobile.module.common.empty') }}
        isEmpty={({ people }) => people.length === 0}
        state={day}
      >
        {({ people }) => (
          <Section>
            {people.map((person) => (
              <ListRow
                end={
                  person.isChanged && (
                    <Tag text={t('mobile.module.approveschedule.item.classchanged')} tone="warning" />
                  )
                }
                key={`${person.employeeId} ${person.startTime}`}
                subtitle={`${person.employeeId} · ${person.shiftName} · ${withUnitLetter(person.hours, 'h')}`}
                title={person.name}
                value={timesText(person, '\n')}
              />
            ))}
          </Section>
        )}
      </LoadState>
    </Screen>
  );
}

/**
 * Days without a caption keep the same minimum height for touch.
 */
const styles = StyleSheet.create({
  calendar: { paddingHorizontal: 10, paddingVertical: 6, backgroundColor: vars.$G_color_white },
  day: { minHeight: 44, paddingVertical: 3, alignItems: 'center' },
  totals: { fontSize: textSize.small, fontWeight: 'bold' },
});
