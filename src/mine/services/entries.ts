/*
 * Holds the actions behind rows that need more than a plain navigation. The wallets and the points
 * page choose their target from a status, while sharing reports its outcome in a message.
 * `gotoIntegral` lets a failed request reach its caller, whereas `shareApp` catches a failed share
 * itself.
 */
import { getCompanyCode } from '@/core/common';
import { t } from '@/core/i18n';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf } from '@/core/read';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { askToRegister, isRegistered, type VerifyStatus } from '@/esign';
import { shareText } from '@/host/documents';
import { showMessage } from '@/ui/overlays/message';
import { storePage } from '@/update/store';
import { getHybridH5 } from '@/web';
import '../texts';

export async function gotoMultipleWallets(
  navigation: Navigation,
  status: VerifyStatus | undefined,
): Promise<void> {
  // No status means there is nothing to check, and the wallets open. Only a known status that
  // isn't registered leads to the registration question.
  if (status && !isRegistered(status)) return askToRegister();
  const page = getHybridH5({ component: 'MultipleWallets' });
  if (page?.title && page.webUrl) navigation.navigate('BridgeWebView', page);
  else showMessage('warning', t('mobile.module.mine.wallet.nopage'));
}

/** Whoever has no points account yet opens one first. */
export async function gotoIntegral(navigation: Navigation): Promise<void> {
  const query = { companyCode: getCompanyCode(), personId: session.loginResponseData?.PersonID };
  // The route depends on this answer, so a failed request opens neither page.
  const reply = fieldsOf(await get(UrlCatalog.getUserIntegralStatus(query), 'getUserIntegralStatus'));
  navigation.navigate(reply.flag('status') ? 'IntegralViewH5' : 'IntegralView');
}

export async function shareApp(): Promise<void> {
  const lines = [
    t('mobile.module.home.functions.s010330'),
    t('mobile.module.mine.aboutus.time'),
    storePage(),
  ];
  try {
    // Empty lines are left out, so a missing store page leaves no blank line at the end.
    const result = await shareText(lines.filter(Boolean).join('\n'));
    if (result === 'cancelled') showMessage('error', t('mobile.module.mine.share.cancel'));
    else
      showMessage(
        'success',
        t(result === 'copied' ? 'mobile.module.mine.share.copied' : 'mobile.module.mine.share.success'),
      );
  } catch {
    showMessage('error', t('mobile.module.mine.share.failed'));
  }
}
