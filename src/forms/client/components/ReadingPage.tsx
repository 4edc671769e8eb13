/*
 * Lays out a text to be read, from text keys to paragraphs, with a bar of buttons below it. The
 * keys are translated into blocks first, and each block becomes one paragraph. Without buttons of
 * its own a page gets a single one that goes back, as the header does.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { textSize, vars } from '@/ui/theme';
import '../texts';

interface Props {
  navigation: Navigation;
  /**
   * The name decides the layout: one that ends in `New` gets the large header.
   */
  route: { name: string };
  /** Text keys, as are the paragraphs. Those in a list of their own read as one block. */
  title?: string;
  heading?: string;
  paragraphs: readonly (string | readonly string[])[];
  /** In place of "Got it". */
  buttons?: ReactNode;
}

/** A guide or an agreement, in the layout that its route is named after. */
export function ReadingPage({ navigation, route, paragraphs, buttons, ...props }: Props) {
  // The agreement's title is the default, so a guide has to pass its own.
  const { title = 'mobile.module.employeeResign.agreementpage.title', heading } = props;
  const goBack = () => navigation.goBack();
  // Wrapping and flattening treats both forms alike: 'a' becomes ['a'], and ['a', 'b'] stays two
  // keys whose texts are joined by a line break. The finished block is also its React key, so two
  // paragraphs on a page must not have the same text.
  const blocks = paragraphs.map((keys) =>
    [keys]
      .flat()
      .map((key) => t(key))
      .join('\n'),
  );
  return (
    <Screen
      contentStyle={styles.page}
      footer={
        <ActionBar>{buttons ?? <Button onPress={goBack} title={t('mobile.module.clock.getit')} />}</ActionBar>
      }
      ground="white"
      onBack={goBack}
      title={t(title)}
      variant={route.name.endsWith('New') ? 'large' : 'regular'}
    >
      {heading && (
        <AppText accessibilityRole="header" style={styles.heading}>
          {t(heading)}
        </AppText>
      )}
      {blocks.map((block) => (
        <AppText key={block} style={styles.paragraph}>
          {block}
        </AppText>
      ))}
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 16, paddingHorizontal: vars.$page_horizontal_space + 4, gap: 16 },
  heading: { fontSize: textSize.heading, lineHeight: 26, fontWeight: 'bold', color: vars.$title_text_color },
  paragraph: { fontSize: textSize.body, lineHeight: 24, color: vars.$main_text_color },
});
