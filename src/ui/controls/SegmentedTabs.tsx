/*
 * Draws a row of joined tabs and remembers the chosen one itself. The parent supplies the starting
 * tab and learns of changes through `tabSelected`, but the highlight follows the inner state.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { vars } from '@/ui/theme';
import { tabKeys } from '@/ui/theme/platform';
import { AppText } from './text';
import { Touchable } from './touchable';

interface SegmentedTabsProps {
  /**
   * The texts are also the React keys, so no two may be alike.
   */
  tabValues: string[];
  /** 1 starts with the second tab, anything else with the first. */
  selectedIndex?: number;
  /**
   * Not called for the starting tab, so the parent has to show that view by itself.
   */
  tabSelected?: (index: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A switch between two or three views. */
export function SegmentedTabs({ tabValues, selectedIndex, tabSelected, containerStyle }: SegmentedTabsProps) {
  // The prop counts at the first render; a later value doesn't move the switch unless it is
  // mounted anew.
  const [selected, setSelected] = useState(selectedIndex === 1 ? 1 : 0);
  const select = (index: number) => {
    // Pressing the current tab ends here, so the parent can take a call of `tabSelected` as a real
    // change.
    if (index === selected) return;
    setSelected(index);
    tabSelected?.(index);
  };
  return (
    <View accessibilityRole="tablist" {...tabKeys} style={[styles.tabs, containerStyle]}>
      {tabValues.map((text, index) => (
        <Touchable
          accessibilityLabel={text}
          accessibilityRole="tab"
          aria-selected={index === selected}
          hitSlop={8}
          key={text}
          onPress={() => select(index)}
          style={[styles.tab, index === selected && styles.selected]}
        >
          <AppText numberOfLines={1} style={[styles.text, index === selected && styles.selectedText]}>
            {text}
          </AppText>
        </Touchable>
      ))}
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips the fill of the selected tab to the rounded border; its square
 * corners would stick out otherwise.
 */
const styles = StyleSheet.create({
  tabs: {
    alignSelf: 'center',
    minWidth: 151,
    maxWidth: '100%',
    minHeight: 29,
    flexDirection: 'row',
    borderWidth: 1,
    borderColor: vars.$G_color_mainColorLight,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '#fff',
  },
  tab: { flexGrow: 1, flexShrink: 1, paddingHorizontal: 6, alignItems: 'center', justifyContent: 'center' },
  selected: { backgroundColor: vars.$G_color_mainColorLight },
  text: { fontSize: 14, color: vars.$link_text_color },
  selectedText: { fontWeight: 'bold', color: '#fff' },
});
