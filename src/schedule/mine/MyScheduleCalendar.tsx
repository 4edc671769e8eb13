/*
 * Shows a month calendar, the details of one selected day and a list of days that follows. Three
 * loads run side by side: the marks depend on the month, the detail and the list on the selected
 * day. Selecting a day therefore leaves the marks alone, and pulling to refresh reloads all three.
 */
import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { getNowFormatDate } from '@/core/dates';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { MonthCalendar } from '@/ui/calendar/MonthCalendar';
import { monthTitle } from '@/ui/calendar/weeks';
import { LoadState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { Section, SectionTitle } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { showError } from '@/ui/overlays/showError';
import { DayBadge } from '../common/DayBadge';
import { dateWithWeekday, getWeekText } from '../common/dayTexts';
import { rangeText } from '../common/shiftTimes';
import { markOfDay } from './markOfDay';
import { ScheduleDayView } from './ScheduleDayView';
import { type ScheduleDayDetail, ScheduleService } from './ScheduleService';
import { useShownMonth } from './useShownMonth';
import '../texts';

/**
 * Draws one day of the list below the details, in one of three forms: worked, rest, or without a
 * schedule.
 */
function ScheduleListRow({ day }: { day: ScheduleDayDetail }) {
  const { shiftDate, shiftName, classCode, startTime, endTime } = day;
  // Takes both a name and a class code. A name without a code is shown as rest, and a day without
  // a name as having no schedule, whatever its code.
  const isWorked = Boolean(shiftName && classCode);
  const free = t(
    shiftName ? 'mobile.module.myschedule.lisitem.rest' : 'mobile.module.myschedule.list.nodate',
  );
  return (
    <ListRow
      start={
        <DayBadge caption={getWeekText(shiftDate)} date={shiftDate} tone={isWorked ? 'success' : 'neutral'} />
      }
      subtitle={isWorked ? rangeText(startTime, endTime) : undefined}
      title={isWorked ? shiftName : free}
    />
  );
}

export default function MyScheduleCalendar({ navigation }: ScreenProps<'MyScheduleCalendar'>) {
  const { month, header } = useShownMonth();
  // The function itself is passed, so React calls it for the first render only. Turning the month
  // does not change this day, so the details may belong to another month than the one in the
  // calendar.
  const [date, setDate] = useState(getNowFormatDate);
  const scroller = useRef<ScrollView>(null);
  // No LoadState draws this load, so a failure is told through onError. Without data, markOfDay is
  // given undefined for each day.
  const marks = useLatest(month, {
    load: (asked, { tag }) => ScheduleService.GetEmployeeSchedule(asked, tag),
    onError: showError,
  });
  // A failure here needs no onError, as the state goes to a LoadState in place of the details.
  const detail = useLatest(date, {
    load: (asked, { tag }) => ScheduleService.GetAttendanceAndSchedule(asked, tag),
  });
  // Arrives in sections by month, because the days can run past a month's end. A section gets a
  // title only if its month is not the one in the calendar.
  const week = useLatest(date, { load: (asked, { tag }) => ScheduleService.getNextSeven(asked, tag) });
  // Scrolls back to the top, since the details of the new day stand above the list and may be out
  // of view.
  const select = (next: string) => {
    setDate(next);
    scroller.current?.scrollTo({ y: 0 });
  };

  return (
    <Screen
      {...header}
      borderless
      onBack={navigation.goBack}
      onRefresh={() => Promise.all([marks.reload(), detail.reload(), week.reload()])}
      scrollRef={scroller}
      top={
        <MonthCalendar
          markOf={(day) => markOfDay(marks.data?.[day])}
          month={month}
          onSelect={select}
          selected={date}
        />
      }
    >
      <SectionTitle title={dateWithWeekday(date)} />
      <LoadState state={detail}>{(day) => <ScheduleDayView detail={day} />}</LoadState>
      <SectionTitle title={t('mobile.module.myschedule.lisitem.next')} />
      <LoadState empty={{ title: t('mobile.module.myschedule.empty.title') }} state={week}>
        {(sections) =>
          sections.map((section) => (
            <Section
              key={section.month}
              title={section.month === month ? undefined : monthTitle(section.month)}
            >
              {section.days.map((day) => (
                <ScheduleListRow day={day} key={day.shiftDate} />
              ))}
            </Section>
          ))
        }
      </LoadState>
    </Screen>
  );
}
