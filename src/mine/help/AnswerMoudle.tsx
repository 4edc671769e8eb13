/*
 * Shows the answers to one help question as numbered cards below the question. Title and question
 * come with the route, so only the answers are loaded, by `questionId`. `Screen` takes the loading
 * state and hands the finished list to the function inside it.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { AppText } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { Screen } from '@/ui/layout/Screen';
import { textSize, vars } from '@/ui/theme';
import { getAnswers } from './helpService';
import '../texts';

export default function AnswerMoudle({ navigation, route }: ScreenProps<'AnswerMoudle'>) {
  // `CommonProblemList` supplies these by spreading a `Problem` into the params and adding the
  // title.
  const { title, description, questionId } = route.params;
  const answers = useLatest(questionId, { load: (id, { tag }) => getAnswers(id, tag) });
  // The position in the list serves as key and as card title: the second answer reads `No.2：`, or
  // just `2` in right-to-left languages.
  return (
    <Screen
      empty={{ title: t('mobile.module.home.help.empty.title') }}
      onBack={navigation.goBack}
      state={answers}
      title={title}
      top={
        <AppText accessibilityRole="header" style={styles.question}>
          {description}
        </AppText>
      }
    >
      {(list) =>
        list.map(({ number, text }) => (
          <Card key={number} title={session.isRTL ? String(number) : `No.${number}：`}>
            <AppText selectable style={styles.answer}>
              {text}
            </AppText>
          </Card>
        ))
      }
    </Screen>
  );
}

const styles = StyleSheet.create({
  question: {
    marginTop: 20,
    marginHorizontal: 20,
    fontSize: textSize.heading,
    lineHeight: 25,
    fontWeight: 'bold',
    color: vars.$title_text_color,
  },
  answer: { fontSize: textSize.body, lineHeight: 23 },
});
