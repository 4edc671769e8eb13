import { AppConfig, EnvConfig } from '@/core/config';
import { LocalStore } from '@/core/db';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { command, forgetRun, quiet, requests, signIn, withBackEnd } from '@/testing/backEnd';
import { getLastLoginType, LoginType } from './loginMethod';
import { setUserLoginRequest } from './logins';
import { getMultipleLoginType, loadTenant } from './tenant';
import { getTenantSwitchData, tenantSwitchLoginHR } from './tenantSwitch';

withBackEnd();

const companyCode = () => new CompanyHelper().getCompanyCode();
const token = () => session.loginResponseData?.SessionId ?? '';
const everything = () => JSON.stringify([session, AppConfig, EnvConfig, LocalStore.all('User')]);

beforeEach(async () => {
  await signIn('employee', 'north');
  await quiet();
});

test('a switch takes the person along, and the next start goes there as well', async () => {
  const before = token();
  await tenantSwitchLoginHR('south', 'employee', before);
  expect(session.companyResponseData?.color?.btnBg).toBe('#1F5FBF');
  expect([companyCode(), AppConfig.sessionId === before]).toEqual(['south', false]);
  expect(session.loginResponseData?.userInfo?.phoneNumber).toBe('13800000001');
  expect(getLastLoginType()).toBe(LoginType.tenantSwitch);

  await quiet();
  forgetRun();
  await loadTenant();
  await getMultipleLoginType();
  await setUserLoginRequest();
  expect([companyCode(), session.loginResponseData?.LoginName]).toEqual(['south', 'employee']);
  const refused = (await requests('')).filter((request) => 'note' in request && request.note);
  expect(refused).toEqual([]);
});

test.each(['tenantSwitchLogin', 'showNewConfigEncrypt'])(
  'a switch whose %s fails leaves everything at the old company',
  async (match) => {
    const before = everything();
    await command('fault', { match, kind: 'refuse', text: 'Closed' });
    await expect(tenantSwitchLoginHR('south', 'employee', token())).rejects.toMatchObject({ text: 'Closed' });
    expect(everything() === before).toBe(true);
    expect([companyCode(), LocalStore.first('Company')?.code]).toEqual(['north', 'north']);
  },
);

test('a page of another company gets the data of the person there; the app stays', async () => {
  const before = token();
  const own = session.loginResponseData?.userInfo?.EmpID;
  const data = await getTenantSwitchData('south', 'employee', before);
  expect(data).toMatchObject({ companyCode: 'south', loginName: 'employee', areaCode: '+86' });
  expect(data.empID).not.toBe(own);
  expect(data.sysParaInfo?.LeaveAttachmentAmount).toBe('2');
  expect([companyCode(), AppConfig.sessionId]).toEqual(['north', before]);
});
