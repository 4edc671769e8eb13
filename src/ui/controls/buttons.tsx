/*
 * Draws the app's buttons, all of them around `Touchable`, with press handlers that go through
 * `useSinglePress`. The filled submit buttons hand their colours to the private `Button`, which
 * settles background, title colour and disabled look. Those colours come from `tenantColors`,
 * where a caller's own colour goes before the tenant's and the tenant's before the theme's, or
 * straight from the theme. The remaining buttons style a `Touchable` themselves and take their
 * background, if they have one, from the styles at the end.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { t } from '@/core/i18n';
import { useInsets } from '@/ui/layout/insets';
import { tenantColor, vars } from '@/ui/theme';
import { textOn } from '@/ui/theme/contrast';
import { AppText } from './text';
import { Touchable, type TouchableProps, useSinglePress } from './touchable';
import '@/ui/texts';

/**
 * Taken from `Touchable`, so a handler given here fits it without a signature of its own.
 */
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
 * The background comes last in the style list, so a `backgroundColor` in `style` has no effect;
 * callers have to pass `color`. The title's colour is worked out from that same background, which
 * keeps the two together when a tenant brings its own. `textStyle` comes after both and may
 * replace either colour or weight.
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
      <AppText
        allowFontScaling={false}
        style={[styles.title, { color: textOn(color) }, disabled && styles.offTitle, textStyle]}
      >
        {title}
      </AppText>
    </Touchable>
  );
}

/** The tenant's colours where it has any. A disabled button always looks disabled, whatever it was before. */
function tenantColors(disabled: boolean | undefined, own: { normal?: string; pressed?: string } = {}) {
  // `||` and not `??`, because a tenant may hold an empty string for a colour it has not set, and
  // that has to fall through to the next choice as well.
  const normal = own.normal || tenantColor('btnBg') || vars.$G_button_background_normal;
  // Disabled is decided before `normal` is looked at, so a caller's own colour doesn't show on a
  // disabled button. With `btnBg` #111111 and `btnBgUnClick` #333333, an own #222222 gives #222222
  // when enabled and #333333 when disabled.
  return {
    color: disabled ? tenantColor('btnBgUnClick') || vars.$G_button_background_disabled : normal,
    pressedColor: own.pressed || tenantColor('btnBgClick') || vars.$G_button_background_active,
  };
}

interface SubmitProps {
  title?: string;
  onPressBtn?: OnPress;
  disabled?: boolean;
  customStyle?: StyleProp<ViewStyle>;
}

/**
 * An empty title counts as none. The text is looked up at each call and not once at load, so it
 * follows the language in use when the button renders.
 */
const submitTitle = (title?: string) => title || t('mobile.module.common.submit');

