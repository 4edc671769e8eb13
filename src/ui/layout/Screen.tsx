import { type ReactNode, type Ref, useState } from 'react';
import {
  KeyboardAvoidingView,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { pullToRefresh } from '@/ui/lists/refresh';
import { vars } from '@/ui/theme';
import { Header, type HeaderProps } from './Header';
import { useInsets } from './insets';
import { KeyboardDismissScrollView } from './KeyboardDismissScrollView';
import { LoadState, type LoadStateProps } from './LoadState';

interface Props<T> extends Omit<HeaderProps, 'style'>, Partial<LoadStateProps<T>> {
  /** In place of the standard header; null for none. */
  header?: ReactNode;
  /** Pinned below the header in every state: tabs, a search field, a month switch. */
  top?: ReactNode;
  /** Pinned above the keyboard, usually an `ActionBar`. With `state` it waits for the data. */
  footer?: ReactNode | ((data: NonNullable<T>) => ReactNode);
  /** False where the content scrolls by itself, as a list does. */
  scroll?: boolean;
  /** Pull to refresh. */
  onRefresh?: () => unknown;
  /** `soft` carries white cards; `white` is for a page with one thing on it. */
  ground?: 'soft' | 'white';
  contentStyle?: StyleProp<ViewStyle>;
  scrollRef?: Ref<ScrollView>;
}

/** The frame of a screen: header, safe area, keyboard, footer and, with `state`, loading, failure and emptiness. */
export function Screen<T>(props: Props<T>) {
  const { header, top, footer, scroll = true, onRefresh, ground, contentStyle, scrollRef, ...rest } = props;
  const { state, empty, isEmpty, children, ...bar } = rest;
  const { bottom } = useInsets();
  const [isRefreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    try {
      await onRefresh?.();
    } finally {
      setRefreshing(false);
    }
  };

  const data = state?.data ?? undefined;
  const foot =
    typeof footer === 'function'
      ? data !== undefined && footer(data)
      : (!state || data !== undefined) && footer;
  const content = state ? (
    <LoadState empty={empty} isEmpty={isEmpty} state={state}>
      {children}
    </LoadState>
  ) : (
    typeof children !== 'function' && children
  );

  // What stands at the bottom clears the home indicator by itself, and the keyboard covers that room.
  const ownsBottom = !scroll || Boolean(foot);

  return (
    <View style={[styles.fill, ground === 'white' ? styles.white : styles.soft]}>
      {header === undefined ? <Header {...bar} /> : header}
      {top}
      <KeyboardAvoidingView
        behavior="padding"
        keyboardVerticalOffset={ownsBottom ? -bottom : 0}
        style={styles.fill}
      >
        {scroll ? (
          <KeyboardDismissScrollView
            contentContainerStyle={[
              styles.content,
              { paddingBottom: 24 + (foot ? 0 : bottom) },
              contentStyle,
            ]}
            ref={scrollRef}
            refreshControl={onRefresh && pullToRefresh(refresh, isRefreshing)}
          >
            {content}
          </KeyboardDismissScrollView>
        ) : (
          <View style={[styles.fill, { paddingBottom: foot ? 0 : bottom }, contentStyle]}>{content}</View>
        )}
        {foot}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  soft: { backgroundColor: vars.$page_ground_color },
  white: { backgroundColor: vars.$main_page_bg_color },
  content: { flexGrow: 1 },
});
