import { Children, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Easing, PanResponder, StyleSheet, View, type ViewStyle } from 'react-native';
import { isRTL } from '@/host/app';
import { setInert } from '@/ui/controls/focus';
import { glide } from '@/ui/theme/motion';

const TURN_MS = 220;

/** Points that a finger has to move to turn the page. */
const scrollThreshold = 20;

/** `moved` is the way of the finger, positive towards the next page. */
function pageAfterDrag(page: number, moved: number, count: number): number {
  if (Math.abs(moved) <= scrollThreshold) return page;
  return Math.min(count - 1, Math.max(0, page + Math.sign(moved)));
}

/** Beyond the first and the last page the finger pulls against a spring. */
function offsetInDrag(page: number, moved: number, count: number): number {
  const offset = page + moved;
  const nearest = Math.min(count - 1, Math.max(0, offset));
  return nearest + (offset - nearest) / 4;
}

interface Props {
  cardViewWidth: number;
  page: number;
  onPage: (page: number) => void;
  children: ReactNode;
}

/** Pages side by side, turned by a swipe or by a new `page`. As high as the page on show. */
export function HorizontalCardScrollView(props: Props) {
  const { cardViewWidth: width, page } = props;
  const pages = Children.toArray(props.children);
  const forward = isRTL() ? 1 : -1;
  const [offset] = useState(() => new Animated.Value(page));
  const now = useRef(props);
  now.current = props;

  const [heights, setHeights] = useState<Record<number, number>>({});
  const height = heights[page];
  const [frame] = useState(() => new Animated.Value(0));
  const isFramed = useRef(false);
  useLayoutEffect(() => {
    if (height === undefined) return;
    if (isFramed.current) glide(frame, height, TURN_MS, true).start();
    else frame.setValue(height);
    isFramed.current = true;
  }, [frame, height]);

  const slideTo = (target: number) => glide(offset, target, TURN_MS, false, Easing.out(Easing.cubic)).start();

  const shown = useRef(page);
  // biome-ignore lint/correctness/useExhaustiveDependencies: moves when the page changes
  useEffect(() => {
    if (shown.current !== page) slideTo(page);
    shown.current = page;
  }, [page]);

  const [{ panHandlers }] = useState(() => {
    const count = () => Children.count(now.current.children);
    const end = (moved: number) => {
      const next = pageAfterDrag(now.current.page, moved, count());
      if (next === now.current.page) slideTo(next);
      else now.current.onPage(next);
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        count() > 1 && Math.abs(dx) > 8 && Math.abs(dx) > 1.5 * Math.abs(dy),
      onPanResponderMove: (_, { dx }) =>
        offset.setValue(offsetInDrag(now.current.page, (forward * dx) / now.current.cardViewWidth, count())),
      onPanResponderRelease: (_, { dx }) => end(forward * dx),
      onPanResponderTerminate: () => end(0),
      onPanResponderTerminationRequest: () => false,
    });
  });

  const translateX = Animated.multiply(offset, forward * width);
  return (
    <Animated.View
      {...panHandlers}
      style={[styles.window, sideways, { width }, height !== undefined && { height: frame }]}
    >
      <Animated.View style={[styles.pages, { transform: [{ translateX }] }]}>
        {pages.map((content, i) => (
          <Page
            isShown={i === page}
            // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place
            key={i}
            onHeight={(own) => setHeights((all) => (all[i] === own ? all : { ...all, [i]: own }))}
            width={width}
          >
            {content}
          </Page>
        ))}
      </Animated.View>
    </Animated.View>
  );
}

interface PageProps {
  width: number;
  isShown: boolean;
  onHeight: (height: number) => void;
  children: ReactNode;
}

function Page({ width, isShown, onHeight, children }: PageProps) {
  const view = useRef<View>(null);
  useEffect(() => setInert(view.current, !isShown), [isShown]);
  return (
    <View
      aria-hidden={!isShown}
      collapsable={false}
      onLayout={({ nativeEvent: { layout } }) => {
        // Without a height it is only hidden, with the tab that it is on.
        if (layout.height > 0) onHeight(layout.height);
      }}
      ref={view}
      style={{ width }}
    >
      {children}
    </View>
  );
}

/** The browser goes on scrolling up and down, and leaves the ways to the sides to us. */
const sideways = { touchAction: 'pan-y', userSelect: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  pages: { flexDirection: 'row', alignItems: 'flex-start' },
});
