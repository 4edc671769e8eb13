/*
 * Lets an employee appeal one attendance exception: choose a reason, correct the punch time, add a
 * remark and attachments, and send. The rules from `appealRules` decide which of these fields
 * appear and how they are checked. The fields live in local state; `send` gathers them into an
 * appeal, has `appealProblem` check it, and only then hands it to `submitExceptionApply`.
 * Afterwards events tell the other screens to reload.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { getHHmmFormat, getYYYYMMDDhhmmFormat } from '@/core/dates';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { AttachmentList, useAttachments } from '@/forms/common/attachments';
import { withRecord } from '@/login/withRecord';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { FormSection } from '@/ui/forms/FormSection';
import { OptionCard } from '@/ui/forms/OptionCard';
import { SkinContext } from '@/ui/forms/skin';
import { TextAreaCard } from '@/ui/forms/textAreas';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { showMessage } from '@/ui/overlays/message';
import { pick } from '@/ui/pickers/pick';
import { pickDateTime, pickTime } from '@/ui/pickers/pickDate';
import { AbnormalInfoItem } from './AbnormalInfoItem';
import { appealProblem, appealRules, firstPunchTime, submitExceptionApply } from './appeal';
import { getExceptionReasonFromServer, type Reason } from './exceptionService';
import '../texts';

function ExceptionAppealForm({ navigation, route }: ScreenProps<'ExceptionSubmit'>) {
  const { attendanceData: record, dateColor, refreshListCallback } = route.params;
  // The function is passed, not called, so the rules are worked out once and can't change under a
  // half-filled form.
  const [rules] = useState(appealRules);
  const reasons = useLatest(rules.hasReasons || undefined, {
    load: (_, { tag }) => getExceptionReasonFromServer(tag),
  });
  // Holds only what the user picked; the preselected reason is derived below and not stored here.
  const [chosen, setChosen] = useState<Reason>();
  const [punchTime, setPunchTime] = useState(firstPunchTime(record, rules));
  const [remark, setRemark] = useState('');
  const files = useAttachments(rules.attachments);
  const { submit, isSubmitting } = useSubmit();

  // With the newer skin the first loaded reason counts as chosen until the user picks another.
  // With the older one it stays undefined, and `appealProblem` asks for a reason.
  const reason = chosen ?? (rules.skin === 'newer' ? reasons.data?.[0] : undefined);
  // True only once an empty list has arrived: while loading, or after a failure, `data` is
  // undefined and the comparison fails.
  const hasNoneToChoose = rules.skin === 'newer' && reasons.data?.length === 0;
  // The space divides date and time: "YYYY-MM-DD 08:30" has a date, "08:30" has none.
  const hasDate = punchTime.includes(' ');
  const reasonTitle = t('mobile.module.exception.appealreason');
  const timeTitle = t('mobile.module.verify.modifypunchtime');

  async function chooseReason() {
    const picked = await pick({
      title: reasonTitle,
      options: reasons.data ?? [],
      label: ({ text }) => text,
      // Compares by identity, which works because the default reason and the picked one are
      // objects from the loaded list.
      isSelected: (option) => option === reason,
    });
    // Closing the picker without a choice keeps the earlier reason.
    if (picked) setChosen(picked);
  }

  async function chooseTime() {
    // A record without a planned date starts with a bare time such as "08:30". The exception's own
    // date is put before it, since this picker works on both.
    const picked = await (rules.choosesDate
      ? pickDateTime({ title: timeTitle, value: hasDate ? punchTime : `${record.date} ${punchTime}` })
      : pickTime({ title: timeTitle, value: punchTime }));
    if (picked) setPunchTime(picked);
  }

  // Runs for an unknown outcome as well as for an accepted appeal, because the appeal may have
  // been recorded although no answer came.
  function refreshOthers() {
    emit('UPDATE_EXCEPTION_DATA');
    emit('REFRESH_CORNER_EVENT', true);
  }

  async function send() {
    const appeal = { record, reason, punchTime, remark };
    // If the back end offers no reasons, the check is skipped, as it would demand a reason that
    // can't be chosen. The remark is optional then too.
    const problem = hasNoneToChoose ? undefined : appealProblem(appeal, rules);
    if (problem) return showMessage('error', problem);
    Keyboard.dismiss();
    await submit(() => submitExceptionApply(appeal, files, rules), {
      success: t('mobile.module.exception.submitsuccess'),
      unknown: t('mobile.attendance.appeal.unknown'),
      // The caller's own callback runs only here, when the appeal is known to have been taken.
      onTaken() {
        refreshOthers();
        refreshListCallback?.();
      },
      onUnknown: refreshOthers,
      leave: () => navigation.goBack(),
    });
  }

  // The skin wraps the whole screen, so that the card and the form fields follow the same layout
  // as the rules. Sending is disabled while reasons load; if loading failed, `reason` stays
  // undefined and the check in `send` stops the appeal. The time card appears only for a reason
  // that allows a correction.
  return (
    <SkinContext value={rules.skin}>
      <Screen
        footer={
          <ActionBar>
            <Button
              busy={isSubmitting}
              disabled={reasons.isLoading}
              onPress={send}
              title={
                isSubmitting ? t('mobile.module.exception.submitingappeal') : t('mobile.module.common.submit')
              }
            />
          </ActionBar>
        }
        onBack={navigation.goBack}
        title={t('mobile.module.exception.appeal')}
      >
        <AbnormalInfoItem dateColor={dateColor} record={record} />
        {reasons.error !== undefined && (
          <Notice
            action={{ title: t('mobile.ui.screen.retry'), onPress: () => reasons.reload() }}
            text={t('mobile.attendance.appeal.noreasons')}
          />
        )}
        <FormSection>
          {rules.hasReasons && !hasNoneToChoose && (
            <OptionCard
              detailText={reason?.text ?? ''}
              disabled={!reasons.data}
              isRequired
              onPress={chooseReason}
              title={reasonTitle}
            />
          )}
          {reason?.correctsTime && (
            <OptionCard
              detailText={hasDate ? getYYYYMMDDhhmmFormat(punchTime) : getHHmmFormat(punchTime)}
              onPress={chooseTime}
              title={timeTitle}
            />
          )}
          <TextAreaCard
            isRequired={!rules.hasReasons}
            maxLength={rules.remarkLength}
            onChangeText={setRemark}
            placeholder={t('mobile.module.exception.inputreason')}
            textValue={remark}
            title={t('mobile.module.common.detailreason')}
          />
        </FormSection>
        {files.limit > 0 && (
          <FormSection>
            <AttachmentList attachments={files} />
          </FormSection>
        )}
      </Screen>
    </SkinContext>
  );
}

/**
 * The title is a function, so the text is looked up when it is needed and not while the module
 * loads.
 */
export default withRecord('parameters', () => t('mobile.module.exception.appeal'), ExceptionAppealForm);
