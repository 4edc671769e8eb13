import { type ReactNode, useState } from 'react';
import {
  type ImageSourcePropType,
  type LayoutChangeEvent,
  StatusBar,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { t } from '@/core/i18n';
import { BadgeCountView } from '@/ui/controls/badge';
import { FittedText } from '@/ui/controls/FittedText';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { wordSize } from '@/ui/controls/wordSize';
import { Icon } from '@/ui/media/icon';
import { AppImage } from '@/ui/media/image';
import { tenantColor, textSize, vars } from '@/ui/theme';
import { isDark, textOn } from '@/ui/theme/contrast';
import { useInsets, useLightBar, useScreenSize } from './insets';
import '@/ui/texts';

interface HeaderAction {
  /** Shown as a text; with an icon only screen readers get it. */
  title: string;
  /** The name of an icon, or an image. */
  icon?: string | ImageSourcePropType;
  onPress: () => unknown;
  disabled?: boolean;
  badge?: number;
}

export interface HeaderProps {
  title?: string;
  /** Without it there is no back arrow. Called without arguments. */
  onBack?: () => unknown;
  /** A cross after the back arrow, or in its place. */
  onClose?: () => unknown;
  /** Makes the title a drop-down. */
  onTitlePress?: () => unknown;
  /** At the end of the bar; falsy entries are skipped. */
  actions?: readonly (HeaderAction | false | undefined)[];
  /** In place of the back arrow: an action such as "Cancel". */
  startAction?: HeaderAction;
  /** In place of the back arrow: anything else. */
  start?: ReactNode;
  /** Smaller and on two lines, as web pages need. */
  longTitle?: boolean;
  /** In place of the title: segments, a search field. */
  center?: ReactNode;
  /** `large`: a framed back button with a big title beside it. */
  variant?: 'regular' | 'large';
  /** Unless the tenant has a colour for all bars. */
  backgroundColor?: string;
  /** No line below, where tabs or a calendar continue the bar. */
  borderless?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** What fits beside the back button and an action in the large size. */
const LARGE_TITLE_LENGTH = 18;
const MIDDLE_MARGIN = 9;

interface ActionProps extends HeaderAction {
  tint?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

function Action({ title, icon, onPress, disabled, badge, tint, size = 24, style }: ActionProps) {
  return (
    <Touchable
      accessibilityLabel={title}
      disabled={disabled}
      onPress={useSinglePress(() => onPress())}
      style={[styles.action, !icon && styles.textAction, disabled && styles.off, style]}
    >
      {typeof icon === 'string' && <Icon color={tint ?? vars.$main_text_color} name={icon} size={size} />}
      {icon !== undefined && typeof icon !== 'string' && (
        <AppImage resizeMode="contain" source={icon} style={{ width: size, height: size }} />
      )}
      {!icon && (
        <FittedText
          allowFontScaling={false}
          smallSize={13}
          style={[styles.actionText, { color: tint ?? vars.$link_text_color }]}
        >
          {title}
        </FittedText>
      )}
      <BadgeCountView count={badge} style={styles.badge} />
    </Touchable>
  );
}

/** The wider side sets the width of the other, so that the title is centred on the screen. */
function useEqualSides() {
  const [widths, setWidths] = useState({ start: 44, end: 44 });
  const measure = (side: 'start' | 'end') => (event: LayoutChangeEvent) => {
    const width = Math.ceil(event.nativeEvent.layout.width);
    setWidths((now) => (now[side] === width ? now : { ...now, [side]: width }));
  };
  return { minWidth: Math.max(widths.start, widths.end), measure };
}

/** The navigation bar, with the status bar above it. */
export function Header(props: HeaderProps) {
  const { onBack, onClose, onTitlePress, startAction, center } = props;
  const { top } = useInsets();
  const lightBar = useLightBar();
  const { minWidth, measure } = useEqualSides();
  const isLarge = props.variant === 'large';
  const isLong = (props.title?.length ?? 0) > LARGE_TITLE_LENGTH;
  const isCrowded = isLarge && isLong;
  const own = tenantColor('actionBarBg');
  const backgroundColor = own ?? props.backgroundColor ?? vars.$G_color_white;
  const onDark = backgroundColor !== 'transparent' && isDark(backgroundColor);
  const tint = own || onDark ? textOn(backgroundColor) : undefined;
  const smallSize = isLarge ? 18 : 15;
  // Between equal sides there may be no room for a long word.
  const room = useScreenSize().width - 2 * (minWidth + MIDDLE_MARGIN);
  const isCentred = !isLarge && !center && wordSize(props.title ?? '', room, smallSize) === smallSize;
  const side = isCentred && { minWidth };

  const title = (
    <FittedText
      accessibilityRole="header"
      allowFontScaling={false}
      smallSize={smallSize}
      style={[
        styles.title,
        !isLarge && styles.centered,
        props.longTitle && isLong && styles.longTitle,
        isLarge && (isCrowded ? styles.crowdedTitle : styles.largeTitle),
        { color: tint ?? vars.$title_text_color },
      ]}
    >
      {props.title}
    </FittedText>
  );
  const middle = [styles.middle, isLarge && styles.largeMiddle];

  return (
    <View
      style={[
        { paddingTop: top, backgroundColor },
        !isLarge && !onDark && !props.borderless && styles.line,
        props.style,
      ]}
    >
      <StatusBar barStyle={onDark ? lightBar : 'dark-content'} />
      <View style={[styles.bar, isLarge && styles.largeBar]}>
        <View style={[styles.side, side]}>
          <View onLayout={measure('start')} style={styles.side}>
            {props.start}
            {startAction && <Action {...startAction} tint={tint} />}
            {!startAction && onBack && (
              <Touchable
                accessibilityLabel={t('mobile.module.common.back')}
                hitSlop={isLarge ? 4 : undefined}
                onPress={() => onBack()}
                style={isLarge ? styles.framed : styles.action}
              >
                <Icon color={tint} name="back" size={isLarge ? 22 : 26} />
              </Touchable>
            )}
            {onClose && (
              <Action
                icon="close"
                onPress={onClose}
                size={22}
                tint={tint}
                title={t('mobile.module.common.close')}
              />
            )}
          </View>
        </View>
        {onTitlePress ? (
          <Touchable onPress={() => onTitlePress()} style={middle}>
            {title}
            <Icon color={tint} name="ic_arrow_down" size={18} />
          </Touchable>
        ) : (
          <View style={middle}>{center ?? title}</View>
        )}
        <View style={[styles.side, styles.end, side]}>
          <View onLayout={measure('end')} style={[styles.side, styles.actions]}>
            {props.actions?.map((action) => action && <Action key={action.title} {...action} tint={tint} />)}
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: vars.$hairline_color },
  bar: { height: vars.$G_navigationBar_height, flexDirection: 'row' },
  largeBar: { height: 54 },
  side: { flexDirection: 'row', alignItems: 'center' },
  end: { justifyContent: 'flex-end' },
  actions: { paddingEnd: 4 },
  middle: {
    flex: 1,
    gap: 4,
    marginHorizontal: MIDDLE_MARGIN,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  largeMiddle: { marginStart: vars.$page_horizontal_space, justifyContent: 'flex-start' },
  title: {
    flexShrink: 1,
    fontSize: vars.$G_navBar_title_fontSize,
    fontWeight: vars.$G_navBar_title_fontWeight,
  },
  centered: { textAlign: 'center' },
  longTitle: { fontSize: textSize.body, lineHeight: 19 },
  crowdedTitle: { fontSize: textSize.heading, lineHeight: 22, textAlign: 'auto' },
  largeTitle: { fontSize: vars.$text_size_24 },
  action: { height: 44, minWidth: 44, alignItems: 'center', justifyContent: 'center' },
  textAction: { paddingHorizontal: 10 },
  // A long word must leave the title its room.
  actionText: { maxWidth: 110, fontSize: textSize.large, fontWeight: '600', textAlign: 'center' },
  off: { opacity: 0.4 },
  badge: { position: 'absolute', top: 2, end: 0 },
  framed: {
    width: 41,
    height: 41,
    marginStart: vars.$page_horizontal_space,
    borderWidth: 1,
    borderColor: vars.$hairline_color,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
