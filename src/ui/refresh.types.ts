import type { ReactElement } from 'react';
import type { RefreshControlProps } from 'react-native';

/** What a list takes as its `refreshControl`. */
export type PullToRefresh = (onRefresh: () => void) => ReactElement<RefreshControlProps>;
