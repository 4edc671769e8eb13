import { AppConfig } from '@/core/config';
import { LocalStore } from '@/core/db';
import { session } from '@/core/session';

/** Read from the store once: another browser tab may sign in elsewhere and must not take this one along. */
let homeCode = '';

/** Codes of other tenants for which a request is being prepared. Never stored: a restart is at home again. */
let borrowed: { code: string }[] = [];

/** Makes another tenant's code current until the result is called or a code is set for good. */
export function borrowCompanyCode(code: string): () => void {
  const own = { code };
  borrowed.push(own);
  return () => {
    borrowed = borrowed.filter((one) => one !== own);
  };
}

/** The company that the person is signed in to, also while a request to another is being prepared. */
export function getHomeCompanyCode(): string {
  homeCode ||= LocalStore.first('Company')?.code ?? '';
  return homeCode;
}

const option = (name: string) => session.companyResponseData?.originConfig?.[name];

/** Everything that depends on the tenant. Instances hold nothing of their own; all see the same tenant. */
export class CompanyHelper {
  getCompanyCode(): string {
    return borrowed.at(-1)?.code ?? getHomeCompanyCode();
  }

  setCompanyCode(code: string): void {
    LocalStore.write((tx) => tx.upsert('Company', {}, { code }));
    homeCode = code;
    borrowed = [];
  }

  getLoginRouteName = () => 'Login' as const;
  getMultipleLoginRouteName = () => 'MultipleLogin' as const;
  /** The navigation service may still lead to another punch page, by the back end's generation. */
  getClockRouteName = () => AppConfig.punchRouterName;
  getWebPrivacyActRouteName = () => 'WebPrivacyActNewUI' as const;
  getChangePwdOpentionsRouteName = () => 'ChangePwdOptions' as const;
  getFirstChangeRouteName = () => 'FirstChange' as const;
  getChangeNewPWDRouteName = () => 'ChangeNewPWD' as const;
  getFormDetailRouteName = (_formType?: string) => 'FormDetailUi' as const;

  /** Follows the controller's name in paths of the older API, for tenants with controllers of their own. */
  getPrefix(): string {
    return option('apiPrefix')?.configValue ?? '';
  }

  /** The older services answer below the tenant's own address. */
  getZud4appapiUrl = (apiAddress: string) => apiAddress;
  getZud4apppunchUrl = (apiAddress: string) => apiAddress;
  getScheduleJavaUrl = (scheduleAddress: string) => scheduleAddress;

  /** The back end's generation, "0" to "4". */
  getBusinessSystemVersion(): string {
    return session.companyResponseData?.businessSystemVersion ?? '3';
  }

  isCompanyIn40(): boolean {
    return this.getBusinessSystemVersion() === '4';
  }

  /** Its people punch on the older page, with one setting for all ways to punch. */
  hasOlderPunchPage(): boolean {
    return ['2', '4'].includes(this.getBusinessSystemVersion());
  }

  /** The phone's area code travels in a field of its own. */
  isIteration(): boolean {
    return Number(this.getBusinessSystemVersion()) >= 3;
  }

  isEnableUnSign(): boolean {
    return option('electronicSignatureUnsigned')?.configEnable ?? false;
  }

  isUseSMSResetPassword(): boolean {
    return option('smsResetPassword')?.configEnable ?? true;
  }

  isUseEmailResetPassword(): boolean {
    return option('emailResetPassword')?.configEnable ?? false;
  }

  /** A request to sign in with another phone needs a reason. */
  isNeedInformationChangeFlag(): boolean {
    return session.companyResponseData?.verSeven?.mobileInformationChangeFlag ?? false;
  }

  getExceptionAppealDateChooseFlag(): boolean {
    return option('exceptionAppealDateChoose')?.configEnable ?? false;
  }

  /** Without known login modes the password is offered. */
  isSupportCommonOrMobile(): boolean {
    const modes = session.multipleLoginType;
    return !modes || modes.commonMode === 'Y' || modes.mobileMode === 'Y';
  }

  isSupportThirdMode(): boolean {
    return session.multipleLoginType?.thirdMode === 'Y';
  }

  isVornel(): boolean {
    return this.isOneOf(AppConfig.companysCode.Vornel);
  }

  isCompanyKelDor(): boolean {
    return this.isOneOf(AppConfig.companyCodeKelDor, AppConfig.companyCodeKelDorFormal);
  }

  isCompanyLorvane(): boolean {
    const { lorvanetw, lorvanetwtest } = AppConfig.companysCode;
    return this.isOneOf(lorvanetw, lorvanetwtest, AppConfig.companyCodeLorvaneTest);
  }

  isCompanyRinova(): boolean {
    return this.isOneOf(AppConfig.companyCodeRinovaMedia);
  }

  isCompanyInBrevikTarvoVornel(): boolean {
    const { Brevik, Tarvo, Vornel } = AppConfig.companysCode;
    return this.isOneOf(Brevik, Tarvo, Vornel);
  }

  /** Codes are entered in lower case, whatever the customer's own spelling. */
  isOneOf(...codes: string[]): boolean {
    const own = this.getCompanyCode().toLowerCase();
    return codes.some((code) => code.toLowerCase() === own);
  }
}
