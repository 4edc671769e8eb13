import {
  checkIsShowPrivacyEnabled,
  checkProtocolEnabled,
  readCommonAndStoreConfigNew,
} from '@/core/db/localCaches';
import { type LoginResponse, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { getPrivacyAllConfigNew } from './agreements';
import { soonOr } from './patience';

/**
 * What stands between an answered login and the tabs:
 * - `changePassword`: the password must be changed first;
 * - `deviceChange`: the back end refused the login because it comes from another phone;
 * - `agreements`: agreements are still to be accepted, on their page;
 * - `privacyTips`: the tenant shows its own privacy text in place of that page.
 */
export type AfterLogin = 'changePassword' | 'deviceChange' | 'agreements' | 'privacyTips' | 'tab';

type Reply = Pick<LoginResponse, 'IsValid' | 'IsPWDFirstChange'>;

export function afterLogin(reply: Reply, agreements?: { due: boolean; tipsOnly: boolean }): AfterLogin {
  if (reply.IsPWDFirstChange === 0 || reply.IsPWDFirstChange === 1) return 'changePassword';
  if (!reply.IsValid) return 'deviceChange';
  if (agreements?.due) return agreements.tipsOnly ? 'privacyTips' : 'agreements';
  return 'tab';
}

/** Only such a login may be remembered on the phone. */
export function isAccepted(reply: Reply): boolean {
  return afterLogin(reply) === 'tab';
}

/** The same, with the user's agreements asked for. While they can't be had, those that were due last time still are. */
export async function checkAfterLogin(reply = session.loginResponseData): Promise<AfterLogin> {
  if (!reply) return 'deviceChange';
  if (!isAccepted(reply)) return afterLogin(reply);
  const kept = readCommonAndStoreConfigNew(new CompanyHelper().getCompanyCode(), reply.UserID);
  const fresh = getPrivacyAllConfigNew(reply.UserID);
  // At a first sign-in nothing is kept, and whoever didn't wait would get past the agreements.
  const answer = await (kept ? soonOr(fresh, kept) : fresh).catch(() => kept);
  if (!answer) return 'tab';
  if (answer === kept) session.companyProtocolConfig = kept;
  return afterLogin(reply, { due: checkProtocolEnabled(), tipsOnly: checkIsShowPrivacyEnabled() });
}
