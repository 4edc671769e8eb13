/*
 * Takes a comment on one schedule and sends its refusal. The id, the comment rule and the caller's
 * callback arrive with the route, so nothing is loaded here. The typed text stays in local state
 * until the button hands it to the shared submit helper.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { NavigationState } from '@/core/navigation';
import type { ScreenProps } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { showMessage } from '@/ui/overlays/message';
import { ReasonField } from '../common/ReasonField';
import { announceDecision } from './announceDecision';
import { refuseSchedule } from './approvals';
import '../texts';

export default function ShopRefuse({ navigation, route }: ScreenProps<'ShopRefuse'>) {
  const { id, parameterValue, callback } = route.params;
  const [reason, setReason] = useState('');
  const { submit, isSubmitting } = useSubmit();
  const hint = t('mobile.module.approveschedule.refuse');

  function refuse() {
    // With rule 1, a comment of spaces alone trims to nothing, so the hint appears and no request
    // goes out. Under another rule it may stay blank, and refuseSchedule then sends null.
    if (parameterValue === 1 && !reason.trim()) return showMessage('warning', hint);
    return submit(() => refuseSchedule(id, reason.trim()), {
      success: t('mobile.module.approveschedule.refuse.success'),
      unknown: t('mobile.module.schedule.seelist'),
      // The callback made in Shoplists announces the decision itself, so announceDecision is
      // passed only for the unknown outcome.
      onTaken: () => callback?.(0),
      onUnknown: announceDecision,
      // Goes past the schedule's own screen, where goBack would land, because that schedule has
      // just been decided.
      leave: () => NavigationState.returnToIndex({ navigation }, 'Shoplists'),
    });
  }

  return (
    <Screen
      footer={
        <ActionBar>
          <Button busy={isSubmitting} onPress={refuse} title={t('mobile.module.common.ok')} />
        </ActionBar>
      }
      onBack={navigation.goBack}
      title={t('mobile.module.approveschedule.refuse.navbar.title')}
    >
      <ReasonField
        onChange={setReason}
        placeholder={hint}
        title={t('mobile.module.verify.comment')}
        value={reason}
      />
    </Screen>
  );
}
