/*
 * Provides the app's buttons, most of them thin variants of one inner `Button`, while the primary
 * and the round one draw their own `Touchable`. Each press handler passes through `useSinglePress`
 * on its way. Colours are picked in `tenantColors`, from the caller's to the tenant's to the
 * theme's, except in those variants that keep to the theme. What a caller's style can change
 * depends on its place in the style list, which differs between the variants.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { t } from '@/core/i18n';
import { useInsets } from './insets';
import { AppText } from './text';
import { tenantColor, vars } from './theme';
import { Touchable, type TouchableProps, useSinglePress } from './touchable';
import './texts';

type OnPress = TouchableProps['onPress'];

interface BaseProps {
  title: string;
  onPress?: OnPress;
  disabled?: boolean;
  color: string;
  pressedColor: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * The background stands after `style`, so a background colour in `style` has no effect: it must
 * come in as `color`. With the text it is the other way round, and `textStyle` wins over the
 * shared title style.
 */
function Button({ title, onPress, disabled = false, color, pressedColor, style, textStyle }: BaseProps) {
  const press = useSinglePress(onPress);
  return (
    <Touchable
      accessibilityLabel={title}
      activeOpacity={1}
      disabled={disabled}
      onPress={press}
      style={[styles.button, style, { backgroundColor: color }]}
      underlayColor={pressedColor}
    >
      <AppText allowFontScaling={false} style={[styles.title, textStyle]}>
        {title}
      </AppText>
    </Touchable>
  );
}

/** The tenant's colours where it has any. A disabled button always looks disabled, whatever it was before. */
function tenantColors(disabled: boolean | undefined, own: { normal?: string; pressed?: string } = {}) {
  // `||` and not `??`, so that an empty string counts as no colour and the next source is asked.
  // If `own.normal` is "" and the tenant's `btnBg` is "#123456", the result is "#123456".
  const normal = own.normal || tenantColor('btnBg') || vars.$G_button_background_normal;
  // `own.normal` is left out while the button is disabled: a caller's background colour shows only
  // when it can be pressed. There is no such exception for `own.pressed`.
  return {
    color: disabled ? tenantColor('btnBgUnClick') || vars.$G_button_background_disabled : normal,
    pressedColor: own.pressed || tenantColor('btnBgClick') || vars.$G_button_background_active,
  };
}

interface SubmitProps {
  title?: string;
  onPressBtn?: OnPress;
  disabled?: boolean;
  /**
   * Can change margins, size and corners, but not the background, which `Button` sets last.
   */
  customStyle?: StyleProp<ViewStyle>;
}

/**
 * An empty title gets the translated text too, not just a missing one.
 */
const submitTitle = (title?: string) => title || t('mobile.module.common.submit');

/** The usual button at the end of a form. */
export function SubmitButton(props: SubmitProps & { backgroundColor?: string; activeBg?: string }) {
  return (
    <Button
      {...tenantColors(props.disabled, { normal: props.backgroundColor, pressed: props.activeBg })}
      disabled={props.disabled}
      onPress={props.onPressBtn}
      style={[styles.wide, props.customStyle]}
      title={submitTitle(props.title)}
    />
  );
}

/**
 * `customStyle` is left out because the style is built from these three numbers alone.
 */
interface ThemeSubmitProps extends Omit<SubmitProps, 'customStyle'> {
  marginTop?: number;
  margin?: number;
  borderRadius?: number;
}

/** In the theme's colours, whatever the tenant's are. */
export function ThemeSubmitButton({
  marginTop = 40,
  margin = 18,
  borderRadius = 4,
  ...props
}: ThemeSubmitProps) {
  // The theme's active and normal colours trade places here compared with `tenantColors`: the
  // active one shows at rest, the normal one during a press. `margin` applies to the sides only,
  // and the space below stays at 18.
  return (
    <Button
      color={props.disabled ? vars.$G_button_background_disabled : vars.$G_button_background_active}
      disabled={props.disabled}
      onPress={props.onPressBtn}
      pressedColor={vars.$G_button_background_normal}
      style={{ alignSelf: 'stretch', marginHorizontal: margin, marginTop, marginBottom: 18, borderRadius }}
      title={submitTitle(props.title)}
    />
  );
}

