import { AppConfig } from '@/core/config';
import { CompanyHelper } from '@/core/tenant';
import { endpoint } from './endpoint';
import type { Query } from './query';

const tenant = new CompanyHelper();

/** These tenants' back end knows only the first kind of leave revocation. */
function hasOldHistory(): boolean {
  const { Brevik, Learning, Vornel, Tarvo } = AppConfig.companysCode;
  // A code that was typed in is stored in lower case.
  const codes = [Brevik, Learning, Vornel, Tarvo].flatMap((code) => [code, code.toLowerCase()]);
  return codes.includes(tenant.getCompanyCode());
}

export const forms = {
  // My forms and their details
  getMyForms: (prefix: string, record?: Query) =>
    hasOldHistory()
      ? endpoint('{api}/History{prefix}/GetMyFormsHeadInfo?sessionId={token}&{record}')(prefix, record)
      : endpoint('{api}V5/History{prefix}/GetMyFormsHeadInfo?sessionId={token}&{record}')(prefix, {
          ...record,
          isNewCancelForm: true,
        }),
  getMyFormsNewVersion: '{baseUrlCloud}api/v2/form/getMyFormsHeadInfo',
  getMyFormsHeadInfoByFormNum: (prefix: string, record?: Query) =>
    endpoint('{api}/History{prefix}/GetMyFormsHeadInfoByFormNum?sessionId={token}&{record}')(
      prefix,
      hasOldHistory() ? record : { ...record, isNewCancelForm: true },
    ),
  cancelMyFormRequest: '{baseUrlCloud}api/v1/form/cancelMyFormRequest',
  submitAgainExceptionForm: '{api}Exception/RepeatSubmitExpectionForm',
  signComToDoList: '{api}Approve/SignComToDoList',
  getFormsDetailByCloud: '{baseUrlCloud}api/v2/history/getMyFormDetailInfoAddCustom',
  getLeaveDeclineDetailInfo: '{baseUrlCloud}api/v1/history/getEmployeeLeaveDecline',
  getFormsDetailInfoByLearning: '{api}History{prefix}/GetMyFormDetailInfo_Customer',
  getFormTypes: '{baseUrlCloud}api/v2/form/getUserAuthorizedForms?sessionId={token}&{record}',
  getMyFormTypes: '{baseUrlCloud}api/v1/form/getUserAuthorizedFormsForApply?sessionId={token}&{record}',
  SaveFormDetailAttachment: '{api}Other/SaveFormDetailAttachment',
  getLeaveApplyTypesAndOverTimeTypes: '{api}Other/GetNewAccrualClassNameParaInfo',

  // Approvals
  SignOffEmployeeFormRequest: '{api}Approve{prefix}/SignOffEmployeeFormRequest',
  getDirectorSignedHistoryForms: (record?: Query) =>
    endpoint('{api}V5/Approve/GetDirectorSignedHistoryFormsHeadInfo?sessionId={token}&{record}')({
      ...record,
      isNewCancelForm: true,
    }),
  newSignOffEmployeeFormRequest: '{baseUrlCloud}api/v1/form/signOffEmployeeFormRequest',
  getFormApproveAuthByFormType: '{api}History/getFormApproveAuthByFormType?{record}',
  getDirectorFormsByCloud: '{baseUrlCloud}api/v2/form/getDirectorToBeSingnedFormsHeadInfo',
  getDirectorSignedHistoryFormsByCloud: '{baseUrlCloud}api/v2/form/getDirectorSignedHistoryFormsHeadInfo',

  // Department search
  ManagerFormSearchGet:
    '{api}StatisticsForm/GetStairDepartmentSearchInfo?sessionId={loginToken}&searchValue={searchValue}&unitId={unitId}&authOrityID={authorityId}',
} as const;
