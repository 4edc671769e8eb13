import { randomUUID } from 'node:crypto';
import { type IncomingHttpHeaders, request } from 'node:http';
import { bodySign, requestSign, sealed, unsealed } from '../wire/ciphers';
import type { Fields } from '../wire/endpoint';

export interface Reply {
  result?: boolean;
  errorMsg?: string;
  // biome-ignore lint/suspicious/noExplicitAny: each test knows what it asked for
  data?: any;
}

interface Answer {
  status: number;
  headers: IncomingHttpHeaders;
  text: string;
}

const atWork = { Longitude: '120.5468', Latitude: '31.2815' };
export const elsewhere = { Longitude: '120.6', Latitude: '31.2' };

const nonce = () => randomUUID().replaceAll('-', '');

/** A phone without an app: speaks to the sandbox as the app does, or not quite. */
export class Client {
  token = '';
  personId = '';
  /** Milliseconds after which it gives up on an answer. */
  patience = 10_000;

  constructor(
    readonly url: string,
    readonly tenant = 'sandbox',
  ) {}

  /** Rejects when the connection breaks. */
  send(method: string, path: string, body = '', headers: Record<string, string> = {}): Promise<Answer> {
    const signal = AbortSignal.timeout(this.patience);
    return new Promise((answered, failed) => {
      const sent = request(`${this.url}${path}`, { method, headers, signal }, (response) => {
        const parts: Buffer[] = [];
        response.on('data', (part: Buffer) => parts.push(part));
        response.on('end', () => {
          const { statusCode: status = 0, headers: own } = response;
          answered({ status, headers: own, text: Buffer.concat(parts).toString('utf8') });
        });
        response.on('error', failed);
      });
      sent.on('error', failed);
      sent.end(body);
    });
  }

  async call(
    method: string,
    path: string,
    body?: unknown,
    changed: Record<string, string> = {},
  ): Promise<Reply> {
    const text = body === undefined ? '' : JSON.stringify(body);
    const timestamp = String(Date.now());
    const own = nonce();
    const answer = await this.send(method, path, text, {
      timestamp,
      'app-nonce': own,
      sign: requestSign(method, path, text, timestamp, own) ?? '',
      tenant: this.tenant,
      zarnLanguage: 'EN-US',
      authorization: `Bearer ${this.token}`,
      ...changed,
    });
    return JSON.parse(answer.text);
  }

  get = (path: string) => this.call('GET', path);
  post = (path: string, body: unknown) => this.call('POST', path, body);

  /** The sandbox's own switches. */
  async control(path: string, body?: unknown) {
    const answer = await this.send(
      body ? 'POST' : 'GET',
      `/sandbox/${path}`,
      body ? JSON.stringify(body) : '',
    );
    const { data, errorMsg } = JSON.parse(answer.text) as Reply;
    if (errorMsg) throw new Error(errorMsg);
    return data;
  }

  signed(fields: Fields): Fields {
    const timeStamp = '20260105080000';
    return { ...fields, timeStamp, sign: bodySign(fields, timeStamp) };
  }

  /** `after` changes the record once it is signed. */
  async login(
    loginName: string,
    password = 'sandbox',
    more: Fields = {},
    after: Fields = {},
  ): Promise<Reply> {
    const record = this.signed({
      loginName,
      password,
      companyCode: this.tenant,
      mobileId: 'phone-1',
      ...more,
    });
    const reply = await this.post('/mobilesaas/v1/login/login', { data: sealed({ ...record, ...after }) });
    if (!reply.result) return reply;
    const data = unsealed(reply.data);
    this.token = String(data?.SessionId);
    this.personId = String(data?.PersonID);
    return { ...reply, data };
  }

  punch(clockFlag: string, more: Fields = {}): Promise<Reply> {
    const fields = {
      personId: this.personId,
      ...atWork,
      locationFlag: 2,
      hasImage: '0',
      Remark: '',
      macsn: 'phone-1',
      ...more,
    };
    const path = `/punching/api/v1/deviceCloud/app/SubmitEmployeeAttendanceDataByMAP/${this.tenant}`;
    return this.post(path, { ...this.signed(fields), clockFlag });
  }

  /** The times of today's punches, as the history shows them. */
  async punchTimes(): Promise<string[]> {
    const path = `/devices/api/v1/deviceCloud/app/queryCardData/${this.tenant}?personId=${this.personId}`;
    const { data } = await this.get(path);
    return data.data[0].punchRecordList.map(({ punchTime }: { punchTime: string }) => punchTime);
  }
}
