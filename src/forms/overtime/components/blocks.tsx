/*
 * Lists the rows of the overtime application in groups and says for each when it appears, what it
 * shows and what a tap changes. Rows keep no state: they derive everything from the form's values
 * and write back through `form.set`. Two local builders, `choiceRow` and `timeRow`, cover the rows
 * that open a picker, and the meal rows are spliced in after the times.
 */
import { getHHmmFormat, getYYYYMMDDhhmmFormat } from '@/core/dates';
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { type Block, type Choice, type Form, rowsFor, useValues } from '@/forms/common/apply';
import { systemParameter, vornelKey } from '@/forms/common/kinds/formFields';
import { pick } from '@/ui/pickers/pick';
import { pickDateTime, pickTime } from '@/ui/pickers/pickDate';
import { actualDayName } from '../services/actualDay';
import {
  askedStep,
  choosesPresetType,
  departmentOf,
  dueFor,
  showsType,
  typeOf,
  typeOptions,
  type Values,
} from '../services/values';
import { mealRows } from './mealRows';
import { OvertimeAmountPanel } from './OvertimeAmountPanel';
import '../texts';

const row = rowsFor<Values>();

/**
 * Returns a function, so the text is looked up when a row asks for it and not when this module
 * loads.
 */
const worded = (key: string, own?: string) => () => t(vornelKey(key, own));

/**
 * The title must be a function here because it also heads the picker. The value is left out
 * because `choiceRow` works it out from `chosen` and `prompt`.
 */
interface ChoiceRow extends Omit<Parameters<typeof row.value>[0], 'title' | 'value'> {
  title(): string;
  options(values: Values): readonly Choice[];
  chosen(values: Values): Choice | undefined;
  take(choice: Choice): Partial<Values>;
  /** Shown while nothing is chosen. */
  prompt?(values: Values): string;
}

const choiceRow = ({ options, chosen, take, prompt, ...frame }: ChoiceRow) =>
  row.value({
    ...frame,
    // With nothing to choose from, the row is locked but still shows the chosen label.
    locked: (values) => options(values).length === 0,
    value: (values) => chosen(values)?.label ?? prompt?.(values) ?? '',
    async onPress(form) {
      const choice = await pick({
        title: frame.title(),
        options: options(form.values),
        label: ({ label }) => label,
        // Compared by id, since `chosen` may build a new object on each call, as `actualDay` does.
        isSelected: ({ id }) => id === chosen(form.values)?.id,
      });
      if (choice) form.set(take(choice));
    },
  });

const timeRow = (key: 'start' | 'end', title: string) =>
  row.value({
    title,
    required: true,
    placeholder: (values) =>
      askedStep(values) === 'preset' ? t('mobile.module.home.functions.loading') : undefined,
    // Without dates, an end before the start belongs to the next day: 22:00 to 02:00 brings the
    // note, while equal times do not. With dates the end carries its own day, so no note is
    // needed.
    note: ({ start, end, hasDates }) =>
      key === 'end' && !hasDates && end && end < start ? t('mobile.overtime.nextday') : '',
    value: (values) => values[key] && (values.hasDates ? getYYYYMMDDhhmmFormat : getHHmmFormat)(values[key]),
    async onPress(form) {
      const { preset, hasDates, start, [key]: value } = form.values;
      // The pickers need the preset. Until it is there, a tap marks that step as due instead of
      // opening one.
      if (!preset) return form.set(dueFor('preset'));
      // An empty end opens at the chosen start when dates are in use, otherwise at 00:00.
      const picked = await (hasDates ? pickDateTime : pickTime)({
        title: t(title),
        value: value || (hasDates ? start : '00:00'),
      });
      if (picked) form.set({ [key]: picked });
    },
  });

const actualDay = (id: string): Choice => ({ id, label: actualDayName(id) });

/**
 * In the cloud the day may always be chosen. Elsewhere both the system parameter and the preset
 * must allow it.
 */
const mayChooseDay = ({ isCloud, preset }: Values) =>
  isCloud || (systemParameter('OTDayTypeIsVisible') === 'Y' && preset?.namesActualDay === true);

