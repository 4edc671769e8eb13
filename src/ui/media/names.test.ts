/*
 * Reads the source files as text, collects the names written on Icon and Picture elements, and
 * expects each to be in its table.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { shapes } from './iconShapes';
import { drawings } from './picture';

const src = join(__dirname, '..', '..');
const sources = readdirSync(src, { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file) && !/\.(test|web)\./.test(file))
  .map((file) => ({ file, text: readFileSync(join(src, file), 'utf8') }));

test('every icon and picture that a screen names has been drawn', () => {
  // Requiring such a file runs its call, without which its names would count as missing.
  for (const { file, text } of sources) {
    if (/^add(Icons|Pictures)\(/m.test(text)) require(join(src, file));
  }
  // Finds only quoted names: name="back" is checked, name={x} is passed over.
  const missing = (element: string, table: object) =>
    sources.flatMap(({ file, text }) =>
      [...text.matchAll(new RegExp(`<${element}\\b[^>]*?\\sname="([^"]+)"`, 'g'))]
        .filter(([, name]) => !(name! in table))
        .map(([, name]) => `${file}: ${name}`),
    );
  expect([...missing('Icon', shapes), ...missing('Picture', drawings)]).toEqual([]);
});
