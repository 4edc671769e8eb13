/*
 * Gives lists in a browser a refresh control made of touch events and a round button. A touch that
 * begins at the top of the list sets a starting point, moves turn the distance into the place and
 * angle of the disc, and letting go far enough down calls `onRefresh`. The list is drawn inside
 * the same box, after the disc.
 */
import { type ReactElement, type ReactNode, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type RefreshControlProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { t } from '@/core/i18n';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';
import type { PullToRefresh } from './refresh.types';
import '@/ui/texts';

/**
 * Finger travel in pixels from which letting go refreshes. The icon turns fully opaque at the same
 * point.
 */
const ENOUGH = 70;

interface Props {
  onRefresh: () => void;
  isRefreshing: boolean;
  /** Both come from the list that this is wrapped around. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Browsers have no pull to refresh inside a page. Without a touch screen the button does it, shown when it has the focus. */
function Pull({ onRefresh, isRefreshing, style, children }: Props) {
  const box = useRef<View>(null);
  // Page height at which the pull began; undefined means that the current touch is no pull.
  const from = useRef<number>(undefined);
  const [pulled, setPulled] = useState(0);
  const [focused, setFocused] = useState(false);

  const onTouchStart = ({ nativeEvent }: GestureResponderEvent) => {
    // The disc is drawn first and the children after it, so the last element is the list's
    // scroller. Anything drawn after `children` would break this.
    const scroller = (box.current as unknown as HTMLElement).lastElementChild;
    from.current = scroller && scroller.scrollTop <= 0 ? nativeEvent.touches[0]?.pageY : undefined;
  };
  const onTouchMove = ({ nativeEvent }: GestureResponderEvent) => {
    if (from.current === undefined) return;
    // Upward movement counts as 0, so the disc never goes above its hidden place.
    setPulled(Math.max(0, (nativeEvent.touches[0]?.pageY ?? 0) - from.current));
  };
  const onTouchEnd = () => {
    from.current = undefined;
    setPulled(0);
    // `pulled` is still the value of the last render here, so resetting the state above doesn't
    // spoil the comparison.
    if (pulled >= ENOUGH) onRefresh();
  };

  const isOut = focused || isRefreshing;
  // The disc is made transparent instead of being removed, since it must stay in the page to
  // receive the focus.
  const shown = isOut || pulled > 0;
  // At rest the disc of 36 lies just above the clipped edge, at -36. A pull of 70 gives 35 - 36 =
  // -1, and from 96 on it stays at 12, the place it also has while focused or refreshing.
  const offset = isOut ? 12 : Math.min(pulled / 2, 48) - 36;
  return (
    <View
      onTouchCancel={onTouchEnd}
      onTouchEnd={onTouchEnd}
      onTouchMove={onTouchMove}
      onTouchStart={onTouchStart}
      ref={box}
      style={[style, styles.clip]}
    >
      <Touchable
        accessibilityLabel={t('mobile.module.common.refresh')}
        onBlur={() => setFocused(false)}
        onFocus={() => setFocused(true)}
        onPress={onRefresh}
        style={[styles.disc, { transform: [{ translateY: offset }], opacity: shown ? 1 : 0 }]}
      >
        {isRefreshing ? (
          <ActivityIndicator color="#fff" size="small" />
        ) : (
          <Icon
            color="#fff"
            name="refresh"
            size={20}
            style={{
              transform: [{ rotate: `${pulled * 2}deg` }],
              opacity: focused || pulled >= ENOUGH ? 1 : 0.7,
            }}
          />
        )}
      </Touchable>
      {children}
    </View>
  );
}

/**
 * The list adds style and children to this element later. `Pull` doesn't take the props of a
 * `RefreshControl`, hence the double cast.
 */
export const pullToRefresh: PullToRefresh = (onRefresh, isRefreshing = false) =>
  (
    <Pull isRefreshing={isRefreshing} onRefresh={onRefresh} />
  ) as ReactElement<unknown> as ReactElement<RefreshControlProps>;

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  disc: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    alignSelf: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$G_refreshStyle_progressBackgroundColor,
  },
});
