import { storeImage } from '../files';
import { type Endpoints, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { decide, findForm, submitAgain, withdraw } from './book';
import { type Form, mayAttach } from './form';
import { countsOf, listParam, matching, ownForms, pageOf, tabOf } from './queries';
import { detailReply } from './replies';
import { usesNewWorkflow } from './settings';

function list(call: SignedInCall) {
  const forms = matching(call, ownForms(call.state, call.person));
  if (!listParam(call, 'search')) {
    for (const form of forms) if (form.creator === call.person) form.isNews = false;
  }
  return { ...pageOf(call, forms), countList: countsOf(forms, tabOf) };
}

/** Knows one count only. */
function olderList(call: SignedInCall) {
  const { detail, countList, totalCount } = list(call);
  return { detail, countList, count: totalCount };
}

function checkWorkflow(call: SignedInCall, { kind }: Form): void {
  if (fields(call.body).IsUseNewWorkflow !== usesNewWorkflow(call.tenant, kind.type)) {
    throw new Intruder(`"IsUseNewWorkflow" is not what the company has set for ${kind.type}`);
  }
}

function detail(call: SignedInCall) {
  const form = findForm(call, text(call, 'processId'));
  if (text(call, 'formType').replace(/V1$/, '') !== form.kind.type) {
    throw new Intruder(`"formType" is not ${form.kind.type}`);
  }
  const [index, size] = [Number(text(call, 'pageIndex')) || 1, Number(text(call, 'pageSize')) || 5];
  // Further pages of child forms are always asked for with false.
  if (index === 1 && 'IsUseNewWorkflow' in fields(call.body)) checkWorkflow(call, form);
  return detailReply(form, call, index, size);
}

function cancel(call: SignedInCall): true {
  const form = findForm(call, text(call, 'PriId'));
  const code = form.kind.code ?? form.kind.type;
  if (text(call, 'FormType') !== code) throw new Intruder(`"FormType" is not ${code}`);
  checkWorkflow(call, form);
  withdraw(call, form);
  return true;
}

function signTodo(call: SignedInCall): true {
  const { kind, workItemId, creator } = findForm(call, text(call, 'ProcessId'));
  if (!kind.isTodo || text(call, 'Flag') !== kind.flag) refuse('This is no such to-do.', '没有此待办事项。');
  if (text(call, 'ApplierId') !== creator.personId) throw new Intruder('"ApplierId" is not the applicant');
  const type = text(call, 'SignType');
  if (type !== 'A' && type !== 'B') throw new Intruder('"SignType" of a to-do is "A" or "B"');
  decide(call, [{ workItemId, type: type === 'A' ? 'A' : 'R' }]);
  return true;
}

function attach(call: SignedInCall): string {
  const processId = text(call, 'ProcessId');
  const { items } = findForm(call, processId);
  const item = items.find(({ id }) => id === processId) ?? items[0]!;
  if (!mayAttach(item, call.person)) {
    refuse('You can’t add attachments to this form.', '不能为该表单添加附件。');
  }
  const id = storeImage(call, text(call, 'base64FileString'));
  item.files.push(id);
  return id;
}

export const myForms: Endpoints<SignedInCall> = {
  'POST /interfacecloud/api/v2/form/getMyFormsHeadInfo': list,
  'GET /workforce/V5/History:prefix/GetMyFormsHeadInfo': olderList,
  'GET /workforce/History:prefix/GetMyFormsHeadInfo': olderList,
  'POST /interfacecloud/api/v2/history/getMyFormDetailInfoAddCustom': detail,
  'POST /interfacecloud/api/v1/history/getEmployeeLeaveDecline': detail,
  'POST /workforce/History:prefix/GetMyFormDetailInfo_Customer': detail,
  'POST /interfacecloud/api/v1/form/cancelMyFormRequest': cancel,
  'POST /workforce/Exception/RepeatSubmitExpectionForm': (call) => {
    submitAgain(call, findForm(call, text(call, 'ProcessId')));
    return true;
  },
  'POST /workforce/Approve/SignComToDoList': signTodo,
  'POST /workforce/Other/SaveFormDetailAttachment': attach,
};
