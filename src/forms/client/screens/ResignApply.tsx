/*
 * Builds the resignation screen, a single form with no repeating entries. start gives blank
 * values, the blocks group the rows by subject, and the service's checks and submit function take
 * over when the form is sent. Two rows stand apart from the form's values: a tip on opening an
 * account, which pops up as a message, and a link to the agreement.
 */
import { t } from '@/core/i18n';
import { RowFrame } from '@/ui/forms/RowFrame';
import { ListRow } from '@/ui/lists/ListRow';
import { inform } from '@/ui/overlays/confirm';
import { applyScreen, emptyPhone, rowsFor } from '../../common/apply';
import { Attachments, uploads } from '../../common/attachments';
import { ReadingLink } from '../components/ReadingLink';
import { getResignReasons } from '../services/lookups';
import { type Resignation, resignationChecks, submitResignApply } from '../services/resignation';
import '../texts';

/** As long as an account number gets anywhere. */
const ACCOUNT_LENGTH = 34;
/** How a tenant's language pack says that it has no such paragraph. */
const LEFT_OUT = 'zzzzzz';

/**
 * Shown in this order. Another paragraph needs only its key here, as tenants without it are dealt
 * with after translation.
 */
const accountNotes = [
  'mobile.module.employeeResign.openaccount.text.one',
  'mobile.module.employeeResign.openaccount.text.two',
  'mobile.module.employeeResign.openaccount.text.three',
  'mobile.module.employeeResign.openaccount.text.four',
];

function OpenAccountTip() {
  const title = t('mobile.module.employeeResign.openAccountTip');
  // Translated before filtering, because the marker stands in the text and not in the key. If one
  // of the four notes is left out, the other three are joined with a blank line between them and
  // no gap remains.
  const notes = accountNotes.map((key) => t(key)).filter((note) => note !== LEFT_OUT);
  return (
    <RowFrame>
      <ListRow icon="info" onPress={() => inform({ title, message: notes.join('\n\n') })} title={title} />
    </RowFrame>
  );
}

/**
 * Gets nothing from the form, so opening the agreement changes no value in it.
 */
const AgreementLink = () => (
  <ReadingLink name={t('mobile.module.pregnancy.apply.confirmation')} page="AgreementPage" />
);

const row = rowsFor<Resignation>();

export default applyScreen<Resignation, undefined>({
  title: 'mobile.module.employeeResign.title',
  // A function, so each form gets its own Attachments. resignReason is absent until one is picked.
  // accountName is a string even though its keyboard is numeric: a number would drop the leading
  // zero of 0622202020011223344 and round its last digits.
  start: () => ({
    resignDate: '',
    accountName: '',
    bankName: '',
    remark: '',
    contact: '',
    phone: emptyPhone(),
    files: new Attachments({ upload: uploads.gateway }),
  }),
  blocks: [
    [
      row.date('resignDate', { title: 'mobile.module.employeeResign.resignDate', required: true }),
      row.text('accountName', {
        title: 'mobile.module.employeeResign.account',
        keyboardType: 'number-pad',
        maxLength: ACCOUNT_LENGTH,
      }),
      row.text('bankName', { title: 'mobile.module.employeeResign.bank', maxLength: 12 }),
    ],
    [
      row.option('resignReason', {
        title: 'mobile.module.dimission.dimissionreason',
        required: true,
        load: getResignReasons,
      }),
      row.area('remark', { title: 'mobile.module.mine.newfeedback.suggest_four' }),
    ],
    [
      row.text('contact', { title: 'mobile.module.shorterworkhour.emergencycontact', maxLength: 40 }),
      row.phone('phone', { title: 'mobile.module.employeeResign.contactNumber.title' }),
    ],
    [row.own(OpenAccountTip), row.files('files', { note: 'mobile.module.employeeResign.attachment.tip' })],
    row.own(AgreementLink),
  ],
  checks: resignationChecks,
  send: submitResignApply,
  success: 'mobile.module.employeeResign.resignApplySuccess',
});
