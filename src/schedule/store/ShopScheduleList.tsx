/*
 * Shows one waiting schedule month by month and lets the user agree to it or turn it down. The
 * period and the comment rule are loaded separately, so the calendar does not depend on the rule.
 * Agreeing posts from here, while refusing only hands the id, the rule and the callback on to
 * ShopRefuse. A tap on a day opens that day with the period already loaded.
 */
import { monthsOf } from '@/core/dates/days';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { announceDecision } from './announceDecision';
import { approveSchedule, getCommentRule, getSchedulePeriod } from './approvals';
import { ShopScheduleMonthGrid } from './ShopScheduleMonthGrid';
import '../texts';

export default function ShopScheduleList({ navigation, route }: ScreenProps<'ShopScheduleList'>) {
  const { id, callback } = route.params;
  const period = useLatest(id, { load: (asked, { tag }) => getSchedulePeriod(asked, tag) });
  // The key is null because the rule does not depend on the schedule. Loading it early usually
  // spares the user a wait when refusing.
  const rule = useLatest(null, { load: (_, { tag }) => getCommentRule(tag) });
  const { submit, run, isSubmitting } = useSubmit();

  const approve = () =>
    submit(() => approveSchedule(id), {
      success: t('mobile.module.approveschedule.approve.success'),
      unknown: t('mobile.module.schedule.seelist'),
      onTaken: () => callback?.(1),
      onUnknown: announceDecision,
      leave: () => navigation.goBack(),
    });

  const refuse = () =>
    run(async () => {
      // A loaded 0 is a valid rule and is kept by ??; only a missing value is asked for again.
      const parameterValue = rule.data ?? (await getCommentRule(''));
      // The user may have left during the wait, and the refusal must not open on top of another
      // screen.
      if (navigation.isFocused()) navigation.navigate('ShopRefuse', { id, parameterValue, callback });
    });

  return (
    <Screen
      footer={
        <ActionBar>
          <Button
            onPress={refuse}
            title={t('mobile.module.approveschedule.refuse.title')}
            variant="secondary"
          />
          <Button busy={isSubmitting} onPress={approve} title={t('mobile.module.common.agree')} />
        </ActionBar>
      }
      ground="white"
      isEmpty={(data) => monthsOf(data).length === 0}
      onBack={navigation.goBack}
      state={period}
      title={t('mobile.module.home.functions.s010140')}
    >
      {(calenderData) =>
        monthsOf(calenderData).map((month) => (
          <ShopScheduleMonthGrid
            key={month}
            month={month}
            onSelect={(rowData) => navigation.navigate('ShopDayList', { id, rowData, calenderData })}
            period={calenderData}
          />
        ))
      }
    </Screen>
  );
}
