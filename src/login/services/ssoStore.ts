import { LocalStore, writeCopy } from '@/core/db';

/** What a single sign-on leaves on the phone: name and token for the next start, and the page it came from. */
export const ADFSTokenStore = {
  saveADFSToken(userName: string, astoken: string): void {
    if (userName && astoken) writeCopy((tx) => tx.upsert('ADFSToken', {}, { userName, astoken }));
  },
  getADFSToken: (): string => LocalStore.first('ADFSToken')?.astoken ?? '',
  getADFSName: (): string => LocalStore.first('ADFSToken')?.userName ?? '',
  cleanADFSToken(): void {
    writeCopy((tx) => tx.delete(LocalStore.all('ADFSToken')));
  },

  /** Only the page used last is kept, whichever company's it was. */
  setADFSLoginURL(companyCode: string, loginURL: string): void {
    if (companyCode && loginURL) writeCopy((tx) => tx.upsert('ADFSLoginURL', {}, { companyCode, loginURL }));
  },
  getADFSLoginURL: (companyCode: string): string =>
    LocalStore.first('ADFSLoginURL', { companyCode })?.loginURL ?? '',
};
