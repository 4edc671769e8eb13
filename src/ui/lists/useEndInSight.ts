import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Long enough for a new page to be rendered and measured. */
const AT_REST_MS = 200;

/** How near the end counts as reached, in screens. */
export const END_THRESHOLD = 0.5;

/**
 * Calls `onEnd` when a list that `wantsMore` comes to rest near its end. The result goes to the list.
 *
 * `onEndReached` alone misses three cases: rows too few to be scrolled, a jump to the end before the last row was
 * rendered, and an end reached during a reload, since it fires only once for each content length.
 */
export function useEndInSight(rows: readonly unknown[], wantsMore: boolean, onEnd: () => void) {
  const lengths = useRef({ visible: 0, content: 0, offset: 0 });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latest = useRef({ wantsMore, onEnd });
  latest.current = { wantsMore, onEnd };

  function measured(change: Partial<typeof lengths.current>) {
    Object.assign(lengths.current, change);
    clearTimeout(timer.current);
    const { visible, content, offset } = lengths.current;
    const isNear = visible > 0 && content - offset - visible <= visible * END_THRESHOLD;
    if (isNear && latest.current.wantsMore)
      timer.current = setTimeout(() => latest.current.onEnd(), AT_REST_MS);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: new rows need not change the content's length
  useEffect(() => {
    measured({});
    return () => clearTimeout(timer.current);
  }, [rows, wantsMore]);

  return {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => measured({ visible: nativeEvent.layout.height }),
    onContentSizeChange: (_width: number, content: number) => measured({ content }),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      measured({ offset: nativeEvent.contentOffset.y }),
  };
}
