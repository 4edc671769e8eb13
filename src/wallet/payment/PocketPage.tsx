/*
 * Shows one wallet notice in full: its large picture, label, wish and amount, with a button that
 * leads on to the wallets. What it shows comes from the row handed over in the route parameters,
 * so the page asks the back end for none of it. Only the picture has to wait, because its
 * proportions must be known before it can be laid out.
 */
import { StyleSheet, View } from 'react-native';
import { formatAmount } from '@/core/amounts';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { AppImage } from '@/ui/media/image';
import { textSize, vars } from '@/ui/theme';
import { useAspectRatio } from './useAspectRatio';
import '../texts';

export default function PocketPage({ navigation, route }: ScreenProps<'PocketPage'>) {
  const { detailImage, label, wish, amount } = route.params.rowData;
  // Undefined until the size has been read, and for an empty address. The picture's style sets
  // only a width, so the height has to come from this ratio: at a ratio of 2, a picture 360 wide
  // becomes 180 high. Until then the texts stand alone.
  const aspectRatio = useAspectRatio(detailImage);
  return (
    <Screen ground="white" onBack={navigation.goBack} title={t('mobile.module.notification.noticoinarrival')}>
      {aspectRatio !== undefined && (
        <AppImage
          resizeMode="contain"
          source={{ uri: detailImage }}
          style={[styles.picture, { aspectRatio }]}
        />
      )}
      <View style={styles.texts}>
        <AppText accessibilityRole="header" style={styles.label}>
          {label}
        </AppText>
        <AppText style={styles.quiet}>{wish}</AppText>
        <AppText allowFontScaling={false} style={styles.amount}>
          {t('mobile.module.mine.wallet.packet.amount', { amount: formatAmount(amount) })}
        </AppText>
        <AppText style={styles.quiet}>{t('mobile.module.mine.wallet.packet.inWallet')}</AppText>
        <Button
          onPress={() => navigation.navigate('MultipleWallets')}
          title={t('mobile.module.mine.wallet.packet.go')}
          variant="text"
        />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', borderBottomStartRadius: 24, borderBottomEndRadius: 24 },
  texts: { alignItems: 'center', gap: 8, padding: 24 },
  label: {
    fontSize: 20,
    lineHeight: 28,
    fontWeight: 'bold',
    textAlign: 'center',
    color: vars.$title_text_color,
  },
  quiet: { fontSize: textSize.body, lineHeight: 22, textAlign: 'center', color: vars.$quiet_text_color },
  amount: {
    marginVertical: 20,
    fontSize: 48,
    lineHeight: 58,
    fontWeight: 'bold',
    color: vars.$danger_text_color,
  },
});
