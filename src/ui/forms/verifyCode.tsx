import { use } from 'react';
import type { StyleProp, TextInputProps, ViewStyle } from 'react-native';
import { StyleSheet, TextInput, View } from 'react-native';
import { toLatinDigits } from '@/core/digits';
import { t } from '@/core/i18n';
import { withoutBlanks } from '@/core/validation';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { textSize, vars } from '@/ui/theme';
import { leftToRight } from '@/ui/theme/direction';
import { AppTextInput, OnField } from './inputs';
import '@/ui/texts';

export interface VerifyCodeProps {
  value?: string;
  placeholder?: string;
  keyboardType?: TextInputProps['keyboardType'];
  onChangeText?: (text: string) => void;
  onSubmitEditing?: () => void;
  showButton?: boolean;
  buttonDisabled?: boolean;
  /** The screen's own text, such as the seconds left until a new code can be sent. */
  buttonTitle?: string;
  /** Offers to send the code again. */
  tryagain?: boolean;
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
}

interface ButtonSize {
  buttonWidth?: number;
  fontSize?: number;
  /** The button has a colour of its own, not just its text. */
  filled?: boolean;
}

/** Sends a code, and tells how long the next one has to wait. */
export function SendCodeButton({
  buttonWidth,
  fontSize = 14,
  filled,
  buttonDisabled = true,
  ...props
}: VerifyCodeProps & ButtonSize) {
  const press = useSinglePress(props.onPress && (() => props.onPress?.()));
  const again = props.tryagain
    ? 'mobile.module.forgetpsd.tryagain'
    : 'mobile.module.quickexperience.getauthcodenumber';
  const color = buttonDisabled ? vars.$G_button_background_disabled : vars.$G_button_background_normal;
  const textColor = buttonDisabled ? vars.$quiet_text_color : vars.$link_text_color;
  return (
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
      <AppText
        numberOfLines={1}
        style={{ fontSize, color: filled && !buttonDisabled ? vars.$G_color_white : textColor }}
      >
        {props.buttonTitle || t(again)}
      </AppText>
    </Touchable>
  );
}

function CodeRow({ row, ...props }: VerifyCodeProps & ButtonSize & { row: StyleProp<ViewStyle> }) {
  return (
    <View style={props.style}>
      <View style={[styles.row, row]}>
        <AppTextInput
          autoComplete="one-time-code"
          keyboardType={props.keyboardType ?? 'default'}
          onChangeText={props.onChangeText}
          onSubmitEditing={props.onSubmitEditing}
          placeholder={props.placeholder ?? ''}
          style={[styles.input, use(OnField) && styles.tall]}
          textContentType="oneTimeCode"
          value={props.value ?? ''}
        />
        {props.showButton && <SendCodeButton {...props} />}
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
  return <CodeRow {...props} buttonWidth={85} fontSize={14} row={[styles.narrow, containerStyle]} />;
}

/** The login screen's, with a filled button. */
export function SmsCodeInput(props: VerifyCodeProps) {
  return <CodeRow {...props} buttonWidth={104} filled fontSize={14} row={styles.full} />;
}

interface CodeBoxProps
  extends Pick<VerifyCodeProps, 'value' | 'placeholder' | 'onChangeText' | 'onSubmitEditing'> {
  verifyCodeLength?: number;
  autoFocus?: boolean;
}

/** A box for each digit of the code. */
export function CodeBoxInput({ value = '', verifyCodeLength = 6, ...props }: CodeBoxProps) {
  const next = Math.min(value.length, verifyCodeLength - 1);
  return (
    <View {...leftToRight(styles.boxes)}>
      {Array.from({ length: verifyCodeLength }, (_, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the boxes keep their places
        <View aria-hidden key={at} style={[styles.box, at === next && styles.nextBox]}>
          <AppText allowFontScaling={false} style={styles.digit}>
            {value[at]}
          </AppText>
        </View>
      ))}
      <TextInput
        accessibilityLabel={props.placeholder}
        autoComplete="one-time-code"
        autoFocus={props.autoFocus}
        caretHidden
        keyboardType="number-pad"
        // A limit of the field's own would count the blanks of a pasted code.
        onChangeText={(text) =>
          props.onChangeText?.(toLatinDigits(withoutBlanks(text)).slice(0, verifyCodeLength))
        }
        onSubmitEditing={props.onSubmitEditing}
        style={styles.overBoxes}
        textContentType="oneTimeCode"
        underlineColorAndroid="transparent"
        value={value}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center' },
  full: { width: '100%', minHeight: 48 },
  wide: { width: '95%' },
  narrow: { width: '89%', marginBottom: 7.5 },
  input: { flex: 1, minWidth: 0, height: 30, fontSize: textSize.large, color: '#333' },
  // A tap anywhere in the field leads into it.
  tall: { height: 48, marginEnd: 8 },
  button: { height: 30, alignItems: 'center', justifyContent: 'center' },
  filled: { height: 34, paddingHorizontal: 12, borderRadius: 17 },
  // Numbers read from left to right everywhere.
  boxes: { height: 50, flexDirection: 'row', justifyContent: 'space-between' },
  box: {
    width: 40,
    borderWidth: 1,
    borderColor: 'rgba(128,128,128,0.4)',
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  nextBox: { borderWidth: 2, borderColor: vars.$main_color },
  digit: { fontSize: 24, lineHeight: 32 },
  // It takes the taps and the keys; what it holds is drawn in the boxes.
  overBoxes: { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, padding: 0, color: 'transparent' },
});
