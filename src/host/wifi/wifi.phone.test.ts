/*
 * Feeds made-up states of NetInfo to the phone's Wi-Fi functions and looks at what they make of
 * them.
 */
import * as NetInfo from '@react-native-community/netinfo';
import { getWifiConnectionInfo, wifiEnabled } from './index.ts';

// `configure` is needed as well: the module under test calls it while it loads.
jest.mock('@react-native-community/netinfo', () => ({ configure: jest.fn(), fetch: jest.fn() }));

const tells = (state: object) =>
  jest.mocked(NetInfo.fetch).mockResolvedValue({ type: 'wifi', ...state } as NetInfo.NetInfoState);

// In the first row "4", "0" and "1" are padded to "04", "00" and "01".
test.each([
  ['an iPhone, without leading zeros', { ssid: 'Staff', bssid: '3c:4:6a:0:22:1' }, '3c:04:6a:00:22:01'],
  ['a phone that may not tell', { bssid: '02:00:00:00:00:00' }, undefined],
  ['an iPhone that may not tell', { ssid: null, bssid: null }, undefined],
  ['a phone without Wi-Fi', {}, undefined],
  ['nobody', null, undefined],
])('the access point, as told by %s', async (_, details, BSSID) => {
  tells({ details });
  expect((await getWifiConnectionInfo())?.BSSID).toBe(BSSID);
});

test('Wi-Fi only counts as off where the phone says so', async () => {
  tells({ isWifiEnabled: false, details: {} });
  expect(await wifiEnabled()).toBe(false);
  // `isWifiEnabled` is missing here, so the fallback to true decides.
  tells({ details: null });
  expect(await wifiEnabled()).toBe(true);
});
