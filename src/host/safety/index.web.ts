import type { SafetyHost } from './types';

export const safeAppDeviceCheck: SafetyHost['safeAppDeviceCheck'] = async () => '0';

export const canEvaluatePolicy: SafetyHost['canEvaluatePolicy'] = async () => false;

export const evaluatePolicy: SafetyHost['evaluatePolicy'] = async () => 'none';
