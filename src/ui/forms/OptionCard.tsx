import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';
import { RowFrame, type RowProps, RowTitle } from './RowFrame';
import { fieldLabel } from './required';
import { rowStyles } from './rowStyles';
import { useSkin } from './skin';
import '@/ui/texts';

interface OptionCardProps extends RowProps {
  /** The empty text asks for a choice; a row that only leads to another screen has none. */
  detailText?: string;
  detailTextStyle?: StyleProp<TextStyle>;
  /** In place of the usual prompt. */
  placeholder?: string;
  leftImageName?: string;
  /** The arrow at the end; by default on every row that can be pressed. */
  rightImage?: boolean;
  disabled?: boolean;
  /** Without it the row only shows its value. A returned promise locks the row until it settles. */
  onPress?: () => unknown;
  /** For optional values: offers to take the choice back. */
  onClear?: () => void;
}

/** A row that shows a value and leads to a picker or another screen. */
export function OptionCard(props: OptionCardProps) {
  const { title, isRequired, detailText, onPress, onClear } = props;
  const press = useSinglePress(() => onPress?.());
  const skin = useSkin();
  const row = rowStyles[skin];
  const isOpen = Boolean(onPress) && !props.disabled;
  const asks = isOpen && detailText === '';
  // A value that is worked out later has a dash until then.
  const blank = onPress ? undefined : '–';
  const isClearable = isOpen && Boolean(onClear && detailText);

  const content = (
    <>
      {props.leftImageName && <Icon name={props.leftImageName} />}
      <RowTitle isRequired={isRequired} title={title} />
      <View style={row.content}>
        <AppText
          style={[row.value, styles.value, asks && row.prompt, !isOpen && row.locked, props.detailTextStyle]}
        >
          {asks ? (props.placeholder ?? t('mobile.module.onbusiness.expensetypevalue')) : detailText || blank}
        </AppText>
        {isClearable ? (
          <View style={styles.clearRoom} />
        ) : (
          (props.rightImage ?? isOpen) && <Icon name="forward" size={20} />
        )}
      </View>
    </>
  );
  const label = [fieldLabel(title, isRequired), detailText].filter(Boolean).join(', ');

  return (
    <RowFrame {...props}>
      <View>
        {onPress ? (
          <Touchable
            accessibilityLabel={label}
            activeOpacity={1}
            disabled={props.disabled}
            onPress={press}
            style={row.row}
            underlayColor={vars.$quiet_color}
          >
            {content}
          </Touchable>
        ) : (
          <View accessibilityLabel={label} accessible style={row.row}>
            {content}
          </View>
        )}
        {isClearable && (
          <Touchable
            accessibilityLabel={t('mobile.ui.form.clear', { title: title ?? '' })}
            onPress={onClear}
            style={[styles.clear, skin === 'older' && styles.centred]}
          >
            <Icon name="delete_history" size={20} />
          </Touchable>
        )}
      </View>
    </RowFrame>
  );
}

const styles = StyleSheet.create({
  value: { paddingVertical: 8 },
  clearRoom: { width: 26 },
  clear: { position: 'absolute', end: 4, bottom: 0, padding: 12, justifyContent: 'center' },
  centred: { top: 0 },
});
