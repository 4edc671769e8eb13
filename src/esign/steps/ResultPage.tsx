import type { ReactNode } from 'react';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { Success } from '@/ui/layout/Success';
import { useOwnWayBack } from '@/ui/layout/useOwnWayBack';

interface Props {
  navigation: Navigation;
  title: string;
  text: string;
  detail?: string;
  button?: string;
  /** Every way out: the steps below this page are spent. */
  onLeave: () => void;
  children?: ReactNode;
}

/** The last page of something that has worked. */
export function ResultPage({ navigation, title, button, onLeave, ...rest }: Props) {
  useOwnWayBack(navigation, onLeave);
  return (
    <Screen ground="white" onBack={onLeave} title={title}>
      <Success {...rest} button={button ?? t('mobile.module.common.finish')} onPress={onLeave} />
    </Screen>
  );
}
