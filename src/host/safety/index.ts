import { isRootedExperimentalAsync } from 'expo-device';
import { fakeGpsCheck } from '@/host/location';
import { untilOnShow } from '@/host/shared/onShow';
import type { SafetyHost } from './types';

export const safeAppDeviceCheck: SafetyHost['safeAppDeviceCheck'] = async () => {
  // Phones don't list their apps, but Android marks the positions that one of them has made up.
  if ((await fakeGpsCheck()) === 'mocked') return '1';
  return (await isRootedExperimentalAsync().catch(() => false)) ? '4' : '0';
};

/** Few people use it, and every start would load it. */
const authentication = () => import('expo-local-authentication');

export const canEvaluatePolicy: SafetyHost['canEvaluatePolicy'] = async () =>
  (await authentication()).isEnrolledAsync();

export const evaluatePolicy: SafetyHost['evaluatePolicy'] = async (reason, cancelLabel) => {
  const { authenticateAsync } = await authentication();
  // The phone's own code is no substitute: others may know it.
  const options = { promptMessage: reason, cancelLabel, disableDeviceFallback: true, fallbackLabel: '' };
  await untilOnShow();
  const answer = await authenticateAsync(options).catch(() => undefined);
  if (answer?.success) return 'accepted';
  if (answer?.error === 'authentication_failed') return 'refused';
  return answer?.error === 'lockout' ? 'locked' : 'none';
};
