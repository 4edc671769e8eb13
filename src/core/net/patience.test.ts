/*
 * Checks the order in which inTurn sends requests, by holding their answers back and recording
 * what has set out. The count of requests under way is shared by the whole module, so each test
 * has to answer all the patient ones it sent, or the next would start with fewer places.
 */
import { inTurn } from './patience';

/**
 * A timer fires after the pending promise callbacks, so by then an answer has freed its place and
 * started the next request.
 */
const soon = () => new Promise((done) => setTimeout(done));

test('what the tabs ask for leaves room for a punch, and is all sent in the end', async () => {
  const sent: string[] = [];
  const answers = new Map<string, () => void>();
  const send = (url: string) =>
    inTurn(url, () => {
      sent.push(url);
      return new Promise<void>((answer) => answers.set(url, answer));
    });
  const tabs = ['createAccid', 'getUnreadInfo', 'getMyLeaveData', 'updateEmployeeRedis', 'getScheduleInfo'];
  const all = Promise.all(tabs.map(send));
  // updateEmployeeRedis may only start when none is under way, and getScheduleInfo only below
  // three, so both wait.
  expect(sent).toEqual(['createAccid', 'getUnreadInfo', 'getMyLeaveData']);
  void send('MatchOptimalLocationInfo');
  expect(sent).toHaveLength(4);

  answers.get('createAccid')!();
  await soon();
  // Two are still under way: too many for updateEmployeeRedis with its limit of 1, though it has
  // waited longer, but few enough for getScheduleInfo.
  expect(sent.at(-1)).toBe('getScheduleInfo');
  for (const url of ['getUnreadInfo', 'getMyLeaveData', 'getScheduleInfo']) answers.get(url)!();
  await soon();
  answers.get('updateEmployeeRedis')!();
  await all;
});

test('a slow service holds up no other for long, and when all are slow a connection stays free', async () => {
  jest.useFakeTimers();
  const sent: string[] = [];
  const answers: (() => void)[] = [];
  const send = (url: string, isSlow: boolean) =>
    inTurn(url, async () => {
      sent.push(url);
      if (isSlow) await new Promise<void>((answer) => answers.push(answer));
    });
  for (let card = 0; card < 3; card += 1) void send('getScheduleInfo', true);
  const others = ['getUnreadInfo', 'saas/announcement', 'createAccid'];
  for (const url of others) void send(url, false);
  expect(sent).toHaveLength(3);
  // After 1500 ms the limit of those waiting rises to 4. Three are stuck, so each quick one takes
  // the fourth place in turn.
  await jest.advanceTimersByTimeAsync(2000);
  expect(sent.slice(3)).toEqual(others);

  for (const url of others) void send(url, true);
  await jest.advanceTimersByTimeAsync(2000);
  // Three cards, three quick ones and one slow one make seven; with four under way the last two
  // must wait for an answer.
  expect(sent).toHaveLength(7);
  while (answers.length > 0) {
    answers.shift()!();
    await jest.advanceTimersByTimeAsync(0);
  }
  expect(sent).toHaveLength(9);
  jest.useRealTimers();
});
