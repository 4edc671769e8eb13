import { AppConfig } from '@/core/config';
import { getConfig, LocalStore } from '@/core/db';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { syncUserInfo, updateRegistIdToRedis } from '@/login';

/**
 * The last steps of a login on a screen, after which the tabs open. `loginPageFrom` tells of somebody who forgot the
 * gesture password: it is cleared now that the person has signed in anew.
 */
export async function finishLogin(loginPageFrom?: string): Promise<void> {
  const { PersonID = '', SessionId = '', UserID = '' } = session.loginResponseData ?? {};
  updateRegistIdToRedis(PersonID);
  syncUserInfo(PersonID);

  const reset = getConfig('isNeedResetAutoLogin');
  if (reset?.enable) {
    LocalStore.write((tx) => {
      tx.upsert('Config', { name: 'autoLogin' }, { enable: true });
      tx.update(reset, { enable: false });
    });
  }
  if (loginPageFrom !== AppConfig.loginPageFromResetGesturePwd) return;
  const cleared = { sessionId: SessionId, newGesturePwd: '' };
  await post(UrlCatalog.setUserGesturePassword(), cleared, 'setUserGesturePassword');
  LocalStore.write((tx) => tx.upsert('salarynum', { user_id: UserID }, { wrongNum: '0' }));
}
