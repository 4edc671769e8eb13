/*
 * Wraps the vertical list in a horizontal scroll view and holds the first column in place by
 * moving it along with the scroll. The offset drives an animated value on the native side, which
 * reaches the Frozen cells through context, so the column follows without rendering. A listener
 * reports the distance to the grid as well.
 */
import { createContext, use, useMemo, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { session } from '@/core/session';
import { useScreenSize } from '@/ui/layout/insets';
import type { FrozenColumn } from './frozenColumn.types';

const Shift = createContext<Animated.AnimatedAddition<number> | 0>(0);

export const Sideways: FrozenColumn['Sideways'] = ({ width, onSideways, children }) => {
  const screen = useScreenSize().width;
  // Offsets count from the left, also where the list starts at the right.
  const start = session.isRTL ? Math.max(0, width - screen) : 0;
  const [offset] = useState(() => new Animated.Value(start));
  // Reading from the left, an offset of 120 shifts the column by 120. From the right, with a width
  // of 1000 on a screen of 400, `start` is 600, and an offset of 500 shifts it by -100, reported
  // as 100.
  const shift = useMemo(() => Animated.add(offset, -start), [offset, start]);
  return (
    <Animated.ScrollView
      bounces={false}
      horizontal
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
        useNativeDriver: true,
        listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
          onSideways(Math.abs(nativeEvent.contentOffset.x - start)),
      })}
      scrollEventThrottle={1}
      testID="sideways"
    >
      <View style={{ width: Math.max(width, screen) }}>
        <Shift value={shift}>{children}</Shift>
      </View>
    </Animated.ScrollView>
  );
};

export const listProps: FrozenColumn['listProps'] = () => ({});

export const Frozen: FrozenColumn['Frozen'] = ({ style, children }) => (
  <Animated.View style={[style, styles.above, { transform: [{ translateX: use(Shift) }] }]}>
    {children}
  </Animated.View>
);

const styles = StyleSheet.create({ above: { zIndex: 1 } });
