import { AppConfig } from '@/core/config';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';

let loadedFor: object | undefined;

/** Loads which features want a phone number at the pass service, and the person's own. What fails is asked again next time. */
export async function getFlexiModulesAsync(): Promise<void> {
  const person = session.loginResponseData;
  if (!person || person === loadedFor) return;
  try {
    const modules = await get<{ moduleCodes?: string[] } | null>(
      UrlCatalog.zarnpassModules(),
      'zarnpassModules',
    );
    const codes = modules?.moduleCodes ?? [];
    const account =
      codes.length > 0
        ? await get<{ zarnpassAccountInfo?: { phoneNum?: string } } | null>(
            UrlCatalog.zarnpassAccount(),
            'zarnpassAccount',
          )
        : undefined;
    if (person !== session.loginResponseData) return;
    AppConfig.flexiModuleCodes = codes;
    AppConfig.zarnpassAccountInfo = account?.zarnpassAccountInfo;
    loadedFor = person;
  } catch {
    // The features work without it, save for their own check.
  }
}

/** The feature's pages need a phone number that the person hasn't given yet. */
export const needsPassAccount = (code: string): boolean =>
  AppConfig.flexiModuleCodes.includes(code) && !AppConfig.zarnpassAccountInfo?.phoneNum;
