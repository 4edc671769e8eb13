/*
 * Shows Alipay and WeChat as two fixed rows that react to no press; no wallet data is loaded, no
 * choice is kept, and offersWeChat is not asked, unlike in PayChannelList.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import '../icons';
import '../texts';

/** Only names the channels. */
export default function WithdrawChannels({ navigation }: ScreenProps<'WithdrawChannels'>) {
  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.mine.wallet.managerWithdraw')}>
      <Section>
        <ListRow icon="wallet_alipay" title={t('mobile.module.mine.wallet.alipay')} />
        <ListRow icon="wallet_wechat" title={t('mobile.module.mine.wallet.wechat')} />
      </Section>
    </Screen>
  );
}
