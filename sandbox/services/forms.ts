import type { Endpoints, SignedInCall } from '../wire/endpoint';

const formTypes = [
  { type: 'PROCESSLEAVEFORM', en: 'Leave', zh: '请假' },
  { type: 'PROCESSOVERTIMEFORM', en: 'Overtime', zh: '加班' },
  { type: 'PROCESSBUSINESSTRAVELFORM', en: 'Business trip', zh: '出差' },
  { type: 'ExceptionHandlingprocess', en: 'Exception appeal', zh: '异常申诉' },
  { type: 'PROCESSCANCELFORM', en: 'Revoked leave', zh: '销假' },
];

const leaveTypes = [
  { id: 'ANNUAL', en: 'Annual leave', zh: '年假' },
  { id: 'SICK', en: 'Sick leave', zh: '病假' },
  { id: 'PERSONAL', en: 'Personal leave', zh: '事假' },
];

const overtimeTypes = [
  { id: 'PAID', en: 'Paid overtime', zh: '计薪加班' },
  { id: 'TOIL', en: 'Overtime for time off', zh: '调休加班' },
];

const types = ({ language }: SignedInCall) =>
  formTypes.map((form) => ({ Type: form.type, Description: form[language] }));

/** One right per form (leave, overtime, exception, revoked leave) and action (agree, reject, refuse). */
const approvalRights = ['001', '002', '009', '011'].flatMap((form) =>
  ['001', '002', '003'].map((action) => `900110030${form}${action}`),
);

export const forms: Endpoints<SignedInCall> = {
  'GET /interfacecloud/api/v2/form/getUserAuthorizedForms': types,
  'GET /interfacecloud/api/v1/form/getUserAuthorizedFormsForApply': types,
  'GET /workforce/Other/GetNewAccrualClassNameParaInfo': ({ language }) => ({
    leaveApplyTypes: leaveTypes.map((type) => ({ Id: type.id, Name: type[language] })),
    overTimeTypes: overtimeTypes.map((type) => ({ Id: type.id, Name: type[language] })),
  }),
  'GET /workforce/History/getFormApproveAuthByFormType': ({ person }) =>
    person.manager ? approvalRights : [],
};
