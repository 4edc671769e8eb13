/*
 * Drives `getCurrentLanguage` through the settings it reads: the stored choice, the phone's
 * language and the tenant's offer. Each test sets these, resolves the language, and then checks
 * the code, the stored position, the texts or the dates that follow from it. The state is shared
 * by the whole module, so it is put back before each test.
 */
import { spellDate } from '@/core/dates';
import { getConfig, setConfig } from '@/core/db';
import { device } from '@/core/device';
import { on } from '@/core/events';
import { resetTenant, session } from '@/core/session';
import { isRTL, setRTL } from '@/host/app';
import { setSystemLanguageTag } from '@/host/locale/index.testing';
import { getCurrentLanguage, LanguageConfig, t } from './index';

/**
 * Both values are needed: `mobileLocale` picks the language, while the full tag only tells the
 * kinds of Chinese apart.
 */
function setPhone(tag: string): void {
  setSystemLanguageTag(tag);
  device.mobileLocale = tag.slice(0, 2);
}

/**
 * `language` counts from 1, so "3" is KO-KR; `autoLanguage` "1" makes the app follow the phone
 * whatever `language` holds.
 */
const choose = (language: string, autoLanguage: string) => {
  setConfig('language', { value: language });
  setConfig('autoLanguage', { value: autoLanguage });
};

// Start from an English phone that is being followed, with no fixed language.
beforeEach(() => {
  resetTenant();
  setPhone('en-US');
  choose('0', '1');
});

// The script outweighs the region: zh-Hans-HK is simplified although it names Hong Kong. "tw" as a
// language is Twi, so tw-GH falls back to English instead of matching the table key for Taiwan.
test.each([
  ['zh-Hant-TW', 'ZH-TW'],
  ['zh-Hant-HK', 'ZH-HK'],
  ['zh-Hans-CN', 'ZH-CN'],
  ['zh-Hans-HK', 'ZH-CN'],
  ['zh-HK', 'ZH-HK'],
  ['zh-TW', 'ZH-TW'],
  ['zh-CN', 'ZH-CN'],
  ['zh', 'ZH-CN'],
  ['ko-KR', 'KO-KR'],
  ['pt-BR', 'EN-US'],
  ['tw-GH', 'EN-US'],
])('a phone set to %s speaks %s, and is followed when it changes', async (tag, code) => {
  setPhone(tag);
  await expect(getCurrentLanguage()).resolves.toBe(code);
  expect(getConfig('language')?.value).toBe('0');
  setPhone('ja-JP');
  await expect(getCurrentLanguage()).resolves.toBe('JA-JP');
});

// The fallback is stored as "2", the position of EN-US counted from 1, and it applies even though
// this tenant offers only ZH-CN.
test('a fixed language gives way to English where the tenant does not offer it', async () => {
  choose('3', '0');
  await expect(getCurrentLanguage()).resolves.toBe('KO-KR');
  session.companyResponseData = { language: [{ code: 'ZH-CN', name: '中文' }] };
  await expect(getCurrentLanguage()).resolves.toBe('EN-US');
  expect(getConfig('language')?.value).toBe('2');
  expect(t('mobile.consts.week.monday')).toBe('Mon');
});

test('the layout turns once when the writing direction changes', async () => {
  const turns: boolean[] = [];
  const stop = on('rtlChange', (flag) => {
    turns.push(flag);
    // The next resolution compares the table with `isRTL()`, so without this the second Arabic one
    // would emit again.
    setRTL(flag);
  });
  choose('11', '0');
  await getCurrentLanguage();
  await getCurrentLanguage();
  choose('1', '0');
  await getCurrentLanguage();
  await getCurrentLanguage();
  stop();
  expect(turns).toEqual([true, false]);
  expect(isRTL()).toBe(false);
});

// The pattern wants a non-ASCII month between the Latin digits "15" and "2026". A Buddhist year,
// 2569, would fail it.
test.each(['TH-TH', 'Arabic'] as const)('dates in %s have Gregorian years and Latin digits', async (code) => {
  choose(String(LanguageConfig.languages.indexOf(code) + 1), '0');
  await getCurrentLanguage();
  const text = spellDate('2026-03-15', { year: 'numeric', month: 'long', day: 'numeric' });
  expect(text).toMatch(/^15 \P{ASCII}.* 2026$/u);
});

// Midnight UTC is still the evening before in New York, so a date formatted without its own time
// zone would slip to February or to Saturday the 26th.
test('an iPhone that has travelled west since the start names the same day and month, in Latin digits', async () => {
  const write = Date.prototype.toLocaleDateString;
  const onPhone = function (this: Date, tag: string, options: object) {
    // The zone is only a default, which one in `options` overrides. Swapping "latn" for "arab"
    // acts out a phone that ignores the wish for Latin digits.
    return write.call(this, tag.replace('latn', 'arab'), { timeZone: 'America/New_York', ...options });
  };
  jest.spyOn(Date.prototype, 'toLocaleDateString').mockImplementation(onPhone as typeof write);
  choose(String(LanguageConfig.languages.indexOf('Arabic') + 1), '0');
  await getCurrentLanguage();
  expect(spellDate('2026-03', { year: 'numeric', month: 'long' })).toBe('مارس 2026');
  expect(spellDate('2026-12-27', { weekday: 'short', month: 'short', day: 'numeric' })).toBe(
    'الأحد، 27 ديسمبر',
  );
  jest.restoreAllMocks();
});

// "5" is French, whose table is loaded on demand. The first call isn't awaited, so the choice
// changes while it waits; it then finds another table wanted and resolves again, which is why both
// calls give ZH-CN.
test('a language whose texts come late does not undo a later choice', async () => {
  choose('5', '0');
  const earlier = getCurrentLanguage();
  choose('1', '0');
  await expect(Promise.all([earlier, getCurrentLanguage()])).resolves.toEqual(['ZH-CN', 'ZH-CN']);
  expect(t('mobile.consts.week.monday')).toBe('周一');
});