/**
 * A due calculation comes first, so old hours are not shown as current. After that, missing hours
 * appear as a dash once an end is set, and as a zero before that.
 */
function hoursText(values: Values): string {
  const { hours, end, isCloud } = values;
  if (['rule', 'hours'].includes(askedStep(values) ?? '')) return t('mobile.overtime.calculating');
  if (end) return hours ?? '–';
  return hours ?? (isCloud ? '0' : '0.00');
}

function Amount({ form }: { form: Form<Values> }) {
  return <OvertimeAmountPanel amount={useValues(form, ({ preset }) => preset?.amount)} />;
}

/** The rows of both overtime forms. */
export const blocks: Block<Values>[] = [
  row.own(Amount, { when: () => FormConsts.isShowOvertimeAmountAttendance(FormConsts.RequestSource.MYFORM) }),
  [
    row.date('date', {
      title: ({ hasDates }) =>
        t(
          hasDates
            ? 'mobile.module.myform.newWorkflow.scheduleDate'
            : vornelKey('mobile.module.overtime.overtimeapplydate2'),
        ),
      required: true,
    }),
    choiceRow({
      title: worded('mobile.module.overtime.overtimeapplytype'),
      when: showsType,
      // Sorting works in place, so a copy is sorted. The numeric option puts id "2" before "10".
      options: (values) =>
        values.isCloud
          ? typeOptions(values)
          : [...typeOptions(values)].sort((a, b) => a.id.localeCompare(b.id, 'en', { numeric: true })),
      chosen: typeOf,
      // The prompt waits for the preset, because before that it is not known whether a type has to
      // be chosen.
      prompt: (values) => (values.preset && choosesPresetType(values) ? t('mobile.overtime.choosetype') : ''),
      take: (pickedType) => ({ pickedType }),
    }),
    choiceRow({
      title: worded('mobile.module.overtime.overtimeapplyactualdate'),
      // Outside the cloud the row also needs `showsRemark` to be set in the preset; false is
      // enough, only undefined hides it.
      when: ({ preset, isCloud }) =>
        preset?.showsActualDay === true && (isCloud || preset.showsRemark !== undefined),
      // One line for each day that has a note, in the cloud only.
      note: ({ preset, isCloud }) =>
        (isCloud ? preset?.actualDays : undefined)
          ?.filter(({ note }) => note)
          .map(({ id, note }) => `${actualDayName(id)}: ${note}`)
          .join('\n'),
      // An empty list locks the row, so a day that may not be chosen cannot be changed by a tap.
      options: (values) =>
        (mayChooseDay(values) && values.preset?.actualDays.map(({ id }) => actualDay(id))) || [],
      chosen: (values) => (mayChooseDay(values) ? actualDay(values.dayTypeId) : undefined),
      take: ({ id }) => ({ dayTypeId: id }),
    }),
  ],
  [
    timeRow('start', 'mobile.module.common.startTime'),
    timeRow('end', 'mobile.module.common.endTime'),
    row.value({ title: 'mobile.module.overtime.overtimeapplyworkinghour', value: hoursText }),
    ...mealRows,
  ],
  [
    choiceRow({
      title: worded('mobile.module.verify.overtimereason', 'mobile.module.myform.overtime.reason.vornel'),
      when: ({ showsReason }) => showsReason === true,
      required: ({ isCloud }) => isCloud,
      options: ({ preset }) => preset?.reasons ?? [],
      chosen: ({ reason }) => reason,
      take: (reason) => ({ reason }),
    }),
    choiceRow({
      title: () => t('mobile.module.overtime.overtimeapplydepatment'),
      // The row depends on a current department, not on the options: with one department and no
      // options it is shown but locked.
      when: (values) => departmentOf(values) !== undefined,
      options: ({ offer }) => offer?.departments?.options ?? [],
      chosen: departmentOf,
      take: (pickedDepartment) => ({ pickedDepartment }),
    }),
  ],
  [row.custom('custom')],
  [
    row.area('remark', {
      title: 'mobile.module.common.detailreason',
      placeholder: 'mobile.module.exception.inputreason',
      when: ({ preset }) => preset?.showsRemark === true,
      required: ({ preset }) => preset?.needsRemark === true,
    }),
    row.files('files'),
  ],
];
