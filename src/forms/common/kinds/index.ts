/*
 * Finds the kind that belongs to a form and uses it to build the card and the names shown for that
 * form. A form's type, for some types together with its flag, gives the key into one map;
 * kindName, detailTitle and cardOf all look it up there and fall back to general texts or a plain
 * card when nothing matches. A kind's card function returns only what is special about it, and
 * cardOf fills in the title, status and status word that it left out.
 */
import { FormConsts } from '@/core/forms/FormConsts';
import { FormTypeService } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import { fieldsOf } from '@/core/read';
import type { FormItem } from '../params';
import * as attendance from './attendance';
import * as client from './client';
import { dateOf, numberOf, statusOf } from './formFields';
import { line } from './lines';
import * as personnel from './personnel';
import * as shifts from './shifts';
import type { FormKind, FormList, Line } from './types';
import '@/forms/texts';

/**
 * A new kind has to be entered here to be found. The keys with a colon must have the form that
 * kindKeyOf builds, type and flag, as in 'Others:2'.
 */
const kinds = new Map<string, FormKind>([
  [FormConsts.FORMTYPE_PROCESSLEAVEFORM, attendance.leave],
  [FormConsts.FORMTYPE_processTravelForm, attendance.olderTrip],
  [FormConsts.FORMTYPE_PROCESSBUSINESSTRAVELFORM, attendance.trip],
  [FormConsts.FORMTYPE_PROCESSOVERTIMEFORM, attendance.overtime],
  [FormConsts.FORMTYPE_ExceptionHandlingprocess, attendance.exception],
  [FormConsts.FORMTYPE_PROCESSCANCELFORM, attendance.revocation],
  [FormConsts.FORMTYPE_PROCESSTRANSFERSHIFTFORM, shifts.shiftSwap],
  [FormConsts.FORMTYPE_PROCESSDEMANDPOOLFORM, shifts.shiftOffer],
  [FormConsts.FORMTYPE_PROCESSCHANGESHIFT, shifts.shiftUpdate],
  [FormConsts.FORMTYPE_PROCESSSHIFTFORM, shifts.shiftAdjustment],
  [FormConsts.FORMTYPE_PROCESSENTRYFORM, personnel.entry],
  [FormConsts.FORMTYPE_PROCESSLEAVEDEPARTFORM, personnel.dimission],
  [FormConsts.FORMTYPE_PROCESSTRANSFERFORM, personnel.transfer],
  [FormConsts.FORMTYPE_PROCESSTRANSACTIONFORM, personnel.transaction],
  [FormConsts.FORMTYPE_PROCESSMOBILECHANGE, personnel.mobileChange],
  [FormConsts.FORMTYPE_SHORTWORKERHOURS, personnel.shorterHours],
  [FormConsts.FORMTYPE_PROCESSSUPPORTREQUESTFORM, personnel.storeSupport],
  ['Others:2', personnel.phoneTodo],
  ['Others:3', personnel.placeTodo],
  ['Others:4', personnel.placeTodo],
  ['Others:6', personnel.storeSupport],
  [FormConsts.FORMTYPE_RESIGNATION, client.resignation],
  [FormConsts.FORMTYPE_CCSUBSIDY, client.congratulation],
  [FormConsts.FORMTYPE_SELFDEVELOPMENTSUBSIDY, client.selfDevelopment],
  [FormConsts.FORMTYPE_PREGNANCYINFO, client.pregnancy],
  [FormConsts.FORMTYPE_CHILDRENSUBSIDY, client.childrenSubsidy],
  [FormConsts.FORMTYPE_TRAININGSUBSIDY, client.trainingSubsidy],
]);

type Typed = Pick<FormItem, 'formType' | 'flag'>;

/**
 * The flag counts only for the collective type; on other types it is ignored. Without a flag the
 * key ends in a bare colon, which matches no entry.
 */
export const kindKeyOf = ({ formType, flag }: Typed): string =>
  formType === FormConsts.FORMTYPE_OTHER ? `${formType}:${flag ?? ''}` : formType;

/**
 * Cutting at the colon reduces the flagged keys to their common type. Support is therefore judged
 * by type alone: a form of the collective type with an unlisted flag counts as supported and gets
 * the plain card.
 */
const types = new Set([...kinds.keys()].map((key) => key.split(':')[0]!));

/** True for a form type that the app can't show. */
export const getUnSupportForm = (formType: string): boolean => !types.has(formType);

export const kindOf = (item: Typed): FormKind | undefined => kinds.get(kindKeyOf(item));

/** For a type that the app doesn't know, what the back end calls it. */
export function kindName(item: Typed): string {
  // A known kind has its name translated. Otherwise the first entry of that type counts, with the
  // user's own form types searched before the general list; an empty description gives the text
  // for unknown forms.
  const key = kindOf(item)?.name;
  if (key) return t(key);
  const known = [...FormTypeService.getMyFormTypes(), ...FormTypeService.getTypes()];
  return known.find(({ Type }) => Type === item.formType)?.Description || t('mobile.forms.card.unknown');
}

export const detailTitle = (item: Typed): string => t(kindOf(item)?.title ?? 'mobile.module.myform.detail');

const plainCard: FormKind['card'] = (form) => ({
  lines: [
    line('mobile.module.common.formnumber', numberOf(form)),
    line('mobile.module.myform.search.requesttime', dateOf(form, 'ApplyDate')),
  ],
});

/** Outcomes that only an approver's history has. */
const historyWords: Readonly<Record<string, string | undefined>> = {
  [FormConsts.History_STATUS_AUTO_SKIP]: 'mobile.module.myForms.approveState.old.automaticApproval',
  [FormConsts.History_STATUS_FORCE_SKIP]: 'mobile.module.myForms.approveState.old.compulsionPassed',
};

/**
 * The history outcomes come first, and a code without any name gives '' instead of undefined.
 */
function statusWordOf(status: string): string {
  const key = historyWords[status];
  return key ? t(key) : (FormConsts.getStatusName(status) ?? '');
}

export interface CardData {
  title: string;
  status: string;
  statusWord: string;
  lines: Line[];
}

/**
 * The defaults for title and status apply only to undefined. A kind can therefore return '' as its
 * status to show none, but must return undefined, not '', to get the usual title. Kinds may also
 * put false in place of a line that doesn't apply; those are dropped here, so callers receive real
 * lines only. A missing count is taken as 1.
 */
export function cardOf(item: FormItem, list: FormList): CardData {
  const form = fieldsOf(item.formDetail);
  const context = { list, isApprover: list !== 'mine', count: item.subFormCount ?? 1 };
  const content = (kindOf(item)?.card ?? plainCard)(form, context);
  const { title = kindName(item), status = statusOf(form) } = content;
  return {
    title,
    status,
    statusWord: content.statusWord ?? statusWordOf(status),
    lines: content.lines.filter((one) => one !== false),
  };
}
