import { getLastMonthBegin, getThisMonthEnd } from '@/core/dates';
import { FormConsts } from '@/core/forms/FormConsts';
import { type FormType, FormTypeService } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { showMessage } from '@/ui/overlays/message';
import type { FilterMenuParams, RightMenuParams, TypeEntry } from '../params';
import '@/forms/texts';

export interface FormFilter {
  /** "All", or codes joined by "|". */
  formType: string;
  isSelectedRecentTwoMonth: boolean;
  /** Both empty: any time. */
  startDate: string;
  endDate: string;
}

export type FilterRoute = 'FormFilterMenu' | 'FormFilterMenuNew' | 'RightMenuUi';

const recentMonths = () => ({ startDate: getLastMonthBegin(), endDate: getThisMonthEnd() });

export const defaultFilter = (): FormFilter => ({
  formType: FormConsts.FORMSTATUS_ALL,
  isSelectedRecentTwoMonth: true,
  ...recentMonths(),
});

/** The dates to ask for now: the recent two months are others once a list has stayed open into a new one. */
export const rangeOf = ({ isSelectedRecentTwoMonth, startDate, endDate }: FormFilter) =>
  isSelectedRecentTwoMonth ? recentMonths() : { startDate, endDate };

/** One client's leave travels with "V1" after its code. */
export const codesOf = (formType: string): string[] =>
  formType === FormConsts.FORMSTATUS_ALL ? [] : formType.split('|').map((code) => code.replace(/V1$/, ''));

/** For the filter button: says how many choices differ from the default. */
export function filterTitle({ formType, isSelectedRecentTwoMonth }: FormFilter): string {
  const count = codesOf(formType).length + (isSelectedRecentTwoMonth ? 0 : 1);
  return t('mobile.module.myform.nav.menu.picker') + (count > 0 ? `(${count})` : '');
}

const typeLists: Record<TypeEntry, () => readonly FormType[]> = {
  '1': FormTypeService.getMyFormTypes,
  '2': FormTypeService.getTypes,
  '3': FormTypeService.getUserApplyTypes,
  '4': FormTypeService.getUserApprovalTypes,
};

export const typesOf = (entry: TypeEntry): readonly FormType[] => typeLists[entry]?.() ?? [];

/** `onChange` gets the new filter, also after a reset. */
export function openFilter(
  navigation: Navigation,
  { route, entry }: { route: FilterRoute; entry: TypeEntry },
  { formType, ...range }: FormFilter,
  onChange: (filter: FormFilter) => void,
): void {
  if (typesOf(entry).length === 0) {
    showMessage('warning', t('mobile.module.verify.gettype'));
    void FormTypeService.sendRequestFormTypes();
    return;
  }
  const take: FilterMenuParams['doneCallback'] = (types, isSelectedRecentTwoMonth, startDate, endDate) =>
    onChange({ formType: types, isSelectedRecentTwoMonth, startDate, endDate });
  if (route === 'RightMenuUi') {
    const done: RightMenuParams['doneCallback'] = (types, _codes, _status, _month, start, end, isRecent) =>
      take(types, isRecent, start, end);
    const formTypeIdArray = codesOf(formType);
    navigation.navigate(route, { ...range, formTypeIdArray, doneCallback: done, resetCallback: done });
  } else {
    const own = { currentFormType: formType, selectEntry: entry };
    navigation.navigate(route, { ...range, ...own, doneCallback: take, resetCallback: take });
  }
}
