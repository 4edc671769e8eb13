/*
 * Reports a sign-in to the mobile back end with a single post that joins the login name of the
 * current attempt with details of the phone, the app version, the language and the local time.
 * What has to be fetched is awaited before the body is built.
 */
import dayjs from 'dayjs';
import { PixelRatio } from 'react-native';
import { AppConfig } from '@/core/config';
import { device } from '@/core/device';
import { getCurrentLanguage } from '@/core/i18n';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { getNewMobileID } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import { getDeviceId } from '@/host/keychain';
import { RegistrationId } from '@/host/push';
import { getLoginAttempt } from './installSession';

/** Tells the mobile back end who has signed in on which phone. The demonstration company keeps no such record. */
export async function saveUserInfoToMobileCenter(): Promise<unknown> {
  const companyCode = new CompanyHelper().getCompanyCode();
  if (companyCode === 'trial') return undefined;
  // None of the three needs another's result, so they run side by side. If one rejects, the call
  // rejects and nothing is posted.
  const [{ deviceId, simId }, registrationId, language] = await Promise.all([
    getDeviceId(),
    RegistrationId(),
    getCurrentLanguage(),
  ]);
  // Read once, so that the text and the separate numbers below describe the same moment. Months
  // count from 0 in dayjs: March gives 2, and 3 is sent.
  const now = dayjs();
  // For `resolvingPower`, sides of 360 and 800 at a pixel ratio of 3 become "1080x2400".
  const body = {
    loginName: getLoginAttempt()?.loginName ?? '',
    mobileId: getNewMobileID(deviceId),
    phoneModel: device.mobileName,
    loginTimeInput: now.format('YYYY-M-D H:m:s'),
    companyCode,
    resolvingPower: [device.width, device.height]
      .map((side) => Math.round(side * PixelRatio.get()))
      .join('x'),
    appVersion: AppConfig.appVersion,
    year: now.year(),
    month: now.month() + 1,
    day: now.date(),
    hour: now.hour(),
    phoneType: device.isAndroid ? 1 : 2,
    phoneSysVersion: device.mobileOS,
    simId,
    language,
    registrationId,
    clearGesturePwd: 0,
  };
  return post(UrlCatalog.saveAppUserInfo(), body, 'saveAppUserInfo');
}
