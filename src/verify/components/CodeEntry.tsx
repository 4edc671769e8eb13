import { StyleSheet, View } from 'react-native';
import { getLocale, t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { CodeBoxInput, SendCodeButton } from '@/ui/forms/verifyCode';
import { textSize, vars } from '@/ui/theme';
import type { SentCode } from './useSentCode';
import '../texts';

/** Korean sentences end with their verb, after the number. */
const KOREAN_END = '발송되였습니다.';

interface Props {
  sent: SentCode;
  /** Enough of where the code goes to know it by. */
  account: string;
  /** Something else has to be done before another code is sent. */
  isHeldBack?: boolean;
  autoFocus?: boolean;
  onSubmit?: () => void;
}

/** Where the code went, the button for another one, and its digits. */
export function CodeEntry({ sent, account, isHeldBack = false, autoFocus, onSubmit }: Props) {
  const { running, button } = sent.countdown;
  const end = getLocale() === 'ko' ? KOREAN_END : '';
  return (
    <View style={styles.entry}>
      <View style={styles.row}>
        <AppText accessibilityLiveRegion="polite" style={styles.text}>
          {running || button.tryagain
            ? `${t('mobile.consts.changepwd.success')}${account}${end}`
            : t('mobile.module.quickexperience.authnumber')}
        </AppText>
        <SendCodeButton {...sent.field} buttonDisabled={running || isHeldBack} />
      </View>
      <CodeBoxInput {...sent.field} autoFocus={autoFocus} onSubmitEditing={onSubmit} />
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { marginBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 14 },
  text: { flex: 1, fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
});
