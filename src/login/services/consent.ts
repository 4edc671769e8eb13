import { rememberedUser } from '@/core/accounts';
import { AppConfig } from '@/core/config';
import { getConfig, LocalStore, writeCopy } from '@/core/db';
import type { Way } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';

/** The first-launch guide has not been seen on this phone. */
export function isFirstLaunch(): boolean {
  return getConfig('parameterAboutGuide')?.value !== AppConfig.parameterToControlGuideShow;
}

export function recordGuideSeen(): void {
  const value = AppConfig.parameterToControlGuideShow;
  writeCopy((tx) => tx.upsert('Config', { name: 'parameterAboutGuide' }, { value }));
}

/** Where somebody begins who has no company yet. */
export const firstPage = (): Way => ({ name: isFirstLaunch() ? 'Guide' : 'CompanyCode' });

/** The app's privacy agreement was accepted before the first sign-in. */
export function isConfirmPrivacy(): boolean {
  return LocalStore.first('privacyPromise')?.isConfirmed ?? false;
}

/** Keeps the consent given at the first launch. The version may still be on its way then. */
export function recordFirstConsent(version: string): void {
  writeCopy((tx) => {
    tx.upsert('privacyPromise', {}, { isConfirmed: true });
    if (LocalStore.all('privacyVersion').length === 0)
      tx.create('privacyVersion', { version, isFirst: true });
  });
}

/** Fills in the version that the first consent was given to. */
export function completeFirstConsent(version: string): void {
  const given = LocalStore.first('privacyVersion', { isFirst: true, version: '' });
  if (given && version) writeCopy((tx) => tx.update(given, { version }));
}

interface Person {
  name: string;
  user_id: string;
}

/** Who used this phone last: the remembered account, else whoever signed in last. */
export function lastPerson(): Person | undefined {
  const remembered = rememberedUser();
  if (remembered?.name && remembered.user_id) return remembered;
  return LocalStore.all('User').length > 0
    ? (LocalStore.first('lastPersonInfo') ?? LocalStore.first('User'))
    : undefined;
}

/** Whether this version of the common agreement still needs the person's consent. */
export function needsConsent(version: string, user_id: string, companyCode: string): boolean {
  const own = LocalStore.first('privacyVersion', { isFirst: false, user_id, companyCode });
  if (own) return own.version !== version;
  // Somebody else's consent doesn't count, the one given before any sign-in does.
  if (LocalStore.first('privacyVersion', { isFirst: false })) return true;
  return LocalStore.first('privacyVersion', { isFirst: true })?.version !== version;
}

/** The back end is told once the person has signed in. */
export function recordConsent(version: string): void {
  const companyCode = new CompanyHelper().getCompanyCode();
  const user_id = lastPerson()?.user_id;
  if (!companyCode || !user_id) return;
  writeCopy((tx) =>
    tx.upsert(
      'privacyVersion',
      { isFirst: false, user_id, companyCode },
      { version, isUpdateToCloud: false },
    ),
  );
}
