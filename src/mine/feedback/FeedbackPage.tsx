/*
 * Collects a face from 1 to 5, a comment and a score from 1 to 10, and sends them together. Each
 * answer has its own state, and the send function looks at all three before it builds the body.
 * Importing the faces registers the pictures that are later looked up by name. Unlike the newer
 * form, this page takes no attachments and goes back after success instead of showing a page of
 * thanks.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { refused } from '@/core/outcome';
import type { ScreenProps } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { TextAreaCard } from '@/ui/forms/textAreas';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Card } from '@/ui/layout/Card';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { Picture } from '@/ui/media/picture';
import { vars } from '@/ui/theme';
import { ratingBody, sendFeedback } from './feedback';
import { ScoreCard } from './ScoreCard';
import './faces';
import '../texts';

/**
 * Counts from 1, so upTo(3) gives 1, 2, 3. No score is ever 0, which lets the truth test on
 * sending tell a missing answer from a given one.
 */
const upTo = (max: number) => Array.from({ length: max }, (_, at) => at + 1);

/** The older feedback page: a face, a comment and a recommendation, none of them preset. */
export default function FeedbackPage({ navigation }: ScreenProps<'Feedback'>) {
  // While this is undefined every face is drawn at full strength. Choosing 2 dims the other four,
  // and a later tap can change the choice but not clear it.
  const [rating, setRating] = useState<number>();
  // Nothing is marked at first, so a recommendation that gets sent was really chosen.
  const [nps, setNps] = useState<number>();
  const [text, setText] = useState('');
  const { submit, isSubmitting } = useSubmit();
  // The button stays enabled with answers missing, and the press yields a refusal that names the
  // problem. With face 1 and a comment but no recommendation, nothing is sent. The comment is not
  // trimmed here, neither for the test nor for the body.
  const send = () =>
    submit(
      async () =>
        text && rating && nps
          ? sendFeedback(ratingBody({ text, nps, rating }), t('mobile.module.mine.feedback.submitFailed'))
          : refused(t('mobile.module.mine.feedback.fieldsalert')),
      {
        success: t('mobile.module.mine.feedback.submitSuccess'),
        unknown: t('mobile.module.mine.feedback.unclear'),
        // The page was opened on top of another screen and returns there, with its answers
        // discarded.
        leave: () => navigation.goBack(),
      },
    );
  return (
    <Screen
      footer={
        <ActionBar>
          <Button busy={isSubmitting} onPress={send} title={t('mobile.module.common.submit')} />
        </ActionBar>
      }
      onBack={navigation.goBack}
      title={t('mobile.module.mine.feedback.title')}
    >
      <Card title={t('mobile.module.mine.feedback.comment')}>
        <View accessibilityRole="radiogroup" style={styles.scale}>
          {upTo(5).map((face) => (
            <Touchable
              accessibilityLabel={`${face} / 5`}
              accessibilityRole="radio"
              aria-checked={face === rating}
              key={face}
              onPress={() => setRating(face)}
            >
              <Picture
                name={`emoticon${face}`}
                size={50}
                style={rating !== undefined && face !== rating && styles.dimmed}
              />
            </Touchable>
          ))}
        </View>
      </Card>
      <Section>
        <TextAreaCard
          keepsEmoji
          onChangeText={setText}
          placeholder={t('mobile.module.mine.feedback.content')}
          textValue={text}
          topLine={false}
        />
      </Section>
      <ScoreCard
        high={t('mobile.module.mine.feedback.willrecomm')}
        low={t('mobile.module.mine.feedback.notrecomm')}
        title={t('mobile.module.mine.feedback.recommend')}
      >
        <View accessibilityRole="radiogroup" style={styles.scale}>
          {upTo(10).map((score) => (
            <Touchable
              accessibilityLabel={`${score} / 10`}
              accessibilityRole="radio"
              aria-checked={score === nps}
              key={score}
              onPress={() => setNps(score)}
              style={[styles.box, score === nps && styles.chosen]}
            >
              <AppText style={score === nps && styles.chosenText}>{score}</AppText>
            </Touchable>
          ))}
        </View>
      </ScoreCard>
    </Screen>
  );
}

/**
 * The ten boxes share the width equally through flex, so their size follows the screen, while the
 * faces have a fixed size and are spread apart.
 */
const styles = StyleSheet.create({
  scale: { marginVertical: 8, gap: 3, flexDirection: 'row', justifyContent: 'space-between' },
  dimmed: { opacity: 0.3 },
  box: {
    flex: 1,
    height: 40,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$quiet_color,
  },
  chosen: { backgroundColor: vars.$link_text_color },
  chosenText: { color: vars.$G_color_white },
});
