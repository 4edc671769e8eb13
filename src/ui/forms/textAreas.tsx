import { useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { t } from '@/core/i18n';
import { emojiFilter } from '@/core/validation';
import { AppText, DividerLine } from '@/ui/controls/text';
import { showMessage } from '@/ui/overlays/message';
import { vars } from '@/ui/theme';
import { textEnd } from '@/ui/theme/platform';
import { AppTextInput } from './inputs';
import { useOwnersDrawing } from './ownerValue';
import { fieldLabel, Star } from './required';
import { useTextHeight } from './textHeight';
import '@/ui/texts';

/** How a text is counted, and what is left of one that is too long. */
interface Measure {
  count(text: string): number;
  cut(text: string, maxLength: number): string;
}

// The first half of a character that takes two places is no character.
const firstOf = (text: string, length: number) => text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '');

export const everything: Measure = { count: (text) => text.length, cut: firstOf };

const withoutBlanks = (text: string) => text.replace(/\s/g, '');

const visibleOnly: Measure = {
  count: (text) => withoutBlanks(text).length,
  cut: (text, maxLength) => firstOf(withoutBlanks(text), maxLength),
};

interface TextAreaProps {
  title?: string;
  /** Marks the field as required. */
  isMustin?: boolean;
  placeholder?: string;
  maxLength?: number;
  topLine?: boolean;
  bottomLine?: boolean;
  /** Keeps its size instead of growing with the text. */
  fixedHeight?: boolean;
  fixedInputHeight?: number;
  textAreaFixHeight?: number;
  textValue?: string;
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  onChange?: (text: string) => void;
  onChangeText?: (text: string) => void;
  onSubmitEditing?: (text: string) => void;
  onEndEditing?: (text: string) => void;
  onFocus?: () => void;
}

interface AreaProps extends TextAreaProps {
  measure: Measure;
  showCount: boolean;
  firstText: string;
  /** Whether the owner's text replaces the one on show. */
  takes: (textValue: string | undefined) => textValue is string;
}

const { $G_textArea_input_defaultHeight: MIN, $G_textArea_input_maxHeight: MAX } = vars;
const AROUND_INPUT = vars.$G_textArea_defaultHeight - MIN;

function TextArea(props: AreaProps) {
  const { measure, takes, showCount } = props;
  const { title, placeholder = '', maxLength = 200, topLine = true, bottomLine = true } = props;
  const [text, setText] = useState(props.firstText);
  const [isFull, setFull] = useState(false);
  const [grown, setGrown] = useState<number>(MIN);

  const growing = useTextHeight(text, (height) => setGrown(Math.min(MAX, Math.max(MIN, height))));
  const count = measure.count(text);
  useOwnersDrawing(props, ({ textValue }) => {
    if (takes(textValue) && textValue !== text) setText(textValue);
  });

  const onChangeText = (typed: string) => {
    let next = emojiFilter(typed);
    if (measure.count(next) > maxLength) {
      showMessage('error', t('mobile.module.onbusiness.maxlengthprompttext'));
      next = measure.cut(next, maxLength);
    }
    setText(next);
    setFull(measure.count(next) >= maxLength);
    props.onChange?.(next);
    props.onChangeText?.(next);
  };

  const inputHeight = props.fixedHeight ? (props.fixedInputHeight ?? 65) : grown;
  const height = props.fixedHeight ? (props.textAreaFixHeight ?? 130) : AROUND_INPUT + grown;
  const ended =
    (handler?: (text: string) => void): TextInputProps['onSubmitEditing'] =>
    ({ nativeEvent }) =>
      handler?.(nativeEvent.text);

  return (
    <View style={[styles.card, props.containerStyle, { minHeight: height }, bottomLine && styles.bottomLine]}>
      {topLine && <DividerLine style={styles.topLine} />}
      {title ? (
        <AppText allowFontScaling={false} style={styles.title}>
          {title}
          {props.isMustin && <Star />}
        </AppText>
      ) : (
        <View style={styles.noTitle} />
      )}
      <AppTextInput
        accessibilityLabel={fieldLabel(title || placeholder || undefined, props.isMustin)}
        maxLength={10000}
        multiline
        onChangeText={onChangeText}
        onEndEditing={ended(props.onEndEditing) as TextInputProps['onEndEditing']}
        onSubFocus={props.onFocus}
        onSubmitEditing={ended(props.onSubmitEditing)}
        placeholder={placeholder}
        placeholderTextColor={vars.$G_textArea_input_placeholderColor}
        style={[styles.input, { height: inputHeight }, props.style]}
        value={text}
        {...growing}
      />
      {showCount && (
        <AppText allowFontScaling={false} style={[styles.counter, isFull && styles.full]}>
          {`${count} / ${maxLength}`}
        </AppText>
      )}
    </View>
  );
}

/** A titled field for reasons and remarks, with a counter. */
export function TextAreaCard(props: TextAreaProps) {
  return (
    <TextArea
      {...props}
      firstText={props.textValue ?? ''}
      measure={everything}
      showCount
      takes={(value): value is string => value !== undefined}
    />
  );
}

/** Counts only what can be seen. The owner can replace its text, but not empty it. */
export function RemarkTextArea({
  customWidth,
  showCount = false,
  ...props
}: TextAreaProps & { customWidth?: number; showCount?: boolean }) {
  return (
    <TextArea
      {...props}
      containerStyle={[styles.remark, { width: customWidth }, props.containerStyle]}
      firstText={props.textValue ?? ''}
      measure={visibleOnly}
      showCount={showCount}
      takes={(value): value is string => Boolean(value)}
    />
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    marginTop: vars.$G_margin,
    paddingEnd: 15,
    backgroundColor: vars.$G_textArea_backgroundColor,
  },
  topLine: { marginEnd: -15 },
  remark: { marginTop: 0 },
  bottomLine: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: vars.$G_color_line },
  noTitle: { height: 20 },
  title: {
    marginTop: 14,
    marginStart: 18,
    fontSize: vars.$G_textArea_title_fontSize,
    color: vars.$G_textArea_title_color,
  },
  input: {
    marginStart: 18,
    marginTop: 4,
    marginEnd: 0,
    paddingStart: 0,
    fontSize: vars.$G_textArea_input_fontSize,
    lineHeight: 20,
    color: vars.$G_textArea_input_color,
    textAlignVertical: 'top',
  },
  counter: {
    marginTop: 'auto',
    marginBottom: 4,
    textAlign: textEnd,
    fontSize: vars.$G_textArea_prompt_fontSize,
    lineHeight: 20,
    color: vars.$G_textArea_prompt_normalColor,
  },
  full: { color: vars.$G_textArea_prompt_activeColor },
});
