/*
 * Decides where a tap on a work message, a to-do or a pushed record leads, and returns that as
 * plain data without navigating. The three exported functions work alike: they settle submissions
 * and unsupported forms first, then try a web page through `messagePage`, and turn to the app's
 * own screens only when there is no page. The screens come from `formWay` for forms and from
 * `featureWay` for what lists and notices share. The functions differ in what they do when nothing
 * fits, so a change to one needn't suit the others. Some routes carry `refreshUnread` as a
 * callback for the screen they open.
 */
import { FormConsts } from '@/core/forms/FormConsts';
import { fieldsOf } from '@/core/read';
import type { RouteName } from '@/core/routes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { getUnSupportForm } from '@/forms/common/kinds';
import { getHybridH5, type H5PageLink, USER_THERE } from '@/web';
import { refreshUnread } from './unread';
import { MessageConsts as kinds, readWorkMessage, type WorkMessage } from './workMessage';

export interface MessageRoute {
  route: RouteName;
  params?: object;
  /** Closes whatever lies over the tabs first. */
  fromTabs?: true;
}

/** A pushed message may lead to the messages tab. */
export type MessageWay = MessageRoute | 'messages';

const tenant = new CompanyHelper();
const { MYFORM, MYAPPROVE } = FormConsts.RequestSource;

/**
 * A link counts only with both a title and an address; with a title and an empty `webUrl` the
 * result is undefined, and the callers go on to their next choice. `more` is spread last and wins
 * over a field of the same name in the link.
 */
export const pageWay = (link: H5PageLink | null, more?: object): MessageRoute | undefined =>
  link?.title && link.webUrl ? { route: 'BridgeWebView', params: { ...link, ...more } } : undefined;

/**
 * A message without a company code counts as the current company's own; one with a code is foreign
 * only if `isOneOf` denies it.
 */
const isForeign = ({ companyCode }: WorkMessage) => companyCode !== '' && !tenant.isOneOf(companyCode);
/**
 * For a message that isn't foreign this is the current company's code, even when the message
 * carries a code of its own.
 */
const companyOf = (message: WorkMessage) =>
  isForeign(message) ? message.companyCode : tenant.getCompanyCode();

/** The page belongs to the company that has sent the message. */
function messagePage(data: WorkMessage, url: string | undefined, more?: object) {
  // The same code goes into the link and into `switchTenant`, so the page and the company it is
  // opened for can't disagree.
  const companyCode = companyOf(data);
  const link = getHybridH5({ component: 'PushNotification', from: 'pushOrMsg', url, data, companyCode });
  return pageWay(link, { isMessageLink: true, switchTenant: companyCode, ...more });
}

/**
 * Kinds without an entry yield undefined, on which `ownPageAddress` builds nothing and its callers
 * fall back to `h5Url`.
 */
const schedulePages: Readonly<Record<number, string | undefined>> = {
  [kinds.workSchedule]: '#/scheduling-notice',
  [kinds.workScheduleLead]: '#/scheduling-view-manage',
};

/**
 * Consulted for pushed messages only. A row of the list reaches its signing screen through
 * `featureWay` unless its own `h5Url` gives a page.
 */
const signingKinds: readonly number[] = [
  kinds.workContract,
  kinds.workAgreement,
  kinds.workAttendSheet,
  kinds.workUndersign,
];

function ownPageAddress(message: WorkMessage, hash: string | undefined) {
  const userId = isForeign(message) ? USER_THERE : (session.loginResponseData?.UserID ?? '');
  // Without a hash the result is undefined rather than half an address, which lets callers chain
  // `??`. Company C1, user 7 and '#/scheduling-notice' give
  // 'companyCode=C1&token=7#/scheduling-notice'.
  return hash && `companyCode=${companyOf(message)}&token=${userId}${hash}`;
}

