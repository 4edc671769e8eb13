import type { Fields } from '@/core/read';
import { Card } from '@/ui/layout/Card';
import { Section } from '@/ui/layout/Section';
import {
  type AttachedFile,
  AttachmentList,
  AttachmentStrip,
  attachmentLimit,
  readFiles,
  uploads,
  useAttachments,
} from '../attachments';
import type { FormDetail } from './readFormDetail';

function AddingPanel({ files, room, processId }: { files: AttachedFile[]; room: number; processId: string }) {
  const added = useAttachments({ limit: room, upload: uploads.toForm(processId) });
  return (
    <Section>
      <AttachmentList attachments={added} canRemoveUploaded={false} existing={files} />
    </Section>
  );
}

interface Props {
  detail: FormDetail;
  /** Whose files: the form or one of its child forms. */
  form: Fields;
  /** See `mayAttach.ts`. */
  mayAdd?: boolean;
}

/** The attachments of a submitted form, for `FormDetailPage`. Nothing where the company has switched them off. */
export function AttachView({ detail, form, mayAdd }: Props) {
  const limit = attachmentLimit(detail.formType);
  const files = readFiles(form.wire);
  const room = limit - files.length;
  if (limit === 0) return null;
  // A reload lists what was added here among the form's own files.
  if (mayAdd && room > 0)
    return <AddingPanel files={files} key={room} processId={detail.head.id} room={room} />;
  return (
    files.length > 0 && (
      <Card>
        <AttachmentStrip files={files} />
      </Card>
    )
  );
}
