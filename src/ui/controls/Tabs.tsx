/*
 * Draws tabs for a `value` that the parent owns and reports presses by key. A press on another tab
 * goes to `onChange`, one on the shown tab to `onReselect`. Both variants build the same row and
 * differ in styles, and the line variant wraps it in a bar that scrolls.
 */
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { textSize, vars } from '@/ui/theme';
import { tabKeys } from '@/ui/theme/platform';
import { BadgeCountView } from './badge';
import { FittedText } from './FittedText';
import { Touchable } from './touchable';

export interface Tab<K> {
  /**
   * Compared with `===` and used as the React key, so it must be unique among the tabs.
   */
  key: K;
  title: string;
  /**
   * Read out after the title, as in "Open, 3"; with 0 or no number the title is read alone.
   */
  badge?: number;
}

interface Props<K> {
  tabs: readonly Tab<K>[];
  /**
   * Where it matches no key, no tab is marked and a press on any of them calls `onChange`.
   */
  value: K;
  onChange: (key: K) => void;
  /** The tab that is shown was pressed. */
  onReselect?: (key: K) => void;
  /** `line`: a white bar across the screen, which scrolls when it is too long. `segments`: a switch of two to four. */
  variant?: 'line' | 'segments';
  /**
   * Goes to the outermost view: the row itself for `segments`, the bar around it for `line`.
   */
  style?: StyleProp<ViewStyle>;
}

export function Tabs<K extends string | number>({
  tabs,
  value,
  onChange,
  onReselect,
  variant = 'line',
  style,
}: Props<K>) {
  const isLine = variant === 'line';
  // The caller's style is applied here for `segments` alone; a line tab bar gets it further down,
  // and would otherwise have it twice.
  const row = (
    <View accessibilityRole="tablist" {...tabKeys} style={isLine ? styles.row : [styles.segments, style]}>
      {tabs.map(({ key, title, badge }) => {
        const selected = key === value;
        // Segments are at least 30 points high and get extra touch area above and below, while
        // line tabs already have 44.
        return (
          <Touchable
            accessibilityLabel={badge ? `${title}, ${badge}` : title}
            accessibilityRole="tab"
            aria-selected={selected}
            hitSlop={isLine ? undefined : { top: 6, bottom: 6 }}
            key={key}
            onPress={() => (selected ? onReselect?.(key) : onChange(key))}
            style={[styles.tab, isLine ? styles.lineTab : [styles.segment, selected && styles.raised]]}
          >
            <FittedText
              smallSize={12}
              style={[styles.title, !isLine && styles.small, selected && styles.selected]}
            >
              {title}
            </FittedText>
            <BadgeCountView count={badge} />
            {isLine && selected && <View style={styles.underline} />}
          </Touchable>
        );
      })}
    </View>
  );
  if (!isLine) return row;
  // `flexGrow: 1` on the content, the row and the tabs spreads a few tabs over the full width.
  // When their titles need more than that, the content becomes wider than the bar and scrolls.
  return (
    <View style={[styles.bar, style]}>
      <ScrollView
        contentContainerStyle={styles.row}
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
      >
        {row}
      </ScrollView>
    </View>
  );
}

/**
 * The underline is positioned absolutely, so it takes no room beside the title and the badge, and
 * selecting a tab doesn't shift them.
 */
const styles = StyleSheet.create({
  bar: {
    backgroundColor: vars.$G_color_white,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: vars.$hairline_color,
  },
  row: { flexGrow: 1, flexDirection: 'row' },
  tab: { flexGrow: 1, gap: 4, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  lineTab: { height: 44, paddingHorizontal: 14 },
  underline: {
    position: 'absolute',
    bottom: 0,
    width: 28,
    height: 3,
    borderRadius: 2,
    backgroundColor: vars.$G_color_mainColorLight,
  },
  segments: {
    maxWidth: '100%',
    padding: 3,
    borderRadius: 12,
    flexDirection: 'row',
    backgroundColor: vars.$hairline_color,
  },
  segment: { flexShrink: 1, minHeight: 30, paddingHorizontal: 12, borderRadius: 9 },
  raised: { backgroundColor: vars.$G_color_white, boxShadow: vars.$card_shadow },
  title: { flexShrink: 1, fontSize: textSize.body, textAlign: 'center', color: vars.$quiet_text_color },
  small: { fontSize: textSize.small },
  selected: { fontWeight: 'bold', color: vars.$title_text_color },
});
