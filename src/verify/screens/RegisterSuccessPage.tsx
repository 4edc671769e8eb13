/*
 * A plain page without state or route parameters: a picture, a text and one button that leads on
 * to `InputComponyCode`, while the way back returns to the screen before.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { AppText } from '@/ui/controls/text';
import { FormButton, FormPage } from '@/ui/layout/FormPage';
import { Picture } from '@/ui/media/picture';
import { textSize } from '@/ui/theme';
import '../pictures';
import '../texts';

/** An account without a company: offers to join one. */
export default function RegisterSuccessPage({ navigation }: ScreenProps<'RegisterSuccess'>) {
  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.join.registered')}>
      <View style={styles.notice}>
        <Picture name="register_success_page_bg" size={180} />
        <AppText style={styles.text}>{t('mobile.module.join.offer')}</AppText>
      </View>
      <FormButton
        onPress={() => navigation.navigate('InputComponyCode')}
        title={t('mobile.module.join.join')}
      />
    </FormPage>
  );
}

/**
 * The line height is a fixed number and does not follow `textSize.large`, so a larger text size
 * needs a larger value here too.
 */
const styles = StyleSheet.create({
  notice: { alignItems: 'center', paddingTop: 16 },
  text: { marginTop: 20, fontSize: textSize.large, lineHeight: 26, textAlign: 'center' },
});
