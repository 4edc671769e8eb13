/*
 * Draws a field for longer texts that grows with its content, and offers it in two forms that
 * differ in how they count and whether they show the count. A typed text loses its emoji unless
 * they are wanted, passes through the length limit, and then goes to the area's own state and to
 * the owner. What the field shows comes back from that limit and may be longer than what the owner
 * has while the field is in use. The same shown text drives the counter and the height.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { emojiFilter } from '@/core/validation';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import { textEnd } from '@/ui/theme/platform';
import { AppTextInput } from './inputs';
import { fieldLabel, Star } from './required';
import { ROW_INSET, rowStyles } from './rowStyles';
import { useSkin } from './skin';
import { useTextHeight } from './textHeight';
import { everything, type Measure, useTextLimit, visibleOnly } from './textLimit';

interface TextAreaProps {
  title?: string;
  isRequired?: boolean;
  /** The same as `isRequired`. */
  isMustin?: boolean;
  placeholder?: string;
  maxLength?: number;
  /** Most back ends can't store them. */
  keepsEmoji?: boolean;
  topLine?: boolean;
  bottomLine?: boolean;
  /** Keeps its size instead of growing with the text. */
  fixedHeight?: boolean;
  /**
   * Height of the input, 65 if left out; read only with `fixedHeight`.
   */
  fixedInputHeight?: number;
  /**
   * Least height of the whole card, 130 if left out; read only with `fixedHeight`.
   */
  textAreaFixHeight?: number;
  /** Without it the area keeps its own text. */
  textValue?: string;
  /**
   * Goes to the input, while `containerStyle` goes to the card around it.
   */
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  onChangeText?: (text: string) => void;
  onSubmitEditing?: (text: string) => void;
  /**
   * Gets the text held at the last drawing, not the one in the platform's event.
   */
  onEndEditing?: (text: string) => void;
  onFocus?: () => void;
}

interface AreaProps extends TextAreaProps {
  /**
   * Used for the limit and the counter alike, so that the two can't disagree about a text's
   * length.
   */
  measure: Measure;
  showCount: boolean;
}

const { $G_textArea_input_defaultHeight: MIN, $G_textArea_input_maxHeight: MAX } = vars;
/**
 * What the card needs besides its input. Added to the input's height, it gives the default height
 * of the card as long as the input has its smallest size.
 */
const AROUND_INPUT = vars.$G_textArea_defaultHeight - MIN;

function TextArea(props: AreaProps) {
  const { measure, showCount } = props;
  const { title, placeholder = '', maxLength = 200, topLine = true, bottomLine = false } = props;
  // `isMustin` counts only if `isRequired` is left out; an explicit false wins over it.
  const isRequired = props.isRequired ?? props.isMustin;
  const row = rowStyles[useSkin()];
  const [ownText, setOwnText] = useState('');
  // An empty `textValue` still counts as the owner's text; only undefined falls back to the area's
  // own.
  const text = props.textValue ?? ownText;
  const [grown, setGrown] = useState<number>(MIN);

  const limit = useTextLimit(text, { maxLength, measure });
  // The inner bound lifts a small height to `MIN` and the outer one stops at `MAX`, so one line
  // doesn't shrink the field and a long text doesn't fill the screen.
  const growing = useTextHeight(limit.shown, (height) => setGrown(Math.min(MAX, Math.max(MIN, height))));
  // Counts what is shown and not what the owner holds, so it can pass the limit: 'Shanghai' with a
  // limit of five reads '8 / 5' during typing.
  const count = measure.count(limit.shown);

  const onChangeText = (typed: string) => {
    // Emoji go first, so that those which are dropped don't use up any of the length.
    const next = limit.keep(props.keepsEmoji ? typed : emojiFilter(typed));
    // Stored even if the owner passes `textValue`, which then hides it.
    setOwnText(next);
    props.onChangeText?.(next);
  };

  const inputHeight = props.fixedHeight ? (props.fixedInputHeight ?? 65) : grown;
  const height = props.fixedHeight ? (props.textAreaFixHeight ?? 130) : AROUND_INPUT + grown;

  // The height is a minimum, so a title of several lines can still stretch the card. The
  // platform's limit of 10000 only stops huge texts; `maxLength` is left to `limit`, which has to
  // see what goes beyond it. Without a title the placeholder names the field for a screen reader.
  return (
    <View style={[styles.card, props.containerStyle, { minHeight: height }, bottomLine && styles.bottomLine]}>
      {topLine && <View style={row.line} />}
      {title ? (
        <AppText style={[row.title, styles.title]}>
          {title}
          {isRequired && <Star />}
        </AppText>
      ) : (
        <View style={styles.noTitle} />
      )}
      <AppTextInput
        accessibilityLabel={fieldLabel(title || placeholder || undefined, isRequired)}
        maxLength={10000}
        multiline
        onChangeText={onChangeText}
        onEndEditing={() => props.onEndEditing?.(text)}
        onSubBlur={limit.leave}
        onSubFocus={() => {
          // Passed as `onSubFocus`, because `onFocus` would replace the input's own handling of
          // its focus.
          limit.focus();
          props.onFocus?.();
        }}
        onSubmitEditing={() => props.onSubmitEditing?.(text)}
        placeholder={placeholder}
        placeholderTextColor={vars.$G_textArea_input_placeholderColor}
        style={[styles.input, { height: inputHeight }, props.style]}
        value={limit.shown}
        {...growing}
      />
      {showCount && (
        <AppText allowFontScaling={false} style={[styles.counter, count >= maxLength && styles.full]}>
          {`${count} / ${maxLength}`}
        </AppText>
      )}
    </View>
  );
}

/** A titled field for reasons and remarks, with a counter. */
export function TextAreaCard(props: TextAreaProps) {
  // `measure` and `showCount` stand after the spread props, so a caller can't replace them.
  return <TextArea {...props} measure={everything} showCount />;
}

/** Counts only what can be seen. */
export function RemarkTextArea({
  customWidth,
  showCount = false,
  ...props
}: TextAreaProps & { customWidth?: number; showCount?: boolean }) {
  // `containerStyle` comes second and can override the width; without `customWidth` the card
  // stretches as usual.
  return (
    <TextArea
      {...props}
      containerStyle={[{ width: customWidth }, props.containerStyle]}
      measure={visibleOnly}
      showCount={showCount}
    />
  );
}

/**
 * The automatic margin above the counter pushes it to the bottom of a card taller than its
 * content. `full` applies from exactly the limit on, not only beyond it. `textAlignVertical` keeps
 * the first line at the top on Android.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', backgroundColor: vars.$G_textArea_backgroundColor },
  bottomLine: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: vars.$G_color_line },
  noTitle: { height: 20 },
  title: { paddingTop: 14, paddingBottom: 0, marginHorizontal: ROW_INSET },
  input: {
    marginTop: 6,
    marginStart: ROW_INSET,
    marginEnd: ROW_INSET,
    paddingStart: 0,
    fontSize: textSize.body,
    lineHeight: 20,
    color: vars.$G_textArea_input_color,
    textAlignVertical: 'top',
  },
  counter: {
    marginTop: 'auto',
    marginBottom: 6,
    marginEnd: ROW_INSET,
    textAlign: textEnd,
    fontSize: vars.$G_textArea_prompt_fontSize,
    lineHeight: 20,
    color: vars.$G_textArea_prompt_normalColor,
  },
  full: { color: vars.$G_textArea_prompt_activeColor },
});
