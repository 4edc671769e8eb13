/*
 * Turns the source of a screen into a component with a page for the wait and a page for a failure.
 * The loading itself is left to `lazyComponent`, which gets a render function for each of the two
 * and calls the failing one with the screen's props, a retry and whether the code had arrived.
 * Both pages share one style, so the background stays the same when one follows the other.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { anotherTry, TapTarget } from '@/ui/controls/taps';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { textSize, vars } from '@/ui/theme';
import { lazyComponent } from './lazy';
import '@/ui/texts';

/** A screen that is loaded at its first visit, and can be tried again when it fails. */
export function lazyScreen<Props extends { navigation: Navigation }>(
  name: string,
  source: Parameters<typeof lazyComponent<Props>>[1],
): ComponentType<Props> {
  return lazyComponent(name, source, {
    waiting: () => <Waiting />,
    // `isLoaded` picks the text: the code came but the screen broke, or the code never came. Where
    // the navigator has nothing to go back to, `onBack` is undefined and the retry is the only
    // button.
    failed: ({ navigation }, retry, isLoaded) => (
      <Failed
        text={t(`mobile.ui.screen.${isLoaded ? 'broken' : 'failed'}`)}
        onBack={navigation.canGoBack() ? () => navigation.goBack() : undefined}
        onRetry={retry}
      />
    ),
  });
}

const PATIENCE_MS = 400;

/** An empty page; only a long wait gets a sign, so that quick ones don't flicker. */
function Waiting() {
  const [long, setLong] = useState(false);
  // A screen that arrives after 150 ms unmounts this page and clears the timer, so the spinner is
  // never seen. From 400 ms on it stays until the page goes.
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.page}>
      {long && (
        <ActivityIndicator
          accessibilityLabel={t('mobile.module.home.functions.loading')}
          color={vars.$G_color_mainColorLight}
        />
      )}
    </View>
  );
}

/**
 * There is no header on this page, so it has to bring its own way back.
 */
function Failed({ text, onRetry, onBack }: { text: string; onRetry: () => void; onBack?: () => void }) {
  return (
    <View style={styles.page}>
      <AppText accessibilityRole="alert" style={styles.text}>
        {text}
      </AppText>
      <TapTarget value={anotherTry}>
        <Touchable onPress={onRetry} style={styles.button}>
          <AppText style={styles.retry}>{t('mobile.ui.screen.retry')}</AppText>
        </Touchable>
      </TapTarget>
      {onBack && (
        <Touchable onPress={onBack} style={styles.button}>
          <AppText style={styles.text}>{t('mobile.module.common.back')}</AppText>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 32,
    backgroundColor: vars.$main_page_bg_color,
  },
  text: { fontSize: textSize.body, lineHeight: 22, textAlign: 'center' },
  button: { minHeight: 44, minWidth: 120, marginTop: 12, alignItems: 'center', justifyContent: 'center' },
  retry: { fontSize: textSize.large, fontWeight: '600', color: vars.$G_color_mainColorDark },
});
