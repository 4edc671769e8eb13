/*
 * Draws what stands in for a web page: a spinner while it isn't there yet, and a note with a
 * button once it has failed. Neither keeps state, so the caller decides which of them shows and
 * when it goes away.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { anotherTry, TapTarget } from '@/ui/controls/taps';
import { PageNote } from '@/ui/layout/PageNote';
import { vars } from '@/ui/theme';
import './texts';
import '@/ui/media/pictures';

export function PageLoading() {
  return (
    <View style={[StyleSheet.absoluteFill, styles.state]}>
      <ActivityIndicator color={vars.$G_color_mainColorLight} size="large" />
    </View>
  );
}

/**
 * What a retry means is up to the caller: WebPage begins a new run after a refusal, but only
 * reloads the same view after a load error.
 */
export function PageFailed({ onRetry }: { onRetry: () => void }) {
  return (
    <TapTarget value={anotherTry}>
      <PageNote
        button={t('mobile.module.webview.btnRefresh')}
        onPress={onRetry}
        picture="network_error"
        style={StyleSheet.absoluteFill}
        text={t('mobile.module.webview.noNetwork')}
      />
    </TapTarget>
  );
}

const styles = StyleSheet.create({
  state: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 32,
    backgroundColor: vars.$main_page_bg_color,
  },
});
