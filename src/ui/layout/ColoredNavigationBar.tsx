/*
 * Draws a screen's top bar in two layers. `NavigationBarBase` lays out the status bar space, the
 * title and the button slots from the colours it is given; `ColoredNavigationBar` works out those
 * colours, hands them down and adds a line below.
 */
import type { ReactNode } from 'react';
import {
  StatusBar,
  type StatusBarStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { AppText, DividerLine } from '@/ui/controls/text';
import { tenantColor, vars } from '@/ui/theme';
import { barTint, isDark } from '@/ui/theme/contrast';
import { useInsets } from './insets';

interface BaseProps {
  /**
   * `tintColor` paints the padding behind the status bar, not the bar's row, which gets its colour
   * from `style`.
   */
  statusBar?: { style?: StatusBarStyle; tintColor?: string };
  style?: StyleProp<ViewStyle>;
  /**
   * The `tintColor` is applied after `style`, so it wins over a colour set there.
   */
  title: { title: string; tintColor: string; style?: StyleProp<TextStyle> };
  leftButton?: ReactNode;
  rightButton?: ReactNode;
}

/** A plain bar whose buttons the screen makes itself. */
export function NavigationBarBase({ statusBar, style, title, leftButton, rightButton }: BaseProps) {
  const { top } = useInsets();
  return (
    <View style={{ paddingTop: top, backgroundColor: statusBar?.tintColor }}>
      <StatusBar barStyle={statusBar?.style ?? 'dark-content'} />
      <View style={[styles.bar, style]}>
        <View style={styles.side}>{leftButton}</View>
        <AppText
          accessibilityRole="header"
          numberOfLines={1}
          style={[title.style, { color: title.tintColor }]}
        >
          {title.title}
        </AppText>
        <View style={[styles.side, styles.end]}>{rightButton}</View>
      </View>
    </View>
  );
}

/**
 * `navBarStyle` goes to the outermost view, line included, while an inherited `style` reaches only
 * the row.
 */
interface ColoredNavigationBarProps extends Partial<Omit<BaseProps, 'title'>> {
  title?: { title?: string; tintColor?: string };
  tintColor?: string;
  lineColor?: string;
  navBarStyle?: StyleProp<ViewStyle>;
}

/** A bar in the tenant's colour. */
export function ColoredNavigationBar({
  navBarStyle,
  lineColor,
  tintColor,
  title,
  ...rest
}: ColoredNavigationBarProps) {
  // The tenant's colour comes first, then the caller's, then the theme's.
  const backgroundColor = tenantColor('actionBarBg') ?? tintColor ?? vars.$G_navigationBar_background;
  // Taken from the caller's `style`, not from `tintColor`, and also decides whether the status
  // bar's icons are light or dark.
  const statusTint = StyleSheet.flatten(rest.style)?.backgroundColor ?? vars.$G_navigationBar_background;
  // `rest` is spread after `statusBar` and `style`, so a caller's own replace these whole instead
  // of merging. `title` follows the spread and always holds the values built here.
  return (
    <View style={navBarStyle}>
      <NavigationBarBase
        statusBar={{
          style: isDark(statusTint as string) ? 'light-content' : 'dark-content',
          tintColor: statusTint as string,
        }}
        style={{ backgroundColor }}
        {...rest}
        title={{
          title: title?.title ?? '',
          tintColor: barTint() ?? title?.tintColor ?? vars.$G_navigationBar_titleColor,
          style: styles.title,
        }}
      />
      <DividerLine style={{ backgroundColor: lineColor ?? vars.$hairline_color }} />
    </View>
  );
}

/**
 * Both sides have `flex: 1`, which keeps the title centred however wide the buttons are: in a 360
 * wide bar a title of 160 leaves 100 on either side.
 */
const styles = StyleSheet.create({
  bar: { minHeight: vars.$G_navigationBar_height, flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, flexDirection: 'row' },
  end: { justifyContent: 'flex-end' },
  title: {
    maxWidth: 165,
    textAlign: 'center',
    fontSize: vars.$G_navigationBar_titleFontSize,
    fontWeight: vars.$G_navigationBar_titleFontWeight,
  },
});
