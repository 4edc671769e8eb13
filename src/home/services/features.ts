import { useSyncExternalStore } from 'react';
import { getLocale, readsChinese, t } from '@/core/i18n';
import { getLanguageName, getModuleName, isUseMobilePlatform, moduleRouteTable } from '@/core/modules';
import type { Module, ModuleGroup, PlatformModule, PlatformModuleGroup } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { getLocalCommon } from './localFunctions';
import { HomeModulesService } from './modules';
import '../texts';

/** A feature as the grids show it. */
export interface Feature {
  /** Its module code. */
  Id: string;
  Name: string;
  /** The address of a picture; without one the app's own icon for the code is shown. */
  icon?: string;
  /** The route of its screen. */
  component?: string;
  /** Features that open from a page of their own. */
  childForm?: Feature[];
  /** Names in all languages and the page of a feature that the tenant has added by itself. */
  moduleName?: string;
  homeUrl?: string;
  /** How it opens where the tenant is on the mobile platform. */
  module?: PlatformModule;
}

export interface FeatureGroup {
  key: string;
  /** May be empty. */
  title: string;
  features: Feature[];
}

const tenant = new CompanyHelper();

/** Features of the grid that only exist as web pages, and the health report. */
const morePages: Readonly<Record<string, string | undefined>> = {
  HEALTH: 'HealthPunchView',
  S010516: 'Recommend',
  S010517: 'MyTask',
  S010518: 'MerchantsSettled',
  S010519: 'HolidayExtension',
  S010520: 'PointsMall',
  S010522: 'CarryOver',
  S010523: 'PublicTask',
  S010524: 'TaskManage',
  S010531: 'AvailableTime',
  S010568: 'FaceCollectionH5',
};

export const routeOf = (code: string): string | undefined =>
  code === 'S010010' ? tenant.getClockRouteName() : (moduleRouteTable[code] ?? morePages[code]);

/** A tenant may not have named a feature in every language. */
export const labelOf = (labels: string | undefined) =>
  getLanguageName(labels) ||
  (readsChinese() && getLanguageName(labels, 'ZH-CN')) ||
  getLanguageName(labels, 'EN-US');

function standardFeature(module: Module): Feature {
  const { Id, Name, moduleName, iconUrl, homeUrl } = module;
  const component = routeOf(Id);
  if (component) return { Id, Name: getModuleName(Id) || Name, component };
  return { Id, Name: labelOf(moduleName) || getModuleName(Id) || Name, icon: iconUrl, moduleName, homeUrl };
}

const MY_FORMS = 'TQV071';
const APPROVALS = 'TQV072';

/** One customer's forms open from a page of their own; his lists of forms have the names of the usual ones. */
function customerFeatures(modules: readonly Module[]): Feature[] {
  const childForm = modules.filter(({ Id }) => Id !== MY_FORMS && Id !== APPROVALS).map(standardFeature);
  const list = (Id: string, namesake: string): Feature[] =>
    modules.some((module) => module.Id === Id)
      ? [{ Id, Name: getModuleName(namesake), component: routeOf(Id) }]
      : [];
  const forms: Feature = {
    Id: 'vornelForm',
    Name: t('mobile.module.home.functions.vornelForm'),
    component: 'VornelList',
    childForm,
  };
  return [
    ...(childForm.length > 0 ? [forms] : []),
    ...list(MY_FORMS, 'S010060'),
    ...list(APPROVALS, 'S010070'),
  ];
}

function standardFeatures({ groupId, ModuleList }: ModuleGroup): Feature[] {
  if (groupId === 'tqv') return customerFeatures(ModuleList);
  // These only tell that the person may switch.
  if (groupId === 'tenantswitch') return ModuleList.filter(({ Id }) => routeOf(Id)).map(standardFeature);
  return ModuleList.map(standardFeature);
}

function standardTitle(groupId: string): string {
  const key = `mobile.module.home.work.${groupId}`.toLowerCase();
  const title = t(key);
  return title === key ? '' : title;
}

function standardGroups(groups: readonly ModuleGroup[]): FeatureGroup[] {
  const shown = groups.map((group) => ({
    key: group.groupId,
    title: standardTitle(group.groupId),
    features: standardFeatures(group),
  }));
  const attendance = shown.find(({ key }) => key === 'attendance');
  const timeCard = { Id: 'SSSSSSS', Name: '' };
  if (tenant.isCompanyLorvane() && !attendance?.features.some(({ Id }) => Id === timeCard.Id)) {
    attendance?.features.push(standardFeature(timeCard));
  }
  return shown;
}

const platformFeature = (module: PlatformModule): Feature => ({
  Id: module.code,
  Name: labelOf(module.name) || getModuleName(module.code),
  icon: module.pictureUrl,
  module,
});

const platformGroups = (groups: readonly PlatformModuleGroup[]): FeatureGroup[] =>
  groups.map(({ groupCode, groupName, groupList }, at) => ({
    key: groupCode ?? String(at),
    title: labelOf(groupName),
    features: groupList.map(platformFeature),
  }));

let shown: { of: unknown; locale: string; groups: FeatureGroup[] } | undefined;

/** What the person may open, group by group; undefined while that isn't known. The same list as long as nothing changes. */
export function getFeatures(): FeatureGroup[] | undefined {
  const modules = HomeModulesService.getModulesData();
  if (!modules) return undefined;
  const locale = getLocale();
  if (shown?.of !== modules || shown.locale !== locale) {
    const groups = isUseMobilePlatform()
      ? platformGroups(modules as readonly PlatformModuleGroup[])
      : standardGroups(modules as readonly ModuleGroup[]);
    shown = { of: modules, locale, groups: groups.filter(({ features }) => features.length > 0) };
  }
  return shown.groups;
}

export const findFeature = (code: string): Feature | undefined =>
  getFeatures()
    ?.flatMap(({ features }) => features)
    .find(({ Id }) => Id === code);

/** The features that the person wants at hand, as far as he still holds them. */
export const commonFeatures = (): Feature[] =>
  (getLocalCommon().at(-1)?.ModuleList ?? []).flatMap(({ Id }) => findFeature(Id) ?? []);

const subscribe = (changed: () => void) =>
  HomeModulesService.addModulesDataListener({ modulesGained: changed, modulesGainedNew: changed });

export const useFeatures = (): FeatureGroup[] | undefined => useSyncExternalStore(subscribe, getFeatures);
