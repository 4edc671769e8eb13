/*
 * Takes files in through a hidden input and hands them out through a link to a temporary object
 * URL.
 */
import { safeFileName } from './safeFileName';

const KEPT_MS = 60_000;

export function chooseFiles(accept: string, { multiple = false, camera = false } = {}): Promise<File[]> {
  const input = Object.assign(document.createElement('input'), {
    type: 'file',
    accept,
    multiple,
    hidden: true,
  });
  if (camera) input.setAttribute('capture', 'environment');
  document.body.append(input);
  return new Promise((resolve) => {
    const done = () => {
      // After a cancel there are no files, so the promise resolves with an empty array.
      resolve(Array.from(input.files ?? []));
      input.remove();
    };
    input.addEventListener('change', done);
    input.addEventListener('cancel', done);
    input.click();
  });
}

export async function fetchFile(url: string): Promise<Blob> {
  const response = await fetch(url);
  // `fetch` resolves for a 404 as well, and its error page would pass for the file.
  if (!response.ok) throw new Error(`Download failed: ${response.status}`);
  return response.blob();
}

/** The type is ours to say: a page among the files would run with the app's origin. */
export function addressOf(blob: Blob, type: string): string {
  const address = URL.createObjectURL(new Blob([blob], { type }));
  // The address keeps the blob in memory until it is revoked, so a new tab or a download has a
  // minute to read it.
  setTimeout(() => URL.revokeObjectURL(address), KEPT_MS);
  return address;
}

export function download(blob: Blob, name: string): void {
  const href = addressOf(blob, 'application/octet-stream');
  Object.assign(document.createElement('a'), { href, download: safeFileName(name) }).click();
}
