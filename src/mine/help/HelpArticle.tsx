/*
 * Shows one built-in article, whichever `ArticleRoute` it is opened under. The route's name, not
 * its params, selects the parts, and each part draws what it has of heading, text and picture.
 * Importing `./pictures` registers the sketches that the parts name.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { Picture } from '@/ui/media/picture';
import { textSize, vars } from '@/ui/theme';
import { type ArticleRoute, partsOf } from './articles';
import './pictures';
import '../texts';

export default function HelpArticle({ navigation, route }: ScreenProps<ArticleRoute>) {
  // The key is the heading or else the text, so a part needs one of them, unique within its
  // article. A heading without text is drawn as the article's title, as at the top of
  // `HelpGpsPosition`.
  return (
    <Screen ground="white" onBack={navigation.goBack} title={t('mobile.module.home.help.helpcenter')}>
      {partsOf(route.name).map(({ heading, text, picture }) => (
        <View key={heading ?? text} style={styles.part}>
          {heading && (
            <AppText accessibilityRole="header" style={[styles.heading, !text && styles.title]}>
              {t(heading)}
            </AppText>
          )}
          {text && (
            <AppText selectable style={styles.text}>
              {t(text)}
            </AppText>
          )}
          {picture && <Picture name={picture} size={200} style={styles.picture} />}
        </View>
      ))}
    </Screen>
  );
}

/**
 * `title` is applied after `heading`: it replaces size and line height and keeps weight and
 * colour.
 */
const styles = StyleSheet.create({
  part: { marginTop: 20, marginHorizontal: 20, gap: 8 },
  heading: { fontSize: textSize.heading, lineHeight: 25, fontWeight: 'bold', color: vars.$title_text_color },
  title: { fontSize: 22, lineHeight: 30 },
  text: { fontSize: textSize.large, lineHeight: 26 },
  picture: { marginTop: 8, alignSelf: 'center' },
});
