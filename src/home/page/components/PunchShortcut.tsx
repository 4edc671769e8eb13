/*
 * Draws the punch button, whose place, size and icon all follow the single value `folded`, so they
 * can't get out of step. It keeps no state: the bar passes in the value, the reach and what a
 * press does. The label stays throughout, while the icon and the halo fade.
 */
import { useId } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { FittedText } from '@/ui/controls/FittedText';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { Defs, LinearGradient, Rect, Stop, Svg } from '@/ui/media/svg';
import { textSize, vars } from '@/ui/theme';
import '../icons';
import '../texts';

const BAR = vars.$G_navigationBar_height;
/**
 * The open disc begins 11 above the lower edge of the bar and ends 88 − 11 = 77 below it, within
 * the greeting's height of 88.
 */
const DISC = 88;
const PILL = { width: 92, height: 36 };
/**
 * How far the halo stands out on each side: around the open disc it measures 88 + 2 × 7 = 102.
 */
const HALO = 7;

interface Props {
  /** From 0, beside the greeting, to 1, within the bar. */
  folded: Animated.AnimatedInterpolation<number> | Animated.Value;
  /** How far below the button a finger keeps its press. */
  reach: { bottom: number };
  onPress: () => void;
}

/** The light of the punch page's own button. */
function Shine() {
  // The gradient is looked up by its id, and in browsers ids are shared by the whole document, so
  // each one drawn needs its own.
  const id = useId();
  return (
    <View style={[StyleSheet.absoluteFill, styles.shine]}>
      <Svg height="100%" preserveAspectRatio="none" viewBox="0 0 1 1" width="100%">
        <Defs>
          <LinearGradient id={id} x1="0" x2="0" y1="0" y2="1">
            <Stop offset="0" stopColor="#1CC457" />
            <Stop offset="1" stopColor="#0B9C3A" />
          </LinearGradient>
        </Defs>
        <Rect fill={`url(#${id})`} height="1" width="1" />
      </Svg>
    </View>
  );
}

/** What most people open the app for: a disc beside the greeting, which folds into the bar as the page scrolls. */
export function PunchShortcut({ folded, reach, onPress }: Props) {
  // Runs evenly between both ends: halfway, the height is (88 + 36) / 2 = 62 and the width (88 +
  // 92) / 2 = 90.
  const from = (open: number, closed: number) =>
    folded.interpolate({ inputRange: [0, 1], outputRange: [open, closed] });
  // Fades faster than the button folds: at 0.3 the icon is at half strength, and from 0.6 on it is
  // gone, before its box has shrunk to nothing.
  const icon = folded.interpolate({ inputRange: [0, 0.6, 1], outputRange: [1, 0, 0] });
  return (
    <Animated.View
      style={[
        styles.place,
        {
          top: from(BAR - 11, (BAR - PILL.height) / 2),
          width: from(DISC, PILL.width),
          height: from(DISC, PILL.height),
        },
      ]}
    >
      <Animated.View style={[styles.halo, { opacity: from(1, 0) }]} />
      <Touchable
        accessibilityLabel={t('mobile.module.home.punch')}
        activeOpacity={0.8}
        onPress={onPress}
        pressRetentionOffset={reach}
        style={styles.button}
      >
        <Shine />
        <Animated.View style={{ height: from(32, 0), opacity: icon }}>
          <Icon name="home_punch" size={30} />
        </Animated.View>
        <FittedText allowFontScaling={false} smallSize={13} style={styles.title}>
          {t('mobile.module.home.punch')}
        </FittedText>
      </Touchable>
    </Animated.View>
  );
}

/**
 * The radius of 44 makes a circle of the open disc. Folded, it is more than half of the height of
 * 36, which gives fully round ends.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', end: vars.$page_horizontal_space },
  halo: {
    position: 'absolute',
    top: -HALO,
    bottom: -HALO,
    start: -HALO,
    end: -HALO,
    borderRadius: DISC,
    backgroundColor: '#14BE4B26',
  },
  button: {
    flex: 1,
    paddingHorizontal: 8,
    borderRadius: DISC / 2,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  shine: { borderRadius: DISC / 2, overflow: 'hidden' },
  title: { fontSize: textSize.large, lineHeight: 20, fontWeight: 'bold', color: '#fff', textAlign: 'center' },
});
