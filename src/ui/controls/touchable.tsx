import { type ReactNode, type Ref, useRef } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import { followedByKeys } from '@/ui/theme/platform';
import { DOUBLE_TAP_MS, momentOf, type PressHandler, useTap } from './taps';

/**
 * Lets one press through at a time: a double tap counts once, and a handler that returns a promise
 * is not called again until that has settled.
 */
export function useSinglePress(onPress: PressHandler | null | undefined): PressHandler {
  const busy = useRef(false);
  const last = useRef(Number.NEGATIVE_INFINITY);
  return (event) => {
    const at = momentOf(event);
    // Touches count from the phone's start, the presses of screen readers and keys from 1970.
    if (busy.current || (at !== undefined && Math.abs(at - last.current) < DOUBLE_TAP_MS)) return;
    if (at !== undefined) last.current = at;
    const result = onPress?.(event);
    if (!(result instanceof Promise)) return;
    busy.current = true;
    // Handed on, so that a failure nobody has expected gets into the log.
    return result.finally(() => {
      busy.current = false;
    });
  };
}

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children' | 'onPress'> {
  onPress?: PressHandler | null;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Opacity while the finger is down. */
  activeOpacity?: number;
  /** Background while the finger is down. */
  underlayColor?: string;
  ref?: Ref<View>;
}

/** By itself the browser takes the space bar for buttons only. */
const spaceBar = (role: string, onPress: TouchableProps['onPress']) =>
  ['checkbox', 'radio', 'switch'].includes(role) && {
    onKeyDown(event: { key: string; preventDefault(): void } & GestureResponderEvent) {
      if (event.key !== ' ') return;
      event.preventDefault();
      onPress?.(event);
    },
  };

/** And Enter for links only where they have an address. */
const enterKey = (role: string, onPress: TouchableProps['onPress']): object | false =>
  role === 'link' && followedByKeys(onPress ?? undefined);

/** Browsers know `aria-selected` for tabs and the like, but not for buttons. */
const pressedState = (role: string, isSelected: boolean | undefined) =>
  role === 'button' && isSelected !== undefined && { 'aria-pressed': isSelected };

/** What everything pressable is made of: a button for screen readers and keyboards, dimmed while pressed. */
export function Touchable({ style, activeOpacity = 0.5, underlayColor, onPress, ...rest }: TouchableProps) {
  const tap = useTap(onPress);
  const role = rest.accessibilityRole ?? rest.role ?? 'button';
  return (
    <Pressable
      accessibilityRole="button"
      {...(!rest.disabled && (spaceBar(role, onPress) || enterKey(role, onPress)))}
      {...pressedState(role, rest['aria-selected'])}
      {...rest}
      onPress={onPress && (tap as PressableProps['onPress'])}
      style={({ pressed }) => [
        style,
        pressed && { opacity: activeOpacity },
        pressed && underlayColor !== undefined && { backgroundColor: underlayColor },
      ]}
    />
  );
}

export function WhiteTouchableHighlight(props: TouchableProps) {
  return <Touchable activeOpacity={0.35} underlayColor="#fff" {...props} />;
}
