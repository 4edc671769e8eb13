/*
 * Draws the built-in attachments in code and serves them by name. `sampleFile` looks the name up
 * in `makers`, and the file it returns runs the maker when its `content` is read. That read
 * replaces the maker with one that returns the finished buffer, so files handed out later share
 * it, whatever company asks.
 */
import { png } from './png';
import type { StoredFile } from './store';

/** Ids of files that every company has, for the forms and messages that it starts with. */
export const sample = {
  photo: 'site.png',
  receipt: 'receipt.png',
  note: 'certificate.png',
  pdf: 'itinerary.pdf',
} as const;

const landscape = () =>
  png(800, 600, (x, y) => {
    // y grows downwards. The nearer hill is tested first, so it hides the farther one and the sky.
    if (y > 470 + 30 * Math.sin(x / 130 + 2)) return 0x3f9b5c;
    if (y > 360 + 60 * Math.sin(x / 110)) return 0x7cc08d;
    return Math.hypot(x - 590, y - 150) < 60 ? 0xffd666 : 0xbfe2f7;
  });

/** A sheet with a heading, lines of text and a stamp. */
const paper = (ground: number, heading: number) => () =>
  png(600, 800, (x, y) => {
    if (x < 50 || x > 550 || y < 40 || y > 760) return ground;
    if (Math.abs(Math.hypot(x - 430, y - 650) - 55) < 5) return 0xd9483b;
    if (y > 110 && y < 150 && x > 170 && x < 430) return heading;
    // Line ends vary by row: y 220 is in row 5, 5 * 53 % 150 is 115, and so the line stops before
    // x 385.
    const end = 500 - ((Math.floor(y / 44) * 53) % 150);
    return y > 200 && y < 560 && y % 44 < 12 && x > 100 && x < end ? 0xc5cad3 : 0xffffff;
  });

function pdfOf(lines: string[]): Buffer {
  // Unescaped parentheses or backslashes would break the PDF string. Whatever isn't printable
  // ASCII becomes a question mark, which keeps character counts equal to byte counts for `/Length`
  // and the offsets.
  const shown = lines.map((line) => `(${line.replace(/[\\()]/g, '\\$&').replace(/[^ -~]/g, '?')}) '`);
  const stream = `BT /F1 14 Tf 24 TL 72 790 Td ${shown.join(' ')} ET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${stream.length} >>\nstream\n${stream}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let body = '%PDF-1.4\n';
  let table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  for (const [index, object] of objects.entries()) {
    // Taken before the object is appended, as the entry must point at the object's first byte.
    table += `${String(body.length).padStart(10, '0')} 00000 n \n`;
    body += `${index + 1} 0 obj\n${object}\nendobj\n`;
  }
  return Buffer.from(
    `${body}${table}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${body.length}\n%%EOF\n`,
  );
}

const makers = new Map<string, () => Buffer>([
  [sample.photo, landscape],
  [sample.receipt, paper(0xd8c3a5, 0x39404d)],
  [sample.note, paper(0xcfdbe8, 0x2f6fd0)],
  [sample.pdf, () => pdfOf(['Itinerary', 'Monday 08:00  Train to Suzhou', 'Tuesday 17:30  Train back'])],
]);

/** Listing a sample costs nothing: it is drawn when its content is first read. */
export function sampleFile(name: string): StoredFile | undefined {
  const make = makers.get(name);
  return (
    make && {
      name,
      mime: name.endsWith('.pdf') ? 'application/pdf' : 'image/png',
      get content() {
        const content = make();
        makers.set(name, () => content);
        return content;
      },
    }
  );
}
