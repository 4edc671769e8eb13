/*
 * Shows a screen with only a title and a way back.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import '../texts';

export default function ForgetWalletPwd({ navigation }: ScreenProps<'ForgetWalletPwd'>) {
  return <Screen onBack={navigation.goBack} title={t('mobile.module.login.forgetpw')} />;
}
