/*
 * Keeps a mailbox for each person and offers what the message endpoints share: reading and
 * sending, read marks, the check of the caller's names, and paging. A mailbox is made with its
 * seeded messages when first asked for, and later calls change that same object. Read marks are
 * ids in one set across all sources, so ids must differ between sources.
 */
import type { Person } from '../data/people';
import type { Text } from '../data/text';
import type { Item } from '../forms/form';
import { type State, shareOfState } from '../state';
import { type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { seededMessages } from './seeds';

export interface Message {
  id: string;
  at: Date;
  text: Text;
  title?: Text;
  /** It was read before the sandbox started. */
  wasRead?: boolean;
}

export interface WorkMessage extends Message {
  /** `messageType` on the wire. */
  type: number;
  item?: Item;
  /** Of a form that the book doesn't hold. */
  formType?: string;
}

interface SourceSettings {
  top: boolean;
  blacklist: boolean;
  /** It stays off the tab until something newer comes. */
  removedAt?: Date;
}

interface Mailbox {
  /** Newest first. */
  work: WorkMessage[];
  /** Ids of messages of any source. */
  read: Set<string>;
  deletedTodos: Set<string>;
  settings: Map<string, SourceSettings>;
}

type Owner = { state: State; person: Person };

/**
 * `started` is set once, so ages given in hours keep pointing at the same moments while the
 * sandbox runs.
 */
const postOf = shareOfState(() => ({ started: Date.now(), boxes: new Map<Person, Mailbox>() }));

export const hoursAgo = (state: State, hours: number) => new Date(postOf(state).started - hours * 3_600_000);

/**
 * Boxes are keyed by the `Person` object itself; a copy with the same fields would get a new
 * mailbox.
 */
export function mailboxOf({ state, person }: Owner): Mailbox {
  const { boxes } = postOf(state);
  if (!boxes.has(person)) {
    boxes.set(person, {
      work: seededMessages(state, person, (hours) => hoursAgo(state, hours)),
      read: new Set(),
      deletedTodos: new Set(),
      settings: new Map([['learning', { top: false, blacklist: true }]]),
    });
  }
  return boxes.get(person)!;
}

/** Other services tell a person of something with this. */
export function sendMessage(to: Owner, message: Omit<WorkMessage, 'id'>): void {
  const { work } = mailboxOf(to);
  // The id is worked out before the message is added: with 5 in the box the next is M6. Ids stay
  // unique only as long as nothing is removed from `work`.
  work.unshift({ ...message, id: `M${work.length + 1}` });
}

export const isRead = (owner: Owner, { id, wasRead }: Pick<Message, 'id' | 'wasRead'>) =>
  Boolean(wasRead) || mailboxOf(owner).read.has(id);

export function markRead(owner: Owner, messages: readonly { id: string }[]): true {
  for (const { id } of messages) mailboxOf(owner).read.add(id);
  return true;
}

/** Every one of these fields must name the caller. */
export function checkNames(
  call: SignedInCall,
  ...names: ('personId' | 'companyCode' | 'tenant' | 'tenantCode' | 'userName')[]
): void {
  const { personId, tenant, loginName } = call.person;
  // Three of the names stand for the tenant. The first one that differs is named in the error.
  const own = { personId, companyCode: tenant, tenant, tenantCode: tenant, userName: loginName };
  const wrong = names.find((name) => text(call, name) !== own[name]);
  if (wrong) throw new Intruder(`"${wrong}" is not that of the one signed in`);
}

const PAGE_SIZE = 20;

export function pageOf<T>(call: SignedInCall, all: readonly T[], onWire: (one: T) => object) {
  // Page 2 of 45 entries holds the 21st to the 40th. A page past the end is empty but still has
  // the total, while 0 and fractions are refused.
  const page = Number(text(call, 'pageNum'));
  if (!Number.isInteger(page) || page < 1) throw new Intruder('"pageNum" counts from 1');
  return {
    data: all.slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE).map(onWire),
    page: { total: all.length },
  };
}
