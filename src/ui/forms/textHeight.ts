import type { UseTextHeight } from './textHeight.types';

export const useTextHeight: UseTextHeight = (_text, tell) => ({
  onContentSizeChange: ({ nativeEvent }) => tell(nativeEvent.contentSize.height),
});