interface PrimaryProps {
  text: string;
  onPress?: OnPress;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Has no disabled state and asks for no tenant colours. Its background is part of
 * `styles.primary`, which comes before `containerStyle`, so here the caller may replace it.
 */
export function PrimaryButton({ text, onPress, textStyle, containerStyle }: PrimaryProps) {
  return (
    <Touchable
      accessibilityLabel={text}
      onPress={useSinglePress(onPress)}
      style={[styles.primary, containerStyle]}
    >
      <AppText style={[styles.primaryText, textStyle]}>{text}</AppText>
    </Touchable>
  );
}

interface BottomSubmitProps extends SubmitProps {
  /** Disabled from the start, it keeps the theme's grey even where the tenant has its own. */
  flag?: boolean;
  /** In place of the tenant's own colour; a tenant without one keeps the theme's. */
  currentBackgroundColor?: string;
}

/** A bar under the page that holds its one submit button. */
export function BottomSubmitBar({ flag, currentBackgroundColor, ...props }: BottomSubmitProps) {
  // The inset is added to the bar's own padding: with an inset of 34 the bar ends 44 below its
  // button, and with none 10.
  const { bottom } = useInsets();
  // Without a tenant colour `&&` yields an empty value, and `tenantColors` goes on to the theme's.
  // With one, `currentBackgroundColor` takes its place, and if that is missing the tenant's own
  // colour is found after all.
  const colors = tenantColors(props.disabled, { normal: tenantColor('btnBg') && currentBackgroundColor });
  // Has to follow the call above, which has already preferred the tenant's disabled colour. `flag`
  // changes nothing while the button is enabled.
  if (flag && props.disabled) colors.color = vars.$G_button_background_disabled;
  return (
    <View style={[styles.bar, { paddingBottom: 10 + bottom }]}>
      <Button
        {...colors}
        disabled={props.disabled}
        onPress={props.onPressBtn}
        style={[styles.inBar, props.customStyle]}
        title={submitTitle(props.title)}
      />
    </View>
  );
}

/** Takes its width, margins and corners from `customStyle`. */
export function CompactSubmitButton(props: SubmitProps) {
  // Passes no margins or corners of its own, so without `customStyle` it has just the padding and
  // minimum height of `styles.button`.
  return (
    <Button
      {...tenantColors(props.disabled)}
      disabled={props.disabled}
      onPress={props.onPressBtn}
      style={props.customStyle}
      textStyle={styles.compactTitle}
      title={submitTitle(props.title)}
    />
  );
}

/**
 * Differs from `SubmitButton` in its title, which has a normal weight and another default text,
 * and in taking no colours from the caller. The default is why it goes past `submitTitle`.
 */
export function ThemedSubmitButton(props: SubmitProps) {
  return (
    <Button
      {...tenantColors(props.disabled)}
      disabled={props.disabled}
      onPress={props.onPressBtn}
      style={[styles.wide, props.customStyle]}
      textStyle={styles.regularTitle}
      title={props.title || t('mobile.module.changeshift.provide')}
    />
  );
}

interface RoundSubmitProps extends Omit<SubmitProps, 'customStyle'> {
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The button of the newer screens. `buttonStyle` may replace anything, its colour included. */
export function RoundSubmitButton({
  title,
  onPressBtn,
  disabled = false,
  buttonStyle,
  textStyle,
}: RoundSubmitProps) {
  // Drawn without `Button`, which would lay its colour over `buttonStyle`. When disabled it keeps
  // its colour and fades to an opacity of 0.4 instead. As `buttonStyle` comes after that, an
  // opacity given there cancels the fading.
  const press = useSinglePress(onPressBtn);
  return (
    <Touchable
      accessibilityLabel={submitTitle(title)}
      activeOpacity={0.8}
      disabled={disabled}
      onPress={press}
      style={[styles.button, styles.round, disabled && styles.faded, buttonStyle]}
    >
      <AppText allowFontScaling={false} numberOfLines={1} style={[styles.title, textStyle]}>
        {submitTitle(title)}
      </AppText>
    </Touchable>
  );
}

/**
 * `button` sets neither corners nor margins nor a colour. Those come from `wide`, `round` or
 * `inBar`, or from the caller, so a new variant has to bring its own.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { fontSize: 18, fontWeight: 'bold', color: vars.$main_button_text_color, textAlign: 'center' },
  regularTitle: { fontWeight: 'normal' },
  compactTitle: { fontSize: 17 },
  wide: { alignSelf: 'stretch', margin: 18, borderRadius: 4 },
  round: { alignSelf: 'stretch', marginHorizontal: 18, borderRadius: 22, backgroundColor: vars.$main_color },
  faded: { opacity: 0.4 },
  primary: {
    height: 44,
    paddingHorizontal: 20,
    borderRadius: 4,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$G_color_mainColorLight,
  },
  primaryText: { fontSize: 17, color: vars.$G_color_white },
  bar: {
    alignSelf: 'stretch',
    paddingTop: 10,
    paddingHorizontal: 20,
    backgroundColor: vars.$G_color_white,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#eeeeee',
  },
  inBar: { borderRadius: 4 },
});
