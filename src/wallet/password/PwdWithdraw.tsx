/*
 * Offers the two ways to a new payment password: changing it with the old one, or resetting it
 * with a code sent to the phone.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { startReset } from './prompts';
import '../texts';

export default function PwdWithdraw({ navigation }: ScreenProps<'PwdWithdraw'>) {
  // The reset row needs no error handling of its own, as `startReset` shows its failures itself.
  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.mine.wallet.pwd')}>
      <Section>
        <ListRow
          onPress={() => navigation.navigate('ChangePwd')}
          title={t('mobile.module.login.updatepwd')}
        />
        <ListRow
          onPress={() => startReset({ navigation, wallet: 'payment', fromAct: 'PwdWithdraw' })}
          title={t('mobile.module.login.forgetpw')}
        />
      </Section>
    </Screen>
  );
}
