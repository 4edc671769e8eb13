import { AppConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { signed } from '@/core/crypto/signed';
import { getCurrentLanguage } from '@/core/i18n';
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type LoginResponse, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { RegistrationId } from '@/host/push';
import type { LoginRequest } from './loginRequest';

/** What the back end is told after a login. Nobody waits for it, and nothing depends on the answers. */

const companyHelper = new CompanyHelper();

const inBackground = (work: () => Promise<unknown>) => {
  work().catch(() => {});
};

export function reportPhone(reply: LoginResponse, request: LoginRequest): void {
  inBackground(async () => {
    const phone = {
      companyCode: request.companyCode,
      personId: reply.PersonID,
      simId: request.simId,
      mobileId: request.mobileId,
      phoneModel: request.phoneModel,
      phoneSysVersion: request.phoneSysVersion,
      appVersion: request.appVersion,
      appBundleId: request.appBundleID,
      loginNum: request.loginNum,
      registrationId: request.registrationId,
    };
    await post(UrlCatalog.updateForPhoneInfoChange(), await signed(phone), 'updateForPhoneInfoChange');
  });
}

/** Where push notices for this person go. At another tenant with its code, and with `there`, as for his record. */
export function updateRegistIdToRedis(
  personId: string,
  companyCode = companyHelper.getCompanyCode(),
  there = (send: () => Promise<unknown>) => send(),
): void {
  inBackground(async () => {
    const body = { registrationId: await RegistrationId(), personId, companyCode };
    // The tabs send it again unless it is known to be on its way.
    session.registrationId = body.registrationId;
    await there(() => post(UrlCatalog.updateRegistIdToRedis(), body, 'updateRegistIdToRedis')).catch(() => {
      session.registrationId = '';
    });
  });
}

/** The signed-in employee, for the back end's own session. */
export function updateEmployeeRedis(): void {
  inBackground(async () => {
    const appLanguage = await getCurrentLanguage();
    const reply = session.loginResponseData;
    if (!reply) return;
    const { userInfo } = reply;
    const employee = {
      userId: reply.UserID,
      loginName: userInfo?.LoginName || undefined,
      gender: userInfo?.Gender,
      personId: reply.PersonID,
      appLanguage,
      employeeId: userInfo?.EmpID,
      engName: userInfo?.EnglishName,
      branchId: userInfo?.DeptId,
      cardNum: userInfo?.CardNum,
      appVersion: AppConfig.appVersion,
      companyCode: companyHelper.getCompanyCode(),
      sessionId: reply.SessionId,
      redisFlag: '0',
    };
    const signature = await encrypt(JSON.stringify(employee));
    await post(UrlCatalog.setUpdateEmployeeRedis(), { signature }, 'setUpdateEmployeeRedis');
  });
}

/** One customer's people also belong to a store system. */
export function syncUserInfo(personId: string): void {
  if (!companyHelper.isVornel()) return;
  inBackground(async () => {
    const shop = await get<{ EmployeeId?: string; StoreCodeList?: unknown } | undefined>(
      UrlCatalog.getVornelShopInfoApi({ personId }),
      'getVornelShopInfoApi',
    );
    if (!shop) return;
    const { EmployeeId = '', StoreCodeList: StoreList } = shop;
    const Role = /^\d*$/.test(EmployeeId) ? '2' : '1';
    await post(UrlCatalog.syncVornelUserInfo(), { EmployeeId, Role, StoreList }, 'syncVornelUserInfo');
  });
}
