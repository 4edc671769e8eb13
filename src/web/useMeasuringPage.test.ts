/*
 * Checks what `readPageMessage` takes from raw messages under its default links and height limit.
 */
import { readPageMessage } from './useMeasuringPage';

const message = (type: string, data: unknown) => JSON.stringify({ type, data });

// An empty object means neither link nor height. 1e9 is cut to 3000; -5 has no type, so it counts
// as a height and fails `> 0`; `%zz` makes the decoding throw.
test.each([
  [message('height', '120'), { height: 120 }],
  [encodeURIComponent(encodeURIComponent(message('height', 40))), { height: 40 }],
  [message('height', 1e9), { height: 3000 }],
  [message('height', 'tall'), {}],
  [message('url', 'https://example.com/a'), { link: 'https://example.com/a' }],
  [message('url', 'mailto:a@b.c'), { link: 'mailto:a@b.c' }],
  [message('url', 'tel:110'), { link: 'tel:110' }],
  [message('url', 'intent://pay'), {}],
  [message('url', 'javascript:alert(1)'), {}],
  [message('url', 'zarn://punch'), {}],
  ['{"data":-5}', {}],
  ['no JSON', {}],
  ['%zz', {}],
])('the page says %s', (told, asked) => expect(readPageMessage(told)).toEqual(asked));
