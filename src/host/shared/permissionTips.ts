import { Alert, Platform } from 'react-native';

export type Need = 'requestGPSorBTH' | 'requestCameraAndStorage' | 'requestCamera';
type Tips = Record<Need | 'title' | 'ok', string>;

let tips: (() => Tips) | undefined;
const told = new Map<Need, Promise<void>>();

/** They are read when they are shown, in the language of that moment. */
export function setPermissionTips(read: () => Tips): void {
  tips = read;
}

/**
 * Android's own question has no room for a reason, so the app gives it first: once in a run, and only where the
 * question will follow. iPhones show the texts of the build.
 */
export async function explainPermission(
  need: Need,
  status: () => Promise<{ granted: boolean; canAskAgain?: boolean }>,
): Promise<void> {
  if (Platform.OS !== 'android' || !tips) return;
  const now = await status().catch(() => undefined);
  if (!now || now.granted || now.canAskAgain === false) return;
  if (!told.has(need)) {
    const { title, ok, [need]: reason } = tips();
    const shown = new Promise<void>((read) =>
      Alert.alert(title, reason, [{ text: ok, onPress: () => read() }], { onDismiss: read }),
    );
    told.set(need, shown);
  }
  await told.get(need);
}
