import { createContext, use, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  Keyboard,
  Platform,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { toLatinDigits } from '@/core/digits';
import { hasArabic } from '@/core/i18n/bidi';
import { session } from '@/core/session';
import { HandedOver } from '@/ui/overlays/DialogHost';
import { vars } from '@/ui/theme';
import { reportsEndOfEditing } from '@/ui/theme/platform';

export interface AppTextInputProps extends TextInputProps {
  /** Gets the platform's own input once, to focus or blur it. */
  refs?: (input: TextInput) => void;
  /** A line under the text that shows the focus. */
  showLine?: boolean;
  /** The line's colour without the focus. */
  uniquelineColor?: string;
  androidStyle?: StyleProp<ViewStyle>;
  /** `onFocus` and `onBlur` replace the input's own handling of the line; these come on top of it. */
  onSubFocus?: () => void;
  onSubBlur?: () => void;
}

/** The ground of a field is darker, and what stands on it is often the only name that the input has. */
export const OnField = createContext(false);

export const takesNumber = ({ keyboardType, inputMode }: TextInputProps) =>
  /num|decimal|phone|tel/.test(inputMode ?? keyboardType ?? '');

export function AppTextInput(props: AppTextInputProps) {
  const {
    refs,
    showLine,
    uniquelineColor,
    androidStyle,
    onSubFocus,
    onSubBlur,
    onEndEditing,
    style,
    ...rest
  } = props;
  const [focused, setFocused] = useState(false);

  const isHandedOver = use(HandedOver);
  /** For the one drawing in which a dialog still has the text of before: the platform would write that back. */
  const [typed, setTyped] = useState<string>();
  const value = typed ?? rest.value;
  useLayoutEffect(() => {
    if (typed !== undefined) setTyped(undefined);
  }, [typed]);

  useEffect(() => {
    // Android keeps the focus when its keyboard is put away, and with it an input that looks as if it took text. An
    // iPhone with another keyboard says at each focus that its own is away.
    if (Platform.OS !== 'android') return;
    const listener = Keyboard.addListener('keyboardDidHide', () => Keyboard.dismiss());
    return () => listener.remove();
  }, []);

  const handOver = useRef(refs);
  const ref = useCallback((input: TextInput | null) => {
    if (input) handOver.current?.(input);
  }, []);

  const blur = () => {
    onSubBlur?.();
    setFocused(false);
  };
  const leave: TextInputProps['onBlur'] = (event) => {
    (rest.onBlur ?? blur)(event);
    if (!reportsEndOfEditing) onEndEditing?.(event as unknown as Parameters<typeof onEndEditing>[0]);
  };

  const restingLine = uniquelineColor ?? vars.$G_color_line;
  const input = (
    <TextInput
      autoCorrect={false}
      clearButtonMode="while-editing"
      enablesReturnKeyAutomatically
      onFocus={() => {
        onSubFocus?.();
        setFocused(true);
      }}
      placeholderTextColor={use(OnField) ? vars.$quiet_text_color : '#c9c9c9'}
      ref={ref}
      selectionColor={vars.$main_color}
      underlineColorAndroid="transparent"
      {...rest}
      accessibilityLabel={rest.accessibilityLabel ?? (rest.placeholder || undefined)}
      onBlur={leave}
      onChangeText={(text) => {
        if (isHandedOver && rest.value !== undefined) setTyped(text);
        rest.onChangeText?.(takesNumber(rest) ? toLatinDigits(text) : text);
      }}
      onEndEditing={onEndEditing}
      style={[
        styles.input,
        session.isRTL ? styles.rtl : styles.ltr,
        session.isRTL && !!value && !hasArabic(value) && styles.latin,
        Platform.OS === 'android' && androidStyle && styles.inRow,
        style,
        { borderBottomColor: showLine ? (focused ? vars.$main_color : restingLine) : 'transparent' },
      ]}
      value={value}
    />
  );
  // Without a row of its own the input is laid out alike on every platform.
  if (Platform.OS !== 'android' || !androidStyle) return input;
  return <View style={[styles.androidRow, androidStyle]}>{input}</View>;
}

const styles = StyleSheet.create({
  input: {
    height: vars.$G_input_height,
    margin: 0,
    marginEnd: 18,
    padding: 0,
    paddingStart: 5,
    fontSize: vars.$G_input_fontSize,
    fontFamily: vars.$text_fontFamily,
    color: vars.$G_input_color,
    borderStyle: 'solid',
    borderBottomWidth: 1,
  },
  ltr: { textAlign: 'left', writingDirection: 'ltr' },
  rtl: { textAlign: 'right', writingDirection: 'rtl' },
  // Else the groups of a phone number, or the sign that ends a password, would change places.
  latin: { writingDirection: 'ltr' },
  inRow: { flex: 1 },
  androidRow: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.1)',
  },
});
