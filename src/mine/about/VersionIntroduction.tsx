/*
 * Shows the history of versions with their introductions, fetched in the app's current language.
 * `useLatest` runs the load and supplies both the state that `Screen` displays and the reload for
 * a refresh. Apart from that, tapping the cards can switch on `AppConfig.debugH5`.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { AppConfig, EnvConfig } from '@/core/config';
import { getCurrentLanguage, t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf } from '@/core/read';
import type { ScreenProps } from '@/core/routes';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Card } from '@/ui/layout/Card';
import { Screen } from '@/ui/layout/Screen';
import { showMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import '../texts';

const TAPS_FOR_DEBUG = 4;

/**
 * The language has to be known before the address can be built, so the two waits follow one
 * another. `tag` is handed on to the request.
 */
async function getHistory(tag: string) {
  const reply = fieldsOf(await get(UrlCatalog.historyVersionInfo(await getCurrentLanguage()), tag));
  return reply.rows('SystemVersionLogList', (row) => ({
    version: row.text('version'),
    introduction: row.text('introduction'),
  }));
}

export default function VersionIntroduction({ navigation }: ScreenProps<'VersionIntroduction'>) {
  const history = useLatest('history', { load: (_, { tag }) => getHistory(tag) });
  // A ref, because nothing on screen depends on the count and a tap needn't render again. All
  // cards share it, so taps on different cards add up.
  const taps = useRef(0);
  const countTap = () => {
    taps.current += 1;
    // The fourth tap is the first to pass, as 4 is not below 4. Later taps pass too and show the
    // message again.
    if (!EnvConfig.debug || taps.current < TAPS_FOR_DEBUG) return;
    // This changes the shared configuration, so it still holds after the screen is left.
    AppConfig.debugH5 = true;
    showMessage('warning', 'H5调试开启');
  };
  // The touchables around the cards are kept out of accessibility and tab order, since their press
  // isn't offered as a function. Version and introduction together make the key, so the pair must
  // be unique.
  return (
    <Screen
      onBack={navigation.goBack}
      onRefresh={history.reload}
      state={history}
      title={t('mobile.module.mine.aboutus.versionIntroduction')}
    >
      {(versions) =>
        versions.map(({ version, introduction }) => (
          <Touchable
            accessibilityRole="none"
            accessible={false}
            activeOpacity={1}
            key={version + introduction}
            onPress={countTap}
            tabIndex={-1}
          >
            <Card title={version}>
              <AppText style={styles.text}>{introduction}</AppText>
            </Card>
          </Touchable>
        ))
      }
    </Screen>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: textSize.small, lineHeight: 24, color: vars.$quiet_text_color },
});
