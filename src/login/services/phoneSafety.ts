import { safeAppDeviceCheck } from '@/host/safety';
import '../texts';

/** The key of the text that says what is wrong with this phone, if anything. */
export async function cheatTip(): Promise<string | undefined> {
  const code = await safeAppDeviceCheck();
  if (code === '1' || code === '2') return 'mobile.module.login.cheat.tips';
  return code === '4' ? 'mobile.module.login.root.tips' : undefined;
}
