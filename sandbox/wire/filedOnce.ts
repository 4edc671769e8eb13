import { shareOfState } from '../state';
import type { SignedInCall } from './endpoint';

const answersOf = shareOfState(() => new Map<string, unknown>());

/** A form that comes again under its correlation id gets the first answer, and isn't filed again. */
export const filedOnce = (take: (call: SignedInCall) => unknown) => (call: SignedInCall) => {
  const id = call.headers['x-correlation-id'];
  if (!id) return take(call);
  const [answers, key] = [answersOf(call.state), `${call.person.personId} ${id}`];
  if (!answers.has(key)) answers.set(key, take(call));
  return answers.get(key);
};
