import { listOf } from '@/core/common';
import { AppConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { getShowNewConfig, saveShowNewConfig } from '@/core/db/localCaches';
import { emit } from '@/core/events';
import { checkAppHomeUrl, getAuthentication, getModuleName, isUseMobilePlatform } from '@/core/modules';
import { NavigationService } from '@/core/navigation';
import { get, post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { OfflineUrlConfig } from '@/core/net/offline';
import { ClockConsts } from '@/core/punch';
import { type LoginResponse, type ModuleGroup, type PlatformModuleGroup, session } from '@/core/session';
import { checkPermissionOfModule } from '@/core/session/permissions';
import { CompanyHelper } from '@/core/tenant';
import { showError } from '@/ui/overlays/showError';
import { getCustomFunctionData, setCustomFunctionData } from './localFunctions';
import { readModuleGroups, readPlatformGroups } from './readModules';

/** Told of every list that is put in place, in the form of the tenant's source. */
interface ModulesListener {
  modulesGained?(groups: readonly ModuleGroup[]): void;
  modulesGainedNew?(groups: readonly PlatformModuleGroup[]): void;
}

type Groups = readonly ModuleGroup[] | readonly PlatformModuleGroup[];

const TAG = 'getModulesFromMobileSaas';
const E_SIGNATURE = 'S010320';

const tenant = new CompanyHelper();
const listeners = new Set<ModulesListener>();

/** Enciphers something for a request of the person at hand. It is not sent once he has left. */
export async function encryptForPerson(text: string): Promise<string> {
  const person = session.loginResponseData;
  const cipher = await encrypt(text);
  if (person !== session.loginResponseData) throw new RequestError({ aborted: true });
  return cipher;
}

/** What every request for features tells of the person. */
export async function personFields() {
  const { userInfo, PersonID, PlatForm } = session.loginResponseData ?? {};
  const { verNine, originConfig } = session.companyResponseData ?? {};
  const loginName = userInfo?.LoginName || undefined;
  return {
    companyCode: tenant.getCompanyCode(),
    token: await encryptForPerson(AppConfig.sessionId),
    zudLoginNameForBI: loginName,
    userName: loginName,
    personId: PersonID,
    platForm: PlatForm || undefined,
    configEnable: verNine?.whetherUseNewPermissions ?? false,
    javaFlag: originConfig?.useJavaAttendance?.configEnable ?? false,
  };
}

// --- Lists as they come, made fit for this app ---

/** One customer's form for shorter hours belongs to the other forms. */
function withShortWorks(groups: readonly ModuleGroup[]): ModuleGroup[] {
  const Id = 'TQV060';
  const isThere = groups.some(
    ({ groupId, ModuleList }) => groupId === 'tqv' && ModuleList.some((one) => one.Id === Id),
  );
  if (!isThere) return [...groups];
  return groups.map((group) => {
    const { groupId, ModuleList } = group;
    if (groupId === 'tqv') return { ...group, ModuleList: ModuleList.filter((one) => one.Id !== Id) };
    return groupId === 'form'
      ? { ...group, ModuleList: [...ModuleList, { Id, Name: getModuleName(Id) }] }
      : group;
  });
}

/** On the older back end there is no page for punches by Wi-Fi alone. */
function withoutWifiPunch(groups: ModuleGroup[]): ModuleGroup[] {
  const ways = session.companyResponseData?.attendance ?? [];
  const isWifiOnly = ways.length === 1 && ways[0] === ClockConsts.CLOCK_TYPE_WIFI;
  if (session.loginResponseData?.BackGroundVersion !== 'N1' || !isWifiOnly) return groups;
  const { mobileCheckIn } = AppConfig.moduleList;
  return groups.map((group) => ({
    ...group,
    ModuleList: group.ModuleList.filter(({ Id }) => Id !== mobileCheckIn),
  }));
}

/** Leaves out what this version of the app has no screen for. */
function checkAppComponents(groups: readonly PlatformModuleGroup[]): PlatformModuleGroup[] {
  const { app } = getAuthentication();
  return groups.map((group) => ({
    ...group,
    groupList: listOf(group.groupList).filter(
      ({ code, authorizationType, homeUrl }) =>
        code && (authorizationType !== app || checkAppHomeUrl(homeUrl)),
    ),
  }));
}

// --- The list in place. It lives in the session, so it goes with the person. ---

let toldOf: LoginResponse | undefined;

function announce(person: LoginResponse): void {
  toldOf = person;
  const { ModuleListMap, ModuleListMapNew } = person;
  session.isRealVerification = checkPermissionOfModule(E_SIGNATURE);
  if (session.isRealVerification) emit('BestSignRegisterRefresh');
  for (const listener of [...listeners]) {
    if (isUseMobilePlatform()) listener.modulesGainedNew?.(ModuleListMapNew ?? []);
    else listener.modulesGained?.(ModuleListMap ?? []);
  }
}

/** A list that says nothing new leaves the old one in place, so that nothing is drawn again. */
const renewed = <T>(old: T | undefined, next: T): T =>
  old && JSON.stringify(old) === JSON.stringify(next) ? old : next;

function putStandard(groups: readonly ModuleGroup[]): void {
  const person = session.loginResponseData!;
  person.ModuleListMap = renewed(person.ModuleListMap, withoutWifiPunch(withShortWorks(groups)));
}

function putPlatform(groups: readonly PlatformModuleGroup[]): void {
  const person = session.loginResponseData!;
  person.ModuleListMapNew = renewed(person.ModuleListMapNew, checkAppComponents(groups));
}

function keptStandard(): ModuleGroup[] | undefined {
  const row = getShowNewConfig(tenant.getCompanyCode());
  return row && JSON.parse(row.moduleData);
}

/** Shows what the phone has kept until the back end answers. */
function putKept(): void {
  if (isUseMobilePlatform()) {
    const kept = getCustomFunctionData<PlatformModuleGroup>();
    if (kept) putPlatform(kept);
  } else {
    const kept = keptStandard();
    if (kept) putStandard(kept);
  }
}

function current(): Groups | undefined {
  const { ModuleListMap, ModuleListMapNew } = session.loginResponseData ?? {};
  return isUseMobilePlatform() ? ModuleListMapNew : ModuleListMap;
}

// --- Asking for it ---

async function askStandard(): Promise<() => void> {
  const query = await personFields();
  try {
    const groups = readModuleGroups(await get(UrlCatalog.getModulesStandard(query), TAG));
    if (groups.length === 0) groups.push({ groupId: 'attendance', ModuleList: [] });
    return () => {
      putStandard(groups);
      saveShowNewConfig(query.companyCode, undefined, JSON.stringify(groups));
    };
  } catch (error) {
    const kept = keptStandard();
    if (!kept) throw error;
    return () => putStandard(kept);
  }
}

async function askPlatform(useCache: boolean): Promise<() => void> {
  const kept = getCustomFunctionData<PlatformModuleGroup>();
  new OfflineUrlConfig().setGridModulesConfig(kept !== undefined);
  const body = { ...(await personFields()), currentAppVersion: AppConfig.appVersion };
  try {
    const answer = await post(UrlCatalog.getModulesFromMobileSaasNew(), body, TAG);
    const groups = readPlatformGroups(answer);
    return () => {
      putPlatform(groups);
      setCustomFunctionData(groups);
    };
  } catch (error) {
    if (!kept || !useCache) throw error;
    return () => putPlatform(kept);
  }
}

async function renew(person: LoginResponse, useCache: boolean): Promise<void> {
  if (person !== toldOf && HomeModulesService.getModulesData()) announce(person);
  try {
    const put = await (isUseMobilePlatform() ? askPlatform(useCache) : askStandard());
    if (person !== session.loginResponseData) return;
    put();
    announce(person);
  } catch (error) {
    // Whoever has signed in since has a request of his own.
    if (person !== session.loginResponseData) return;
    if (!isUseMobilePlatform()) showError(error);
    throw error;
  }
}

let running: { person: LoginResponse; since: number; answer: Promise<void> } | undefined;

/** The features that the tenant grants to the person: asked for, kept, and told to the pages that show them. */
export const HomeModulesService = {
  /**
   * Resolves when a list is in place: the back end's, or else the one kept. Rejects when there is neither; without
   * `useCache` a tenant on the mobile platform must have answered. Pages that ask at the same time share one request.
   */
  getModulesRequest(useCache = true): Promise<void> {
    const person = session.loginResponseData;
    if (!person) return Promise.resolve();
    if (running?.person === person) return running.answer;
    const since = performance.now();
    const answer = renew(person, useCache).finally(() => {
      if (running?.person === person) running = undefined;
    });
    running = { person, since, answer };
    return answer;
  },

  /** Whether something that was asked at that moment, of `performance.now()`, is newer than the question under way. */
  isSinceRequest: (moment: number): boolean => running !== undefined && moment >= running.since,

  /** The last list, from the phone while the back end hasn't answered; undefined when there never was one. */
  getModulesData(): Groups | undefined {
    if (session.loginResponseData && !current()) putKept();
    return current();
  },

  /** Returns what removes the listener. */
  addModulesDataListener(listener: ModulesListener): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

/** Without a list of features people can still punch. Nobody is led away from the notice that his login has ended. */
export function punchInstead(error: unknown): void {
  if (error instanceof RequestError && error.text === undefined) return;
  NavigationService.goToRouterName('ClockNew', { isSubmitOffline: true });
}
