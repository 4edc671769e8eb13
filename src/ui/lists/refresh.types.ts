import type { ReactElement } from 'react';
import type { RefreshControlProps } from 'react-native';

/** What a list takes as its `refreshControl`. With `isRefreshing` it shows that the work goes on. */
export type PullToRefresh = (
  onRefresh: () => void,
  isRefreshing?: boolean,
) => ReactElement<RefreshControlProps>;
