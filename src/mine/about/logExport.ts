import { utf8ToBytes } from '@noble/hashes/utils.js';
import { bytesToBase64 } from '@/core/crypto/bytes';
import { LocalStore } from '@/core/db';
import { device } from '@/core/device';
import { flush } from '@/core/log/store';
import { shareFile } from '@/host/documents';

const encoded = (text: string) => bytesToBase64(utf8ToBytes(text));

export function loggedDays(): number[] {
  flush();
  return LocalStore.all('APPLog').map(({ datecode }) => datecode);
}

/** Support's tools expect the file to hold Base64 text. */
export function logFile(action: string, { mobileName, mobileOS, deviceName } = device): string {
  return encoded(`设备型号:${mobileName}----系统版本:${mobileOS}----设备名称:${deviceName}\r\n${action}`);
}

/** The log was redacted as it was written; the copy lies in the cache, which the next run sweeps. */
export async function appLogExport(datecode: number): Promise<void> {
  flush();
  const content = logFile(LocalStore.first('APPLog', { datecode })?.action ?? '');
  await shareFile({
    url: `data:text/plain;base64,${encoded(content)}`,
    name: `${datecode}.log`,
    mime: 'text/plain',
  });
}
