/*
 * Derives to-dos from waiting forms and sends them, like the mailbox's work messages, in one wire
 * shape. To-dos are not stored: each call works them out afresh and drops those whose ids the
 * mailbox holds as deleted. The accounts from selvesOf run through it all, deciding whose forms
 * count and which account a task is sent under and checked against.
 */
import type { Person } from '../data/people';
import { dateTimeText } from '../data/times';
import { waitingTask } from '../forms/form';
import { waitingFor } from '../forms/queries';
import { type Endpoints, fields, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { waitingMessage } from './formTexts';
import { checkNames, mailboxOf, markRead, pageOf, type WorkMessage } from './mailbox';

/** The accounts that the caller has at this company and at its sister companies. */
const selvesOf = ({ state, person, tenant }: SignedInCall): Person[] => [
  person,
  ...(tenant.sisters ?? []).flatMap((code) => state.person(code, person.loginName) ?? []),
];

/** One for each form that waits for the person, also at a sister company. Deleting it leaves the form waiting. */
export function todosOf(call: SignedInCall): WorkMessage[] {
  return selvesOf(call)
    .flatMap((self) =>
      waitingFor(call.state, self).map((form) => {
        // The assertion relies on waitingFor giving only forms with an item that waits for this
        // account.
        const item = form.items.find((one) => waitingTask(one, self))!;
        // Form 12 becomes "T12" for the caller's own account and has the tenant appended for a
        // sister account, which keeps equal form ids of two companies apart. The id must stay the
        // same between calls, since deletedTodos is matched by it.
        const id = `T${form.id}${self === call.person ? '' : self.tenant}`;
        return { ...waitingMessage(item), id, title: form.kind.name, at: form.appliedAt };
      }),
    )
    .filter(({ id }) => !mailboxOf(call).deletedTodos.has(id))
    .sort((a, b) => b.at.getTime() - a.at.getTime());
}

const onWire = (call: SignedInCall) => {
  // Looked up once for the whole list; the returned function then converts one message at a time.
  const selves = selvesOf(call);
  return ({ id, type, title, text: content, at, item, formType }: WorkMessage) => {
    // The account at the applicant's company, or the caller if the message has no item or no
    // account matches.
    const self = selves.find(({ tenant }) => tenant === item?.applicant.tenant) ?? call.person;
    return {
      messageId: id,
      messageType: type,
      title: title?.[call.language] ?? '',
      msgContent: content[call.language],
      pushTime: dateTimeText(at),
      companyCode: self.tenant,
      personId: self.personId,
      formType,
      ...(item && {
        formType: item.form.kind.type,
        processId: item.form.id,
        workItemId: item.form.workItemId,
        isHistory: waitingTask(item, self) ? '0' : '1',
      }),
    };
  };
};

function deleteTodos(call: SignedInCall) {
  const tasks = Array.isArray(call.body) ? call.body.map(fields) : [];
  if (tasks.length === 0) throw new Intruder('The body is no list of tasks');
  // All tasks are checked before the loop below deletes any, so one bad task leaves every to-do in
  // place.
  for (const task of tasks) {
    // The names are checked against the account at the company the task gives, as a to-do may have
    // been sent under a sister account.
    const person = selvesOf(call).find(({ tenant }) => tenant === task.companyCode) ?? call.person;
    checkNames({ ...call, person, body: task }, 'companyCode', 'personId');
    if (!task.messageId || typeof task.messageType !== 'number')
      throw new Intruder('A task without its id or type');
  }
  for (const { messageId } of tasks) mailboxOf(call).deletedTodos.add(String(messageId));
  return true;
}

export const work: Endpoints<SignedInCall> = {
  'GET /interfacecloud/api/v2/shiftNews/getNoticeMessage': (call) => {
    checkNames(call, 'companyCode', 'personId');
    const messages = mailboxOf(call).work;
    // Asking for page 1 marks the whole list as read, not just the messages on that page. Later
    // pages mark nothing.
    const page = pageOf(call, messages, onWire(call));
    // No call of the app marks them.
    if (text(call, 'pageNum') === '1') markRead(call, messages);
    return page;
  },
  'GET /push/v2/message/getAgentTaskMessage': (call) => {
    checkNames(call, 'companyCode', 'personId', 'userName');
    return pageOf(call, todosOf(call), onWire(call));
  },
  'POST /push/v2/message/deleTask': deleteTodos,
};
