/*
 * Looks for a consent not yet reported, either from before sign-in or the person's own, sends it
 * through `userApprove_new` and marks the local rows only after that succeeds.
 */
import { LocalStore } from '@/core/db';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { getCommonPrivacy, userApprove_new } from './agreements';

/** Tells the back end of consents that were given while it couldn't be told. What fails is tried at the next login. */
export async function reportConsents(): Promise<void> {
  const { UserID: user_id = 'unKnown', userInfo } = session.loginResponseData ?? {};
  const companyCode = new CompanyHelper().getCompanyCode();
  const first = LocalStore.first('privacyVersion', { isFirst: true, isUpdateToCloud: false });
  const key = { isFirst: false, user_id, companyCode };
  if (!first && !LocalStore.first('privacyVersion', { ...key, isUpdateToCloud: false })) return;
  const agreements = session.companyProtocolConfig;
  // The common agreement is fetched only when the session's list has no entry.
  const protocol = agreements?.appZarnList[0] ?? (await getCommonPrivacy())?.appZarnList?.[0];
  // On false the rows stay unmarked, so a later call finds them again.
  if (!protocol || !(await userApprove_new(user_id, userInfo?.LoginName ?? '', protocol))) return;

  if (agreements) agreements.appZarnList = [];
  LocalStore.write((tx) => {
    if (first) tx.update(first, { isUpdateToCloud: true });
    // Searched without `isUpdateToCloud`, so a row already reported is updated instead of getting
    // a duplicate.
    const own = LocalStore.first('privacyVersion', key);
    if (own) tx.update(own, { isUpdateToCloud: true });
    else tx.create('privacyVersion', { ...key, version: protocol.protocolVersion, isUpdateToCloud: true });
  });
}
