/*
 * Shows a month, or a single week, as rows of days that can be pressed. It stores neither the
 * month nor the selection: presses, arrows and swipes are reported through callbacks, and the view
 * changes once the owner passes new props. Arrows and swipes both go through `move`, so the same
 * limits hold for both.
 */
import { type ReactNode, useRef, useState } from 'react';
import { PanResponder, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { formatToLocalDateTime, getNowFormatDate } from '@/core/dates';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { forgetTap } from '@/ui/controls/taps';
import { Touchable } from '@/ui/controls/touchable';
import { vars } from '@/ui/theme';
import { CalendarDay, type DayMark, type DayState } from './CalendarDay';
import { PeriodSwitch } from './PeriodSwitch';
import { WeekdayRow } from './WeekdayRow';
import { addMonths, monthTitle, weekOf, weeksOf } from './weeks';

/**
 * How far a finger must travel sideways: a release at exactly 50 still does nothing.
 */
const SWIPE = 50;
/**
 * These are the ends of translation keys and are used letter for letter. Sunday must stay first,
 * because `firstDay` counts from it.
 */
const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thurday', 'friday', 'saturday'];

interface Props {
  /** "YYYY-MM" */
  month: string;
  /** With it the calendar has a title with arrows, and can be swiped. */
  onMonth?: (month: string) => void;
  /**
   * Both limits are written like `month` and can themselves still be reached. Without one, that
   * direction is open.
   */
  minMonth?: string;
  maxMonth?: string;
  onTitlePress?: () => unknown;
  selected?: string | readonly string[];
  onSelect?: (date: string) => void;
  /** By default the phone's. */
  today?: string;
  /** Sunday is 0. */
  firstDay?: number;
  /** Folds the month to the week of this date. */
  week?: string;
  markOf?: (date: string) => DayMark | undefined;
  /** In place of `CalendarDay`. */
  renderDay?: (day: DayState) => ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Below the days: a legend. */
  children?: ReactNode;
}

/**
 * The pan handlers are created once and kept, so a gesture isn't cut off by a render. They call
 * through `latest`, which each render updates; otherwise every swipe would count from the month of
 * the first render.
 */
function useSwipe(onSwipe: (step: number) => void) {
  const latest = useRef(onSwipe);
  latest.current = onSwipe;
  const [handlers] = useState(
    () =>
      PanResponder.create({
        // Takes over only movements that are clearly sideways. 30 across and 10 down qualifies, as
        // 30 is above both 12 and 20; 30 across and 20 down doesn't, as 30 is below 40, and so a
        // page around it can still scroll.
        onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 12 && Math.abs(dx) > 2 * Math.abs(dy),
        onPanResponderRelease: (_, { dx }) => {
          if (Math.abs(dx) <= SWIPE) return;
          forgetTap();
          // From left to right, a drag to the right gives -1, the month before. In a right-to-left
          // language the same drag gives 1.
          latest.current(dx > 0 !== session.isRTL ? -1 : 1);
        },
      }).panHandlers,
  );
  return handlers;
}

export function MonthCalendar(props: Props) {
  const { month, onMonth, minMonth, maxMonth, onSelect, today = getNowFormatDate(), firstDay = 0 } = props;
  // Turns one date, a list or nothing into a list, so that `includes` compares whole dates and
  // never parts of a text.
  const selected = [props.selected ?? []].flat();
  // With a `firstDay` of 1 the row runs from Monday to Saturday and ends with Sunday. `weekOf` and
  // `weeksOf` get the same number, so that the days stand under their names.
  const weekdays = [...WEEKDAYS.slice(firstDay), ...WEEKDAYS.slice(0, firstDay)];
  const weeks = props.week ? [weekOf(props.week, firstDay)] : weeksOf(month, firstDay);

  const move = (step: number) => {
    // "YYYY-MM" sorts as text in the order of time, so plain comparison will do. Beyond a limit
    // there is no function at all: the arrow gets `undefined`, and a swipe ends at `?.()`.
    const next = addMonths(month, step);
    const isBeyond = step < 0 ? minMonth && next < minMonth : maxMonth && next > maxMonth;
    return isBeyond ? undefined : () => onMonth?.(next);
  };
  const swipe = useSwipe((step) => move(step)?.());

  const cell = (date: string) => {
    const mark = props.markOf?.(date);
    const day = { date, mark, isToday: date === today, isSelected: selected.includes(date) };
    // Screen readers hear the date, then the mark's label or else its caption. An empty label
    // silences the caption, since `??` lets it stand and `filter` then removes it.
    const name = formatToLocalDateTime(date, { showTime: false });
    return (
      <Touchable
        accessibilityLabel={[name, mark?.label ?? mark?.caption].filter(Boolean).join(', ')}
        aria-selected={day.isSelected}
        disabled={!onSelect || mark?.disabled}
        key={date}
        onPress={() => onSelect?.(date)}
        style={[styles.cell, mark?.disabled && styles.off]}
      >
        {props.renderDay ? props.renderDay(day) : <CalendarDay {...day} />}
      </Touchable>
    );
  };

  // The swipe handlers are attached only along with `onMonth`. A week may begin with blanks, hence
  // its key is its first real date. Blanks are drawn as empty cells of the same style, which keeps
  // the other days in their columns.
  return (
    <View style={[styles.calendar, props.style]} {...(onMonth && swipe)}>
      {onMonth && (
        <PeriodSwitch
          onEarlier={move(-1)}
          onLater={move(1)}
          onTitlePress={props.onTitlePress}
          style={styles.switch}
          title={monthTitle(month)}
        />
      )}
      <WeekdayRow names={weekdays.map((day) => t(`mobile.consts.week.${day}`))} />
      {weeks.map((week) => (
        <View key={week.find(Boolean)} style={styles.week}>
          {week.map((date, i) => (date ? cell(date) : <View key={weekdays[i]} style={styles.cell} />))}
        </View>
      ))}
      {props.children}
    </View>
  );
}

const styles = StyleSheet.create({
  calendar: { paddingHorizontal: 10, paddingBottom: 10, backgroundColor: vars.$G_color_white },
  switch: { paddingHorizontal: 0, backgroundColor: 'transparent' },
  week: { flexDirection: 'row' },
  cell: { flex: 1, minHeight: 44, paddingVertical: 3, alignItems: 'center' },
  off: { opacity: 0.3 },
});
