/*
 * Drives the queue in requestPermission by hand: each request stays open until the test calls its
 * entry in answers, so the order of the questions can be seen.
 */
import { requestPermission } from './permission';

test('what is granted is not asked for, and of several questions one comes after the other', async () => {
  const granted = new Set(['location']);
  const asked: string[] = [];
  const answers: (() => void)[] = [];
  const ask = (name: string) =>
    requestPermission(
      async () => ({ granted: granted.has(name) }),
      () => {
        asked.push(name);
        return new Promise<void>((answer) => answers.push(answer));
      },
    );
  const answered = Promise.all([ask('location'), ask('camera'), ask('bluetooth'), ask('camera')]);
  const next = () => new Promise(setImmediate);
  await next();
  expect(asked).toEqual(['camera']);
  granted.add('camera');
  answers[0]!();
  await next();
  expect(asked).toEqual(['camera', 'bluetooth']);
  answers[1]!();
  // Bluetooth was answered but never granted, hence false. The second camera call finds the grant
  // of the first and asks nothing, which leaves two questions for four calls.
  expect(await answered).toEqual([true, true, false, true]);
  expect(asked).toHaveLength(2);
});
