import { randomUUID } from 'node:crypto';
import { exceptionBadge } from '../attendance/exceptions';
import { hoursOfTwoWeeks } from '../attendance/weeklyHours';
import { webOrigin } from '../data/addresses';
import { moduleGroups } from '../data/modules';
import type { Person } from '../data/people';
import { newestRelease } from '../data/releases';
import { findTenant, webPagesAt } from '../data/tenants';
import { formBadges } from '../forms/queries';
import { creditRecords } from '../leave/balances';
import { schedulesToApprove } from '../schedule/stores';
import type { State } from '../state';
import { walletGroups } from '../wallet/entries';
import { decrypt } from '../wire/ciphers';
import { type Endpoints, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';

function granted({ scenario }: State, person: Person) {
  if (scenario.empty) return [];
  return moduleGroups
    .filter(({ companies }) => companies?.includes(person.tenant) ?? true)
    .map((group) => ({
      ...group,
      modules: group.modules.filter(
        ({ id, managers, only }) =>
          (person.manager || !managers) &&
          (only?.includes(person.tenant) ?? true) &&
          !scenario.revoked?.includes(id),
      ),
    }))
    .filter(({ modules }) => modules.length > 0);
}

/** The session counts by its header; where it is sent again, it must be enciphered. */
function checkCipheredToken(call: SignedInCall): void {
  if (!text(call, 'token')) return;
  const token = decrypt(text(call, 'token'));
  if (call.headers.authorization !== `Bearer ${token}`)
    throw new Intruder('"token" is not the enciphered session');
}

/** Names in every language at once, as text. */
const inAllLanguages = ({ en, zh }: { en: string; zh: string }) =>
  JSON.stringify([
    { name: 'ZH-CN', value: zh },
    { name: 'EN-US', value: en },
  ]);

const canteen = { en: 'Canteen', zh: '食堂' };

function modules(call: SignedInCall) {
  checkCipheredToken(call);
  const groups = granted(call.state, call.person).map(({ id, modules: own }) => ({
    groupId: id,
    ModuleList: own.map(
      (module): Record<string, string> => ({
        Id: module.id,
        Name: module.name[call.language],
      }),
    ),
  }));
  const [first] = groups;
  if (call.tenant.pages && first) {
    const [moduleName, homeUrl] = [inAllLanguages(canteen), `${webPagesAt(call.origin)}?state=zarn#/canteen`];
    first.ModuleList.push({ Id: 'CANTEEN', Name: canteen[call.language], moduleName, homeUrl });
  }
  const elsewhere = call.tenant.sisters
    ? [{ groupId: 'tenantswitch', ModuleList: [{ Id: 'S010507', Name: '' }] }]
    : [];
  return [...groups, ...elsewhere];
}

/** Functions that a company on the mobile platform has added by itself. */
const outsideFunctions = (at: string) =>
  [
    ['S010593', 'Speech coach', 'AI陪练', '2', `${at}/coach/\${tenantcode}/?\${str}`],
    ['SALES', 'Sales figures', '销售业绩', '3', `${at}/performance/public/h5/index.html#/sales`],
    ['SCHOOL', 'Academy', '学院', '4', 'academy'],
  ].map(([code = '', en = '', zh = '', authorizationType = '', homeUrl = '']) => ({
    code,
    name: inAllLanguages({ en, zh }),
    pictureUrl: '',
    homeUrl,
    authorizationType,
  }));

/** Clients with a leave form of their own settle exceptions by it; the platform can't name it, and offers a page. */
const wayTo = ({ tenant, origin }: SignedInCall, { id, route }: { id: string; route: string }) =>
  id === 'S010030' && tenant.versions?.[id]
    ? { homeUrl: `${webPagesAt(origin)}?state=zarn#/request-leave`, authorizationType: '2' }
    : { homeUrl: route, authorizationType: '1' };

function platformModules(call: SignedInCall) {
  checkCipheredToken(call);
  const groups = [...granted(call.state, call.person), ...walletGroups(call.tenant)].map((group) => ({
    groupCode: group.id,
    groupName: inAllLanguages(group.name),
    groupList: group.modules.map((module) => ({
      code: module.id,
      name: inAllLanguages(module.name),
      pictureUrl: '',
      ...wayTo(call, module),
    })),
  }));
  groups.at(-1)?.groupList.push(...outsideFunctions(webOrigin(call.origin)));
  return groups;
}

const countsOf = (state: State, person: Person): Record<string, number | string> => ({
  ...formBadges(state, person),
  myExceptionQty: exceptionBadge(state, person),
  scheduleApproval: schedulesToApprove(state, person).length,
  flexiTaskManager: 0,
  coreHrQty: 0,
  atdReportNeedToSignQty: 0,
  ...state.scenario.badges,
});

function platformCounts({ state, person }: SignedInCall) {
  const counts = countsOf(state, person);
  return [
    { moduleCode: 'S010070', count: counts.needToSignQty },
    { moduleCode: 'S010060', count: counts.myformChgQty },
    { moduleCode: 'S010080', count: counts.myExceptionQty },
    { moduleCode: 'S010140', count: counts.scheduleApproval },
  ];
}

function checkPerson(call: SignedInCall): void {
  if (text(call, 'personId') !== call.person.personId)
    throw new Intruder('"personId" is not the one signed in');
}

export const home: Endpoints<SignedInCall> = {
  // Features and their badges
  'GET /mobilesaas/v1/moduleStandard': modules,
  'POST /mobileplatformapi/api/v2/module/gridModules': platformModules,
  'POST /mobileplatformapi/api/v1/module/aloneGridModule': ({ tenant }) =>
    tenant.sisters ? [{ code: 'S010507' }] : [],
  'GET /mobileplatformapi/api/v1/zarnpass/modules': ({ state }) => ({
    moduleCodes: state.scenario.pass ? ['CANTEEN'] : [],
  }),
  'GET /mobileplatformapi/api/v1/zarnpass/account/:person': ({ state, person }) => {
    const phoneNum = state.passAccounts.get(person.personId);
    return { zarnpassAccountInfo: phoneNum ? { phoneNum } : null };
  },
  'POST /interfacecloud/api/v2/form/getSystemNotificationQtyNew': ({ state, person }) =>
    countsOf(state, person),
  'POST /mobileplatformapi/api/v1/module/getSystemNotificationQtyNew': platformCounts,
  'POST /interfacecloud/api/v1/checkAuthority': ({ body, state }) =>
    (Array.isArray(body) ? body : refuse('The body must be a list', '请求体必须是列表')).filter(
      (code: unknown) => code === 'S01001001' || (state.scenario.help && String(code).startsWith('zarn.')),
    ),
  'GET /mobilesaas/v1/employeeCare/address': ({ origin }) => `${origin}/care/`,
  'GET /mobilesaas/v1/configuration/getTenantAssociateCode': ({ tenant }) => ({
    'tenant.associate.code.list': (tenant.sisters ?? []).join(','),
  }),
  'GET /tenantcare/tms/tenant_manage': ({ query, language }) => {
    const tenant = findTenant(query.tenant_code);
    return tenant ? [{ tenant_code: tenant.code, name: tenant.name[language] }] : [];
  },

  // Cards of the home page
  'GET /mobilesaas/v1/api/appHomeConfigurationList': ({ state }) =>
    state.scenario.empty ? [] : ['C010010', 'S010020', 'S010030', 'S010080'],
  'GET /mobilesaas/v3/getEmployeeAttendanceData': (call) => {
    checkPerson(call);
    return call.state.scenario.empty
      ? { startDay: 1, thisweek: [], lastweek: [] }
      : hoursOfTwoWeeks(call.state, call.at, call.person, call.language);
  },
  'GET /mobilesaas/v3/getMyLeaveData': (call) => {
    checkPerson(call);
    return creditRecords(call);
  },

  'POST /interfacecloud/api/v1/createAccid': (call) => {
    checkPerson(call);
    return { accid: `push-${call.person.personId}`, token: randomUUID() };
  },

  // Releases
  'GET /mobilesaas/v1/version/checkNewestVersion': ({ state, language }) =>
    newestRelease(state.scenario.update !== undefined, language),
};
