/*
 * Lists the schedules that wait for a decision, page by page, and opens one on a tap. The opened
 * screen gets a callback, which it may pass on to the refusal screen, so that either kind of
 * decision can update this list. The list also reloads on the scheduleverify event, which
 * announceDecision emits.
 */
import { getYYYYMMDDFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { usePaged } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { useEvent } from '@/core/useEvent';
import { Tag } from '@/ui/controls/Tag';
import { Card } from '@/ui/layout/Card';
import { Screen } from '@/ui/layout/Screen';
import { DetailRow } from '@/ui/lists/DetailRow';
import { PagedList } from '@/ui/lists/PagedList';
import { announceDecision } from './announceDecision';
import { getWaitingSchedules, type WaitingSchedule } from './approvals';
import '../texts';

export default function Shoplists({ navigation }: ScreenProps<'Shoplists'>) {
  // The list has no filter, hence the null key; rows are told apart by their schedule id, the same
  // id that open looks for.
  const schedules = usePaged<null, WaitingSchedule>(null, {
    load: (_, { page, tag }) => getWaitingSchedules(page, tag),
    idOf: ({ id }) => id,
  });
  useEvent('scheduleverify', () => schedules.reload());

  function open(id: string) {
    // Takes no arguments, so the 1 or 0 that the deciding screens pass is ignored: a decided
    // schedule leaves the list either way.
    const callback = () => {
      // Removed at once, so the decided row need not stay visible until the reload set off by the
      // next line is answered.
      schedules.update((rows) => rows.filter((row) => row.id !== id));
      announceDecision();
    };
    navigation.navigate('ShopScheduleList', { id, callback });
  }

  // Hours are cut at the decimal point, not rounded: '37.5' shows as 37.
  return (
    <Screen onBack={navigation.goBack} scroll={false} title={t('mobile.module.home.functions.s010140')}>
      <PagedList
        empty={{ emptyTitle: t('mobile.module.common.empty') }}
        paged={schedules}
        renderRow={(row) => (
          <Card
            end={<Tag text={t('mobile.module.common.approving')} tone="warning" />}
            onPress={() => open(row.id)}
            title={row.title}
          >
            <DetailRow
              label={t('mobile.module.myform.datasection')}
              value={[row.startDate, row.endDate]
                .map((date) => getYYYYMMDDFormat(date))
                .join(` ${t('mobile.module.salary.salaryto')} `)}
            />
            <DetailRow label={t('mobile.module.approveschedule.item.shift')} value={row.personCount} />
            <DetailRow label={t('mobile.module.approveschedule.item.classes')} value={row.classCount} />
            <DetailRow
              label={t('mobile.module.approveschedule.item.shifthour')}
              value={row.hours.split('.')[0]}
            />
            <DetailRow
              label={t('mobile.module.approveschedule.item.submissiondate')}
              value={getYYYYMMDDFormat(row.submittedOn)}
            />
          </Card>
        )}
      />
    </Screen>
  );
}
