/*
 * Shows an agenda that starts at a chosen day and runs to the end of that day's month, below a
 * calendar that follows it. Choosing a day sets both `chosen` and `selected`, which may load
 * another range and starts the list anew. Scrolling the list sets `selected` alone, which moves
 * the calendar without touching the list. Both parts draw from the same loaded days.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getNowFormatDate } from '@/core/dates';
import { addDays, clampDay, datesOf, monthOf, rangeOfMonth } from '@/core/dates/days';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { readDay } from '@/core/read';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { useEvent } from '@/core/useEvent';
import { useToday } from '@/core/useToday';
import { monthTitle, weekOf } from '@/ui/calendar/weeks';
import { Button } from '@/ui/controls/Button';
import { Screen } from '@/ui/layout/Screen';
import { vars } from '@/ui/theme';
import { AgendaCalendar } from './AgendaCalendar';
import { AgendaList } from './AgendaList';
import { agendaReach } from './agendaReach';
import { markOfDay } from './markOfDay';
import { ScheduleAgendaItem } from './ScheduleAgendaItem';
import { ScheduleService } from './ScheduleService';

export default function MyScheduleAgenda({ navigation, route }: ScreenProps<'MySchedule'>) {
  // Worked out once, on the first render, so later changes to the route or the server time do not
  // move the agenda. If the route's time is present but unreadable, the phone's date is used and
  // not the server's.
  const [start] = useState(
    () => readDay(route.params?.todayTime || session.serverTime) || getNowFormatDate(),
  );
  const reach = agendaReach(start);
  /** The list begins with the day that was chosen; scrolling it only moves the calendar's selection. */
  const [chosen, setChosen] = useState({ date: start, turn: 0 });
  // Kept apart from `chosen`, since a scroll that changed `chosen` would restart the list under
  // the user's finger.
  const [selected, setSelected] = useState(start);
  // The day to start on may have been stored before midnight.
  const today = useToday();
  const choose = (date: string) => {
    // The turn is the list's key. Raising it mounts a new list at the top, even when the same day
    // is chosen twice.
    setChosen({ date, turn: chosen.turn + 1 });
    setSelected(date);
  };

  // Taken from the chosen day, so scrolling does not change what is loaded.
  const month = rangeOfMonth(monthOf(chosen.date));
  const range = { startDate: clampDay(month.startDate, reach), endDate: clampDay(month.endDate, reach) };
  // The calendar shows the weeks at its ends whole.
  const weeks = {
    startDate: clampDay(weekOf(range.startDate)[0]!, reach),
    endDate: clampDay(weekOf(range.endDate)[6]!, reach),
  };
  // Loads whole weeks, which can be more than the list shows: days of the neighbouring months
  // serve only as marks in the calendar.
  const days = useLatest(weeks, { load: (asked, { tag }) => ScheduleService.getAgenda(asked, tag) });
  // Shifts may have changed while the phone was away.
  const renew = () => days.reload(false);
  useEvent('ENTER_FOREGROUND', renew);
  useEvent('ISSCREENOPEN', renew);
  // The first day after the listed range, offered by the button below the list. Where the range
  // was cut at the end of the reach, this day lies beyond it and the button is left out.
  const next = addDays(range.endDate, 1);

  return (
    <Screen
      borderless
      onBack={navigation.goBack}
      scroll={false}
      state={days}
      title={t('mobile.module.home.functions.s010020')}
      top={
        <AgendaCalendar
          markOf={(date) => markOfDay(days.data?.[date])}
          onSelect={choose}
          reach={reach}
          selected={selected}
          today={today}
        />
      }
    >
      {(byDate) => (
        <AgendaList
          dates={datesOf({ startDate: chosen.date, endDate: range.endDate })}
          footer={
            next <= reach.endDate && (
              <Button
                onPress={() => choose(next)}
                style={styles.more}
                title={monthTitle(monthOf(next))}
                variant="tinted"
              />
            )
          }
          key={chosen.turn}
          onDayChange={setSelected}
          renderDay={(date) => (
            <ScheduleAgendaItem date={date} day={byDate[date]?.day} isToday={date === today} />
          )}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ more: { margin: vars.$page_horizontal_space } });
