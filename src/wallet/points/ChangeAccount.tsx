/*
 * Shows whether an Alipay account is bound, and starts binding or changing it. A press first makes
 * sure that a password exists and that judgeLocked has no notice to show. Only then does
 * ChangeBindAccount open, with a callback in its route params. That screen hands the authorization
 * code back through the callback, and the reloaded user data decides which texts and button this
 * page shows.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { RequestError } from '@/core/net';
import type { ScreenProps } from '@/core/routes';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { Icon } from '@/ui/media/icon';
import { inform } from '@/ui/overlays/confirm';
import { showMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { textSize, vars } from '@/ui/theme';
import { offerFirstPassword } from '../password/prompts';
import { getAuthUserInfo, getZarnCoin, judgeLocked } from './pointsService';
import { usePointsUser } from './usePointsUser';
import '../icons';
import '../texts';

/** The Alipay account of the points wallet. */
export default function ChangeAccount({ navigation }: ScreenProps<'ChangeAccount'>) {
  const user = usePointsUser(navigation);

  // Runs on this page's behalf once the other screen has the code. A refusal by the back end gets
  // its own text, other errors go to showError. Since the catch settles both, the reload follows a
  // failure too, and the page shows what is really bound.
  const goActyBack = (authCode: string) =>
    withLoading(async () => {
      await getAuthUserInfo(authCode).catch((error) => {
        if (!(error instanceof RequestError && error.refused)) return showError(error);
        showMessage('error', t('mobile.module.mine.wallet.getuserInfoFailure'));
      });
      await user.reload();
    });
  const change = async () => {
    // A loaded "yes" is enough. A "no" or missing data is asked for again, because a password may
    // have been set since the page was loaded, and offering a first one would then be wrong.
    const { hasPassword } = user.data?.hasPassword ? user.data : await withLoading(getZarnCoin);
    if (!hasPassword) return offerFirstPassword({ navigation, wallet: 'points', fromAct: 'ChangeAccount' });
    // Any text returned here stops the change and is shown as the reason.
    const message = await withLoading(judgeLocked);
    if (message) await inform({ message, confirmText: t('mobile.module.common.confirm') });
    else navigation.navigate('ChangeBindAccount', { goActyBack });
  };

  return (
    <Screen
      ground="white"
      onBack={navigation.goBack}
      state={user}
      title={t('mobile.module.mine.wallet.alipay.account1')}
    >
      {({ alipay }) => (
        <View style={styles.page}>
          <Icon color={vars.$G_color_mainColorLight} name="wallet_alipay" size={72} strokeWidth={1.4} />
          <AppText style={styles.hint}>
            {t(
              alipay
                ? 'mobile.module.mine.wallet.bound.alipay.account'
                : 'mobile.module.mine.wallet.unbound.alipay.account',
            )}
          </AppText>
          {alipay && (
            <AppText
              style={styles.name}
            >{`${t('mobile.module.mine.wallet.alipay.account')} : ${alipay.nickName}`}</AppText>
          )}
          <Button
            onPress={() => change().catch(showError)}
            style={styles.button}
            title={t(
              alipay ? 'mobile.module.mine.wallet.change.alipay.account' : 'mobile.module.forgetpsd.bindnow',
            )}
          />
        </View>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 14, paddingHorizontal: 24, paddingTop: 56 },
  hint: { fontSize: textSize.body, lineHeight: 22, textAlign: 'center', color: vars.$quiet_text_color },
  name: {
    fontSize: 20,
    lineHeight: 28,
    fontWeight: 'bold',
    textAlign: 'center',
    color: vars.$title_text_color,
  },
  button: { alignSelf: 'stretch', marginTop: 24 },
});
