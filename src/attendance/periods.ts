import { t } from '@/core/i18n';
import './texts';

/** 1 is the current pay period, -1 the one before it. */
export type Period = -1 | 1;

export const PERIODS: readonly Period[] = [-1, 1];

export const periodName = (period: Period) =>
  period === 1 ? t('mobile.module.home.nowdate') : t('mobile.module.home.propdate');
