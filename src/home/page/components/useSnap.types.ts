import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Lets a scroll view rest at 0 or at `offset`, never between them. Returns what has to hear of each scroll. */
export type UseSnap = (view: RefObject<ScrollView | null>, offset: number) => (y: number) => void;
