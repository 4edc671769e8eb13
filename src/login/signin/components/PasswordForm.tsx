import { useRef } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { t } from '@/core/i18n';
import { Touchable } from '@/ui/controls/touchable';
import { Field, TextField } from '@/ui/forms/Field';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';
import { GraphicCodeInput, PasswordField, type PictureCheck } from '@/verify';
import type { Account } from '../services/prefill';
import '../texts';

interface Props {
  typed: Account;
  /** Nothing is typed, and the phone has kept the account's password. */
  isKept: boolean;
  /** Password managers fill in both fields before the next drawing. */
  onChange: (change: (now: Account) => Account) => void;
  onLeaveName: () => void;
  onSubmit: () => void;
  /** After several wrong passwords a picture has to be read as well. */
  picture: PictureCheck;
}

/** Stand for a kept password. The field itself stays empty: what is typed, pasted or filled in counts as it is. */
const dots = {
  placeholder: '••••••••',
  placeholderTextColor: vars.$G_input_color,
  // Else an iPhone's "Go" would wait for a letter.
  enablesReturnKeyAutomatically: false,
};

export function PasswordForm({ typed, isKept, onChange, onLeaveName, onSubmit, picture }: Props) {
  const { name, password } = typed;
  const passwordInput = useRef<TextInput>(null);
  const setName = (text: string) => onChange((now) => ({ ...now, name: text }));

  return (
    <>
      <TextField
        autoCapitalize="none"
        autoComplete="username"
        autoFocus={!name}
        clearButtonMode="never"
        onChangeText={setName}
        onSubBlur={onLeaveName}
        onSubmitEditing={() => (password || isKept ? onSubmit() : passwordInput.current?.focus())}
        placeholder={t('mobile.module.login.username')}
        returnKeyType="next"
        submitBehavior="submit"
        textContentType="username"
        value={name}
      >
        {name !== '' && (
          <Touchable
            accessibilityLabel={t('mobile.module.login.clearname')}
            onPress={() => setName('')}
            style={styles.side}
          >
            <Icon name="delete_history" size={20} />
          </Touchable>
        )}
      </TextField>
      {picture.isNeeded && (
        <Field>
          <GraphicCodeInput {...picture.input} style={styles.picture} />
        </Field>
      )}
      <PasswordField
        accessibilityLabel={t('mobile.module.login.pwhint')}
        autoComplete="current-password"
        autoFocus={name !== '' && !password && !isKept}
        onChangeText={(text) => onChange((now) => ({ ...now, password: text }))}
        onSubmitEditing={onSubmit}
        placeholder={t('mobile.module.login.pwhint')}
        refs={(input) => {
          passwordInput.current = input;
        }}
        returnKeyType="go"
        textContentType="password"
        value={password}
        {...(isKept && dots)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  side: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  picture: { flex: 1 },
});
