/*
 * Draws a row with an input for a one-time code and, if asked, a button that requests one. The
 * exported components only choose sizes and the look of the button; `CodeRow` does the drawing for
 * them. No text is kept here: it goes out through `onChangeText` and has to come back as `value`.
 */
import type { StyleProp, TextInputProps, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppTextInput } from './inputs';
import { AppText } from './text';
import { vars } from './theme';
import { Touchable, useSinglePress } from './touchable';
import './texts';

export interface VerifyCodeProps {
  value?: string;
  placeholder?: string;
  keyboardType?: TextInputProps['keyboardType'];
  onChangeText?: (text: string) => void;
  onSubmitEditing?: () => void;
  showButton?: boolean;
  /**
   * Left out means disabled: `CodeRow` takes true as the default, so a screen must pass false
   * before the button can be pressed.
   */
  buttonDisabled?: boolean;
  /** The screen's own text, such as the seconds left until a new code can be sent. */
  buttonTitle?: string;
  /** Offers to send the code again. */
  tryagain?: boolean;
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
}

interface Size {
  row: StyleProp<ViewStyle>;
  buttonWidth: number;
  fontSize: number;
  /** The button has a colour of its own, not just its text. */
  filled?: boolean;
}

function CodeRow({ row, buttonWidth, fontSize, filled, ...props }: VerifyCodeProps & Size) {
  const { buttonDisabled = true } = props;
  // The inner arrow keeps the press event from reaching the screen's callback. TypeScript doesn't
  // carry the outer check into it, hence the second `?.`.
  const press = useSinglePress(props.onPress && (() => props.onPress?.()));
  // Only a fallback: a `buttonTitle` wins, and an empty one gives way to this text.
  const again = props.tryagain
    ? 'mobile.module.forgetpsd.tryagain'
    : 'mobile.module.quickexperience.getauthcodenumber';
  // This is the ground and counts only with `filled`, where the text is white in both states.
  // Otherwise `textColor` shows the state.
  const color = buttonDisabled ? vars.$G_button_background_disabled : vars.$G_button_background_normal;
  const textColor = buttonDisabled ? '#BDBDBD' : '#14BE4B';
  return (
    <View style={props.style}>
      <View style={[styles.row, row]}>
        <AppTextInput
          autoComplete="one-time-code"
          keyboardType={props.keyboardType ?? 'default'}
          onChangeText={props.onChangeText}
          onSubmitEditing={props.onSubmitEditing}
          placeholder={props.placeholder ?? ''}
          style={styles.input}
          textContentType="oneTimeCode"
          value={props.value ?? ''}
        />
        {props.showButton && (
          <Touchable
            disabled={buttonDisabled}
            hitSlop={7}
            onPress={press}
            style={[
              styles.button,
              { minWidth: buttonWidth },
              filled && [styles.filled, { backgroundColor: color }],
            ]}
          >
            <AppText numberOfLines={1} style={{ fontSize, color: filled ? vars.$G_color_white : textColor }}>
              {props.buttonTitle || t(again)}
            </AppText>
          </Touchable>
        )}
      </View>
    </View>
  );
}

/** A code that came by SMS or e-mail, and the button that sends one. The screen keeps the code and the time. */
export function VerificationCodeInput(props: VerifyCodeProps) {
  return <CodeRow {...props} buttonWidth={100} fontSize={16} row={styles.wide} />;
}

export function VerifyCodeInputRow({
  containerStyle,
  ...props
}: VerifyCodeProps & { containerStyle?: StyleProp<ViewStyle> }) {
  // `containerStyle` comes last, so it can override the width and margin of `narrow`.
  return <CodeRow {...props} buttonWidth={85} fontSize={14} row={[styles.narrow, containerStyle]} />;
}

/** The login screen's, with a filled button. */
export function SmsCodeInput(props: VerifyCodeProps) {
  return <CodeRow {...props} buttonWidth={104} filled fontSize={14} row={styles.full} />;
}

/**
 * The plain button is 30 high, and its `hitSlop` of 7 above and below makes 44 to the touch.
 * `filled` follows `button` in the style array, so its 34 wins and gives 48.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center' },
  full: { width: '100%', minHeight: 48 },
  wide: { width: '95%' },
  narrow: { width: '89%', marginBottom: 7.5 },
  input: { flex: 1, minWidth: 0, height: 30, fontSize: 16, color: '#333' },
  button: { height: 30, alignItems: 'center', justifyContent: 'center' },
  filled: { height: 34, paddingHorizontal: 12, borderRadius: 17 },
});
