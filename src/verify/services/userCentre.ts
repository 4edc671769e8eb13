import { rememberedUser } from '@/core/accounts';
import { AppConfig } from '@/core/config';
import { decrypt, encrypt, getSignWithParams, guid } from '@/core/crypto';
import { signed } from '@/core/crypto/signed';
import { getUTCTime } from '@/core/dates';
import { getCurrentLanguage, t } from '@/core/i18n';
import { get, post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { orUnclear } from '@/core/outcome';
import { readFlag } from '@/core/read';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { getMobileTimeFormService, getUnixTimeStampFormCloud } from '@/login';
import { smsTarget, withPlus } from './phoneTarget';
import { updateLatestSMSValidationState } from './smsValidation';
import '../texts';

type Fields = Record<string, unknown>;

const companyHelper = new CompanyHelper();

/** The back end's clock as signatures carry it. */
const cloudTime = async () => getUTCTime(await getUnixTimeStampFormCloud());

const rememberedName = () => rememberedUser()?.name ?? '';

const usualTemplates: Record<number, number | undefined> = { 0: 10103, 2: 10704 };

/** The number of the text that suits the country; the usual one when the back end can't tell. */
export async function templateFor(msgType: number, areaCode: string | number, language: string) {
  const asked = get<string | number>(
    UrlCatalog.requestTemplateId({ language, areaCode }),
    'requestTemplateId',
  ).catch((error) => {
    if (error instanceof RequestError && error.aborted) throw error;
  });
  return (await asked) || usualTemplates[msgType];
}

/** The fields of a contract registration together with their signature. */
const signedNow = (fields: Fields) => signed(fields, getUTCTime());

const asPerson = (fields: Fields) => ({
  ...fields,
  whetherUseNewPermissions: session.companyResponseData?.verNine?.whetherUseNewPermissions,
  loginName: session.loginResponseData?.userInfo?.LoginName,
  personId: session.loginResponseData?.PersonID,
});

/** What `ChangePsd` sends on; `loginName`, `passWord` and `phoneNumber` are enciphered. */
export interface NewPassword {
  loginName: string;
  passWord: string;
  language: string;
  /** The code that has just passed its check. */
  code?: string;
  phoneNumber?: string;
  areaCode?: string;
  sessionId?: string;
}

/** An answer that has come can still say no in its data; most say nothing there. */
async function unlessRefused<T>(answer: Promise<T>, reason: string): Promise<T> {
  const data = await answer;
  if (!readFlag(data, true)) throw new RequestError({ text: t(reason), refused: true });
  return data;
}

const WRONG_CODE = 'mobile.module.verify.code.wrong';

const codeSent = <T>(request: Promise<T>) => orUnclear(request, t('mobile.code.unclear'));
const registered = <T>(request: Promise<T>) =>
  orUnclear(request, t('mobile.module.verify.registration.unclear'));
/** `useNewPassword` finds out at the next try. */
export const passwordSet = <T>(request: Promise<T>) =>
  orUnclear(request, t('mobile.module.verify.password.unclear'));

/** Messages of the password service come as pieces of a web page. */
const withoutTags = (text: string) => text.replace(/<\/?p(\s[^>]*)?>/gi, '').replace(/<\/?br\s*\/?>/gi, '\n');

/**
 * Proves phones and e-mail addresses by codes, and binds them to the account. Every operation rejects with the text
 * to show; the screens show it, and the waiting.
 */
export const UserCenterService = {
  /** `flag` 0: the number is known; 1: it is about to be bound. Number and `msgType` come from `smsTarget`. */
  async SendSMS(
    mobile: string,
    msgType: number,
    flag: number | string = 1,
    areaCode: string | number = 86,
  ): Promise<{ sessionId?: string } | undefined> {
    const mobileNum = mobile.replace(/^\+?86/, '').replace(/^\+/, '');
    const fields = { mobileNum, randomUid: guid(), companyCode: companyHelper.getCompanyCode() };
    const language = await getCurrentLanguage();
    const [timestamp, templateId] = await Promise.all([
      getMobileTimeFormService(),
      templateFor(msgType, areaCode, language),
    ]);
    const sign = await getSignWithParams(fields, timestamp);
    const query = { ...fields, msgType, language, flag, sign, timestamp, templateId };
    return codeSent(get(UrlCatalog.requestSendSMS(query), 'requestSendSMS'));
  },

  /** `sessionId` is the enciphered number that the code went to. */
  async ValidateSMSCode(check: { language: string; sessionId: string; smsCode: string }): Promise<unknown> {
    const { language, sessionId, smsCode } = check;
    const reply = await unlessRefused(
      get(UrlCatalog.requestValidateSMSCode(language, sessionId, smsCode), 'requestValidateSMSCode'),
      WRONG_CODE,
    );
    await decrypt(sessionId).then(updateLatestSMSValidationState, () => {});
    return reply;
  },

  /** False or nothing: the number belongs to another account. Without a login name, the remembered account's. */
  async BindPhone(
    areaCode: string,
    phone: string,
    code: string,
    language: string,
    loginName = rememberedName(),
  ): Promise<boolean> {
    const area = areaCode && withPlus(areaCode);
    const { number } = smsTarget(area, phone);
    const separate = companyHelper.isIteration();
    const [phoneNumber, sealedName, time] = await Promise.all([
      encrypt(separate ? phone : number),
      encrypt(loginName),
      cloudTime(),
    ]);
    const account = {
      loginName: sealedName,
      appVersion: AppConfig.appVersion,
      companyCode: companyHelper.getCompanyCode(),
    };
    const body = {
      phoneNumber,
      code,
      language,
      areaCode: separate ? area : undefined,
      ...(await signed(account, time)),
    };
    const bound = post(UrlCatalog.requestBindPhoneV3(), body);
    const reply = await orUnclear(bound, t('mobile.module.verify.phone.unclear'));
    if (!readFlag(reply, Boolean(reply))) return false;
    if (session.loginResponseData) session.loginResponseData.areaCode = area;
    updateLatestSMSValidationState(number);
    return true;
  },

  async ChangePsd(fields: NewPassword): Promise<unknown> {
    const tenant = companyHelper.getCompanyCode();
    const { appVersion } = AppConfig;
    const account = { loginName: fields.loginName, appVersion, companyCode: tenant };
    const { sign, timeStamp } = await signed(account, await cloudTime());
    const body = {
      ...fields,
      tenant,
      userName: fields.loginName,
      newPassword: fields.passWord,
      appVersion,
      sign,
      timeStamp,
    };
    try {
      return await unlessRefused(
        passwordSet(post(UrlCatalog.reqeustChangePsdUsercenter(), body)),
        'mobile.module.network.common.error',
      );
    } catch (error) {
      if (!(error instanceof RequestError) || !error.text) throw error;
      throw new RequestError({ ...error, text: withoutTags(error.text) });
    }
  },

  async SendEmailSMS(username: string, address: string): Promise<unknown> {
    const fields = {
      username,
      emailAddress: await encrypt(address),
      language: await getCurrentLanguage(),
    };
    const body = await signed(fields, await cloudTime());
    return codeSent(post(UrlCatalog.requestSendEmailSMS(), body, 'requestSendEmailSMS'));
  },

  async ValidateEmailSMSCode(code: string, address: string): Promise<unknown> {
    const fields = { code, emailAddress: await encrypt(address), language: await getCurrentLanguage() };
    const body = await signed(fields, await cloudTime());
    return unlessRefused(
      post(UrlCatalog.requestValidateEmailSMSCode(), body, 'requestValidateEmailSMSCode'),
      WRONG_CODE,
    );
  },

  /** False: the address belongs to another account. */
  async BindEmail(address: string, code: string, loginName = rememberedName()): Promise<boolean> {
    const [emailAddress, sealedName] = await Promise.all([encrypt(address), encrypt(loginName)]);
    const bound = post(UrlCatalog.requestBindEmail(), {
      emailAddress,
      code,
      loginName: sealedName,
      companyCode: companyHelper.getCompanyCode(),
      // The back end's own spelling.
      persionId: session.loginResponseData?.PersonID ?? '',
      userId: session.loginResponseData?.UserID ?? '',
    });
    return readFlag(await orUnclear(bound, t('mobile.module.verify.email.unclear')), true);
  },

  // Codes of the contract service, which checks a person's identity or bank card

  /** Its `key` goes back with the code. */
  async getPhoneVeryCode(fields: Fields): Promise<{ key?: string }> {
    return codeSent(post(UrlCatalog.getPhoneVeryCodeApi(), asPerson(await signedNow(fields))));
  },

  async getBankVeryCode(fields: Fields): Promise<{ key?: string }> {
    return codeSent(post(UrlCatalog.getBankVeryCodeApi(), asPerson(await signedNow(fields))));
  },

  async phoneRegistretion(fields: Fields): Promise<unknown> {
    return registered(post(UrlCatalog.phoneRegistretionApi(), await signedNow(fields)));
  },

  async bankRegistretion(fields: Fields): Promise<unknown> {
    return registered(post(UrlCatalog.bankRegistretionApi(), await signedNow(fields)));
  },

  /** Nothing where the tenant doesn't ask for it, and after a failure. */
  async getSignatureState(): Promise<unknown[] | undefined> {
    const signatureDetails = session.companyResponseData?.verNine?.signatureDetails;
    if (!signatureDetails) return undefined;
    const fields = { companyCode: companyHelper.getCompanyCode(), signatureDetails };
    return post<unknown[]>(UrlCatalog.getSignatureStateApi(), await signedNow(fields)).catch(() => undefined);
  },
};

/** Checks a code that went to the number of a `smsTarget`. */
export async function checkCode(number: string, smsCode: string): Promise<void> {
  const [language, sessionId] = await Promise.all([getCurrentLanguage(), encrypt(number)]);
  await UserCenterService.ValidateSMSCode({ language, sessionId, smsCode });
}
