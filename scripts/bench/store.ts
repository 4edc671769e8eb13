/** Reading a record by its key must cost the same however many there are. */
import Module from 'node:module';

// The store runs here on the twins that stand in for a phone.
const resolver = Module as unknown as { _resolveFilename(name: string, ...rest: unknown[]): string };
const resolve = resolver._resolveFilename;
resolver._resolveFilename = (name, ...rest) => {
  const twins = /^(@\/host\/|\.)/.test(name) ? [`${name}.testing`, `${name}/index.testing`] : [];
  for (const twin of twins) {
    try {
      return resolve(twin, ...rest);
    } catch {}
  }
  return resolve(name, ...rest);
};

const { LocalStore } = require('../../src/core/db') as typeof import('../../src/core/db');

const READS = 200_000;

function microsecondsPerRead(rows: number): number {
  LocalStore.write((tx) => {
    tx.delete(LocalStore.all('CardRecord'));
    for (let at = 0; at < rows; at++) {
      tx.create('CardRecord', { user_id: 'employee', imagekey: `image-${at}`, carddate: '2024-01-01' });
    }
  });
  let best = Number.POSITIVE_INFINITY;
  for (let round = 0; round < 5; round++) {
    const start = performance.now();
    for (let read = 0; read < READS; read++) {
      const imagekey = `image-${(read % 10) * (rows / 10)}`;
      if (LocalStore.first('CardRecord', { imagekey })?.imagekey !== imagekey)
        throw new Error('wrong record');
    }
    best = Math.min(best, performance.now() - start);
  }
  return (best * 1000) / READS;
}

// The first one warms up.
const [, few, many] = [10, 10, 10_000].map(microsecondsPerRead) as [number, number, number];
console.log(`Local record by its key: ${few.toFixed(2)} µs among 10, ${many.toFixed(2)} µs among 10,000`);
if (many > few * 3) process.exitCode = 1;
