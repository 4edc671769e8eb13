/*
 * Draws an icon, a text and, if wanted, a text button in one row. The tone sets the background,
 * the icon and the colour of text and button alike, so callers choose a meaning and not colours.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '@/ui/controls/Button';
import { anotherTry, TapTarget } from '@/ui/controls/taps';
import { AppText } from '@/ui/controls/text';
import { Icon } from '@/ui/media/icon';
import { type Tone, textSize, tones, vars } from '@/ui/theme';

interface Props {
  text: string;
  tone?: Tone;
  action?: { title: string; onPress: () => unknown };
  /**
   * Applied last, so it can replace the margins as well as the background.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * Typed by `Tone`, so a new tone doesn't compile until it has an icon. Two tones share `info`.
 */
const icons: Record<Tone, string> = {
  neutral: 'info',
  info: 'info',
  success: 'success',
  warning: 'warning',
  danger: 'error',
};

/** A hint or warning that stays on the page, as wide as a card. */
export function Notice({ text, tone = 'warning', action, style }: Props) {
  const { color, backgroundColor } = tones[tone];
  return (
    <View style={[styles.notice, { backgroundColor }, style]}>
      <Icon color={color} name={icons[tone]} size={18} />
      <AppText style={[styles.text, { color }]}>{text}</AppText>
      {action && (
        <TapTarget value={anotherTry}>
          <Button {...action} style={styles.action} textStyle={{ color }} variant="text" />
        </TapTarget>
      )}
    </View>
  );
}

/**
 * No fixed height: the padding of the text makes the row grow with its lines.
 */
const styles = StyleSheet.create({
  notice: {
    marginTop: 12,
    marginHorizontal: vars.$page_horizontal_space,
    paddingHorizontal: 14,
    gap: 10,
    borderRadius: 12,
    flexDirection: 'row',
    alignItems: 'center',
  },
  text: { flex: 1, paddingVertical: 12, fontSize: textSize.small, lineHeight: 20 },
  action: { paddingHorizontal: 0 },
});
