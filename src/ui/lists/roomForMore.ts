import { useEffect, useEffectEvent, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';

const LAID_OUT_MS = 100;

/**
 * Lists tell of their end once someone scrolls to it. Rows that leave room for more can't be scrolled, so it is told
 * here, once for each `rows`. The result goes to the list.
 */
export function useRoomForMore(rows: readonly unknown[], onEndInSight: () => void, isHorizontal = false) {
  const lengths = useRef({ visible: 0, content: 0 });
  const look = useEffectEvent(() => {
    const { visible, content } = lengths.current;
    if (visible > 0 && content <= visible) onEndInSight();
  });
  useEffect(() => {
    if (rows.length === 0) return;
    const timer = setTimeout(look, LAID_OUT_MS);
    return () => clearTimeout(timer);
  }, [rows]);
  return {
    onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      lengths.current.visible = isHorizontal ? layout.width : layout.height;
    },
    onContentSizeChange(width: number, height: number) {
      lengths.current.content = isHorizontal ? width : height;
    },
  };
}
