import type { RouteParams } from '@/core/routes';
import type { LoginModes } from '@/core/session';
import { getLoginMethodRecord, LoginType } from '../../services/loginMethod';

/** Signs in by name and password, or by phone number and a code. */
export type Form = 'password' | 'code';

/** The forms that the tenant offers. While that isn't known, people can use their passwords. */
export function offeredForms(modes: LoginModes | undefined): Form[] {
  if (!modes) return ['password'];
  const offered: [Form, string | undefined][] = [
    ['password', modes.commonMode],
    ['code', modes.mobileMode],
  ];
  return offered.filter(([, mode]) => mode === 'Y').map(([form]) => form);
}

/** How the last login to this company was made; undefined where that tells nothing, as after a single sign-on. */
function lastForm(): Form | undefined {
  const forms: Partial<Record<number, Form>> = {
    [LoginType.password]: 'password',
    [LoginType.tenantSwitch]: 'password',
    [LoginType.sms]: 'code',
  };
  return forms[getLoginMethodRecord() ?? -1];
}

/** The form that people see first. */
export function firstForm(modes: LoginModes | undefined, params: RouteParams['Login'] = {}): Form {
  const wanted = (): Form => {
    if (params.smsLogin) return 'code';
    const last = lastForm();
    if (last) return last === 'code' && modes?.mobileModeApp === 'N' ? 'password' : last;
    return modes?.loginPriority === 'Mobile' || params.smsLogin === false ? 'code' : 'password';
  };
  const offered = offeredForms(modes);
  const form = wanted();
  return offered.includes(form) ? form : (offered[0] ?? 'password');
}
