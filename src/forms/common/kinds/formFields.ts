import { AppConfig } from '@/core/config';
import { getHHmmFormat, getYYYYMMDDFormat, getYYYYMMDDhhmmFormat } from '@/core/dates';
import { FormConsts } from '@/core/forms/FormConsts';
import { FormTypeService } from '@/core/forms/formTypes';
import { type Fields, fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import type { FormItem } from '../params';

/**
 * One of the company's system parameters; undefined when it isn't set, and until they are known. A form that decides by
 * one waits for them (`withRecord`), or it may go out without a required field.
 */
export function systemParameter(name: string): string | undefined {
  const value = session.loginResponseData?.SysParaInfo?.[name];
  return value == null ? undefined : String(value);
}

/** The client that has words of its own for overtime has them under these keys. */
export const vornelKey = (key: string, own = `${key}.vornel`) => (new CompanyHelper().isVornel() ? own : key);

/** A person's name in the app's language, else in the other. */
export function nameOf(form: Fields, chinese = 'EmpName', english = 'EnglishName'): string {
  return FormTypeService.getLanguage() === 0 ? form.text(chinese, english) : form.text(english, chinese);
}

export const dateOf = (form: Fields, date: string): string => getYYYYMMDDFormat(form.day(date));

export function dateTimeOf(form: Fields, date: string, time: string): string {
  const [day, clock] = [form.day(date), form.time(time)];
  return day && clock ? getYYYYMMDDhhmmFormat(`${day} ${clock}`) : getYYYYMMDDFormat(day);
}

/** "2026-03-05 09:00-18:00" of `MyShiftDate`, `MyShiftFrom` and `MyShiftTo`. */
export function shiftTimeOf(form: Fields, side: 'My' | 'Other'): string {
  const times = ['From', 'To'].map((end) => getHHmmFormat(form.time(`${side}Shift${end}`)));
  return `${dateOf(form, `${side}ShiftDate`)} ${times.filter(Boolean).join('-')}`.trim();
}

/** The status code in any of its spellings. */
export const statusOf = (form: Fields): string => form.text('ApproveState', 'status');

/** For the types that tell when they didn't reach the back end's workflow. */
export const statusOrFailure = (form: Fields): string =>
  form.flag('IsSubmitFailed') ? FormConsts.FORMSTATUS_SUBMITFAIL : statusOf(form);

export const numberOf = (form: Fields): string => form.text('FormNumber', 'formNo', 'MainFormNum');

const hrTypes: readonly string[] = [
  FormConsts.FORMTYPE_CCSUBSIDY,
  FormConsts.FORMTYPE_RESIGNATION,
  FormConsts.FORMTYPE_SELFDEVELOPMENTSUBSIDY,
  FormConsts.FORMTYPE_PREGNANCYINFO,
  FormConsts.FORMTYPE_CHILDRENSUBSIDY,
  FormConsts.FORMTYPE_TRAININGSUBSIDY,
];

/** The client's six e-forms, whose fields are in lower case. */
export const isHrForm = (formType: string) => hrTypes.includes(formType);

export const isStoreSupport = ({ formType, flag }: Pick<FormItem, 'formType' | 'flag'>) =>
  formType === FormConsts.FORMTYPE_OTHER && flag === FormConsts.FORMTYPE_FlAG_SUPPORT;

export function processIdOf({ formType, formDetail }: FormItem): string {
  const form = fieldsOf(formDetail);
  return isHrForm(formType) ? form.text('processInstanceId', 'ProcessId') : form.text('ProcessId');
}

/** The child forms of the new workflow, each with the employee's entry that holds it. */
export const childrenOf = (form: Fields): { person: Fields; child: Fields }[] =>
  form.rows('List', (person) => person.rows('Detail', (child) => ({ person, child }))).flat();

export const readFormItem = (row: Fields): FormItem => ({
  ...row.wire,
  formType: row.text('formType'),
  flag: row.text('flag'),
  formDetail: row.record('formDetail').wire,
  subFormCount: row.number('subFormCount'),
});

/** One client's back end knows leave under another code. */
export const wireTypeOf = (formType: string): string =>
  formType === FormConsts.FORMTYPE_PROCESSLEAVEFORM &&
  new CompanyHelper().isOneOf(AppConfig.companysCode.Brevik)
    ? `${formType}V1`
    : formType;
