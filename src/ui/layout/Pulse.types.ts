/*
 * The props that both versions of `Pulse` have to accept.
 */
import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type PulseType = ComponentType<{ children: ReactNode; style?: StyleProp<ViewStyle> }>;
