/*
 * Draws an input that stays masked until its eye is pressed. The field remembers by itself whether
 * the text is shown, unless a parent passes `isShown`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { Field } from '@/ui/Field';
import { Icon } from '@/ui/icon';
import { AppTextInput, type AppTextInputProps } from '@/ui/inputs';
import { Touchable } from '@/ui/touchable';
import '../texts';

/**
 * `secureTextEntry` can be passed but has no effect, because the field sets it after the other
 * input props.
 */
interface Props extends AppTextInputProps {
  /** Given with `onToggleShown` where one eye serves several fields. */
  isShown?: boolean;
  onToggleShown?: () => void;
}

/** A masked text with an eye to look at it. */
export function PasswordField({ isShown, onToggleShown, style, ...input }: Props) {
  const [own, setOwn] = useState(false);
  const shown = isShown ?? own;
  // The parent's toggle comes first. With neither prop the field flips its own state. With
  // `isShown` alone there is no eye, so `isShown={false}` keeps a text masked for good.
  const toggle = onToggleShown ?? (isShown === undefined ? () => setOwn(!own) : undefined);
  return (
    <Field>
      <AppTextInput
        autoCapitalize="none"
        clearButtonMode="never"
        {...input}
        secureTextEntry={!shown}
        style={[styles.input, style]}
      />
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
    </Field>
  );
}

const styles = StyleSheet.create({
  input: { flex: 1, minWidth: 0, marginEnd: 0, fontSize: 17 },
  eye: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
