import { type Row, writeCopy } from '@/core/db';
import { keepAnswer, keptAnswer } from '@/core/keptAnswers';
import { session } from '@/core/session';
import { UNKNOWN } from './offlineData';
import { submitOffline } from './queue';
import { ownCompany, waitingPunches } from './recorder';

type PunchRow = Row<'CardRecord'>;

/** The times of those that the signed-in person has said aren't theirs. */
const OTHERS = 'punches.others';
const others = () => keptAnswer<string[]>(OTHERS, '') ?? [];

/** Punches that were made here while nobody was signed in. Whose they are only the person can tell. */
export function unclaimedPunches(): PunchRow[] {
  const known = others();
  return waitingPunches(UNKNOWN).filter(({ servertime }) => !known.includes(servertime));
}

/** They are the signed-in person's, and go out like any other. */
export function claimPunches(punches: readonly PunchRow[]): void {
  const { UserID: user_id } = session.loginResponseData ?? {};
  if (!user_id) return;
  const own = { user_id, companyCode: ownCompany() };
  writeCopy((tx) => {
    for (const punch of punches) tx.update(punch, own);
  });
  void submitOffline();
}

/** They wait for somebody else; this person isn't asked again. */
export function disclaimPunches(punches: readonly PunchRow[]): void {
  keepAnswer(OTHERS, '', [...others(), ...punches.map(({ servertime }) => servertime)]);
}
