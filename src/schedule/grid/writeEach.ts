import { t } from '@/core/i18n';
import { listNames } from '@/core/listNames';
import { isNotDone, type Outcome, outcomeOfFailure } from '@/core/outcome';
import { watchSession } from '@/core/session/watchSession';
import type { Group } from './gridWrites';
import { AT_ONCE, inTurns } from './inTurns';
import '../texts';

function problemOf(outcome: Outcome): string | undefined {
  if (outcome.is === 'accepted') return undefined;
  if (outcome.is === 'unknown') return t('mobile.module.schedule.noanswer');
  return outcome.text || t('mobile.module.schedule.unchanged');
}

export interface WriteResult {
  /** What went wrong, each reason once. Without names if the session has ended: somebody else may be reading. */
  problems: string[];
  hasSessionEnded: boolean;
}

/**
 * One request for each employee. A failure leaves the others alone, but nothing more is sent once the session has ended
 * or as many answers in a row were lost as there can be under way.
 */
export async function writeEach(
  groups: readonly Group[],
  write: (group: Group) => Promise<Outcome>,
  onOutcome: (group: Group, outcome: Outcome, share: number) => void,
): Promise<WriteResult> {
  const watch = watchSession();
  const problemBy = new Map<Group, string>();
  let [done, unsent, lostInARow] = [0, 0, 0];
  /** Older back ends end a session with a status, and nothing else in the app hears of it. */
  let isTurnedDown = false;
  await inTurns(groups, async (group) => {
    const isOver = isTurnedDown || watch.hasEnded() || lostInARow >= AT_ONCE;
    const outcome = isOver
      ? undefined
      : await write(group).catch((error) => {
          if (isNotDone(error) && error.expired) isTurnedDown = true;
          return outcomeOfFailure(error);
        });
    if (!outcome || (outcome.is === 'refused' && watch.hasEnded())) {
      unsent += 1;
      return;
    }
    lostInARow = outcome.is === 'unknown' ? lostInARow + 1 : 0;
    const problem = problemOf(outcome);
    if (problem) problemBy.set(group, problem);
    done += 1;
    onOutcome(group, outcome, done / groups.length);
  });
  watch.stop();

  const hasSessionEnded = watch.hasEnded();
  const namesOf = (problem: string) =>
    groups.filter((group) => problemBy.get(group) === problem).map(({ person }) => person.empName);
  const problems = [...new Set(problemBy.values())].map((problem) =>
    hasSessionEnded ? problem : `${listNames(namesOf(problem))}: ${problem}`,
  );
  if (unsent > 0) problems.push(t('mobile.module.schedule.unsent', { count: unsent, total: groups.length }));
  return { problems, hasSessionEnded };
}
