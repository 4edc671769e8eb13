/*
 * Draws three kinds of form row: one that leads to a choice, one to type in and one to switch.
 * Each hands its props on to a shared wrapper that puts the optional divider lines around the
 * content. The input row holds its own text: it is cut at each change, settled as a number or a
 * cut text when editing ends, and replaced when the owner draws the row anew with another text.
 * The switch row also keeps its own state, but takes over the owner's only when that has changed.
 */
import { type ReactNode, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { t } from '@/core/i18n';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { showMessage } from '@/ui/overlays/message';
import { vars } from '@/ui/theme';
import { textEnd } from '@/ui/theme/platform';
import { AppTextInput } from './inputs';
import { useOwnersDrawing } from './ownerValue';
import { fieldLabel, Star } from './required';
import '@/ui/texts';

interface Lines {
  topLine?: boolean;
  topLineStyle?: StyleProp<ViewStyle>;
  bottomLine?: boolean;
  bottomLineStyle?: StyleProp<ViewStyle>;
}

/**
 * The cards pass all their props, and of the rest only the two line styles are read. The defaults
 * hold for undefined too, so a card that says nothing has a line above and none below.
 */
function Lined({ topLine = true, bottomLine = false, children, ...styles }: Lines & { children: ReactNode }) {
  return (
    <>
      {topLine && <DividerLine style={styles.topLineStyle} />}
      {children}
      {bottomLine && <DividerLine style={styles.bottomLineStyle} />}
    </>
  );
}

interface OptionCardProps extends Lines {
  title?: string;
  isRequired?: boolean;
  isMustin?: boolean;
  detailText?: string;
  /**
   * Replaces the default size and colour of the detail instead of being added to them.
   */
  detailTextStyle?: StyleProp<TextStyle>;
  /**
   * Width of the empty space at the row's end; it stays when the arrow is hidden.
   */
  detailMarginRight?: number;
  leftImageName?: string;
  /** The arrow at the end. */
  rightImage?: boolean;
  disabled?: boolean;
  /**
   * Called without the press event, so a handler with optional parameters doesn't get one by
   * mistake.
   */
  onPress?: () => void;
  /**
   * The row's background colour comes after this in the style list and wins over one given here.
   */
  style?: StyleProp<ViewStyle>;
}

/** A row that leads to a choice or another screen. */
export function OptionCard({ rightImage = true, detailMarginRight = 11, ...props }: OptionCardProps) {
  // Either of the two names is enough to mark the row, for the star as well as for the spoken
  // label.
  const isRequired = props.isRequired || props.isMustin;
  return (
    <Touchable
      accessibilityLabel={[fieldLabel(props.title, isRequired), props.detailText].filter(Boolean).join(', ')}
      activeOpacity={1}
      disabled={props.disabled}
      onPress={() => props.onPress?.()}
      style={[styles.row, props.style, { backgroundColor: vars.$G_optionCard_backgroundColor }]}
      underlayColor={vars.$G_color_underlayColor}
    >
      <Lined {...props}>
        <View style={styles.line}>
          {props.leftImageName && <Icon name={props.leftImageName} style={styles.leftIcon} />}
          <AppText allowFontScaling={false} style={[styles.title, styles.optionTitle]}>
            {props.title}
            {isRequired && <Star />}
          </AppText>
          <AppText
            allowFontScaling={false}
            numberOfLines={1}
            style={[styles.detail, props.detailTextStyle ?? styles.detailText]}
          >
            {props.detailText}
          </AppText>
          {rightImage && <Icon name="forward" size={20} />}
          <View style={{ width: detailMarginRight }} />
        </View>
      </Lined>
    </Touchable>
  );
}

/**
 * What `settle` needs to know. `InputCard` takes the same fields as props and passes itself
 * through whole, so a field renamed here changes both.
 */
interface NumberRules {
  maxLength?: number;
  maxNum?: number;
  keepPoint?: number;
  /**
   * Without it `keepPoint` has no effect.
   */
  isFixed?: boolean;
  keyboardType?: TextInputProps['keyboardType'];
}

/** Blanks around the text don't count, but they are cut with it. */
const cutToLength = (text: string, maxLength = 10) =>
  text.trim().length > maxLength ? text.slice(0, maxLength) : text;

/** What an input holds once the user has left it: a number is rounded and bounded, any other text only cut. */
export function settle(text: string, { maxLength, maxNum, keepPoint, isFixed, keyboardType }: NumberRules) {
  // Leaving out `maxLength` means ten here as well, because the default of `cutToLength` applies
  // to undefined.
  const cut = cutToLength(text, maxLength);
  // Reads the number at the start of the whole text, not of the cut one: '12abc' gives 12, while
  // '' and 'abc' give NaN, which the next check turns away.
  const number = Number.parseFloat(text);
  const isNumber = Number.isFinite(number);
  // A string, so that closing zeros survive: with `keepPoint` 2, '7.5' becomes '7.50'. It stays
  // undefined when there is nothing to round or no wish to.
  const rounded = keepPoint !== undefined && isFixed && isNumber ? number.toFixed(keepPoint) : undefined;
  if (maxNum !== undefined) {
    // With a maximum set, a text that is no number, the empty one included, settles on the number
    // 0.
    if (!isNumber) return 0;
    if (rounded === undefined) return cut;
    // The bound is compared after rounding. With `keepPoint` 2 and `maxNum` 24, '24.004' is
    // rounded to '24.00' and stays, while '30' gives the number 24, without decimals.
    return Number(rounded) > maxNum ? maxNum : rounded;
  }
  // Without a maximum only a text with a point, typed on the numeric keyboard, is rounded: '7.456'
  // becomes '7.46' with `keepPoint` 2, but '7' stays '7'. In the other cases the left side is
  // false or undefined, and the cut text is returned.
  return (keyboardType === 'numeric' && text.includes('.') && rounded) || cut;
}

/**
 * The keyboards for which a typed comma is read as a decimal point.
 */
const numberKeys: TextInputProps['keyboardType'][] = ['numeric', 'decimal-pad'];

interface InputCardProps extends Lines, NumberRules {
  title?: string;
  /**
   * Not used in the compact form.
   */
  titleStyle?: StyleProp<TextStyle>;
  /**
   * Not called in the compact form; otherwise it is called even if the row is `disabled`.
   */
  onPressTitle?: () => void;
  isRequired?: boolean;
  /** Both replace the text on show; `value` wins. */
  value?: string;
  textValue?: string;
  placeholder?: string;
  /**
   * Locks the input itself, which `disabled` doesn't do.
   */
  editable?: boolean;
  multiline?: boolean;
  /** A tap on the title doesn't lead into the input. */
  disabled?: boolean;
  unitText?: string;
  unitTextStyle?: StyleProp<TextStyle>;
  /** The compact form: cuts without a message, has no line above. */
  placeholderdef?: boolean;
  autoFocus?: boolean;
  /** The larger letters of other inputs. */
  inputstyle?: boolean;
  textInputMarginRight?: number;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  onChangeText?: (text: string) => void;
  /**
   * Gets a number when the maximum or 0 has replaced the text, else a string.
   */
  onEndEditing?: (value: string | number) => void;
  /**
   * Gets the text as the platform reports it, before commas are read as points and before any cut.
   */
  onSubmitEditing?: (text: string) => void;
  onFocus?: () => void;
}

/** A row with a short text or a number to type. */
export function InputCard(props: InputCardProps) {
  // The default has to be the same as the one in `cutToLength`, since `settle` gets the props
  // without it.
  const { placeholderdef: compact, maxLength = 10, disabled } = props;
  // Only the first drawing uses this; later texts of the owner come in through `useOwnersDrawing`.
  const [text, setText] = useState(props.value ?? props.textValue ?? '');
  const input = useRef<TextInput>(undefined);

  // Runs while the row is drawn, and only if the props are a new object, so a change of the row's
  // own state doesn't bring back the owner's text. An owner that passes a text has to store what
  // `onChangeText` reports, or its next drawing puts the old one back. With neither text given,
  // what was typed stays.
  useOwnersDrawing(props, ({ value, textValue }) => {
    const next = value ?? textValue;
    if (next !== undefined && next !== text) setText(next);
  });

  // Has to see the text before it is cut; afterwards there would be no difference to tell of.
  const tellTooLong = (typed: string) => {
    const isCut = cutToLength(typed, maxLength) !== typed;
    if (isCut && !compact) showMessage('error', t('mobile.module.onbusiness.maxlengthprompttext'));
  };
  // Where decimals have a comma, the phone's number keys offer no point.
  const read = (typed: string) => (numberKeys.includes(props.keyboardType) ? typed.replace(',', '.') : typed);
  // The comma is replaced first, so that the field and the owner get the same text: '7,5' on
  // number keys is shown and reported as '7.5'.
  const change = (given: string) => {
    const typed = read(given);
    tellTooLong(typed);
    const next = cutToLength(typed, maxLength);
    setText(next);
    props.onChangeText?.(next);
  };
  // The settled value goes to `onEndEditing` alone, not to `onChangeText`. An owner that sets the
  // text must store this one too, or its next drawing shows the typed one again.
  const end = (typed: string) => {
    const value = settle(read(typed), props);
    setText(String(value));
    props.onEndEditing?.(value);
  };
  // The two conditions are independent: a disabled row still reports the tap, and a compact one
  // still moves the focus.
  const pressTitle = () => {
    if (!disabled) input.current?.focus();
    if (!compact) props.onPressTitle?.();
  };

  // The platform's limit of 800 lies far above the default of ten, so that a longer text still
  // reaches `change`, which cuts it and can say so. An undefined `topLine` is passed on as it is
  // and becomes true in `Lined`; the compact form passes false.
  return (
    <View style={[styles.row, props.style, { backgroundColor: vars.$G_inputCard_backgroundColor }]}>
      <Lined {...props} topLine={!compact && props.topLine}>
        <View style={[styles.line, styles.inputLine, props.contentStyle]}>
          <AppText
            accessibilityRole="none"
            allowFontScaling={false}
            onPress={pressTitle}
            style={[
              styles.title,
              styles.inputTitle,
              compact && styles.compactTitle,
              !compact && props.titleStyle,
            ]}
          >
            {props.title}
            {props.isRequired && <Star />}
          </AppText>
          <AppTextInput
            accessibilityLabel={fieldLabel(props.title, props.isRequired)}
            allowFontScaling={false}
            autoFocus={compact && props.autoFocus}
            editable={props.editable}
            keyboardType={props.keyboardType}
            maxLength={800}
            multiline={props.multiline}
            onChangeText={change}
            onEndEditing={({ nativeEvent }) => end(nativeEvent.text)}
            onSubFocus={props.onFocus}
            onSubmitEditing={({ nativeEvent }) => props.onSubmitEditing?.(nativeEvent.text)}
            placeholder={props.placeholder ?? ''}
            refs={(platformInput) => {
              // Kept for `pressTitle`, which moves the focus here.
              input.current = platformInput;
            }}
            returnKeyType="done"
            {...(compact
              ? { selectionColor: vars.$G_color_mainColorLight }
              : { placeholderTextColor: vars.$G_inputCard_input_placeholderColor })}
            style={[
              styles.input,
              props.inputstyle && styles.largeInput,
              { marginEnd: props.textInputMarginRight ?? 0 },
            ]}
            value={text}
          />
          {props.unitText && (
            <AppText allowFontScaling={false} style={[styles.unit, props.unitTextStyle]}>
              {props.unitText}
            </AppText>
          )}
        </View>
      </Lined>
    </View>
  );
}

interface SwitchCardProps extends Lines {
  title?: string;
  switchState?: boolean;
  /**
   * False hides only the drawn switch; the row can still be pressed.
   */
  showImage?: boolean;
  /** The owner keeps the state: a tap is only reported. */
  flag?: boolean;
  /** Gets the new state, or nothing with `flag`. */
  onPress?: (isOn?: boolean) => void;
  /**
   * Stands below the row, outside the part that reacts to a tap.
   */
  detailText?: string;
  disabled?: boolean;
}

/** A row that is on or off. */
export function SwitchCard({ showImage = true, ...props }: SwitchCardProps) {
  // What is drawn. It may run ahead of the owner's state after a tap.
  const [isOn, setOn] = useState(props.switchState ?? false);
  const [given, setGiven] = useState(props.switchState);
  // Compares with the owner's last value, not with `isOn`. If the owner passes true and a tap
  // turns the switch off, another drawing with true leaves it off; only a changed value is taken
  // over. `setGiven` has to go with it, since the condition would otherwise stay true and the
  // drawing would repeat without end.
  if (props.switchState !== given) {
    setGiven(props.switchState);
    setOn(props.switchState ?? false);
  }

  const press = () => {
    // Nothing changes here until the owner passes another `switchState`.
    if (props.flag) return props.onPress?.();
    setOn(!isOn);
    // `isOn` is still the value of this drawing, so the owner hears the same state that was just
    // set.
    props.onPress?.(!isOn);
  };
  return (
    <>
      <Touchable
        accessibilityLabel={props.title}
        accessibilityRole="switch"
        aria-checked={isOn}
        activeOpacity={1}
        disabled={props.disabled}
        onPress={press}
        style={[styles.row, styles.switchRow]}
        underlayColor={vars.$G_color_underlayColor}
      >
        <Lined {...props}>
          <View style={[styles.line, styles.inputLine]}>
            <AppText allowFontScaling={false} numberOfLines={1} style={styles.switchTitle}>
              {props.title}
            </AppText>
            {showImage && (
              <View style={props.disabled && styles.off}>
                <SwitchImage isOn={isOn} />
              </View>
            )}
          </View>
        </Lined>
      </Touchable>
      {props.detailText && (
        <AppText allowFontScaling={false} style={styles.note}>
          {props.detailText}
        </AppText>
      )}
    </>
  );
}

/**
 * Only draws and holds no state. The track is 50 wide with a padding of 2, which leaves 46 for a
 * knob of 26, so the knob moves by 20 between its two ends.
 */
export function SwitchImage({ isOn }: { isOn: boolean }) {
  return (
    <View style={[styles.track, isOn && styles.trackOn]}>
      <View style={[styles.knob, isOn && styles.knobOn]} />
    </View>
  );
}

/**
 * A long title gives way and wraps, while the detail keeps a width of at least 60 and the input
 * one of 80, so that neither is squeezed to nothing.
 */
const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', minHeight: 48 },
  line: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', paddingStart: 18 },
  title: { flexShrink: 1, minWidth: 0, marginEnd: 14, paddingVertical: 10 },
  inputLine: { paddingEnd: 12 },

  leftIcon: { marginEnd: 15 },
  optionTitle: {
    fontSize: vars.$G_optionCard_title_fontSize,
    color: vars.$G_optionCard_title_color,
  },
  detail: { flex: 1, minWidth: 60, textAlign: textEnd },
  detailText: {
    fontSize: vars.$G_optionCard_detailText_fontSize,
    color: vars.$G_optionCard_detailText_color,
  },

  inputTitle: {
    fontSize: vars.$G_inputCard_title_fontSize,
    color: vars.$G_inputCard_title_color,
  },
  compactTitle: { marginStart: -6 },
  input: {
    flex: 1,
    minWidth: 80,
    textAlign: textEnd,
    fontSize: vars.$G_inputCard_input_fontSize,
    color: '#333333',
  },
  largeInput: { fontSize: vars.$G_input_fontSize },
  unit: { marginStart: 2, fontSize: vars.$G_inputCard_input_fontSize, color: vars.$G_inputCard_input_color },

  switchRow: { backgroundColor: vars.$G_switchCard_backgroundColor },
  switchTitle: {
    flex: 1,
    marginEnd: 11,
    fontSize: vars.$G_switchCard_title_fontSize,
    color: vars.$G_switchCard_title_color,
  },
  off: { opacity: 0.4 },
  track: { width: 50, height: 30, padding: 2, borderRadius: 15, backgroundColor: '#DDE1E6' },
  trackOn: { backgroundColor: vars.$G_color_mainColorLight },
  knob: {
    width: 26,
    height: 26,
    borderRadius: 13,
    backgroundColor: '#fff',
    shadowColor: '#000',
    shadowOpacity: 0.15,
    shadowRadius: 3,
    shadowOffset: { width: 0, height: 1 },
    elevation: 2,
  },
  knobOn: { alignSelf: 'flex-end' },
  note: {
    marginTop: 5,
    marginBottom: 10,
    marginStart: 18,
    marginEnd: 19,
    fontSize: vars.$G_switchCard_detail_fontSize,
    color: vars.$G_switchCard_detail_color,
  },
});
