import { saveCommonAndStoreConfigNew } from '@/core/db/localCaches';
import { type ProtocolItem, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import {
  type Agreements,
  userApprove_new,
  userApprove_refuse,
  withoutAccepted,
} from '../../services/agreements';

/** What the person still has to accept, as it stands in the session. */
const pending = (): Agreements => ({ appZarnList: [], appStoredList: [], ...session.companyProtocolConfig });

/** The app's own agreement comes first, then the tenant's in their order. */
export function firstPending({ appZarnList, appStoredList } = pending()): ProtocolItem | undefined {
  return appZarnList[0] ?? appStoredList[0];
}

/**
 * Records that the person accepts an agreement. False: it couldn't be recorded and the person may go on all the same;
 * the lists stay as they were.
 */
export async function acceptAgreement(item: ProtocolItem): Promise<boolean> {
  const userId = session.loginResponseData?.UserID ?? '';
  const loginName = session.loginResponseData?.userInfo?.LoginName ?? '';
  if (!(await userApprove_new(userId, loginName, item))) return false;
  session.companyProtocolConfig = withoutAccepted(pending(), item);
  saveCommonAndStoreConfigNew(new CompanyHelper().getCompanyCode(), userId, session.companyProtocolConfig);
  return true;
}

export function refuseAgreement(item: ProtocolItem): void {
  userApprove_refuse(session.loginResponseData?.UserID ?? '', item);
}
