/*
 * Shows one customer's page between the app's own header and the bottom inset. The address carries
 * only the app's language, no login; `sharedCookiesEnabled` lets the page share the app's cookies.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { vars } from '@/ui/theme';
import { WebPage } from '../WebPage';

/** A page of one customer's own system, which has been given the login before. */
export default function AttendanceTimeCard({ navigation }: ScreenProps<'AttendanceTimeCard'>) {
  // Built once, so later renders keep the same address. The base is joined as it is and has to end
  // in a slash.
  const [uri] = useState(() => `${AppConfig.lorvaneUrl}mobile.html?Zarn_language=${AppConfig.appLanguage}`);
  const { bottom } = useInsets();
  const title = t('mobile.module.home.functions.sssssss');
  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <Header longTitle onBack={() => navigation.goBack()} title={title} />
      <WebPage sharedCookiesEnabled source={{ uri }} title={title} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: vars.$main_page_bg_color } });
