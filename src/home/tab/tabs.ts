import type { ComponentType } from 'react';
import { lazyScreen } from '@/app/LazyScreen';
import { tab } from '@/core/device';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';

export type TabKey = keyof typeof tab;

export interface TabPageProps {
  navigation: Navigation;
  /** Tells the person that another app which a feature needs isn't on this phone. */
  modalWithMessage: () => void;
}

export interface TabItem {
  key: TabKey;
  /** What other parts of the app know it by, whichever tabs there are. */
  index: number;
  title: string;
  icon: string;
  Page: ComponentType<TabPageProps>;
}

const page = (name: string, load: () => Promise<{ default: ComponentType<TabPageProps> }>) =>
  lazyScreen<TabPageProps>(name, load);

const tabs: readonly TabItem[] = [
  {
    key: tab.homeTab,
    index: 0,
    title: 'mobile.module.home.tab.home',
    icon: 'tab_home',
    Page: page('home', () => import('@/home/page').then(({ HomePage }) => ({ default: HomePage }))),
  },
  {
    key: tab.functionTab,
    index: 1,
    title: 'mobile.module.home.tab.functionality',
    icon: 'tab_function',
    Page: page('work', () => import('@/home/work').then(({ FunctionPage }) => ({ default: FunctionPage }))),
  },
  {
    key: tab.notificationTab,
    index: 2,
    title: 'mobile.module.home.tab.notice',
    icon: 'tab_notice',
    Page: page('messages', () => import('@/messages/screens/MessageTabPage')),
  },
  {
    key: tab.mineTab,
    index: 3,
    title: 'mobile.module.home.tab.my',
    icon: 'tab_mine',
    Page: page('mine', () => import('@/mine/screens/MineTabPage')),
  },
];

/** The tabs of this tenant; the first one opens. */
export function tabsOfTenant(): readonly TabItem[] {
  return session.companyResponseData?.verSeven?.showAppNewHomePage === true
    ? tabs
    : tabs.filter(({ key }) => key !== tab.homeTab);
}
