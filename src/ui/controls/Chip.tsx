/*
 * Offers a pill-shaped button and a container that lays out such pills in wrapping rows or in one
 * scrolling line. Neither keeps state: a chip reports its press, and the parent answers with a new
 * `selected`. The container doesn't look at its children, so whether one or several chips may be
 * chosen is the parent's rule.
 */
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import { AppText } from './text';
import { Touchable } from './touchable';

interface ChipProps {
  title: string;
  selected?: boolean;
  /**
   * Covers the whole chip, its icon included; a `close` icon has no press of its own.
   */
  onPress: () => unknown;
  /** After the title: `ic_arrow_down` for one that opens a picker, `close` for one that is removed. */
  icon?: string;
  disabled?: boolean;
}

/** A filter, or one of a few short choices. */
export function Chip({ title, selected = false, onPress, icon, disabled }: ChipProps) {
  const color = selected ? vars.$link_text_color : vars.$main_text_color;
  // At 36 points high, a slop of 4 above and below makes 44. Sideways, two slops of 4 fill the gap
  // of 8 in `Chips`, so the touch areas of neighbours meet without overlapping.
  return (
    <Touchable
      accessibilityLabel={title}
      aria-selected={selected}
      disabled={disabled}
      hitSlop={4}
      onPress={() => onPress()}
      style={[styles.chip, selected && styles.selected, disabled && styles.off]}
    >
      <AppText numberOfLines={1} style={[styles.title, { color }]}>
        {title}
      </AppText>
      {icon && <Icon color={color} name={icon} size={15} />}
    </Touchable>
  );
}

interface ChipsProps {
  /** One line with the page's margins that scrolls sideways; otherwise the chips wrap. */
  scroll?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function Chips({ scroll, style, children }: ChipsProps) {
  if (!scroll) return <View style={[styles.wrap, style]}>{children}</View>;
  // The page's margins are padding of the scrolled content, so chips slide to the edge of the
  // screen instead of being cut off at the margin. `handled` lets a tap reach a chip while the
  // keyboard is open; by default the first tap would just close it.
  return (
    <View style={style}>
      <ScrollView
        contentContainerStyle={styles.line}
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
      >
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    maxWidth: 280,
    minHeight: 36,
    paddingHorizontal: 14,
    gap: 4,
    borderWidth: 1,
    borderColor: vars.$hairline_color,
    borderRadius: 18,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: vars.$G_color_white,
  },
  selected: { borderColor: vars.$G_color_mainColorLight, backgroundColor: vars.$page_tint_color },
  off: { opacity: 0.45 },
  title: { flexShrink: 1, fontSize: textSize.small, fontWeight: '500' },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  line: { gap: 8, paddingVertical: 10, paddingHorizontal: vars.$page_horizontal_space },
});
