/*
 * Builds the refresh control that a list takes: onRefresh runs when the user pulls the list down,
 * and the theme gives the colours.
 */
import { RefreshControl } from 'react-native';
import type { PullToRefresh } from './refresh.types';
import { vars } from './theme';

export const pullToRefresh: PullToRefresh = (onRefresh, isRefreshing = false) => (
  <RefreshControl
    colors={vars.$G_refreshStyle_colors}
    onRefresh={onRefresh}
    progressBackgroundColor={vars.$G_refreshStyle_progressBackgroundColor}
    refreshing={isRefreshing}
    tintColor={vars.$G_refreshStyle_tintColor}
  />
);
