import type { ReactNode } from 'react';
import { PixelRatio, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CheckMark } from '@/ui/controls/CheckMark';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import { textEnd } from '@/ui/theme/platform';

interface Props {
  title: string;
  subtitle?: string;
  /** A quiet text at the end. */
  value?: string;
  icon?: string;
  /** Before the texts: an avatar. */
  start?: ReactNode;
  /** After them: a tag, a badge, a switch. */
  end?: ReactNode;
  onPress?: () => unknown;
  /** By default a pressable row without a mark has one. */
  arrow?: boolean;
  /** Makes the row a checkbox or a radio button, which shows `checked`. */
  mark?: 'checkbox' | 'radio';
  checked?: boolean;
  danger?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** From this size on of the phone's letters, the value would leave the title no room beside it. */
const STACKED_FROM = 1.5;

/** A row of a `Section` or a list. */
export function ListRow(props: Props) {
  const { title, subtitle, value, icon, onPress, mark, checked = false, danger, disabled } = props;
  const { arrow = Boolean(onPress) && !mark } = props;
  const pressOnce = useSinglePress(() => onPress?.());
  const style = [styles.row, disabled && styles.off, props.style];
  const isStacked = PixelRatio.getFontScale() >= STACKED_FROM;
  const quietText = Boolean(value) && (
    <AppText numberOfLines={isStacked ? undefined : 2} style={[styles.value, isStacked && styles.below]}>
      {value}
    </AppText>
  );
  const content = (
    <>
      {mark === 'checkbox' && <CheckMark checked={checked} />}
      {icon && (
        <Icon color={danger ? vars.$danger_text_color : vars.$link_text_color} name={icon} size={22} />
      )}
      {props.start}
      <View style={styles.texts}>
        <AppText style={[styles.title, danger && styles.danger]}>{title}</AppText>
        {Boolean(subtitle) && <AppText style={styles.subtitle}>{subtitle}</AppText>}
        {isStacked && quietText}
      </View>
      {!isStacked && quietText}
      {props.end}
      {mark === 'radio' && <CheckMark checked={checked} variant="radio" />}
      {arrow && <Icon name="forward" size={18} style={styles.arrow} />}
    </>
  );
  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <Touchable
      accessibilityLabel={[title, subtitle, value].filter(Boolean).join(', ')}
      accessibilityRole={mark ?? 'button'}
      activeOpacity={1}
      aria-checked={mark && checked}
      disabled={disabled}
      onPress={mark ? () => onPress() : pressOnce}
      style={style}
      underlayColor={vars.$quiet_color}
    >
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 54,
    paddingHorizontal: 16,
    paddingVertical: 10,
    gap: 12,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: vars.$G_color_white,
  },
  off: { opacity: 0.45 },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: textSize.large, lineHeight: 22, color: vars.$title_text_color },
  danger: { color: vars.$danger_text_color },
  subtitle: { fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
  value: {
    maxWidth: '55%',
    fontSize: textSize.body,
    lineHeight: 20,
    color: vars.$quiet_text_color,
    textAlign: textEnd,
  },
  below: { maxWidth: '100%' },
  arrow: { marginStart: -6, marginEnd: -4 },
});
