/*
 * Builds the form for applying for a congratulation from a description that `applyScreen` turns
 * into a page. The chosen `subType` is the centre of it: it supplies the description, both amounts
 * and whether there is a gift. The small components read it through `useValues`, and `change`
 * clears what a new choice makes meaningless. Checks and sending are left to the congratulation
 * service.
 */
import { formatAmount } from '@/core/amounts';
import { getYear } from '@/core/dates';
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { readText } from '@/core/read';
import { OptionCard } from '@/ui/forms/OptionCard';
import { useSkin } from '@/ui/forms/skin';
import { inform } from '@/ui/overlays/confirm';
import { withLoading } from '@/ui/overlays/waiting';
import { pickLinked } from '@/ui/pickers/pickLinked';
import { applyScreen, type Form, rowsFor, useValues } from '../../common/apply';
import { Attachments, attachmentLimit, uploads } from '../../common/attachments';
import { TypeDescription } from '../../common/TypeDescription';
import {
  type Congratulation,
  congratulationChecks,
  fetchSubsidyType,
  submitCongratulation,
} from '../services/congratulation';
import { fetchGift, fetchRelation } from '../services/lookups';
import '../texts';

type Props = { form: Form<Congratulation> };

/**
 * Picks the type in two linked steps, first the type and then one of its `subTypes`. With nothing
 * to choose from it tells the user and leaves the form alone.
 */
async function chooseType(form: Form<Congratulation>) {
  const title = t('mobile.module.congratulation.apply.fundtype');
  const options = await withLoading(() => form.choices(fetchSubsidyType));
  if (options.length === 0) return inform({ title, message: t('mobile.client.notypes') });
  const pair = await pickLinked({
    title,
    options,
    childrenOf: ({ subTypes }) => subTypes,
    label: ({ name }) => name,
    childLabel: ({ name }) => name,
    // Compares by identity, so the earlier choice is marked only if the options hold the very same
    // object.
    isSelected: (_, subType) => subType === form.values.subType,
  });
  // Only the second step is stored; leaving the picker without a choice keeps the old value.
  if (pair) form.set({ subType: pair[1] });
}

function Description({ form }: Props) {
  return <TypeDescription text={useValues(form, ({ subType }) => subType?.prompt ?? '')} />;
}

function CompanyAmount({ form }: Props) {
  const amount = useValues(form, ({ subType }) => readText(subType?.company));
  // In the newer layout the amount is formatted; if that gives nothing, the text is shown as it
  // came.
  const shown = (useSkin() === 'newer' && formatAmount(amount)) || amount;
  return <OptionCard detailText={shown} title={t('mobile.module.congratulation.apply.fundcompany')} />;
}

const row = rowsFor<Congratulation>();
/**
 * No type chosen yet counts as no gift, so the gift rows start out hidden.
 */
const hasGift = ({ subType }: Congratulation) => subType?.hasGift ?? false;

export default applyScreen<Congratulation, undefined>({
  title: 'mobile.module.congratulation.apply.title',
  help: ['mobile.module.congratulation.apply.errmsg1', 'mobile.module.congratulation.apply.errmsg2'],
  // A function, so a newly started form gets its own `Attachments`. Type, gift and relation are
  // absent here and stay undefined until chosen.
  start: () => ({
    date: '',
    giftAddress: '',
    name: '',
    birthDate: '',
    files: new Attachments({
      limit: attachmentLimit(FormConsts.FORMTYPE_PROCESSLEAVEFORM),
      upload: uploads.gatewayBare,
    }),
  }),
  blocks: [
    [
      row.value({
        title: 'mobile.module.congratulation.apply.fundtype',
        required: true,
        value: ({ subType }) => (subType ? `${subType.typeName};${subType.name}` : ''),
        onPress: chooseType,
      }),
      row.own(Description),
      row.date('date', { title: 'mobile.module.congratulation.apply.funddate', required: true }),
    ],
    [
      row.own(CompanyAmount),
      row.value({
        title: 'mobile.module.congratulation.apply.fundemployee',
        value: ({ subType }) => readText(subType?.employee),
      }),
    ],
    [
      row.option('gift', {
        title: 'mobile.module.congratulation.apply.fundgift',
        load: fetchGift,
        lazy: true,
        when: hasGift,
      }),
      row.text('giftAddress', {
        title: 'mobile.module.congratulation.apply.fundgiftaddress',
        maxLength: 50,
        when: hasGift,
      }),
    ],
    [
      row.text('name', { title: 'mobile.module.congratulation.apply.name', required: true, maxLength: 50 }),
      row.option('relation', {
        title: 'mobile.module.congratulation.apply.relation',
        required: true,
        load: fetchRelation,
        lazy: true,
      }),
      row.date('birthDate', {
        title: 'mobile.module.congratulation.apply.birthdate',
        required: true,
        // Both limits are functions, so the year is read when they are called. In 2030 the range
        // would run from 1930-01-01 to 2030-12-31.
        min: () => `${getYear() - 100}-01-01`,
        max: () => `${getYear()}-12-31`,
      }),
    ],
    [row.files('files', { required: true })],
  ],
  // Hiding the gift rows doesn't empty them. Switching to a type without a gift therefore clears
  // gift and address here, or the old values would remain in the form unseen.
  change: (next) => (hasGift(next) ? next : { ...next, gift: undefined, giftAddress: '' }),
  checks: congratulationChecks,
  send: submitCongratulation,
  success: 'mobile.module.congratulation.apply.success',
});
