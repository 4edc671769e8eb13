/*
 * Sends the requests for pages of forms and hands the replies back unread. The search, the newer
 * list and, where `isDD()` holds, the older list share one cloud request and differ in the flags
 * they add. Elsewhere the older list makes a GET with a smaller record.
 */
import { isDD } from '@/core/common';
import { FormConsts } from '@/core/forms/FormConsts';
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { accrualFlags } from '@/core/session/requestFields';
import { CompanyHelper } from '@/core/tenant';
import type { FormSearchParams } from '../params';
import type { Cursor } from './formPages';

function askCloud(query: FormSearchParams, cursor: Cursor, more: object, tag: string): Promise<unknown> {
  const { verEight, verNine } = session.companyResponseData ?? {};
  // Later spreads win: the cursor's fields over the query's, and `more` over all before it. While
  // session data is unset, the fields read from it are undefined.
  const body = {
    sessionId: session.loginResponseData?.SessionId,
    ...query,
    ...cursor,
    ...accrualFlags(),
    whetherUseNewPermissions: verNine?.whetherUseNewPermissions,
    formUseWorkflowInfos: verEight?.workflowForm,
    isNewCancelForm: true,
    ...more,
  };
  return post(UrlCatalog.getMyFormsNewVersion(), body, tag);
}

/**
 * Gives undefined instead of false, since JSON leaves such a key out.
 */
const classNames = () => ({ IsOpenGetClassName: FormConsts.HasNewWorkflow || undefined });

export function getMyFormsByServer(query: FormSearchParams, cursor: Cursor, tag: string): Promise<unknown> {
  // Flag '0' gives true; '1' and a missing flag both give undefined.
  const isOpenAdjustShiftForm = query.formFlag === '0' || undefined;
  return askCloud(query, cursor, { isOpenChangeShiftForm: true, isOpenAdjustShiftForm }, tag);
}

/** The older list asks the cloud only where approvals go by task levels. */
export function getOlderMyForms(query: FormSearchParams, cursor: Cursor, tag: string): Promise<unknown> {
  if (isDD()) return askCloud(query, cursor, { isOpenChangeShiftForm: true, ...classNames() }, tag);
  const { page, size, latestDateTime } = cursor;
  // Of the cursor, only these three fields are sent; its counts stay behind.
  const record = { ...query, page, size, latestDateTime, ...accrualFlags() };
  return get(UrlCatalog.getMyForms(new CompanyHelper().getPrefix(), record), tag);
}

export const searchFormByFormNum = (query: FormSearchParams, search: string, cursor: Cursor, tag: string) =>
  askCloud(query, cursor, { search, isOpenAdjustShiftForm: true, ...classNames() }, tag);
