/*
 * Turns form events into mailbox messages. `tellOf` picks the receivers from the event and the
 * state of the item's tasks, and `send` drops a message that the same action has already brought.
 * It takes effect on import, through the subscription at the end.
 */
import type { Person } from '../data/people';
import { type FormEvent, onFormEvent } from '../forms/book';
import { type TaskState, tasksOf } from '../forms/form';
import { copyMessage, outcomeMessage, waitingMessage, withdrawnMessage } from './formTexts';
import { mailboxOf, sendMessage, type WorkMessage } from './mailbox';

function tellOf({ what, item, by: { state, at } }: FormEvent): void {
  const send = (people: Person[], message: Omit<WorkMessage, 'id' | 'at'>) => {
    for (const person of people) {
      // The child forms of a batch change together, and share one message.
      const isTold = mailboxOf({ state, person }).work.some(
        (one) => one.type === message.type && one.item?.form === item.form && one.at === at,
      );
      // The same action is recognised by its `Date` object, not by its time, so `at` must be
      // passed on uncopied. This also spares an applicant who created the form a second outcome
      // message.
      if (!isTold) sendMessage({ state, person }, { ...message, at });
    }
  };
  const approvers = (wanted: TaskState) =>
    tasksOf(item).flatMap((task) => (task.state === wanted ? [task.approver] : []));
  // In a countersign the others still wait after each signature.
  const isNewTo = (person: Person) =>
    !mailboxOf({ state, person }).work.some((one) => one.type === 3 && one.item === item);

  // A withdrawal reaches only approvers whose task it ended, not those who had already decided.
  if (what === 'withdrawn') send(approvers('withdrawn'), withdrawnMessage(item));
  else if (what === 'approved' || what === 'rejected' || what === 'refused') {
    send([item.applicant, item.form.creator], outcomeMessage(item, what));
  } else send(approvers('waiting').filter(isNewTo), waitingMessage(item));
  // Copies go out on filing alone, so later steps don't repeat them.
  if (what === 'filed') send(item.form.copies, copyMessage(item));
}

onFormEvent(tellOf);
