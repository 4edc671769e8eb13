/*
 * Loads the person's verify status and renders the children with it once it shows a registration.
 * In every other case a Screen driven by the same load state takes their place.
 */
import type { ReactNode } from 'react';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { Navigation } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { isRegistered, knownVerifyStatus, type VerifyStatus } from '../services/status';
import '../texts';

/** A page about the person's registration; somebody without one is offered to register. */
export function WhenRegistered(props: { navigation: Navigation; children(status: VerifyStatus): ReactNode }) {
  const { navigation, children } = props;
  const status = useLatest({}, { load: (_, { tag }) => knownVerifyStatus(tag) });
  if (status.data && isRegistered(status.data)) return children(status.data);
  // Registered data has already returned above, so whatever data gets here counts as empty.
  return (
    <Screen
      empty={{
        title: t('mobile.module.bestsign.notyet'),
        action: {
          title: t('mobile.module.bestsign.go'),
          // Replacing this page means that going back from the form does not return to it.
          onPress: () => navigation.replace('NewPhoneRegister'),
        },
      }}
      isEmpty={() => true}
      onBack={navigation.goBack}
      state={status}
      title={t('mobile.module.mine.identify.title')}
    />
  );
}
