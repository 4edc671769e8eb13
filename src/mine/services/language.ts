import { getConfig, LocalStore, setConfig } from '@/core/db';
import { emit } from '@/core/events';
import { getCurrentLanguage, type LanguageCode, LanguageConfig, phonePosition, t } from '@/core/i18n';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { isRTL } from '@/host/app';
import { getApppunchUserInfoDES } from '@/login';
import { showError } from '@/ui/overlays/showError';

export const AUTOMATIC = 'Automatic';
export type Choice = LanguageCode | typeof AUTOMATIC;

interface LanguageRow {
  code: Choice;
  label: string;
}

/** The phone's own language, then those that the company offers, under the company's names for them. */
export function offeredLanguages(): LanguageRow[] {
  const offered = session.companyResponseData?.language ?? [
    { code: 'ZH-CN', name: '简体中文' },
    { code: 'EN-US', name: 'English' },
  ];
  const known = offered.flatMap(({ code, name }) => {
    const own = LanguageConfig.languages.find((one) => one === code);
    return own ? [{ code: own, label: name }] : [];
  });
  return [{ code: AUTOMATIC, label: t('mobile.module.language.autonmatic') }, ...known];
}

/** What the person has chosen, as far as the company still offers it. */
export function chosenLanguage(): Choice {
  if (getConfig('autoLanguage')?.value === '1') return AUTOMATIC;
  const code = LanguageConfig.languages[Number(getConfig('language')?.value) - 1];
  return offeredLanguages().find((row) => row.code === code)?.code ?? AUTOMATIC;
}

async function tellBackEnd(userLanguage: LanguageCode): Promise<void> {
  const userName = session.loginResponseData?.userInfo?.LoginName;
  const tenant = new CompanyHelper().getCompanyCode();
  await post(UrlCatalog.updateUserLanguage(), { userName, tenant, userLanguage });
}

/** Names, position and the like come in the language of the request. */
async function refreshPerson(): Promise<void> {
  const person = session.loginResponseData?.userInfo;
  if (!person?.LoginName) return;
  const { EmpName, EnglishName, Position, DeptName, Gender } = await getApppunchUserInfoDES(person.LoginName);
  Object.assign(person, { EmpName, EnglishName, Position, DeptName, Gender });
}

/** The phone's language, where the app speaks it and the company offers it. */
function phoneLanguage(): LanguageCode {
  const code = LanguageConfig.languages[phonePosition()];
  return code && offeredLanguages().some((row) => row.code === code) ? code : 'EN-US';
}

function keep(choice: Choice): void {
  const isAutomatic = choice === AUTOMATIC;
  const position = isAutomatic ? 0 : LanguageConfig.languages.indexOf(choice) + 1;
  LocalStore.write(() => {
    setConfig('language', { value: String(position) });
    setConfig('autoLanguage', { value: isAutomatic ? '1' : '0' });
  });
}

/** Switches the app's language at once, and tells the back end in which one to write to the person. */
export async function saveLanguage(choice: Choice): Promise<void> {
  const code = choice === AUTOMATIC ? phoneLanguage() : choice;
  const told = tellBackEnd(code).catch(showError);
  // The app starts anew to change its direction, and then takes the language that the back end knows.
  if ((code === 'Arabic') !== isRTL()) await told;
  keep(choice);
  emit('changeLanguage', await getCurrentLanguage());
  told
    .then(refreshPerson)
    // Without an answer the person keeps the names that are known.
    .then(
      () => emit('changeLanguage', code),
      () => {},
    );
}

/** The choice as the person reads it. */
export function languageName(): string | undefined {
  const chosen = chosenLanguage();
  return offeredLanguages().find(({ code }) => code === chosen)?.label;
}