const isSubmission = ({ formType }: WorkMessage) => formType === 'ProcessAttendanceSubmitForm';
const isUnsupported = ({ formType }: WorkMessage) => formType !== '' && getUnSupportForm(formType);
const isOther = ({ formType }: WorkMessage) => formType === FormConsts.FORMTYPE_OTHER;

const unsupported: MessageRoute = { route: 'EmptyPage' };

/** Undefined for a message that doesn't name its form, or a form of another company: ids only count within one. */
function formWay(
  message: WorkMessage,
  entranceOfFormDetail: number,
  more?: object,
): MessageRoute | undefined {
  const { formType, processId: ProcessId, workItemId: WorkItemId } = message;
  // One of the two ids is enough here; `decidedFormWay` is stricter.
  if (!formType || !(ProcessId || WorkItemId)) return undefined;
  if (isForeign(message)) return undefined;
  // `more` comes last so that a caller can override the defaults: a waiting form passes
  // `bottomMenuVisible: true` and replaces the false above it.
  return {
    route: tenant.getFormDetailRouteName(formType),
    params: {
      data: { fromPush: true, formType, formDetail: { ProcessId, WorkItemId } },
      bottomMenuVisible: false,
      iscacelVisible: false,
      fromVerify: false,
      entranceOfFormDetail,
      ...more,
    },
  };
}

/**
 * Needs both ids. With processId '12' and an empty workItemId this gives undefined, where
 * `formWay` alone would still open the form.
 */
const decidedFormWay = (message: WorkMessage) =>
  message.processId && message.workItemId ? formWay(message, MYFORM) : undefined;

/** The screens that a list and a pushed notice open alike. People sign and confirm there, for this company alone. */
function featureWay(message: WorkMessage, type: 'list' | 'notice'): MessageRoute | undefined {
  if (isForeign(message)) return undefined;
  switch (message.messageType) {
    case kinds.workContract:
    case kinds.workAgreement:
    case kinds.workAttendSheet:
      return { route: 'BestSignOnLineNew' };
    case kinds.workUndersign:
      return { route: 'BestSignOnLineNew', params: { type, onLoadNotificationMessage: refreshUnread } };
    case kinds.workAnnual:
      return { route: 'AnnualReport', params: { type } };
    case kinds.healthReport:
      return { route: 'HealthPunchView' };
    case kinds.attendanceConfirm:
      return { route: 'CheckinSummary' };
    default:
      return undefined;
  }
}

/** Where a row of the work messages leads. `RichNoticeDetail` still needs its content. */
export function routeWorkMessage(message: WorkMessage): MessageRoute | undefined {
  // Renamed because `formWay` spreads it into the params under this name.
  const { messageType, isWaiting: bottomMenuVisible } = message;
  if (isSubmission(message)) return undefined;
  if (isUnsupported(message)) return unsupported;
  // Must stay ahead of the page: a withdrawn form leads nowhere, even if it carries an address.
  if (messageType === kinds.workFormCancel) return undefined;
  // An address built here wins over the message's own. `??` lets an empty `h5Url` through, and the
  // default case below depends on telling '' from undefined.
  const url = ownPageAddress(message, schedulePages[messageType]) ?? message.h5Url;
  const page = messagePage(message, url);
  if (page) return page;

  const params = { onLoadNotificationMessage: refreshUnread };
  switch (messageType) {
    case kinds.workNotice:
      return { route: 'NoticeList' };
    case kinds.workFormUnSigned:
      return formWay(message, MYAPPROVE, { bottomMenuVisible, listCallBack: refreshUnread });
    case kinds.workFormApprove:
    case kinds.workFormReject:
      // Of the other forms only store support has a detail for its applicant.
      return !isOther(message) || message.workItemId.includes('|6') ? decidedFormWay(message) : undefined;
    case kinds.workFormRefuse:
      // One id suffices for a refused form, unlike the approved and rejected ones above.
      return isOther(message) ? undefined : formWay(message, MYFORM);
    case kinds.CCNotification:
      return formWay(message, MYFORM, { bottomMenuVisible });
    case kinds.workSchedule:
      return { route: 'ScheduleList', params };
    case kinds.workAuthrotize:
      return { route: 'AuthorizationType', params };
    case kinds.workCoin:
      return { route: 'CoinList' };
    case kinds.richNotification:
      return message.messageId ? { route: 'RichNoticeDetail' } : undefined;
    case kinds.workCustomNoti:
    case kinds.shiftApprove:
      return undefined;
    default:
      // An empty address means that the message can't be handled here, so it opens `EmptyPage`,
      // but only after `featureWay` has had its chance. With no address at all the row leads
      // nowhere.
      return featureWay(message, 'list') ?? (url === '' ? unsupported : undefined);
  }
}

