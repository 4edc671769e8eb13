/*
 * Draws the bar of tabs from a list, the selected key and the news of each tab, and reports a
 * press with the whole `TabItem`. It keeps no state, so the highlight moves when the owner passes
 * another `selected`. News is told twice: as a dot or a count beside the icon, and in words in the
 * label for screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { BadgeCountView, countText, RedDot } from '@/ui/controls/badge';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { useInsets } from '@/ui/layout/insets';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';
import { tabKeys } from '@/ui/theme/platform';
import type { TabItem, TabKey } from '../tabs';
import '../icons';
import '../texts';

/** What a tab has to tell: a number, or only that there is something. */
type TabNews = Partial<Record<TabKey, number | boolean>>;

interface Props {
  tabs: readonly TabItem[];
  selected: TabKey;
  /**
   * A missing key, 0 and false all mean that there is nothing to tell.
   */
  news: TabNews;
  onPress: (tab: TabItem) => void;
}

/**
 * `true` has to be caught first, since it carries no number to show. After that 0, false and
 * undefined leave the bare name, while a number such as 3 is worded with its count.
 */
function labelOf(name: string, news: number | boolean | undefined): string {
  if (news === true) return t('mobile.module.home.tab.news', { name });
  return news ? t('mobile.module.home.tab.waiting', { name, count: countText(news) }) : name;
}

export function TabBar({ tabs, selected, news, onPress }: Props) {
  const { bottom } = useInsets();
  return (
    <View accessibilityRole="tablist" {...tabKeys} style={[styles.bar, { paddingBottom: bottom }]}>
      {tabs.map((tab) => {
        // The key does three jobs: it is compared with `selected`, finds the news and names the
        // icon. `homeTab` is drawn at rest and `homeTab_active` when selected, so a new tab needs
        // both icons registered.
        const { key, title } = tab;
        const isSelected = key === selected;
        // `true` draws the dot. Anything else becomes a number for the badge: undefined and false
        // give 0, and 5 stays 5.
        const own = news[key];
        return (
          <Touchable
            accessibilityLabel={labelOf(t(title), own)}
            accessibilityRole="tab"
            activeOpacity={0.7}
            aria-selected={isSelected}
            key={key}
            onPress={() => onPress(tab)}
            style={styles.tab}
          >
            <Icon color={isSelected ? selectedColor : restColor} name={isSelected ? `${key}_active` : key} />
            <AppText
              allowFontScaling={false}
              numberOfLines={1}
              style={[styles.title, isSelected && styles.selected]}
            >
              {t(title)}
            </AppText>
            <View pointerEvents="none" style={styles.news}>
              {own === true ? <RedDot style={styles.dot} /> : <BadgeCountView count={Number(own ?? 0)} />}
            </View>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * Declared below their use, which works because `TabBar` reads them while rendering, after the
 * module has run.
 */
const selectedColor = vars.$G_color_mainColorLight;
const restColor = '#7C8781';

/**
 * The tabs share the width equally through `flex: 1`. Their height is fixed at 48, which a title
 * growing with the system's font size could outgrow.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: vars.$hairline_color,
    backgroundColor: vars.$G_color_white,
  },
  tab: { flex: 1, height: 48, margin: 4, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  title: {
    maxWidth: '100%',
    marginTop: 3,
    fontSize: 11,
    lineHeight: 14,
    color: vars.$quiet_text_color,
    textAlign: 'center',
  },
  selected: { fontWeight: '600', color: vars.$link_text_color },
  // From the middle of the icon outwards, so that the title below stays free.
  news: { position: 'absolute', top: -2, start: '50%', marginStart: 8 },
  dot: { marginTop: 3, marginStart: 3 },
});
