/*
 * Shows the cover of a packet over the page and tells the caller whether it was tapped.
 * `showCover` presents the box and settles with true on a tap; the close button and dismissing the
 * box both cancel.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { useScreenSize } from '@/ui/layout/insets';
import { Icon } from '@/ui/media/icon';
import { AppImage } from '@/ui/media/image';
import { ModalBox } from '@/ui/overlays/ModalBox';
import { present } from '@/ui/overlays/present';
import { tones, vars } from '@/ui/theme';
import type { Notice } from './packets';
import { useAspectRatio } from './useAspectRatio';
import '../texts';

function PocketModal({
  cover,
  onOpen,
  onClose,
}: {
  cover: Notice['cover'];
  onOpen(): void;
  onClose(): void;
}) {
  const screen = useScreenSize();
  const width = screen.width - 104;
  // The height follows the picture's ratio of width to height, with 0.72 while none is known, and
  // leaves 160 of the screen free. On a screen of 360 by 640 the width is 256 and the height about
  // 356; on one of 800 by 400 the limit of 240 applies and the picture is stretched to fit.
  const height = Math.min(width / (useAspectRatio(cover.image) ?? 0.72), screen.height - 160);
  // The words are drawn over the picture and start a tenth of the way down, so they keep their
  // place on covers of any height.
  return (
    <ModalBox
      animationDuration={0}
      backdropPressToClose
      label={t('mobile.module.mine.wallet.packet')}
      onDismiss={onClose}
      visible
    >
      <Touchable
        accessibilityLabel={t('mobile.module.mine.wallet.packet.open')}
        activeOpacity={0.9}
        onPress={onOpen}
        style={[styles.cover, { width, height }]}
      >
        {cover.image !== '' && (
          <AppImage resizeMode="stretch" source={{ uri: cover.image }} style={StyleSheet.absoluteFill} />
        )}
        <AppText style={[styles.words, { marginTop: height / 10, color: cover.color }]}>
          {cover.words}
        </AppText>
      </Touchable>
      <Touchable accessibilityLabel={t('mobile.module.common.close')} onPress={onClose} style={styles.close}>
        <Icon color={vars.$G_color_white} name="close" size={28} />
      </Touchable>
    </ModalBox>
  );
}

/** Shows a packet's cover. True when the person taps it. */
export const showCover = ({ cover }: Notice) =>
  present<true>((answer, cancel) => (
    <PocketModal cover={cover} onClose={cancel} onOpen={() => answer(true)} />
  ));

/**
 * The background shows when a cover has no picture, and `overflow` cuts the picture to the rounded
 * corners.
 */
const styles = StyleSheet.create({
  cover: { borderRadius: 12, overflow: 'hidden', backgroundColor: tones.danger.backgroundColor },
  words: { marginHorizontal: 20, fontSize: 23, lineHeight: 32, fontWeight: 'bold', textAlign: 'center' },
  close: { marginTop: 12, padding: 10 },
});
