/*
 * Lets a person choose the app's language from the offered ones and greets him in the one now
 * marked. A tap changes just the state of this screen; the OK button saves the choice.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { LanguageConfig, phonePosition, t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { AUTOMATIC, type Choice, chosenLanguage, offeredLanguages, saveLanguage } from '../services/language';
import '../texts';

/**
 * Languages and greetings are matched by position, so the two lists must keep the same order. A
 * language that isn't listed gives -1, where there is no greeting, and 'Hello' steps in.
 */
function greetingIn(choice: Choice): string {
  const position = choice === AUTOMATIC ? phonePosition() : LanguageConfig.languages.indexOf(choice);
  return LanguageConfig.helloType[position] ?? 'Hello';
}

export default function LanguageSetting({
  navigation,
}: ScreenProps<'LanguageSetting' | 'LanguageSettingNewUI'>) {
  const { run } = useSubmit();
  const [choice, choose] = useState(chosenLanguage);

  const save = async () => {
    // The screen closes only after saving has succeeded; otherwise it stays open with the choice
    // still marked.
    if (await run(() => saveLanguage(choice))) navigation.goBack();
  };
  return (
    <Screen
      footer={
        <ActionBar>
          <Button onPress={save} title={t('mobile.module.common.ok')} />
        </ActionBar>
      }
      onBack={navigation.goBack}
      title={t('mobile.module.mine.aboutus.languageset')}
    >
      <AppText style={styles.greeting}>{greetingIn(choice)}</AppText>
      <Section note={t('mobile.module.language.hint')}>
        {offeredLanguages().map(({ code, label }) => (
          <ListRow
            checked={code === choice}
            key={code}
            mark="radio"
            onPress={() => choose(code)}
            title={label}
          />
        ))}
      </Section>
    </Screen>
  );
}

const styles = StyleSheet.create({
  greeting: {
    marginTop: 28,
    marginBottom: 16,
    fontSize: 34,
    lineHeight: 46,
    fontWeight: 'bold',
    textAlign: 'center',
  },
});
