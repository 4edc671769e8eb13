import { useEffect, useEffectEvent, useState } from 'react';
import { t } from '@/core/i18n';
import { RequestError } from '@/core/net';
import { isNotDone } from '@/core/outcome';
import type { Fields } from '@/core/read';
import type { PickedImage } from '@/host/images/types';
import { Card } from '@/ui/layout/Card';
import { Section } from '@/ui/layout/Section';
import { confirm } from '@/ui/overlays/confirm';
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
import '../attachments/texts';

interface AddingProps {
  files: AttachedFile[];
  room: number;
  processId: string;
  reload(): unknown;
}

function AddingPanel({ files, room, processId, reload }: AddingProps) {
  /** Photos whose answer was lost. The form may hold them, and none can be taken out of it again. */
  const [unclear] = useState(() => new Set<PickedImage>());
  const send = uploads.toForm(processId);
  const added = useAttachments({
    limit: room,
    async upload(image, index) {
      const text = t('mobile.attachments.unclear');
      if (unclear.has(image) && !(await confirm({ message: t('mobile.attachments.unclear.question') })))
        throw new RequestError({ text });
      return send(image, index).catch((error) => {
        if (isNotDone(error)) throw error;
        unclear.add(image);
        throw new RequestError({ text });
      });
    },
  });

  const failed = added.items.filter(({ state }) => state === 'failed');
  const isSettled = added.items.every(({ state }) => state === 'uploaded' || state === 'failed');
  // The reloaded form lists what it holds, and this panel starts anew: others that failed would be gone with it.
  const wantsReload = isSettled && failed.length > 0 && failed.every(({ image }) => unclear.has(image));
  const reloadNow = useEffectEvent(reload);
  useEffect(() => {
    if (wantsReload) reloadNow();
  }, [wantsReload]);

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
  reload?(): unknown;
}

/** The attachments of a submitted form, for `FormDetailPage`. Nothing where the company has switched them off. */
export function AttachView({ detail, form, mayAdd, reload = () => {} }: Props) {
  const limit = attachmentLimit(detail.formType);
  const files = readFiles(form.wire);
  const room = limit - files.length;
  if (limit === 0) return null;
  // A reload lists what was added here among the form's own files.
  if (mayAdd && room > 0)
    return <AddingPanel files={files} key={room} processId={detail.head.id} reload={reload} room={room} />;
  return (
    files.length > 0 && (
      <Card>
        <AttachmentStrip files={files} />
      </Card>
    )
  );
}
