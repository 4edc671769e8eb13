/*
 * Asks the back end for pages of forms that wait for the user's decision or that the user has
 * decided. Three of the exported functions each add their own flags to a common body and pass it
 * to `askPage`, which picks the address by `isWaitApprove`. `getHistoryPage` builds its own
 * request, because it has to serve an older GET address as well. Replies are handed back unread,
 * as `unknown`.
 */
import { AppConfig } from '@/core/config';
import { FormConsts } from '@/core/forms/FormConsts';
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { accrualFlags, sessionId } from '@/core/session/requestFields';
import { CompanyHelper } from '@/core/tenant';
import type { Cursor } from '@/forms/common';
import type { FormSearchParams } from '@/forms/common/params';

export interface ListQuery extends FormSearchParams {
  isWaitApprove: boolean;
  search: string;
}

export interface HistoryQuery {
  formType: string;
  formStatus: string;
  /** "0" is this month, "-1" the last. */
  monthIndex: number | string;
}

const tenant = new CompanyHelper();

/**
 * The same two flags as `accrualFlags` under capitalised keys. Callers spread one spelling or the
 * other, so the two aren't interchangeable.
 */
function capitalCalculation() {
  const { isUsedAccrual, isUseNewCalculate } = accrualFlags();
  return { IsUsedAccrual: isUsedAccrual, IsUseNewCalculate: isUseNewCalculate };
}

/**
 * A function rather than a constant, so that each request reads the session as it is then.
 */
const workflows = () => ({
  FormUseWorkflowInfos: session.companyResponseData?.verEight?.workflowForm,
  whetherUseNewPermissions: session.companyResponseData?.verNine?.whetherUseNewPermissions,
});

/**
 * Gives `false` for other companies, and spreading `false` adds no key.
 */
const learning = () => tenant.isOneOf(AppConfig.companysCode.Learning) && { IsLearing: true };

function askPage(query: ListQuery, cursor: Cursor, more: object, tag: string): Promise<unknown> {
  const { totalCount, hrCount, count } = cursor;
  // Order counts: `more` comes after the common fields and overrides them, while the workflow
  // fields and the three counts come later still and win over `more`.
  const body = {
    SessionId: sessionId(),
    SearchCriteria: query.search,
    FormType: query.formType,
    FormStatus: query.isWaitApprove ? undefined : query.formStatus,
    MonthIndex: query.monthIndex,
    StartDate: query.startDate,
    EndDate: query.endDate,
    formFlag: query.formFlag,
    Page: cursor.page,
    Size: cursor.size,
    LatestDateTime: cursor.latestDateTime,
    IsNewCancelForm: true,
    ...more,
    ...workflows(),
    totalCount,
    hrCount,
    count,
  };
  const url = query.isWaitApprove
    ? UrlCatalog.getDirectorFormsByCloud()
    : UrlCatalog.getDirectorSignedHistoryFormsByCloud();
  return post(url, body, tag);
}

export function getApprovalPage(query: ListQuery, cursor: Cursor, tag: string): Promise<unknown> {
  // `|| undefined` turns a false condition into no value, so these two flags are either `true` or
  // unset.
  const more = {
    ...capitalCalculation(),
    IsUseNewWorkflow: false,
    IsAcceptHighVersion: query.isWaitApprove || undefined,
    isOpenChangeShiftForm: true,
    isOpenAdjustShiftForm: query.formFlag === '0' || undefined,
  };
  return askPage(query, cursor, more, tag);
}

export function getOlderApprovalPage(query: ListQuery, cursor: Cursor, tag: string): Promise<unknown> {
  const more = {
    isOpenChangeShiftForm: true,
    isOpenAdjustShiftForm: true,
    IsUseNewWorkflow: FormConsts.HasNewWorkflow,
    IsOpenGetClassName: FormConsts.HasNewWorkflow || undefined,
    ...(query.isWaitApprove
      ? { ...capitalCalculation(), IsAcceptHighVersion: !tenant.isCompanyInBrevikTarvoVornel() }
      : { ...accrualFlags(), ...learning() }),
  };
  return askPage(query, cursor, more, tag);
}

export function searchApprovals(query: ListQuery, cursor: Cursor, tag: string): Promise<unknown> {
  // `askPage` leaves the status unset for waiting forms. Naming `FormStatus` again here puts it
  // back, so a search carries the status in both cases.
  const more = {
    FormStatus: query.formStatus,
    ...accrualFlags(),
    IsUseNewWorkflow: FormConsts.HasNewWorkflow,
    ...learning(),
  };
  return askPage(query, cursor, more, tag);
}

export function getHistoryPage(query: HistoryQuery, cursor: Cursor, tag: string): Promise<unknown> {
  const { latestDateTime, page, size, totalCount, hrCount } = cursor;
  const record = { ...query, latestDateTime, page, size, ...accrualFlags() };
  // Without the new workflow everything travels in the address. The workflow fields, session id
  // and counts are added only for the POST below.
  if (!FormConsts.HasNewWorkflow) return get(UrlCatalog.getDirectorSignedHistoryForms(record), tag);
  const body = { sessionId: sessionId(), ...record, ...workflows(), totalCount, hrCount };
  return post(UrlCatalog.getDirectorSignedHistoryFormsByCloud(), body, tag);
}
