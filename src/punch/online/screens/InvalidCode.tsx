/*
 * Tells that the scanned code can't be used for a punch and offers two ways on. The button goes
 * back one page, to the scanner, while the header's arrow leaves the scanner too. Either way the
 * cleanup calls `reScanCallback`.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { NavigationState } from '@/core/navigation';
import type { ScreenProps } from '@/core/routes';
import { onBackKey } from '@/host/app';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Header } from '@/ui/layout/Header';
import { Picture } from '@/ui/media/picture';
import '@/ui/media/pictures';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import '../../texts';

/** Some other code was held before the camera. */
export default function InvalidCode({ navigation, route }: ScreenProps<'InvalidCode'>) {
  const { reScanCallback } = route.params;
  // The callback itself is returned as the cleanup: it runs when the page goes, not when it opens.
  useEffect(() => reScanCallback, [reScanCallback]);
  useEffect(() => onBackKey(() => navigation.isFocused()), [navigation]);
  const leave = () => {
    // With the scanner's key the step back starts from the scanner instead of this page. If no
    // such route is found, the key is undefined.
    const scanner = NavigationState.getRoutes().find(({ routeName }) => routeName === 'ClockScanQR');
    navigation.goBack(scanner?.key);
  };
  return (
    <View style={styles.page}>
      <Header onBack={leave} title={t('mobile.module.clock.new.title.qr')} />
      <View style={styles.notice}>
        <Picture name="qrcode_failure" size={160} />
        <AppText style={styles.text}>{t('mobile.module.clock.new.clock.qr.invalid')}</AppText>
      </View>
      <ActionBar>
        <Button onPress={() => navigation.goBack()} title={t('mobile.module.temporaryauth.scan.retry')} />
      </ActionBar>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$G_color_white },
  notice: { flex: 1, paddingHorizontal: 32, paddingTop: 88, alignItems: 'center' },
  text: { marginTop: 28, fontSize: textSize.title, lineHeight: 25, textAlign: 'center' },
});
