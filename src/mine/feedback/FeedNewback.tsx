/*
 * Collects a type, a text, attachments and two scores, and sends them as one feedback. A
 * screenshot arrives in the route's parameters, either on opening or through an event while the
 * form is in front, and one effect attaches it in both cases. Sending waits for that effect's
 * work, so a picture still being compressed is not passed over. Success replaces the form with a
 * page of thanks.
 */
import { useEffect, useRef, useState } from 'react';
import { on } from '@/core/events';
import { t } from '@/core/i18n';
import { refused } from '@/core/outcome';
import type { ScreenProps } from '@/core/routes';
import { AttachmentList, attachmentNumber, sizeLimit, useAttachments } from '@/forms/common/attachments';
import { compressImage } from '@/host/images';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Chip, Chips } from '@/ui/controls/Chip';
import { StepSlider } from '@/ui/controls/StepSlider';
import { TextAreaCard } from '@/ui/forms/textAreas';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Card } from '@/ui/layout/Card';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { showMessage } from '@/ui/overlays/message';
import { feedbackBody, sendFeedback } from './feedback';
import { ScoreCard } from './ScoreCard';
import '../texts';

/**
 * Counted in UTF-16 units, so one emoji may count as two: nine digits are too few, while "Slow
 * list 🐌" has twelve.
 */
const SHORTEST = 10;

const types = [
  'mobile.module.mine.newfeedback.suggest_one',
  'mobile.module.mine.newfeedback.suggest_two',
  'mobile.module.mine.newfeedback.suggest_three',
  'mobile.module.mine.newfeedback.suggest_four',
];

export default function FeedNewback({ navigation, route }: ScreenProps<'FeedNewback'>) {
  const [type, setType] = useState('');
  const [text, setText] = useState('');
  // Both scores start at their highest value and are sent even when the person never touches the
  // sliders.
  const [nps, setNps] = useState(10);
  const [rating, setRating] = useState(5);
  const files = useAttachments({ limit: attachmentNumber });
  const { submit, isSubmitting } = useSubmit();

  // The form in front takes the picture here, and the background listener stands back for it. When
  // another screen is in front, that listener navigates instead.
  useEffect(
    () =>
      on('goToFeedbacK', (imageData) => {
        if (navigation.isFocused()) navigation.setParams({ imageData });
      }),
    [navigation],
  );
  const screenshot = route.params?.imageData;
  // Holds the attaching that is under way, as true or false to come, and undefined when there is
  // none. A ref serves because no rendering depends on it.
  const adding = useRef<Promise<boolean>>(undefined);
  // Screenshots are compared as objects, so two with the same path are still attached one after
  // the other.
  useEffect(() => {
    if (!screenshot?.filePath) return;
    adding.current = compressImage(screenshot.filePath, sizeLimit())
      .then((image) => {
        // The person did not pick this file by hand and might not notice that a full list left it
        // out.
        if (files.room === 0) showMessage('warning', t('mobile.attachments.leftout'));
        files.add([image]);
      })
      .then(
        () => true,
        () => {
          showMessage('error', t('mobile.module.mine.feedback.noscreenshot'));
          return false;
        },
      )
      .finally(() => {
        adding.current = undefined;
      });
  }, [screenshot, files]);

  const send = () =>
    submit(
      async () => {
        // Only false stops the sending: undefined means nothing was pending. The failed picture
        // has been announced by then, and the next press sends without it.
        if ((await adding.current) === false) return refused(t('mobile.module.mine.feedback.noscreenshot'));
        const body = feedbackBody({ type, text, nps, rating, images: files.images });
        return sendFeedback(body, t('mobile.module.mine.feedback.submitFailed'));
      },
      {
        unknown: t('mobile.module.mine.feedback.unclear'),
        // Clearing the stack first keeps the sent form from being reached again by going back.
        leave() {
          navigation.popToTop();
          navigation.navigate('FeedbackSuccess');
        },
      },
    );

  const recommend = t('mobile.module.mine.feedback.recommend');
  const satisfied = t('mobile.module.mine.feedback.SatisfiedTitle');
  return (
    <Screen
      footer={
        <ActionBar>
          <Button
            busy={isSubmitting}
            disabled={!type || text.length < SHORTEST}
            onPress={send}
            title={t('mobile.module.common.submit')}
          />
        </ActionBar>
      }
      onBack={navigation.goBack}
      title={t('mobile.module.mine.feedback.title')}
    >
      <Card title={t('mobile.module.mine.newfeedback.title')}>
        <Chips>
          {types.map((key) => (
            <Chip key={key} onPress={() => setType(t(key))} selected={type === t(key)} title={t(key)} />
          ))}
        </Chips>
      </Card>
      <Section>
        <TextAreaCard
          keepsEmoji
          onChangeText={setText}
          placeholder={t('mobile.module.mine.newfeedback.text')}
          textValue={text}
          topLine={false}
        />
        <AttachmentList attachments={files} />
      </Section>
      <ScoreCard
        high={t('mobile.module.mine.feedback.willrecomm')}
        low={t('mobile.module.mine.feedback.notrecomm')}
        score={nps}
        title={recommend}
      >
        <StepSlider label={recommend} max={10} onChange={setNps} value={nps} />
      </ScoreCard>
      <ScoreCard
        high={t('mobile.module.mine.feedback.Satisfied')}
        low={t('mobile.module.mine.feedback.UnSatisfied')}
        score={rating}
        title={satisfied}
      >
        <StepSlider label={satisfied} max={5} onChange={setRating} value={rating} />
      </ScoreCard>
    </Screen>
  );
}
