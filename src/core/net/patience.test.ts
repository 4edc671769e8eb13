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
