import { t } from '@/core/i18n';
import '../texts';

const keys: Record<string, string | undefined> = {
  '-1': 'mobile.module.overtime.overtimeapplyactualdf',
  '0': 'mobile.module.overtime.overtimeapplyactualdc',
  '1': 'mobile.module.overtime.overtimeapplyactualdl',
};

/** The day before, the same day or the day after; '' for any other code. */
export function actualDayName(id: string): string {
  const key = keys[id];
  return key ? t(key) : '';
}
