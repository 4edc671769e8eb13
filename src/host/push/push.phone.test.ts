/*
 * Runs onNotificationOpened against a fake expo-notifications and checks which payloads reach the
 * listener. Each call of it plays one start of the app: the fake hands out mockNotice as the last
 * response, and later taps go through mockTap. On Android the opened notices stay in a file
 * between these starts, so the steps of the second test build on each other and can't be
 * reordered.
 */
import { File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import { onNotificationOpened } from './index.ts';

const msg = '{"messageType":3}';
/** What the phone hands to each start of the app. */
let mockNotice: object;
/**
 * Set when the code under test adds its listener, so a start must have finished before a tap.
 */
let mockTap: (response: object) => void;

jest.mock('expo-notifications', () => ({
  getLastNotificationResponse: () => ({ notification: mockNotice }),
  clearLastNotificationResponse() {},
  addNotificationResponseReceivedListener(listener: typeof mockTap) {
    mockTap = listener;
    return { remove() {} };
  },
}));

test.each([
  ['Android', { content: { data: { msg } }, trigger: { type: 'push', channelId: null } }],
  ['iOS', { content: { data: null }, trigger: { type: 'push', payload: { aps: { alert: 'Sign' }, msg } } }],
])('a notice that started the app tells what came with it on %s', async (_, request) => {
  mockNotice = { request };
  const payload = await new Promise((opened) => onNotificationOpened(opened));
  expect(payload).toMatchObject({ msg });
});

test('Android’s restarted app leaves the notice alone that it is handed again, but no new one of that name', async () => {
  const notice = (data: string, date = 1, identifier = 'reminder') => ({
    date,
    request: { identifier, content: { data }, trigger: null },
  });
  const opened = jest.fn();
  const start = async () => {
    onNotificationOpened(opened);
    // The library is imported dynamically, so the listener is called only after pending promises
    // have run.
    await new Promise(setImmediate);
    const payloads = opened.mock.calls.flat();
    opened.mockClear();
    return payloads;
  };
  mockNotice = notice('Monday');
  expect(await start()).toEqual(['Monday']);
  // Off Android nothing is looked up or remembered, so the same notice is told twice.
  expect(await start()).toEqual(['Monday']);

  jest.replaceProperty(Platform, 'OS', 'android');
  expect(await start()).toEqual(['Monday']);
  // As many as are remembered.
  for (let date = 2; date < 50; date++) mockTap({ notification: notice(`day ${date}`, date) });
  // Same date as day 2 but another identifier, so it counts as new. Days 2 to 49 make 48 calls,
  // this one the 49th; with Monday the file now holds 50 lines.
  mockTap({ notification: notice('other', 2, 'message') });
  expect(opened).toHaveBeenCalledTimes(49);
  opened.mockClear();
  // Monday is known, and being handed again moves it to the end of the file. Friday then pushes
  // out day 2 instead of Monday.
  expect(await start()).toEqual([]);
  mockTap({ notification: notice('Friday', 50) });
  expect(opened.mock.calls).toEqual([['Friday']]);
  opened.mockClear();
  expect(await start()).toEqual([]);

  new File(Paths.document, 'opened-notices.txt').delete();
  expect(await start()).toEqual(['Monday']);
});
