import { File } from 'expo-file-system';
import { Share } from 'react-native';
import { localCopy } from './localCopy';
import type { DocumentsHost } from './types';

export const viewDocument: DocumentsHost['viewDocument'] = async ({ url, name, mime }) => {
  const uri = await localCopy(url, name);
  try {
    const viewer = await import('@react-native-documents/viewer');
    await viewer.viewDocument({ uri, mimeType: mime, headerTitle: name });
    return true;
  } catch {
    return false;
  }
};

export const pickDocument: DocumentsHost['pickDocument'] = async (mimes) => {
  const { getDocumentAsync } = await import('expo-document-picker');
  const asset = (await getDocumentAsync({ type: mimes ?? '*/*' })).assets?.[0];
  if (!asset) return undefined;
  const file = new File(asset.uri);
  return {
    name: asset.name,
    mime: asset.mimeType ?? '',
    size: asset.size ?? file.size,
    read: () => file.base64(),
  };
};

export const shareFile: DocumentsHost['shareFile'] = async ({ url, name, mime }) => {
  const { shareAsync } = await import('expo-sharing');
  await shareAsync(await localCopy(url, name), { mimeType: mime, dialogTitle: name });
};

export const shareText: DocumentsHost['shareText'] = async (message) => {
  const { action } = await Share.share({ message });
  return action === Share.dismissedAction ? 'cancelled' : 'shared';
};
