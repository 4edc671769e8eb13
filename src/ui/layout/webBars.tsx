/*
 * Draws the header parts of web pages and a plain bar with one text button. `WebHeaderBack` sets
 * the arrow and, when asked, a close text side by side; `PlainNavigationBar` maps its right-button
 * props to the left slot of the bar's right container. Nothing here keeps state, so the owner
 * decides what is shown and what a press does.
 */
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { AppImage } from '@/ui/media/image';
import { vars } from '@/ui/theme';
import { barTint } from '@/ui/theme/contrast';
import { NavigationBar, type NavigationBarProps } from './navigationBars';
import '@/ui/texts';

/** The arrow of a header: an icon's name, or a picture. */
export function HeaderBackImage({ leftImg }: { leftImg: string | ImageSourcePropType }) {
  // A string is taken as an icon's name and tinted with the bar; a picture is given no tint and a
  // fixed box of 13 by 22.
  return typeof leftImg === 'string' ? (
    <Icon color={barTint()} name={leftImg} size={26} style={styles.arrow} />
  ) : (
    <AppImage resizeMode="contain" source={leftImg} style={[styles.arrow, styles.picture]} />
  );
}

export function CloseTextButton({ show, onPress }: { show?: boolean; onPress?: () => void }) {
  // Leaving `show` out hides the button as well.
  if (!show) return null;
  // Where `barTint()` gives no colour, the text takes that of links.
  return (
    <Touchable hitSlop={12} onPress={onPress} style={styles.close}>
      <AppText style={[styles.closeText, { color: barTint() ?? vars.$link_text_color }]}>
        {t('mobile.module.common.close')}
      </AppText>
    </Touchable>
  );
}

interface HeaderBackProps {
  leftBack?: string;
  onPress?: () => void;
  showCloseButton?: boolean;
  onPressCloseButton?: () => void;
}

/** The left side of a web page's header: back within the page, and out of it. */
export function WebHeaderBack({ leftBack, onPress, showCloseButton, onPressCloseButton }: HeaderBackProps) {
  // An empty `leftBack` also falls back to the 'back' icon, which `??` would not do.
  return (
    <View style={styles.row}>
      <Touchable accessibilityLabel={t('mobile.module.common.back')} hitSlop={9} onPress={onPress}>
        <HeaderBackImage leftImg={leftBack || 'back'} />
      </Touchable>
      <CloseTextButton onPress={onPressCloseButton} show={showCloseButton} />
    </View>
  );
}

interface PlainProps
  extends Pick<
    NavigationBarProps,
    | 'title'
    | 'titleColor'
    | 'titleImage'
    | 'backgroundColor'
    | 'lineColor'
    | 'barStyle'
    | 'leftButton'
    | 'backImage'
    | 'onPressLeftButton'
  > {
  rightButtonTitle?: string;
  rightButtonTitleColor?: string;
  onPressRightButton?: () => void;
}

/** A header with one text button at its right. */
export function PlainNavigationBar({
  rightButtonTitle,
  rightButtonTitleColor,
  onPressRightButton,
  ...props
}: PlainProps) {
  // The default title colour stands before the spread, so a caller's own `titleColor` wins.
  return (
    <NavigationBar
      titleColor="#333"
      {...props}
      onPressRightContainerLeftButton={onPressRightButton}
      rightContainerLeftButtonTitle={rightButtonTitle}
      rightContainerLeftButtonTitleColor={rightButtonTitleColor}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  arrow: { marginStart: 10 },
  picture: { width: 13, height: 22 },
  close: { marginStart: 9 },
  closeText: { fontSize: 16 },
});
