import type { Person } from '../data/people';
import type { Tenant } from '../data/tenants';
import type { Text } from '../data/text';
import type { State } from '../state';
import type { Fields, SignedInCall } from '../wire/endpoint';
import type { Form, Item } from './form';

/** The approvers of one level. Of a list, one is enough. */
export type Level = Person[] | { all: Person[] };

/** How far a seeded form has come. */
export type Stage =
  | 'waiting'
  | 'approved'
  | 'rejected'
  | 'refused'
  | 'withdrawn'
  /** The manager has agreed; it waits for the director. */
  | 'secondLevel'
  /** The director has handed it to the manager. */
  | 'transferred'
  /** It waits for the director, for whom the manager may act. */
  | 'delegated'
  /** It never reached the workflow, and may be submitted again. */
  | 'unsent';

export interface Draft<Data> {
  data: Data;
  /** Whoever files it, unless given. */
  applicant?: Person;
  files?: string[];
}

export type Seed<Data> = {
  /** `employee`, unless given. */
  by?: Person;
  /** Lists start with the last two months, so at most 27. */
  daysAgo: number;
  stage: Stage;
  levels?: Level[];
} & (Draft<Data> | { children: (Draft<Data> & { stage?: Stage })[] });

/** What seeds are made from. */
export interface Cast {
  state: State;
  tenant: Tenant;
  employee: Person;
  colleague: Person;
  manager: Person;
  director: Person;
  /** The date so many days from today, "YYYY-MM-DD". */
  day(offset: number): string;
}

/** One type of form: what it holds, and how that looks on the wire. */
export interface FormKind<Data = unknown> {
  type: string;
  /** Tells the kinds of "Others" apart. */
  flag?: string;
  /** Its code in filters and withdrawals, where that isn't `type`. */
  code?: string;
  name: Text;
  /** The start of its form numbers. */
  prefix: string;
  /** `ProcessHistory`, `ApprovalInfoList` or neither. On the new workflow, child forms always carry lists. */
  record: 'history' | 'list' | 'none';
  /** One of the client's six e-forms: lower-case fields, listed after all others. */
  isHr?: true;
  /** A to-do, which only its approver lists. */
  isTodo?: true;
  /** Its own fields in lists and details. They win over those that all forms have. */
  fields(item: Item<Data>, call: SignedInCall): Fields;
  /** What only the detail has. */
  detail?(item: Item<Data>, call: SignedInCall): Fields;
  /** The last word on the whole detail reply. */
  reply?(usual: Fields & { formDetail: Fields }, form: Form<Data>, call: SignedInCall): Fields;
  seeds?(cast: Cast): Seed<Data>[];
}

const kinds = new Map<string, FormKind>();

export function defineKind<Data>(kind: FormKind<Data>): FormKind<Data> {
  const key = `${kind.type} ${kind.flag ?? ''}`;
  if (kinds.has(key)) throw new Error(`The sandbox has the form kind "${key}" twice`);
  kinds.set(key, kind);
  return kind;
}

/** In an order that doesn't depend on which module was loaded first. */
export const allKinds = (): FormKind[] => [...kinds.keys()].sort().map((key) => kinds.get(key)!);

/** One form of the employee in each state; `nth` counts from 0, the waiting one. */
export function inEveryState<Data>(data: (nth: number) => Data, files?: string[]): Seed<Data>[] {
  const stages = ['waiting', 'approved', 'rejected', 'withdrawn', 'refused'] as const;
  return stages.map((stage, nth) => ({ stage, daysAgo: 1 + nth * 5, data: data(nth), files }));
}
