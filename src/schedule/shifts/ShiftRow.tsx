/*
 * Draws a shift as a list row with a day badge, the weekday, times and hours, and the owner's name
 * before the shift's when there is one.
 */
import { t } from '@/core/i18n';
import { ListRow } from '@/ui/lists/ListRow';
import { DayBadge, toneOfDay } from '../common/DayBadge';
import { getMonthName, getWeekText } from '../common/dayTexts';
import { rangeText } from '../common/shiftTimes';
import type { ShiftRecord } from './pool';
import '../texts';

interface Props {
  shift: ShiftRecord;
  onPress?: () => unknown;
  /** Makes the row one of several to choose from. */
  checked?: boolean;
}

export function ShiftRow({ shift, onPress, checked }: Props) {
  const { date, owner, name, from, to, hours, dayKind } = shift;
  // Undefined and false differ for `checked`: undefined gives a plain row without a mark, false
  // gives a radio mark that isn't set. A choosing list must therefore pass a boolean for each row.
  return (
    <ListRow
      checked={checked}
      mark={checked === undefined ? undefined : 'radio'}
      onPress={onPress}
      start={<DayBadge caption={getMonthName(date)} date={date} tone={toneOfDay(dayKind)} />}
      subtitle={`${getWeekText(date)} ${rangeText(from, to)} (${hours}${t('mobile.module.changeshift.hour')})`}
      title={owner ? `${owner} · ${name}` : name}
    />
  );
}
