import { useState, useSyncExternalStore } from 'react';
import { Attachments, type AttachmentsOptions } from './Attachments';
import type { AttachmentId } from './uploads';

/** A screen's attachments; it renders again when they change. The options may change with the form. */
export function useAttachments<Id = AttachmentId>(options: AttachmentsOptions<Id> = {}): Attachments<Id> {
  const [attachments] = useState(() => new Attachments(options));
  attachments.options = options;
  useSyncExternalStore(attachments.subscribe, () => attachments.items);
  return attachments;
}
