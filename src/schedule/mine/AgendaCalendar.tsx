/*
 * Shows a calendar folded to one week or spread to a month. Only the spread state lives here; the
 * selected day belongs to the parent. Taps, week steps and month steps all go out through
 * onSelect, and the day that comes back as `selected` decides which week or month is drawn.
 */
import { useRef, useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import { addDays, clampDay, type DayRange, monthOf } from '@/core/dates/days';
import { t } from '@/core/i18n';
import type { DayMark } from '@/ui/calendar/CalendarDay';
import { MonthCalendar } from '@/ui/calendar/MonthCalendar';
import { PeriodSwitch } from '@/ui/calendar/PeriodSwitch';
import { monthTitle } from '@/ui/calendar/weeks';
import { Touchable } from '@/ui/controls/touchable';
import { vars } from '@/ui/theme';
import '../texts';

interface Props {
  selected: string;
  onSelect(date: string): void;
  today: string;
  /**
   * The first and last day that can be selected. Days outside are disabled, and steps are clamped
   * to these ends.
   */
  reach: DayRange;
  markOf(date: string): DayMark;
}

/** One week, or after a tap or a pull on the knob the whole month. Only the month on show is mounted. */
export function AgendaCalendar({ selected, onSelect, today, reach, markOf }: Props) {
  const [isSpread, setSpread] = useState(false);
  // The first responder is kept for the component's lifetime. That works because its handlers use
  // nothing from a render but setSpread, which React keeps stable.
  const drag = useRef(
    PanResponder.create({
      // Claims the gesture before the children do, but only for a clearly vertical pull, so taps
      // still reach the days. A move of 10 down and 4 across is claimed; 10 down and 6 across is
      // not, as 10 is less than 12.
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
        Math.abs(dy) > 8 && Math.abs(dy) > 2 * Math.abs(dx),
      // Only the position at release counts: below the start spreads the month, while above it or
      // level with it folds to the week.
      onPanResponderRelease: (_, { dy }) => setSpread(dy > 0),
    }),
  ).current;
  const month = monthOf(selected);
  // With three days left in reach, a step of 7 lands on the last day. Once the step cannot move
  // the selection, there is no handler at all.
  const weekStep = (days: number) => {
    const date = clampDay(addDays(selected, days), reach);
    return date === selected ? undefined : () => onSelect(date);
  };

  return (
    <View style={styles.agenda} {...drag.panHandlers}>
      {!isSpread && (
        <PeriodSwitch
          labels={{ earlier: t('mobile.module.hours.lastweek'), later: t('mobile.module.schedule.nextweek') }}
          onEarlier={weekStep(-7)}
          onLater={weekStep(7)}
          title={monthTitle(month)}
        />
      )}
      <MonthCalendar
        markOf={(date) => ({ ...markOf(date), disabled: clampDay(date, reach) !== date })}
        maxMonth={monthOf(reach.endDate)}
        minMonth={monthOf(reach.startDate)}
        month={month}
        onMonth={isSpread ? (next) => onSelect(clampDay(`${next}-01`, reach)) : undefined}
        onSelect={(date) => {
          // A tap in the spread month folds the calendar to the week of the tapped day.
          setSpread(false);
          onSelect(date);
        }}
        selected={selected}
        style={styles.calendar}
        today={today}
        week={isSpread ? undefined : selected}
      />
      <Touchable
        accessibilityLabel={t('mobile.module.schedule.wholemonth')}
        aria-expanded={isSpread}
        hitSlop={{ bottom: 12 }}
        onPress={() => setSpread(!isSpread)}
        style={styles.knobBar}
      >
        <View style={styles.knob} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  agenda: { backgroundColor: vars.$G_color_white, boxShadow: vars.$card_shadow, zIndex: 1 },
  calendar: { paddingBottom: 0 },
  knobBar: { height: 28, alignItems: 'center', justifyContent: 'center' },
  knob: { width: 38, height: 5, borderRadius: 3, backgroundColor: vars.$G_color_mainColorLight },
});
