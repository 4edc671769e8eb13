/*
 * Hands documents and text to the phone's viewer and share sheet, files by way of `localCopy`.
 */
import { Share } from 'react-native';
import { localCopy } from './localCopy';
import type { DocumentsHost } from './types';

export const viewDocument: DocumentsHost['viewDocument'] = async ({ url, name, mime }) => {
  // This stays outside the `try`, so that a failed download rejects, while a viewer that fails or
  // can't be loaded gives false.
  const uri = await localCopy(url, name);
  try {
    const viewer = await import('@react-native-documents/viewer');
    await viewer.viewDocument({ uri, mimeType: mime, headerTitle: name });
    return true;
  } catch {
    return false;
  }
};

export const shareFile: DocumentsHost['shareFile'] = async ({ url, name, mime }) => {
  const { shareAsync } = await import('expo-sharing');
  await shareAsync(await localCopy(url, name), { mimeType: mime, dialogTitle: name });
};

export const shareText: DocumentsHost['shareText'] = async (message) => {
  const { action } = await Share.share({ message });
  return action === Share.dismissedAction ? 'cancelled' : 'shared';
};
