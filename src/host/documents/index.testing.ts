/*
 * Records what is viewed and shared in one mutable object. Its switches steer viewing alone:
 * `offline` makes it reject, and `hasViewer` set to false makes it resolve to false with nothing
 * recorded.
 */
import type { DocumentFile, DocumentsHost } from './types';

/** What was viewed and shared. Import it from '@/host/documents/index.testing'. */
export const documents = {
  viewed: [] as DocumentFile[],
  shared: [] as (DocumentFile | string)[],
  offline: false,
  hasViewer: true,
};

export const viewDocument: DocumentsHost['viewDocument'] = async (file) => {
  if (documents.offline) throw new Error('No network');
  if (documents.hasViewer) documents.viewed.push(file);
  return documents.hasViewer;
};
export const shareFile: DocumentsHost['shareFile'] = async (file) => void documents.shared.push(file);
export const shareText: DocumentsHost['shareText'] = async (text) => {
  documents.shared.push(text);
  return 'shared';
};
