/*
 * Confirms that a phone number has been bound; the header and the button share one handler, so
 * both leave by a single step back.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { Success } from '@/ui/layout/Success';
import '../texts';

export default function BindSuccess({ navigation }: ScreenProps<'BindSuccess'>) {
  // ChangeNewPWD pops to the top before it opens this screen, so from there the step back lands on
  // the first screen of the stack.
  const back = () => navigation.goBack();
  return (
    <Screen ground="white" onBack={back} title={t('mobile.module.tab.homepage.bindphone')}>
      <Success
        button={t('mobile.module.common.back')}
        onPress={back}
        text={t('mobile.module.tab.homepage.bindsuccess')}
      />
    </Screen>
  );
}
