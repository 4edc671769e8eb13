import { t } from '@/core/i18n';
import type { Totals } from './approvals';
import '../texts';

/** People, hours and shifts, short enough for a calendar's cell. */
export const totalsTexts = ({ personCount, hours, classCount }: Totals) => [
  `${personCount}${t('mobile.module.approveschedule.item.person')}`,
  `${hours}${t('mobile.module.changeshift.hour')}`,
  Number(classCount) === 1
    ? t('mobile.module.approveschedule.item.oneclass')
    : `${classCount}${t('mobile.module.approveschedule.item.class')}`,
];
