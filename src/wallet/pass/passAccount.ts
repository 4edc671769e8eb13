import { AppConfig } from '@/core/config';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { orUnclear } from '@/core/outcome';
import { fieldsOf } from '@/core/read';
import { asRecord, asText } from '@/core/read/shapes';
import { session, whenUserLeaves } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

interface Phone {
  areaCode: string;
  phone: string;
}

let loadedFor: object | undefined;

/** The number that the company knows. A pass account takes any, so its number proves nothing. */
export function phoneOnRecord(): Phone {
  const { areaCode = '', userInfo } = session.loginResponseData ?? {};
  return { areaCode, phone: userInfo?.phoneNumber ?? '' };
}

whenUserLeaves(() => {
  AppConfig.flexiModuleCodes = [];
  AppConfig.zarnpassAccountInfo = undefined;
});

/** Loads which features want a phone number at the pass service, and the person's own. What fails is asked again next time. */
export async function getFlexiModulesAsync(): Promise<void> {
  const person = session.loginResponseData;
  if (!person || person === loadedFor) return;
  try {
    const modules = await get(UrlCatalog.zarnpassModules(), 'zarnpassModules');
    const codes = fieldsOf(modules).texts('moduleCodes');
    const account = codes.length > 0 ? await get(UrlCatalog.zarnpassAccount(), 'zarnpassAccount') : undefined;
    if (person !== session.loginResponseData) return;
    AppConfig.flexiModuleCodes = codes;
    AppConfig.zarnpassAccountInfo = asRecord({ phoneNum: asText })(
      fieldsOf(account).raw('zarnpassAccountInfo'),
    );
    // A company without such features may get some while the app is open.
    if (codes.length > 0) loadedFor = person;
  } catch {
    // The features work without it, save for their own check.
  }
}

/** The feature's pages need a phone number that the person hasn't given yet. */
export const needsPassAccount = (code: string): boolean =>
  AppConfig.flexiModuleCodes.includes(code) && !AppConfig.zarnpassAccountInfo?.phoneNum;

export async function zarnpassSMSSend(message: {
  areaCode: string;
  phoneNum: string;
  msgType: number;
}): Promise<void> {
  const sent = post(UrlCatalog.zarnpassSMSSend(), message, 'zarnpassSMSSend');
  await orUnclear(sent, t('mobile.code.unclear'));
}

/** Makes the person's account at the pass service. Rejects a wrong code. */
export async function zarnpassRegister(
  areaCode: string,
  phoneNum: string,
  verifyCode: string,
): Promise<void> {
  const person = session.loginResponseData;
  const userInfo = {
    tenant: new CompanyHelper().getCompanyCode(),
    personId: person?.PersonID,
    userName: person?.userInfo?.LoginName,
  };
  const body = { verifyCode, areaCode, phoneNum, userInfo };
  await post(UrlCatalog.zarnpassRegister(), body, 'zarnpassRegister');
  if (!person || person !== session.loginResponseData) return;
  AppConfig.zarnpassAccountInfo = { phoneNum };
  emit('PhoneIconVisible', true);
}
