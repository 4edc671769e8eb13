/**
 * Checks the phone's beacon host against a fake native module, or none: what it reports of
 * Bluetooth and permissions, and that at most one search keeps its listener.
 */
const removed = jest.fn();
const native = {
  isOn: async () => true,
  addListener: jest.fn(() => ({ remove: removed })),
  startRanging: async () => {},
  stopRanging: async () => {},
};

/**
 * Loads the host anew, so that each test decides which native module it finds; null is a build
 * without one.
 */
function load(module: typeof native | null): typeof import('./index.ts') {
  jest.resetModules();
  jest.doMock('expo', () => ({ requireOptionalNativeModule: () => module }));
  return require('./index.ts');
}

test('a build that can’t hear beacons says so, and goes on', async () => {
  const { canRangeBeacons, bluetoothEnabled, startBrightBeaconsRanging } = load(null);
  startBrightBeaconsRanging(['A'], () => {});
  expect([canRangeBeacons, await bluetoothEnabled()]).toEqual([false, false]);
});

test('an app that Android keeps from nearby devices knows why it hears nothing', async () => {
  const host = load(native);
  // Required only after `load`, which has emptied the module registry: a copy imported earlier
  // would not be the one the host uses, and the changes below would miss it.
  const react: typeof import('react-native') = require('react-native');
  jest.replaceProperty(react.Platform, 'OS', 'android');
  // From API level 31 on, Android has nearby devices as a permission of their own.
  jest.spyOn(react.Platform, 'Version', 'get').mockReturnValue(31);
  const check = jest.spyOn(react.PermissionsAndroid, 'check').mockResolvedValue(false);
  jest.spyOn(react.PermissionsAndroid, 'request').mockResolvedValue('denied');
  const state = async () => [await host.bluetoothEnabled(), await host.lacksNearbyDevices()];
  expect(await state()).toEqual([false, true]);
  check.mockResolvedValue(true);
  expect(await state()).toEqual([true, false]);
  jest.restoreAllMocks();
});

test('whoever searched before hears no more of it', () => {
  const { startBrightBeaconsRanging, stopBrightBeaconsRanging } = load(native);
  startBrightBeaconsRanging(['A'], () => {});
  startBrightBeaconsRanging(['B'], () => {});
  // The second start has removed the first listener; stopping then removes the second.
  expect(removed).toHaveBeenCalledTimes(1);
  stopBrightBeaconsRanging();
  expect(removed).toHaveBeenCalledTimes(2);
});
