import { languageDict } from '@/core/i18n';
import { CompanyHelper } from '@/core/tenant';
import { encryptHASH } from '@/core/util/ciphers';
import { savePrivacyRedViewVersion, saveServerVersion } from '@/core/util/localCaches';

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
