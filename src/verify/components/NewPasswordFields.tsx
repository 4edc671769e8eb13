/*
 * Draws the two inputs for a new password, while the parent keeps both texts in one form object.
 * Whether the two agree is not checked here.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { FieldLabel } from '@/ui/layout/FormPage';
import type { NewPasswordForm } from '../services/passwords';
import { PasswordField } from './PasswordField';
import '../texts';

interface Props {
  value: NewPasswordForm;
  /** Password managers fill in both fields before the next drawing. */
  onChange: (change: (now: NewPasswordForm) => NewPasswordForm) => void;
  onSubmit?: () => void;
}

/** A new password, typed twice. One eye looks at both. */
export function NewPasswordFields({ value, onChange, onSubmit }: Props) {
  // Handing both fields this state and its toggle keeps them from using their own, so either eye
  // unmasks both.
  const [isShown, setShown] = useState(false);
  // Changes go up as functions of the latest form. Spreading `value` instead would let the second
  // of two quick changes undo the first. Submitting from the keyboard is wired to the repeated
  // field alone.
  return (
    <>
      <FieldLabel>{t('mobile.module.login.newpwd')}</FieldLabel>
      <PasswordField
        autoComplete="new-password"
        isShown={isShown}
        onChangeText={(newPassword) => onChange((now) => ({ ...now, newPassword }))}
        onToggleShown={() => setShown(!isShown)}
        placeholder={t('mobile.module.login.newpwdhint')}
        value={value.newPassword}
      />
      <PasswordField
        autoComplete="new-password"
        isShown={isShown}
        onChangeText={(repeated) => onChange((now) => ({ ...now, repeated }))}
        onSubmitEditing={onSubmit}
        placeholder={t('mobile.module.login.confimpwdhint')}
        value={value.repeated}
      />
    </>
  );
}
