/*
 * Draws an empty or a filled box or circle and handles no presses. It is hidden from screen
 * readers so that the state isn't read twice, which means that the pressable around it must carry
 * `aria-checked`.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';

/** The mark alone; the row or card around it is what gets pressed and has the role. */
export function CheckMark({
  checked,
  variant = 'checkbox',
}: {
  checked: boolean;
  variant?: 'checkbox' | 'radio';
}) {
  const isRadio = variant === 'radio';
  return (
    <View aria-hidden style={[styles.mark, isRadio && styles.round, checked && styles.checked]}>
      {checked && <Icon color={vars.$G_color_white} name="ic_check" size={14} strokeWidth={3.5} />}
    </View>
  );
}

/**
 * A radius of 11 is half the width of 22, which makes the circle.
 */
const styles = StyleSheet.create({
  mark: {
    width: 22,
    height: 22,
    borderWidth: 1.5,
    borderColor: vars.$G_color_unselected_pageView,
    borderRadius: 7,
    alignItems: 'center',
    justifyContent: 'center',
  },
  round: { borderRadius: 11 },
  checked: { borderColor: vars.$G_color_mainColorLight, backgroundColor: vars.$G_color_mainColorLight },
});
