/** @jest-environment ./scripts/jest.node.js */
import { exceptionController } from './attendance/exceptions';
import { tenants } from './data/tenants';
import { type Sandbox, startSandbox } from './server';
import { Client } from './testing/client';
import { decrypt, encrypt, unsealed } from './wire/ciphers';

/**
 * One server for all companies in the table. Each test makes its own client, so no session is
 * passed from one company to the next.
 */
let sandbox: Sandbox;

beforeAll(async () => {
  // Port 0 lets the system pick a free port, which keeps test files that run side by side out of
  // each other's way.
  sandbox = await startSandbox({ port: 0 });
});
afterAll(() => sandbox.close());

/** From a company code to the home page, as the app asks for it. */
test.each(tenants.map(({ code }) => code))('the whole road is answered for "%s"', async (code) => {
  const phone = new Client(sandbox.url, code);
  const files = JSON.parse((await phone.send('GET', '/data/cloudDESDate.json')).text);
  // If deciphering fails, JSON.parse gets an empty text and throws, which ends the test here.
  const [{ tenantCodeList, serviceAddress }] = JSON.parse(decrypt(files.data) ?? '');
  expect(tenantCodeList).toContain(code);

  // Only the path is kept, as the client already has the address of the server. This one must end
  // in a slash, because "v1/" is added straight to it.
  const mobile = new URL(serviceAddress.mobileSaasAddress).pathname;
  const { data } = await phone.get(`${mobile}v1/showNewConfigEncrypt?companyCode=${code}&language=EN-US`);
  const configuration = unsealed(data) as { serviceAddresses: Record<string, string> };
  const at = (name: string) => new URL(configuration.serviceAddresses[name]!).pathname;
  const cloud = at('baseUrlCloud');
  // Unlike the others this path is used without a slash at its end: the calls below add "/api".
  const platform = new URL(serviceAddress.mobilePlatformAddress).pathname;

  // The login comes before the lines that read the token and the person's id from the client.
  await phone.login('employee');
  // Enciphered text can contain characters that mean something in a query, so it is escaped.
  const token = encodeURIComponent(encrypt(phone.token));
  const own = `companyCode=${code}&personId=${phone.personId}`;
  const exceptions = exceptionController(code);
  // The requests go out together, so none of them may depend on the answer to another.
  const asked = await Promise.all([
    phone.post('/interfaceservice/api/v2/configCenter?tenant=', { configKey: ['System.Domain.Url'] }),
    phone.get(`${at('userCenterForAppAddress')}usercenter/user/app/loginmode?tenant=${code}`),
    phone.get(`${mobile}v1/privacy-protocol/getCommonPrivacy?language=ZH-CN`),
    phone.get(`${mobile}v1/privacy-protocol/getCommonAndStoreConfigNew?${own}`),
    phone.get(`${at('apiAddress')}Other/GetSysParaInfo?companyCode=${code}`),
    phone.get(`${mobile}v1/moduleStandard?${own}&token=${token}`),
    phone.post(`${platform}/api/v2/module/gridModules`, { companyCode: code }),
    phone.post(`${cloud}api/v2/form/getSystemNotificationQtyNew`, { companyCode: code }),
    phone.post(`${cloud}api/v1/checkAuthority`, ['zarn.qiyu', 'zarn.assistant']),
    phone.get(`${mobile}v1/api/appHomeConfigurationList?${own}&token=`),
    phone.get(`${mobile}v3/getEmployeeAttendanceData?${own}&redisFlag=0`),
    ...[0, 1, 2].map((day) => phone.get(`${cloud}api/v2/schedule/getScheduleInfo?${own}&dateEnum=${day}`)),
    ...[-1, 1].map((period) =>
      phone.get(
        `${mobile}v1/api/schedule/getEmployeeException?${own}&ioname=${exceptions}%2FGetAttendanceStatistics&value=period%3D${period}%26sessionId%3D`,
      ),
    ),
    phone.get(`${mobile}v3/getMyLeaveData?${own}`),
    phone.post(`${at('mobilePlatfromPushAddress')}v2/message/getUnreadInfo?`, { companyCode: code }),
    phone.get(`${at('punchServiceAddress')}api/v1/deviceCloud/app/getAttendancePunchConfig/${code}?${own}`),
    phone.post(`${at('punchServiceAddress')}api/v1/deviceCloud/app/getOfflinePunchConfig`, {
      personId: phone.personId,
    }),
  ]);
  // Comparing the failed answers with an empty list makes a failing test print them. Data may be
  // null, but it may not be missing.
  expect(asked.filter(({ result, data: answer }) => !result || answer === undefined)).toEqual([]);
});
