import { useRef } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { t } from '@/core/i18n';
import { Touchable } from '@/ui/controls/touchable';
import { Field, TextField } from '@/ui/forms/Field';
import { Icon } from '@/ui/media/icon';
import { GraphicCodeInput, PasswordField, type PictureCheck } from '@/verify';
import type { Account } from '../services/prefill';
import '../texts';

/** What the person has typed, or the phone has kept. */
export interface PasswordEntry extends Account {
  /** The password was kept on the phone: it is not to be seen. */
  isKept: boolean;
}

interface Props {
  entry: PasswordEntry;
  onChange: (entry: PasswordEntry) => void;
  onLeaveName: () => void;
  onSubmit: () => void;
  /** After several wrong passwords a picture has to be read as well. */
  picture: PictureCheck;
}

/** A kept password goes as a whole as soon as somebody changes it. */
function retype({ name, password, isKept }: PasswordEntry, typed: string): PasswordEntry {
  const text = !isKept ? typed : typed.startsWith(password) ? typed.slice(password.length) : '';
  return { name, password: text, isKept: false };
}

/** A kept password belongs to its own account only. */
const rename = ({ password, isKept }: PasswordEntry, name: string): PasswordEntry => ({
  name,
  password: isKept ? '' : password,
  isKept: false,
});

export function PasswordForm({ entry, onChange, onLeaveName, onSubmit, picture }: Props) {
  const { name, password, isKept } = entry;
  const passwordInput = useRef<TextInput>(null);
  const setName = (text: string) => onChange(rename(entry, text));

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
        isShown={isKept ? false : undefined}
        onChangeText={(text) => onChange(retype(entry, text))}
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
