/*
 * Builds the shapes in which forms go out, as list rows and as detail replies. Common fields come
 * first, in one of two spellings, then those of the kind, and the ids and status of the whole form
 * are laid over those of its first item. The workflow setting of the tenant then decides whether
 * the items are nested under their applicants or an approval record is attached. Later spreads
 * replace earlier ones, so the order of merging matters throughout.
 */
import { departments, type Person } from '../data/people';
import { dateText, dateTimeText } from '../data/times';
import { attachmentLists } from '../files';
import type { Fields, SignedInCall } from '../wire/endpoint';
import { type Form, type Item, mayAttach, statusOf, waitingTask } from './form';
import { approvalList, processHistory } from './records';
import { usesNewWorkflow } from './settings';

export const unitNameOf = (person: Person, { language }: SignedInCall) =>
  departments[person.department]?.[language] ?? '';

/**
 * Both names go out whatever the caller's language; position and unit follow that language.
 */
const personFields = (person: Person, call: SignedInCall) => ({
  EmpName: person.name.zh,
  EnglishName: person.name.en,
  EmployeeId: person.employeeId,
  PersonId: person.personId,
  EmpPersonId: person.personId,
  Position: person.position[call.language],
  UnitName: unitNameOf(person, call),
});

/** What every form has, in its kind's spelling. */
function commonFields(item: Item, status: string, call: SignedInCall): Fields {
  // The status is passed in because it may be that of the whole form, which can differ from that
  // of this item.
  const { form, applicant } = item;
  const ids = { ProcessId: item.id, WorkItemId: item.workItemId };
  if (form.kind.isHr) {
    return {
      ...ids,
      processInstanceId: item.id,
      formNo: form.number,
      applyDate: dateText(form.appliedAt),
      status,
      approveState: status,
      personID: applicant.personId,
      displayName: applicant.name[call.language],
      formNumber: form.number,
      empName: applicant.name.zh,
      englishName: applicant.name.en,
      position: applicant.position[call.language],
      unitName: unitNameOf(applicant, call),
    };
  }
  // A failed submission isn't sent as a state of its own: it reads INITIATED, with a flag beside
  // it. For other states the spread of `false` adds nothing.
  return {
    ...ids,
    ...personFields(applicant, call),
    FormNumber: form.number,
    ApplyDate: dateText(form.appliedAt),
    ApplyDTM: dateTimeText(form.appliedAt),
    ApproveState: status === 'SUBMITFAIL' ? 'INITIATED' : status,
    ...(status === 'SUBMITFAIL' && { IsSubmitFailed: true }),
  };
}

export function itemFields(
  item: Item,
  call: SignedInCall,
  isDetail: boolean,
  status: string = item.status,
): Fields {
  const { kind } = item.form;
  // The kind's fields come last so that it can replace or blank a common one. Store support does
  // so with `ApproveState`.
  const listed = { ...commonFields(item, status, call), ...kind.fields(item, call) };
  // List rows stop here. A detail puts the attachments underneath, so a kind may override them,
  // and the kind's detail fields on top.
  if (!isDetail) return listed;
  return {
    ...attachmentLists(call, item.files),
    canUploadAttachment: mayAttach(item, call.person),
    ...listed,
    ...kind.detail?.(item, call),
  };
}

/** A form speaks through its first item, under its own ids and status. */
function formFields(form: Form, call: SignedInCall, isDetail: boolean): Fields {
  const { creator, items } = form;
  // The ids of the items this caller can sign now; if there are none, those of all items. With
  // three items and the second waiting for the caller, just the second id is sent.
  const waiting = items.filter((item) => waitingTask(item, call.person));
  return {
    ...itemFields(items[0]!, call, isDetail, statusOf(form)),
    ProcessId: form.id,
    WorkItemId: form.workItemId,
    ...(!form.kind.isHr && {
      PriIdInfos: (waiting.length > 0 ? waiting : items).map(({ workItemId }) => workItemId).join(','),
      MainFormNum: form.number,
      CreateEmpName: creator.name.zh,
      CreateEmpEnglishName: creator.name.en,
      CreateEmpPosition: creator.position[call.language],
      CreateEmpUnitName: unitNameOf(creator, call),
    }),
  };
}

