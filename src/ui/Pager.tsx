import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { Platform, ScrollView } from 'react-native';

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

/** In every language: each platform has its own idea of positions in a row that runs from right to left. */
const leftToRight = Platform.select<object>({
  web: { dir: 'ltr' },
  default: { style: { direction: 'ltr' } },
});

/** Pages side by side, to be swiped through. */
export function Pager({ ref, width, children, onPage, onContentSizeChange }: PagerProps) {
  const view = useRef<ScrollView>(null);
  useImperativeHandle(
    ref,
    () => ({ show: (page, animated = true) => view.current?.scrollTo({ x: page * width, animated }) }),
    [width],
  );
  return (
    <ScrollView
      {...leftToRight}
      bounces={false}
      horizontal
      onContentSizeChange={onContentSizeChange}
      onScroll={({ nativeEvent }) => onPage(Math.round(nativeEvent.contentOffset.x / width))}
      pagingEnabled
      ref={view}
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
    >
      {children}
    </ScrollView>
  );
}
