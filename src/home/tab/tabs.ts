import type { ComponentType } from 'react';
import { tab } from '@/core/device';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { lazyScreen } from '@/ui/layout/LazyScreen';
import '../texts';
import './texts';

export type TabKey = keyof typeof tab;

export interface TabPageProps {
  navigation: Navigation;
  /** Tells the person that another app which a feature needs isn't on this phone. */
  modalWithMessage: () => void;
}

type Load = () => Promise<{ default: ComponentType<TabPageProps> }>;

const tabOf = (key: TabKey, index: number, name: string, load: Load) => ({
  key,
  /** What other parts of the app know it by, whichever tabs there are. */
  index,
  title: `mobile.module.home.tab.${name}`,
  load,
  Page: lazyScreen<TabPageProps>(key, load),
});

export type TabItem = ReturnType<typeof tabOf>;

const tabs: readonly TabItem[] = [
  tabOf(tab.homeTab, 0, 'home', () => import('@/home/page').then(({ HomePage }) => ({ default: HomePage }))),
  tabOf(tab.functionTab, 1, 'functionality', () =>
    import('@/home/work').then(({ FunctionPage }) => ({ default: FunctionPage })),
  ),
  tabOf(tab.notificationTab, 2, 'notice', () => import('@/messages/screens/MessageTabPage')),
  tabOf(tab.mineTab, 3, 'my', () => import('@/mine/screens/MineTabPage')),
];

/** The tabs of this tenant; the first one opens. */
export function tabsOfTenant(): readonly TabItem[] {
  return session.companyResponseData?.verSeven?.showAppNewHomePage === true
    ? tabs
    : tabs.filter(({ key }) => key !== tab.homeTab);
}
