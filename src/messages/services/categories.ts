/*
 * Decides for each source on the message tab which look and title it has and which screen opens
 * it. The source's agentId picks a category from a map, with one shared category for ids that
 * aren't in it. The category's `way` then yields a route, which openSource hands to the navigator.
 * Many routes carry refreshUnread, so that the screen can bring the unread number up to date.
 */
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { getHybridH5 } from '@/web';
import { type Look, looks } from './looks';
import type { AgentEntry } from './messages';
import { type MessageRoute, pageWay } from './routing';
import { refreshUnread } from './unread';
import '../texts';

interface Category {
  look: Look;
  /** For a source without a title of its own. */
  title?: string;
  /** Where its messages are read. */
  way(entry: AgentEntry): MessageRoute | undefined;
}

/**
 * Callers put a native route after `??` for the case that there is no web page. `more` is spread
 * last, so it wins over the defaults.
 */
const tenantPage = (component: string, more?: object) =>
  pageWay(getHybridH5({ component }), { listCallBack: refreshUnread, isFromNotice: true, ...more });

const telling = (route: MessageRoute['route']): MessageRoute => ({
  route,
  params: { onLoadNotificationMessage: refreshUnread },
});

const categories = new Map<string, Category>(
  Object.entries({
    todo: { look: looks.todo, title: 'mobile.module.notification.todo', way: () => ({ route: 'ToDoList' }) },
    notice: {
      look: looks.work,
      title: 'mobile.module.notification.notinotification',
      way: () => ({ route: 'WorkList' }),
    },
    announcement: {
      look: looks.announcement,
      title: 'mobile.module.notification.bulletin',
      way: () => tenantPage('NoticeList') ?? { route: 'NoticeList' },
    },
    tempAuthor: {
      look: looks.authorization,
      title: 'mobile.module.temporaryauth.entry.title',
      way: () => telling('AuthorizationType'),
    },
    scheduleConfirm: {
      look: looks.shifts,
      title: 'mobile.module.notification.shift.shiftconfirmation',
      way: ({ agentId }) =>
        tenantPage('ScheduleList', { notiData: { AgentID: agentId } }) ?? telling('ScheduleList'),
    },
    personalAnnualReport: {
      look: looks.report,
      way: () => ({ route: 'AnnualReport', params: { type: 'list' } }),
    },
    trvmInfo: {
      look: looks.coins,
      // Has no native route to fall back on, so without a web page openSource does nothing.
      way: ({ agentId }) =>
        tenantPage('MultipleDetail', { notiData: { AgentID: agentId }, isRefreshBack: true }),
    },
  } satisfies Record<string, Category>),
);

const other: Category = {
  look: looks.other,
  way: ({ agentId, title }) => ({ route: 'NoticeNewList', params: { agentID: agentId, title } }),
};

/**
 * In a Map an id such as "constructor" finds no inherited member and gets the shared category.
 */
export const categoryOf = (agentId: string): Category => categories.get(agentId) ?? other;

/** What the tab calls a source. */
export function titleOf({ agentId, title }: AgentEntry): string {
  const { title: own } = categoryOf(agentId);
  // The back end's title comes first; a category without one, such as personalAnnualReport, leaves
  // an empty text.
  return title || (own ? t(own) : '');
}

export function openSource(entry: AgentEntry): void {
  const way = categoryOf(entry.agentId).way(entry);
  if (way) NavigationService.goToUncheckedName(way.route, way.params);
}
