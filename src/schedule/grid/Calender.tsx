/*
 * Lets the user mark a run of days in a month calendar and hands it to the grid. Only the two ends
 * are kept in state. The dates between them are worked out on each render, and serve both as the
 * marked days and as the answer.
 */
import { useState } from 'react';
import { getNowFormatDate, getYYYYMMDDFormat } from '@/core/dates';
import { datesOf, monthOf } from '@/core/dates/days';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { NavigationState } from '@/core/navigation';
import type { ScreenProps } from '@/core/routes';
import { MonthCalendar } from '@/ui/calendar/MonthCalendar';
import { addMonths } from '@/ui/calendar/weeks';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import '../texts';

/**
 * In May 2024 the earliest month on offer is November 2023.
 */
const MONTHS_BACK = 6;

/** The first tap sets the start; later ones set the end, and can then only bring it nearer. */
export default function Calender({ navigation }: ScreenProps<'Calender'>) {
  const present = monthOf(getNowFormatDate());
  const [month, setMonth] = useState(present);
  const [{ start, end }, setRange] = useState<{ start?: string; end?: string }>({});
  // With no end yet, the range is the start day alone, which can already be confirmed.
  const dates = start ? datesOf({ startDate: start, endDate: end ?? start }) : [];

  function done() {
    // Goes back past CycleDate, which opened this screen, to the grid. The event then delivers the
    // dates.
    NavigationState.returnToIndex({ navigation }, 'BasicSchedule');
    emit('SpecificDate', dates);
  }

  // Dates in YYYY-MM-DD form sort as strings in the order of time, so `markOf` can compare them
  // directly. An end that isn't set falls back to the day itself, which disables nothing on that
  // side.
  return (
    <Screen
      actions={[
        { title: t('mobile.module.schedule.startover'), disabled: !start, onPress: () => setRange({}) },
      ]}
      footer={
        <ActionBar>
          <Button disabled={!start} onPress={done} title={t('mobile.module.common.ok')} />
        </ActionBar>
      }
      onBack={navigation.goBack}
      title={t('mobile.module.schedule.specificdate')}
    >
      <MonthCalendar
        markOf={(date) => ({ disabled: date < (start ?? date) || date > (end ?? date) })}
        minMonth={addMonths(present, -MONTHS_BACK)}
        month={month}
        onMonth={setMonth}
        onSelect={(date) => setRange(start ? { start, end: date } : { start: date })}
        selected={dates}
      />
      <Section>
        <ListRow title={t('mobile.module.common.startdate')} value={getYYYYMMDDFormat(start)} />
        <ListRow title={t('mobile.module.common.enddate')} value={getYYYYMMDDFormat(end)} />
      </Section>
    </Screen>
  );
}
