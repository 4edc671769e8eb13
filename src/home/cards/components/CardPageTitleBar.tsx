/*
 * Draws a rounded strip with the title of the current page and, when there is more than one title,
 * an arrow at either end. It keeps no state of its own: the parent passes `position`, hears of a
 * press through the two callbacks, and has to pass a new `position` for the title and the arrows
 * to change.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import '../texts';

interface Props {
  titles: string[];
  /**
   * Counts from 0 into `titles`. A place without a title, as with an empty list, shows a blank
   * strip.
   */
  position: number;
  onLeftButtonPress: () => void;
  onRightButtonPress: () => void;
}

/** Names the page on show, between the arrows to its neighbours. A single page has none. */
export function CardPageTitleBar({ titles, position, onLeftButtonPress, onRightButtonPress }: Props) {
  // With a single title, position 0 is the first and the last place at once, so both arrows would
  // stand there disabled.
  const hasArrows = titles.length > 1;
  return (
    <View style={styles.row}>
      {hasArrows && (
        <Arrow
          disabled={position === 0}
          label={t('mobile.module.home.page.previous')}
          onPress={onLeftButtonPress}
          side="left"
        />
      )}
      <AppText accessibilityLiveRegion="polite" numberOfLines={1} style={styles.title}>
        {titles[position] ?? ''}
      </AppText>
      {hasArrows && (
        <Arrow
          disabled={position === titles.length - 1}
          label={t('mobile.module.home.page.next')}
          onPress={onRightButtonPress}
          side="right"
        />
      )}
    </View>
  );
}

interface ArrowProps {
  side: 'left' | 'right';
  label: string;
  disabled: boolean;
  onPress: () => void;
}

/**
 * `disabled` stops the press, tells screen readers and picks the paler icon: side "left" when
 * disabled gives `ic_arrow_left_light`.
 */
function Arrow({ side, label, disabled, onPress }: ArrowProps) {
  return (
    <Touchable
      accessibilityLabel={label}
      accessibilityState={{ disabled }}
      disabled={disabled}
      hitSlop={4}
      onPress={onPress}
      style={styles.arrow}
    >
      <Icon name={`ic_arrow_${side}_${disabled ? 'light' : 'dark'}`} size={20} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 36,
    marginHorizontal: vars.$page_horizontal_space,
    marginBottom: 8,
    borderRadius: 18,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: vars.$quiet_color,
  },
  title: { flex: 1, fontSize: textSize.body, fontWeight: '600', textAlign: 'center' },
  arrow: { width: 44, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
});
