/*
 * Shows a picture, a title and a subtitle where a list or a page has no content. The page is a
 * scroll view, so that it can be pulled to refresh, and it hands its texts on to the note under
 * other prop names. The note does the drawing and keeps nothing, while the page remembers its last
 * title across renders.
 */
import { useRef } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture } from './picture';
import './pictures';
import { useScreenSize } from './insets';
import { pullToRefresh } from './refresh';
import { AppText, DividerLine } from './text';

export interface EmptyContent {
  emptyIcon?: string;
  emptyTitle?: string;
  emptySubTitle?: string;
}

/** Picture, title and subtitle of a list without rows. */
export function EmptyNote({ emptyIcon, emptyTitle, emptySubTitle }: EmptyContent) {
  // Sizes follow the screen: at a height of 840 the note starts 120 down and its picture measures
  // 140. Below a height of 720 the picture stays at 120.
  const { height } = useScreenSize();
  return (
    <View style={[styles.note, { marginTop: height / 7 }]}>
      {emptyIcon && <Picture name={emptyIcon} size={Math.max(120, height / 6)} />}
      <AppText allowFontScaling={false} style={styles.title}>
        {emptyTitle}
      </AppText>
      <AppText allowFontScaling={false} style={styles.content}>
        {emptySubTitle}
      </AppText>
    </View>
  );
}

interface EmptyDataViewProps {
  emptyimg?: string;
  emptyTitle?: string;
  emptyContent?: string;
  /** Pull to refresh. */
  enabled?: boolean;
  /**
   * Without it the page can still be pulled as long as `enabled` is true, but nothing is called.
   */
  onRefreshing?: () => void;
  style?: StyleProp<ViewStyle>;
  /** A line at the top. */
  line?: boolean;
}

/** Stands in for a page that has nothing to show. */
export function EmptyDataView({ enabled = true, ...props }: EmptyDataViewProps) {
  // An empty title means that nothing new is known.
  const title = useRef(props.emptyTitle);
  // Titles of "A", "" and "B" in successive renders show as "A", "A" and "B". The ref is written
  // before it is read in the same render, so a new title needs no second one.
  title.current = props.emptyTitle || title.current;
  return (
    <ScrollView
      refreshControl={enabled ? pullToRefresh(() => props.onRefreshing?.()) : undefined}
      style={[styles.page, props.style]}
    >
      {props.line && <DividerLine />}
      <EmptyNote emptyIcon={props.emptyimg} emptySubTitle={props.emptyContent} emptyTitle={title.current} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  note: { alignItems: 'center', paddingHorizontal: 10, paddingBottom: 40 },
  title: { marginTop: 24, fontSize: 18, color: '#999', textAlign: 'center' },
  content: { marginTop: 8, fontSize: 14, color: '#999999', textAlign: 'center' },
});
