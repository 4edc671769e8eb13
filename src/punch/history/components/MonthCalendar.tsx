/*
 * Draws one month as a grid of weeks. The month and the chosen day belong to the parent: they come
 * in as props, and wishes to change them go out through `onMonth` and `onSelect`. Arrows and
 * sideways swipes both end in `go`, which keeps to the range that `monthRange` derives from today.
 */
import { useRef, useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import { formatToLocalDateTime } from '@/core/dates';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { PunchTimerService } from '@/punch/core';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';
import { addMonths, monthRange, monthTitle, weeksOf } from '../services/month';
import '../icons';

/**
 * The distance a swipe needs on release. The gesture is claimed from 12 on, so a drag of 30 is
 * taken but changes nothing.
 */
const SWIPE = 50;
/**
 * Weekday numbers for the head row. They are also the keys of blank cells, which have no date to
 * serve as one.
 */
const WEEK = [0, 1, 2, 3, 4, 5, 6];

/**
 * Months and dates are compared as text, so they need a fixed width with the year first. An
 * undefined `shifts` looks like an empty set here: no green days and no legend.
 */
interface Props {
  month: string;
  today: string;
  selected: string;
  /** Days with a shift; undefined while nobody knows. */
  shifts?: ReadonlySet<string>;
  /** Days on which punches are known. */
  punched: ReadonlySet<string>;
  onMonth: (month: string) => void;
  onSelect: (date: string) => void;
}

interface ArrowProps {
  way: 'earlier' | 'later';
  disabled: boolean;
  onPress: () => void;
}

/**
 * `way` completes both the text key and the icon's name, so a further value would need both.
 */
const Arrow = ({ way, disabled, onPress }: ArrowProps) => (
  <Touchable
    accessibilityLabel={t(`mobile.module.clock.history.${way}`)}
    disabled={disabled}
    onPress={onPress}
    style={[styles.arrow, disabled && styles.off]}
  >
    <Icon color="#43515c" name={`month_${way}`} size={22} />
  </Touchable>
);

/** A month with the person's shifts (green) and punches (a dot). */
export function MonthCalendar(props: Props) {
  const { month, today, selected, shifts, punched, onMonth, onSelect } = props;
  const { first, last } = monthRange(today);
  const go = (months: number) => {
    const next = addMonths(month, months);
    // Both ends of the range are included. The arrows are disabled at the ends, but a swipe isn't,
    // so a step beyond them is dropped here.
    if (next >= first && next <= last) onMonth(next);
  };
  // The swipe handlers are made once and would keep the `go` of the first render, along with its
  // month. Through the ref they reach the current one; otherwise a second swipe would count from
  // the first month again.
  const latestGo = useRef(go);
  latestGo.current = go;
  // The initializer runs on the first render only, so a render during a gesture doesn't replace
  // the responder that is tracking it.
  const [swipe] = useState(
    () =>
      PanResponder.create({
        // Takes clearly sideways movement only, leaving taps to the days and vertical drags to a
        // surrounding scroll view. With dx 20 and dy 5 it takes over; with dy 12 it doesn't, as 20
        // is not more than 24.
        onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 12 && Math.abs(dx) > 2 * Math.abs(dy),
        onPanResponderRelease: (_, { dx }) => {
          // Left to right, a drag of +80 gives `true !== false`, so -1, the earlier month. Right
          // to left it gives `true !== true`, so 1, the later one. The strict comparison needs
          // `isRTL` to be a real boolean.
          if (Math.abs(dx) > SWIPE) latestGo.current(dx > 0 !== session.isRTL ? -1 : 1);
        },
      }).panHandlers,
  );
  // A week may begin with blanks, so its key is its first actual date.
  return (
    <View style={styles.calendar} {...swipe}>
      <View style={styles.head}>
        <Arrow disabled={month <= first} onPress={() => go(-1)} way="earlier" />
        <AppText accessibilityLiveRegion="polite" accessibilityRole="header" style={styles.title}>
          {monthTitle(month)}
        </AppText>
        <Arrow disabled={month >= last} onPress={() => go(1)} way="later" />
      </View>
      <View style={styles.week}>
        {WEEK.map((day) => (
          <AppText key={day} numberOfLines={1} style={styles.weekday}>
            {t(PunchTimerService.getWeekShort(day))}
          </AppText>
        ))}
      </View>
      {weeksOf(month).map((week) => (
        <View key={week.find(Boolean)} style={styles.week}>
          {week.map((date, i) => {
            // A blank takes the same share of the row as a day, which keeps the dates under their
            // weekdays.
            if (!date) return <View key={WEEK[i]} style={styles.cell} />;
            const isSelected = date === selected;
            // Later styles win: on the selected day the white number and dot override the green of
            // a shift, which would disappear on the green ground.
            return (
              <Touchable
                accessibilityLabel={formatToLocalDateTime(date, { showTime: false })}
                accessibilityState={{ selected: isSelected }}
                key={date}
                onPress={() => onSelect(date)}
                style={styles.cell}
              >
                <View style={[styles.day, date === today && styles.today, isSelected && styles.selected]}>
                  <AppText
                    allowFontScaling={false}
                    style={[styles.number, shifts?.has(date) && styles.shift, isSelected && styles.onGreen]}
                  >
                    {Number(date.slice(8))}
                  </AppText>
                  {punched.has(date) && (
                    <View
                      style={[
                        styles.dot,
                        shifts?.has(date) && styles.shiftDot,
                        isSelected && styles.whiteDot,
                      ]}
                    />
                  )}
                </View>
              </Touchable>
            );
          })}
        </View>
      ))}
      {shifts && shifts.size > 0 && (
        <AppText style={styles.legend}>{t('mobile.module.clock.history.shifts')}</AppText>
      )}
    </View>
  );
}

const green = vars.$link_text_color;

/**
 * `day` has a transparent border from the start, so today's outline changes only its colour and
 * doesn't move the number. The dot is positioned absolutely for the same reason.
 */
const styles = StyleSheet.create({
  calendar: { paddingHorizontal: 10, paddingBottom: 10, backgroundColor: vars.$G_color_white },
  head: { height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.25 },
  title: { fontSize: 17, fontWeight: 'bold', color: vars.$main_text_color },
  week: { flexDirection: 'row' },
  weekday: { flex: 1, paddingVertical: 6, fontSize: 13, color: vars.$quiet_text_color, textAlign: 'center' },
  cell: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  day: {
    width: 38,
    height: 38,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
  },
  today: { borderColor: green },
  selected: { borderColor: green, backgroundColor: green },
  number: { fontSize: 16, lineHeight: 20, color: '#43515c' },
  shift: { fontWeight: 'bold', color: green },
  onGreen: { color: '#fff' },
  legend: { paddingTop: 4, paddingHorizontal: 10, fontSize: 13, lineHeight: 18, color: '#66707c' },
  dot: { position: 'absolute', bottom: 3, width: 5, height: 5, borderRadius: 3, backgroundColor: '#43515c' },
  shiftDot: { backgroundColor: green },
  whiteDot: { backgroundColor: '#fff' },
});
