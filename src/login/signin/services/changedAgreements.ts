import { encryptHASH } from '@/core/crypto';
import {
  readPrivacyRedViewVersion,
  readServerVersion,
  savePrivacyRedViewVersion,
  saveServerVersion,
} from '@/core/db/localCaches';
import { getCurrentLanguage, languageDict } from '@/core/i18n';
import { CompanyHelper } from '@/core/tenant';
import { getCommonPrivacy } from '../../services/agreements';

const companyHelper = new CompanyHelper();

/** The service agreement as it stands now has been read, in whatever language. */
export async function updateLocalServerVersion(): Promise<void> {
  const { getServerLanguage } = await import('@/core/i18n/agreement');
  const digests = Object.entries(languageDict()).map(([code, table]) => [
    code,
    encryptHASH(getServerLanguage(table)),
  ]);
  saveServerVersion(companyHelper.getCompanyCode(), JSON.stringify(Object.fromEntries(digests)));
}

/** The same for the privacy agreement, given its text. */
export function updateLocalPrivacyRedViewVersion(text: string): void {
  savePrivacyRedViewVersion(companyHelper.getCompanyCode(), text && encryptHASH(text));
}

/** The text of the privacy agreement when it has changed since it was last read on this phone. */
export async function changedPrivacyText(): Promise<string | undefined> {
  const text = (await getCommonPrivacy())?.appZarnList?.[0]?.protocolContent;
  if (text === undefined) return undefined;
  const read = readPrivacyRedViewVersion(companyHelper.getCompanyCode());
  if (read === undefined) updateLocalPrivacyRedViewVersion(text);
  return read !== undefined && read !== encryptHASH(text) ? text : undefined;
}

/** Whether the service agreement has changed in the current language. */
export async function isServiceTextChanged(): Promise<boolean> {
  const read = readServerVersion(companyHelper.getCompanyCode());
  if (!read) {
    await updateLocalServerVersion();
    return false;
  }
  const [{ getServerLanguage }, language] = await Promise.all([
    import('@/core/i18n/agreement'),
    getCurrentLanguage(),
  ]);
  return read[language] !== encryptHASH(getServerLanguage(languageDict()[language]));
}
