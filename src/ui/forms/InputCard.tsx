/*
 * Draws a form row for typing a text or a number, with an optional chip before the input and a
 * unit after it. Typed text passes the emoji filter, if asked for, and the length limit, then goes
 * to the row's own state and to `onChangeText`. What the input shows comes from the limit, not
 * straight from the text. When editing ends, `settleNumber` gets the text, and a changed result
 * takes the same way to the owner before `onEndEditing` is called.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, type TextInputProps, View } from 'react-native';
import { t } from '@/core/i18n';
import { emojiFilter } from '@/core/validation';
import { isRTL } from '@/host/app';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { showMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import { leftToRight } from '@/ui/theme/direction';
import { noteCorrection } from './correction';
import { AppTextInput, takesNumber } from './inputs';
import { RowFrame, type RowProps, RowTitle } from './RowFrame';
import { fieldLabel } from './required';
import { rowStyles } from './rowStyles';
import { type NumberRules, settleNumber } from './settleNumber';
import { useSkin } from './skin';
import { useTextHeight } from './textHeight';
import { trimmed, useTextLimit } from './textLimit';
import '@/ui/texts';

export interface InputCardProps extends RowProps, NumberRules {
  /** Without it the row keeps its own text. */
  value?: string;
  placeholder?: string;
  keyboardType?: TextInputProps['keyboardType'];
  /**
   * When false, the usual prompt is left out and the end of editing is ignored.
   */
  editable?: boolean;
  /** Grows with its text, under the title in both skins. */
  multiline?: boolean;
  autoFocus?: boolean;
  /** For a back end that can't store them. */
  dropsEmoji?: boolean;
  /** Cuts at `maxLength` without a message. */
  isSilent?: boolean;
  unitText?: string;
  /** A chip in front of the input, such as a calling code. */
  tag?: { text: string; label: string; onPress(): void };
  /** Told of every change, also of a number that was rounded when the row was left. */
  onChangeText?: (text: string) => void;
  onEndEditing?: (text: string) => void;
  /**
   * Gets the current text without settling it first.
   */
  onSubmitEditing?: (text: string) => void;
  onFocus?: () => void;
}

/**
 * The least height, and the one used until a longer text is measured. One line of a multiline row
 * takes just as much: 22 for the line and 8 of padding above and below.
 */
const INPUT_HEIGHT = 38;

