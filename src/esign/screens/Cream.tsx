/*
 * Photographs a card within a card-shaped frame, has it read and hands the scan to the opener's
 * `onResult`. `take` runs the whole path: it gets the picture, reads it, closes the page and then
 * reports. With simulated cards the drawn frame is captured instead, without asking for permission
 * or waiting for a camera. Otherwise the button stays disabled until the camera says that it is
 * ready.
 */
import { CameraView } from 'expo-camera';
import { useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { captureView, checkCameraPermission } from '@/host/camera';
import { isCardSimulated } from '@/host/cards';
import { compressImage } from '@/host/images';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { Icon } from '@/ui/media/icon';
import { showMessage } from '@/ui/overlays/message';
import { withLoading } from '@/ui/overlays/waiting';
import { textSize, vars } from '@/ui/theme';
import { CARD_KILOBYTES, type CardScan, readCard, wantedFace } from '../services/cards';
import '../icons';
import '../texts';

/** That of every ID and bank card. */
const CARD_SHAPE = 85.6 / 54;

/** Takes a picture of a card and reads it. An opener that wants the picture tells what was wrong with it. */
export default function Cream({ navigation, route }: ScreenProps<'Cream'>) {
  // A type containing 'Bank' wants the bank card; else `banknum` 'back' wants the back, and
  // anything else the front.
  const wanted = wantedFace(route.params.passProps);
  const camera = useRef<CameraView>(null);
  const frame = useRef<View>(null);
  // True from the start for a simulated card, as no camera is mounted that could report.
  const [isReady, setReady] = useState(isCardSimulated);
  // True mounts the camera and false swaps the hint for the one about no camera. Until there is an
  // answer neither happens, so the refusal doesn't flash up while the permission is being asked
  // for.
  const isAllowed = useLatest({}, { load: async () => isCardSimulated || checkCameraPermission() }).data;

  const picture = async () => {
    // The frame is marked as not collapsable because Android may otherwise drop a plain view,
    // leaving nothing to capture.
    if (isCardSimulated) return captureView(frame.current!, { width: 640, quality: 0.8 });
    // The ref is set by now: the button works only after `onCameraReady`, which comes from the
    // mounted camera.
    const { uri } = await camera.current!.takePictureAsync();
    return (await compressImage(uri, CARD_KILOBYTES, CARD_SHAPE)).data;
  };
  const take = async () => {
    // A failed capture or compression turns into a scan with no face and an empty picture, so the
    // opener still gets an answer. A failed recognition keeps its picture, as `readCard` handles
    // that itself.
    const scan: CardScan = await withLoading(async () => readCard(await picture(), wanted)).catch(() => ({
      picture: '',
    }));
    // The person may have gone back while the card was being read. Another `goBack` would then
    // close the page below, so the scan is dropped.
    if (!navigation.isFocused()) return;
    navigation.goBack();
    // Only types that begin with 'Scan_' get their message here; for 'Choose_IDCard_Camera', say,
    // the opener has to judge by the missing face.
    if (!scan.face && route.params.passProps.type.startsWith('Scan_'))
      showMessage('error', t(`mobile.module.entry.scan.${wanted === 'bank' ? 'bank' : 'id'}carderror`));
    // Comes after `goBack`, so that a page opened by the callback isn't the one that gets closed.
    route.params.onResult?.(scan);
  };

  return (
    <Screen
      contentStyle={styles.page}
      ground="white"
      onBack={navigation.goBack}
      title={t(wanted === 'bank' ? 'mobile.module.entry.scan.bankcard' : 'mobile.module.entry.scan.idcard')}
    >
      <View collapsable={false} ref={frame} style={styles.frame}>
        {isCardSimulated && (
          <Icon
            color={vars.$G_color_white}
            name={wanted === 'bank' ? 'bank_card' : 'id_card'}
            size={140}
            strokeWidth={0.8}
          />
        )}
        {!isCardSimulated && isAllowed && (
          <CameraView
            facing="back"
            onCameraReady={() => setReady(true)}
            ref={camera}
            style={StyleSheet.absoluteFill}
            // Newer iPhones can't focus on a card so near that it fills the frame. Set before the start, zoom is lost.
            zoom={isReady && Platform.OS === 'ios' ? 0.2 : 0}
          />
        )}
      </View>
      <AppText style={styles.hint}>
        {t(
          isAllowed === false
            ? 'mobile.module.entry.scan.nocamera'
            : `mobile.module.entry.scan.hint.${wanted}`,
        )}
      </AppText>
      <Button disabled={!isReady} onPress={take} title={t('mobile.module.entry.scan.take')} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { gap: 24, paddingHorizontal: 20, paddingTop: 72 },
  frame: {
    aspectRatio: CARD_SHAPE,
    borderWidth: 3,
    borderColor: vars.$G_color_mainColorLight,
    borderRadius: 16,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$title_text_color,
  },
  hint: { fontSize: textSize.body, lineHeight: 22, textAlign: 'center', color: vars.$quiet_text_color },
});
