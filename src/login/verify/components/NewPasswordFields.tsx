/*
 * Shows two masked inputs for a new password and its repetition. Both texts live in the parent,
 * and only the state of the eye is kept here; whether the two match isn't judged.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/text';
import type { NewPasswordForm } from '../services/passwords';
import '../texts';
import { vars } from '@/ui/theme';
import { PasswordField } from './PasswordField';

interface Props {
  value: NewPasswordForm;
  /**
   * Gets a copy with one field changed, so typing the repetition leaves `newPassword` as it was.
   */
  onChange: (value: NewPasswordForm) => void;
  onSubmit?: () => void;
}

/** A new password, typed twice. One eye looks at both. */
export function NewPasswordFields({ value, onChange, onSubmit }: Props) {
  // Goes to both fields, but only the first gets a toggle as well. So one eye is drawn, and it is
  // there only while the first field has text.
  const [isShown, setShown] = useState(false);
  return (
    <>
      <AppText style={styles.label}>{t('mobile.module.login.newpwd')}</AppText>
      <PasswordField
        autoComplete="new-password"
        isShown={isShown}
        onChangeText={(newPassword) => onChange({ ...value, newPassword })}
        onToggleShown={() => setShown(!isShown)}
        placeholder={t('mobile.module.login.newpwdhint')}
        value={value.newPassword}
      />
      <PasswordField
        autoComplete="new-password"
        isShown={isShown}
        onChangeText={(repeated) => onChange({ ...value, repeated })}
        onSubmitEditing={onSubmit}
        placeholder={t('mobile.module.login.confimpwdhint')}
        value={value.repeated}
      />
    </>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: 8, fontSize: 13, lineHeight: 18, color: vars.$quiet_text_color },
});
