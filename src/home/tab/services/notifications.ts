import { AppConfig } from '@/core/config';
import { isUseMobilePlatform } from '@/core/modules';
import type { RouteName } from '@/core/routes';
import { checkPermissionOfModule } from '@/core/session/permissions';
import { CompanyHelper } from '@/core/tenant';
import { type MessageWay, routePushedMessage } from '@/messages';
import { HomeModulesService } from '../../services/modules';

interface Message {
  /** A reminder to punch has one of its own. */
  pushTypeCode?: string;
  /** The company that has sent it; this one unless it says otherwise. */
  companyCode?: string;
  messageType?: number | string;
  /** Older back ends say it in these. */
  type?: number | string;
  extra1?: string;
  extra2?: string;
  extra3?: string;
  extra4?: string;
}

interface Notice {
  /** One of the app's own reminders, or what the app did when the notice came. */
  state?: string;
  msg?: Message | string;
}

/** Where a notice leads: to a route, a feature or the messages. */
export type NoticeWay = MessageWay | { feature: string };

/** What the push service passes on may be a record or its JSON. */
function recordOf<T extends object>(value: unknown): T | undefined {
  try {
    const record = typeof value === 'string' ? JSON.parse(value) : value;
    return typeof record === 'object' && record !== null ? record : undefined;
  } catch {
    return undefined;
  }
}

async function reminderWay(code: string, route: RouteName): Promise<NoticeWay | undefined> {
  // A tapped reminder may have started the app.
  if (!HomeModulesService.getModulesData()) await HomeModulesService.getModulesRequest();
  if (!checkPermissionOfModule(code)) return undefined;
  return isUseMobilePlatform() ? { feature: code } : { route, params: { shouldBackHome: true } };
}

function olderMessageWay({ type, extra1, extra2, extra3, extra4 }: Message): NoticeWay | undefined {
  switch (String(type)) {
    case '1':
      return {
        route: 'FormDetailUi',
        params: {
          data: { formType: extra1, formDetail: { ProcessId: extra2, WorkItemId: extra3 } },
          bottomMenuVisible: !extra4,
          iscacelVisible: false,
          fromVerify: false,
        },
      };
    case '2':
      return { route: 'VaviZara', params: { type: 'remote', aghUrl: extra3 || null } };
    case '4':
    case '5':
    case '6':
      return 'messages';
    default:
      return undefined;
  }
}

/** What the person wants to see who has tapped a notice; undefined when it leads nowhere. */
export async function wayOfNotice(payload: unknown): Promise<NoticeWay | undefined> {
  const { state, msg } = recordOf<Notice>(payload) ?? {};
  const { mobileCheckIn, checkinSummary, myAbnormalList } = AppConfig.moduleList;
  if (state === 'clock') return reminderWay(mobileCheckIn, new CompanyHelper().getClockRouteName());
  if (state === 'summary') return reminderWay(checkinSummary, AppConfig.summaryRouterName);
  if (state === 'exception') return reminderWay(myAbnormalList, AppConfig.abnormalRouterName);

  const message = recordOf<Message>(msg);
  if (!message) return undefined;
  const isReminder = message.pushTypeCode === 'punchInNotice' || message.pushTypeCode === 'punchOutNotice';
  const isForeign = Boolean(message.companyCode) && !new CompanyHelper().isOneOf(String(message.companyCode));
  if (isReminder && !isForeign) return { route: 'ClockNew' };
  // It came while the app ran, and wasn't tapped.
  if (state === 'active' || state === 'background') return undefined;
  if (isReminder) return 'messages';
  if (message.messageType) return routePushedMessage(message);
  const way = olderMessageWay(message);
  // The ids of forms count within one company.
  return way && isForeign ? 'messages' : way;
}
