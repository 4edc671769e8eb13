/*
 * Draws one day with its badge, shift name and times. The record decides everything: without one
 * the row shows placeholder texts, and the leave button needs a record from today on, worked hours
 * and the permission.
 */
import { getNowFormatDate } from '@/core/dates';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { checkPermissionOfModule } from '@/core/session/permissions';
import { Button } from '@/ui/controls/Button';
import { ListRow } from '@/ui/lists/ListRow';
import { DayBadge, toneOfDay } from '../common/DayBadge';
import { dateWithWeekday, getWeekText } from '../common/dayTexts';
import { leaveRoute } from '../common/leaveRoute';
import { rangeText } from '../common/shiftTimes';
import type { ShiftDayRecord } from './ScheduleService';
import '../texts';

const LEAVE = 'S010030';

/** A day of the month; working days from today on lead to the leave form. */
export function MonthScheduleRow({ date, record }: { date: string; record?: ShiftDayRecord }) {
  // The dates are compared as text, so both need the same zero-padded form with the year first.
  // Today itself counts as ahead. The check for a record also lets the badge read its ShiftType
  // below.
  const isAhead = record !== undefined && date >= getNowFormatDate();
  // Only whole hours count: 7.5 becomes 7 and is worked, 0.5 becomes 0 and is not. A missing
  // record gives NaN, which is not above 0 either.
  const isWorked = Math.trunc(Number(record?.TotalHours)) > 0;
  const times = record && isWorked ? rangeText(record.TimeFrom, record.TimeTo) : '';
  const leave = t('mobile.module.home.chart.tag.leave');
  return (
    <ListRow
      end={
        isAhead &&
        isWorked &&
        checkPermissionOfModule(LEAVE) && (
          <Button
            label={`${leave}, ${dateWithWeekday(date)}`}
            onPress={() => NavigationService.goToRouterName(leaveRoute('LeaveApply'), { data: record })}
            size="small"
            title={leave}
            variant="tinted"
          />
        )
      }
      start={
        <DayBadge
          caption={getWeekText(date)}
          date={date}
          tone={isAhead ? toneOfDay(record.ShiftType) : 'neutral'}
        />
      }
      subtitle={record ? times : t('mobile.module.myschedule.list.nodatedesc')}
      title={record?.ShiftName ?? t('mobile.module.myschedule.list.nodate')}
    />
  );
}
