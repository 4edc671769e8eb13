import { requireOptionalNativeModule } from 'expo';
import type { AlipayHost } from './types';

/** Alipay's kit is tied to a merchant's contract: a build that has it offers it as a native module of this name. */
const kit = requireOptionalNativeModule<AlipayHost>('ZarnAlipay');

export const doAPAuth: AlipayHost['doAPAuth'] = async (authInfoStr) =>
  kit ? kit.doAPAuth(authInfoStr) : { resultStatus: '4000' };
