/*
 * Shows one notice at a time and registers show, hide and clear with the manager, through which
 * the rest of the app reaches it. Showing fades the band in and starts a timer that hides it
 * again; a tap goes through hideMessage instead. The notice stays in state until the fade-out has
 * finished, so that its text is there while it leaves. One animated value drives both opacity and
 * position.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { announceLive } from '@/ui/controls/announce';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { useInsets } from '@/ui/layout/insets';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';
import { textOn } from '@/ui/theme/contrast';
import { glide } from '@/ui/theme/motion';
import { hideMessage, MessageBarManager, type Notice } from './message';

/**
 * The keys are a notice's alert types, which also serve as the names of its icons.
 */
const colors = () => ({
  success: vars.$G_color_successColor,
  warning: vars.$G_color_warnColor,
  error: vars.$G_color_errorColor,
});

/** The way back stays free. */
const BELOW_BAR = vars.$G_navigationBar_height + 6;

/** The band at the top that tells how something went. A tap sends it away. */
export function MessageBar() {
  const { top } = useInsets();
  const [notice, setNotice] = useState<Notice>();
  const [shown] = useState(() => new Animated.Value(0));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    // Kept beside the state because the functions below are registered once and would go on seeing
    // the notice of the first drawing.
    let current: Notice | undefined;

    // Goes at once, without a fade and without reporting the notice as gone.
    const clear = () => {
      clearTimeout(timer.current);
      shown.setValue(0);
      setNotice(undefined);
    };
    const hide = () => {
      // Held fast here, as another notice may become current during the fade.
      const leaving = current;
      clearTimeout(timer.current);
      glide(shown, 0, AppConfig.durationToHide).start(({ finished }) => {
        // A fade cut short by a new notice ends unfinished; going on would wipe out the new one.
        if (!finished || !leaving) return;
        MessageBarManager.gone(leaving);
        setNotice(undefined);
      });
    };
    const show = (next: Notice) => {
      current = next;
      // The timer of the notice before would otherwise hide this one too early.
      clearTimeout(timer.current);
      setNotice(next);
      announceLive(next.message);
      glide(shown, 1, AppConfig.durationToShow).start();
      // The duration counts from when the band is fully in: with 300 ms to show and a duration of
      // 2000, hiding starts after 2300.
      timer.current = setTimeout(hide, AppConfig.durationToShow + next.duration);
    };

    MessageBarManager.registerMessageBar({ show, hide, clear });
    return () => {
      clearTimeout(timer.current);
      MessageBarManager.unregisterMessageBar();
    };
  }, [shown]);

  if (!notice) return null;
  const backgroundColor = colors()[notice.alertType];
  const color = textOn(backgroundColor);
  // Slides down 24 as it appears; halfway through it is still 12 above its place.
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [-24, 0] });
  return (
    <Animated.View
      style={[styles.place, { top: top + BELOW_BAR }, { opacity: shown, transform: [{ translateY }] }]}
    >
      <Touchable
        accessibilityLiveRegion="assertive"
        accessibilityRole="alert"
        activeOpacity={1}
        onPress={hideMessage}
        testID={`message ${notice.alertType}`}
        style={[styles.band, { backgroundColor }]}
      >
        <View style={styles.row}>
          <Icon color={color} name={notice.alertType} size={20} />
          <AppText numberOfLines={10} style={[styles.text, { color }]}>
            {notice.message}
          </AppText>
        </View>
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', start: 12, end: 12 },
  band: {
    paddingVertical: 13,
    paddingHorizontal: 16,
    borderRadius: vars.$card_radius,
    boxShadow: vars.$float_shadow,
  },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  text: {
    flex: 1,
    marginStart: 10,
    fontSize: vars.$G_tip_fontSize,
    lineHeight: 20,
    fontWeight: '600',
  },
});
