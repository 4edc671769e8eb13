import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { PrimaryButton } from '@/ui/buttons';
import { Picture } from '@/ui/picture';
import { AppText } from '@/ui/text';
import { vars } from '@/ui/theme';
import './texts';
import '@/ui/pictures';

export function PageLoading() {
  return (
    <View style={[StyleSheet.absoluteFill, styles.state]}>
      <ActivityIndicator color={vars.$G_color_mainColorLight} size="large" />
    </View>
  );
}

export function PageFailed({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.state]}>
      <Picture name="network_error" />
      <AppText accessibilityRole="alert" style={styles.text}>
        {t('mobile.module.webview.noNetwork')}
      </AppText>
      <PrimaryButton onPress={onRetry} text={t('mobile.module.webview.btnRefresh')} />
    </View>
  );
}

const styles = StyleSheet.create({
  state: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 32,
    backgroundColor: vars.$main_page_bg_color,
  },
  text: { marginTop: 16, marginBottom: 20, fontSize: 15, lineHeight: 22, textAlign: 'center' },
});
