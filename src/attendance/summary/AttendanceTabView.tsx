/*
 * Shows the chosen pay period either as totals with a confirmation bar or as a calendar.
 * usePayPeriod supplies the period and its range, and the three loads hang on that range: an
 * undefined one holds a load back. Choosing a period or pulling to refresh goes through reload,
 * which serves only the view on show.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { Button } from '@/ui/controls/Button';
import { LoadState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import type { Period } from '../periods';
import { AttendanceCalendarView } from './AttendanceCalendarView';
import {
  fetchAttendanceState,
  getAttendanceCalendar,
  getAttendanceTotals,
} from './AttendanceStatisticsService';
import { ConfirmBar } from './ConfirmBar';
import { PeriodHeader } from './PeriodHeader';
import { type AttendanceSection, getAttendanceType } from './totals';
import { usePayPeriod } from './usePayPeriod';
import '../icons';
import '../texts';

/**
 * The counted days travel with the press, so the detail screen needs no request of its own.
 */
function Totals({ sections, navigation }: { sections: AttendanceSection[]; navigation: Navigation }) {
  return sections.map((section) => (
    <Section key={section.key} title={getAttendanceType(section.kind)}>
      {section.items.map(({ key, name, count, days }) => (
        <ListRow
          key={key}
          onPress={() => navigation.navigate('AttendanceDetail', { attendanceDetailData: days, name })}
          title={name}
          value={count}
        />
      ))}
    </Section>
  ));
}

/** A period's totals with its confirmation, or its calendar. */
export function AttendanceTabView({ navigation }: { navigation: Navigation }) {
  // Without verNine both switches are undefined, so there is neither a calendar button nor a
  // confirmation.
  const { enableCalendarView, isShowAttendanceConfirmButton } = session.companyResponseData?.verNine ?? {};
  const payPeriod = usePayPeriod();
  const { period, range } = payPeriod;
  const [isCalendar, setCalendar] = useState(false);
  /** Its calendar is kept while the list is on show. */
  const [calendarPeriod, setCalendarPeriod] = useState<Period>();
  // A counter and not a flag, so that two reloads in a row are both seen as a change.
  const [refreshes, setRefreshes] = useState(0);

  // Undefined under the calendar, which keeps the totals and the confirmation from loading there.
  const listed = isCalendar ? undefined : range;
  const totals = payPeriod.stateOf(useLatest(listed, { load: getAttendanceTotals }));
  const confirmation = useLatest(isShowAttendanceConfirmButton ? listed : undefined, {
    load: fetchAttendanceState,
  });
  // The range stays in place after a return to the list, so the marks need not be fetched again.
  // If the calendar was opened for period 1 and the list then moves to -1, the two differ and the
  // calendar waits until it is opened.
  const calendar = payPeriod.stateOf(
    useLatest(isCalendar || calendarPeriod === period ? range : undefined, { load: getAttendanceCalendar }),
  );

  function reload() {
    setRefreshes(refreshes + 1);
    return isCalendar ? calendar.reload() : Promise.all([totals.reload(), confirmation.reload()]);
  }

  // isCalendar still holds the old view throughout this call, so the statistics are reloaded on
  // the way back to the list. The period is noted in both directions, which also catches one
  // chosen while the calendar was showing.
  function switchView() {
    setCalendar(!isCalendar);
    setCalendarPeriod(period);
    if (isCalendar) void payPeriod.statistics.reload();
  }

  const empty = { title: t('mobile.module.clock.noattendance'), text: t('mobile.module.clock.timeclock') };
  // The bar needs the company's switch, the list view with a known range and at least one section
  // of totals.
  const mayConfirm = isShowAttendanceConfirmButton && listed && Boolean(totals.data?.length);
  // The period as key remounts the bar and the calendar, so a selected day is not carried into
  // another range. The calendar is never treated as empty, because a period without marks still
  // has days to show.
  return (
    <Screen
      footer={
        mayConfirm && (
          <ConfirmBar
            confirmation={confirmation}
            hasFigures={!totals.isLoading && totals.error === undefined}
            key={period}
            range={listed}
          />
        )
      }
      header={
        <PeriodHeader onPress={() => payPeriod.choose(reload)} payPeriod={payPeriod}>
          {enableCalendarView && (
            <Button
              icon={isCalendar ? 'attendance_list' : 'attendance_calendar'}
              onPress={switchView}
              size="small"
              title={
                isCalendar ? t('mobile.module.exception.listview') : t('mobile.module.exception.calview')
              }
              variant="tinted"
            />
          )}
        </PeriodHeader>
      }
      onRefresh={reload}
    >
      {isCalendar ? (
        <LoadState empty={empty} isEmpty={() => false} state={calendar}>
          {(marks) =>
            range && <AttendanceCalendarView key={period} marks={marks} range={range} refreshes={refreshes} />
          }
        </LoadState>
      ) : (
        <LoadState empty={empty} state={totals}>
          {(sections) => <Totals navigation={navigation} sections={sections} />}
        </LoadState>
      )}
    </Screen>
  );
}
