/*
 * Shows how to update the system on iOS and on Android, one section after the other, whichever
 * phone is in use. Heading and text come from keys built with the system's name: 'ios' gives
 * `mobile.module.home.help.iossystemupdate` and `mobile.module.home.help.iossystemupgradetext`.
 * Searching the code for a complete key therefore doesn't lead here.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { AppText } from '@/ui/controls/text';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { cardStyle, vars } from '@/ui/theme';
import '../texts';

/** How to bring either kind of phone up to date. */
export default function HelpSystemUpdate({ navigation }: ScreenProps<'HelpSystemUpdate'>) {
  // Added to the 24 below the last section, so the text can be scrolled clear of the screen's
  // lower edge.
  const { bottom } = useInsets();
  return (
    <View style={styles.page}>
      <Header onBack={() => navigation.goBack()} title={t('mobile.module.home.help.helpcenter')} />
      <ScrollView contentContainerStyle={{ paddingBottom: bottom + 24 }} showsVerticalScrollIndicator={false}>
        {(['ios', 'android'] as const).map((system) => (
          <View key={system} style={styles.section}>
            <AppText accessibilityRole="header" style={styles.heading}>
              {t(`mobile.module.home.help.${system}systemupdate`)}
            </AppText>
            <AppText selectable style={styles.text}>
              {t(`mobile.module.home.help.${system}systemupgradetext`)}
            </AppText>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * `cardStyle` is spread first, so the margin and padding that follow win over its own.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$page_ground_color },
  section: { ...cardStyle, marginTop: 12, padding: vars.$page_horizontal_space },
  heading: { marginBottom: 8, fontSize: 18, fontWeight: 'bold', color: vars.$title_text_color },
  text: { fontSize: 16, lineHeight: 26 },
});
