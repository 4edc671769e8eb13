import type { Person } from '../data/people';
import { dateText, dateTimeText } from '../data/times';
import type { State } from '../state';
import { fields, type SignedInCall } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { formsOf } from './book';
import { type Form, isOwn, statusOf, tasksOf, waitingTask } from './form';
import { listRow } from './replies';

declare module '../scenarios' {
  interface Scenario {
    /** No page of a list holds both workflow forms and HR forms, so one may end short. */
    shortPages?: true;
  }
}

/** A value of the body or the query; the lists differ in how they capitalise the names. */
export function listParam(call: SignedInCall, name: string): string {
  const all = Object.entries({ ...call.query, ...fields(call.body) });
  return String(all.find(([key]) => key.toLowerCase() === name.toLowerCase())?.[1] ?? '');
}

export const ownForms = (state: State, person: Person): Form[] =>
  formsOf(state, person.tenant).filter((form) => !form.kind.isTodo && isOwn(form, person));

export const waitingFor = (state: State, person: Person): Form[] =>
  formsOf(state, person.tenant).filter(({ items }) => items.some((item) => waitingTask(item, person)));

const outcomes: Record<string, string | undefined> = {
  agreed: 'COMPLETED',
  rejected: 'REJECT',
  refused: 'REFUSE',
};

/** What the person decided last, whatever became of the form afterwards. */
export function decisionOf(form: Form, person: Person): string | undefined {
  const own = form.items.flatMap(tasksOf).filter((task) => task.approver === person && outcomes[task.state]);
  return outcomes[own.sort((a, b) => Number(b.at) - Number(a.at))[0]?.state ?? ''];
}

export const decidedBy = (state: State, person: Person): Form[] =>
  formsOf(state, person.tenant).filter((form) => decisionOf(form, person));

/** The status under which the applicant's list counts a form. */
export const tabOf = (form: Form): string => statusOf(form).replace('PARTIAL-', '');

/** Undefined: all of them. */
function choices(call: SignedInCall, name: string): string[] | undefined {
  const value = listParam(call, name);
  return value && value !== 'All' ? value.split('|') : undefined;
}

/** Those that the request's types, dates, form flag and search word leave, the newest first. */
export function matching(call: SignedInCall, forms: Form[]): Form[] {
  const types = choices(call, 'formType')?.map((type) => type.replace(/V1$/, ''));
  const [from, to] = [listParam(call, 'startDate'), listParam(call, 'endDate')];
  const word = (listParam(call, 'search') || listParam(call, 'searchCriteria')).toLowerCase();
  const byName = listParam(call, 'searchCriteria') !== '';
  const onlyHr = listParam(call, 'formFlag') === '1';
  const hasWord = ({ number, creator: { name, employeeId } }: Form) =>
    [number, ...(byName ? [name.en, name.zh, employeeId] : [])].some((text) =>
      text.replace(/\s/g, '').toLowerCase().includes(word),
    );
  return forms
    .filter((form) => {
      const { kind } = form;
      const day = dateText(form.appliedAt);
      if ((onlyHr && !kind.isHr) || (types && !types.includes(kind.code ?? kind.type))) return false;
      return day >= from && (!to || day <= to) && hasWord(form);
    })
    .reverse()
    .sort((a, b) => Number(b.appliedAt) - Number(a.appliedAt));
}

/** `ALL` and one count per status. */
export function countsOf(forms: Form[], status: (form: Form) => string | undefined): Record<string, number> {
  const all = forms.map(status);
  const counts = ['ACTIVE', 'REJECT', 'COMPLETED', 'CANCEL', 'REFUSE'].map((code) => [
    code,
    all.filter((one) => one === code).length,
  ]);
  return { ALL: forms.length, ...Object.fromEntries(counts) };
}

/** The page that the request asks for, in its `formStatus`: workflow forms first, then HR forms. */
export function pageOf(
  call: SignedInCall,
  forms: Form[],
  status: (form: Form) => string | undefined = tabOf,
) {
  const [page, size] = [Number(listParam(call, 'page')), Number(listParam(call, 'size'))];
  if (!(page >= 1 && size >= 1)) throw new Intruder('A list needs "page" and "size"');
  const wanted = choices(call, 'formStatus');
  const chosen = forms.filter((form) => !wanted || wanted.includes(status(form) ?? ''));
  const hr = chosen.filter(({ kind }) => kind.isHr);
  // A form filed since the first page must not push the others down. HR rows give a bare date.
  const anchor = listParam(call, 'latestDateTime');
  const flow = chosen.filter(
    ({ kind, appliedAt }) => !kind.isHr && (!anchor.includes(':') || dateTimeText(appliedAt) <= anchor),
  );
  const gap = call.state.scenario.shortPages ? (size - (flow.length % size)) % size : 0;
  const places = [...flow, ...Array<undefined>(gap), ...hr];
  const rows = places.slice((page - 1) * size, page * size).filter((form) => form !== undefined);
  return {
    detail: rows.map((form) => listRow(form, call)),
    totalCount: flow.length + hr.length,
    count: flow.length,
    hrCount: hr.length,
    isBeginHrForm: rows[0]?.kind.isHr ?? false,
  };
}

/** The badges of the work tab. */
export function formBadges(state: State, person: Person) {
  const waiting = waitingFor(state, person);
  return {
    needToSignQty: waiting.length,
    needToSignQtyHr: waiting.filter(({ kind }) => kind.isHr).length,
    myformChgQty: ownForms(state, person).filter((form) => form.isNews && form.creator === person).length,
  };
}
