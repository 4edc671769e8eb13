import { useSyncExternalStore } from 'react';
import { findModuleList, listOf, toCount } from '@/core/common';
import { getLastMonthBegin, getThisMonthEnd } from '@/core/dates';
import { emit, on } from '@/core/events';
import { Latest } from '@/core/latest';
import { isUseMobilePlatform } from '@/core/modules';
import { NavigationState } from '@/core/navigation';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type ModuleGroup, session, whenUserLeaves } from '@/core/session';
import { checkPermissionOfCode } from '@/core/session/permissions';
import { getPhoneNumber } from '@/core/session/records';
import { CompanyHelper, getHomeCompanyCode } from '@/core/tenant';
import { showError } from '@/ui/overlays/showError';
import { getFlexiModulesAsync } from '@/wallet';
import { encryptForPerson, HomeModulesService } from './modules';

/** The counts of the back end, the feature that each belongs to, and the group in which it adds to the total. */
const kinds = [
  { field: 'needToSignQty', code: 'S010070', groupId: 'form' },
  { field: 'myformChgQty', code: 'S010060', groupId: 'form' },
  { field: 'myExceptionQty', code: 'S010080', groupId: 'form' },
  { field: 'needToSignQtyHr', code: 'TQV072', groupId: 'tqv' },
  { field: 'scheduleApproval', code: 'S010140', groupId: 'manager' },
  { field: 'coreHrQty', code: 'S010490', groupId: 'salary' },
  { field: 'flexiTaskManager', code: 'S010524', groupId: 'flexi' },
  { field: 'atdReportNeedToSignQty', code: 'S010320', groupId: 'salary' },
] as const;

type StandardCounts = Partial<Record<(typeof kinds)[number]['field'], unknown>>;
type PlatformCounts = readonly ({ moduleCode: string; count: unknown } | null)[];

const sum = (counts: number[]) => counts.reduce((total, count) => total + count, 0);

/** All that waits for the person in features that he holds. */
export function getRealBadge(modules: readonly ModuleGroup[], counts: StandardCounts): number {
  const held = kinds.filter(({ code, groupId }) =>
    findModuleList(modules, groupId).some(({ Id }) => Id === code),
  );
  return sum(held.map(({ field }) => toCount(counts[field])));
}

function getRealMobilePlatformBadgeNew(counts: PlatformCounts): number {
  return sum(counts.map((one) => (one && checkPermissionOfCode(one.moduleCode) ? toCount(one.count) : 0)));
}

// --- Asking for them ---

const modules = () => (HomeModulesService.getModulesData() ?? []) as readonly ModuleGroup[];

async function askStandard(tag: string): Promise<StandardCounts> {
  const { verSeven, verEight, verNine } = session.companyResponseData ?? {};
  const body = {
    SessionId: session.loginResponseData?.SessionId,
    IsUsedAccrual: verSeven?.isUsedAccrual,
    IsUseNewCalculate: verSeven?.isUseNewCalculate,
    FormUseWorkflowInfos: verEight?.workflowForm,
    StartDate: getLastMonthBegin(),
    EndDate: getThisMonthEnd(),
    whetherUseNewPermissions: verNine?.whetherUseNewPermissions,
    scheduleApprovelFlag: findModuleList(modules(), 'manager').some(({ Id }) => Id === 'S010140'),
    isTwoAttendance: true,
    phoneNum: await encryptForPerson(getPhoneNumber()),
    electronicSignatureUnsignedList: new CompanyHelper().isEnableUnSign(),
    flexiModule: null,
  };
  return (await post<StandardCounts | '' | null>(UrlCatalog.getSystemNotificationQty(), body, tag)) || {};
}

async function askPlatform(tag: string): Promise<PlatformCounts> {
  const { PersonID, userInfo } = session.loginResponseData ?? {};
  const tenant = new CompanyHelper();
  const body = {
    companyCode: tenant.getCompanyCode(),
    personId: PersonID,
    phoneNum: await encryptForPerson(getPhoneNumber()),
    employeeId: userInfo?.EmpID,
    loginName: userInfo?.LoginName,
    electronicSignatureUnsignedList: tenant.isEnableUnSign(),
  };
  return listOf(
    await post<PlatformCounts | ''>(UrlCatalog.getSystemNotificationQtyMobilePlatform(), body, tag),
  );
}

// --- The last answer ---

/** Of one of the two sources. */
interface Counts {
  standard?: StandardCounts;
  platform?: PlatformCounts;
}

