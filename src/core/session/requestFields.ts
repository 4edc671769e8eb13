import { session } from './index';

/** Empty while nobody is signed in. */
export const sessionId = () => session.loginResponseData?.SessionId ?? '';

export const ownPersonId = () => session.loginResponseData?.PersonID ?? '';

/** How the company counts leave; left out of a request where it hasn't said. */
export function accrualFlags() {
  const { isUsedAccrual, isUseNewCalculate } = session.companyResponseData?.verSeven ?? {};
  return { isUsedAccrual, isUseNewCalculate };
}
