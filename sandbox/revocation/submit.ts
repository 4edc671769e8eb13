/*
 * Files revocations, either of records picked by payId or of a stretch of time. Both ways work out
 * the parts first and leave the rest to take, which checks the reason and the amounts and then
 * files. Bodies that contradict the form throw an Intruder, while what a user can run into is
 * refused with a text in two languages. These checks come before the first filing, so a request
 * that fails one of them leaves nothing in the book.
 */
import { dateTimeText } from '../data/times';
import { filesFrom } from '../files';
import { file } from '../forms/book';
import { usesNewWorkflow } from '../forms/settings';
import type { BookedPeriod } from '../leave/balances';
import { amountOf } from '../leave/leave';
import { bare, type Fields, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { isKelDor, revocation } from './kind';
import { amountIn, endPartOf, partsWithin, recordOf, revocationOf, stretchOf } from './revocable';

const hasBegun = {
  en: 'Handed in. This leave has begun, so your attendance will be worked out again.',
  zh: '已提交。该假期已开始，考勤将重新计算。',
};

/**
 * Every part gets the same remark and the same files. A remark of spaces alone counts as none.
 */
function take(call: SignedInCall, parts: BookedPeriod[], files: string[] = []): void {
  const remark = text(call, 'remark').trim() || refuse('Please give a reason.', '请填写事由。');
  // The length has its own test because every() is true for an empty list.
  if (parts.length === 0 || !parts.every((part) => amountIn(part) > 0)) {
    refuse('There is no leave to revoke in that time.', '该时间段内没有可销的假期。');
  }
  const drafts = parts.map((part) => ({ data: revocationOf(part, remark), files }));
  // KelDor's form has room for one period.
  for (const ofOneForm of isKelDor(call.tenant) ? drafts.map((draft) => [draft]) : [drafts]) {
    file(call, revocation, ofOneForm);
  }
}

/**
 * "count" must be the full amount of the record even if just a part is revoked; it shows that the
 * phone had the present record before it. The comparison is strict, so a number sent as text
 * fails.
 */
function partFor(call: SignedInCall, sent: Fields): BookedPeriod {
  const period = recordOf(call, sent.payId);
  const stretch = stretchOf(sent.startDTM, sent.endDTM);
  if (sent.count !== amountIn(period)) throw new Intruder('"count" is not the whole amount of the record');
  if (sent.clearPart === true) return endPartOf(call, period, stretch);
  if (stretch.from !== period.from || stretch.to !== period.to) {
    throw new Intruder('A part of the record is sent without "clearPart"');
  }
  return period;
}

/**
 * Unless "IsNewAttachment" is false, each entry must contain a dot; if it is false, none may. An
 * empty or missing list passes both ways, and five entries are the most that are accepted.
 */
function photosOf(call: SignedInCall): string[] {
  const { AttachmentList, IsNewAttachment } = fields(call.body);
  const sent = Array.isArray(AttachmentList) ? AttachmentList : [];
  const areIds = IsNewAttachment !== false;
  if (sent.some((entry) => String(entry).includes('.') !== areIds)) {
    throw new Intruder('"AttachmentList" is not what "IsNewAttachment" says');
  }
  if (sent.length > 5) refuse('There are too many attachments.', '附件数量过多。');
  return filesFrom(call, AttachmentList);
}

export function submitRecords(call: SignedInCall) {
  const { leaveList, IsUseNewWorkflow } = fields(call.body);
  if (!Array.isArray(leaveList) || !text(call, 'SessionId')) {
    throw new Intruder('A revocation needs "SessionId" and "leaveList"');
  }
  const records = leaveList.map(fields);
  // Each part is worked out before anything is filed, so a record listed twice would be found
  // whole both times and revoked twice.
  if (new Set(records.map(({ payId }) => payId)).size < records.length)
    throw new Intruder('A record is listed twice');
  // The form for a part always says false, so only a wrong true is a mistake.
  if (IsUseNewWorkflow && !usesNewWorkflow(call.tenant, revocation.type)) {
    throw new Intruder('"IsUseNewWorkflow" is not what the company has set');
  }
  const parts = records.map((sent) => partFor(call, sent));
  take(call, parts, photosOf(call));
  const now = dateTimeText(call.at);
  // A warning comes along if any part began before the call arrived. The revocation is filed all
  // the same.
  return parts.some(({ from }) => from < now)
    ? bare({ result: true, data: null, warnMsg: hasBegun[call.language] })
    : true;
}

export function submitRange(call: SignedInCall): true {
  const moment = (side: string) => `${text(call, `${side}Date`)} ${text(call, `${side}Time`)}`;
  const parts = partsWithin(call, stretchOf(moment('start'), moment('end')));
  // The leave may have changed since the hours were shown, so this is a refusal that asks for a
  // new choice. With no parts the comparison is skipped, and take gives the fitting message
  // instead.
  if (parts.length > 0 && fields(call.body).hours !== amountOf(parts, 'H')) {
    refuse('The hours no longer fit that time. Please choose it again.', '销假时数与时间不符，请重新选择。');
  }
  take(call, parts);
  return true;
}
