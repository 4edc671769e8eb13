import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { FormButton, FormPage } from '@/ui/layout/FormPage';
import { Picture } from '@/ui/media/picture';
import '@/ui/media/pictures';
import { AppText } from '@/ui/controls/text';
import '../texts';

export default function BindSuccess({ navigation }: ScreenProps<'BindSuccess'>) {
  const back = () => navigation.goBack();
  return (
    <FormPage onBack={back} title={t('mobile.module.tab.homepage.bindphone')}>
      <Picture name="success" size={160} style={styles.picture} />
      <AppText style={styles.text}>{t('mobile.module.tab.homepage.bindsuccess')}</AppText>
      <FormButton onPress={back} title={t('mobile.module.common.back')} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', marginTop: 24 },
  text: { marginTop: 16, fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
