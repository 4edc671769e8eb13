/*
 * Draws a button whose look comes from its variant, its size and an optional layout that a
 * container supplies through context. The variant picks the colours first; the primary one then
 * asks the tenant's settings and falls back to the theme. Icon, spinner and title start from the
 * same text colour. Styles go from general to specific, so the container overrides the button and
 * the caller overrides both.
 */
import { createContext, use } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Icon } from '@/ui/media/icon';
import { tenantColor, textSize, tones, vars } from '@/ui/theme';
import { textOn } from '@/ui/theme/contrast';
import { FittedText } from './FittedText';
import { AppText } from './text';
import { Touchable, useSinglePress } from './touchable';

export type ButtonVariant = 'primary' | 'secondary' | 'tinted' | 'danger' | 'text';

export interface ButtonProps {
  title: string;
  /** A double tap counts once, and a returned promise locks the button until it settles. */
  onPress?: () => unknown;
  variant?: ButtonVariant;
  size?: 'regular' | 'small';
  /**
   * Gives way to the spinner while the button is busy.
   */
  icon?: string;
  disabled?: boolean;
  /** Shows a spinner and takes no presses. */
  busy?: boolean;
  /** For screen readers, where the title alone is ambiguous. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Lets a container lay out the buttons inside it. */
export const ButtonLayout = createContext<StyleProp<ViewStyle>>(undefined);

/**
 * Just the primary variant has a background of its own for the disabled state; the others show it
 * by a paler title. The last test but one leaves `danger` and `tinted`, and `tinted` takes the
 * success tones. The primary text colour is worked out from the background, because a tenant may
 * choose a light or a dark one.
 */
function colorsOf(variant: ButtonVariant, disabled: boolean): { color: string; backgroundColor?: string } {
  if (variant === 'text') return { color: vars.$link_text_color };
  if (variant === 'secondary') return { color: vars.$title_text_color, backgroundColor: vars.$quiet_color };
  if (variant !== 'primary') return variant === 'danger' ? tones.danger : tones.success;
  const backgroundColor = disabled
    ? (tenantColor('btnBgUnClick') ?? vars.$G_button_background_disabled)
    : (tenantColor('btnBg') ?? vars.$G_button_background_normal);
  return { color: textOn(backgroundColor), backgroundColor };
}

/**
 * The tenant's normal colour comes before the theme's pressed one, so a tenant that sets `btnBg`
 * alone doesn't get a foreign colour under the finger.
 */
const pressedColor = () =>
  tenantColor('btnBgClick') ?? tenantColor('btnBg') ?? vars.$G_button_background_active;

/** The primary variant takes the tenant's colours. It has no margins, and is as wide as its parent makes it. */
export function Button(props: ButtonProps) {
  const { title, variant = 'primary', icon, disabled = false, busy = false } = props;
  // The handler's result has to be returned here: with a block body and no `return`, the promise
  // would be lost and the lock couldn't wait for it.
  const press = useSinglePress(() => props.onPress?.());
  const { color, backgroundColor } = colorsOf(variant, disabled);
  const isPrimary = variant === 'primary';
  const isText = variant === 'text';
  // A small button is at least 34 points high, and the hit slop of 5 on both sides brings its
  // touch area to 44.
  const isSmall = props.size === 'small';
  // A single word can't wrap, it would be broken anywhere.
  const Title = /\s/.test(title) ? AppText : FittedText;
  // The context's style stands after the button's own and before `props.style`. Inside an
  // `ActionBar` this gives `flex: 1` and a horizontal padding of 10 instead of 20. A busy button
  // is disabled but not paler, since `styles.off` depends on `disabled` alone.
  return (
    <Touchable
      accessibilityLabel={props.label ?? title}
      activeOpacity={isPrimary ? 0.9 : 0.5}
      aria-busy={busy}
      disabled={disabled || busy}
      hitSlop={isSmall ? 5 : undefined}
      onPress={press}
      style={[
        styles.button,
        isText && styles.textButton,
        isSmall && styles.small,
        { backgroundColor },
        use(ButtonLayout),
        props.style,
      ]}
      underlayColor={isPrimary ? pressedColor() : undefined}
    >
      {busy && <ActivityIndicator aria-hidden color={color} size="small" />}
      {!busy && icon && <Icon color={color} name={icon} size={isSmall ? 16 : 20} />}
      <Title
        allowFontScaling={isText}
        style={[
          styles.title,
          isPrimary && styles.bold,
          (isText || isSmall) && styles.smallTitle,
          { color },
          disabled && styles.off,
          props.textStyle,
        ]}
      >
        {title}
      </Title>
    </Touchable>
  );
}

/**
 * Heights are minimums, so a title that takes a second line makes the button taller instead of
 * being cut.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: vars.$button_height,
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderRadius: vars.$button_radius,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  textButton: { minHeight: 44, paddingHorizontal: 16, paddingVertical: 0 },
  small: { minHeight: 34, paddingHorizontal: 14, paddingVertical: 4, gap: 5 },
  title: { flexShrink: 1, fontSize: textSize.title, lineHeight: 22, fontWeight: '600', textAlign: 'center' },
  bold: { fontWeight: 'bold' },
  smallTitle: { fontSize: textSize.body, lineHeight: 20 },
  off: { opacity: 0.55 },
});
