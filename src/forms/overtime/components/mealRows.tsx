/*
 * Supplies the rows for meal time, meal types, breaks, meal deduction and compensatory time, which
 * `blocks` places below the working hours. Which of them appear follows mostly from the last rule,
 * and three are locked while a new rule is due, so nobody edits against a rule about to be
 * replaced. Larger edits happen in a picker or on another screen and come back as one `form.set`.
 */
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { type Form, rowsFor, useValues } from '@/forms/common/apply';
import { vornelKey } from '@/forms/common/kinds/formFields';
import { totalMinutes } from '@/forms/common/mealBreaks';
import { joinWords } from '@/ui/forms/joinWords';
import { SwitchCard } from '@/ui/forms/SwitchCard';
import { pickMany } from '@/ui/pickers/pick';
import {
  isCompTime,
  mayChangeCompTime,
  needsBreaks,
  showsBreaks,
  showsDeduction,
  showsMealTime,
  type Values,
} from '../services/values';
import { MealTimeRow } from './MealTimeRow';
import '../texts';

const row = rowsFor<Values>();

/** The rows of the last rule keep their place until the next one has come. */
const awaitsRule = ({ due }: Values) => due?.step === 'rule';

/**
 * Offers the meal types of the current rule with the stored ids ticked. In the cloud a locked rule
 * disables each option, so the list can be opened and read but not changed.
 */
async function chooseMealTypes(form: Form<Values>): Promise<void> {
  const { rule, mealIds, isCloud } = form.values;
  const ticked = await pickMany({
    title: t('mobile.module.overtime.overtimeapplymealtypet'),
    options: rule?.mealTypes?.options ?? [],
    label: ({ label }) => label,
    isSelected: ({ id }) => mealIds.includes(id),
    isDisabled: () => isCloud && rule?.mealTypes?.isLocked === true,
  });
  // Unticking everything gives an empty array, which is truthy and therefore clears the ids. Only
  // a picker closed without a result leaves them alone.
  if (ticked) form.set({ mealIds: ticked.map(({ id }) => id) });
}

/**
 * Opens the editor with the current breaks and returns at once. The result arrives later through
 * the callback and replaces the whole list. A rule without a limit passes 0.
 */
function editBreaks(form: Form<Values>): void {
  NavigationService.goToRouterName('MealBreakEditor', {
    listData: form.values.breaks,
    mealTimeLimit: form.values.rule?.breaks?.limit ?? 0,
    saveCallBack: (breaks) => form.set({ breaks }),
  });
}

function CompTimeRow({ form }: { form: Form<Values> }) {
  // The switch shows the state derived from all values, while a tap stores only `pickedCompTime`.
  // `isCompTime` then decides what that pick means.
  const shown = useValues(form, (values) => ({
    switchState: isCompTime(values),
    disabled: !mayChangeCompTime(values),
  }));
  const title = vornelKey(
    'mobile.module.overtime.overtimeapplyturnoff',
    'mobile.module.verify.overtime.comptime.vornel',
  );
  return <SwitchCard {...shown} onPress={(isOn) => form.set({ pickedCompTime: isOn })} title={t(title)} />;
}

export const mealRows = [
  row.own(MealTimeRow, { when: showsMealTime }),
  row.value({
    title: 'mobile.module.overtime.overtimeapplymealtype',
    when: ({ rule }) => rule?.mealTypes !== undefined,
    locked: awaitsRule,
    value: ({ mealIds: { length } }) =>
      length > 0 ? joinWords(t('mobile.module.overtime.overtimeapplymealtypes'), String(length)) : '',
    onPress: chooseMealTypes,
  }),
  row.value({
    title: 'mobile.module.overtime.mealpart',
    when: showsBreaks,
    required: needsBreaks,
    locked: awaitsRule,
    value: ({ breaks }) =>
      breaks.length > 0
        ? joinWords(String(totalMinutes(breaks)), t('mobile.module.overtime.minute'))
        : t('mobile.module.home.noModule.goSetting'),
    // Two breaks read as "12:00 - 12:30; 18:00 - 18:15"; no breaks give an empty note.
    note: ({ breaks }) => breaks.map(({ startTime, endTime }) => `${startTime} - ${endTime}`).join('; '),
    onPress: editBreaks,
  }),
  row.switch('deductsMeal', {
    title: 'mobile.module.verify.deductmealtime',
    when: showsDeduction,
    locked: (values) => awaitsRule(values) || values.rule?.deduction?.isLocked === true,
  }),
  row.own(CompTimeRow, { when: ({ offer }) => offer?.showsCompTime === true }),
];
