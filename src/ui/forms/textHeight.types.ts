import type { AppTextInputProps } from './inputs';

/** Tells how high the text of an input is; returns what the input needs for that. */
export type UseTextHeight = (
  text: string,
  tell: (height: number) => void,
) => Pick<AppTextInputProps, 'refs' | 'onContentSizeChange' | 'onScroll'>;
