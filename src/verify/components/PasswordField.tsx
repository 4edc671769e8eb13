/*
 * A text input that masks its content, with an optional eye button that switches the masking off
 * and on. The shown state lives either here or in the parent, depending on which props are given.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { Touchable } from '@/ui/controls/touchable';
import { TextField } from '@/ui/forms/Field';
import type { AppTextInputProps } from '@/ui/forms/inputs';
import { Icon } from '@/ui/media/icon';
import '../texts';

interface Props extends AppTextInputProps {
  /** Given with `onToggleShown` where one eye serves several fields. */
  isShown?: boolean;
  onToggleShown?: () => void;
}

/** A masked text with an eye to look at it. */
export function PasswordField({ isShown, onToggleShown, ...input }: Props) {
  const [own, setOwn] = useState(false);
  const shown = isShown ?? own;
  // With a handler given, the parent decides. With neither prop, the field toggles itself. With
  // `isShown` alone there is no toggle, and so no eye.
  const toggle = onToggleShown ?? (isShown === undefined ? () => setOwn(!own) : undefined);
  // `secureTextEntry` follows the spread, so a caller cannot override the masking by accident. The
  // eye appears once there is text.
  return (
    <TextField autoCapitalize="none" clearButtonMode="never" {...input} secureTextEntry={!shown}>
      {toggle && Boolean(input.value) && (
        <Touchable
          accessibilityLabel={t('mobile.module.verify.password.show')}
          accessibilityState={{ checked: shown }}
          aria-checked={shown}
          accessibilityRole="switch"
          onPress={toggle}
          style={styles.eye}
        >
          <Icon name={shown ? 'eye_on' : 'eye_off'} size={22} />
        </Touchable>
      )}
    </TextField>
  );
}

const styles = StyleSheet.create({
  eye: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
