/*
 * Supplies what is told to a phone about app releases: forcedUpdate builds the section that
 * configurationOf puts under verNine, and newestRelease describes the newest version. Both name
 * the same next version, so one edit to that constant moves them together.
 */
import type { Language, Text } from './text';
import { dateText, dayAfter } from './times';

/**
 * configurationOf writes the same number as a literal of its own, so a change here does not reach
 * its appVersion.
 */
const installed = '26.6.3';
const next = '26.10.0';

export type UpdateRule = 'now' | 'later';

const inEveryLanguage = ({ en, zh }: Text) => [
  { code: 'ZH-CN', desc: zh },
  { code: 'EN-US', desc: en },
];

/** What the company's configuration says of the release that everybody is to have. */
export function forcedUpdate(rule: UpdateRule, store: string) {
  // With 'later' on 3 May the deadline reads 10 May 23:59:59, counted from the day of the call.
  const release = {
    openForceUpdate: true,
    latestVertion: next,
    updateMode: rule === 'now' ? 1 : 2,
    delayUpdateTime: rule === 'now' ? '' : `${dateText(dayAfter(new Date(), 7))} 23:59:59`,
    jumpDownloadLink: store,
  };
  return {
    iOSConfig: release,
    androidConfig: release,
    nowUpdateLists: inEveryLanguage({
      en: 'Shifts are planned in a new way from today. Please get the new version before you go on.',
      zh: '今天起启用新的排班方式，请更新到新版本后继续使用。',
    }),
    delayUpdateLists: inEveryLanguage({
      en: 'Shifts will be planned in a new way from next week. Please get the new version by then.',
      zh: '下周起启用新的排班方式，请在此之前更新到新版本。',
    }),
  };
}

const introductions: Text = {
  en: 'Swap shifts with your team.\nSee your leave balance by the hour.\nPunches are sent faster on a weak network.',
  zh: '支持与同事换班。\n假期余额精确到小时。\n弱网环境下打卡更快提交。',
};

export const newestRelease = (isOut: boolean, language: Language) => ({
  appVersionNum: isOut ? next : installed,
  appVersionEnable: isOut,
  introduction: introductions[language],
});
