/*
 * Holds the rules of the form for lending an employee to another unit. System parameters of the
 * company decide whether type and hours are shown, and the same functions are asked again when the
 * form is judged complete, checked and sent, so a hidden row neither blocks nor adds a problem.
 */
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { showMessage } from '@/ui/overlays/message';
import type { Change, Check, Choice } from '../../common/apply';
import { type CustomFields, customFieldsBody, customFieldsProblem } from '../../common/custom';
import { systemParameter } from '../../common/kinds/formFields';
import { StoreSupportService, type SupportPerson, type SupportUnit } from './StoreSupportService';
import { hoursProblem, hoursText } from './supportHours';
import '../texts';

export interface StoreSupport {
  person?: SupportPerson;
  unit?: SupportUnit;
  startDate: string;
  endDate: string;
  type?: Choice;
  hours: string;
  custom: CustomFields;
  /** Some of them may be required. */
  awaitsCustomFields: boolean;
  remark: string;
}

export const showsType = () => systemParameter('SupportType') === 'Y';
/**
 * A type can only be required where its row is shown; otherwise the form could never be completed.
 */
export const needsType = () => showsType() && systemParameter('SupportTypeRequired') === 'Y';
export const showsHours = () => systemParameter('SupportHours') === 'Y';
export const hasCustomFields = () =>
  Boolean(session.companyResponseData?.originConfig?.useJavaAttendance?.configEnable);

/** Takes back a date that has just put the start after the end. */
export const withDatesInOrder: Change<StoreSupport> = (next, changed) => {
  // Equal dates pass, and so does an empty start, since '' sorts before any date.
  if (!next.endDate || next.startDate <= next.endDate) return next;
  showMessage('warning', t('mobile.module.storesupport.dateerror'));
  // With March 2 to 9, a new start on March 10 is emptied and the end stays; a new end on March 1
  // is emptied and the start stays.
  return 'startDate' in changed ? { ...next, startDate: '' } : { ...next, endDate: '' };
};

/**
 * Decides only whether everything needed is there, not whether it is valid. As long as custom
 * fields are awaited the form counts as incomplete, because a required one might still turn up.
 */
export const isSupportComplete = (form: StoreSupport): boolean =>
  [
    form.person,
    form.unit,
    form.startDate,
    form.endDate,
    form.remark.trim(),
    !showsHours() || form.hours.trim(),
    !needsType() || form.type,
    !form.awaitsCustomFields,
  ].every(Boolean);

/**
 * Where hours aren't shown the first check yields false, which counts as no problem.
 */
export const storeSupportChecks: Check<StoreSupport>[] = [
  ({ hours }) => showsHours() && hoursProblem(hours),
  ({ custom }) => customFieldsProblem(custom),
];

/**
 * `supportUnitId` is the unit that gets help, `unitIdList` the person's own. Without the hours row
 * the body has no `supportHours` at all, while a missing type is sent as ''.
 */
export const submitStoreSupport = (form: StoreSupport) =>
  StoreSupportService.submit({
    supportUnitId: form.unit?.unitId,
    supportStartDate: form.startDate,
    supportEndDate: form.endDate,
    persionIdList: [form.person?.personId],
    unitIdList: [form.person?.unitId],
    remark: form.remark,
    supportType: form.type?.id ?? '',
    ...(showsHours() && { supportHours: Number(hoursText(form.hours)) }),
    customFields: customFieldsBody(form.custom),
  });
