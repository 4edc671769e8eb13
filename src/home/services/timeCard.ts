import { rememberedUser } from '@/core/accounts';
import { AppConfig } from '@/core/config';
import { localActionLog } from '@/core/log';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { doToken } from '@/host/token';
import { passwordEncryption } from '@/login';

/**
 * One customer's time card stands in a system of its own, which wants the login that this phone remembers. Whoever
 * signed in by other means is nobody there, whosever password the phone still has.
 */
export async function handOffLogin(): Promise<void> {
  const known = rememberedUser();
  const own = known?.user_id === session.loginResponseData?.UserID ? known : undefined;
  try {
    if (!AppConfig.lorvaneUrl) throw new Error('no address');
    const password = await passwordEncryption(own?.password ?? '');
    await doToken(AppConfig.lorvaneUrl, own?.name ?? '', password, new CompanyHelper().getCompanyCode());
  } catch (error) {
    localActionLog('工时卡登录失败');
    throw error;
  }
}