const watchers = new Set<() => void>();

const owner = () => JSON.stringify([getHomeCompanyCode(), session.loginResponseData?.UserID]);

/** They hold in every language, and only for this person. */
let known: { owner?: string; counts?: Counts } = {};

/** By whether the tenant is on the mobile platform. */
const latest = new Latest<boolean, Counts>(
  {
    load: async (isPlatform, { tag }) =>
      isPlatform ? { platform: await askPlatform(tag) } : { standard: await askStandard(tag) },
    keepAs: 'badges',
    onData: (counts) => {
      known = { owner: owner(), counts };
    },
    onError: (error) => {
      // On the home page the message would lie over the punch button, and on a screen above over what that one tells.
      const isShown = session.selectedTab === 'functionTab' && NavigationState.getRoutes().length <= 1;
      if (!isUseMobilePlatform() && isShown) showError(error);
    },
  },
  tell,
);

const getCounts = () => (known.owner === owner() ? known.counts : undefined);

function total(): number {
  const { standard = {}, platform } = getCounts() ?? {};
  return platform ? getRealMobilePlatformBadgeNew(platform) : getRealBadge(modules(), standard);
}

function tell(): void {
  for (const watcher of [...watchers]) watcher();
  if (getCounts()) emit('BADGE_TAB_NINE', total());
}

whenUserLeaves(() => {
  latest.stop();
  tell();
});

type Badges = ReadonlyMap<string, number>;

function badgesOf({ standard = {}, platform }: Counts): Badges {
  if (!platform) return new Map(kinds.map(({ field, code }) => [code, toCount(standard[field])]));
  // Of two counts for one feature the first one shows.
  const counts = listOf(platform).reverse();
  return new Map(counts.map(({ moduleCode, count }) => [moduleCode, toCount(count)]));
}

let drawn: { of?: Counts; badges: Badges } = { badges: new Map() };

/** The same map as long as nothing changes. */
function badges(): Badges {
  const counts = getCounts();
  if (counts !== drawn.of) drawn = { of: counts, badges: badgesOf(counts ?? {}) };
  return drawn.badges;
}

/** What waits in a feature, by its module code. */
export const getBadge = (code: string): number => badges().get(code) ?? 0;

/** When, and for which features. */
let asked: { at: number; modules: unknown } | undefined;

/** Fetches the counts. Until they are here, and when they can't be had, the last ones stay. */
export async function refreshBadges(): Promise<void> {
  const person = session.loginResponseData;
  const isPlatform = isUseMobilePlatform();
  if (!person || (!isPlatform && person.PlatForm)) return;
  asked = { at: performance.now(), modules: HomeModulesService.getModulesData() };
  void getFlexiModulesAsync();
  await latest.ask(isPlatform);
}

// --- Showing it ---

function listen(): () => void {
  const onModules = () => {
    // A right that was withdrawn takes its number along at once.
    tell();
    const { isLoading, error } = latest.about(isUseMobilePlatform()) ?? {};
    // A phone that wakes asks for the counts beside the features, which are seldom others than before.
    const isAsked =
      asked !== undefined &&
      HomeModulesService.isSinceRequest(asked.at) &&
      asked.modules === HomeModulesService.getModulesData();
    if (!isLoading && !(isAsked && error === undefined)) void refreshBadges();
  };
  const onEvent = (isNeeded: boolean) => {
    if (!isNeeded) return;
    void refreshBadges();
    emit('REFRESH_NOTICE');
  };
  const stop = [
    HomeModulesService.addModulesDataListener({ modulesGained: onModules, modulesGainedNew: onModules }),
    on('REFRESH_CORNER_EVENT', onEvent),
    on('SYNC_BADGE_EVENT', onEvent),
  ];
  if (!getCounts() && HomeModulesService.getModulesData()) void refreshBadges();
  return () => {
    for (const one of stop) one();
  };
}

let stopListening = () => {};

/** The counts are kept up to date for as long as anybody watches them. */
export function watchBadges(watcher: () => void): () => void {
  if (watchers.size === 0) stopListening = listen();
  watchers.add(watcher);
  return () => {
    if (watchers.delete(watcher) && watchers.size === 0) stopListening();
  };
}

export const useBadges = (): Badges => useSyncExternalStore(watchBadges, badges);

/** For the work tab: all that waits. */
export const useBadgeTotal = (): number => useSyncExternalStore(watchBadges, total);
