import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isRTL } from '@/host/app';

export function Stage({ children }: { children: ReactNode }) {
  return <View style={{ flex: 1, direction: isRTL() ? 'rtl' : 'ltr' }}>{children}</View>;
}
