/*
 * Shows attached files as a strip, or just the attachment label without a value when the list is
 * empty. The card variant wraps the same output for use as a section of a page.
 */
import { t } from '@/core/i18n';
import { Card } from '@/ui/layout/Card';
import { DetailRow } from '@/ui/lists/DetailRow';
import { type AttachedFile, AttachmentStrip } from '../../common/attachments';

/** An approver is told that there are none. */
export const Files = ({ files }: { files: readonly AttachedFile[] }) =>
  files.length > 0 ? (
    <AttachmentStrip files={files} />
  ) : (
    <DetailRow label={t('mobile.module.common.attachment')} />
  );

export const FilesCard = ({ files }: { files: readonly AttachedFile[] }) => (
  <Card>
    <Files files={files} />
  </Card>
);
