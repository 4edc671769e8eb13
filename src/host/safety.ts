/*
 * Checks for root and for usable biometrics. A root check that fails counts as not rooted and
 * gives "0".
 */
import { isRootedExperimentalAsync } from 'expo-device';
import { canUseBiometricAuthentication } from 'expo-secure-store';
import type { SafetyHost } from './safety.types';

export const safeAppDeviceCheck: SafetyHost['safeAppDeviceCheck'] = async () =>
  (await isRootedExperimentalAsync().catch(() => false)) ? '4' : '0';

export const canEvaluatePolicy: SafetyHost['canEvaluatePolicy'] = async () => canUseBiometricAuthentication();
