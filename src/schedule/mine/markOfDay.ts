/*
 * Turns a day's hours and events into its calendar mark.
 */
import { t } from '@/core/i18n';
import type { DayMark } from '@/ui/calendar/CalendarDay';
import { tones, vars } from '@/ui/theme';
import type { ScheduleMarkDay } from './ScheduleService';
import '../texts';

export function markOfDay(day: ScheduleMarkDay | undefined): DayMark {
  const dots = day?.hasEvent ? [vars.$G_color_mainColorLight] : [];
  // Entries keep their dot without a shift. Undefined hours pass this test and end as a working
  // day.
  if (!day || day.hours === -1) return { dots };
  return day.hours === 0
    ? { dots, color: tones.warning.color, label: t('mobile.module.myschedule.lisitem.rest') }
    : { dots, color: tones.success.color, label: t('mobile.module.schedule.workday') };
}