/** A row with a text or a number to type. */
export function InputCard(props: InputCardProps) {
  const { title, isRequired, multiline, tag, editable = true } = props;
  const formSkin = useSkin();
  // A multiline row is laid out as `newer` even in an older form; only the style of its value
  // still follows `formSkin`.
  const skin = multiline ? 'newer' : formSkin;
  const row = rowStyles[skin];
  // A multiline row counts as `newer` here, so it gets 200 in either form, while a single line in
  // an older form gets 10.
  const { maxLength = skin === 'newer' ? 200 : 10 } = props;
  const [ownText, setOwnText] = useState('');
  // An empty string from the owner counts as a value; only a missing one falls back to the row's
  // own text.
  const text = props.value ?? ownText;
  const [height, setHeight] = useState(INPUT_HEIGHT);
  const input = useRef<TextInput>(undefined);
  // Any `keepPoint` brings up the number pad, even 0, unless the caller names a keyboard. The
  // choice also decides whether the limit cuts at once.
  const keyboardType = props.keyboardType ?? (props.keepPoint === undefined ? 'default' : 'decimal-pad');
  const limit = useTextLimit(text, {
    maxLength,
    measure: trimmed,
    isSilent: props.isSilent,
    cutsAtOnce: takesNumber({ keyboardType }),
  });
  // Called for single lines too, since hooks must run on each render; they pass an empty text and
  // ignore the height.
  const growing = useTextHeight(multiline ? limit.shown : '', (needed) => multiline && setHeight(needed));

  const take = (next: string) => {
    setOwnText(next);
    props.onChangeText?.(next);
  };
  // The filter runs first, so emoji it takes out use up none of the allowed length.
  const type = (typed: string) => take(limit.keep(props.dropsEmoji ? emojiFilter(typed) : typed));
  const end = () => {
    if (!editable) return;
    // `maxLength` follows the spread, so the default chosen above applies where the caller gave
    // none.
    const { settled, problem, correction } = settleNumber(text, { ...props, maxLength });
    if (problem) showMessage('error', problem);
    // Only a real change is reported, and before `onEndEditing`, so the owner has heard of the new
    // text by then.
    if (settled !== text) take(settled);
    if (correction) noteCorrection(correction);
    props.onEndEditing?.(settled);
  };

  return (
    <RowFrame {...props}>
      <View style={row.row}>
        <RowTitle isRequired={isRequired} onPress={() => input.current?.focus()} title={title} />
        {/* A country code stands to the left of its number in every language. */}
        <View {...(tag?.text.startsWith('+') ? leftToRight(row.content) : { style: row.content })}>
          {tag && (
            <Touchable accessibilityLabel={tag.label} hitSlop={8} onPress={tag.onPress} style={styles.tag}>
              <AppText style={styles.tagText}>{tag.text}</AppText>
              <Icon color={vars.$link_text_color} name="ic_arrow_down" size={14} />
            </Touchable>
          )}
          <AppTextInput
            accessibilityLabel={fieldLabel(title, isRequired)}
            autoFocus={props.autoFocus}
            clearButtonMode="never"
            editable={editable}
            keyboardType={keyboardType}
            multiline={multiline}
            onChangeText={type}
            onContentSizeChange={multiline ? growing.onContentSizeChange : undefined}
            onEndEditing={end}
            onScroll={growing.onScroll}
            onSubBlur={limit.leave}
            onSubFocus={() => {
              limit.focus();
              props.onFocus?.();
            }}
            onSubmitEditing={() => props.onSubmitEditing?.(text)}
            placeholder={props.placeholder ?? (editable ? t('mobile.module.common.pleaseenter') : '')}
            placeholderTextColor={vars.$G_inputCard_input_placeholderColor}
            refs={(platformInput) => {
              // The row keeps the input so that a press on the title can focus it; a multiline row
              // also hands it to the height measuring.
              input.current = platformInput;
              if (multiline) growing.refs?.(platformInput);
            }}
            returnKeyType={multiline ? undefined : 'done'}
            style={[
              styles.input,
              multiline && styles.lines,
              rowStyles[formSkin].value,
              multiline && styles.fromStart,
              !limit.shown && styles.empty,
              !editable && row.locked,
              { height: Math.max(INPUT_HEIGHT, height) },
            ]}
            value={limit.shown}
          />
          {props.unitText ? <AppText style={styles.unit}>{props.unitText}</AppText> : null}
        </View>
      </View>
      {limit.isFocused && skin === 'newer' && <View style={[row.line, styles.focus]} />}
    </RowFrame>
  );
}

/**
 * `fromStart` is applied after the skin's value style, so its alignment wins. The direction is
 * read once, when this module loads.
 */
const styles = StyleSheet.create({
  input: { marginEnd: 0, paddingStart: 0, borderBottomWidth: 0 },
  lines: { paddingVertical: 8, lineHeight: 22, textAlignVertical: 'top' },
  fromStart: { textAlign: isRTL() ? 'right' : 'left' },
  empty: { fontWeight: 'normal' },
  unit: { fontSize: textSize.body, color: vars.$quiet_text_color },
  tag: {
    marginEnd: 6,
    paddingVertical: 4,
    paddingStart: 10,
    paddingEnd: 6,
    borderRadius: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    backgroundColor: vars.$page_tint_color,
  },
  tagText: {
    fontSize: textSize.body,
    fontWeight: '500',
    color: vars.$link_text_color,
    writingDirection: 'ltr',
  },
  focus: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    height: 1.5,
    backgroundColor: vars.$G_color_mainColorLight,
  },
});
