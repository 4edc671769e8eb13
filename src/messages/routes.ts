import type { Routes } from '@/core/routes';
import type { CoinNotice } from './services/coins';
import type { NoticeRecord, RichNotice } from './services/notices';

declare module '@/core/routes' {
  interface RouteParams {
    WorkList: undefined;
    ToDoList: undefined;
    NoticeList: undefined;
    NoticeDetail: { detailInfo: NoticeRecord };
    RichNoticeDetail: RichNotice;
    /** The messages of a source that has no list of its own. */
    NoticeNewList: { agentID: string; title: string };
    /** Pins or mutes that source. */
    NoticeNewSetting: { agentID: string };
    /** Stands in for a form that the app can't show. */
    EmptyPage: undefined;
    NoticeSetting: undefined;
    NoticeSettingNewUI: undefined;
    /** The page is told how the person has come: from a list, a pushed notice or a link. */
    AnnualReport: { type: 'list' | 'notice' | 'scan' };
    CoinList: undefined;
    CoinDetail: { rowData: CoinNotice };
  }
}

export const routes: Routes = {
  AnnualReport: () => import('./screens/AnnualReport'),
  CoinDetail: () => import('./screens/CoinDetail'),
  CoinList: () => import('./screens/CoinList'),
  EmptyPage: () => import('./screens/EmptyPage'),
  NoticeDetail: () => import('./screens/NoticeDetail'),
  NoticeList: () => import('./screens/NoticeList'),
  NoticeNewList: () => import('./screens/NoticeNewList'),
  NoticeNewSetting: () => import('./screens/NoticeNewSetting'),
  NoticeSetting: () => import('./screens/NoticeSetting'),
  NoticeSettingNewUI: () => import('./screens/NoticeSetting'),
  RichNoticeDetail: () => import('./screens/RichNoticeDetail'),
  ToDoList: () => import('./screens/ToDoList'),
  WorkList: () => import('./screens/WorkList'),
};
