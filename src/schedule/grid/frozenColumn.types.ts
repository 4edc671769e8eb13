import type { ComponentType, ReactNode } from 'react';
import type { FlatListProps, StyleProp, ViewStyle } from 'react-native';

/** Is told how far the days are scrolled, counted from the first one in either direction of reading. */
type OnSideways = (offset: number) => void;

/** Lets a vertical list scroll sideways as well, with a first column that stays. */
export interface FrozenColumn {
  /** Goes around the list; `width` is that of a row. */
  Sideways: ComponentType<{ width: number; onSideways: OnSideways; children: ReactNode }>;
  /** For the list itself. */
  listProps(onSideways: OnSideways): Pick<FlatListProps<unknown>, 'onScroll' | 'style'>;
  /** A row's first cell. */
  Frozen: ComponentType<{ style: StyleProp<ViewStyle>; children: ReactNode }>;
}
