import { LocalStore } from '@/core/db';

/** What a single sign-on leaves on the phone: name and token for the next start, and the page it came from. */
export const ADFSTokenStore = {
  saveADFSToken(userName: string, astoken: string): void {
    if (userName && astoken) LocalStore.write((tx) => tx.upsert('ADFSToken', {}, { userName, astoken }));
  },
  getADFSToken: (): string => LocalStore.first('ADFSToken')?.astoken ?? '',
  getADFSName: (): string => LocalStore.first('ADFSToken')?.userName ?? '',
  cleanADFSToken(): void {
    if (LocalStore.first('ADFSToken')) {
      LocalStore.write((tx) => tx.upsert('ADFSToken', {}, { userName: '', astoken: '' }));
    }
  },

  /** Only the page used last is kept, whichever company's it was. */
  setADFSLoginURL(companyCode: string, loginURL: string): void {
    if (companyCode && loginURL)
      LocalStore.write((tx) => tx.upsert('ADFSLoginURL', {}, { companyCode, loginURL }));
  },
  getADFSLoginURL: (companyCode: string): string =>
    LocalStore.first('ADFSLoginURL', { companyCode })?.loginURL ?? '',
};
