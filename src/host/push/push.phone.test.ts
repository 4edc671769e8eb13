import { onNotificationOpened } from './index.ts';

const msg = '{"messageType":3}';
let mockRequest: object;

jest.mock('expo-notifications', () => ({
  getLastNotificationResponse: () => ({ notification: { request: mockRequest } }),
  clearLastNotificationResponse() {},
  addNotificationResponseReceivedListener: () => ({ remove() {} }),
}));

test.each([
  ['Android', { content: { data: { msg } }, trigger: { type: 'push', channelId: null } }],
  ['iOS', { content: { data: null }, trigger: { type: 'push', payload: { aps: { alert: 'Sign' }, msg } } }],
])('a notice that started the app tells what came with it on %s', async (_, request) => {
  mockRequest = request;
  const payload = await new Promise((opened) => onNotificationOpened(opened));
  expect(payload).toMatchObject({ msg });
});
