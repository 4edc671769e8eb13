import { getCompanyCode } from '@/core/common';
import { AppConfig } from '@/core/config';
import { randomRange } from '@/core/crypto';
import { session } from '@/core/session';

/** The company's help line. Undefined where it is hidden: always (0), or while there is no number (1). */
export function helpLine(): string | undefined {
  const { telphoneNumber, showCustomerService } = session.companyResponseData?.config?.telConfig ?? {};
  const rule = String(showCustomerService);
  return rule === '0' || (rule === '1' && !telphoneNumber) ? undefined : (telphoneNumber ?? '');
}

/** Some companies on the mobile platform set reminders on a web page. */
export function reminderPage(): string | undefined {
  if (session.mobileplatInfo?.company?.supportedVersion !== 8) return undefined;
  const visit = `state=zarn&language=${AppConfig.appLanguage}&companyCode=${getCompanyCode()}&v=${randomRange(32)}`;
  const address = session.companyResponseData?.originConfig?.attendanceReminderAddress?.configValue;
  return address?.replace('#/', () => `/?${visit}#/`);
}
