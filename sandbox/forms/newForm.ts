/*
 * Turns a filing into a form with one item per draft, gives them their ids and number, and sets
 * their approval going. Form and items point at each other, so the form is made first and the
 * items are added to it. `superiorOf` finds the person above someone for approval.
 */
import type { Person } from '../data/people';
import { dateText } from '../data/times';
import type { State } from '../state';
import type { Form } from './form';
import type { Draft, FormKind, Level } from './kind';
import { advance, stepsFor } from './workflow';

export interface Filing<Data> {
  kind: FormKind<Data>;
  creator: Person;
  at: Date;
  drafts: Draft<Data>[];
  levels: Level[];
  copies?: Person[];
}

/** The manager; his own forms go to the director. */
export const superiorOf = (state: State, { tenant, loginName }: Person): Person =>
  state.person(tenant, loginName === 'manager' ? 'director' : 'manager')!;

/** `serial` is unique in the company. */
export function newForm<Data>(serial: number, filing: Filing<Data>): Form<Data> {
  const { kind, creator, at, drafts, levels, copies = [] } = filing;
  // Messages tell the kinds of "Others" apart by the end of this id.
  const workItemId = (own: string) => `W${own}${kind.flag ? `|${kind.flag}` : ''}`;
  // Serial 12 gives the id P12 and a number ending in 0012; a serial beyond 9999 just makes the
  // number longer.
  const form: Form<Data> = {
    kind,
    id: `P${serial}`,
    workItemId: workItemId(String(serial)),
    number: `${kind.prefix}${dateText(at).replaceAll('-', '')}${String(serial).padStart(4, '0')}`,
    creator,
    appliedAt: at,
    items: [],
    copies,
    isNews: false,
  };
  form.items = drafts.map(({ data, applicant = creator, files = [] }, nth) => {
    // A single draft shares the ids of its form, P12 and W12. With two drafts the items are P12-1
    // and P12-2, and a flag such as '6' still comes last: W12-1|6.
    const own = drafts.length > 1 ? `${serial}-${nth + 1}` : String(serial);
    const ids = { id: `P${own}`, workItemId: workItemId(own) };
    // `files` is copied, so an image that `attach` adds later does not end up in the draft's own
    // array.
    return { form, ...ids, applicant, data, files: [...files], status: 'ACTIVE', steps: stepsFor(levels) };
  });
  // Runs only after the items are assigned, so that anything reached through an item's `form`
  // finds the full set.
  form.items.forEach(advance);
  return form;
}
