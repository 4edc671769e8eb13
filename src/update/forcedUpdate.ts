import dayjs from 'dayjs';
import { AppConfig } from '@/core/config';
import { getConfig, setConfig, writeCopy } from '@/core/db';
import { device } from '@/core/device';
import { appRecordLog } from '@/core/log';
import { type ReleaseRule, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { isNewerVersion } from '@/core/versions';
import { isOn } from '.';
import { storePage } from './store';

export interface DueUpdate {
  version: string;
  /** Empty where only the phone's store apps can help. */
  link: string;
  canWait: boolean;
  text: string;
}

const isVersion = (text: string) => text.split('.').every((part) => /^\d/.test(part));

/** People can't be kept out by a rule that nobody can follow. */
function ignore(problem: string): undefined {
  appRecordLog('ForcedUpdate', `强制更新配置有误，已忽略：${problem}`);
}

/** A deadline that can't be read never passes. */
const isOver = (time: ReleaseRule['delayUpdateTime']) => Boolean(time) && dayjs(time).isBefore(dayjs());

/** The release that the company wants in place of this one, whether or not the person has put it off. */
export function dueUpdate(): DueUpdate | undefined {
  const config = session.companyResponseData?.verNine?.forceUpdateConfig;
  if (!config?.iOSConfig || !config.androidConfig) return undefined;
  const rule = device.isAndroid ? config.androidConfig : config.iOSConfig;
  if (!isOn(rule)) return undefined;

  const version = String(rule.latestVertion ?? '');
  if (!isVersion(version)) return ignore(`latestVertion "${version}"`);
  if (!isNewerVersion(version, AppConfig.appVersion)) return undefined;
  const link = storePage(rule.jumpDownloadLink);
  if (!link && !device.isAndroid) return ignore('jumpDownloadLink');

  const canWait = Number(rule.updateMode) !== 1 && !isOver(rule.delayUpdateTime);
  const texts = (canWait ? config.delayUpdateLists : config.nowUpdateLists) ?? [];
  const textIn = (language: string) => texts.findLast(({ code, desc }) => code === language && desc)?.desc;
  return { version, link, canWait, text: textIn(AppConfig.appLanguage) || textIn('EN-US') || '' };
}

const companyRow = () => `ForcedUpdateRemindDate${new CompanyHelper().getCompanyCode()}`;
const waitRow = (version: string) => `${companyRow()}_${version}`;

/** Older releases kept one date for all versions. Whoever has one there isn't asked again before the deadline. */
function wasAskedByOldRelease(): boolean {
  const since = new Date(2022, 4, 1).getTime();
  return ['FirstForcedUpdateRemindTime', companyRow()].some((name) => Number(getConfig(name)?.value) > since);
}

/** Whether the person has to be told now. A release that was put off comes back when its deadline has passed. */
export function isNeedAlert(): boolean {
  const update = dueUpdate();
  if (!update?.canWait) return update !== undefined;
  return !wasAskedByOldRelease() && !getConfig(waitRow(update.version));
}

export function saveDelayTime({ version }: DueUpdate): void {
  writeCopy(() => setConfig(waitRow(version), { value: String(Date.now()) }));
}
