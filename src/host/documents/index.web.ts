/*
 * Shows and shares documents by the browser's own means, with a download for files it doesn't
 * show.
 */
import { addressOf, download, fetchFile } from './browserFiles.web';
import type { DocumentsHost } from './types';

export const viewDocument: DocumentsHost['viewDocument'] = async ({ url, name, mime }) => {
  const blob = await fetchFile(url);
  // Another type, no built-in viewer or a blocked window, for which `open` gives null, ends in a
  // download.
  const isShown =
    mime === 'application/pdf' && navigator.pdfViewerEnabled && window.open(addressOf(blob, mime));
  if (!isShown) download(blob, name);
  return true;
};

export const shareFile: DocumentsHost['shareFile'] = async ({ url, name }) =>
  download(await fetchFile(url), name);

export const shareText: DocumentsHost['shareText'] = async (text) => {
  if (!navigator.share) return navigator.clipboard.writeText(text).then(() => 'copied');
  return navigator.share({ text }).then(
    () => 'shared',
    (error: DOMException) => {
      // Closing the share sheet rejects with an AbortError, which counts as an answer.
      if (error.name !== 'AbortError') throw error;
      return 'cancelled';
    },
  );
};
