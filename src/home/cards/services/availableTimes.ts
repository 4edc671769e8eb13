import { t } from '@/core/i18n';
import '../texts';

const weekDays = ['sunday', 'monday', 'tuesday', 'wednesday', 'thurday', 'friday', 'saturday'] as const;

const keys = [
  'mobile.module.available.submit.picker.unavailable',
  'mobile.module.home.functions.s010210',
  'mobile.module.available.submit.picker.prior',
] as const;

/** When people are available for work, and the texts of their pickers. */
export const AvailableTimeTypes = {
  availableTimeTypes_unavailable: 0,
  availableTimeTypes_available: 1,
  availableTimeTypes_prior: 2,

  /** 1 is Monday; 0 and 7 are Sunday. */
  getWeeText: (day: number | string): string => t(`mobile.consts.week.${weekDays[Number(day)] ?? 'sunday'}`),

  getDefaultTypeText: (types: readonly number[]): string[] =>
    types.flatMap((type) => {
      const key = keys[type];
      return key ? [t(key)] : [];
    }),
};
