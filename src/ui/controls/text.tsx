/*
 * Draws the app's text, and builds dividers, title rows and highlighted text on that one
 * component. Children get bidi marks when the session runs right to left, and presses go through
 * `useTap`, which drops stray taps. A context tells nested text that it lies inside another, so
 * the base font, colour and alignment are set at the outermost level only. Highlighting relies on
 * this: each piece is a nested text that changes no more than its colour.
 */
import { Children, createContext, type ReactNode, type Ref, use } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { withBidiMarks } from '@/core/i18n/bidi';
import { session } from '@/core/session';
import { textSize, vars } from '@/ui/theme';
import { followedByKeys, textStart } from '@/ui/theme/platform';
import { useTap } from './taps';

interface AppTextProps extends TextProps {
  /** Where a text that is too long is cut; `ellipsizeMode` wins. */
  lineBreakMode?: TextProps['ellipsizeMode'];
  ref?: Ref<Text>;
}

/** A piece of text inside another takes the outer one's font and colour. */
const InsideText = createContext(false);

const isPlain = (piece: unknown) => typeof piece === 'string' || typeof piece === 'number';

function forRightToLeft(children: ReactNode): ReactNode {
  // `toArray` drops null, undefined and booleans and gives elements keys, so the mapped array
  // below can be rendered as it is.
  const pieces = Children.toArray(children);
  // Joined before marking, so that `{count} items` is handled as one text and not as two pieces.
  if (pieces.every(isPlain)) return withBidiMarks(pieces.join(''));
  // Elements pass unchanged; an `AppText` among them marks its own strings.
  return pieces.map((piece) => (typeof piece === 'string' ? withBidiMarks(piece) : piece));
}

export function AppText({
  style,
  lineBreakMode,
  ellipsizeMode = lineBreakMode,
  children,
  onPress,
  ...rest
}: AppTextProps) {
  const inside = use(InsideText);
  // Hooks must run on each render, so this is made even without `onPress`; `onPress && tap` below
  // then leaves the text without a press handler.
  const tap = useTap(onPress);
  const content = session.isRTL ? forRightToLeft(children) : children;
  // `rest` comes after the role and the key handling, so a caller can replace them, as `RowTitle`
  // does with the role `none`. The guarded press comes later still and can't be replaced that way.
  return (
    <Text
      accessibilityRole={onPress ? 'link' : undefined}
      ellipsizeMode={ellipsizeMode ?? 'tail'}
      {...followedByKeys(onPress)}
      {...rest}
      onPress={onPress && tap}
      style={inside ? style : [styles.text, style]}
    >
      {typeof content === 'string' ? content : <InsideText value={true}>{content}</InsideText>}
    </Text>
  );
}

export function DividerLine({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.divider, style]} />;
}

interface LabeledDividerProps {
  content: ReactNode;
  lineStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function LabeledDivider({ content, lineStyle, textStyle }: LabeledDividerProps) {
  return (
    <View style={styles.labeled}>
      <View style={[styles.shortLine, lineStyle]} />
      <AppText allowFontScaling={false} style={[styles.label, textStyle]}>
        {content}
      </AppText>
      <View style={[styles.shortLine, lineStyle]} />
    </View>
  );
}

/** A title and its value, which goes to the next line when both do not fit into one. */
export function TitleTextRow({ textStr, info }: { textStr?: string; info?: string | number | null }) {
  // `??` keeps a 0, which shows as ' 0'. Null, undefined and the word 'undefined' leave just the
  // space.
  const value = info === 'undefined' ? '' : (info ?? '');
  return (
    <View style={styles.row}>
      <AppText style={styles.rowTitle}>{textStr}</AppText>
      <AppText style={styles.rowValue}>{` ${value}`}</AppText>
    </View>
  );
}

/** Cuts a text at every occurrence of the searched one; exact, also in upper and lower case. */
export function highlightPieces(fullText = '', mapText = ''): { text: string; marked: boolean }[] {
  // Splitting at an empty string would cut between all characters, so that case ends here.
  // Otherwise 'abcab' searched for 'ab' splits into '', 'c' and ''. A marked 'ab' goes before each
  // part but the first, and empty parts are dropped, which leaves 'ab' marked, 'c' plain and 'ab'
  // marked.
  if (!mapText) return fullText ? [{ text: fullText, marked: false }] : [];
  return fullText
    .split(mapText)
    .flatMap((text, i) =>
      i === 0
        ? [{ text, marked: false }]
        : [
            { text: mapText, marked: true },
            { text, marked: false },
          ],
    )
    .filter((piece) => piece.text);
}

export function HighlightText(props: { fullText?: string; mapText?: string; style?: StyleProp<TextStyle> }) {
  return (
    <AppText style={[styles.highlight, props.style]}>
      {highlightPieces(props.fullText, props.mapText).map(({ text, marked }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the pieces have no other identity
        <AppText key={i} style={marked && styles.marked}>
          {text}
        </AppText>
      ))}
    </AppText>
  );
}

const styles = StyleSheet.create({
  text: { color: vars.$main_text_color, fontFamily: vars.$text_fontFamily, textAlign: textStart },
  divider: { alignSelf: 'stretch', height: StyleSheet.hairlineWidth, backgroundColor: vars.$hairline_color },
  labeled: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  shortLine: { width: 40, height: StyleSheet.hairlineWidth, backgroundColor: '#C9D1CC' },
  label: { fontSize: textSize.caption, color: vars.$quiet_text_color, marginHorizontal: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  rowTitle: { minWidth: 0, fontSize: textSize.body, color: '#333333', marginHorizontal: 12, marginTop: 21 },
  rowValue: { minWidth: 0, fontSize: textSize.small, color: '#666666', marginHorizontal: 12, marginTop: 21 },
  highlight: { fontSize: textSize.large },
  marked: { color: vars.$link_text_color },
});
