/*
 * Keeps uploaded images with the state and turns attachment ids into files, URLs and reply fields.
 * `filesFrom` reads the attachments of a form's body, stores inline images through `storeImage`
 * and gives back ids. On the way out, `described` looks each id up with `fileOf`, which falls back
 * to the built-in samples, and `attachmentLists` and `personnelFiles` shape the result for their
 * kinds of form.
 */
import { randomUUID } from 'node:crypto';
import { type State, shareOfState } from '../state';
import { type Call, refuse, type SignedInCall } from '../wire/endpoint';
import { sampleFile } from './samples';

export interface StoredFile {
  name: string;
  mime: string;
  content: Buffer;
  /** The person who uploaded it. */
  owner?: string;
}

/**
 * Counted in decoded bytes; as base64, such an image is about a third longer.
 */
const MAX_BYTES = 5 * 1024 * 1024;

const uploadsOf = shareOfState(() => new Map<string, StoredFile>());

export const fileOf = (state: State, id: string): StoredFile | undefined =>
  uploadsOf(state).get(id) ?? sampleFile(id);

/**
 * For a name without a dot, `lastIndexOf` gives -1 and the whole name comes back.
 */
const extensionOf = (name: string) => name.slice(name.lastIndexOf('.') + 1);

/** Gives its id, which is also its stored name. */
function storeFile(state: State, file: StoredFile): string {
  const id = `${randomUUID()}.${extensionOf(file.name)}`;
  uploadsOf(state).set(id, file);
  return id;
}

export function storeImage({ state, person }: SignedInCall, base64: string): string {
  const content = Buffer.from(base64, 'base64');
  // Decoding base64 doesn't throw on bad input, so the kind is read from the leading bytes:
  // 89504e47 begins a PNG, ffd8ff a JPEG.
  const start = content.toString('hex', 0, 4);
  const isPng = start === '89504e47';
  if (!isPng && !start.startsWith('ffd8ff'))
    refuse('The attachment is no JPEG or PNG image.', '附件不是 JPEG 或 PNG 图片。');
  if (content.length > MAX_BYTES) refuse('The attachment is too large.', '附件过大。');
  const name = `photo-${uploadsOf(state).size + 1}.${isPng ? 'png' : 'jpg'}`;
  return storeFile(state, {
    name,
    mime: isPng ? 'image/png' : 'image/jpeg',
    content,
    owner: person.personId,
  });
}

/** The ids of a form's attachments. Its body lists ids that the sender has uploaded or, on older paths, the images. */
export function filesFrom(call: SignedInCall, list: unknown): string[] {
  if (list === undefined || list === null || list === '') return [];
  if (!Array.isArray(list)) return refuse('The attachments are no list.', '附件格式有误。');
  return list.map(String).map((entry) => {
    // A stored id has a dot before its extension, and base64 has no dots, so this tells an id from
    // an inline image.
    if (!entry.includes('.')) return storeImage(call, entry);
    // Somebody else's upload gets the same refusal as an id that doesn't exist.
    const isOwn = uploadsOf(call.state).get(entry)?.owner === call.person.personId;
    return isOwn || sampleFile(entry) ? entry : refuse('An attachment was not found.', '未找到附件。');
  });
}

export const fileUrl = ({ origin }: Pick<Call, 'origin'>, id: string) => `${origin}/attachments/${id}`;

type Place = Pick<Call, 'state' | 'origin'>;

const described = (call: Place, ids: readonly string[]) =>
  ids.map((id) => ({
    url: fileUrl(call, id),
    title: fileOf(call.state, id)?.name ?? id,
    type: extensionOf(id),
  }));

/** The attachment fields of a form's detail. */
export function attachmentLists(call: Place, ids: readonly string[]) {
  const files = described(call, ids);
  const isImage = ({ type }: { type: string }) => type === 'jpg' || type === 'png';
  return {
    AttachmentImageList: files.filter(isImage).map(({ url, title }) => ({ url, title })),
    AttachmentOtherTypeList: files.filter((file) => !isImage(file)),
    AttachmentUrl: files[0]?.url ?? '',
  };
}

/** The `files` of an HR form's detail. */
export const personnelFiles = (call: Place, ids: readonly string[]) =>
  described(call, ids).map(({ url, title }) => ({ fileName: title, fileUrl: url, name: title }));
