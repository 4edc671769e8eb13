import { FormConsts } from '@/core/forms/FormConsts';
import { type Fields, fieldsOf } from '@/core/read';
import {
  childrenOf,
  nameOf,
  numberOf,
  processIdOf,
  readFormItem,
  statusOf,
  statusOrFailure,
} from '../kinds/formFields';
import type { FormItem } from '../params';
import { type Approval, waitingApprover } from './approval';
import { readApprovalList } from './readApprovalList';
import { readProcessHistory } from './readProcessHistory';

/** What the header card shows of any form. */
export interface Head {
  id: string;
  workItemId: string;
  status: string;
  /** The same, but for a form that didn't reach the workflow: that one can still be withdrawn. */
  approveState: string;
  number: string;
  applicantId: string;
  name: string;
  position: string;
  unit: string;
  /** "YYYY-MM-DD", or ''. */
  appliedOn: string;
}

export interface ChildForm {
  workItemId: string;
  status: string;
  /** The employee's. */
  name: string;
  fields: Fields;
  approval: Approval;
}

export interface FormDetail {
  /** As it came, for the sign-off screens. */
  reply: FormItem;
  formType: string;
  flag: string;
  /**
   * `list`: the new workflow, with `children`. `batch`: a workflow history with a first page of child forms in
   * `formDetailList`. `history`: one form with a workflow history. `flat`: with an approval list, or none.
   */
  shape: 'list' | 'batch' | 'history' | 'flat';
  /** `formDetail`. */
  fields: Fields;
  head: Head;
  /** Of the shape `list`, the only child's; a batch of several has none of its own. */
  approval: Approval;
  children: ChildForm[];
}

function shapeOf(reply: Fields, form: Fields): FormDetail['shape'] {
  if (childrenOf(form).length > 0) return 'list';
  if (reply.rows('formDetailList', (row) => row).length > 0) return 'batch';
  return form.has('ProcessHistory') ? 'history' : 'flat';
}

/** A batch may list fewer child forms than it counts. */
export const hasSeveralChildren = ({ fields, children }: Pick<FormDetail, 'fields' | 'children'>): boolean =>
  children.length > 0 && (fields.number('FormCount') ?? children.length) > 1;

/** `sources`: where a reply may keep the applicant, the likeliest first. */
function readHead(sources: Fields[], isBatch: boolean): Omit<Head, 'id' | 'approveState'> {
  const first = (read: (fields: Fields) => string) => sources.map(read).find(Boolean) ?? '';
  const creator = (read: (fields: Fields) => string) => (isBatch ? first(read) : '');
  const creatorName = creator((one) => nameOf(one, 'CreateEmpName', 'CreateEmpEnglishName'));
  // Beside a creator's name the first employee's position would pass for his.
  const applicant: typeof first = (read) => (creatorName ? '' : first(read));
  return {
    workItemId: first((one) => one.text('WorkItemId')),
    status: first(statusOf),
    number:
      creator((one) => one.text('MainFormNum')) ||
      first((one) => one.text('FormNumber', 'formNo')) ||
      first(numberOf),
    applicantId: first((one) => one.text('personID', 'PersonId')),
    name:
      creatorName ||
      first(
        (one) =>
          nameOf(one) || nameOf(one, 'MyName', 'MyEnglishName') || one.text('displayName', 'applicant'),
      ),
    position:
      creator((one) => one.text('CreateEmpPosition')) ||
      applicant((one) => one.text('Position', 'applicantPosition')),
    unit:
      creator((one) => one.text('CreateEmpUnitName')) ||
      applicant((one) => one.text('UnitName', 'applicantUnitName')),
    appliedOn: first((one) => one.day('ApplyDate', 'applyTime')),
  };
}

const mayFail: readonly string[] = [
  FormConsts.FORMTYPE_ExceptionHandlingprocess,
  FormConsts.FORMTYPE_PROCESSOVERTIMEFORM,
  FormConsts.FORMTYPE_CCSUBSIDY,
];

/** `opened` is the list's row: it knows the id where the reply doesn't, and that a submission failed. */
export function readFormDetail(wire: unknown, opened?: FormItem): FormDetail {
  const whole = fieldsOf(wire);
  const item = readFormItem(whole);
  const reply = {
    ...item,
    formType: item.formType || (opened?.formType ?? ''),
    flag: item.flag || opened?.flag,
  };
  const { formType, flag = '' } = reply;
  const fields = fieldsOf(reply.formDetail);
  const shape = shapeOf(whole, fields);
  const readStatus = mayFail.includes(formType) ? statusOrFailure : statusOf;
  const listed = childrenOf(fields);
  const children = listed.map(({ person, child }) => ({
    workItemId: child.text('WorkItemId'),
    status: readStatus(child),
    name: nameOf(person) || nameOf(child),
    fields: child,
    approval: readApprovalList(child, formType),
  }));
  const sources = [
    fields,
    ...listed.slice(0, 1).flatMap(({ person, child }) => [person, child]),
    ...[...whole.rows('formDetailList', (row) => row), ...fields.rows('data', (row) => row)].slice(0, 1),
  ];
  const head = readHead(sources, shape === 'batch' || hasSeveralChildren({ fields, children }));
  const row = fieldsOf(opened?.formDetail);
  // A batch may have no status of its own. It is open as long as any child form is, not just the first.
  const parts = [...listed.map(({ child }) => child), ...whole.rows('formDetailList', (one) => one)];
  const status = statusOf(fields) || parts.map(statusOf).find((code) => code === 'ACTIVE') || head.status;
  // A batch may keep its history on its first child form.
  const history = [fields, ...whole.rows('formDetailList', (one) => one).slice(0, 1)].find((one) =>
    one.has('ProcessHistory'),
  );
  const own = history ? readProcessHistory(history) : readApprovalList(fields, formType);
  return {
    reply,
    formType,
    flag,
    shape,
    fields,
    head: {
      ...head,
      id: fields.text('processId', 'ProcessId') || (opened ? processIdOf(opened) : ''),
      status:
        [row, fields].map(readStatus).find((code) => code === FormConsts.FORMSTATUS_SUBMITFAIL) ?? status,
      approveState: status,
    },
    approval: children.length === 1 ? children[0]!.approval : own,
    children,
  };
}

/** The child forms that wait for the person. */
export const childrenWaitingFor = ({ children }: FormDetail, personId: string | undefined): ChildForm[] =>
  children.filter(({ approval }) => waitingApprover(approval, personId));

/** A revocation of the new workflow tells it in an approval list beside its history. */
export const waitsFor = (detail: FormDetail, personId: string | undefined): boolean =>
  childrenWaitingFor(detail, personId).length > 0 ||
  [detail.approval, readApprovalList(detail.fields)].some((approval) => waitingApprover(approval, personId));
