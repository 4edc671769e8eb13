/*
 * Answers an approver's lists: the forms that wait for the caller, and those the caller has dealt
 * with. Forms come from the shared state, are narrowed by the request and then cut to a page by
 * pageOf. One path serves two lists, told apart by whether the body has a start date key.
 */
import { dateText } from '../data/times';
import { formsOf } from '../forms/book';
import { type Form, tasksOf } from '../forms/form';
import { countsOf, decidedBy, decisionOf, listParam, matching, pageOf, waitingFor } from '../forms/queries';
import type { Endpoints, SignedInCall } from '../wire/endpoint';
import { Intruder } from '../wire/gate';

function waiting(call: SignedInCall) {
  return pageOf(call, matching(call, waitingFor(call.state, call.person)));
}

function decided(call: SignedInCall) {
  const outcome = (form: Form) => decisionOf(form, call.person);
  const forms = matching(call, decidedBy(call.state, call.person));
  const { ALL, COMPLETED, REJECT, REFUSE } = countsOf(forms, outcome);
  // The counts cover the whole matching list, not just the page. Which key and which letter case
  // the reply uses follows formFlag.
  const counts =
    listParam(call, 'formFlag') === '1'
      ? { countList: { ALL, COMPLETED, REJECT, REFUSE } }
      : { coutlist: { All: ALL, Completed: COMPLETED, Reject: REJECT, Refuse: REFUSE } };
  return { ...pageOf(call, forms, outcome), ...counts };
}

/** Goes by the month of the application, and also holds the forms that somebody else was quicker with. */
function history(call: SignedInCall) {
  const { state, person, at } = call;
  const monthIndex = listParam(call, 'monthIndex');
  if (monthIndex !== '0' && monthIndex !== '-1') throw new Intruder('"monthIndex" is 0 or -1');
  // Day 15 exists in every month. With today's day, going back one month from 31 March would ask
  // for 31 February and land in March again. In January, -1 gives December of the year before.
  const month = dateText(new Date(at.getFullYear(), at.getMonth() + Number(monthIndex), 15)).slice(0, 7);
  const wasSkipped = ({ items }: Form) =>
    items.flatMap(tasksOf).some((task) => task.approver === person && task.state === 'skipped');
  // The caller's own decision wins over a skipped task. A form with neither has no outcome, and
  // the filter below drops it.
  const outcome = (form: Form) => decisionOf(form, person) ?? (wasSkipped(form) ? 'SKIP' : undefined);
  const forms = formsOf(state, person.tenant).filter(
    (form) => dateText(form.appliedAt).startsWith(month) && outcome(form),
  );
  const { detail, totalCount, hrCount } = pageOf(call, matching(call, forms), outcome);
  return { detail, totalCount, hrCount };
}

/** The lists always name their dates, if only as empty texts. */
const isHistory = ({ body }: SignedInCall) =>
  !Object.keys(Object(body)).some((key) => /^startDate$/i.test(key));

export const lists: Endpoints<SignedInCall> = {
  'POST /interfacecloud/api/v2/form/getDirectorToBeSingnedFormsHeadInfo': waiting,
  'POST /interfacecloud/api/v2/form/getDirectorSignedHistoryFormsHeadInfo': (call) =>
    isHistory(call) ? history(call) : decided(call),
  'GET /workforce/V5/Approve/GetDirectorSignedHistoryFormsHeadInfo': (call) => {
    const { detail, totalCount } = history(call);
    return { detail, count: totalCount };
  },
};
