import { getYear, getYYYYMMDDFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { UrlCatalog } from '@/core/net/catalogue';
import type { Choice } from '../../common/apply';
import { getLookup } from '../../common/apply/gateway';
import '../texts';

const FIRST_YEAR = 2010;
const LAST_DAYS = ['03-31', '06-30', '09-30', '12-31'];

export const getQuarters = async () =>
  (await getLookup(UrlCatalog.postQuarterlyInformation(), 'lookup-QUARTER')).filter(
    ({ isValid }) => isValid !== false,
  );

/** Newest first, so that the current one is in sight. */
export function claimYears(current = getYear()): Choice[] {
  const last = Math.max(2030, current + 1);
  const years = Array.from({ length: last - FIRST_YEAR + 1 }, (_, back) => String(last - back));
  return years.map((year) => ({ id: year, label: year }));
}

/** Until when the fund of quarter "Q1" to "Q4" can be used; '' unless both are known. */
export function getEnableTime(code = '', year = ''): string {
  const lastDay = LAST_DAYS[Number(code.replace(/^Q/i, '')) - 1];
  return lastDay && year ? t('mobile.hr.until', { date: getYYYYMMDDFormat(`${year}-${lastDay}`) }) : '';
}
