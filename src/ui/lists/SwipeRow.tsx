/*
 * Makes a row of a horizontal `ScrollView`, with the content as wide as the row and the actions
 * beyond it. Open and closed are mere scroll offsets, and `closed` holds the one at rest for the
 * writing direction. `closeOpenRow` is shared by the rows: one that starts to open calls it, then
 * leaves its own `close` there.
 */
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { textSize, vars } from '@/ui/theme';
import { startOffset } from '@/ui/theme/platform';

interface SwipeAction {
  /**
   * Also the key among the row's actions, so it must be unique there.
   */
  title: string;
  onPress: () => unknown;
  danger?: boolean;
}

interface Props {
  /** What the row is about. Screen readers say it with each action, since other rows have the same ones. */
  name: string;
  actions: readonly SwipeAction[];
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const ACTION_WIDTH = 84;

/**
 * May outlast its row; `close` then finds no view and does nothing.
 */
let closeOpenRow: (() => void) | undefined;

function Action({ title, label, onPress, danger }: SwipeAction & { label: string }) {
  return (
    <Touchable
      accessibilityLabel={label}
      onPress={useSinglePress(onPress)}
      style={[styles.action, danger && styles.danger]}
    >
      <AppText numberOfLines={2} style={styles.title}>
        {title}
      </AppText>
    </Touchable>
  );
}

/** A row that a swipe moves aside to reveal its actions. Opening one closes the other. */
export function SwipeRow({ name, actions, style, children }: Props) {
  const view = useRef<ScrollView>(null);
  // Unknown until the first layout; until then the content is sized by percentage.
  const [width, setWidth] = useState<number>();
  const open = actions.length * ACTION_WIDTH;
  const closed = useRef(0);
  // Renewed at each drawing, as the number of actions can change: two make 168.
  closed.current = startOffset(open);
  // Made once, since `closeOpenRow !== close` tells rows apart by identity. Through the refs it
  // still reads the current offset.
  const [close] = useState(() => () => view.current?.scrollTo({ x: closed.current }));
  const moved = useRef(0);
  return (
    <ScrollView
      bounces={false}
      contentContainerStyle={width === undefined && styles.unmeasured}
      decelerationRate="fast"
      horizontal
      keyboardShouldPersistTaps="handled"
      onLayout={({ nativeEvent }) => nativeEvent.layout.width > 0 && setWidth(nativeEvent.layout.width)}
      onScroll={({ nativeEvent }) => {
        // The distance from rest serves both directions: from right to left with one action, rest
        // is 84, so an offset of 60 counts as 24.
        const next = Math.abs(nativeEvent.contentOffset.x - closed.current);
        // Only a growing distance is an opening. A row on its way back must not take the place of
        // the one that closed it.
        if (next > moved.current && closeOpenRow !== close) {
          closeOpenRow?.();
          closeOpenRow = close;
        }
        moved.current = next;
      }}
      ref={view}
      scrollEnabled={actions.length > 0}
      scrollEventThrottle={32}
      showsHorizontalScrollIndicator={false}
      snapToOffsets={[0, open]}
      style={[styles.row, style]}
    >
      <View style={{ width: width ?? '100%' }}>{children}</View>
      {actions.map((action) => (
        <Action
          {...action}
          key={action.title}
          label={`${action.title}, ${name}`}
          onPress={() => {
            // The row starts to close before the action runs, whose result goes on to
            // `useSinglePress`.
            close();
            return action.onPress();
          }}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  unmeasured: { width: '100%' },
  action: {
    width: ACTION_WIDTH,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$quiet_text_color,
  },
  danger: { backgroundColor: vars.$danger_text_color },
  title: { fontSize: textSize.body, fontWeight: '600', color: vars.$G_color_white, textAlign: 'center' },
});
