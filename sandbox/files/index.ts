/*
 * Takes in uploaded images and hands them out again by id. Both kinds of upload end in
 * `storeImage`, but those in a batch must first name their session and position. Downloads answer
 * through the `anyone` table.
 */
import { Bare, type Call, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import type { Service } from '../wire/service';
import { fileOf, storeImage } from './store';

export { sample } from './samples';
export { attachmentLists, fileOf, filesFrom, fileUrl, personnelFiles, storeImage } from './store';

const upload = (call: SignedInCall) => storeImage(call, text(call, 'base64FileString'));

/** A card's picture comes alone, without a position. */
function uploadInBatch(call: SignedInCall) {
  // A missing index counts as 0. "3" passes, while "-1", "1.5" and an empty text are refused.
  if (!text(call, 'sessionId') || !/^\d+$/.test(String(fields(call.body).index ?? 0))) {
    refuse('An attachment needs its session and its position.', '附件缺少会话或序号。');
  }
  return upload(call);
}

/** Like a storage service's links, an address is good for whoever knows it. */
function download({ state, path }: Call) {
  const file = fileOf(state, path.id ?? '');
  // An unknown id gets a plain 404 text instead of the usual `result: false`.
  return file ? new Bare(file.content, file.mime) : new Bare('No such file', 'text/plain', 404);
}

export const attachments: Service = {
  anyone: { 'GET /attachments/:id': download },
  signedIn: {
    'POST /workforce/v2/Other/SaveAttachment': uploadInBatch,
    'POST /interfacecloud/api/v2/other/saveAttachment': uploadInBatch,
    'POST /interfacecloud/api/v1/common/upload-app': upload,
  },
};
