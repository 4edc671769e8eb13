import { AppConfig } from '@/core/config';
import { getConfig, LocalStore, setConfig, writeCopy } from '@/core/db';
import { device, getSystemLanguageTag } from '@/core/device';
import { emit } from '@/core/events';
import { session } from '@/core/session';
import { isRTL } from '@/host/app';
import { setPermissionTips } from '@/host/shared/permissionTips';
import { isLoaded, loadTable } from './languages';
import { getLocale, setLocale, type TableKey, t } from './translate';

const languages = [
  'ZH-CN',
  'EN-US',
  'KO-KR',
  'JA-JP',
  'FR-FR',
  'DE-DE',
  'TH-TH',
  'ZH-HK',
  'VI-VN',
  'ZH-TW',
  'Arabic',
] as const;

export type LanguageCode = (typeof languages)[number];

const languageType: readonly TableKey[] = ['zh', 'en', 'ko', 'ja', 'fr', 'de', 'th', 'hk', 'vi', 'tw', 'ar'];

const ENGLISH = 1;

/** The app's languages; the store keeps a choice as the position counted from 1. */
export const LanguageConfig = {
  languages,
  languageType,
  helloType: [
    '您好',
    'Hello',
    '안녕하세요',
    'こんにちは',
    'Bonjour',
    'Hallo',
    'สวัสดี',
    '您好',
    'Alô',
    '您好',
    'مرحباً',
  ],
  /** Rows of the language settings; the tenant's own names replace the labels. */
  lan: [
    { code: 'Automatic', label: 'mobile.module.language.autonmatic', icon: 'automatic', selected: true },
    { code: 'ZH-CN', label: 'mobile.module.language.chinese', icon: 'simplified_chinese', selected: false },
    { code: 'EN-US', label: 'mobile.module.language.english', icon: 'english', selected: false },
    { code: 'KO-KR', label: 'mobile.module.language.korean', icon: 'korean', selected: false },
    { code: 'JA-JP', label: 'mobile.module.language.japanese', icon: 'japanese', selected: false },
    { code: 'FR-FR', label: 'companyCodeFrance', icon: 'fr', selected: false },
    { code: 'DE-DE', label: 'companyCodeGerman', icon: 'german', selected: false },
    { code: 'TH-TH', label: 'companyCodeTailand', icon: 'tailand', selected: false },
    { code: 'ZH-HK', label: 'companyCodeTraditional', icon: 'traditional', selected: false },
    { code: 'VI-VN', label: 'companyCodeTraditional', icon: 'traditional', selected: false },
    { code: 'ZH-TW', label: 'companyCodeTraditional', icon: 'traditional', selected: false },
    { code: 'Arabic', label: 'companyCodeTraditional', icon: 'traditional', selected: false },
  ],
} as const;

export function languageDict(): Record<LanguageCode, TableKey> {
  return Object.fromEntries(languages.map((code, at) => [code, languageType[at]])) as Record<
    LanguageCode,
    TableKey
  >;
}

function chinesePosition(tag: string): number {
  const traditional =
    tag.includes('hant') || (!tag.includes('hans') && tag.startsWith('zh-') && !tag.endsWith('cn'));
  if (!traditional) return languages.indexOf('ZH-CN');
  return languages.indexOf(tag.includes('tw') ? 'ZH-TW' : 'ZH-HK');
}

/** -1 when the app doesn't speak the phone's language. */
export function phonePosition(): number {
  const language = device.mobileLocale;
  if (language === 'zh') return chinesePosition(getSystemLanguageTag().toLowerCase());
  // As a phone's language, "tw" is Twi.
  return language === 'tw' ? -1 : languageType.indexOf(language as TableKey);
}

/** The position that the user fixed; -1 while the app follows the phone. */
function chosenPosition(): number {
  if (getConfig('autoLanguage')?.value === '1') return -1;
  const stored = Number(getConfig('language')?.value);
  return stored >= 1 && stored <= languages.length ? stored - 1 : -1;
}

let wanted: TableKey | undefined;

/** Resolves the language from the user's choice, the phone and what the tenant offers, and switches the texts to it. */
export async function getCurrentLanguage(): Promise<LanguageCode> {
  const chosen = chosenPosition();
  let position = chosen < 0 ? phonePosition() : chosen;
  const offered = session.companyResponseData?.language;
  if (position < 0 || (offered && !offered.some(({ code }) => code === languages[position])))
    position = ENGLISH;
  // A position is only stored for a fixed choice: storing the phone's would end following it.
  if (chosen >= 0 && chosen !== position)
    writeCopy(() => setConfig('language', { value: String(position + 1) }));

  const table = languageType[position]!;
  const code = languages[position]!;
  wanted = table;
  await loadTable(table);
  // A table that was slow to load must not undo a later choice.
  if (wanted !== table) return getCurrentLanguage();
  AppConfig.appLanguage = code;
  setLocale(table);
  // Changing sides starts the app anew, so it waits until the tenant has told its languages.
  const isFinal = offered || !LocalStore.first('Company')?.code;
  if (isFinal && (table === 'ar') !== isRTL()) emit('rtlChange', table === 'ar');
  return code;
}

/** The reasons shown before Android asks for a permission, in the current language. */
export function setPermissionLanguages(): void {
  setPermissionTips(() => ({
    ok: t('mobile.module.common.ok'),
    title: t('mobile.module.permission.title'),
    requestGPSorBTH: t('mobile.module.permission.startscan'),
    requestCameraAndStorage: t('mobile.module.permission.takephotoandselectpic'),
    requestCamera: t('mobile.module.permission.camera'),
  }));
}

/** What the first screen has to wait for; nothing in English and Chinese, which come with the code. */
export function loadFirstTexts(): Promise<void> | undefined {
  const table = getLocale();
  return isLoaded(table) ? undefined : loadTable(table).then(() => setLocale(getLocale()));
}

export function startLanguage(): void {
  session.isRTL = isRTL();
  setPermissionLanguages();
  const chosen = chosenPosition();
  setLocale(languageType[chosen < 0 ? phonePosition() : chosen] ?? 'en');
}
