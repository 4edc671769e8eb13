/*
 * Draws the boxes and dots from `value`, while a nearly invisible text field lies over them and
 * takes touches and typing. The component keeps no state of its own: accepted text goes out
 * through `onChange` and comes back as `value`.
 */
import type { Ref } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { toLatinDigits } from '@/core/digits';
import { t } from '@/core/i18n';
import { vars } from '@/ui/theme';
import { leftToRight } from '@/ui/theme/direction';
import '../texts';

export const DIGITS = 6;
/**
 * Has to hold one place for each of the `DIGITS`, or boxes and accepted length would differ.
 */
const PLACES = [0, 1, 2, 3, 4, 5];

interface Props {
  ref?: Ref<TextInput>;
  value: string;
  onChange(value: string): void;
  onSubmit?(): void;
  autoFocus?: boolean;
}

/** Six boxes with a dot for each digit; the digits themselves never show. */
export function PayPasswordGrid({ ref, value, onChange, onSubmit, autoFocus }: Props) {
  // With a value of three digits, places 0 to 2 show a dot and place 3 is marked as next. With six
  // digits no place is marked.
  return (
    <View {...leftToRight(styles.boxes)}>
      {PLACES.map((place) => (
        <View aria-hidden key={place} style={[styles.box, place === value.length && styles.next]}>
          {place < value.length && <View style={styles.dot} />}
        </View>
      ))}
      <TextInput
        accessibilityLabel={t('mobile.module.mine.wallet.pwd')}
        autoComplete="off"
        autoFocus={autoFocus}
        caretHidden
        contextMenuHidden
        keyboardType="number-pad"
        maxLength={DIGITS}
        onChangeText={(typed) => {
          // Converted before the test, because `\d` matches only 0 to 9 and would turn down digits
          // of other scripts.
          const text = toLatinDigits(typed);
          // Text with anything else in it is ignored as a whole, and the field keeps the old
          // `value`. Empty text passes, so that the last digit can be deleted.
          if (/^\d{0,6}$/.test(text)) onChange(text);
        }}
        onSubmitEditing={onSubmit}
        ref={ref}
        secureTextEntry
        style={styles.input}
        value={value}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  boxes: { width: '100%', maxWidth: 320, height: 50, alignSelf: 'center', flexDirection: 'row', gap: 6 },
  box: {
    flex: 1,
    borderWidth: 1.5,
    borderColor: vars.$quiet_color,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$quiet_color,
  },
  next: { borderColor: vars.$G_color_mainColorLight, backgroundColor: vars.$G_color_white },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: vars.$title_text_color },
  // iOS gives no touches to what is fully transparent.
  input: { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, opacity: 0.02, color: 'transparent' },
});
