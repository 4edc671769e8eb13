/*
 * Lets the person choose the channel that points are paid out to. Alipay can be chosen only once
 * an account is bound; until then its row leads to ChangeAccount and bears no radio mark. WeChat
 * appears only where offersWeChat allows it.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { ALIPAY, keepPayType, lastPayType, offersWeChat, type PayType, WECHAT } from './payType';
import { usePointsUser } from './usePointsUser';
import '../icons';
import '../texts';

export default function PayChannelList({ navigation, route }: ScreenProps<'PaymentAccount'>) {
  const user = usePointsUser(navigation);
  const choice = (payType: PayType) => ({
    mark: 'radio' as const,
    checked: lastPayType() === payType,
    onPress() {
      // Keeping the choice is not enough: the payout form reads the kept value only when it
      // mounts, so the callback has to tell the open form as well.
      keepPayType(payType);
      route.params.callback(payType);
      navigation.goBack();
    },
  });
  return (
    <Screen onBack={navigation.goBack} state={user} title={t('mobile.module.mine.wallet.account')}>
      {({ alipay }) => (
        <Section>
          <ListRow
            icon="wallet_alipay"
            title={t('mobile.module.mine.wallet.alipay')}
            value={alipay?.nickName ?? t('mobile.module.forgetpsd.bindnow')}
            {...(alipay ? choice(ALIPAY) : { onPress: () => navigation.navigate('ChangeAccount') })}
          />
          {offersWeChat() && (
            <ListRow icon="wallet_wechat" title={t('mobile.module.mine.wallet.wechat')} {...choice(WECHAT)} />
          )}
        </Section>
      )}
    </Screen>
  );
}
