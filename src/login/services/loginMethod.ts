import { LocalStore, writeCopy } from '@/core/db';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

/** How somebody signed in. */
export const LoginType = { password: 0, sms: 1, singleSignOn: 2, tenantSwitch: 3 } as const;
export type LoginType = (typeof LoginType)[keyof typeof LoginType];

const companyHelper = new CompanyHelper();

export function setLoginMethodRecord(loginType: LoginType): void {
  const companyCode = companyHelper.getCompanyCode();
  writeCopy((tx) => tx.upsert('LoginMethodRecord', { companyCode }, { loginType }));
}

export function getLoginMethodRecord(): LoginType | null {
  const row = LocalStore.first('LoginMethodRecord', { companyCode: companyHelper.getCompanyCode() });
  return row ? (row.loginType as LoginType) : null;
}

export function isThirdPriorityLogin(): boolean {
  const modes = session.multipleLoginType;
  return modes?.loginPriority === 'Third' && modes.thirdMode === 'Y';
}

/** Where people sign in. A tenant that puts its sign-on pages first but lists none still has its own login page. */
export const beginsWithPages = (): boolean =>
  isThirdPriorityLogin() && Boolean(session.multipleLoginType?.thirdUrls?.length);

/** The way that the tenant's own settings put first. */
export function getPeltaLoginType(): LoginType {
  const modes = session.multipleLoginType;
  if (isThirdPriorityLogin()) return LoginType.singleSignOn;
  if (!modes || modes.commonMode === 'Y') return LoginType.password;
  return modes.mobileMode === 'Y' ? LoginType.sms : LoginType.singleSignOn;
}

/** The way used last, as long as the tenant still allows it. */
export function getLastLoginType(): LoginType {
  const modes = session.multipleLoginType;
  const last = getLoginMethodRecord();
  const allowed = {
    [LoginType.password]: modes?.commonMode === 'Y',
    [LoginType.sms]: modes?.mobileMode === 'Y',
    [LoginType.singleSignOn]: modes?.thirdModeApp === 'Y',
    [LoginType.tenantSwitch]: true,
  };
  return last !== null && allowed[last] ? last : getPeltaLoginType();
}
