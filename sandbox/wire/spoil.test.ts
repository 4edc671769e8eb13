/*
 * Runs the spoiler over sixty fixed seeds, to check that its choices repeat, that its list of
 * changes agrees with the content, and that it reaches into sealed data.
 */
import { sealed, unsealed } from './ciphers';
import { bare } from './endpoint';
import { spoil } from './spoil';

const seeds = Array.from({ length: 60 }, (_, seed) => String(seed));
const record = { Name: 'Joy', List: [{ Hours: 8 }] };

test('a seed spoils a reply in the same way each time, and tells of every change', () => {
  const reply = bare({ result: true, data: record });
  const all = seeds.map((seed) => spoil(reply, seed));
  expect(seeds.map((seed) => spoil(reply, seed))).toEqual(all);
  // No changes listed must mean the same content, and a listed change must show in it.
  for (const one of all) expect(one.changes.length > 0).toBe(one.reply.content !== reply.content);
  expect(all.flatMap(({ changes }) => changes)).toEqual(
    expect.arrayContaining(['HTML', 'nothing', 'data.List: null in the list']),
  );
});

test('a sealed record is spoiled under its seal', () => {
  const reply = bare({ result: true, data: sealed(record) });
  const { reply: spoiled } = seeds
    .map((seed) => spoil(reply, seed))
    .find(({ changes }) => changes.includes('data.List: null in the list'))!;
  // The data still opens, so the null went in before sealing.
  expect(unsealed(JSON.parse(String(spoiled.content)).data)?.List).toContain(null);
});
