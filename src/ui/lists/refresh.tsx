/*
 * Builds the platform's own refresh control in the theme's colours; the spinner follows
 * `isRefreshing`, which the caller keeps up to date.
 */
import { RefreshControl } from 'react-native';
import { vars } from '@/ui/theme';
import type { PullToRefresh } from './refresh.types';

export const pullToRefresh: PullToRefresh = (onRefresh, isRefreshing = false) => (
  <RefreshControl
    colors={vars.$G_refreshStyle_colors}
    onRefresh={onRefresh}
    progressBackgroundColor={vars.$G_refreshStyle_progressBackgroundColor}
    refreshing={isRefreshing}
    tintColor={vars.$G_refreshStyle_tintColor}
  />
);
