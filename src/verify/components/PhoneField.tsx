/*
 * Puts a button with the calling code and a number input into one field. Pressing the button opens
 * the list of codes, and the choice comes back through the callback passed along with the
 * navigation. Typed text is cleaned for the current area before the parent gets it, so the parent
 * holds both values and the input shows the cleaned one.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { cleanPhone } from '@/core/validation';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Field } from '@/ui/forms/Field';
import { AppTextInput } from '@/ui/forms/inputs';
import { Icon } from '@/ui/media/icon';
import { textSize } from '@/ui/theme';
import { leftToRight } from '@/ui/theme/direction';
import { withPlus } from '../services/phoneTarget';
import '../texts';

interface Props {
  navigation: Navigation;
  area: string;
  onChangeArea: (area: string) => void;
  phone: string;
  onChangePhone: (phone: string) => void;
  autoFocus?: boolean;
  /**
   * Locks the code button too, but only when it is exactly `false`; leaving it out keeps both
   * parts usable.
   */
  editable?: boolean;
}

/** A phone number with its calling code, which is chosen from a list. */
export function PhoneField({ navigation, area, onChangeArea, phone, onChangePhone, ...props }: Props) {
  // For display and the spoken label; `cleanPhone` gets `area` as the parent holds it.
  const code = withPlus(area);
  // The direction props sit on the wrapper, so the code and the number are laid out together as
  // one left-to-right row.
  return (
    <View {...leftToRight()}>
      <Field>
        <Touchable
          accessibilityLabel={t('mobile.module.verify.areacode', { code })}
          disabled={props.editable === false}
          onPress={() => navigation.navigate('AreaCodeUi', { selectCallback: onChangeArea })}
          style={styles.area}
        >
          <AppText style={styles.code}>{code}</AppText>
          <Icon name="ic_arrow_down" size={16} />
        </Touchable>
        <AppTextInput
          autoComplete="tel-national"
          autoFocus={props.autoFocus}
          editable={props.editable}
          keyboardType="number-pad"
          onChangeText={(text) => onChangePhone(cleanPhone(text, area))}
          placeholder={t('mobile.module.quickexperience.yourphone')}
          style={styles.phone}
          textContentType="telephoneNumber"
          value={phone}
        />
      </Field>
    </View>
  );
}

/**
 * `minWidth: 0` lets the input shrink beside the code instead of pushing the row wider.
 */
const styles = StyleSheet.create({
  area: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingEnd: 10, gap: 2 },
  code: { fontSize: textSize.title },
  phone: { flex: 1, minWidth: 0, marginEnd: 0, fontSize: textSize.title, textAlign: 'left' },
});
