import { AppConfig } from '@/core/config';
import { device } from '@/core/device';
import { handIn } from '@/core/handIn';
import { getCurrentLanguage, t } from '@/core/i18n';
import { RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { getNewMobileID } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import { getDeviceId } from '@/host/keychain';
import { RegistrationId } from '@/host/push';
import { userLoginNumResetToZero } from '@/login';
import '../texts';

/**
 * Asks the back end to know the signed-in person by this phone: "0" after a refused login, "1" after a refused punch.
 * Resolves with its warning, if any.
 */
export async function requestPhoneChange(
  changeType: '0' | '1',
  changeReason: string | undefined,
): Promise<string | undefined> {
  const personId = session.loginResponseData?.PersonID;
  if (!AppConfig.attendanceWebApiAddress)
    throw new RequestError({ text: t('mobile.module.login.submitchange.warning') });
  const [registrationId, language, { deviceId, simId }] = await Promise.all([
    RegistrationId(),
    getCurrentLanguage(),
    getDeviceId(),
  ]);
  const reply = await handIn(UrlCatalog.submitSIMChange(), {
    mobileId: getNewMobileID(deviceId),
    companyCode: new CompanyHelper().getCompanyCode(),
    personId,
    simCardNum: simId,
    phoneModel: device.mobileName,
    phoneSysVersion: device.mobileOS,
    language,
    registrationId,
    appVersion: AppConfig.appVersion,
    appBundleId: session.appBundleID,
    source: 1,
    changeType,
    changeReason,
  });
  return reply.warnMsg;
}

/** The same for the person whose login the back end has just refused. */
export async function submitSIMChange(changeReason: string | undefined): Promise<string | undefined> {
  // Another login may have taken over by the time of the answer.
  const { LoginName } = session.loginResponseData ?? {};
  const warning = await requestPhoneChange('0', changeReason);
  userLoginNumResetToZero(LoginName);
  return warning;
}
