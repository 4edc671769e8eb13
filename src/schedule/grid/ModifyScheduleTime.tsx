/*
 * Changes the times and the hours of one shift. Picking a time makes `useLatest` ask the back end
 * for the matching hours, which then fill the field, while typing hours puts an end to that until
 * a time is picked again. `send` checks the hours, saves them with the times and lets the opener
 * know through its callback.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getHHmmFormat } from '@/core/dates';
import { readTypedAmount, toFixed } from '@/core/decimal';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { amountProblemText } from '@/ui/forms/amountProblemText';
import { TextField } from '@/ui/forms/Field';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { showMessage } from '@/ui/overlays/message';
import { pickTime } from '@/ui/pickers/pickDate';
import { dateWithWeekday } from '../common/dayTexts';
import type { ShiftTimes } from '../common/shiftTimes';
import { getShiftHours } from './gridReads';
import { changeShiftTime } from './gridWrites';
import '../texts';

/**
 * Used for the check and for its message alike, so the text names the limits that were applied.
 */
const HOURS = { places: 2, max: '99.99' };

export default function ModifyScheduleTime({ navigation, route }: ScreenProps<'ModifyScheduleTime'>) {
  // `selectData` must hold at least one cell. Further ones are ignored.
  const [cell] = route.params.selectData;
  const { modifyTimeCallBack } = route.params;
  // Starts as the cell object itself, so that `times === cell` can tell that no time has been
  // picked yet.
  const [times, setTimes] = useState<ShiftTimes>(cell);
  // Without hours in the cell the field starts empty, and the confirm button stays disabled until
  // some are typed or calculated.
  const [hours, setHours] = useState(cell.hours ? toFixed(cell.hours, 2) : '');
  /** Hours typed since the last change of a time overrule the back end's. */
  const [isTyped, setTyped] = useState(false);
  // `choose` makes a new object even when the same time is picked again, so that also counts as a
  // change and asks for the hours. An answer without hours leaves the field as it was.
  const calculated = useLatest(times === cell || isTyped ? undefined : times, {
    load: async (asked, { tag }) => ({ hours: await getShiftHours(cell, asked, tag) }),
    onData: (answer) => answer.hours && setHours(toFixed(answer.hours, 2)),
  });
  // Blocks confirming, as the hours on show may still be those of the former times.
  const hasFailed = calculated.error !== undefined;
  const { submit, isSubmitting } = useSubmit();

  async function choose(field: keyof ShiftTimes, title: string) {
    const picked = await pickTime({ title, value: times[field] });
    // Nothing picked leaves the times and the typed hours as they are.
    if (!picked) return;
    const next = { ...times, [field]: picked };
    // Times compare as 'HH:mm' strings. With a first part until 12:00, a second one from 11:30 is
    // refused and the former times stay, while one from 12:00 passes. Without an `endTime1` there
    // is nothing to compare.
    if (next.endTime1 && next.endTime1 < next.startTime1)
      return showMessage('error', t('mobile.consts.basicSchedule.middleStartTimeWarning'));
    setTimes(next);
    // Lets the new times be calculated. The answer then replaces hours that were typed for the old
    // ones.
    setTyped(false);
  }

  async function send() {
    const typed = readTypedAmount(hours, HOURS);
    // A text that can't be read as an amount within the limits stops here, before anything is
    // sent.
    if (typed.problem) return showMessage('error', amountProblemText(typed.problem, HOURS));
    const { is } = await submit(() => changeShiftTime(cell, times, toFixed(typed.amount, 2)), {
      success: t('mobile.module.schedule.saved'),
      onTaken: modifyTimeCallBack,
      leave: () => navigation.goBack(),
    });
    // The write may have taken effect in this case too, so the opener is told just the same.
    if (is === 'unknown') modifyTimeCallBack();
  }

  const timeRow = (field: keyof ShiftTimes, title: string) => (
    <ListRow onPress={() => choose(field, title)} title={title} value={getHHmmFormat(times[field])} />
  );
  // Judged by the cell as it was opened, so the middle rows don't come and go during editing. One
  // of the two times is enough to show both rows, and the other can then be filled in.
  const isSplit = Boolean(cell.startTime1 || cell.endTime1);
  const hoursTitle = t('mobile.module.approveschedule.item.shifthour');

  return (
    <Screen
      footer={
        <ActionBar>
          <Button
            busy={isSubmitting || calculated.isLoading}
            disabled={hasFailed || hours === ''}
            onPress={send}
            title={t('mobile.module.common.confirm')}
          />
        </ActionBar>
      }
      onBack={navigation.goBack}
      title={t('mobile.consts.basicSchedule.modifyTime')}
    >
      <Section title={dateWithWeekday(cell.shiftDate)}>
        <ListRow title={t('mobile.module.myform.shiftname')} value={cell.shiftName} />
        {timeRow('startTime', t('mobile.module.common.startTime'))}
        {isSplit && timeRow('startTime1', t('mobile.consts.basicSchedule.middleStartTime'))}
        {isSplit && timeRow('endTime1', t('mobile.consts.basicSchedule.middleEndTime'))}
        {timeRow('endTime', t('mobile.module.common.endTime'))}
        <ListRow
          end={
            <View style={styles.hours}>
              <TextField
                accessibilityLabel={hoursTitle}
                keyboardType="decimal-pad"
                maxLength={10}
                onChangeText={(text) => {
                  setHours(text);
                  // From here on the hours are the user's own, and `useLatest` is given nothing to
                  // ask.
                  setTyped(true);
                }}
                placeholder="0.00"
                value={hours}
              />
            </View>
          }
          title={hoursTitle}
        />
      </Section>
      {hasFailed && (
        <Notice
          action={{ title: t('mobile.ui.screen.retry'), onPress: calculated.reload }}
          text={t('mobile.module.schedule.hoursfailed')}
          tone="danger"
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ hours: { width: 110, marginBottom: -12 } });
