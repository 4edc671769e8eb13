/*
 * Lays a button over the whole screen after a screenshot and waits for a tap, the end of its time
 * or the sign-out event. A tap on the button closes the layer and emits the picture for the
 * feedback form; a tap elsewhere just closes it. The timer and the listener share one Disposer,
 * which is emptied when the notice changes or the prompt goes away.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Disposer } from '@/core/disposer';
import { emit, type OverlayProps, on } from '@/core/events';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import '../icons';
import '../texts';

/**
 * Counted from the latest notice, since a new one disposes of the old timer.
 */
const SHOWN_MS = 10_000;

/** Offers feedback about the screenshot that was just taken. A tap anywhere else puts it away. */
export default function FeedbackPrompt({ notice, close }: OverlayProps<'IMAGE_WITH_SCREENSHOT'>) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each screenshot starts the time anew
  useEffect(() => {
    const all = new Disposer();
    all.timeout(close, SHOWN_MS);
    all.add(on('EXIT', close));
    return () => all.dispose();
  }, [notice]);
  const open = () => {
    close();
    emit('goToFeedbacK', notice.payload);
  };
  return (
    <View style={[StyleSheet.absoluteFill, styles.layer]}>
      <Touchable
        accessibilityLabel={t('mobile.module.common.cancel')}
        activeOpacity={1}
        onPress={close}
        style={StyleSheet.absoluteFill}
      />
      <Touchable
        accessibilityLabel={t('mobile.module.mine.feedback.modal')}
        onPress={open}
        style={styles.button}
      >
        <Icon color={vars.$G_color_white} name="feed" size={16} />
        <AppText style={styles.text}>{t('mobile.module.mine.feedback.modal')}</AppText>
      </Touchable>
    </View>
  );
}

/**
 * The dismissing area is rendered before the button and so lies beneath it; in the other order it
 * would take the button's taps.
 */
const styles = StyleSheet.create({
  layer: { alignItems: 'flex-end', justifyContent: 'center' },
  button: {
    minHeight: 44,
    marginEnd: 12,
    paddingHorizontal: 16,
    gap: 8,
    borderRadius: 22,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: vars.$veil_color,
  },
  text: { fontSize: textSize.small, color: vars.$G_color_white },
});