/** `listCallBack` is called when the to-do may have been done. */
export function routeTodo(message: WorkMessage, listCallBack: () => void): MessageRoute | undefined {
  if (isSubmission(message)) return undefined;
  if (isUnsupported(message)) return unsupported;
  const page = messagePage(message, message.h5Url, { listCallBack, isRefreshBack: true });
  // Returns even without a page, so that a shift approval with an empty address gives undefined
  // and doesn't reach the `EmptyPage` fallback below.
  if (page || message.messageType === kinds.shiftApprove) return page;
  const form =
    message.messageType === kinds.workFormUnSigned
      ? formWay(message, MYAPPROVE, { bottomMenuVisible: message.isWaiting, listCallBack })
      : undefined;
  return form ?? (message.h5Url === '' ? unsupported : undefined);
}

function pushedPageAddress(message: WorkMessage): string | undefined {
  const { messageType, h5Url } = message;
  // Whatever `h5Url` the news carries is ignored. If this gives no page, `routePushedMessage` asks
  // for the `MultipleDetail` link instead.
  if (messageType === kinds.appPocketNews) return '';
  const hash = signingKinds.includes(messageType) ? '#/electronic-signature' : schedulePages[messageType];
  return ownPageAddress(message, hash) ?? h5Url;
}

/** Where a pushed message leads that the person has tapped. */
export function routePushedMessage(record: unknown): MessageWay | undefined {
  // The record is of unknown shape, so it goes through the same reader as the rows of the lists,
  // and the helpers above work on it unchanged.
  const message = readWorkMessage(fieldsOf(record));
  // An unsupported form yields undefined here, whereas the lists send it to `EmptyPage`.
  if (isSubmission(message) || isUnsupported(message)) return undefined;
  const page = messagePage(message, pushedPageAddress(message));
  if (page) return page;

  // A form that can't be opened still takes the person to the messages tab. The flag is set on a
  // copy, and only on ways that pass through here.
  const overTabs = (way: MessageRoute | undefined): MessageWay =>
    way ? { ...way, fromTabs: true } : 'messages';
  switch (message.messageType) {
    case kinds.workFormUnSigned:
      // The menu shows regardless of `isWaiting`, which the lists do respect.
      return overTabs(formWay(message, MYAPPROVE, { bottomMenuVisible: true, listCallBack: refreshUnread }));
    case kinds.workFormApprove:
    case kinds.workFormReject:
    case kinds.CCNotification:
      // A copied form needs both ids here, while its row in the list opens with one.
      return overTabs(isOther(message) ? undefined : decidedFormWay(message));
    case kinds.workFormRefuse:
      return overTabs(isOther(message) ? undefined : formWay(message, MYFORM));
    case kinds.workNotice:
    case kinds.workCustomNoti:
    case kinds.workFormCancel:
    case kinds.workSchedule:
    case kinds.workAuthrotize:
    case kinds.workCoin:
    case kinds.richNotification:
      return 'messages';
    case kinds.appPocketNews:
      return pageWay(getHybridH5({ component: 'MultipleDetail' }));
    default:
      // `featureWay` would give undefined for another company's message, so that case goes to the
      // messages tab. For the own company an unknown type stays undefined.
      return isForeign(message) ? 'messages' : featureWay(message, 'notice');
  }
}
