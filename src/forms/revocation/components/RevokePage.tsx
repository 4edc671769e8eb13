/*
 * Lays out a revocation form: a titled screen, the rows passed as children, and a submit button in
 * the footer. It holds no state, so the form decides when the button is busy or disabled and what
 * a press does. The children get the "older" skin through context.
 */
import type { ReactNode } from 'react';
import { t } from '@/core/i18n';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { SkinContext } from '@/ui/forms/skin';
import { Screen } from '@/ui/layout/Screen';
import '../texts';

interface Props {
  onBack(): void;
  /**
   * The result is ignored, so a handler may return a promise or stop early with a message.
   */
  onSubmit(): unknown;
  isSubmitting: boolean;
  disabled?: boolean;
  children: ReactNode;
}

/** What the three forms have around their rows. */
export function RevokePage({ onBack, onSubmit, isSubmitting, disabled, children }: Props) {
  // `onBack` is wrapped so that nothing the screen passes along reaches the caller's function,
  // which may be a bare `navigation.goBack`.
  return (
    <Screen
      footer={
        <ActionBar>
          <Button
            busy={isSubmitting}
            disabled={disabled}
            onPress={onSubmit}
            title={t('mobile.module.common.submit')}
          />
        </ActionBar>
      }
      onBack={() => onBack()}
      title={t('mobile.module.home.functions.s010170')}
    >
      <SkinContext value="older">{children}</SkinContext>
    </Screen>
  );
}
