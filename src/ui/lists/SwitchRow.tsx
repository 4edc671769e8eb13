/*
 * Draws a settings-style row in which the whole surface is the button. It keeps no state of its
 * own: a press hands the opposite of `isOn` to `onChange`, and the switch turns only when the
 * owner passes the new `isOn` back.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { SwitchImage } from '@/ui/forms/SwitchCard';
import { textSize, vars } from '@/ui/theme';

interface Props {
  title: string;
  subtitle: string;
  isOn: boolean;
  onChange: (isOn: boolean) => unknown;
}

/** A row of a `Section` that is on or off. */
export function SwitchRow({ title, subtitle, isOn, onChange }: Props) {
  // The touchable carries role, label, hint and checked state together, so a screen reader meets
  // one switch and `SwitchImage` needs to do no more than draw.
  return (
    <Touchable
      accessibilityHint={subtitle}
      accessibilityLabel={title}
      accessibilityRole="switch"
      activeOpacity={1}
      aria-checked={isOn}
      onPress={() => onChange(!isOn)}
      style={styles.row}
      underlayColor={vars.$quiet_color}
    >
      <View style={styles.texts}>
        <AppText style={styles.title}>{title}</AppText>
        <AppText style={styles.subtitle}>{subtitle}</AppText>
      </View>
      <SwitchImage isOn={isOn} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingVertical: 12, gap: 12, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: textSize.large, lineHeight: 22, color: vars.$title_text_color },
  subtitle: { fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
});
