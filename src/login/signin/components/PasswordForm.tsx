import { useRef } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { t } from '@/core/i18n';
import { Touchable } from '@/ui/controls/touchable';
import { Field, TextField } from '@/ui/forms/Field';
import { Icon } from '@/ui/media/icon';
import { GraphicCodeInput, PasswordField, type PictureCheck } from '@/verify';
import { type PasswordEntry, rename, retype } from '../services/passwordEntry';
import '../texts';

interface Props {
  entry: PasswordEntry;
  /** Password managers fill in both fields before the next drawing. */
  onChange: (change: (now: PasswordEntry) => PasswordEntry) => void;
  onLeaveName: () => void;
  onSubmit: () => void;
  /** After several wrong passwords a picture has to be read as well. */
  picture: PictureCheck;
}

export function PasswordForm({ entry, onChange, onLeaveName, onSubmit, picture }: Props) {
  const { name, password, isKept, isHidden } = entry;
  const passwordInput = useRef<TextInput>(null);
  const entered = useRef<string>(undefined);
  const setName = (text: string) => onChange((now) => rename(now, text));
  const setPassword = (text: string) => {
    const last = entered.current;
    entered.current = undefined;
    onChange((now) => retype(now, text, last));
  };

  return (
    <>
      <TextField
        autoCapitalize="none"
        autoComplete="username"
        autoFocus={!name}
        clearButtonMode="never"
        onChangeText={setName}
        onSubBlur={onLeaveName}
        onSubmitEditing={() => (password ? onSubmit() : passwordInput.current?.focus())}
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
        autoComplete="current-password"
        autoFocus={name !== '' && !password}
        isShown={isKept || isHidden ? false : undefined}
        onChangeText={setPassword}
        onKeyPress={({ nativeEvent }) => {
          entered.current = nativeEvent.key;
        }}
        onSubmitEditing={onSubmit}
        placeholder={t('mobile.module.login.pwhint')}
        refs={(input) => {
          passwordInput.current = input;
        }}
        returnKeyType="go"
        textContentType="password"
        value={password}
      />
    </>
  );
}

const styles = StyleSheet.create({
  side: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  picture: { flex: 1 },
});
