/*
 * Draws a radio group in which a person picks SMS or e-mail as the way a code arrives, and
 * supplies the default pick. The choice itself lives in the parent: a press only reports through
 * onChange, and the mark moves when the parent passes the new channel back. The tenant's two
 * switches decide which rows appear, and the SMS switch alone decides the default.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { CompanyHelper } from '@/core/tenant';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import '../texts';

type Channel = 'sms' | 'email';

const company = new CompanyHelper();

/** A tenant without either still answers by e-mail. */
export const usualChannel = (): Channel => (company.isUseSMSResetPassword() ? 'sms' : 'email');

interface Props {
  channel: Channel;
  onChange: (channel: Channel) => void;
}

/** By which of the tenant's ways the code comes. */
export function ChannelChoice({ channel, onChange }: Props) {
  const title = t('mobile.module.account.channel');
  const row = (own: Channel) => (
    <Touchable
      accessibilityLabel={t(`mobile.module.login.select.${own}`)}
      accessibilityRole="radio"
      aria-checked={own === channel}
      onPress={() => onChange(own)}
      style={styles.row}
    >
      <Icon name={own === channel ? 'checkbox_selected' : 'checkbox_common'} size={22} />
      <AppText style={styles.text}>{t(`mobile.module.login.select.${own}`)}</AppText>
    </Touchable>
  );
  // With both switches off the group shows its title and no row, while usualChannel still gives
  // 'email', so the parent holds a valid channel even then.
  return (
    <View accessibilityLabel={title} accessibilityRole="radiogroup">
      <AppText style={styles.title}>{title}</AppText>
      {company.isUseSMSResetPassword() && row('sms')}
      {company.isUseEmailResetPassword() && row('email')}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 6, fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flex: 1, fontSize: textSize.large, lineHeight: 22 },
});
