/*
 * Shows the app's version, whether a newer release exists, and links to the legal texts. Mounting
 * starts a check for updates, and its outcome arrives through `useNewRelease`, which decides the
 * version row's dot, its text and whether it can be pressed. Pressing that row opens the release
 * dialog. Taps on the icon are counted in the screen's state and reveal further rows, so the count
 * starts again at zero when the screen is mounted anew.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isDisplayAppHelpAndFeedback } from '@/core/common';
import { AppConfig, EnvConfig, settings } from '@/core/config';
import { isEnablePrivacyProtocolRemind } from '@/core/db/localCaches';
import { device } from '@/core/device';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { useAgreementLinks } from '@/login';
import { RedDot } from '@/ui/controls/badge';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { textSize, vars } from '@/ui/theme';
import { checkForUpdates, NewVersionModal, useNewRelease } from '@/update/releases';
import { AppBadge } from './AppBadge';
import { goAppStore } from './rating';
import '../texts';

/**
 * The third tap on the icon reveals the log row. The fifth adds the debug tools, but only where
 * `EnvConfig.debug` is set as well.
 */
const TAPS_FOR_LOG = 3;
const TAPS_FOR_DEBUG = 5;

/**
 * The dot can only be seen, so the label says in words that the text has changed, for people who
 * use a screen reader.
 */
function Link({ title, isChanged, onPress }: { title: string; isChanged?: boolean; onPress: () => unknown }) {
  // Links that pass no `isChanged`, such as the filing number, stop here without asking for the
  // reminder setting.
  const hasDot = isChanged && isEnablePrivacyProtocolRemind();
  return (
    <Touchable
      accessibilityLabel={hasDot ? `${title}, ${t('mobile.module.mine.aboutus.changed')}` : title}
      accessibilityRole="link"
      onPress={useSinglePress(onPress)}
      style={styles.link}
    >
      <AppText style={styles.linkText}>{title}</AppText>
      {hasDot && <RedDot />}
    </Touchable>
  );
}

export default function AboutUsScreen({ navigation }: ScreenProps<'AboutUs'>) {
  const release = useNewRelease();
  const { links } = useAgreementLinks(navigation, true);
  // The dialog needs this flag and a release, so it also goes away if the release does.
  const [isReading, setReading] = useState(false);
  // Kept as state rather than in a ref, because each tap may have to bring a new row on screen.
  const [taps, setTaps] = useState(0);
  // `void` makes the effect return undefined. React would take any other returned value for a
  // clean-up function, and a promise isn't one.
  useEffect(() => void checkForUpdates(), []);

  // `||` rather than `??`, so that an empty setting also falls back to the translated text.
  const filing = settings.filingNumber || t('mobile.module.mine.aboutus.filings.number');
  const openFilings = () =>
    navigation.navigate('PDPWebView', {
      webUrl: settings.filingUrl,
      title: 'ICP/IP地址/域名信息备案管理系统',
    });
  // Without a release `onPress` gets a falsy value, which leaves the version row with nothing to
  // open. The rows revealed by tapping stay until the screen is left, since the count only grows.
  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.mine.aboutus.title')}>
      <AppBadge onIconPress={() => setTaps((count) => count + 1)} version={AppConfig.appVersion} />
      <Section>
        <ListRow
          end={release && <RedDot />}
          onPress={release && (() => setReading(true))}
          title={t('mobile.module.mine.aboutus.versionUpdate')}
          value={
            release
              ? `${t('mobile.module.mine.aboutus.haveNewVersion')} ${release.appVersionNum}`
              : t('mobile.module.mine.aboutus.currentIsNewVersion')
          }
        />
        <ListRow
          onPress={() => navigation.navigate('VersionIntroduction')}
          title={t('mobile.module.mine.aboutus.versionIntroduction')}
        />
        {device.isIos && <ListRow onPress={goAppStore} title={t('mobile.module.mine.aboutus.setRank')} />}
        {isDisplayAppHelpAndFeedback() && (
          <ListRow
            onPress={() => navigation.navigate('Suggestions')}
            title={t('mobile.module.mine.setting.complaints')}
          />
        )}
        {EnvConfig.debug && taps >= TAPS_FOR_DEBUG && (
          <ListRow onPress={() => navigation.navigate('DebugTools')} title="调试工具" />
        )}
        {taps >= TAPS_FOR_LOG && <ListRow onPress={() => navigation.navigate('LogList')} title="日志导出" />}
      </Section>
      <View style={styles.foot}>
        <View style={styles.links}>
          <Link
            isChanged={links.isDisplayPrivacyRedView}
            onPress={links.onPressWebPrivacyAct}
            title={t('mobile.module.mine.aboutus.privacy')}
          />
          <AppText aria-hidden style={styles.quiet}>
            |
          </AppText>
          <Link
            isChanged={links.isDisplayServerRedView}
            onPress={links.onPressServiceAgreement}
            title={t('mobile.module.mine.aboutus.service')}
          />
        </View>
        <Link onPress={openFilings} title={`${t('mobile.module.mine.aboutus.filings')}: ${filing}`} />
        <AppText style={styles.quiet}>{t('mobile.module.mine.aboutus.time')}</AppText>
      </View>
      {release && isReading && <NewVersionModal onDone={() => setReading(false)} release={release} />}
    </Screen>
  );
}

/**
 * The automatic top margin takes up the free height, which pushes the foot to the bottom when the
 * rows above don't fill the screen.
 */
const styles = StyleSheet.create({
  foot: { marginTop: 'auto', paddingTop: 24, paddingHorizontal: 20, alignItems: 'center' },
  links: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  link: { padding: 8, gap: 4, flexDirection: 'row', alignItems: 'center' },
  linkText: { fontSize: textSize.note, lineHeight: 18, color: vars.$link_text_color },
  quiet: { fontSize: textSize.caption, lineHeight: 18, textAlign: 'center', color: vars.$quiet_text_color },
});
