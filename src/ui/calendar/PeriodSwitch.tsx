/*
 * Draws a bar with a title between two arrows and keeps no state of its own. The title, the limits
 * and the handlers come from the caller, and a press goes straight back to it. Another period
 * therefore appears once the caller renders again with a new title.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import '@/ui/texts';

interface Props {
  title: string;
  /** An arrow without a handler is disabled. */
  onEarlier?: () => void;
  onLater?: () => void;
  /**
   * With a handler the title becomes a button with a small down arrow; without one it stays plain
   * text.
   */
  onTitlePress?: () => unknown;
  /** What screen readers call the arrows, where the period is not a month. */
  labels?: { earlier: string; later: string };
  style?: StyleProp<ViewStyle>;
}

/**
 * Whether the arrow is disabled follows from its handler, so a caller stops paging at a limit by
 * leaving that handler out. The faded arrow keeps its width, and the title stays in place.
 */
const Arrow = ({ icon, label, onPress }: { icon: string; label: string; onPress?: () => void }) => (
  <Touchable
    accessibilityLabel={label}
    disabled={!onPress}
    onPress={() => onPress?.()}
    style={[styles.arrow, !onPress && styles.off]}
  >
    <Icon name={icon} size={22} />
  </Touchable>
);

/** The name of a month, week or day between two arrows. */
export function PeriodSwitch({ title, onEarlier, onLater, onTitlePress, labels, style }: Props) {
  // Shared by both branches below. As a polite live region, a new title can be read out after an
  // arrow is pressed, though the focus is still on the arrow.
  const text = (
    <AppText
      accessibilityLiveRegion="polite"
      accessibilityRole="header"
      numberOfLines={1}
      style={styles.title}
    >
      {title}
    </AppText>
  );
  return (
    <View style={[styles.bar, style]}>
      <Arrow icon="back" label={labels?.earlier ?? t('mobile.ui.calendar.earlier')} onPress={onEarlier} />
      {onTitlePress ? (
        <Touchable onPress={() => onTitlePress()} style={styles.middle}>
          {text}
          <Icon name="ic_arrow_down" size={16} />
        </Touchable>
      ) : (
        text
      )}
      <Arrow
        icon="ic_arrow_right_dark"
        label={labels?.later ?? t('mobile.ui.calendar.later')}
        onPress={onLater}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 48,
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: vars.$G_color_white,
  },
  arrow: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.25 },
  middle: { flexShrink: 1, height: 44, gap: 4, flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, fontSize: textSize.title, fontWeight: 'bold' },
});
