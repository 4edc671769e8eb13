export { AttachmentList } from './AttachmentList';
export { AttachmentStrip } from './AttachmentStrip';
export { type Attachment, Attachments, type AttachmentsOptions } from './Attachments';
export { type AttachedFile, readFiles, readPersonnelFiles } from './files';
export { attachmentLimit, attachmentNumber, sizeLimit } from './limits';
export { pickAttachments } from './pickAttachments';
export { type AttachmentId, type Upload, uploads } from './uploads';
export { useAttachments } from './useAttachments';
