import { useSyncExternalStore } from 'react';
import { emit, on } from '@/core/events';
import { isUseMobilePlatform } from '@/core/modules';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type ModuleGroup, session, whenUserLeaves } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { findModuleList } from '@/core/util/common';
import { getLastMonthBegin, getThisMonthEnd } from '@/core/util/dates';
import { checkPermissionOfCode } from '@/core/util/permissions';
import { getPhoneNumber } from '@/core/util/sessionRecords';
import { showError } from '@/ui/showError';
import { getFlexiModulesAsync } from './flexi';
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

export type StandardCounts = Partial<Record<(typeof kinds)[number]['field'], unknown>>;
export type PlatformCounts = readonly ({ moduleCode: string; count: unknown } | null)[];

/** Some back ends send texts, or less than nothing. */
function toCount(value: unknown): number {
  const count = Math.floor(Number(value));
  return count > 0 && Number.isFinite(count) ? count : 0;
}

const sum = (counts: number[]) => counts.reduce((total, count) => total + count, 0);

/** All that waits for the person in features that he holds. */
export function getRealBadge(modules: readonly ModuleGroup[], counts: StandardCounts): number {
  const held = kinds.filter(({ code, groupId }) =>
    findModuleList(modules, groupId).some(({ Id }) => Id === code),
  );
  return sum(held.map(({ field }) => toCount(counts[field])));
}

export function getRealMobilePlatformBadgeNew(counts: PlatformCounts): number {
  return sum(counts.map((one) => (one && checkPermissionOfCode(one.moduleCode) ? toCount(one.count) : 0)));
}

// --- The last answer ---

type Badges = ReadonlyMap<string, number>;
interface Answer {
  badges: Badges;
  total(): number;
}

const none: Answer = { badges: new Map(), total: () => 0 };
let answer = none;
const watchers = new Set<() => void>();

function tell(): void {
  for (const watcher of [...watchers]) watcher();
  if (answer !== none) emit('BADGE_TAB_NINE', answer.total());
}

whenUserLeaves(() => {
  answer = none;
  tell();
});

/** What waits in a feature, by its module code. */
export const getBadge = (code: string): number => answer.badges.get(code) ?? 0;

// --- Asking for it ---

async function askStandard(): Promise<Answer> {
  const { verSeven, verEight, verNine } = session.companyResponseData ?? {};
  const modules = () => (HomeModulesService.getModulesData() ?? []) as readonly ModuleGroup[];
  const counts = await post<StandardCounts | null>(
    UrlCatalog.getSystemNotificationQty(),
    {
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
    },
    'getSystemNotificationQty',
  );
  return {
    badges: new Map(kinds.map(({ field, code }) => [code, toCount(counts?.[field])])),
    total: () => getRealBadge(modules(), counts ?? {}),
  };
}

async function askPlatform(): Promise<Answer> {
  const { PersonID, userInfo } = session.loginResponseData ?? {};
  const tenant = new CompanyHelper();
  const answered = await post<PlatformCounts | ''>(
    UrlCatalog.getSystemNotificationQtyMobilePlatform(),
    {
      companyCode: tenant.getCompanyCode(),
      personId: PersonID,
      phoneNum: await encryptForPerson(getPhoneNumber()),
      employeeId: userInfo?.EmpID,
      loginName: userInfo?.LoginName,
      electronicSignatureUnsignedList: tenant.isEnableUnSign(),
    },
    'getSystemNotificationQtyMobilePlatform',
  );
  const counts = (answered || []).filter((one) => one !== null);
  // Of two counts for one feature the first one shows.
  const badges = new Map([...counts].reverse().map(({ moduleCode, count }) => [moduleCode, toCount(count)]));
  return { badges, total: () => getRealMobilePlatformBadgeNew(counts) };
}

let asked = 0;
let isAsking = false;

/** Fetches the counts. Until they are here, and when they can't be had, the last ones stay. */
export async function refreshBadges(): Promise<void> {
  const person = session.loginResponseData;
  const isPlatform = isUseMobilePlatform();
  if (!person || (!isPlatform && person.PlatForm)) return;
  const own = ++asked;
  const isLatest = () => own === asked && person === session.loginResponseData;
  isAsking = true;
  void getFlexiModulesAsync();
  try {
    const next = await (isPlatform ? askPlatform() : askStandard());
    if (!isLatest()) return;
    answer = next;
    tell();
  } catch (error) {
    if (isLatest() && !isPlatform) showError(error);
  } finally {
    if (own === asked) isAsking = false;
  }
}

// --- Showing it ---

function listen(): () => void {
  const onModules = () => {
    // A right that was withdrawn takes its number along at once.
    tell();
    if (!isAsking) void refreshBadges();
  };
  const onEvent = (isNeeded: boolean) => {
    if (isNeeded) void refreshBadges().then(() => emit('REFRESH_NOTICE'));
  };
  const stop = [
    HomeModulesService.addModulesDataListener({ modulesGained: onModules, modulesGainedNew: onModules }),
    on('REFRESH_CORNER_EVENT', onEvent),
    on('SYNC_BADGE_EVENT', onEvent),
  ];
  if (answer === none && HomeModulesService.getModulesData()) void refreshBadges();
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

export const useBadges = (): Badges => useSyncExternalStore(watchBadges, () => answer.badges);

/** For the work tab: all that waits. */
export const useBadgeTotal = (): number => useSyncExternalStore(watchBadges, () => answer.total());
