/*
 * Shows one month of shift records, either as a list of days or as a calendar with the row of a
 * single day. The month comes from useShownMonth, and the records are loaded for it. Both views
 * look days up in the same records through recordOf, so switching between them needs no data of
 * its own.
 */
import { useState } from 'react';
import { getNowFormatDate } from '@/core/dates';
import { clampDay, monthOf, rangeOfMonth } from '@/core/dates/days';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { MonthCalendar } from '@/ui/calendar/MonthCalendar';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { usePageReport } from '@/ui/layout/usePageReport';
import { tones } from '@/ui/theme';
import { toneOfDay } from '../common/DayBadge';
import { MonthScheduleRow } from './MonthScheduleRow';
import { ScheduleService } from './ScheduleService';
import { useShownMonth } from './useShownMonth';
import '../icons';
import '../texts';

export default function MonthSchedule({ navigation }: ScreenProps<'MonthSchedule'>) {
  usePageReport('Schedule');
  const { month, setMonth, header } = useShownMonth();
  // Also decides what counts as empty: a month without records shows the empty text only as a
  // list, while the calendar view still shows the row of its day.
  const [isList, setList] = useState(true);
  const [tapped, setTapped] = useState('');
  const records = useLatest(month, {
    load: (asked, { tag }) => ScheduleService.getMonthSchedule(asked, tag),
  });
  // Where a day has several records, the last one wins. Before anything is loaded the result is
  // undefined.
  const recordOf = (day: string) => records.data?.findLast(({ ShiftDate }) => ShiftDate === day);
  // A tapped day holds only within its own month. After a change of month, today is clamped into
  // the new one: an earlier month gives its last day, a later month its first, and the current
  // month today itself.
  const date = monthOf(tapped) === month ? tapped : clampDay(getNowFormatDate(), rangeOfMonth(month));
  const markOf = (day: string) => {
    const record = recordOf(day);
    // A day without a record passes undefined on, and so gets no colour or label.
    return record && { color: tones[toneOfDay(record.ShiftType)].color, label: record.ShiftName };
  };

  return (
    <Screen
      {...header}
      actions={[
        {
          title: t(isList ? 'mobile.module.schedule.ascalendar' : 'mobile.module.schedule.aslist'),
          icon: isList ? 'ic_event' : 'ic_list',
          onPress: () => setList(!isList),
        },
      ]}
      empty={{
        title: t('mobile.module.myschedule.empty.title'),
        text: t('mobile.module.myschedule.empty.subtitle'),
      }}
      isEmpty={(days) => isList && days.length === 0}
      onBack={navigation.goBack}
      state={records}
      top={
        !isList && (
          <MonthCalendar
            markOf={markOf}
            month={month}
            onMonth={setMonth}
            onSelect={setTapped}
            selected={date}
          />
        )
      }
    >
      {(days) => (
        <Section>
          {(isList ? days.map(({ ShiftDate }) => ShiftDate) : [date]).map((day) => (
            <MonthScheduleRow date={day} key={day} record={recordOf(day)} />
          ))}
        </Section>
      )}
    </Screen>
  );
}
