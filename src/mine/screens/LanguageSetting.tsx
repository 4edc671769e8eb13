import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LanguageConfig, phonePosition, t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Button } from '@/ui/controls/Button';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { Icon } from '@/ui/media/icon';
import { cardStyle, vars } from '@/ui/theme';
import { AUTOMATIC, type Choice, chosenLanguage, offeredLanguages, saveLanguage } from '../services/language';
import '../texts';

function greetingIn(choice: Choice): string {
  const position = choice === AUTOMATIC ? phonePosition() : LanguageConfig.languages.indexOf(choice);
  return LanguageConfig.helloType[position] ?? 'Hello';
}

export default function LanguageSetting({
  navigation,
}: ScreenProps<'LanguageSetting' | 'LanguageSettingNewUI'>) {
  const { run } = useSubmit();
  const [choice, choose] = useState(chosenLanguage);
  const { bottom } = useInsets();
  const save = async () => {
    if (await run(() => saveLanguage(choice))) navigation.goBack();
  };
  return (
    <View style={styles.page}>
      <Header onBack={() => navigation.goBack()} title={t('mobile.module.mine.aboutus.languageset')} />
      <ScrollView contentContainerStyle={styles.content}>
        <AppText style={styles.greeting}>{greetingIn(choice)}</AppText>
        <View
          accessibilityLabel={t('mobile.module.mine.aboutus.languageset')}
          accessibilityRole="radiogroup"
          style={styles.list}
        >
          {offeredLanguages().map(({ code, label }, at) => (
            <View key={code}>
              {at > 0 && <DividerLine style={styles.line} />}
              <Touchable
                accessibilityLabel={label}
                accessibilityRole="radio"
                activeOpacity={1}
                aria-checked={code === choice}
                onPress={() => choose(code)}
                style={styles.row}
                underlayColor={vars.$quiet_color}
              >
                <AppText style={styles.label}>{label}</AppText>
                <Icon name={code === choice ? 'checkbox_selected' : 'checkbox_common'} size={22} />
              </Touchable>
            </View>
          ))}
        </View>
        <AppText style={styles.hint}>{t('mobile.module.language.hint')}</AppText>
      </ScrollView>
      <View style={{ paddingBottom: 16 + bottom }}>
        <Button onPress={save} style={styles.mainButton} title={t('mobile.module.common.ok')} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$page_ground_color },
  content: { paddingBottom: 24 },
  greeting: { marginVertical: 28, fontSize: 34, lineHeight: 46, fontWeight: 'bold', textAlign: 'center' },
  list: { ...cardStyle, overflow: 'hidden' },
  line: { marginStart: 16 },
  row: { minHeight: 56, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1, paddingVertical: 8, fontSize: 16, lineHeight: 22 },
  hint: {
    marginVertical: 12,
    marginHorizontal: 32,
    fontSize: 13,
    lineHeight: 19,
    color: vars.$quiet_text_color,
  },
  mainButton: { alignSelf: 'stretch', marginHorizontal: 18 },
});
