/*
 * Reads the attachments of submitted forms from several reply layouts into one shape, and maps
 * extensions to a mime type and an icon. `readFiles` takes the two attachment lists first and
 * turns to the HR `files` only when both give nothing. The lower-case `type` set here is what
 * `isImage` and `typeList` go by.
 */
import { type Fields, fieldsOf, readRows } from '@/core/read';

/** An attachment of a form that has been submitted. */
export interface AttachedFile {
  url: string;
  title: string;
  /** Its extension, in lower case. */
  type: string;
}

const slides = { type: 'application/vnd.ms-powerpoint', icon: 'ppt' } as const;
const text = { type: 'text/plain', icon: 'txt' } as const;
const page = { type: 'text/html', icon: 'txt' } as const;
const word = { type: 'application/msword', icon: 'word' } as const;
const sheet = { type: 'application/vnd.ms-excel', icon: 'excel' } as const;
const image = { type: 'image/jpeg' } as const;

export type FileIcon = 'pdf' | 'ppt' | 'txt' | 'word' | 'excel' | 'gif';

export const typeList = new Map<string, { type: string; icon?: FileIcon }>(
  Object.entries({
    pdf: { type: 'application/pdf', icon: 'pdf' },
    ppt: slides,
    pptx: slides,
    txt: text,
    xml: text,
    log: text,
    htm: page,
    html: page,
    doc: word,
    docx: word,
    xls: sheet,
    xlsx: sheet,
    jpg: image,
    jpeg: image,
    png: image,
    gif: { ...image, icon: 'gif' },
  } as const),
);

/**
 * A GIF doesn't count, although `typeList` gives it an image's mime type, so it opens like a
 * document.
 */
export const isImage = ({ type }: AttachedFile) => ['jpg', 'jpeg', 'png'].includes(type);

/**
 * 'a.b.PNG' gives 'png', and a name without a dot gives ''. `readFiles` puts a dot before a bare
 * type such as 'DOCX' to use the same rule.
 */
export const extensionOf = (name: string) => /\.(\w+)$/.exec(name)?.[1]?.toLowerCase() ?? '';

function fileOf(row: Fields, type: string): AttachedFile | undefined {
  return row.has('url') ? { url: row.text('url'), title: row.text('title'), type } : undefined;
}

/** The `files` of the HR forms. */
export const readPersonnelFiles = (list: unknown): AttachedFile[] =>
  readRows(list, (row) => {
    // A name without an extension counts as a JPG, and so as an image.
    const file = {
      url: row.text('fileUrl'),
      title: row.text('fileName'),
      type: extensionOf(row.text('fileName')) || 'jpg',
    };
    if (!file.url) return undefined;
    return isImage(file) ? file : { ...file, title: row.text('name', 'fileName') };
  });

/** Images first. Takes a detail reply, its `formDetail`, a child form, an approval record or an onboarding field. */
export function readFiles(record: unknown): AttachedFile[] {
  const outer = fieldsOf(record);
  const detail = outer.has('formDetail') ? outer.record('formDetail') : outer;
  const listed = [
    ...detail.rows('AttachmentImageList', (row) => fileOf(row, 'jpg')),
    ...detail.rows('AttachmentOtherTypeList', (row) =>
      fileOf(row, extensionOf(`.${row.text('type')}`) || extensionOf(row.text('title'))),
    ),
  ];
  const files =
    listed.length > 0
      ? listed
      : readPersonnelFiles(detail.record('newPersonnelData').raw('files') ?? detail.raw('files'));
  // Filtering twice keeps the order within each group.
  return [...files.filter(isImage), ...files.filter((file) => !isImage(file))];
}
