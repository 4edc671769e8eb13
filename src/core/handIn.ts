import { AppConfig } from '@/core/config';
import { randomRange } from '@/core/crypto';
import { NavigationState } from '@/core/navigation';
import { type Answer, postOnceAnswer, type UrlBuilder } from '@/core/net';
import { isNotDone } from '@/core/outcome';
import { whenUserLeaves } from '@/core/session';
import { isUnsent, orUnsent } from '@/core/unsent';

/**
 * The correlation ids of forms whose answer was lost. They hold for one visit to a screen: the same entries on a later
 * visit are a new form, such as one that was withdrawn meanwhile, and must not get the old answer.
 */
let visit: { route?: string; unanswered: Map<string, string> } | undefined;
/** Where a form may have arrived although no answer came, until one there has gone through. */
const unclear = new Set<string>();
whenUserLeaves(() => {
  visit = undefined;
  unclear.clear();
});

function unansweredHere(): Map<string, string> {
  const route = NavigationState.getCurrentRoute()?.key;
  if (!visit || visit.route !== route) visit = { route, unanswered: new Map() };
  return visit.unanswered;
}

/**
 * Posts an application. The request layer never repeats it; when the person does after a lost answer, it carries the
 * same correlation id, so that the back end files it once. `target` is the path behind the forwarding service. A back
 * end may answer with a question first: then `isFiled` says no.
 */
export async function handIn<T>(
  url: UrlBuilder,
  body: unknown,
  target?: string,
  isFiled: (answer: Answer<T>) => boolean = () => true,
): Promise<Answer<T>> {
  const unanswered = unansweredHere();
  const address = [url(AppConfig.apiAddress, AppConfig.sessionId), target];
  const form = JSON.stringify([...address, body]);
  const id = unanswered.get(form) ?? randomRange(32);
  const send = () => postOnceAnswer<T>(url, body, id, { target, isUrgent: false });
  try {
    // "Nothing was sent" would pass for a word on an earlier try as well.
    const answer = await (unclear.has(address.join()) ? send() : orUnsent(send));
    unanswered.delete(form);
    if (isFiled(answer)) unclear.delete(address.join());
    return answer;
  } catch (error) {
    // A refused repeat keeps its id: it says nothing about the try that was lost.
    if (!isNotDone(error)) unanswered.set(form, id);
    if (!isNotDone(error) && !isUnsent(error)) unclear.add(address.join());
    throw error;
  }
}
