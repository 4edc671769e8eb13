/*
 * Shows a batch whose child forms all came with the reply: the counts by status on top, then one
 * foldable row for each child form. The list component holds which row is open and how many are
 * mounted, and the rows get both as plain props. What a row says about its form comes from
 * childKinds, looked up by form type. Rows are known by their position, which fits as long as the
 * children keep their order.
 */
import { memo, useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { Tag } from '@/ui/controls/Tag';
import { DividerLine } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { SectionTitle } from '@/ui/layout/Section';
import { AttachmentStrip, attachmentLimit, readFiles } from '../../attachments';
import { statusTone } from '../../cards/statusTone';
import { dateOf } from '../../kinds/formFields';
import { line } from '../../kinds/lines';
import { ApprovalTimeline } from '../ApprovalRecord';
import { ApproverFaces } from '../ApproverFaces';
import { DetailLines } from '../DetailLines';
import type { ChildForm, FormDetail } from '../readFormDetail';
import { childKinds } from './childLines';
import { Fold } from './Fold';
import { ViewMore } from './ViewMore';
import '@/forms/texts';

/** The screen scrolls as a whole, so hundreds of rows would all be mounted at once. */
const ROWS_AT_A_TIME = 50;

interface RowProps {
  child: ChildForm;
  formType: string;
  position: number;
  isOpen: boolean;
  onToggle(position: number): void;
}

/**
 * Fold mounts its children only while open, so the lines, attachments and timeline of closed rows
 * cost nothing.
 */
function ChildFormView({
  child: { name, fields, approval },
  formType,
}: Pick<RowProps, 'child' | 'formType'>) {
  // A type without an entry in childKinds still shows the name line.
  const lines = childKinds[formType]?.lines(fields) ?? [];
  return (
    <>
      <DetailLines lines={[line('mobile.consts.myforms.name', name), ...lines]} />
      {attachmentLimit(formType) > 0 && <AttachmentStrip files={readFiles(fields.wire)} />}
      {approval.stages.length > 0 && (
        <>
          <DividerLine style={styles.line} />
          <ApprovalTimeline approval={approval} taskLevels />
        </>
      )}
    </>
  );
}

/**
 * memo only helps while the props stay the same. For that reason onToggle is one function for all
 * rows and takes the position, instead of a new closure for each row from the list.
 */
const BatchChildFormRow = memo(function BatchChildFormRow(props: RowProps) {
  const { child, formType, position, isOpen, onToggle } = props;
  const kind = childKinds[formType];
  return (
    <Fold
      end={
        <>
          <ApproverFaces faces={child.approval.faces} />
          <Tag text={FormConsts.getStatusName(child.status) ?? ''} tone={statusTone(child.status)} />
        </>
      }
      isOpen={isOpen}
      onToggle={() => onToggle(position)}
      subtitle={[kind && dateOf(child.fields, kind.day), child.name].filter(Boolean).join(' · ')}
      title={kind?.name(child.fields) ?? ''}
    >
      <ChildFormView child={child} formType={formType} />
    </Fold>
  );
});

/** The counts by status and the child forms of a reply of the shape `list`. One is open at a time. */
export function BatchChildFormList({ detail: { fields, children, formType } }: { detail: FormDetail }) {
  // The position of the open row; undefined means that all are closed.
  const [open, setOpen] = useState<number>();
  // With 120 child forms the list shows 50, then 100, then asks for 150. slice stops at 120, and
  // the button goes away because 150 is not below 120.
  const [shown, setShown] = useState(ROWS_AT_A_TIME);
  // The updater form reads the current position, so the function needs no dependencies and stays
  // the same. With row 3 open, pressing 3 closes it, while pressing 5 moves the opening there;
  // only the rows whose isOpen changed render again.
  const toggle = useCallback(
    (position: number) => setOpen((now) => (now === position ? undefined : position)),
    [],
  );
  // 'FormCout' is the key as the wire spells it and has to stay so.
  const counts = fields.rows('FormStatusInfos', (row) => ({
    label: FormConsts.getStatusName(row.text('Status')) ?? '',
    value: row.text('FormCout'),
  }));
  return (
    <>
      <Card title={t('mobile.module.verify.batchformstatistics')}>
        <DetailLines lines={[line('mobile.module.leavelimit.total', fields.text('FormCount')), ...counts]} />
      </Card>
      <SectionTitle title={t('mobile.module.myform.detail')} />
      {children.slice(0, shown).map((child, position) => (
        <BatchChildFormRow
          child={child}
          formType={formType}
          isOpen={position === open}
          // biome-ignore lint/suspicious/noArrayIndexKey: child forms without a task have no work item id
          key={position}
          onToggle={toggle}
          position={position}
        />
      ))}
      {shown < children.length && (
        <ViewMore onPress={() => setShown(shown + ROWS_AT_A_TIME)} shown={shown} total={children.length} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ line: { width: '100%', marginVertical: 10 } });
