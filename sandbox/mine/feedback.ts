/*
 * Takes feedback in two kinds, one with scores and one marked as a suggestion, and keeps it in a
 * list belonging to the sandbox state. Content that breaks a rule is refused with a bilingual
 * message that names the field, while a foreign staffId raises Intruder. A feedback joins the list
 * only after all checks have passed.
 */
import { storeImage } from '../files';
import { shareOfState } from '../state';
import { type Endpoints, type Fields, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';

const MAX_BYTES = 800 * 1024;

export const feedbackOf = shareOfState((): Fields[] => []);

const wrong = (field: string) =>
  refuse(`The feedback's "${field}" is not valid.`, `反馈的“${field}”不正确。`);

/** The older page sends its scores as texts, from 1. */
function checkScores({ summary, description, nps, rating }: Fields): void {
  const isOlder = String(summary).startsWith('移动用户反馈');
  // The kind of value is tested before its size: the older page needs "3", the newer one 3. A
  // score of 0 passes only on the newer page.
  const holds = (score: unknown, max: number) =>
    typeof score === (isOlder ? 'string' : 'number') &&
    Number.isInteger(Number(score)) &&
    Number(score) >= (isOlder ? 1 : 0) &&
    Number(score) <= max;
  if (!holds(nps, 10)) wrong('nps');
  if (!holds(rating, 5)) wrong('rating');
  // submit has already limited the length to 1 to 200, so the newer page's range is 10 to 200.
  if (!isOlder && String(description).length < 10) wrong('description');
}

function storeFiles(call: SignedInCall, list: unknown): Fields[] {
  // No list at all means no files, but an empty list is refused.
  if (list === undefined) return [];
  if (!Array.isArray(list) || list.length < 1 || list.length > 5) return wrong('fileList');
  const files = list.map(fields);
  if (new Set(files.map(({ filename }) => filename)).size < files.length) wrong('filename');
  return files.map(({ filename, base64Str }) => {
    if (!/^\d+\.\w+$/.test(String(filename))) wrong('filename');
    // Measures the decoded bytes, not the longer base64 text.
    if (Buffer.byteLength(String(base64Str), 'base64') > MAX_BYTES) wrong('base64Str');
    return { filename, id: storeImage(call, String(base64Str)) };
  });
}

function submit(call: SignedInCall): boolean {
  // The file list is split off so that the kept feedback holds names and image ids instead of
  // base64 text.
  const { fileList, ...body } = fields(call.body);
  if (body.staffId !== call.person.employeeId) throw new Intruder('"staffId" is not the one signed in');
  if (!body.summary) wrong('summary');
  const { length } = text(call, 'description');
  if (length < 1 || length > 200) wrong('description');
  // Without a type the scores are required. With one it must be "suggestion", and scores or files
  // are refused.
  if (body.type === undefined) checkScores(body);
  else if (body.type !== 'suggestion' || 'nps' in body || 'rating' in body || fileList) wrong('type');
  feedbackOf(call.state).push({ ...body, files: storeFiles(call, fileList) });
  return true;
}

export const feedback: Endpoints<SignedInCall> = {
  'POST /interfacecloud/api/v1/feedback/summitFeedbackToJira': submit,
};