/** The usual button at the end of a form. */
export function SubmitButton(props: SubmitProps & { backgroundColor?: string; activeBg?: string }) {
  // `customStyle` comes after `wide` and can change its margins or stretch, but not the
  // background; that is what `backgroundColor` and `activeBg` are for.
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
 * Margins and radius are plain numbers here, in place of `customStyle`.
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
  borderRadius = vars.$button_radius,
  ...props
}: ThemeSubmitProps) {
  // Rests on the theme's active background and shows the normal one while pressed, the other way
  // round from `tenantColors`. `margin` applies to the sides alone; the 18 below is fixed.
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
 * Draws its own `Touchable`, so `containerStyle` comes last and may replace the background too,
 * unlike with `Button`. The title keeps the theme's colour whatever background is put there, and
 * there is no disabled state.
 */
export function PrimaryButton({ text, onPress, textStyle, containerStyle }: PrimaryProps) {
  return (
    <Touchable
      accessibilityLabel={text}
      onPress={useSinglePress(onPress)}
      style={[styles.button, styles.primary, containerStyle]}
    >
      <AppText allowFontScaling={false} style={[styles.title, textStyle]}>
        {text}
      </AppText>
    </Touchable>
  );
}

interface QuietProps {
  title: string;
  onPress?: OnPress;
  style?: StyleProp<ViewStyle>;
}

/** The other way out, beside or below a main button. */
export function SecondaryButton({ title, onPress, style }: QuietProps) {
  return (
    <Touchable
      accessibilityLabel={title}
      onPress={useSinglePress(onPress)}
      style={[styles.button, styles.secondary, style]}
    >
      <AppText allowFontScaling={false} style={[styles.title, styles.secondaryTitle]}>
        {title}
      </AppText>
    </Touchable>
  );
}

/** Leads elsewhere without pressing to do so. */
export function TextButton({ title, onPress, style }: QuietProps) {
  // Has no background, and its text doesn't switch font scaling off as the other buttons do. The
  // minimum height of 44 keeps it easy to hit though the text line is just 20 high.
  return (
    <Touchable
      accessibilityLabel={title}
      onPress={useSinglePress(onPress)}
      style={[styles.textButton, style]}
    >
      <AppText style={styles.link}>{title}</AppText>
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
  const { bottom } = useInsets();
  // The `&&` lets the replacement through only where the tenant has a colour. With `btnBg` #111111
  // and a replacement #222222 the bar's button is #222222; without `btnBg` the value is empty and
  // `tenantColors` goes on to the theme's.
  const colors = tenantColors(props.disabled, { normal: tenantColor('btnBg') && currentBackgroundColor });
  // Has to follow `tenantColors`, since it overwrites the disabled colour chosen there.
  if (flag && props.disabled) colors.color = vars.$G_button_background_disabled;
  // The bottom inset is added to the bar's own 10, so an inset of 34 gives 44 and the button stays
  // above the system's area while the bar's background reaches the edge.
  return (
    <View style={[styles.bar, { paddingBottom: 10 + bottom }]}>
      <Button
        {...colors}
        disabled={props.disabled}
        onPress={props.onPressBtn}
        style={props.customStyle}
        title={submitTitle(props.title)}
      />
    </View>
  );
}

/** Takes its width and margins from `customStyle`. */
export function CompactSubmitButton(props: SubmitProps) {
  // Without `customStyle` it has no outer margin and doesn't ask to be stretched.
  return (
    <Button
      {...tenantColors(props.disabled)}
      disabled={props.disabled}
      onPress={props.onPressBtn}
      style={props.customStyle}
      title={submitTitle(props.title)}
    />
  );
}

/**
 * Differs from `SubmitButton` in its normal font weight and its default title, which is why it
 * doesn't go through `submitTitle`.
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

/** In the theme's colour, whatever the tenant's is. `buttonStyle` may replace anything. */
export function RoundSubmitButton({
  title,
  onPressBtn,
  disabled = false,
  buttonStyle,
  textStyle,
}: RoundSubmitProps) {
  const press = useSinglePress(onPressBtn);
  // Disabled shows as a fade of the whole button to 0.4, not as another colour. `buttonStyle`
  // follows the fade, so an `opacity` in it would hide the disabled look. The label and the
  // visible title both go through `submitTitle` and so stay the same.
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
 * Buttons have a minimum height, not a fixed one, so a long title can wrap: two lines of 22 and
 * the padding of 8 above and below make 60. `round`, `primary` and `secondary` carry a background
 * because they are drawn without `Button`, which would set one.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: vars.$button_height,
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderRadius: vars.$button_radius,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: {
    maxWidth: '100%',
    fontSize: 17,
    lineHeight: 22,
    fontWeight: 'bold',
    color: vars.$main_button_text_color,
    textAlign: 'center',
  },
  offTitle: { opacity: 0.55 },
  regularTitle: { fontWeight: 'normal' },
  wide: { alignSelf: 'stretch', margin: 18 },
  round: {
    alignSelf: 'stretch',
    marginHorizontal: 18,
    backgroundColor: vars.$G_button_background_normal,
  },
  faded: { opacity: 0.4 },
  primary: { overflow: 'hidden', backgroundColor: vars.$G_button_background_normal },
  secondary: { backgroundColor: vars.$quiet_color },
  secondaryTitle: { fontWeight: '600', color: vars.$title_text_color },
  textButton: { minHeight: 44, paddingHorizontal: 16, alignItems: 'center', justifyContent: 'center' },
  link: {
    maxWidth: '100%',
    fontSize: 15,
    lineHeight: 20,
    fontWeight: '600',
    color: vars.$link_text_color,
    textAlign: 'center',
  },
  bar: {
    alignSelf: 'stretch',
    paddingTop: 10,
    paddingHorizontal: 20,
    backgroundColor: vars.$G_color_white,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: vars.$hairline_color,
  },
});
