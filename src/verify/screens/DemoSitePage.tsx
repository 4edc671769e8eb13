/*
 * Shows the web page from `settings.demoSiteUrl` under a header with a way back, with one title
 * serving both.
 */
import { StyleSheet, View } from 'react-native';
import { settings } from '@/core/config';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { vars } from '@/ui/theme';
import { WebPage } from '@/web/WebPage';
import '../texts';

/** The maker's public demonstration site. */
export default function DemoSitePage({ navigation }: ScreenProps<'DemonstrateH5'>) {
  const title = t('mobile.module.login.demonstrate');
  // The page itself pads the bottom by this inset, so the web content ends above the system's area
  // there.
  const { bottom } = useInsets();
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <Header onBack={() => navigation.goBack()} title={title} />
      <WebPage source={{ uri: settings.demoSiteUrl }} title={title} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: vars.$main_page_bg_color } });