/** A revocation stays flat on the new workflow as well. */
const hasChildList = ({ kind }: Form, { tenant }: SignedInCall) =>
  kind.type !== 'PROCESSCANCELFORM' && usesNewWorkflow(tenant, kind.type);

/** The detail of overtime spells the English name in its own way. */
function namesOf({ kind }: Form, person: Person, call: SignedInCall, isDetail: boolean): Fields {
  // Takes the English name out and puts it back under the key that the kind and the view call for,
  // so it never appears twice.
  const { EnglishName, ...others } = personFields(person, call);
  const isOvertime = kind.type === 'PROCESSOVERTIMEFORM';
  return { ...others, [isDetail && isOvertime ? 'EngLishName' : 'EnglishName']: EnglishName };
}

/**
 * Groups the items by applicant. People are told apart as objects, so items of one person must
 * share the same object: items for A, B and A give two groups, with two children and one.
 */
function childList(form: Form, call: SignedInCall, isDetail: boolean): Fields {
  const { items } = form;
  const child = (item: Item) => ({
    ...itemFields(item, call, isDetail),
    ...(isDetail && { ApprovalInfoList: approvalList(item, call) }),
  });
  // Counts the items by status: ACTIVE, ACTIVE, COMPLETED gives two entries, with 2 and 1.
  return {
    FormCount: items.length,
    FormStatusInfos: [...new Set(items.map(({ status }) => status))].map((Status) => ({
      Status,
      FormCout: items.filter(({ status }) => status === Status).length,
    })),
    List: [...new Set(items.map(({ applicant }) => applicant))].map((person) => ({
      ...namesOf(form, person, call, isDetail),
      Detail: items.filter(({ applicant }) => applicant === person).map(child),
    })),
  };
}

const envelope = ({ kind }: Form) => ({ formType: kind.type, flag: kind.flag ?? '1' });

/** A form as every list sends it. */
export const listRow = (form: Form, call: SignedInCall): Fields => ({
  ...envelope(form),
  subFormCount: form.items.length,
  formDetail: {
    ...formFields(form, call, false),
    ...(hasChildList(form, call) && childList(form, call, false)),
  },
});

/** Child forms of the older workflow come in pages. */
export function detailReply(form: Form, call: SignedInCall, pageIndex = 1, pageSize = 5): Fields {
  const { kind, items } = form;
  const formDetail = formFields(form, call, true);
  const reply: Fields & { formDetail: Fields } = { ...envelope(form), formDetail };
  // A flat detail has room for one approval record. An item still in progress goes before a
  // finished one, and without any the first item stands in.
  const leading = items.find(({ status }) => status === 'ACTIVE') ?? items[0]!;
  if (hasChildList(form, call)) {
    // Who applied, and under which number, only the children tell.
    for (const field of Object.keys(personFields(form.creator, call))) delete formDetail[field];
    // Overtime keeps the number at the top as well; the other kinds give it with the children
    // alone.
    if (kind.type !== 'PROCESSOVERTIMEFORM') delete formDetail.FormNumber;
    Object.assign(formDetail, childList(form, call, true));
  } else if (kind.record === 'list') formDetail.ApprovalInfoList = approvalList(leading, call);
  else if (kind.record === 'history') {
    formDetail.ProcessHistory = processHistory(leading, call);
    // Pages count from 1: page 2 of size 5 takes items 5 to 9, counted from 0. The total is that
    // of all items, and a page past the end is an empty list.
    if (items.length > 1 && ['PROCESSLEAVEFORM', 'PROCESSOVERTIMEFORM'].includes(kind.type)) {
      reply.total = items.length;
      reply.formDetailList = items.slice((pageIndex - 1) * pageSize, pageIndex * pageSize).map((item) => ({
        ...envelope(form),
        ApplyName: form.creator.name.zh,
        ApplyEngName: form.creator.name.en,
        ...itemFields(item, call, true),
      }));
    }
  }
  // A kind may have the last word and replace the whole reply.
  return kind.reply?.(reply, form, call) ?? reply;
}
