/*
 * Draws the large punch button from what `buttonFace` makes of the punch state. Tone and motion go
 * on to `PunchDisc`, while title and `isEnabled` decide the text and whether a press counts. The
 * sizes follow from the height of the screen, so disc, text width and press area change together.
 */
import { StyleSheet, View } from 'react-native';
import { PunchConfig, type PunchFlow, type PunchState } from '@/punch/core';
import { buttonFace } from '@/punch/online/services/faces';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { wordSize } from '@/ui/controls/wordSize';
import { useScreenSize } from '@/ui/layout/insets';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';
import { PunchDisc } from './PunchDisc';
import { ServerClockText } from './ServerClockText';

/** Leaves the shift above it and the links below it their place on small phones. */
export const useDiscSize = () => Math.min(212, Math.max(130, Math.round(useScreenSize().height / 4)));

/** Of the disc's. */
const TEXT_WIDTH = 0.8;

interface Props {
  punch: PunchFlow;
  state: PunchState;
  onPress: () => void;
  /** Stands above the title while a press would do something. */
  icon?: string;
}

/** The button that it is all about. Colour, words and movement say what a press would do. */
export function PunchButton({ punch, state, onPress, icon }: Props) {
  // A quarter of the screen's height, kept between 130 and 212: 640 gives 160, 900 would give 225
  // and is held at 212, and 480 would give 120 and is raised to 130.
  const size = useDiscSize();
  const { tone, title, isEnabled, motion } = buttonFace(state);
  const color = tone === 'rest' ? vars.$quiet_text_color : vars.$G_color_white;
  // Measured against the same width that limits the text box below, 169.6 for a disc of 212.
  // Change both together, or the size is worked out for a width the text doesn't have.
  const fontSize = wordSize(title, size * TEXT_WIDTH, isEnabled ? 28 : 20);
  // The clock's letters are white, which could hardly be read on the pale ground of 'rest'.
  const hasClock = tone !== 'rest' && PunchConfig.timeOnPunchButton();
  return (
    <Touchable
      accessibilityLabel={title}
      activeOpacity={0.85}
      aria-busy={motion === 'searching' || motion === 'sending'}
      disabled={!isEnabled}
      onPress={useSinglePress(onPress)}
      style={{ borderRadius: size / 2 }}
    >
      <PunchDisc motion={motion} size={size} tone={tone}>
        <View style={[styles.texts, { maxWidth: size * TEXT_WIDTH }]}>
          {icon && isEnabled && <Icon name={icon} size={34} />}
          <AppText
            allowFontScaling={false}
            numberOfLines={2}
            style={[
              styles.title,
              isEnabled && styles.ready,
              { color, fontSize, lineHeight: Math.round(fontSize * 1.3) },
            ]}
          >
            {title}
          </AppText>
          {hasClock && <ServerClockText read={punch.clock} textStyle={styles.clock} />}
        </View>
      </PunchDisc>
    </Touchable>
  );
}

/**
 * `ready` follows `title` in the style list, so its bold weight wins while the button is enabled.
 */
const styles = StyleSheet.create({
  texts: { alignItems: 'center' },
  title: { fontWeight: '600', textAlign: 'center' },
  ready: { fontWeight: 'bold' },
  clock: {
    marginTop: 2,
    fontSize: 22,
    lineHeight: 30,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: vars.$G_color_white,
    textAlign: 'center',
  },
});
