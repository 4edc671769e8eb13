/*
 * Shows the service agreement in the app's language as a scrolling page of selectable lines. The
 * text arrives as one string, and the numbering at the start of a line decides whether it is
 * styled and announced as a heading or set as a clause.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { getLocale, t } from '@/core/i18n';
import { getServerLanguage } from '@/core/i18n/agreement';
import type { ScreenProps } from '@/core/routes';
import { AppText } from '@/ui/controls/text';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { textSize, vars } from '@/ui/theme';
import '../texts';

/** "2. What the words mean"; its clauses are numbered "2.1". */
const isHeading = (line: string) => /^\d+\. /.test(line);

export default function ServiceAgreement({ navigation }: ScreenProps<'ServiceAgreement'>) {
  const { bottom } = useInsets();
  // Blank lines are dropped, since the styles provide the spacing. Of "2. Words\n\n2.1 App", two
  // lines remain: the first is a heading, the second a clause, because a digit and no space
  // follows its first dot.
  const lines = getServerLanguage(getLocale()).split('\n').filter(Boolean);
  return (
    <View style={styles.page}>
      <Header onBack={() => navigation.goBack()} title={t('mobile.module.mine.aboutus.service')} />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
        {lines.map((line) => (
          <AppText
            accessibilityRole={isHeading(line) ? 'header' : undefined}
            key={line}
            selectable
            style={isHeading(line) ? styles.heading : styles.clause}
          >
            {line}
          </AppText>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$main_page_bg_color },
  content: { paddingHorizontal: 20, paddingTop: 4 },
  heading: { marginTop: 22, marginBottom: 6, fontSize: textSize.title, lineHeight: 25, fontWeight: 'bold' },
  clause: { marginBottom: 8, fontSize: textSize.body, lineHeight: 24 },
});
