/*
 * Draws a row of seven day cells that ends with the phone's own date, and lets the user pick one.
 * The pick is kept here as a cell index, while the parent hears of it as a date string through
 * onSelected. Nothing is reported at mounting, so a parent has to start with today by itself to
 * agree with the strip.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DATE, formatToLocalDateTime } from '@/core/dates';
import { t } from '@/core/i18n';
import { PunchTimerService, phoneDate } from '@/punch/core';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { textSize, vars } from '@/ui/theme';

/**
 * Index of the last cell, and so also the number of days from the first cell to today.
 */
const TODAY = 6;

/** The last seven days, today last. */
export function WeekDateStrip({ onSelected }: { onSelected: (date: string) => void }) {
  const [selected, setSelected] = useState(TODAY);
  const today = dayjs(phoneDate());
  // Oldest first: i = 0 takes six days off and i = 6 none, so with 2026-05-31 as today the strip
  // starts at 2026-05-25.
  const days = Array.from({ length: 7 }, (_, i) => today.subtract(TODAY - i, 'day'));
  return (
    <View style={styles.strip}>
      {days.map((day, i) => {
        // The same string is the key of the cell and what the parent receives.
        const date = day.format(DATE);
        return (
          <Touchable
            accessibilityLabel={formatToLocalDateTime(date, { showTime: false })}
            accessibilityState={{ selected: i === selected }}
            key={date}
            onPress={() => {
              setSelected(i);
              onSelected(date);
            }}
            style={styles.cell}
          >
            <View style={styles.label}>
              <AppText numberOfLines={1} style={styles.weekday}>
                {t(PunchTimerService.getWeekShort(day.day()))}
              </AppText>
            </View>
            <View style={[styles.day, i === TODAY && styles.today, i === selected && styles.selected]}>
              <AppText allowFontScaling={false} style={[styles.number, i === selected && styles.onGreen]}>
                {day.date()}
              </AppText>
            </View>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * Has to stand before the styles, which read it as soon as the module loads.
 */
const green = vars.$link_text_color;

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', backgroundColor: vars.$G_color_white },
  cell: { flex: 1, height: 79, alignItems: 'center' },
  label: {
    alignSelf: 'stretch',
    height: 30,
    marginBottom: 9,
    justifyContent: 'center',
    backgroundColor: '#f4f6f8',
  },
  weekday: { fontSize: textSize.note, color: '#666a73', textAlign: 'center' },
  day: {
    width: 30,
    height: 30,
    borderWidth: 1,
    borderColor: '#fff',
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  today: { borderColor: green },
  selected: { backgroundColor: green },
  number: { fontSize: textSize.large, lineHeight: 20, color: green },
  onGreen: { color: '#fff' },
});
