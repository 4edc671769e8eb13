/*
 * Builds the screen for reporting a pregnancy, and later its end. load fetches the settings first,
 * start lays blank fields over them, and the result is the form that the rows, change and the
 * checks work on. endOf ties the parts together: once it gives a date, the weeks are counted up to
 * it and the switch is off and locked.
 */
import { t } from '@/core/i18n';
import { joinWords } from '@/ui/forms/joinWords';
import { applyScreen, type Form, rowsFor, useValues } from '../../common/apply';
import { Attachments, uploads } from '../../common/attachments';
import { pregnancyWeeks } from '../../common/kinds/client';
import { Declaration } from '../components/Declaration';
import { PregnancyTips } from '../components/PregnancyTips';
import {
  endOf,
  fetchApplyPregnancy,
  fetchPregnancyConfigInfo,
  type Pregnancy,
  type PregnancyConfig,
  pregnancyChecks,
} from '../services/pregnancy';
import '../texts';

function AgreementRow({ form }: { form: Form<Pregnancy> }) {
  const checked = useValues(form, ({ isConfirmed }) => isConfirmed);
  return <Declaration checked={checked} onChange={(isConfirmed) => form.set({ isConfirmed })} />;
}

const row = rowsFor<Pregnancy>();

export default applyScreen<Pregnancy, PregnancyConfig>({
  title: 'mobile.module.pregnancy.apply.title',
  load: fetchPregnancyConfigInfo,
  // The settings go in first so that the blanks win over fields of the same name; the declaration
  // thus starts unconfirmed whatever was loaded.
  start: (config) => ({
    ...config,
    actualDate: '',
    miscarriageDate: '',
    isConfirmed: false,
    files: new Attachments({ upload: uploads.gateway }),
  }),
  blocks: [
    [
      row.date('expectedDate', {
        title: 'mobile.module.pregnancy.apply.deliverydate',
        required: true,
        locked: (form) => form.isExpectedDateFixed,
      }),
      row.value({
        title: 'mobile.module.pregnancy.apply.expectpregnancyweek',
        value: (form) => pregnancyWeeks(form.expectedDate, endOf(form)),
      }),
      row.switch('isPregnant', {
        title: 'mobile.module.pregnancy.apply.pregnant',
        required: true,
        // With an end date given the answer can only be no, so the switch is locked to match what
        // change sets.
        locked: (form) => endOf(form) !== '',
      }),
    ],
    [
      row.date('actualDate', { title: 'mobile.module.pregnancy.apply.actualdeliverydate', clearable: true }),
      row.date('miscarriageDate', {
        title: 'mobile.module.pregnancy.apply.miscarriagedate',
        clearable: true,
      }),
    ],
    [
      row.text('contact', { title: 'mobile.module.shorterworkhour.emergencycontact', maxLength: 20 }),
      row.files('files', { required: true }),
    ],
    row.own(AgreementRow, { when: (form) => form.miscarriageDate === '' }),
    row.own(PregnancyTips),
  ],
  // Turns the switch off as soon as there is an end date. Clearing that date doesn't turn it on
  // again, since the earlier answer isn't kept; the user has to do that.
  change: (next) => (endOf(next) ? { ...next, isPregnant: false } : next),
  checks: pregnancyChecks,
  send: fetchApplyPregnancy,
  // A function, so the two texts are translated when the message is needed and not when the module
  // loads.
  success: () =>
    joinWords(t('mobile.module.pregnancy.apply.title'), t('mobile.module.myinfonew.savesuccess')),
});
