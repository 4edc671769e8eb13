/*
 * Sends a complaint that consists of text alone. The text lives in this screen's state until the
 * submit hook runs the request, and the hook is given the messages for success and for an unclear
 * result, as well as the way to leave.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { TextAreaCard } from '@/ui/forms/textAreas';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { complaintBody, sendFeedback } from './feedback';
import '../texts';

export default function Suggestions({ navigation }: ScreenProps<'Suggestions'>) {
  const [text, setText] = useState('');
  const { submit, isSubmitting } = useSubmit();
  // The empty text needs no refusal here, because the button is disabled until something is typed.
  // A single space is enough to enable it.
  const send = () =>
    submit(() => sendFeedback(complaintBody(text), t('mobile.module.mine.setting.complaints.submitFailed')), {
      success: t('mobile.module.mine.setting.complaints.success'),
      unknown: t('mobile.module.mine.feedback.unclear'),
      // Goes back to the opener; there is no separate page of thanks.
      leave: () => navigation.goBack(),
    });
  return (
    <Screen
      footer={
        <ActionBar>
          <Button
            busy={isSubmitting}
            disabled={!text}
            onPress={send}
            title={t('mobile.module.common.submit')}
          />
        </ActionBar>
      }
      onBack={navigation.goBack}
      title={t('mobile.module.mine.setting.complaints')}
    >
      <Section note={t('mobile.module.mine.setting.complaints.remind')}>
        <TextAreaCard
          onChangeText={setText}
          placeholder={t('mobile.module.mine.setting.complaints.enter')}
          textValue={text}
          topLine={false}
        />
      </Section>
    </Screen>
  );
}
