/*
 * Loads a form's detail and sends the requests that change it: cancelling, submitting again and
 * deciding a to-do item. getDetailInfo picks the endpoint through askDetail and hands the reply to
 * readFormDetail; the resulting FormDetail is what the other functions take their ids from. Those
 * return an Outcome made from the back end's answer. Session, company and permissions are read at
 * the moment of each request.
 */
import { getNewWorkflowParams } from '@/core/common';
import { AppConfig } from '@/core/config';
import { FormConsts } from '@/core/forms/FormConsts';
import { handIn } from '@/core/handIn';
import { post, postAnswer } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Outcome, outcomeOf } from '@/core/outcome';
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { accrualFlags, sessionId } from '@/core/session/requestFields';
import { CompanyHelper } from '@/core/tenant';
import { isStoreSupport, processIdOf, wireTypeOf } from '../kinds/formFields';
import { loadTypeNames } from '../kinds/typeNames';
import type { FormDetailParams } from '../params';
import { entranceOf } from './actionsFor';
import { type FormDetail, readFormDetail } from './readFormDetail';

const tenant = new CompanyHelper();
const permissions = () => session.companyResponseData?.verNine?.whetherUseNewPermissions;

const pagedTypes: readonly string[] = [
  FormConsts.FORMTYPE_PROCESSLEAVEFORM,
  FormConsts.FORMTYPE_PROCESSOVERTIMEFORM,
];

/**
 * Three endpoints, tried in order. Learning companies have their own, except for revocations;
 * revocations have another, except at KelDor, where they go the general way with all the rest.
 */
function askDetail(params: FormDetailParams, tag: string): Promise<unknown> {
  const { data } = params;
  const row = fieldsOf(data.formDetail);
  // isHistory is true only when the form came neither with the bottom menu nor by a push.
  const common = {
    SessionId: sessionId(),
    formType: wireTypeOf(data.formType),
    listSupportFormType: isStoreSupport(data) ? row.raw('approveState') : undefined,
    processId: processIdOf(data),
    workItemId: row.raw('WorkItemId'),
    isHistory: !params.bottomMenuVisible && !data.fromPush,
    ...accrualFlags(),
  };
  const caller = { appVersion: AppConfig.appVersion, companyCode: tenant.getCompanyCode() };
  const IsUseNewWorkflow = getNewWorkflowParams(data.formType);
  const workflow = { IsUseNewWorkflow, IsOpenGetClassName: IsUseNewWorkflow || undefined };
  const isRevocation = data.formType === FormConsts.FORMTYPE_PROCESSCANCELFORM;

  if (!isRevocation && tenant.isOneOf(AppConfig.companysCode.Learning)) {
    return post(UrlCatalog.getFormsDetailInfoByLearning(tenant.getPrefix()), { ...common, ...caller }, tag);
  }
  if (isRevocation && !tenant.isCompanyKelDor()) {
    return post(UrlCatalog.getLeaveDeclineDetailInfo(), { ...common, ...caller, ...workflow }, tag);
  }
  // A push always asks as MYFORM, whatever entrance its params name. Leave and overtime also ask
  // for their first page; its size has to equal PAGE_SIZE in getBatchDetailForServer, or the later
  // pages would repeat or skip child forms.
  const body = {
    ...common,
    ...workflow,
    RequestSource: data.fromPush ? FormConsts.RequestSource.MYFORM : entranceOf(params),
    whetherUseNewPermissions: permissions(),
    ...(pagedTypes.includes(data.formType) && { pageSize: 5, pageIndex: 1 }),
  };
  return post(UrlCatalog.getFormsDetailByCloud(), body, tag);
}

/** Null: the back end has nothing to say about it. */
export async function getDetailInfo(params: FormDetailParams, tag = ''): Promise<FormDetail | null> {
  const { data } = params;
  // The row of a shift offer holds all there is.
  if (data.formType === FormConsts.FORMTYPE_PROCESSDEMANDPOOLFORM) return readFormDetail(data);
  // Both run side by side, but the detail is handed out only when the type names are there too,
  // since the rows look them up while rendering. A failure of either one rejects the whole call.
  const [reply] = await Promise.all([askDetail(params, tag), loadTypeNames()]);
  return fieldsOf(reply).has('formDetail') ? readFormDetail(reply, data) : null;
}

export async function cancelForm({ head, formType }: FormDetail): Promise<Outcome<unknown>> {
  // A form of FORMTYPE_OTHER is cancelled under the type of a support request, while the workflow
  // lookup still uses its original type.
  const body = {
    SessionId: sessionId(),
    PriId: head.id,
    whetherUseNewPermissions: permissions(),
    FormType:
      formType === FormConsts.FORMTYPE_OTHER ? FormConsts.FORMTYPE_PROCESSSUPPORTREQUESTFORM : formType,
    IsUseNewWorkflow: getNewWorkflowParams(formType),
  };
  return outcomeOf(await postAnswer(UrlCatalog.cancelMyFormRequest(), body));
}

export async function submitAgain({ head }: FormDetail): Promise<Outcome<unknown>> {
  const body = { SessionId: sessionId(), ProcessId: head.id };
  return outcomeOf(await handIn(UrlCatalog.submitAgainExceptionForm(), body));
}

export async function approveForMobileAndDepart(
  detail: FormDetail,
  agrees: boolean,
): Promise<Outcome<unknown>> {
  const { flag, head, fields } = detail;
  // 'A' agrees and 'B' declines. `comanyCode` is the key as the request spells it.
  const body = {
    SessionId: sessionId(),
    Flag: flag,
    ProcessId: head.id,
    SignType: agrees ? 'A' : 'B',
    UnitId: fields.wire.UnitId,
    UnitName: fields.wire.UnitName,
    ApplierId: fields.wire.PersonId,
    comanyCode: tenant.getCompanyCode(),
    Major: fields.raw('Major'),
  };
  return outcomeOf(await postAnswer(UrlCatalog.signComToDoList(), body));
}
