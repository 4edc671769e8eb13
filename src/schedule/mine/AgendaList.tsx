/*
 * Lists days in a scroll view and reports which one is at the top. Each day stores its measured
 * height on layout, and every scroll event adds these heights up to find the day.
 */
import { type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

interface Props {
  dates: readonly string[];
  renderDay(date: string): ReactNode;
  /** Another day has reached the top. */
  onDayChange(date: string): void;
  footer?: ReactNode;
}

export function AgendaList({ dates, renderDay, onDayChange, footer }: Props) {
  // A ref, because a new height needs no new render.
  const heights = useRef(new Map<string, number>()).current;
  function follow(offset: number) {
    let top = 0;
    // Finds the first day whose middle lies below the scroll offset. With heights of 100 and 60,
    // an offset of 40 gives the first day (50 > 40) and an offset of 60 the second (130 > 60). A
    // day not yet measured counts as 0.
    const first = dates.find((date) => {
      const height = heights.get(date) ?? 0;
      top += height;
      return top - height / 2 > offset;
    });
    // Repeats the same day while it stays on top, and reports nothing past the middle of the last
    // one.
    if (first) onDayChange(first);
  }
  return (
    <ScrollView
      contentContainerStyle={styles.days}
      // A day above may get taller or shorter when the schedule is loaded anew.
      maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
      onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
      scrollEventThrottle={100}
    >
      {dates.map((date) => (
        <View key={date} onLayout={({ nativeEvent }) => heights.set(date, nativeEvent.layout.height)}>
          {renderDay(date)}
        </View>
      ))}
      {footer}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ days: { paddingBottom: 40 } });
