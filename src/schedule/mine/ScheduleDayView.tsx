/*
 * Shows one day in detail: its shift as a card, then a section with the entries of `list`. `Shift`
 * chooses between three cards, namely nothing scheduled, a day off, or a shift with a row for each
 * of its parts.
 */
import { t } from '@/core/i18n';
import { withUnitLetter } from '@/core/i18n/units';
import { Card } from '@/ui/layout/Card';
import { Section } from '@/ui/layout/Section';
import { DetailRow } from '@/ui/lists/DetailRow';
import { ListRow } from '@/ui/lists/ListRow';
import { hoursOfPart, partsOf, rangeText } from '../common/shiftTimes';
import type { ScheduleDayDetail } from './ScheduleService';
import '../texts';

function Shift({ detail }: { detail: ScheduleDayDetail }) {
  const { shiftName, startTime, endTime, classCode, hours } = detail;
  // This has to come before the test of `classCode`: a day with nothing planned may have no code
  // either, and would then read as a day off.
  if (!shiftName && !startTime && !endTime) return <Card title={t('mobile.module.myschedule.lisitem.no')} />;
  if (!classCode) return <Card title={t('mobile.module.myschedule.lisitem.rest')} />;
  const parts = partsOf(detail);
  return (
    <Card title={shiftName}>
      {parts.map((part) => (
        <DetailRow
          key={part[0]}
          label={rangeText(...part)}
          value={withUnitLetter(parts.length > 1 ? hoursOfPart(part) : hours, 'h')}
        />
      ))}
    </Card>
  );
}

export function ScheduleDayView({ detail }: { detail: ScheduleDayDetail }) {
  return (
    <>
      <Shift detail={detail} />
      <Section title={t('mobile.module.myschedule.lisitem.business')}>
        {detail.list.map(({ className, startTime, endTime }) => (
          <ListRow
            key={`${className} ${startTime}`}
            title={className}
            value={rangeText(startTime, endTime)}
          />
        ))}
      </Section>
    </>
  );
}
