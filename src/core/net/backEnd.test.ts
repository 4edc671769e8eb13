/*
 * Sends the app's real requests to a sandbox server, from the address list through sign-in to a
 * tenant service, and then makes that server fail. Addresses, session and timeout live in shared
 * objects that the setup and `signIn` fill. Only the first test signs in, and the later ones go on
 * with what it left, so their order matters.
 */
import { AppConfig, applyServiceAddresses, EnvConfig } from '@/core/config';
import { decrypt, encrypt, getSignWithParams } from '@/core/crypto';
import { on } from '@/core/events';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { type Sandbox, startSandbox } from '../../../sandbox/server';
import { UrlCatalog } from './catalogue';
import { get, post, type RequestError } from './index';

let sandbox: Sandbox;

/**
 * For answers that arrive as an encrypted text with JSON inside.
 */
const open = async <T>(cipher: Promise<string>): Promise<T> => JSON.parse(await decrypt(await cipher));
const control = (path: string, body: object) => post(() => `${sandbox.url}/sandbox/${path}`, body);

beforeAll(async () => {
  // Port 0 lets the system choose a free port, so the addresses can only be set once the server
  // runs.
  sandbox = await startSandbox({ port: 0 });
  EnvConfig.baseUrlMobile = `${sandbox.url}/mobilesaas/`;
  EnvConfig.cloudDataJson = `${sandbox.url}/data/cloudDESDate.json`;
  new CompanyHelper().setCompanyCode('sandbox');
  session.netinfo = { isConnected: true };
});
afterAll(() => sandbox.close());

async function signIn(): Promise<void> {
  const query = { companyCode: 'sandbox', language: 'EN-US' };
  // Comes before the login because it brings the addresses of the tenant's services, which the
  // next line puts to use.
  session.companyResponseData = await open(get(UrlCatalog.getShowNewConfigDES(query)));
  applyServiceAddresses(session.companyResponseData?.serviceAddresses);
  const fields = { loginName: 'employee', password: 'sandbox', companyCode: 'sandbox', mobileId: 'phone-1' };
  const timeStamp = '20260105080000';
  // The time stamp goes into the signature and into the record; both must be the same for the
  // server to be able to check it.
  const record = { ...fields, timeStamp, sign: await getSignWithParams(fields, timeStamp) };
  const data = await encrypt(JSON.stringify(record));
  session.loginResponseData = await open(post(UrlCatalog.login(), { data }));
  AppConfig.sessionId = session.loginResponseData!.SessionId;
}

test('a strict back end takes what the app sends, from the address list to the tenant services', async () => {
  expect(await open(get(UrlCatalog.getBaseUrlJson()))).toEqual([
    expect.objectContaining({ tenantCodeList: expect.anything() }),
  ]);
  await signIn();
  const personId = session.loginResponseData!.PersonID;
  // The remark mixes Chinese, spaces, &, % and ~, characters that break a query or its check when
  // they are encoded differently on the two sides.
  const day = get(UrlCatalog.GetScheduleInfo({ personId, dateEnum: 1, remark: '张 & 李 100% ~é' }));
  expect(await day).toBeTruthy();
  expect(await post(UrlCatalog.checkAuth(), ['zarn.qiyu'])).toEqual(expect.any(Array));
});

test.each([
  [{ kind: 'refuse', text: 'Not today' }, 'Not today'],
  [{ kind: 'status', status: 503 }, 'Something went wrong on the server. Please try again later.'],
  [{ kind: 'html' }, 'Something went wrong on the server. Please try again later.'],
  [{ kind: 'empty' }, 'Something went wrong on the server. Please try again later.'],
  [{ kind: 'lost' }, "Can't reach the server. Check your connection and try again."],
  [{ kind: 'slow', ms: 2000 }, 'The server took too long to answer. Please try again.'],
])('a failing back end ends in a text: %j', async (fault, text) => {
  await control('fault', { match: 'checkAuthority', times: 1, ...fault });
  const { requestTimeout } = AppConfig;
  // Shorter than the 2000 ms of the slow case, so that one runs into the timeout.
  AppConfig.requestTimeout = 500;
  const failure = post(UrlCatalog.checkAuth(), ['zarn.qiyu']).catch((error: RequestError) => error.text);
  // Put back before the answer is awaited: the 500 ms count only because `post` reads the timeout
  // while it is being called.
  AppConfig.requestTimeout = requestTimeout;
  expect(await failure).toBe(text);
});

test('a session that the back end has ended is reported', async () => {
  const refused = jest.fn();
  const remove = on('SESSION_REFUSED', refused);
  await control('expire', {});
  // No text comes with this failure; the event is what tells the app, and it must fire just once.
  await expect(post(UrlCatalog.checkAuth(), ['zarn.qiyu'])).rejects.toMatchObject({ text: undefined });
  expect(refused).toHaveBeenCalledTimes(1);
  remove();
});
