import { FormConsts } from '@/core/forms/FormConsts';
import type { FormList } from '../kinds/types';
import type { FormDetailParams, FormItem } from '../params';

const { MYFORM, MYAPPROVE, APPROVEHISTORY } = FormConsts.RequestSource;
const entrances: Record<FormList, number> = { mine: MYFORM, pending: MYAPPROVE, decided: APPROVEHISTORY };

/** A colleague may have planned on these already. */
const cannotBeWithdrawn: readonly string[] = [
  FormConsts.FORMTYPE_PROCESSTRANSFERSHIFTFORM,
  FormConsts.FORMTYPE_PROCESSDEMANDPOOLFORM,
];

/** What the detail screen is opened with from a list. */
export const detailParamsFor = (data: FormItem, list: FormList): FormDetailParams => ({
  data,
  bottomMenuVisible: list === 'pending',
  iscacelVisible: list === 'mine' && !cannotBeWithdrawn.includes(data.formType),
  fromVerify: list !== 'mine',
  entranceOfFormDetail: entrances[list],
});
