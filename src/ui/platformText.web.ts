import type { TextStyle } from 'react-native';
import { isRTL } from '@/host/app';

export const fontFamily =
  '-apple-system, "Segoe UI", Roboto, "Noto Sans", "Helvetica Neue", Arial, "PingFang SC", "Microsoft YaHei", "Noto Sans CJK SC", sans-serif';

// The browser goes by the language of each text, so an English name in an Arabic list would change sides.
export const textStart: TextStyle['textAlign'] = isRTL() ? 'right' : undefined;
export const textEnd: TextStyle['textAlign'] = isRTL() ? 'left' : 'right';
