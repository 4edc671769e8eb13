/*
 * Shows the start and end of a trip and passes each choice up as a partial Period. The mode
 * decides the rows: flexible asks for two moments, whole days for two dates, and half a day for
 * one date with both times below it. Nothing is kept here, so a choice shows once the parent hands
 * down the changed period.
 */
import { getHHmmFormat, getYYYYMMDDFormat, getYYYYMMDDhhmmFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { OptionCard } from '@/ui/forms/OptionCard';
import { showMessage } from '@/ui/overlays/message';
import { pickDate, pickDateTime } from '@/ui/pickers/pickDate';
import { isHalfDay, Mode, momentOf, type Period, periodProblem } from './period';
import '../texts';

interface Props {
  period: Period;
  onChange(change: Partial<Period>): void;
}

const titles = {
  start: { date: 'mobile.module.common.startdate', time: 'mobile.module.common.startTime' },
  end: { date: 'mobile.module.common.enddate', time: 'mobile.module.common.endTime' },
};
const sides = ['start', 'end'] as const;

function SideRow({ period, onChange, side }: Props & { side: 'start' | 'end' }) {
  const hasTime = period.mode === Mode.flexible;
  const title = t(titles[side][hasTime ? 'time' : 'date']);
  const value = hasTime ? momentOf(period, side) : period[`${side}Date`];
  const choose = async () => {
    const picked = await (hasTime ? pickDateTime : pickDate)({ title, value });
    if (!picked) return;
    // A date alone has no second part, so time is undefined and the change leaves the stored time
    // untouched. "2024-05-06 09:30" picked for the start gives startDate "2024-05-06" and
    // startTime "09:30".
    const [date, time] = picked.split(' ');
    const change = { [`${side}Date`]: date, ...(time && { [`${side}Time`]: time }) };
    onChange(change);
    // The period prop is still the one from before the choice, so the change is merged in here to
    // judge the new order.
    if (hasTime) showMessage('error', periodProblem({ ...period, ...change }));
  };
  return (
    <OptionCard
      detailText={hasTime ? getYYYYMMDDhhmmFormat(value) : getYYYYMMDDFormat(value)}
      isRequired
      onPress={choose}
      title={title}
    />
  );
}

/** The times of half a day are the roster's, and only shown. */
export function PeriodRows({ isSettled, ...props }: Props & { isSettled: boolean }) {
  const { period } = props;
  return (
    <>
      <SideRow {...props} side="start" />
      {isHalfDay(period) ? (
        sides.map((side) => (
          <OptionCard
            detailText={isSettled ? getHHmmFormat(period[`${side}Time`].slice(0, 5)) : '–'}
            key={side}
            title={t(titles[side].time)}
          />
        ))
      ) : (
        <SideRow {...props} side="end" />
      )}
    </>
  );
}
