/*
 * Passes the request to the sandbox; no answer counts as "6002", no connection.
 */
import { askSandbox } from '@/host/shared/surroundings';
import type { AlipayAuthorization, AlipayHost } from './types';

export const doAPAuth: AlipayHost['doAPAuth'] = async (authInfoStr) =>
  (await askSandbox<AlipayAuthorization>('alipay', { authInfoStr })) ?? { resultStatus: '6002' };
