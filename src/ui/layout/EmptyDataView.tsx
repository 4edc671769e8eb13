/*
 * Shows a centred note where a list or page has no content. `EmptyNote` is the bare note, for use
 * inside something that already scrolls or has its own layout; `EmptyDataView` puts it into a
 * scroll view of its own with optional pull to refresh, and remembers the last title.
 */
import { useRef } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '@/ui/controls/Button';
import { anotherTry, TapTarget } from '@/ui/controls/taps';
import { AppText, DividerLine } from '@/ui/controls/text';
import { pullToRefresh } from '@/ui/lists/refresh';
import { Picture } from '@/ui/media/picture';
import { textSize, vars } from '@/ui/theme';
import { useScreenSize } from './insets';
import '@/ui/media/pictures';

/**
 * Without `emptyIcon` or `action` that part is left out; the two texts are rendered even when
 * empty.
 */
export interface EmptyContent {
  emptyIcon?: string;
  emptyTitle?: string;
  emptySubTitle?: string;
  /** The way on. */
  action?: { title: string; onPress: () => unknown };
}

/** Picture, title and subtitle of a list without rows. */
export function EmptyNote({ emptyIcon, emptyTitle, emptySubTitle, action }: EmptyContent) {
  const { height } = useScreenSize();
  // Spacing and picture follow the screen's height: at 900 the margin is 100 and the picture 150.
  // Below 720 the picture stays at 120.
  return (
    <View style={[styles.note, { marginTop: height / 9 }]}>
      {emptyIcon && <Picture name={emptyIcon} size={Math.max(120, height / 6)} />}
      <AppText allowFontScaling={false} style={styles.title}>
        {emptyTitle}
      </AppText>
      <AppText allowFontScaling={false} style={styles.content}>
        {emptySubTitle}
      </AppText>
      {action && (
        <TapTarget value={anotherTry}>
          <Button
            onPress={() => action.onPress()}
            style={styles.action}
            title={action.title}
            variant="secondary"
          />
        </TapTarget>
      )}
    </View>
  );
}

/**
 * The props have other names than the note's: `emptyimg` becomes `emptyIcon`, and `emptyContent`
 * becomes `emptySubTitle`.
 */
interface EmptyDataViewProps extends Pick<EmptyContent, 'action'> {
  emptyimg?: string;
  emptyTitle?: string;
  emptyContent?: string;
  /** Pull to refresh. */
  enabled?: boolean;
  onRefreshing?: () => void;
  style?: StyleProp<ViewStyle>;
  /** A line at the top. */
  line?: boolean;
}

/** Stands in for a page that has nothing to show. */
export function EmptyDataView({ enabled = true, ...props }: EmptyDataViewProps) {
  // An empty title means that nothing new is known.
  const title = useRef(props.emptyTitle);
  // Keeps the last title that wasn't empty for as long as the view is mounted: after "No forms",
  // an empty title still shows "No forms". The subtitle has no such memory and changes with its
  // prop.
  title.current = props.emptyTitle || title.current;
  // With `enabled` false there is no refresh control at all. `onRefreshing` may be missing even
  // when it is true; a pull then calls nothing.
  return (
    <ScrollView
      refreshControl={enabled ? pullToRefresh(() => props.onRefreshing?.()) : undefined}
      style={[styles.page, props.style]}
    >
      {props.line && <DividerLine />}
      <EmptyNote
        action={props.action}
        emptyIcon={props.emptyimg}
        emptySubTitle={props.emptyContent}
        emptyTitle={title.current}
      />
    </ScrollView>
  );
}

/**
 * `alignItems: 'center'` lets the texts be as wide as their content, so `maxWidth` is what keeps
 * long ones within the note's padding.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  note: { alignItems: 'center', paddingHorizontal: 32, paddingBottom: 40 },
  title: {
    maxWidth: '100%',
    marginTop: 20,
    fontSize: textSize.heading,
    lineHeight: 25,
    fontWeight: 'bold',
    color: vars.$title_text_color,
    textAlign: 'center',
  },
  content: {
    maxWidth: '100%',
    marginTop: 6,
    fontSize: textSize.body,
    lineHeight: 22,
    color: vars.$quiet_text_color,
    textAlign: 'center',
  },
  action: { marginTop: 20, minWidth: 160, backgroundColor: vars.$page_tint_color },
});
