/*
 * Shows sections under sticky headers and keeps them in its own state. The owner fills it through
 * the ref: `notifyList` adds or replaces sections, and `onEndReachedCallback` tells when more are
 * wanted, which come back by the same way. The list and `useRoomForMore` share one end handler.
 */
import { type ReactElement, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { SectionList } from 'react-native';
import { DividerLine } from '@/ui/controls/text';
import { useRoomForMore } from './roomForMore';

export interface Section<T> {
  data: readonly T[];
}

export interface PagedSectionHandle<S> {
  notifyList(sections: readonly S[], total: number, replace?: boolean): void;
  scrollToIndex(sectionIndex: number, itemIndex: number): void;
}

interface PagedSectionProps<T, S extends Section<T>> {
  ref?: Ref<PagedSectionHandle<S>>;
  inflatSectionItemView: (section: S) => ReactElement;
  inflatItemView: (item: T, index: number) => ReactElement;
  /** A line between rows. */
  Separator?: boolean;
  initialNumToRender?: number;
  /**
   * Must be true for the callback to be called; left out, there is no paging.
   */
  needPage?: boolean;
  onEndReachedCallback?: () => void;
}

/** Rows under headers that stay at the top while their rows scroll. */
export function PagedSectionList<T, S extends Section<T>>(props: PagedSectionProps<T, S>) {
  const [data, setData] = useState<readonly S[]>([]);
  const list = useRef<SectionList<T, S>>(null);

  useImperativeHandle(props.ref, () => ({
    // Building on `old` keeps the sections of two calls made in a row. An empty page returns the
    // same array, so nothing is redrawn, but with `replace` it clears the list.
    notifyList: (sections, _total, replace) =>
      setData((old) => (replace ? [...sections] : sections.length > 0 ? [...old, ...sections] : old)),
    scrollToIndex: (sectionIndex, itemIndex) => {
      // `data` is that of the last drawing, so a scroll right after the first `notifyList` does
      // nothing.
      if (data.length > 0) list.current?.scrollToLocation({ sectionIndex, itemIndex });
    },
  }));

  const onEndReached = () => {
    if (props.needPage) props.onEndReachedCallback?.();
  };
  const measured = useRoomForMore(data, onEndReached);
  return (
    <SectionList
      initialNumToRender={props.initialNumToRender ?? 20}
      ItemSeparatorComponent={props.Separator ? DividerLine : undefined}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      keyExtractor={(_, index) => String(index)}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.001}
      onScrollToIndexFailed={() => {}}
      ref={list}
      renderItem={({ item, index }) => props.inflatItemView(item, index)}
      renderSectionHeader={({ section }) => props.inflatSectionItemView(section)}
      sections={data}
      stickySectionHeadersEnabled
      {...measured}
    />
  );
}
