/*
 * Asks the back end for what an overtime form needs next and merges the answers into its values.
 * The form's `due` value names the step and its round, and an answer arrives as a function that
 * works out the changes. The cloud form has two further questions, on the time type and the
 * reason. The result tells the screen whether to wait, what has failed and how to try again.
 */
import { useLatest } from '@/core/latest';
import { type Form, useValues } from '@/forms/common/apply';
import { showError } from '@/ui/overlays/showError';
import { getHours, getPreset, getRule, getTimeTypeSwitch } from '../services/overtimeService';
import { afterHours, afterPreset, afterRule } from '../services/steps';
import type { Step, Values } from '../services/values';
import { getOverTimeReasonConfig } from './useShowsReason';

/** The answer is applied to the entries as they are when it comes. */
async function ask(step: Step, asked: Values, tag: string): Promise<(values: Values) => Partial<Values>> {
  if (step === 'preset') {
    const preset = await getPreset(asked, tag);
    return (values) => afterPreset(values, preset);
  }
  if (step === 'rule') {
    const rule = await getRule(asked, tag);
    return (values) => afterRule(values, rule);
  }
  const hours = await getHours(asked, tag);
  return (values) => afterHours(values, hours);
}

/** Asks the back end whatever is due for the form; `reload` tries again what has failed. */
export function useAnswers(form: Form<Values>) {
  const due = useValues(form, (values) => values.due);
  const step = useLatest(due, {
    load: async ({ step: name, round }, { tag }) => ({ round, apply: await ask(name, form.values, tag) }),
    // An answer counts only for the round that is still due. If the user changes the end while
    // round 3 is under way and round 4 becomes due, the answer to round 3 is dropped.
    onData: ({ round, apply }) => round === form.values.due?.round && form.set(apply(form.values)),
    onError(error) {
      form.set({ hasFailed: true });
      showError(error);
    },
  });

  const cloudOnly = form.values.isCloud || undefined;
  const timeType = useLatest(cloudOnly, {
    load: (_, { tag }) => getTimeTypeSwitch(tag),
    onData: (showsTimeType) => form.set({ showsTimeType }),
    onError: showError,
  });
  // Has no error handler: a failure reaches the screen through `failedStep` as a failed preset.
  const reason = useLatest(cloudOnly, {
    load: (_, { tag }) => getOverTimeReasonConfig({}, tag),
    onData: (showsReason) => form.set({ showsReason }),
  });

  // Without that answer the application would go out without its reason.
  const failedStep = step.error === undefined ? reason.error !== undefined && 'preset' : due?.step;
  const failed = [step, timeType, reason].filter(({ error }) => error !== undefined);
  return {
    isLoading: step.isLoading || reason.isLoading,
    failedStep,
    // Repeats only the requests that ended in an error. The mark is cleared first, so a second
    // failure can set it again.
    reload() {
      form.set({ hasFailed: false });
      return Promise.all(failed.map((one) => one.reload()));
    },
  };
}
