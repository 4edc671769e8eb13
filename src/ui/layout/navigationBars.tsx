/*
 * Draws the bar at the top of a page in two forms: one with the title centred between two sides of
 * equal width, one with the title right after a framed back button. Both start with the strip
 * behind the phone's status signs and share the finish, close and right-hand buttons. Colours go
 * by rank: the tenant's bar colour wins over the page's, and a tint for the bar wins over the
 * colours of texts and icons. Presses go out through callbacks; the only state kept here is the
 * measured width of the sides.
 */
import { type ReactNode, useState } from 'react';
import {
  type ImageSourcePropType,
  type ImageStyle,
  type LayoutChangeEvent,
  StatusBar,
  type StatusBarStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { AppImage } from '@/ui/media/image';
import { getTextStyles, tenantColor, vars } from '@/ui/theme';
import { barTint, isDark } from '@/ui/theme/contrast';
import { useInsets } from './insets';
import '@/ui/texts';

/** The name of an icon, or a picture of the screen's own. */
type BarImageSource = string | ImageSourcePropType;

/**
 * `titleColor`, `titleLines`, `titleImage` and `lineColor` are for `NavigationBar`; in
 * `NavigationBarNew` the title is styled through `titleTextStyle`.
 */
export interface NavigationBarProps {
  title?: string;
  titleColor?: string;
  titleTextStyle?: StyleProp<TextStyle>;
  titleLines?: number;
  /** Shown after the title; only with it can the title be pressed. */
  titleImage?: BarImageSource;
  onPressTitle?: () => void;
  /** Unless the tenant has a colour for all bars. */
  backgroundColor?: string;
  lineColor?: string;
  /**
   * Gives way to the style that suits the tenant's colour, where there is one; dark signs when
   * neither is set.
   */
  barStyle?: StatusBarStyle;
  /** Without effect: the bar always applies `barStyle`. */
  isShowStatusBar?: boolean;
  /**
   * Shown unless false. The finish button doesn't depend on it.
   */
  leftButton?: boolean;
  /**
   * The name of an icon; the two bars have different defaults.
   */
  backImage?: string;
  onPressLeftButton?: () => void;
  /** A finish button in place of the back button. */
  editStyleIsOn?: boolean;
  onPressComplete?: () => void;
  closeButton?: boolean;
  onPressCloseButton?: () => void;
  rightContainerLeftImage?: BarImageSource;
  /**
   * Can stand beside the image in the same button, and is what screen readers say when there is no
   * label.
   */
  rightContainerLeftButtonTitle?: string;
  rightContainerLeftButtonTitleColor?: string;
  rightContainerLeftButtonDisabled?: boolean;
  onPressRightContainerLeftButton?: () => void;
  rightContainerRightImage?: BarImageSource;
  rightButtonImageStyle?: StyleProp<ImageStyle>;
  onPressRightContainerRightButton?: () => void;
  /** What screen readers call the image buttons at the right. */
  rightContainerLeftLabel?: string;
  /**
   * Has no title to fall back on, unlike the button before it.
   */
  rightContainerRightLabel?: string;
  /** Takes the place of the back button. */
  workPageShowLeftButton?: ReactNode;
  /**
   * Set without `workPageShowLeftButton` it leaves the place of the back button empty.
   */
  workPageflag?: boolean;
}

interface NavigationBarNewProps extends NavigationBarProps {
  style?: StyleProp<ViewStyle>;
  leftButtonStyle?: StyleProp<ViewStyle>;
}

/**
 * A name is drawn as an icon and takes the bar's tint; a picture keeps its own colours. For a
 * picture `style` comes after the size and can change it.
 */
function BarImage({
  source,
  size,
  style,
}: {
  source: BarImageSource;
  size: number;
  style?: StyleProp<ImageStyle>;
}) {
  return typeof source === 'string' ? (
    <Icon color={barTint()} name={source} size={size} style={style as StyleProp<ViewStyle>} />
  ) : (
    <AppImage resizeMode="contain" source={source} style={[{ width: size, height: size }, style]} />
  );
}

/**
 * Belongs at the end of a style array, where it overrides the colours before it. Without a tint it
 * adds nothing and they stay.
 */
const tinted = () => {
  const color = barTint();
  return color && { color };
};

/** The phone's own signs above the bar and what lies behind them, in the company's colour where it has one. */
function StatusArea({ barStyle, backgroundColor }: Pick<NavigationBarProps, 'barStyle' | 'backgroundColor'>) {
  // Where there is no inset at the top, as outside a safe area provider, the strip has no height.
  const { top } = useInsets();
  const own = tenantColor('actionBarBg');
  // A dark company colour needs light signs, a light one dark signs. Without such a colour this is
  // empty and the page's `barStyle` counts.
  const ownStyle = own && (isDark(own) ? 'light-content' : 'dark-content');
  return (
    <>
      <StatusBar barStyle={ownStyle || barStyle || 'dark-content'} />
      <View style={{ height: top, backgroundColor: own ?? backgroundColor }} />
    </>
  );
}

function FinishButton({ onPressComplete }: NavigationBarProps) {
  // The wrapper keeps the press event from the handler and lets a press without a handler pass
  // quietly.
  const press = useSinglePress(() => onPressComplete?.());
  return (
    <Touchable onPress={press} style={styles.button}>
      <AppText
        allowFontScaling={false}
        numberOfLines={1}
        style={[styles.buttonText, styles.finish, tinted()]}
      >
        {t('mobile.module.common.finish')}
      </AppText>
    </Touchable>
  );
}

function CloseButton({ onPressCloseButton }: NavigationBarProps) {
  // The touch area grows by 8 to the right but not to the left, where the back or finish button
  // stands right beside it.
  return (
    <Touchable
      accessibilityLabel={t('mobile.module.common.close')}
      hitSlop={{ top: 0, bottom: 0, right: 8 }}
      onPress={onPressCloseButton}
      style={[styles.button, styles.close]}
    >
      <Icon color={barTint()} name="close" size={22} />
    </Touchable>
  );
}

function RightButtons(props: NavigationBarProps) {
  const { rightContainerLeftImage: first, rightContainerLeftButtonTitle: title } = props;
  const { rightContainerRightImage: second } = props;
  // They save, send and delete.
  const pressFirst = useSinglePress(() => props.onPressRightContainerLeftButton?.());
  // Both hooks run even when a button isn't drawn, since React needs the same hooks in the same
  // order at each draw.
  const pressSecond = useSinglePress(() => props.onPressRightContainerRightButton?.());
  // An image or a title is enough for the first button, and with both the image comes first. The
  // second exists only with an image.
  return (
    <>
      {(first || title) && (
        <Touchable
          accessibilityLabel={props.rightContainerLeftLabel ?? title}
          disabled={props.rightContainerLeftButtonDisabled}
          onPress={pressFirst}
          style={[styles.button, styles.first]}
        >
          {first && <BarImage size={25} source={first} />}
          {title && (
            <AppText
              allowFontScaling={false}
              numberOfLines={1}
              style={[
                styles.buttonText,
                { color: props.rightContainerLeftButtonTitleColor ?? vars.$link_text_color },
                tinted(),
              ]}
            >
              {title}
            </AppText>
          )}
        </Touchable>
      )}
      {second && (
        <Touchable
          accessibilityLabel={props.rightContainerRightLabel}
          onPress={pressSecond}
          style={[styles.button, styles.second]}
        >
          <BarImage size={25} source={second} style={props.rightButtonImageStyle} />
        </Touchable>
      )}
    </>
  );
}

/** The wider side sets the width of the other, so that the title stands in the middle of the screen. */
function useEqualSides() {
  // 44 is the least width of a button, so a bar with just a back button has its title in place
  // from the first draw.
  const [widths, setWidths] = useState({ left: 44, right: 44 });
  const measure = (side: 'left' | 'right') => (event: LayoutChangeEvent) => {
    const width = Math.ceil(event.nativeEvent.layout.width);
    // Both sides may report before the next draw, so each change builds on the latest state.
    // Returning the same object for an unchanged width spares a draw.
    setWidths((now) => (now[side] === width ? now : { ...now, [side]: width }));
  };
  // With 44 at the left and 93.4 at the right, rounded up to 94, both sides get 94. On a screen
  // 390 wide the title then has 390 - 2 × 94 - 2 × 9 = 184.
  return { minWidth: Math.max(widths.left, widths.right), measure };
}

/** The header of most screens. It only draws and reports presses. */
export function NavigationBar(props: NavigationBarProps) {
  const { backgroundColor = '#FFFFFF', leftButton = true, backImage = 'ic_arrow_back', titleImage } = props;
  const { minWidth, measure } = useEqualSides();

  // The order decides: the page's own element or its flag comes first, then the finish button,
  // then `leftButton`. The close button is drawn beside any of them.
  const left = () => {
    if (props.workPageShowLeftButton || props.workPageflag) return props.workPageShowLeftButton;
    if (props.editStyleIsOn) return <FinishButton {...props} />;
    if (!leftButton) return null;
    return (
      <Touchable
        accessibilityLabel={t('mobile.module.common.back')}
        onPress={props.onPressLeftButton}
        style={[styles.button, styles.back]}
      >
        <Icon color={barTint()} name={backImage} size={26} />
      </Touchable>
    );
  };

  // Made once for both cases below, pressable or not. `titleTextStyle` can override `titleColor`,
  // and the tint overrides both.
  const title = (
    <AppText
      accessibilityRole="header"
      allowFontScaling={false}
      numberOfLines={props.titleLines ?? 1}
      style={[
        styles.title,
        { color: props.titleColor ?? vars.$title_text_color },
        props.titleTextStyle,
        tinted(),
      ]}
    >
      {props.title}
    </AppText>
  );

  // The inner view of a side is measured, the outer one gets the common width. Measuring the outer
  // one would feed that width back, and a side could grow but not shrink again.
  return (
    <View style={[styles.outer, { borderBottomColor: props.lineColor ?? vars.$hairline_color }]}>
      <StatusArea backgroundColor={backgroundColor} barStyle={props.barStyle} />
      <View style={[styles.bar, { backgroundColor: tenantColor('actionBarBg') ?? backgroundColor }]}>
        <View style={[styles.side, { minWidth }]}>
          <View onLayout={measure('left')} style={styles.side}>
            {left()}
            {props.closeButton && <CloseButton {...props} />}
          </View>
        </View>
        {titleImage ? (
          <Touchable onPress={props.onPressTitle} style={styles.middle}>
            {title}
            <BarImage size={14} source={titleImage} style={styles.titleImage} />
          </Touchable>
        ) : (
          <View style={styles.middle}>{title}</View>
        )}
        <View style={[styles.side, styles.end, { minWidth }]}>
          <View onLayout={measure('right')} style={styles.side}>
            <RightButtons {...props} />
          </View>
        </View>
      </View>
    </View>
  );
}

/** The header of the newer screens: a framed back button and the title beside it. */
export function NavigationBarNew(props: NavigationBarNewProps) {
  // No widths are measured here: the title takes the room that the buttons leave. The disabled
  // flag after the spread wins over the caller's, so the first right button can be pressed in this
  // bar at any time.
  const { backgroundColor = '#FFFFFF', leftButton = true, backImage = 'ic_arrow_left_dark' } = props;
  return (
    <View style={props.style}>
      <StatusArea backgroundColor={backgroundColor} barStyle={props.barStyle} />
      <View style={[styles.barNew, { backgroundColor: tenantColor('actionBarBg') ?? backgroundColor }]}>
        {props.editStyleIsOn ? (
          <FinishButton {...props} />
        ) : (
          leftButton && (
            <Touchable
              accessibilityLabel={t('mobile.module.common.back')}
              hitSlop={4}
              onPress={props.onPressLeftButton}
              style={[styles.framed, props.leftButtonStyle]}
            >
              <Icon color={barTint()} name={backImage} size={22} />
            </Touchable>
          )
        )}
        {props.closeButton && <CloseButton {...props} />}
        <AppText
          accessibilityRole="header"
          allowFontScaling={false}
          numberOfLines={1}
          style={[textStyles.H2_text_style, styles.titleNew, props.titleTextStyle, tinted()]}
        >
          {props.title}
        </AppText>
        <RightButtons {...props} rightContainerLeftButtonDisabled={false} />
      </View>
    </View>
  );
}

/**
 * Read once when the module loads; the components use it later, when they are drawn.
 */
const textStyles = getTextStyles();

/**
 * A first right button with text alone takes at most 110 + 10 = 120. In the centred bar the left
 * side then keeps as much free.
 */
const styles = StyleSheet.create({
  outer: { borderBottomWidth: StyleSheet.hairlineWidth },
  bar: { height: vars.$G_navigationBar_height, flexDirection: 'row' },
  barNew: { height: 54, flexDirection: 'row', alignItems: 'center' },
  side: { flexDirection: 'row', alignItems: 'center' },
  end: { justifyContent: 'flex-end' },
  middle: {
    flex: 1,
    marginHorizontal: 9,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: {
    flexShrink: 1,
    fontSize: vars.$G_navBar_title_fontSize,
    fontWeight: vars.$G_navBar_title_fontWeight,
    textAlign: 'center',
  },
  titleImage: { marginStart: 4 },
  titleNew: { flex: 1, marginStart: vars.$page_horizontal_space, marginEnd: 9 },
  button: { height: 44, minWidth: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  back: { paddingStart: 10, paddingEnd: 8 },
  close: { marginStart: 1 },
  finish: { marginStart: 12, color: vars.$link_text_color },
  first: { marginEnd: 10 },
  second: { marginEnd: 4 },
  // A long word must leave the title its room.
  buttonText: { maxWidth: 110, fontSize: 16, fontWeight: '600' },
  framed: {
    width: 41,
    height: 41,
    borderWidth: 1,
    borderColor: '#E1E6F0',
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
