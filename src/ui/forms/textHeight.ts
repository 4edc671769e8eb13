import { type NativeScrollEvent, Platform } from 'react-native';
import type { UseTextHeight } from './textHeight.types';

const isIPhone = Platform.OS === 'ios';

export const useTextHeight: UseTextHeight = (_text, tell) => ({
  onContentSizeChange: ({ nativeEvent }) => tell(nativeEvent.contentSize.height),
  // An iPhone reports a new size only when the field itself changes its own, but it scrolls to each new line.
  // Android's event knows no size.
  onScroll: isIPhone
    ? ({ nativeEvent }) => tell((nativeEvent as NativeScrollEvent).contentSize.height)
    : undefined,
});
