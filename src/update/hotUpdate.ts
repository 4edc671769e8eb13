import { AppConfig } from '@/core/config';
import { type AppEvents, emit } from '@/core/events';
import { localActionLog } from '@/core/log';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { checkForUpdate, downloadUpdate, installNow } from '@/host/updates';

let isRunning = false;
/** Whoever has chosen the next start is left alone until then. */
let isPutOff = false;

function reportChoice(isEffectiveimmediate: boolean): Promise<unknown> {
  const choice = { isEffectiveimmediate, appVersion: AppConfig.appVersion };
  return post(UrlCatalog.saveVersionEffectiveInfo(), choice, 'saveVersionEffectiveInfo').catch(() => {});
}

function putOff(): void {
  isPutOff = true;
  void reportChoice(false);
}

const REPORT_MS = 1000;

/** Punches that wait are on the phone and go out after the restart. */
async function restart(): Promise<void> {
  // Nothing is sent any more once the app has gone.
  await Promise.race([reportChoice(true), new Promise((go) => setTimeout(go, REPORT_MS))]);
  await installNow();
}

/** Nobody is disturbed there: minutes count. */
const isPunching = () => /Clock|CheckIn|Offline/.test(session.logSource);

/** Where the company wants its people to see it. Otherwise they have the new package at the next start. */
function show(share: number): void {
  if (!session.companyResponseData?.verSeven?.showHotUpdate || isPutOff || isPunching()) return;
  emit('HOT_UPDATE', { share, putOff, restart });
}

async function download(): Promise<void> {
  localActionLog('下载热更');
  try {
    await downloadUpdate(show);
    show(1);
  } catch {
    localActionLog('热更下载失败');
    emit('HOT_UPDATE');
  }
}

/** Fetches a newer script package for the company's people. Never rejects: the running one does as well. */
export async function updatePackage({ key, flag }: AppEvents['DownLoad_From_Remote']): Promise<void> {
  if (isRunning) return;
  isRunning = true;
  try {
    if (await checkForUpdate(key).catch(() => false)) await download();
    else if (flag) emit('reloadapp');
  } finally {
    isRunning = false;
  }
}
