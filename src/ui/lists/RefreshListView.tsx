import { type ReactElement, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { type EmptyContent, EmptyNote } from '@/ui/layout/EmptyDataView';
import { useScreenSize } from '@/ui/layout/insets';
import { vars } from '@/ui/theme';
import { pullToRefresh } from './refresh';
import { useRoomForMore } from './roomForMore';
import '@/ui/texts';

interface ListState<T> {
  datas: readonly T[];
  /** Rows that the back end holds; -1 until it has told. */
  total: number;
  /** A second count that some back ends send beside the total. */
  realCount: number;
  currentState: 'Initial' | 'LoadingMore' | 'Refreshing' | 'Loaded';
}

/** Whether the next page is to be asked for when the end is reached; one request at a time. */
export function wantsNextPage(
  list: ListState<unknown>,
  needPage?: boolean,
  isUseRealCount?: boolean,
): boolean {
  const count = isUseRealCount ? list.realCount : list.total;
  return (
    needPage !== false &&
    list.currentState !== 'LoadingMore' &&
    list.datas.length > 0 &&
    count > list.datas.length
  );
}

export interface RefreshListHandle<T> {
  /** Hands a page over: in place of the rows shown, or after them. */
  notifyList(items: readonly T[], total: number, replace?: boolean, realCount?: number): void;
  /** Shows an empty list that is being filled. */
  loading(): void;
  scrollToIndex(index: number): void;
  scrollToOffset(animated: boolean, offset: number): void;
  setEmptyContent(content: EmptyContent): void;
}

interface RefreshListProps<T> extends EmptyContent {
  ref?: Ref<RefreshListHandle<T>>;
  inflatItemView: (item: T, index: number) => ReactNode;
  dataSource?: readonly T[];
  needPage?: boolean;
  isUseRealCount?: boolean;
  onEndReachedCallback?: () => void;
  onRefreshCallback?: () => void;
  onScrollBeginDrag?: () => void;
  disableEmptyView?: boolean;
  disableRefresh?: boolean;
  /** The screen's own view for a list without rows. */
  listEmptyView?: ReactElement;
  ListHeaderComponent?: ReactElement;
  ishorizontal?: boolean;
  numberOfColumns?: number;
  /** Length of a row of a horizontal list. */
  itemWidthOrHeight?: number;
  initialNumRender?: number;
  scrollEnabled?: boolean;
  showsVerticalScrollIndicator?: boolean;
}

/** The list of all screens. The screen fetches page by page and hands each over with `notifyList`. */
export function RefreshListView<T>(props: RefreshListProps<T>) {
  const { ishorizontal = false, numberOfColumns = 1, needPage, disableRefresh, onRefreshCallback } = props;
  const screen = useScreenSize();
  const [list, setList] = useState<ListState<T>>({
    datas: props.dataSource ?? [],
    total: -1,
    realCount: 0,
    currentState: 'Initial',
  });
  const [spinning, setSpinning] = useState(false);
  const [emptyContent, setEmptyContent] = useState<EmptyContent>(props);
  const flatList = useRef<FlatList<T>>(null);

  // Scrolling reports the end several times before the next drawing.
  const latest = useRef(list);
  const change = (next: Partial<ListState<T>>) => {
    latest.current = { ...latest.current, ...next };
    setList(latest.current);
  };

  useImperativeHandle(props.ref, () => ({
    notifyList(items, total, replace = false, realCount = 0) {
      const { datas } = latest.current;
      // A page without rows leaves the list as it is, or it would ask for the next one for ever.
      const next = replace ? [...items] : items.length > 0 ? [...datas, ...items] : datas;
      change({ datas: next, total, realCount, currentState: 'Loaded' });
      setSpinning(false);
    },
    loading() {
      change({ datas: [], total: -1, currentState: 'Refreshing' });
      setSpinning(true);
    },
    scrollToIndex(index) {
      const { datas } = latest.current;
      if (needPage || !(index in datas)) return;
      flatList.current?.scrollToIndex({ index, viewPosition: datas.length - index <= 3 ? 1 : 0.5 });
    },
    scrollToOffset: (animated, offset) => flatList.current?.scrollToOffset({ animated, offset }),
    setEmptyContent,
  }));

  const refresh = () => {
    if (!onRefreshCallback) return;
    change({ currentState: 'Refreshing' });
    onRefreshCallback();
  };

  const onEndReached = () => {
    if (!wantsNextPage(latest.current, needPage, props.isUseRealCount)) return;
    change({ currentState: 'LoadingMore' });
    props.onEndReachedCallback?.();
  };
  const measured = useRoomForMore(list.datas, onEndReached, ishorizontal);

  const empty = () => {
    if (spinning) return disableRefresh ? null : <Spinner />;
    if (props.listEmptyView) return props.listEmptyView;
    const isEmpty = list.currentState === 'Loaded' && list.total === 0;
    return isEmpty && !props.disableEmptyView ? <EmptyNote {...emptyContent} /> : null;
  };

  const rowLength = props.itemWidthOrHeight ?? screen.width / 5;
  return (
    <FlatList
      data={list.datas}
      getItemLayout={
        ishorizontal ? (_, index) => ({ length: rowLength, offset: index * rowLength, index }) : undefined
      }
      horizontal={ishorizontal}
      initialNumToRender={props.initialNumRender ?? 10}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      keyExtractor={(_, index) => String(index)}
      ListEmptyComponent={empty()}
      ListFooterComponent={list.currentState === 'LoadingMore' && needPage ? <Footer /> : null}
      ListHeaderComponent={props.ListHeaderComponent}
      numColumns={numberOfColumns}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.1}
      onScrollBeginDrag={props.onScrollBeginDrag}
      onScrollToIndexFailed={({ index, averageItemLength }) => {
        // Rows that were never drawn have no place yet: go near, then to the row itself.
        flatList.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
        setTimeout(() => flatList.current?.scrollToIndex({ index, viewPosition: 0.5 }), 50);
      }}
      ref={flatList}
      refreshControl={disableRefresh || ishorizontal ? undefined : pullToRefresh(refresh)}
      renderItem={({ item, index }) => <>{props.inflatItemView(item, index)}</>}
      scrollEnabled={props.scrollEnabled ?? true}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={props.showsVerticalScrollIndicator ?? false}
      windowSize={7}
      {...measured}
    />
  );
}

function Spinner() {
  return (
    <View style={styles.spinner}>
      <ActivityIndicator color={vars.$G_refreshStyle_tintColor} size="large" />
    </View>
  );
}

function Footer() {
  return (
    <View style={styles.footer}>
      <ActivityIndicator color={vars.$G_loading_textColor} size="small" />
      <AppText style={styles.footerText}>{t('mobile.module.home.functions.loading')}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: { paddingVertical: 60, alignItems: 'center' },
  footer: { height: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  footerText: { marginStart: 8, fontSize: 16, color: vars.$G_loading_textColor },
});
