import type { ReactNode } from 'react';
import { Card } from '@/ui/layout/Card';
import { AttachmentStrip, readFiles } from '../attachments';
import { systemParameter } from '../kinds/formFields';
import { ApprovalRecord } from './ApprovalRecord';
import { FormDetailHeader, type HeaderProps } from './FormDetailHeader';
import type { FormDetail } from './readFormDetail';

interface Props extends HeaderProps {
  /** The form's own cards. */
  children?: ReactNode;
  /** In place of the form's files as the reply usually lists them; null for none. */
  attachments?: ReactNode;
  /** The system parameter, such as `TravelAttachmentAmount`, by which a company switches them off. */
  attachmentParameter?: string;
  taskLevels?: boolean;
  hidesRecord?: boolean;
}

function FormFiles({ detail: { children, fields } }: { detail: FormDetail }) {
  const files = readFiles((children.length === 1 ? children[0]!.fields : fields).wire);
  if (files.length === 0) return null;
  return (
    <Card>
      <AttachmentStrip files={files} />
    </Card>
  );
}

/** What a detail view puts around its own cards: the header, the attachments and the approval record. */
export function FormDetailPage(props: Props) {
  const { children, attachments, attachmentParameter, taskLevels, hidesRecord, ...header } = props;
  const { detail } = header;
  const hidesFiles = attachmentParameter !== undefined && Number(systemParameter(attachmentParameter)) === 0;
  return (
    <>
      <FormDetailHeader {...header} />
      {children}
      {!hidesFiles && (attachments === undefined ? <FormFiles detail={detail} /> : attachments)}
      {!hidesRecord && <ApprovalRecord approval={detail.approval} taskLevels={taskLevels} />}
    </>
  );
}
