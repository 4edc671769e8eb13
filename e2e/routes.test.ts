/*
 * Compares the sorted registered routes with those on the tours, so a missing, unknown or twice
 * toured route fails.
 */
import assert from 'node:assert/strict';
import { drive, flow } from './harness';
import { tours } from './routes/index';

flow('every registered route is on exactly one tour of e2e/routes', {}, async ({ page }) => {
  const registered = await drive<string[]>(page, 'registered');
  const visited = tours.flatMap(({ visits }) => Object.keys(visits));
  assert.deepEqual(visited.sort(), registered.sort());
});
