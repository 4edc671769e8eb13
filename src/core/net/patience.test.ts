import { inTurn } from './patience';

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
  expect(sent).toEqual(['createAccid', 'getUnreadInfo', 'getMyLeaveData']);
  void send('MatchOptimalLocationInfo');
  expect(sent).toHaveLength(4);

  answers.get('createAccid')!();
  await soon();
  expect(sent.at(-1)).toBe('getScheduleInfo');
  for (const url of ['getUnreadInfo', 'getMyLeaveData', 'getScheduleInfo']) answers.get(url)!();
  await soon();
  answers.get('updateEmployeeRedis')!();
  await all;
});

test('a service that does not answer holds up no other for long', async () => {
  jest.useFakeTimers();
  const sent: string[] = [];
  const send = (url: string) =>
    inTurn(url, () => {
      sent.push(url);
      return new Promise<void>(() => {});
    });
  for (let card = 0; card < 3; card += 1) void send('getScheduleInfo');
  const others = ['getUnreadInfo', 'saas/announcement', 'createAccid'];
  others.forEach((url) => void send(url));
  expect(sent).toHaveLength(3);
  await jest.advanceTimersByTimeAsync(2000);
  expect(sent.slice(3)).toEqual(others);
  jest.useRealTimers();
});
