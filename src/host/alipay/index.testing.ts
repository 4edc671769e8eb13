import type { AlipayHost } from './types';

/** Tests put in what the Alipay app answers. */
export const alipayApp: AlipayHost = { doAPAuth: async () => ({ resultStatus: '6001' }) };

export const doAPAuth: AlipayHost['doAPAuth'] = (authInfoStr) => alipayApp.doAPAuth(authInfoStr);
