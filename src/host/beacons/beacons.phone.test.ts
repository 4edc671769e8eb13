const removed = jest.fn();
const native = {
  isOn: async () => true,
  addListener: jest.fn(() => ({ remove: removed })),
  startRanging: async () => {},
  stopRanging: async () => {},
};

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

test('whoever searched before hears no more of it', () => {
  const { startBrightBeaconsRanging, stopBrightBeaconsRanging } = load(native);
  startBrightBeaconsRanging(['A'], () => {});
  startBrightBeaconsRanging(['B'], () => {});
  expect(removed).toHaveBeenCalledTimes(1);
  stopBrightBeaconsRanging();
  expect(removed).toHaveBeenCalledTimes(2);
});
