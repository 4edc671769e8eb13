/*
 * Declares the self-development application as data for `applyScreen`: a year and quarter, a list
 * of expense items with their files, and the amounts that result. `LateValues` brings in the
 * fund's values after the page opens. The amounts shown are worked out from the form instead of
 * being stored beside it, and the service holds the checks and the sending.
 */
import { getCurrentYear } from '@/core/dates';
import { type Big, decimalOf, toPlain } from '@/core/decimal';
import { t } from '@/core/i18n';
import { SectionTitle } from '@/ui/layout/Section';
import { applyScreen, type Form, itemList, newItem, rowsFor } from '../../common/apply';
import { Attachments, uploads } from '../../common/attachments';
import { LateValues } from '../components/LateValues';
import { claimYears, getEnableTime, getQuarters } from '../services/quarters';
import {
  getPersonBenefit,
  keyProblem,
  remainingAmount,
  type SelfDevelopment,
  type SelfDevelopmentItem,
  selfDevelopmentChecks,
  submitSelfDevelopment,
  usedTotal,
} from '../services/selfDevelopment';
import '../texts';

/**
 * Shared by the contents and the remark of an item. `as const` keeps 'older' a literal type;
 * without it the type would widen to any string.
 */
const lines = { multiline: true, maxLength: 50, dropsEmoji: 'older' } as const;

/**
 * Makes a new item on each call because each needs its own `Attachments`: with one shared object,
 * files added to one item would turn up in the others.
 */
const blankItem = (): SelfDevelopmentItem => ({
  developmentContent: '',
  developmentDate: '',
  usedAmount: '',
  remark: '',
  files: new Attachments({ upload: uploads.gateway }),
});

/**
 * While the amount is undefined, only the currency sign is shown.
 */
const won = (amount: Big | undefined) => `₩ ${amount ? toPlain(amount) : ''}`;

/**
 * The loader sits with the heading of the amounts and is given the same form that the rows below
 * read, so they can fill in once `getPersonBenefit` answers.
 */
const FundHeading = ({ form }: { form: Form<SelfDevelopment> }) => (
  <>
    <LateValues failed={t('mobile.hr.nofund')} form={form} load={getPersonBenefit} />
    <SectionTitle title={t('mobile.module.selfDevelopment.developmentamount')} />
  </>
);

const row = rowsFor<SelfDevelopment>();
/**
 * A second builder, because the rows of an item name the item's fields and not those of the form.
 */
const item = rowsFor<SelfDevelopmentItem>();
const required = true;

export default applyScreen<SelfDevelopment, undefined>({
  title: 'mobile.module.selfDevelopment.title',
  help: [
    'mobile.module.selfDevelopment.message1',
    'mobile.module.selfDevelopment.message2',
    'mobile.module.selfDevelopment.message3',
  ],
  // Begins with one blank item, so there is something to fill in at once. The year is not set here
  // but by `initial` of its row.
  start: () => ({ items: [newItem(blankItem())] }),
  blocks: [
    [
      row.option('year', {
        title: 'mobile.module.selfDevelopment.year',
        required,
        // Wrapped in a function, as is the initial year below, so that the years are worked out on
        // demand and not when the module loads.
        options: () => claimYears(),
        initial: () => getCurrentYear(),
      }),
      row.option('quarter', { title: 'mobile.module.selfDevelopment.quarter', required, load: getQuarters }),
      row.value({
        title: 'mobile.module.selfDevelopment.enableTime',
        // The quarter and the year may both still be unset, so `getEnableTime` has to cope with
        // undefined for either.
        value: ({ quarter, year }) => getEnableTime(quarter?.code, year?.id),
      }),
    ],
    itemList<SelfDevelopment, SelfDevelopmentItem>('items', {
      title: (number) => `${t('mobile.module.languageSubsidy.formInfo')} ${number}`,
      fresh: blankItem,
      rows: [
        item.text('developmentContent', {
          title: 'mobile.module.selfDevelopment.contents',
          required,
          ...lines,
        }),
        item.date('developmentDate', { title: 'mobile.module.exception.date', required }),
        item.text('usedAmount', {
          title: 'mobile.module.selfDevelopment.usedamount',
          required,
          keyboardType: 'decimal-pad',
          refuses: keyProblem,
        }),
        item.text('remark', { title: 'mobile.module.common.remark', ...lines }),
        item.files('files', { required }),
      ],
    }),
    row.own(FundHeading),
    [
      row.value({
        title: 'mobile.module.selfDevelopment.netpayment',
        // `decimalOf` may find no number, and `won` then shows the bare sign.
        value: ({ netAmount }) => won(decimalOf(netAmount)),
      }),
      row.value({ title: 'mobile.module.selfDevelopment.usedamount', value: (form) => won(usedTotal(form)) }),
      row.value({
        title: 'mobile.module.selfDevelopment.unusedamount',
        // Derived from the form like the used total above, so both follow the items' amounts
        // without being kept in step by hand.
        value: (form) => won(remainingAmount(form)),
      }),
    ],
  ],
  checks: selfDevelopmentChecks,
  send: submitSelfDevelopment,
  success: 'mobile.module.selfDevelopment.applysuccess',
});
