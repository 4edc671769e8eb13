/*
 * Fills a company with sample forms by playing them through the workflow. The seeds of the kinds
 * are collected, filtered or repeated as the scenario asks, and made into forms; then each item is
 * signed, handed over or withdrawn until it reaches its stage. The states thus keep the rules of
 * the workflow functions, except for unsent items, which are set directly.
 */
import type { Tenant } from '../data/tenants';
import { addDays, dateText } from '../data/times';
import type { State } from '../state';
import { type Form, type Item, statusOf, tasksOf } from './form';
import { allKinds, type Cast, type FormKind, type Level, type Seed, type Stage } from './kind';
import { newForm, superiorOf } from './newForm';
import { maySign } from './settings';
import { handOver, sign, takeBack } from './workflow';

declare module '../scenarios' {
  interface Scenario {
    /** The employee has so many forms. */
    formCount?: number;
    /** All of those wait for the manager. */
    onlyWaiting?: true;
  }
}

const HOUR = 3_600_000;

const comments = {
  A: { en: 'Agreed, thank you for telling me early.', zh: '同意，谢谢提前告知。' },
  R: { en: 'Please check the dates and hand it in again.', zh: '请核对日期后重新提交。' },
  F: { en: 'We are short of people that week.', zh: '当周人手不足。' },
};

/**
 * Some stages need a certain chain. A second level must exist to wait after the first agrees, and
 * a hand-over starts at the director so that the manager can receive it. Other stages give
 * undefined and leave the choice to `grow`.
 */
function levelsFor(stage: Stage, { manager, director }: Cast): Level[] | undefined {
  if (stage === 'secondLevel') return [[manager], [director]];
  return stage === 'transferred' || stage === 'delegated' ? [[director]] : undefined;
}

/**
 * Expects the first level to be waiting already. A stage without a branch here, such as `waiting`,
 * leaves the item as it is.
 */
function play(item: Item, stage: Stage, cast: Cast): void {
  let time = item.form.appliedAt.getTime();
  const later = () => {
    // The clock moves an hour with each action but stops at the present: a form filed half an hour
    // ago is signed now, not in the future.
    time = Math.min(time + HOUR, Date.now());
    return new Date(time);
  };
  const waiting = () => tasksOf(item).find(({ state }) => state === 'waiting');
  const decide = (type: 'A' | 'R' | 'F') =>
    sign(item, waiting()!, type, later(), { comment: comments[type] });

  // Agreeing opens the next level, so the loop runs until the last one has signed.
  if (stage === 'approved') while (waiting()) decide('A');
  else if (stage === 'secondLevel') decide('A');
  else if (stage === 'rejected') decide('R');
  else if (stage === 'refused') decide('F');
  else if (stage === 'withdrawn') takeBack(item, later());
  else if (stage === 'transferred') handOver(waiting()!, cast.manager, 'TRANSFER', later());
  else if (stage === 'delegated') handOver(waiting()!, cast.manager, 'AGENT', later());
  else if (stage === 'unsent') {
    // With its tasks set back to `later`, the item shows nothing but its filing in the approval
    // list.
    for (const task of tasksOf(item)) task.state = 'later';
    item.status = 'SUBMITFAIL';
  }
}

function grow(kind: FormKind, seed: Seed<unknown>, serial: number, cast: Cast): Form {
  const { by: creator = cast.employee, stage, daysAgo } = seed;
  // A seed without children is its own single draft.
  const drafts = 'children' in seed ? seed.children : [seed];
  // Spread over the working day, so that the types mix in the lists.
  const at = new Date(`${cast.day(-daysAgo)}T08:00:00`).getTime() + ((serial * 7919) % 36_000) * 1000;
  const levels = seed.levels ?? levelsFor(stage, cast) ?? [[superiorOf(cast.state, creator)]];
  // Serial 5 gives 39,595 modulo 36,000, so 3,595 seconds after eight: 08:59:55. A seed of today
  // could still fall later than now, hence the cap.
  const form = newForm(serial, { kind, creator, drafts, levels, at: new Date(Math.min(at, Date.now())) });
  for (const [nth, item] of form.items.entries()) play(item, drafts[nth]?.stage ?? stage, cast);
  return form;
}

/** The forms that a company starts with. */
export function seededForms(state: State, tenant: Tenant): Form[] {
  const { empty, formCount, onlyWaiting } = state.scenario;
  if (empty) return [];
  const person = (loginName: string) => state.person(tenant.code, loginName)!;
  const today = dateText(new Date());
  const cast: Cast = {
    state,
    tenant,
    employee: person('employee'),
    colleague: person('longname'),
    manager: person('manager'),
    director: person('director'),
    day: (offset) => addDays(today, offset),
  };
  let seeds = allKinds().flatMap((kind) =>
    (kind.seeds?.(cast) ?? [])
      .filter(({ stage }) => stage !== 'refused' || maySign(cast.manager, kind.type, 'F'))
      .map((seed) => ({ kind, seed })),
  );
  // Repeats the employee's own seeds in turn: with three of them and a count of seven, the first
  // is used three times and the others twice. A count of 0 leaves the usual seeds.
  if (formCount) {
    const own = seeds.filter(
      ({ kind, seed }) => !kind.isTodo && !seed.by && (!onlyWaiting || seed.stage === 'waiting'),
    );
    seeds = Array.from({ length: formCount }, (_, nth) => own[nth % own.length]!);
  }
  // Serials count from 1 over all kinds together, so no two forms of a company share one.
  const forms = seeds.map(({ kind, seed }, nth) => grow(kind, seed, nth + 1, cast));
  const approved = forms.filter((form) => form.creator === cast.employee && statusOf(form) === 'COMPLETED');
  for (const form of approved.filter(({ kind }) => !kind.isTodo).slice(0, 2)) form.isNews = true;
  return forms;
}
