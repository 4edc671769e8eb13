/*
 * Confirms a registration and, on leaving, announces the registered person before going back to
 * where `backAct` points. The events go out first, so listeners have the person by the time the
 * earlier page shows again.
 */
import { emit } from '@/core/events';
import { heldValue } from '@/core/held';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { ResultPage } from '../steps/ResultPage';
import { returnTo } from '../steps/returning';
import '../texts';

export default function BestSignRegisterSuccess({
  navigation,
  route,
}: ScreenProps<'BestSignRegisterSuccess' | 'BestSignRegisterSuccessNewUI'>) {
  const { backAct } = route.params;
  const leave = () => {
    // When nothing is held any more, no event goes out, but the person still gets back.
    const registered = heldValue(route.params.registered);
    if (registered) {
      emit('BestSignRegisterSuccess', registered);
      // The events add up: from ManageWithdraw all three go out, from IntegralWallet the first and
      // the last, from elsewhere only the first.
      if (backAct === 'ManageWithdraw') emit('ManageWithdraw', registered);
      if (backAct === 'ManageWithdraw' || backAct === 'IntegralWallet') emit('IntegralWallet', registered);
    }
    returnTo(navigation, backAct);
  };
  return (
    <ResultPage
      button={t('mobile.module.common.back')}
      navigation={navigation}
      onLeave={leave}
      text={t('mobile.module.bestsign.registerSuccess')}
      title={t('mobile.module.mine.identify.title')}
    />
  );
}
