import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Lets a vertical list scroll sideways as well, with a first column that stays. */
export interface FrozenColumn {
  /** Goes around the list; `width` is that of a row. */
  Sideways: ComponentType<{ width: number; children: ReactNode }>;
  listStyle?: ViewStyle;
  /** A row's first cell. */
  Frozen: ComponentType<{ style: StyleProp<ViewStyle>; children: ReactNode }>;
}
