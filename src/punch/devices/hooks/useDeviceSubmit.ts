import { t } from '@/core/i18n';
import type { Outcome } from '@/core/outcome';
import type { Navigation } from '@/core/routes';
import { useSubmit } from '@/ui/forms/useSubmit';
import '../texts';

/** Every set-up screen ends on the success page, which bears the title given here. */
export function useDeviceSubmit(navigation: Navigation, title?: string) {
  const { submit, isSubmitting } = useSubmit();
  const save = (send: () => Promise<Outcome>) =>
    submit(send, {
      unknown: t('mobile.module.temporaryauth.unknown'),
      leave: () => navigation.navigate('AddDeviceSuccess', { title }),
    });
  return { save, isSubmitting };
}
