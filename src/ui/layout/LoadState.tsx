/*
 * Turns the outcome of a load into what stands on the page. `LoadState` looks at the data first,
 * then at the error, and at `isLoading` only when it has neither. The pieces it chooses from are
 * exported as well, for callers that make the choice themselves. An error is read in one place,
 * through its `text`, whether it fills the page or goes into a notice above the content.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { cardStyle, vars } from '@/ui/theme';
import { EmptyNote } from './EmptyDataView';
import { Notice } from './Notice';
import { Pulse } from './Pulse';
import '@/ui/texts';

/** What `useLatest` returns. */
export interface Loadable<T> {
  /**
   * Undefined means no answer yet; null is an answer, that there is no such record.
   */
  data?: T;
  /**
   * Compared with undefined, so even null or an empty string counts as a failure.
   */
  error?: unknown;
  isLoading: boolean;
  reload(): unknown;
}

export interface Empty {
  title?: string;
  text?: string;
  picture?: string;
  action?: { title: string; onPress: () => unknown };
}

export interface LoadStateProps<T> {
  state: Loadable<T>;
  empty?: Empty;
  /** By default null and a list without entries are empty. */
  isEmpty?: (data: NonNullable<T>) => boolean;
  /**
   * A function runs only with data that is there and not empty. Plain nodes are created by the
   * parent in every state, so they can't rely on the data.
   */
  children?: ReactNode | ((data: NonNullable<T>) => ReactNode);
}

export function EmptyState({ title, text, picture = 'empty', action }: Empty) {
  return (
    <EmptyNote
      action={action}
      emptyIcon={picture}
      emptySubTitle={text}
      emptyTitle={title ?? t('mobile.ui.screen.empty')}
    />
  );
}

/**
 * An error may have any shape. One without a `text`, such as a plain `Error`, gives undefined and
 * so adds no reason.
 */
const textOf = (error: unknown) => (error as { text?: string } | undefined)?.text;

/** A note about a failure, and below it what the back end says about that. */
export const withReason = (note: string, error: unknown) => [note, textOf(error)].filter(Boolean).join('\n');

/**
 * The back end's own words come before the advice to check the connection; an empty text falls
 * back to the advice too.
 */
export function FailedState({ error, onRetry }: { error?: unknown; onRetry: () => unknown }) {
  return (
    <View accessibilityRole="alert">
      <EmptyState
        action={{ title: t('mobile.ui.screen.retry'), onPress: onRetry }}
        picture="network_error"
        text={textOf(error) || t('mobile.ui.screen.checkconnection')}
        title={t('mobile.ui.screen.loadfailed')}
      />
    </View>
  );
}

export function LoadingState() {
  return (
    <View
      accessibilityLabel={t('mobile.module.home.functions.loading')}
      accessibilityRole="progressbar"
      accessible
    >
      <Pulse>
        {['first', 'second', 'third'].map((key) => (
          <View key={key} style={styles.card}>
            <View style={[styles.line, styles.heading]} />
            <View style={styles.line} />
            <View style={[styles.line, styles.short]} />
          </View>
        ))}
      </Pulse>
    </View>
  );
}

/**
 * Data other than an array never counts as empty, so an object with an empty list inside needs an
 * `isEmpty` of its own.
 */
const hasNoEntries = (data: unknown) => Array.isArray(data) && data.length === 0;

/** A placeholder, a failure with another try, an empty note, or the content. A failed refresh keeps the content. */
export function LoadState<T>({ state, empty, isEmpty = hasNoEntries, children }: LoadStateProps<T>) {
  const { data, error, isLoading } = state;
  const retry = () => state.reload();
  // Null and undefined are caught first, so `isEmpty` never sees them. With `[]` and an error the
  // failure is shown, as there are no old entries to keep.
  if (data === undefined || data === null || isEmpty(data)) {
    if (error !== undefined) return <FailedState error={error} onRetry={retry} />;
    // Also reached while a refresh runs: the empty note stays and doesn't give way to the
    // placeholder.
    if (data !== undefined) return <EmptyState {...empty} />;
    return isLoading ? <LoadingState /> : null;
  }
  return (
    <>
      {error !== undefined && (
        <Notice
          action={{ title: t('mobile.ui.screen.retry'), onPress: retry }}
          text={withReason(t('mobile.ui.screen.stale'), error)}
        />
      )}
      {typeof children === 'function' ? children(data) : children}
    </>
  );
}

const styles = StyleSheet.create({
  card: { ...cardStyle, marginTop: 12, padding: 16, gap: 12 },
  line: { height: 12, borderRadius: 6, backgroundColor: vars.$quiet_color },
  heading: { width: '40%', height: 16, borderRadius: 8 },
  short: { width: '65%' },
});
