/*
 * Draws the rows of a `Paged` source and turns its state into what stands around them. Without
 * rows, `inPlaceOfRows` picks a view for failure, loading or emptiness; with rows, a failed
 * refresh is told above them and a later page's loading or failure below. The list's own report of
 * its end and `useEndInSight` share one `onEndReached`, which stays quiet after a failure until a
 * retry is tapped. Rows, errors and ids all come from `paged`; nothing is kept here.
 */
import type { ReactElement, ReactNode, Ref } from 'react';
import {
  ActivityIndicator,
  FlatList,
  type FlatListProps,
  Platform,
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';
import { t } from '@/core/i18n';
import type { Paged } from '@/core/paged';
import { anotherTry, TapTarget } from '@/ui/controls/taps';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { type EmptyContent, EmptyNote } from '@/ui/layout/EmptyDataView';
import { type Empty, EmptyState, FailedState, LoadingState, withReason } from '@/ui/layout/LoadState';
import { textSize, vars } from '@/ui/theme';
import { pullToRefresh } from './refresh';
import { END_THRESHOLD, useEndInSight } from './useEndInSight';
import '@/ui/texts';

/**
 * Handed on to the `FlatList` as they are, except `onScroll`, which is called after the list's own
 * handler.
 */
type Passed =
  | 'style'
  | 'contentContainerStyle'
  | 'ItemSeparatorComponent'
  | 'numColumns'
  | 'onScroll'
  | 'onScrollBeginDrag'
  | 'testID';

interface Props<Row> extends Pick<FlatListProps<Row>, Passed> {
  paged: Paged<Row>;
  renderRow(row: Row, index: number): ReactNode;
  /** What a list without rows shows. */
  empty?: Empty | EmptyContent | ReactElement;
  /** Keeps the rows' place until the first page has come. */
  placeholder?: ReactElement;
  /**
   * Stays in every state, above the loading, empty and failed views too.
   */
  header?: ReactElement;
  footer?: ReactElement;
  /** A heading stands above each run of rows of one group. */
  groupOf?(row: Row): string;
  /**
   * `first` is the row that opens the run.
   */
  renderGroup?(group: string, first: Row): ReactNode;
  canRefresh?: boolean;
  /**
   * Reaches the `FlatList` itself, as it travels along in `passed`.
   */
  ref?: Ref<FlatList<Row>>;
}

/** Screens' worth of rows that stay mounted: with the first ones, under 100 rows of a finger's height. */
const WINDOW = 4;

/**
 * Android doesn't tell the end of a fling that pull to refresh cuts short, and until then the list would keep each tap
 * for itself. Without listeners it tells of no flings at all.
 */
const scrollerWithoutFlings = (props: ScrollViewProps) => (
  <ScrollView {...props} onMomentumScrollBegin={undefined} onMomentumScrollEnd={undefined} />
);

/**
 * Tells the two kinds of note apart by their keys; an object with none of the three counts as
 * `EmptyContent`.
 */
const isShort = (empty: Empty | EmptyContent): empty is Empty =>
  'title' in empty || 'text' in empty || 'picture' in empty;

/** The list of all screens, with its states: loading, empty, failed, and a later page loading or failed. */
export function PagedList<Row>(props: Props<Row>) {
  const {
    paged,
    renderRow,
    empty,
    placeholder,
    header,
    footer,
    groupOf,
    renderGroup,
    canRefresh = true,
    onScroll,
    ...passed
  } = props;
  const { rows, loading, error, moreError } = paged;
  const onEndReached = () => {
    // After a failure the person decides when to try again.
    if (moreError === undefined && error === undefined) void paged.loadMore();
  };
  // Off while anything loads. When a reload ends it is on again, so an end that was reached
  // meanwhile can still bring the next page.
  const measured = useEndInSight(rows, paged.hasMore && !loading && rows.length > 0, onEndReached);

  const inPlaceOfRows = () => {
    // Asked first, so a failure shows even if other state would call the list empty.
    if (error !== undefined) return <FailedState error={error} onRetry={paged.reload} />;
    // A pull to refresh has its own spinner, so it doesn't replace the view of an empty list.
    if (loading && loading !== 'refresh') return placeholder ?? <LoadingState />;
    // Not asked for yet: it is too early to call the list empty.
    if (!paged.isLoaded) return null;
    // A page can come without rows though more are to follow. `useEndInSight` is off without rows,
    // so a tap asks for the next page; after a failure the footer already has that line.
    if (paged.hasMore)
      return moreError === undefined ? (
        <Retry onPress={paged.loadMore} text={t('mobile.ui.list.more')} />
      ) : null;
    // A React element has `props`, unlike the two kinds of note, and is shown as it is.
    if (empty && 'props' in empty) return empty;
    if (empty && isShort(empty)) return <EmptyState {...empty} />;
    // The spread comes last, so the caller's icon and title replace the defaults.
    return <EmptyNote emptyIcon="empty" emptyTitle={t('mobile.ui.screen.empty')} {...empty} />;
  };

  // Looks only at the row before, so the rows must come sorted by group: A, A, B, A gives three
  // headings, two of them for A.
  const heading = (row: Row, index: number) => {
    if (!groupOf) return null;
    const group = groupOf(row);
    if (index > 0 && groupOf(rows[index - 1]!) === group) return null;
    return renderGroup ? (
      renderGroup(group, row)
    ) : (
      <AppText accessibilityRole="header" style={styles.group}>
        {group}
      </AppText>
    );
  };

  // `measured` brings an `onScroll` of its own, so the combined handler must follow it or the
  // caller's would never be called. `passed` comes last, and its settings win over those above.
  return (
    <FlatList
      data={rows}
      initialNumToRender={12}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      keyExtractor={(row) => paged.idOf(row)}
      ListEmptyComponent={rows.length === 0 ? inPlaceOfRows() : null}
      ListFooterComponent={
        <>
          {loading === 'more' && rows.length > 0 && <Spinner />}
          {moreError !== undefined && (
            <Retry onPress={paged.loadMore} text={withReason(t('mobile.ui.list.morefailed'), moreError)} />
          )}
          {footer}
        </>
      }
      ListHeaderComponent={
        <>
          {header}
          {error !== undefined && rows.length > 0 && (
            <Retry onPress={paged.refresh} text={withReason(t('mobile.ui.list.refreshfailed'), error)} />
          )}
        </>
      }
      onEndReached={onEndReached}
      onEndReachedThreshold={END_THRESHOLD}
      refreshControl={canRefresh ? pullToRefresh(paged.refresh, loading === 'refresh') : undefined}
      renderItem={({ item, index }) => (
        <>
          {heading(item, index)}
          {renderRow(item, index)}
        </>
      )}
      renderScrollComponent={Platform.OS === 'android' ? scrollerWithoutFlings : undefined}
      windowSize={WINDOW}
      {...measured}
      onScroll={(event) => {
        measured.onScroll(event);
        onScroll?.(event);
      }}
      {...passed}
    />
  );
}

function Spinner() {
  return (
    <View style={styles.line}>
      <ActivityIndicator
        accessibilityLabel={t('mobile.module.home.functions.loading')}
        color={vars.$G_refreshStyle_tintColor}
      />
    </View>
  );
}

/**
 * The arrow function drops the press event, so `loadMore` and `refresh` are called without
 * arguments.
 */
function Retry({ text, onPress }: { text: string; onPress(): unknown }) {
  return (
    <TapTarget value={anotherTry}>
      <Touchable onPress={() => onPress()} style={styles.line}>
        <AppText style={styles.retry}>{text}</AppText>
      </Touchable>
    </TapTarget>
  );
}

const styles = StyleSheet.create({
  line: {
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  retry: { fontSize: textSize.small, color: vars.$link_text_color, textAlign: 'center' },
  group: {
    paddingHorizontal: 16,
    paddingTop: 16,
    paddingBottom: 8,
    fontSize: textSize.note,
    color: vars.$quiet_text_color,
  },
});
