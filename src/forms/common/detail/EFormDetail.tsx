import { useState } from 'react';
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { Card } from '@/ui/layout/Card';
import { Section } from '@/ui/layout/Section';
import { DetailRow } from '@/ui/lists/DetailRow';
import { ListRow } from '@/ui/lists/ListRow';
import { Icon } from '@/ui/media/icon';
import { AttachmentStrip, readPersonnelFiles } from '../attachments';
import { FormDetailPage } from './FormDetailPage';
import type { FormDetail } from './readFormDetail';
import '../texts';
import '@/forms/texts';

/** A caption's key, and a field's name or what to make of the record. A row without a value (undefined) is left out. */
export type ValueRow = readonly [caption: string, value: string | ((record: Fields) => string | undefined)];

interface Entries {
  /** The field that lists them. */
  from: string;
  /** The key of what each is called. */
  name: string;
  rows: readonly ValueRow[];
  namesFiles?: boolean;
}

interface ValuesProps {
  record: Fields;
  rows: readonly ValueRow[];
  /** The attachments' caption stands there even where the record has no list of them. */
  namesFiles?: boolean;
}

const textOf = (record: Fields, field: string) =>
  /date/i.test(field) ? record.dayText(field) : record.text(field);

function Values({ record, rows, namesFiles = record.has('files') }: ValuesProps) {
  const files = readPersonnelFiles(record.raw('files'));
  return (
    <>
      {rows.map(([caption, source]) => {
        const value = typeof source === 'string' ? textOf(record, source) : source(record);
        return value !== undefined && <DetailRow key={caption} label={t(caption)} value={value} />;
      })}
      <AttachmentStrip files={files} />
      {namesFiles && files.length === 0 && <DetailRow label={t('mobile.module.common.attachment')} />}
    </>
  );
}

function EntryCards({ record, entries: { from, name, ...shown } }: { record: Fields; entries: Entries }) {
  const [showMore, setShowMore] = useState(false);
  const list = record.rows(from, (entry, at) => ({ entry, title: `${t(name)} ${at + 1}` }));
  if (list.length === 0) return null;
  return (
    <>
      <Section>
        <ListRow
          arrow={false}
          end={<Icon name={showMore ? 'ic_arrow_up' : 'ic_arrow_down'} size={18} />}
          onPress={() => setShowMore(!showMore)}
          title={t(name)}
          value={t(showMore ? 'mobile.module.notification.shift.collapse' : 'mobile.module.detail.expend')}
        />
      </Section>
      {showMore &&
        list.map(({ entry, title }) => (
          <Card key={title} title={title}>
            <Values record={entry} {...shown} />
          </Card>
        ))}
    </>
  );
}

interface Props extends Omit<ValuesProps, 'record'> {
  detail: FormDetail;
  /** Folded away at first; each has its own attachments. */
  entries?: Entries;
}

/** The detail of a form that keeps its values in `newPersonnelData`. */
export function EFormDetail({ detail, entries, ...shown }: Props) {
  const record = detail.fields.record('newPersonnelData');
  return (
    <FormDetailPage attachments={null} detail={detail}>
      <Card title={t('mobile.module.myform.detail')}>
        <Values record={record} {...shown} />
      </Card>
      {entries && <EntryCards entries={entries} record={record} />}
    </FormDetailPage>
  );
}
