/*
 * Lets the user confirm one period and shows whether that is already done. The loaded confirmation
 * decides the state of the button until a submission that was taken overrides it locally. When the
 * outcome of a submission is unknown, the confirmation is loaded again; when loading it has
 * failed, a notice offers another try.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DayRange } from '@/core/dates/days';
import { t } from '@/core/i18n';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import type { Loadable } from '@/ui/layout/LoadState';
import { Notice } from '@/ui/layout/Notice';
import { type Confirmation, submitAttendanceState } from './AttendanceStatisticsService';
import '../texts';

interface Props {
  range: DayRange;
  confirmation: Loadable<Confirmation>;
  /** The totals on show are this period's, and up to date. */
  hasFigures: boolean;
}

export function ConfirmBar({ range, confirmation, hasFigures }: Props) {
  const { submit, isSubmitting } = useSubmit();
  // Nothing here sets this back, so it outlasts a change of range. A caller that goes on to
  // another period needs a new instance of the bar.
  const [isTaken, setTaken] = useState(false);
  const state = isTaken ? 'confirmed' : confirmation.data;
  const hasFailed = confirmation.error !== undefined;

  async function confirmPeriod() {
    const outcome = await submit(() => submitAttendanceState(range), {
      unknown: t('mobile.attendance.confirm.unknown'),
      onTaken: () => setTaken(true),
    });
    // The request may have got through although its answer did not, so the back end is asked
    // rather than either result assumed.
    if (outcome.is === 'unknown') confirmation.reload();
  }

  return (
    <>
      {hasFailed && (
        <View style={styles.notice}>
          <Notice
            action={{ title: t('mobile.ui.screen.retry'), onPress: () => confirmation.reload() }}
            text={t('mobile.attendance.confirm.nostate')}
          />
        </View>
      )}
      <ActionBar>
        <Button
          busy={isSubmitting}
          disabled={state !== 'open' || !hasFigures || hasFailed || confirmation.isLoading}
          onPress={confirmPeriod}
          title={
            state === 'confirmed' ? t('mobile.module.exception.confirmed') : t('mobile.module.common.confirm')
          }
        />
      </ActionBar>
    </>
  );
}

const styles = StyleSheet.create({ notice: { paddingBottom: 12 } });
