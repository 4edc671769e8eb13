import { Keyboard } from 'react-native';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import type { Outcome } from '@/core/outcome';
import { useSubmit } from '@/ui/forms/useSubmit';
import '../texts';

/** Hands a revocation in, has the lists and badges refreshed, and leaves. */
export function useRevoke(leave: () => void) {
  const { submit, isSubmitting } = useSubmit();
  const revoke = async (send: () => Promise<Outcome>) => {
    Keyboard.dismiss();
    const outcome = await submit(send, {
      success: t('mobile.module.revoke.waitfor'),
      unknown: t('mobile.revocation.unknown'),
      onTaken: () => emit('REFRESH_CORNER_EVENT', true),
      leave: () => leave(),
    });
    // It may have been taken: the list must not go on offering the leave.
    if (outcome.is === 'unknown') emit('REFRESH_CORNER_EVENT', true);
  };
  return { revoke, isSubmitting };
}
