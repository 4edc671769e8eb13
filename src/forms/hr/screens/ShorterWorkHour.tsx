/*
 * Declares the application for shorter working hours as data for `applyScreen`. The reason steers
 * the rest: for a pregnancy the hours are locked and the rules appear as a note on the reason.
 * `withHoursOfReason` is the hook for changes, so the hours can follow the chosen reason. In the
 * other cases the user types them, and the checks judge them at submit.
 */
import { t } from '@/core/i18n';
import { applyScreen, emptyPhone, rowsFor } from '../../common/apply';
import { Attachments, uploads } from '../../common/attachments';
import {
  getReasons,
  isForPregnancy,
  pregnancyTime,
  type ShorterHours,
  shorterHoursChecks,
  submitShorteningHours,
  withHoursOfReason,
} from '../services/shorterHours';
import '../texts';

/**
 * A function, so that the texts are looked up when the note is needed. Translated at module load,
 * they would stay in whatever language was set then.
 */
const pregnancyRules = () =>
  [
    t('mobile.module.shorterworkhour.reasondesc.one'),
    t('mobile.module.shorterworkhour.reasondesc.two'),
    t('mobile.module.shorterworkhour.reasondesc.three'),
    t('mobile.module.shorterworkhour.reasondesc.four'),
  ].join('\n');

const row = rowsFor<ShorterHours>();
const required = true;

export default applyScreen<ShorterHours, undefined>({
  title: 'mobile.module.home.functions.tqv060',
  // Builds new values on each call, so two applications do not share one `Attachments` object.
  // `reason` is left out and stays unset until one is chosen.
  start: () => ({
    startDate: '',
    endDate: '',
    singleHours: '',
    description: '',
    contact: '',
    phone: emptyPhone(),
    files: new Attachments({ upload: uploads.api }),
  }),
  blocks: [
    [
      row.option('reason', {
        title: 'mobile.module.shorterworkhour.reason',
        required,
        load: getReasons,
        // Undefined stands for no note, so the rules go away again when another reason is chosen.
        note: (form) => (isForPregnancy(form) ? pregnancyRules() : undefined),
      }),
      row.date('startDate', { title: 'mobile.module.common.startdate', required, note: pregnancyTime }),
      row.date('endDate', { title: 'mobile.module.common.enddate', required }),
      // Other keys than digits are refused at submit: dropping them would turn "1.5" into 15.
      row.text('singleHours', {
        title: 'mobile.module.shorterworkhour.hours',
        required,
        locked: isForPregnancy,
        keyboardType: 'number-pad',
        maxLength: 20,
      }),
      row.area('description', { title: 'mobile.module.clock.details', maxLength: 200 }),
    ],
    [
      row.text('contact', {
        title: 'mobile.module.shorterworkhour.emergencycontact',
        maxLength: { older: 40, newer: 20 },
      }),
      row.phone('phone', { title: 'mobile.module.employeeResign.contactNumber.title' }),
    ],
    [row.files('files', { required })],
  ],
  change: withHoursOfReason,
  checks: shorterHoursChecks,
  send: submitShorteningHours,
  success: 'mobile.module.shorterworkhour.applysuccess',
});
