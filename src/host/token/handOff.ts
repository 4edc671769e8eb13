import type { HttpHost } from '@/host/http/types';
import type { TokenHost } from './types';

const TIME_OUT_MS = 20_000;

/** `send` has to keep the cookies of the answer for the pages of that address. */
export const createHandOff = (send: HttpHost['fetchRequest']): TokenHost => ({
  async doToken(address, loginName, password, companyCode) {
    const fields = Object.entries({ loginName, password, companyCode });
    await send(`${address}token`, {
      method: 'POST',
      timeOut: TIME_OUT_MS,
      // A form: browsers ask no leave to send one to another origin.
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
      body: fields.map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&'),
    });
  },
});
