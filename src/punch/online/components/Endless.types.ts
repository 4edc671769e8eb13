import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface EndlessProps {
  /** `turn` goes round and round, `spread` outwards until it can't be seen. */
  movement: 'turn' | 'spread';
  /** Of one round. */
  ms: number;
  /** Half a round behind the others. */
  late?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
