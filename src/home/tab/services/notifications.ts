import { AppConfig } from '@/core/config';
import { FormConsts } from '@/core/forms/FormConsts';
import { FormTypeService } from '@/core/forms/formTypes';
import { isUseMobilePlatform } from '@/core/modules';
import { session } from '@/core/session';
import { checkPermissionOfModule } from '@/core/session/permissions';
import { CompanyHelper } from '@/core/tenant';
import { refreshUnread } from '@/messages';
import { getHybridH5 } from '@/web';
import { HomeModulesService } from '../../services/modules';

interface Message {
  /** A reminder to punch has one of its own. */
  pushTypeCode?: string;
  messageType?: number | string;
  formType?: string;
  processId?: string;
  workItemId?: string;
  /** The end of a page's address. */
  h5Url?: string;
  h5UrlFlag?: number | string;
  h5FullUrl?: string;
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
export type NoticeWay =
  | { route: string; params?: object /** Closes whatever lies over the tabs first. */; fromTabs?: true }
  | { feature: string }
  | 'messages';

/** What the push service passes on may be a record or its JSON. */
function recordOf<T extends object>(value: unknown): T | undefined {
  try {
    const record = typeof value === 'string' ? JSON.parse(value) : value;
    return typeof record === 'object' && record !== null ? record : undefined;
  } catch {
    return undefined;
  }
}

async function reminderWay(code: string, route: string): Promise<NoticeWay | undefined> {
  // A tapped reminder may have started the app.
  if (!HomeModulesService.getModulesData()) await HomeModulesService.getModulesRequest();
  if (!checkPermissionOfModule(code)) return undefined;
  return isUseMobilePlatform() ? { feature: code } : { route, params: { shouldBackHome: true } };
}

const page = (link: ReturnType<typeof getHybridH5>): NoticeWay | undefined =>
  link?.title && link.webUrl ? { route: 'BridgeWebView', params: link } : undefined;

const signing = '#/electronic-signature';
const pageOfType: Readonly<Record<string, string | undefined>> = {
  7: signing,
  8: signing,
  9: signing,
  10: '#/scheduling-notice',
  15: signing,
  27: '#/scheduling-view-manage',
};

function pageAddress(type: string, own: string | undefined): string | undefined {
  if (type === '28') return '';
  const part = pageOfType[type];
  if (!part) return own;
  const { UserID = '' } = session.loginResponseData ?? {};
  return `companyCode=${new CompanyHelper().getCompanyCode()}&token=${UserID}${part}`;
}

const { MYFORM, MYAPPROVE } = FormConsts.RequestSource;

function formWay(message: Message, entranceOfFormDetail: number): NoticeWay {
  const { formType, processId: ProcessId, workItemId: WorkItemId } = message;
  return {
    route: formType ? new CompanyHelper().getFormDetailRouteName(formType) : 'FormDetailUi',
    params: {
      data: { fromPush: true, formType, formDetail: { ProcessId, WorkItemId } },
      bottomMenuVisible: entranceOfFormDetail === MYAPPROVE,
      iscacelVisible: false,
      fromVerify: false,
      entranceOfFormDetail,
    },
    fromTabs: true,
  };
}

function messageWay(message: Message): NoticeWay | undefined {
  const { formType, processId, workItemId } = message;
  if (formType === 'ProcessAttendanceSubmitForm') return undefined;
  if (formType && FormTypeService.getUnSupportForm(formType)) return undefined;

  const type = String(message.messageType);
  const url = pageAddress(type, message.h5Url);
  const own = page(getHybridH5({ component: 'PushNotification', from: 'pushOrMsg', url, data: message }));
  if (own) return own;

  const isOther = formType === FormConsts.FORMTYPE_OTHER;
  const onLoadNotificationMessage = refreshUnread;
  switch (type) {
    case '1':
    case '2':
    case '6':
    case '10':
    case '11':
    case '13':
    case '19':
      return 'messages';
    case '3':
      return formWay(message, MYAPPROVE);
    case '4':
    case '5':
    case '21':
      return !formType || isOther || !processId || !workItemId ? 'messages' : formWay(message, MYFORM);
    case '12':
      return isOther ? 'messages' : formWay(message, MYFORM);
    case '7':
    case '8':
    case '9':
      return { route: 'BestSignOnLineNew' };
    case '14':
      return { route: 'AnnualReport', params: { type: 'notice', onLoadNotificationMessage } };
    case '15':
      return { route: 'BestSignOnLineNew', params: { type: 'notice', onLoadNotificationMessage } };
    case '16':
      return { route: 'HealthPunchView' };
    case '22':
      return { route: 'CheckinSummary' };
    case '28':
      return page(getHybridH5({ component: 'MultipleDetail' }));
    default:
      return undefined;
  }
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
  if (message.pushTypeCode === 'punchInNotice' || message.pushTypeCode === 'punchOutNotice')
    return { route: 'ClockNew' };
  // It came while the app ran, and wasn't tapped.
  if (state === 'active' || state === 'background') return undefined;
  return message.messageType ? messageWay(message) : olderMessageWay(message);
}
