/*
 * Describes the cards for swapping, offering, updating and adjusting shifts. The first two read
 * flat fields whose prefix, My or Other, tells whose shift it is; the last two compare nested
 * records for the shift before and after. Titles are left to the caller, and so is the status word
 * except for offers.
 */
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { nameOf, shiftTimeOf } from './formFields';
import { applicant, detailReason, line } from './lines';
import type { FormKind } from './types';
import '@/forms/texts';

export const shiftSwap: FormKind = {
  name: 'mobile.module.myform.search.changeshiftrequestform',
  title: 'mobile.module.verify.detail.changeshift.title',
  card: (form) => ({
    lines: [
      applicant(form, 'MyName', 'MyEnglishName'),
      line('mobile.module.verify.changeshift.shiftname', form.text('MyShiftName')),
      line('mobile.module.detail.changeshift.shifttime', shiftTimeOf(form, 'My')),
      line('mobile.module.myform.changeshift.othername', nameOf(form, 'OtherName', 'OtherEnglishName')),
      line('mobile.module.myform.changeshift.othershiftname', form.text('OtherShiftName')),
      line('mobile.module.myform.changeshift.othershifttime', shiftTimeOf(form, 'Other')),
    ],
  }),
};

export const shiftOffer: FormKind = {
  name: 'mobile.module.myform.search.demanpoolrequestform',
  title: 'mobile.module.verify.detail.changeshift.title',
  // An offer has two words of its own in place of the usual ones: '0', also when sent as a number,
  // means on offer, and anything else, a missing code included, gives the stopped word. The status
  // code itself is still passed on unchanged.
  card: (form) => ({
    statusWord:
      form.text('ApproveState') === '0'
        ? t('mobile.module.changeshift.pendding')
        : t('mobile.module.changeshift.statusstop'),
    lines: [
      applicant(form, 'MyName', 'MyEnglishName'),
      line('mobile.module.myform.shiftname', form.text('MyShiftName')),
      line('mobile.module.myform.shifttime', shiftTimeOf(form, 'My')),
    ],
  }),
};

function shiftText(shift: Fields): string {
  // Both ends are needed for a shift to count: with a StartTime of '9:00' and no EndTime the text
  // is 'Nothing scheduled'. An absent record ends up here too.
  if (!shift.has('StartTime') || !shift.has('EndTime')) return t('mobile.module.home.schedule.noscheduling');
  return `${shift.text('StartTime')}-${shift.text('EndTime')} （${shift.text('TimeClassName')}）`;
}

export const shiftUpdate: FormKind = {
  name: 'mobile.module.updateshift.form',
  // AdjustedTimeClassDate is read as a whole shift record with times and a name, in spite of the
  // Date in its name.
  card: (form) => ({
    lines: [
      applicant(form),
      line('mobile.module.updateshift.applydate', form.dayText('TimeClassDate')),
      line('mobile.module.updateshift.oldshift', shiftText(form.record('OriginalTimeClassInfo'))),
      line('mobile.module.updateshift.newshift', shiftText(form.record('AdjustedTimeClassDate'))),
      line('mobile.module.updateshift.reasonname', form.text('ReasonName')),
    ],
  }),
};

export const shiftAdjustment: FormKind = {
  name: 'mobile.module.myform.search.shift.form',
  card(form) {
    // The date is taken from the old shift's record here, whereas shiftUpdate finds it on the form
    // itself.
    const before = form.record('OriginalTimeClassInfo');
    return {
      lines: [
        applicant(form),
        line('mobile.module.shift.form.shift.date', before.dayText('TimeClassDate')),
        line('mobile.module.shift.form.old.class', before.text('TimeClassName')),
        line(
          'mobile.module.shift.form.new.class',
          form.record('AdjustedTimeClassDate').text('TimeClassName'),
        ),
        detailReason(form, 'Reason'),
      ],
    };
  },
};
