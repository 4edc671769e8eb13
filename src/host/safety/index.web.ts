import { canSimulate } from '@/host/shared/surroundings';
import type { SafetyHost } from './types';

export const safeAppDeviceCheck: SafetyHost['safeAppDeviceCheck'] = async () => '0';

export const canEvaluatePolicy: SafetyHost['canEvaluatePolicy'] = async () => canSimulate;

/** On the simulated phone the browser's own question stands in for the sensor. */
export const evaluatePolicy: SafetyHost['evaluatePolicy'] = async (reason) =>
  canSimulate && window.confirm(reason) ? 'accepted' : 'none';
