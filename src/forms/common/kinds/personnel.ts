/*
 * Describes the cards for personnel matters, store support, device changes, shorter hours and
 * to-dos. Forms about an employee share aboutEmployee, which is given the name of the date field
 * and returns the card function; the others list their own lines. Where a card returns no title,
 * the caller uses the translated `name` of the kind.
 */
import { t } from '@/core/i18n';
import { dateOf } from './formFields';
import { applicant, line } from './lines';
import type { FormKind } from './types';
import '@/forms/texts';

/**
 * The applicant and the employee concerned are separate lines, since one person may file the form
 * for another. The effective date has the same label throughout but comes from a different field
 * per form, such as AttendonDate for entry and EffectDate for dimission.
 */
const aboutEmployee =
  (
    dateField: string,
    nameKey = 'mobile.consts.myforms.name',
    idKey = 'mobile.consts.myforms.code',
  ): FormKind['card'] =>
  (form) => ({
    lines: [
      applicant(form),
      line(nameKey, form.text('TrueName')),
      line(idKey, form.text('EmployeeId')),
      line('mobile.module.common.effectivedate', dateOf(form, dateField)),
    ],
  });

export const entry: FormKind = {
  name: 'mobile.module.myform.search.entryrequestform',
  title: 'mobile.module.verify.detail.entry.title',
  // The title has to follow the spread to take effect over the shared content. Approvers also see
  // LeaveName after it. Reading `entry` inside its own definition works because the card runs only
  // after the constant is set.
  card: (form, context) => ({
    ...aboutEmployee('AttendonDate')(form, context),
    title: t(entry.name) + (context.isApprover ? form.text('LeaveName') : ''),
  }),
};

export const dimission: FormKind = {
  name: 'mobile.module.myform.search.leavedepartrequestform',
  title: 'mobile.module.dimission.dimissiondetail',
  card: aboutEmployee('EffectDate'),
};

export const transfer: FormKind = {
  name: 'mobile.module.myform.search.transformrequestform',
  title: 'mobile.module.official.officialdetail',
  card: aboutEmployee('ProBationDate'),
};

/**
 * Same lines as the other employee forms, with labels of its own for the name and the number.
 */
export const transaction: FormKind = {
  name: 'mobile.module.myform.search.transactionrequestform',
  title: 'mobile.module.trancsaction.trancsactiondetail',
  card: aboutEmployee(
    'EffectDate',
    'mobile.module.trancsaction.empname',
    'mobile.module.official.employeeid',
  ),
};

export const storeSupport: FormKind = {
  name: 'mobile.module.form.storesupportform',
  title: 'mobile.module.verify.detail.support.title',
  // Used for two map entries, the support request type and 'Others:6'. The fixed title here
  // replaces `name` on the card; `name` still serves where the kind itself is named.
  card: (form) => ({
    title: t('mobile.module.home.functions.s010340'),
    lines: [
      line('mobile.consts.myforms.name', form.text('supportName')),
      line('mobile.module.storesupport.employeeid', form.text('supportEmployeeId')),
      line('mobile.module.storesupport.belongorganization', form.text('supportOriginUnitName')),
      line('mobile.module.storesupport.supportorganization', form.text('supportUnitName')),
    ],
  }),
};

/**
 * Has no `title`, so its detail page gets the general one.
 */
export const mobileChange: FormKind = {
  name: 'mobile.module.form.mobliechangerequestform',
  card: (form) => ({
    lines: [
      applicant(form),
      line('mobile.module.mobilechange.oldmobliemodel', form.text('OldMobileModel')),
      line('mobile.module.mobilechange.oldmoblieversions', form.text('OldMobileVersions')),
      line('mobile.module.mobilechange.newmobliemodel', form.text('NewMobileModel')),
      line('mobile.module.mobilechange.newmoblieversions', form.text('NewMobileVersions')),
    ],
  }),
};

export const shorterHours: FormKind = {
  name: 'mobile.module.home.functions.tqv060',
  title: 'mobile.module.home.functions.tqv060',
  card: (form) => ({
    lines: [
      applicant(form),
      line('mobile.module.common.startdate', form.dayText('StartDate')),
      line('mobile.module.common.enddate', form.dayText('EndDate')),
      line('mobile.module.shorterworkhour.reason', form.text('Reason')),
    ],
  }),
};

/** To-dos come with a title of their own, and without a status. */
const todo = (name: string): FormKind => ({
  name,
  card: (form) => ({
    title: form.text('ToDoTitle') || undefined,
    status: '',
    lines: [
      line('mobile.module.verify.formtext', t(name)),
      line('mobile.module.myform.search.requesttime', dateOf(form, 'ApplyDate')),
    ],
  }),
});

export const phoneTodo = todo('mobile.module.verify.mobile.change');
export const placeTodo = todo('mobile.forms.card.placechange');
