import { Children, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { session } from '@/core/session';
import { leftToRight } from '@/ui/theme/direction';

export interface PagerHandle {
  show(page: number, animated?: boolean): void;
}

interface PagerProps {
  ref?: Ref<PagerHandle>;
  /** Of a page. */
  width: number;
  children: ReactNode;
  /** Hears the page that is on show, counted from 0. */
  onPage: (page: number) => void;
  onContentSizeChange?: () => void;
}

/** Pages side by side, to be swiped through. */
export function Pager({ ref, width, children, onPage, onContentSizeChange }: PagerProps) {
  const view = useRef<ScrollView>(null);
  useImperativeHandle(
    ref,
    () => ({ show: (page, animated = true) => view.current?.scrollTo({ x: page * width, animated }) }),
    [width],
  );
  return (
    // Each platform has its own idea of positions in a row that runs from right to left, so it is mirrored instead.
    <ScrollView
      {...leftToRight(session.isRTL && styles.mirrored)}
      bounces={false}
      horizontal
      onContentSizeChange={onContentSizeChange}
      onScroll={({ nativeEvent }) => onPage(Math.round(nativeEvent.contentOffset.x / width))}
      pagingEnabled
      ref={view}
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
    >
      {session.isRTL
        ? Children.map(children, (page) => <View style={styles.mirrored}>{page}</View>)
        : children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ mirrored: { transform: [{ scaleX: -1 }] } });
