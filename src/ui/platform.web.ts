/*
 * Gives the browser's side of what differs by platform: the font, the edges of a text line, how
 * scrolling stops at rows, and Enter as a press.
 */
import type { ScrollViewProps, TextProps, TextStyle } from 'react-native';
import { isRTL } from '@/host/app';

export const fontFamily =
  '-apple-system, "Segoe UI", Roboto, "Noto Sans", "Helvetica Neue", Arial, "PingFang SC", "Microsoft YaHei", "Noto Sans CJK SC", sans-serif';

// The browser goes by the language of each text, so an English name in an Arabic list would change sides.
export const textStart: TextStyle['textAlign'] = isRTL() ? 'right' : undefined;
export const textEnd: TextStyle['textAlign'] = isRTL() ? 'left' : 'right';

export const reportsEndOfEditing = false;

/**
 * Rows snap below the padding instead of at the top edge. The browser snaps to the rows
 * themselves, so their height isn't needed.
 */
export const stopAtRows = (_height: number, above: number): ScrollViewProps => ({
  pagingEnabled: true,
  style: { scrollPaddingTop: above } as ScrollViewProps['style'],
});

type Press = TextProps['onPress'];

export const followedByKeys = (press: Press): TextProps =>
  press
    ? ({
        onKeyDown(event: KeyboardEvent) {
          if (event.key !== 'Enter') return;
          event.preventDefault();
          // Keeps an outer element from taking the same Enter as its own.
          event.stopPropagation();
          press(event as unknown as Parameters<typeof press>[0]);
        },
      } as object)
    : {};
