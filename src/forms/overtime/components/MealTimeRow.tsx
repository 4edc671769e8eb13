/*
 * Draws the input card for the meal time and decides when a typed value leads to a request for the
 * overtime hours. Each change is filtered and stored in the form at once. The request follows
 * after a pause in typing or when editing ends, whichever comes first, and both ways go through
 * the same guard.
 */
import { useEffect } from 'react';
import { t } from '@/core/i18n';
import { type Form, useValues } from '@/forms/common/apply';
import { InputCard } from '@/ui/forms/InputCard';
import { showMessage } from '@/ui/overlays/message';
import { pick } from '@/ui/pickers/pick';
import { filterMealTime, hoursDue } from '../services/steps';
import { mealTimeProblem, type TimeType, type Values } from '../services/values';
import '../texts';

// The number pad of an iPhone has no key that ends the editing.
const PAUSE_MS = 800;

const unitName = (unit: TimeType) =>
  t(unit === 'hour' ? 'mobile.module.common.hour' : 'mobile.module.overtime.minute').trim();

/**
 * Reads the form when it is called, not when the row was drawn, so a late timer sees the current
 * state. It does nothing while a step is due or the hours are already known.
 */
function askForHours(form: Form<Values>): void {
  const { due, hours } = form.values;
  if (!due && hours === undefined) form.set(hoursDue(form.values));
}

export function MealTimeRow({ form }: { form: Form<Values> }) {
  const { mealTime, timeType, showsTimeType, isLocked } = useValues(form, (values) => ({
    mealTime: values.mealTime,
    timeType: values.timeType,
    showsTimeType: values.showsTimeType,
    isLocked: values.due?.step === 'rule',
  }));

  useEffect(() => {
    // Each new meal time clears the timer before, so "1", "1." and "1.5" typed quickly lead to one
    // call, 800 ms after the last. An empty meal time starts none.
    const timer = mealTime ? setTimeout(() => askForHours(form), PAUSE_MS) : undefined;
    return () => clearTimeout(timer);
  }, [form, mealTime]);

  const endEditing = () => {
    const problem = mealTimeProblem(form.values);
    if (problem) showMessage('error', problem);
    else askForHours(form);
  };

  const title = t('mobile.module.overtime.timetype');
  const chooseUnit = async () => {
    if (isLocked) return;
    const options: TimeType[] = ['hour', 'minute'];
    // Closing the picker without a choice keeps the unit as it was.
    const unit = await pick({ title, options, label: unitName, isSelected: (one) => one === timeType });
    if (unit) form.set({ timeType: unit });
  };

  const unit = unitName(timeType);
  return (
    <InputCard
      editable={!isLocked}
      keyboardType={timeType === 'hour' ? 'decimal-pad' : 'number-pad'}
      onChangeText={(typed) => form.set({ mealTime: filterMealTime(typed, form.values) })}
      onEndEditing={endEditing}
      placeholder={t('mobile.module.overtime.overtimeapplymealhourinput')}
      tag={showsTimeType ? { text: unit, label: `${title}, ${unit}`, onPress: chooseUnit } : undefined}
      title={t('mobile.module.overtime.overtimeapplymealhour')}
      unitText={showsTimeType ? undefined : unit}
      value={mealTime ?? ''}
    />
  );
}
