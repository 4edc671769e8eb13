/*
 * Draws the inside of a calendar's cell: the day's number in a circle, dots under it and a caption
 * below. It keeps no state and handles no presses; those belong to the cell around it, which also
 * reads the mark's `label` and `disabled`. Selection goes before the mark's colours: number and
 * dots turn white on the filled circle.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';

export interface DayMark {
  /** Makes the number bold, in this colour. */
  color?: string;
  /** The colours of up to three dots below the number. */
  dots?: readonly string[];
  /** A word below the day: a shift, a holiday. */
  caption?: string;
  captionColor?: string;
  /** What the marks mean, for screen readers. */
  label?: string;
  disabled?: boolean;
}

export interface DayState {
  /**
   * As "YYYY-MM-DD": the number is cut out from position 8 on, and `Number` drops a leading zero,
   * so "07" shows as 7.
   */
  date: string;
  isToday: boolean;
  isSelected: boolean;
  mark?: DayMark;
}

/** The standard content of a calendar's cell. */
export function CalendarDay({ date, isToday, isSelected, mark = {} }: DayState) {
  // Equal dots are merged before the cut to three: red, red, blue, green, black leaves red, blue,
  // green. The colour is also the React key of its dot, which is a second reason why it may occur
  // only once.
  const { color, dots = [], caption, captionColor = vars.$quiet_text_color } = mark;
  return (
    <>
      <View style={[styles.day, isToday && styles.today, isSelected && styles.selected]}>
        <AppText
          allowFontScaling={false}
          style={[
            styles.number,
            color !== undefined && { color, fontWeight: 'bold' },
            isSelected && styles.onGreen,
          ]}
        >
          {Number(date.slice(8))}
        </AppText>
        <View style={styles.dots}>
          {[...new Set(dots)].slice(0, 3).map((dot) => (
            <View
              key={dot}
              style={[styles.dot, { backgroundColor: isSelected ? vars.$G_color_white : dot }]}
            />
          ))}
        </View>
      </View>
      {Boolean(caption) && (
        <AppText allowFontScaling={false} numberOfLines={1} style={[styles.caption, { color: captionColor }]}>
          {caption}
        </AppText>
      )}
    </>
  );
}

const green = vars.$link_text_color;

/**
 * The transparent border takes up its width on ordinary days too, so the number doesn't shift when
 * a day is marked as today or selected. The dots are placed absolutely for the same reason: with
 * or without them, the number stays centred.
 */
const styles = StyleSheet.create({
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
  number: { fontSize: textSize.large, lineHeight: 20 },
  onGreen: { color: vars.$G_color_white },
  dots: { position: 'absolute', bottom: 3, gap: 2, flexDirection: 'row' },
  dot: { width: 5, height: 5, borderRadius: 3 },
  caption: { maxWidth: '96%', fontSize: 11, lineHeight: 15 },
});
