/*
 * A horizontal strip of tappable items, each with a small line above a title and, when selected,
 * another below. The parent owns the selection: a tap reports the key, and the new selection comes
 * back as a prop. Item width follows from the screen width and the number per screen, and the same
 * width is used to work out the scroll offset that centres the selection. For right-to-left
 * languages the items are reversed inside a container that stays left to right.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { dayOfMonth } from '@/core/dates/days';
import { session } from '@/core/session';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { useScreenSize } from '@/ui/layout/insets';
import { textSize, vars } from '@/ui/theme';
import { leftToRight } from '@/ui/theme/direction';
import { dateWithWeekday, getMonthText, getWeekText } from './dayTexts';

/**
 * The strip knows nothing about dates: it matches items by key and prints the texts it is given,
 * so weeks and months fit as well as days.
 */
export interface StripItem {
  key: string;
  above: string;
  title: string;
  /** Only shown while the item is selected. */
  below?: string;
  /**
   * Read out by screen readers in place of the visible text; without it they get the upper line
   * and the title.
   */
  label?: string;
  /** Today, this week or this month. */
  isPresent: boolean;
}

/**
 * The date itself is the key, so the value passed to onSelect is the chosen date.
 */
export const dayItem = (date: string, today: string): StripItem => ({
  key: date,
  above: getWeekText(date),
  title: String(dayOfMonth(date)),
  below: getMonthText(date),
  label: dateWithWeekday(date),
  isPresent: date === today,
});

interface Props {
  items: readonly StripItem[];
  selected?: string;
  onSelect(key: string): void;
  perScreen: number;
}

/** Days, weeks or months side by side. It opens with the selected one in the middle. */
export function DateStrip({ items, selected, onSelect, perScreen }: Props) {
  const scroller = useRef<ScrollView>(null);
  // Full slot per item, margins included. On a screen 350 wide with 7 per screen a slot is 50: the
  // item is drawn 44 wide, with a margin of 3 on both sides. Changing the margin means changing
  // the 6 subtracted below, or the centring drifts.
  const width = useScreenSize().width / perScreen;
  // Platforms count the offsets of a right-to-left scroller differently, so this one always runs from the left.
  const shown = session.isRTL ? [...items].reverse() : items;
  // Called once the content has been measured, since before that there is nothing to scroll
  // across.
  const centre = () => {
    // Searches the reversed list when there is one, because the offset counts what is on screen.
    // Without a selection it looks for the first item of the original order, which sits at the
    // right end in right-to-left languages.
    const at = shown.findIndex(({ key }) => key === (selected ?? items[0]?.key));
    // With slots of 50 and 7 per screen, index 10 scrolls to (10 - 3) * 50 = 350, leaving three
    // items on either side. Index 1 would give -100 and is held at 0, as is an index of -1 when
    // nothing matches.
    scroller.current?.scrollTo({ x: Math.max(0, at - (perScreen - 1) / 2) * width, animated: false });
  };
  return (
    <View {...leftToRight(styles.strip)}>
      <ScrollView
        horizontal
        onContentSizeChange={centre}
        ref={scroller}
        showsHorizontalScrollIndicator={false}
      >
        {shown.map(({ key, above, title, below, label, isPresent }) => {
          const isSelected = key === selected;
          // Order matters: later styles win, so a present day that is also selected takes the
          // white text, which stays readable on the filled background.
          const tint = [isPresent && styles.present, isSelected && styles.onGreen];
          return (
            <Touchable
              accessibilityLabel={label ?? `${above} ${title}`}
              aria-selected={isSelected}
              key={key}
              onPress={() => onSelect(key)}
              style={[styles.item, { width: width - 6 }, isSelected && styles.selected]}
            >
              <AppText allowFontScaling={false} numberOfLines={1} style={[styles.small, tint]}>
                {above}
              </AppText>
              <AppText allowFontScaling={false} numberOfLines={1} style={[styles.title, tint]}>
                {title}
              </AppText>
              {isSelected && below && (
                <AppText allowFontScaling={false} style={[styles.small, tint]}>
                  {below}
                </AppText>
              )}
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

/**
 * The strip's height is fixed, so the extra line under the selected item does not push the content
 * below it.
 */
const styles = StyleSheet.create({
  strip: { height: 72, paddingVertical: 6, backgroundColor: vars.$G_color_white },
  item: { marginHorizontal: 3, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  selected: { backgroundColor: vars.$link_text_color },
  small: { fontSize: textSize.caption, lineHeight: 15, color: vars.$quiet_text_color },
  title: { fontSize: textSize.title, lineHeight: 22, fontWeight: '600', color: vars.$title_text_color },
  present: { color: vars.$link_text_color },
  onGreen: { color: vars.$G_color_white },
});
