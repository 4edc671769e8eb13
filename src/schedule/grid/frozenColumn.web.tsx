import { View, type ViewStyle } from 'react-native';
import type { FrozenColumn } from './frozenColumn.types';

// In a browser the list scrolls both ways by itself, and the column sticks without any script.
export const Sideways: FrozenColumn['Sideways'] = ({ children }) => children;

const style = { overflowX: 'auto' } as ViewStyle;

export const listProps: FrozenColumn['listProps'] = (onSideways) => ({
  style,
  // Where reading goes from right to left, browsers count down from 0.
  onScroll: ({ nativeEvent }) => onSideways(Math.abs(nativeEvent.contentOffset.x)),
});

const sticky = { position: 'sticky', start: 0, zIndex: 1 } as unknown as ViewStyle;

export const Frozen: FrozenColumn['Frozen'] = ({ style, children }) => (
  <View style={[style, sticky]}>{children}</View>
);
