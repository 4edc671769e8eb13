/*
 * Answers the requests about a person's own forms: listing, detail, cancelling, filing again,
 * signing a to-do and attaching an image. Handlers for a single form look it up by the id in the
 * request; most then check that the request fits the company and the kind before they change
 * anything. A request that does not fit throws an Intruder, while `refuse` gives a message in both
 * languages.
 */
import { storeImage } from '../files';
import { type Endpoints, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { filedOnce } from '../wire/filedOnce';
import { Intruder } from '../wire/gate';
import { decide, findForm, submitAgain, withdraw } from './book';
import { type Form, mayAttach } from './form';
import { countsOf, listParam, matching, ownForms, pageOf, tabOf } from './queries';
import { detailReply } from './replies';
import { usesNewWorkflow } from './settings';

function list(call: SignedInCall) {
  const forms = matching(call, ownForms(call.state, call.person));
  if (!listParam(call, 'search')) {
    // Looking at the list without a search word marks the news as read, which lowers
    // `myformChgQty` in the badges. This covers all the forms that match, not just the page shown,
    // but only those the person created.
    for (const form of forms) if (form.creator === call.person) form.isNews = false;
  }
  // The counts are taken before `pageOf` narrows the forms by status and page, so they stay the
  // same whichever status is asked for.
  return { ...pageOf(call, forms), countList: countsOf(forms, tabOf) };
}

/** These companies' back end has no fifth version of the list. */
const firstVersion = ['brevik', 'learning', 'tarvo', 'vornel'];

/** Knows one count only. */
function olderList(call: SignedInCall, isFifth: boolean) {
  // The two sides must differ. For 'brevik' the list contains the code, so a call under "V5/"
  // compares true with true and is turned away; for a company not in the list the plain address
  // fails.
  if (firstVersion.includes(call.tenant.code) === isFifth) {
    throw new Intruder(`The company's list is ${isFifth ? 'not ' : ''}under "V5/"`);
  }
  const { detail, countList, totalCount } = list(call);
  return { detail, countList, count: totalCount };
}

function checkWorkflow(call: SignedInCall, { kind }: Form): void {
  // The comparison is strict: the text "true" in the body does not pass for the boolean.
  if (fields(call.body).IsUseNewWorkflow !== usesNewWorkflow(call.tenant, kind.type)) {
    throw new Intruder(`"IsUseNewWorkflow" is not what the company has set for ${kind.type}`);
  }
}

type DetailService = 'cloud' | 'revocation' | 'school';

/**
 * Revoked leave is looked at first, so 'learning' gets 'revocation' for it and 'school' for its
 * other forms, while 'tamsel' gets 'cloud' for both.
 */
function serviceFor({ tenant }: SignedInCall, { kind }: Form): DetailService {
  if (kind.type === 'PROCESSCANCELFORM') return tenant.code === 'tamsel' ? 'cloud' : 'revocation';
  return tenant.code === 'learning' ? 'school' : 'cloud';
}

/**
 * Takes the service first, so that each address can be bound to its own and a form asked for at
 * the wrong one is turned away.
 */
const detail = (service: DetailService) => (call: SignedInCall) => {
  const form = findForm(call, text(call, 'processId'));
  // A missing, zero or non-numeric value becomes page 1 or size 5.
  const [index, size] = [Number(text(call, 'pageIndex')) || 1, Number(text(call, 'pageSize')) || 5];
  // Further pages of child forms are asked for alike everywhere: from the cloud, by the plain code, with false.
  const isFirst = index === 1;
  // So 'brevik' asks for page 1 of a leave form as PROCESSLEAVEFORMV1 and for page 2 as
  // PROCESSLEAVEFORM.
  const hasSuffix = isFirst && call.tenant.code === 'brevik' && form.kind.type === 'PROCESSLEAVEFORM';
  const code = form.kind.type + (hasSuffix ? 'V1' : '');
  if (text(call, 'formType') !== code) throw new Intruder(`"formType" is not ${code}`);
  const wanted = isFirst ? serviceFor(call, form) : 'cloud';
  if (service !== wanted) throw new Intruder(`This form's detail comes from the ${wanted} service`);
  // Requests to the school service and for further pages are not held to the workflow setting.
  if (isFirst && service !== 'school') checkWorkflow(call, form);
  return detailReply(form, call, index, size);
};

function cancel(call: SignedInCall): true {
  const form = findForm(call, text(call, 'PriId'));
  // Store support has a code and is cancelled as PROCESSSUPPORTREQUESTFORM, not as 'Others'.
  // `checkWorkflow` still goes by the type.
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
  // The request says 'B' where `decide` takes 'R'; 'A' is the same in both.
  decide(call, [{ workItemId, type: type === 'A' ? 'A' : 'R' }]);
  return true;
}

function attach(call: SignedInCall): string {
  const processId = text(call, 'ProcessId');
  const { items } = findForm(call, processId);
  // The id may be that of one child or of the whole form. With children P12-1 and P12-2, P12-2
  // finds the second, while P12 matches neither and falls back to the first.
  const item = items.find(({ id }) => id === processId) ?? items[0]!;
  if (!mayAttach(item, call.person)) {
    refuse('You can’t add attachments to this form.', '不能为该表单添加附件。');
  }
  // Comes after the permission check. The id is added to this one item, not to its siblings.
  const id = storeImage(call, text(call, 'base64FileString'));
  item.files.push(id);
  return id;
}

/**
 * `detail` and `olderList` serve several addresses, each bound to its own service or version.
 * Filing again is the one entry wrapped in `filedOnce`.
 */
export const myForms: Endpoints<SignedInCall> = {
  'POST /interfacecloud/api/v2/form/getMyFormsHeadInfo': list,
  'GET /workforce/V5/History:prefix/GetMyFormsHeadInfo': (call) => olderList(call, true),
  'GET /workforce/History:prefix/GetMyFormsHeadInfo': (call) => olderList(call, false),
  'POST /interfacecloud/api/v2/history/getMyFormDetailInfoAddCustom': detail('cloud'),
  'POST /interfacecloud/api/v1/history/getEmployeeLeaveDecline': detail('revocation'),
  'POST /workforce/History:prefix/GetMyFormDetailInfo_Customer': detail('school'),
  'POST /interfacecloud/api/v1/form/cancelMyFormRequest': cancel,
  'POST /workforce/Exception/RepeatSubmitExpectionForm': filedOnce((call) => {
    submitAgain(call, findForm(call, text(call, 'ProcessId')));
    return true;
  }),
  'POST /workforce/Approve/SignComToDoList': signTodo,
  'POST /workforce/Other/SaveFormDetailAttachment': attach,
};
