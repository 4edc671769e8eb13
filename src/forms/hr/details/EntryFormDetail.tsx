/*
 * Shows an entry application as one card for each document. The documents hold groups of fields,
 * and those become labelled lines followed by their files.
 */
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { Card } from '@/ui/layout/Card';
import { SectionTitle } from '@/ui/layout/Section';
import { readFiles } from '../../common/attachments';
import { DetailLines } from '../../common/detail/DetailLines';
import { FormDetailPage } from '../../common/detail/FormDetailPage';
import type { DetailProps } from '../../common/kinds/types';
import { Files } from './Files';
import '../texts';

function lineOf(field: Fields) {
  const value = field.text('QASDefaultValue');
  // The onboarding page saves this word for a field that was left empty.
  return { label: field.text('Title'), value: value === 'undefined' ? '' : value };
}

/**
 * The lines of all groups are flattened into a single list, while files stay one block per group
 * below it. Groups have no id, so their position is the key.
 */
function EntryCard({ item }: { item: Fields }) {
  return (
    <Card title={item.text('Title')}>
      <DetailLines lines={item.rows('FieldList', (group) => group.rows('FieldInfoList', lineOf)).flat()} />
      {item.rows('FieldList', (group, nth) => (
        <Files files={readFiles(group.wire)} key={nth} />
      ))}
    </Card>
  );
}

export default function EntryFormDetail({ detail }: DetailProps) {
  const form = detail.fields;
  // The first record of the approval list gives the name in the head. The default applies only if
  // that list has no first record.
  const [submitter = detail.head.name] = form.rows('ApprovalInfoList', (record) => record.text('Approver'));
  const cards = form.rows('EntryDatailList', (item, nth) => <EntryCard item={item} key={nth} />);
  return (
    <FormDetailPage
      attachments={null}
      detail={detail}
      head={{ name: submitter }}
      title={t('mobile.module.entry.title')}
    >
      {cards.length > 0 && <SectionTitle title={t('mobile.module.entry.applicationdocuments')} />}
      {cards}
    </FormDetailPage>
  );
}
