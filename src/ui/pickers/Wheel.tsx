/*
 * Draws a list of texts as a wheel in a scroll view and reports the row that lies in the middle.
 * The owner holds the index; the wheel notes the last row it placed or reported, so that its own
 * choices don't come back as orders to scroll. Scrolling, taps, arrow keys and screen reader
 * actions all go through choose, and an animated turn mutes the scroll events until its target row
 * is reached.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { type AccessibilityActionEvent, ScrollView, StyleSheet, View } from 'react-native';
import { TapTarget } from '@/ui/controls/taps';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import { stopAtRows } from '@/ui/theme/platform';

export const ROW = 44;
const VISIBLE = 5;
/**
 * 44 * 4 / 2 = 88 of padding lets the first and last row reach the middle, so row i lies there at
 * offset i * ROW.
 */
const AROUND = (ROW * (VISIBLE - 1)) / 2;

interface WheelProps {
  /** What a screen reader calls the wheel. */
  label: string;
  items: readonly string[];
  index: number;
  onChange: (index: number) => void;
}

/** A column of choices that turns under a fixed window. Arrow keys and a tap on a choice move it as well. */
export function Wheel({ label, items, index, onChange }: WheelProps) {
  const scroll = useRef<ScrollView>(null);
  const [under, setUnder] = useState(index);
  const turningTo = useRef<number>(undefined);

  const turn = useCallback((next: number, animated: boolean) => {
    // While the wheel turns by itself, the rows that it passes are not chosen.
    turningTo.current = animated ? next : undefined;
    scroll.current?.scrollTo({ y: next * ROW, animated });
  }, []);

  // The owner may move it, for example to the last day of a shorter month.
  const placed = useRef<number>(undefined);
  useEffect(() => {
    // The index is back from a choice made here, and the wheel is already there or on its way.
    if (placed.current === index) return;
    // The first placing jumps; later ones turn visibly.
    turn(index, placed.current !== undefined);
    placed.current = index;
    setUnder(index);
  }, [index, turn]);

  const choose = (next: number) => {
    if (next < 0 || next >= items.length || next === placed.current) return;
    // Noted before onChange, so that the effect finds nothing to do when the owner hands the index
    // back.
    placed.current = next;
    setUnder(next);
    onChange(next);
  };
  const turnTo = (next: number) => {
    if (next < 0 || next >= items.length) return;
    // Chosen at once, not on arrival, because scroll events are ignored on the way.
    choose(next);
    turn(next, true);
  };
  const onAction = ({ nativeEvent }: AccessibilityActionEvent) =>
    turnTo(under + (nativeEvent.actionName === 'increment' ? 1 : -1));

  const onScroll = (y: number) => {
    // An offset of 100 gives 100 / 44 = 2.27, so row 2.
    const passing = Math.round(y / ROW);
    if (turningTo.current === undefined) choose(passing);
    else if (turningTo.current === passing) turningTo.current = undefined;
  };
  // A finger or mouse wheel may stop the turning short of its target, which would leave later rows
  // ignored.
  const takeOver = () => {
    turningTo.current = undefined;
  };

  // Only browsers have keys and mouse wheels; the phones' types don't know them.
  const mouse = { onWheel: takeOver };
  const keys = {
    onKeyDown: (event: { key: string; preventDefault(): void }) => {
      const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
      // Other keys keep what they do in the browser.
      if (!step) return;
      event.preventDefault();
      turnTo(under + step);
    },
  };
  return (
    <View
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      accessibilityLabel={label}
      accessibilityRole="adjustable"
      aria-valuetext={items[under]}
      accessible
      focusable
      onAccessibilityAction={onAction}
      style={styles.wheel}
      {...keys}
    >
      <TapTarget value={scroll}>
        <ScrollView
          contentContainerStyle={styles.around}
          importantForAccessibility="no-hide-descendants"
          onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
          onTouchStart={takeOver}
          ref={scroll}
          scrollEventThrottle={16}
          showsVerticalScrollIndicator={false}
          tabIndex={-1}
          {...mouse}
          {...stopAtRows(ROW, AROUND)}
        >
          {items.map((item, i) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: texts may repeat
            <View key={i} style={styles.row}>
              <AppText
                accessibilityRole="none"
                allowFontScaling={false}
                numberOfLines={1}
                onPress={() => turnTo(i)}
                style={[styles.item, i === under && styles.chosen]}
              >
                {item}
              </AppText>
            </View>
          ))}
        </ScrollView>
      </TapTarget>
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1, height: ROW * VISIBLE },
  around: { paddingVertical: AROUND },
  row: { height: ROW, justifyContent: 'center' },
  item: { lineHeight: ROW, fontSize: textSize.title, textAlign: 'center', color: vars.$quiet_text_color },
  chosen: { fontSize: 19, fontWeight: vars.$text_fontWeight_medium, color: vars.$main_text_color },
});
