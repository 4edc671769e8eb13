import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isRTL } from '@/host/app';
import { useSides } from './insets';

export function Stage({ children }: { children: ReactNode }) {
  const { start, end } = useSides();
  const direction = isRTL() ? 'rtl' : 'ltr';
  return (
    <View style={{ flex: 1, direction, paddingStart: start, paddingEnd: end }}>
      {/* A padding doesn't move what is placed absolutely, such as the message bar. */}
      <View style={{ flex: 1 }}>{children}</View>
    </View>
  );
}
