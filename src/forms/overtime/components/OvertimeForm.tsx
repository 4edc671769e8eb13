/*
 * Builds the overtime application screen around one form object. `startValues` fills it for the
 * variant, `change` is handed to it for later edits, and `useAnswers` reports on the requests the
 * form depends on. The rows come from `blocks`, and the submit bar runs `submission` on the same
 * form.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { FormRows, type Submission, SubmitBar, useForm } from '@/forms/common/apply';
import { vornelKey } from '@/forms/common/kinds/formFields';
import { SkinContext } from '@/ui/forms/skin';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { useAnswers } from '../hooks/useAnswers';
import { checks } from '../services/checks';
import { submitOvertimeApply } from '../services/overtimeService';
import { change } from '../services/steps';
import { startValues, type Values, type Variant } from '../services/values';
import { blocks } from './blocks';
import '../texts';

const submission: Submission<Values> = {
  checks,
  send: submitOvertimeApply,
  // A function, so the text is looked up when it is needed and not when the module loads.
  success: () => t(vornelKey('mobile.module.overtime.overtimeapplys')),
};

export const overtimeTitle = () =>
  t(
    vornelKey(
      'mobile.module.overtime.overtimenavigationbartitle',
      'mobile.module.home.functions.s010040.vornel',
    ),
  );

export function OvertimeForm({ variant, goBack }: { variant: Variant; goBack(): void }) {
  const form = useForm(() => startValues(variant), change);
  const { isLoading, failedStep, reload } = useAnswers(form);
  // Stands above the submit bar only while a step has failed. A failed preset has its own text,
  // and all other steps share the one about the hours.
  const failure = failedStep && (
    <Notice
      action={{ title: t('mobile.ui.screen.retry'), onPress: reload }}
      style={styles.failure}
      text={t(failedStep === 'preset' ? 'mobile.overtime.nopreset' : 'mobile.overtime.nohours')}
    />
  );
  return (
    <SkinContext value="older">
      <Screen
        footer={
          <SubmitBar
            above={failure}
            disabled={isLoading}
            form={form}
            leave={goBack}
            submission={submission}
          />
        }
        onBack={goBack}
        title={overtimeTitle()}
      >
        <FormRows blocks={blocks} form={form} />
      </Screen>
    </SkinContext>
  );
}

const styles = StyleSheet.create({ failure: { marginTop: 0, marginHorizontal: 0 } });
