/*
 * Celebrates a finished punch with a coloured circle that grows from the punch button until it
 * covers the page, then shows tick, time and place. The outer component watches the step, copies
 * the punch when it is done and drives one animated value between 0 and 1. The inner Badge derives
 * all its movements from that value. When the step moves on, the copy stays until the fade has
 * ended, and only then is the badge removed.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { formatToLocalDateTime } from '@/core/dates';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { type PunchedNow, type PunchState, UNKNOWN } from '@/punch/core';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { useScreenSize } from '@/ui/layout/insets';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import { glide } from '@/ui/theme/motion';
import '@/punch/online/icons';
import '../../texts';

interface Props {
  state: PunchState;
  /** The middle of the punch button, from the top. */
  from: number;
  clickCallback: () => void;
}

/** A punch that went well fills the page, spreading from the button. Afterwards it makes room again. */
export function PunchSuccessBadge({ state, from, clickCallback }: Props) {
  const { step, offer, match, address } = state;
  // Undefined unless the step is 'done'. It is the step object itself, so its identity starts the
  // effect once per punch and not on each render.
  const punched = step.is === 'done' ? step : undefined;
  // The punch being shown, together with its place. It outlives the 'done' step, because the fade
  // still needs something to draw.
  const [last, setLast] = useState<PunchedNow & { place: string }>();
  // Created once and kept for the component's life, so a new movement can start from wherever the
  // last one stopped.
  const [shown] = useState(() => new Animated.Value(0));

  // biome-ignore lint/correctness/useExhaustiveDependencies: later news are not about this punch
  useEffect(() => {
    if (punched) {
      // Empty values fall through to the next. A normal punch with the MachineName "Gate 2" shows
      // "Gate 2"; any other offer starts with the address found, then tries the match's own. An
      // empty string at the end hides the place.
      const place = (offer === 'normal' && match?.MachineName) || address || match?.Address || '';
      setLast({ ...punched, place });
    }
    // Growing takes 550 milliseconds, and making room again 250.
    const movement = glide(shown, punched ? 1 : 0, punched ? 550 : 250, false, Easing.out(Easing.quad));
    // Clears the copy only after a completed fade. If a new punch comes during the fade, the
    // cleanup stops the movement, `finished` is false and the new punch isn't wiped out.
    movement.start(({ finished }) => finished && !punched && setLast(undefined));
    return () => movement.stop();
  }, [shown, punched]);

  if (!last) return null;
  return (
    <Badge {...last} from={from} isShown={punched !== undefined} onPress={clickCallback} shown={shown} />
  );
}

interface BadgeProps extends PunchedNow {
  place: string;
  from: number;
  /**
   * Tells the two directions apart. While true, the circle grows and the layer takes touches. Once
   * false, the circle stays at full size, the whole layer fades, and touches pass through to the
   * page beneath.
   */
  isShown: boolean;
  shown: Animated.Value;
  onPress: () => void;
}

function Badge({ time, state, place, from, isShown, shown, onPress }: BadgeProps) {
  const { width, height } = useScreenSize();
  // Below a height of 660 the tick and its margins shrink, so that time, place and note still have
  // room.
  const isShort = height < 660;
  // A punch kept while the signed-in user is UNKNOWN gets a note of its own. Otherwise the state
  // names the note, and 'taken' shows none.
  const isUnclaimed = state === 'kept' && session.loginResponseData?.UserID === UNKNOWN;
  const note = isUnclaimed ? 'unclaimed' : state;
  // The distance from the middle of the top edge to a bottom corner, which is enough to cover the
  // screen from any button height on it. For 360 by 640 it is the root of 180² + 640², about
  // 664.8, rounded up to 665.
  const radius = Math.ceil(Math.hypot(width / 2, height));
  // The circle starts at a tenth of its size, so it seems to come out of the button, and is full
  // at 0.85. Halfway there, at 0.425, the scale is 0.55.
  const spread = shown.interpolate({ inputRange: [0, 0.85, 1], outputRange: [0.1, 1, 1] });
  // The content stays invisible up to 0.6, when the circle has grown enough to carry white text,
  // and is half visible at 0.775. On the way back it is gone at 0.6, before the colour is.
  const opacity = shown.interpolate({ inputRange: [0, 0.6, 0.95, 1], outputRange: [0, 0, 1, 1] });
  // The tick grows past its size to 1.15 at 0.92 and settles at 1. Its first growth, from 0.55 to
  // 0.6, is still hidden by the opacity.
  const tick = shown.interpolate({ inputRange: [0, 0.55, 0.92, 1], outputRange: [0.3, 0.3, 1.15, 1] });
  return (
    <Animated.View
      pointerEvents={isShown ? 'auto' : 'none'}
      style={[StyleSheet.absoluteFill, !isShown && { opacity: shown }]}
    >
      <Animated.View
        style={[
          styles.flood,
          { top: from - radius, start: width / 2 - radius, width: 2 * radius, height: 2 * radius },
          { borderRadius: radius, transform: [{ scale: isShown ? spread : 1 }] },
        ]}
      />
      <Touchable
        accessibilityLiveRegion="assertive"
        activeOpacity={1}
        onPress={onPress}
        style={StyleSheet.absoluteFill}
      >
        <Animated.View style={[styles.content, { opacity }]}>
          <Animated.View style={[styles.tick, isShort && styles.shortTick, { transform: [{ scale: tick }] }]}>
            <Icon name="cardsuccessicon" size={isShort ? 40 : 72} strokeWidth={2.6} />
          </Animated.View>
          <AppText
            allowFontScaling={false}
            numberOfLines={1}
            style={[styles.title, isShort && styles.shortTitle]}
          >
            {t('mobile.module.clock.punch.done')}
          </AppText>
          {time !== '' && (
            <AppText allowFontScaling={false} numberOfLines={1} style={styles.time}>
              {formatToLocalDateTime(time, { showDate: false })}
            </AppText>
          )}
          {place !== '' && (
            <View style={styles.place}>
              <Icon color={vars.$G_color_white} name="location_active" size={18} />
              <AppText numberOfLines={2} style={styles.text}>
                {place}
              </AppText>
            </View>
          )}
          {state !== 'taken' && (
            <AppText style={[styles.text, styles.note]}>{t(`mobile.module.clock.punch.${note}`)}</AppText>
          )}
        </Animated.View>
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  flood: { position: 'absolute', backgroundColor: vars.$G_button_background_active },
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 28,
    // The links below keep their place.
    paddingBottom: 92,
  },
  tick: {
    width: 124,
    height: 124,
    borderRadius: 62,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$G_color_white,
  },
  shortTick: { width: 64, height: 64 },
  shortTitle: { marginTop: 8 },
  title: { marginTop: 28, fontSize: 26, lineHeight: 34, fontWeight: 'bold', color: vars.$G_color_white },
  time: {
    fontSize: 54,
    lineHeight: 68,
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    color: vars.$G_color_white,
  },
  place: { marginTop: 10, flexDirection: 'row', alignItems: 'center' },
  text: {
    flexShrink: 1,
    marginStart: 6,
    fontSize: textSize.large,
    lineHeight: 22,
    color: vars.$G_color_white,
  },
  note: {
    marginStart: 0,
    marginTop: 20,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.14)',
    textAlign: 'center',
  },
});
