import type { Navigation } from '@/core/routes';
import type { ProtocolItem } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { getCommonPrivacy } from '../../services/agreements';

/** Opens the app's privacy policy in its present version. Resolves with it, or with nothing when it can't be had. */
export async function openPrivacyPolicy(navigation: Navigation): Promise<ProtocolItem | undefined> {
  try {
    const answer = await withLoading(getCommonPrivacy);
    const CommonData = answer?.appZarnList?.[0];
    const route = new CompanyHelper().getWebPrivacyActRouteName();
    if (CommonData) navigation.navigate(route, { agreementTag: '0', CommonData });
    return CommonData;
  } catch (error) {
    showError(error);
    return undefined;
  }
}
