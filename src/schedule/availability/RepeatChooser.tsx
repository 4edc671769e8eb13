/*
 * Sheet for choosing on which weekdays and on which single dates an entry repeats. It copies the
 * given value into its own state, and both tabs edit that draft, so switching tabs loses nothing
 * and cancelling leaves the caller's value untouched. Confirming hands back both lists together,
 * put in order.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getNowFormatDate } from '@/core/dates';
import { monthOf } from '@/core/dates/days';
import { t } from '@/core/i18n';
import { MonthCalendar } from '@/ui/calendar/MonthCalendar';
import { Tabs } from '@/ui/controls/Tabs';
import { useScreenSize } from '@/ui/layout/insets';
import { ListRow } from '@/ui/lists/ListRow';
import { Sheet } from '@/ui/overlays/Sheet';
import { SheetHeader } from '@/ui/overlays/SheetHeader';
import { weekdayName } from '../common/dayTexts';
import type { Repetition } from './availableTimes';
import '../texts';

/**
 * Weekday numbers start at 0 for Sunday, so Sunday goes last to make the week start on Monday. The
 * order serves both the rows and the result.
 */
const MONDAY_FIRST = [1, 2, 3, 4, 5, 6, 0];

/**
 * Returns a new array in both cases, which React needs to notice the change. From [1, 3], toggling
 * 3 gives [1] and toggling 5 gives [1, 3, 5].
 */
const toggled = <T,>(list: T[], item: T) =>
  list.includes(item) ? list.filter((other) => other !== item) : [...list, item];

interface Props {
  date: string;
  value: Repetition;
  onDone(value: Repetition): void;
  onCancel(): void;
}

export function RepeatChooser({ date, value, onDone, onCancel }: Props) {
  const [tab, setTab] = useState<'weekdays' | 'dates'>('weekdays');
  const [weekdays, setWeekdays] = useState(value.weekdays);
  const [dates, setDates] = useState(value.dates);
  const [month, setMonth] = useState(monthOf(date));
  // Nine tenths of the screen, capped at 520: a height of 500 gives 450, while 800 would give 720
  // and is cut to 520. Being fixed, it keeps the sheet from jumping between tabs.
  const height = Math.min(520, useScreenSize().height * 0.9);
  const today = getNowFormatDate();
  const title = t('mobile.module.home.chooseperiod');
  // Tapping order is dropped here: weekdays tapped as 0, 3, 1 come back as [1, 3, 0]. The dates
  // are copied before sorting because sort works in place and would otherwise change the state
  // array.
  const done = () =>
    onDone({ weekdays: MONDAY_FIRST.filter((day) => weekdays.includes(day)), dates: [...dates].sort() });

  // The calendar disables today and earlier, so tomorrow is the first date that can be picked, in
  // line with the rule for adding entries.
  return (
    <Sheet label={title} onDismiss={onCancel} panelStyle={{ height }} visible>
      <SheetHeader onCancel={onCancel} onConfirm={done} title={title} />
      <Tabs
        onChange={setTab}
        style={styles.tabs}
        tabs={[
          { key: 'weekdays', title: t('mobile.module.available.submit.Period') },
          { key: 'dates', title: t('mobile.module.schedule.specificdate') },
        ]}
        value={tab}
        variant="segments"
      />
      <ScrollView>
        {tab === 'weekdays' ? (
          MONDAY_FIRST.map((day) => (
            <ListRow
              checked={weekdays.includes(day)}
              key={day}
              mark="checkbox"
              onPress={() => setWeekdays(toggled(weekdays, day))}
              title={weekdayName(day)}
            />
          ))
        ) : (
          <MonthCalendar
            markOf={(day) => ({ disabled: day <= today })}
            minMonth={monthOf(today)}
            month={month}
            onMonth={setMonth}
            onSelect={(day) => setDates(toggled(dates, day))}
            selected={dates}
          />
        )}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  tabs: { marginHorizontal: 16, marginVertical: 10 },
});
