/*
 * Checks when `explainPermission` shows its reason on Android, with the texts that importing the
 * i18n module registers.
 */
import { Alert, Platform } from 'react-native';
import '@/core/i18n';
import { explainPermission } from '@/host/shared/permissionTips';

test('Android tells why before it asks: once, and not where no question follows', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  // Presses the first button at once, as nobody is there to answer the alert.
  const alert = jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _text, buttons) => buttons?.[0]?.onPress?.());
  await explainPermission('requestCamera', async () => ({ granted: true }));
  await explainPermission('requestCamera', async () => ({ granted: false, canAskAgain: false }));
  expect(alert).not.toHaveBeenCalled();
  // Two refusals that leave room for asking again bring one alert between them.
  for (const _ of [1, 2]) await explainPermission('requestCamera', async () => ({ granted: false }));
  expect(alert.mock.calls.map(([, reason]) => reason)).toEqual([expect.stringMatching(/camera/i)]);
});
