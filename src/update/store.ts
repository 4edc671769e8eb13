import { AppConfig, secureAddress, settings } from '@/core/config';
import { device } from '@/core/device';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { isRecord, readTexts } from '@/core/read';
import { session } from '@/core/session';
import { openInBrowser } from '@/host/links';

const GOOGLE_PLAY = 'com.android.vending';

/** How store apps are asked for the page of an app. An address that no app on the phone takes can't be opened. */
const storeApps: Record<string, string> = {
  [GOOGLE_PLAY]: 'market://details?id=',
  'com.huawei.appmarket': 'appmarket://details?id=',
  'com.xiaomi.market': 'mimarket://details?id=',
  'com.oppo.market': 'oppomarket://details?packagename=',
  'com.heytap.market': 'oppomarket://details?packagename=',
  'com.bbk.appstore': 'vivomarket://details?id=',
  'com.sec.android.app.samsungapps': 'samsungapps://ProductDetail/',
  'com.tencent.android.qqdownloader': 'tmast://appdetails?pname=',
};

const isPage = (address: string) => /^(https?|itms-appss?|market):\/\/./i.test(address);

/** The app's page on the web: the company's own link, else the one of this build. Empty: there is none. */
export function storePage(link?: string | null): string {
  // Apps from that store may not lead to any other.
  if (AppConfig.isForGooglePlay)
    return `https://play.google.com/store/apps/details?id=${session.appBundleID}`;
  const own = device.isAndroid ? settings.appMarketUrl : settings.appStoreUrl;
  return [link ?? '', own].map(secureAddress).find(isPage) ?? '';
}

const canOpen = (address: string) =>
  openInBrowser(address).then(
    () => true,
    () => false,
  );

/** Back ends send the list as it is, or inside `data`. */
async function askForStores(): Promise<string[]> {
  const url = UrlCatalog.getStoresPackageArray({ appType: 2 });
  const reply = await get(url, 'getStoresPackageArray');
  return readTexts(isRecord(reply) ? reply.data : reply);
}

async function openStoreApp(stores: readonly string[]): Promise<boolean> {
  for (const store of stores) {
    const page = storeApps[store];
    if (page && (await canOpen(page + session.appBundleID))) return true;
  }
  return false;
}

/**
 * Leads to where the newest release is: the first store app on the back end's list that the phone has, else the link.
 * False: this phone has no way there.
 */
export async function openStore(link: string): Promise<boolean> {
  if (device.isAndroid) {
    const stores = AppConfig.isForGooglePlay
      ? [GOOGLE_PLAY]
      : await askForStores().catch((error) => {
          if (!link) throw error;
          return null;
        });
    if (await openStoreApp(stores ?? [])) return true;
  }
  return link !== '' && canOpen(link);
}
