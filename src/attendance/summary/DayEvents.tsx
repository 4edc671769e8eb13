/*
 * Shows one day's attendance codes and, below them, a foldable timeline of punches. The day's
 * events are loaded in every case, and a company setting picks where the punches come from: the
 * same events, or a second request for the device records. Both sources are turned into timeline
 * entries first, so the rendering below doesn't depend on which was used.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { type Call, useLatest } from '@/core/latest';
import { session } from '@/core/session';
import { getWeekText } from '@/schedule';
import { Card } from '@/ui/layout/Card';
import { LoadState } from '@/ui/layout/LoadState';
import { Section, SectionTitle } from '@/ui/layout/Section';
import { DetailRow } from '@/ui/lists/DetailRow';
import { FoldRow } from '../FoldRow';
import { getAttendanceEventDetail, getOriginPunchRecord } from './AttendanceStatisticsService';
import { getPunchRecordStatus, isException, type Punch, type PunchRole } from './punches';
import { Timeline, type TimelineEntry } from './Timeline';
import '../texts';

const labels: Record<PunchRole, string> = {
  in: 'mobile.module.clock.punchin',
  breakOut: 'mobile.consts.basicSchedule.middleStartTime',
  breakIn: 'mobile.consts.basicSchedule.middleEndTime',
  out: 'mobile.module.exception.offtime',
};

/**
 * The role can serve as key because readPunches gives a role at most once a day. An "out" punch
 * with time 17:00 and state "M" reads 17:00 here, since a time goes before the state, but is still
 * marked as an exception.
 */
const countedEntry = (punch: Punch): TimelineEntry => ({
  key: punch.role,
  title: `${t(labels[punch.role])}: ${getPunchRecordStatus(punch)}`,
  isException: isException(punch),
});

interface Props {
  date: string;
  /**
   * Neither loader reads this number; it only travels in the object that useLatest gets as its
   * input.
   */
  refreshes: number;
}

const loadEvents = ({ date }: Props, call: Call) => getAttendanceEventDetail(date, call);

const loadDevicePunches = async ({ date }: Props, call: Call): Promise<TimelineEntry[]> =>
  (await getOriginPunchRecord(date, call)).map(({ key, time, machine, address }) => ({
    key,
    title: `${t('mobile.module.login.punchtime')}: ${time}`,
    lines: [
      machine && `${t('mobile.module.clock.clockmachine')}: ${machine}`,
      address && `${t('mobile.module.clock.update.history.address')}: ${address}`,
    ].filter(Boolean),
  }));

/** A day's attendance codes and its punches: as they were counted, or as the devices took them. */
export function DayEvents(day: Props) {
  // "1" hides the punches, "2" takes them from the devices, and everything else, a missing setting
  // included, shows them as counted.
  const punchSource = session.companyResponseData?.verNine?.isShowCardDataOnCalendar;
  const [isOpen, setOpen] = useState(true);
  const events = useLatest(day, { load: loadEvents });
  // Without an input no request goes out, so the hook can be called on each render, as hooks must
  // be, whatever the setting.
  const devicePunches = useLatest(punchSource === '2' ? day : undefined, { load: loadDevicePunches });
  // Counted punches share the loading, error and reload of the events; just the data is replaced,
  // and it stays undefined until the events are there.
  const punches =
    punchSource === '2' ? devicePunches : { ...events, data: events.data?.punches.map(countedEntry) };

  return (
    <>
      <SectionTitle title={`${day.date} ${getWeekText(day.date)}`} />
      <LoadState state={events}>
        {({ codes }) => (
          <Card title={t('mobile.module.exception.attendacecode')}>
            {codes.length > 0 &&
              codes.map(({ key, name, value }) => <DetailRow key={key} label={name} value={value} />)}
          </Card>
        )}
      </LoadState>
      {punchSource !== '1' && (punchSource === '2' || events.data) && (
        <LoadState isEmpty={() => false} state={punches}>
          {(entries) => (
            <Section>
              <FoldRow
                isOpen={isOpen}
                onPress={() => setOpen(!isOpen)}
                title={t('mobile.module.clock.update.history.title')}
              />
              {isOpen && (
                <Timeline emptyText={t('mobile.module.exception.nopunchrecord')} entries={entries} />
              )}
            </Section>
          )}
        </LoadState>
      )}
    </>
  );
}
