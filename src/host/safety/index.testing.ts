import type { FingerCheck, SafetyHost } from './types';

/** What the phone of the running test is like. */
export const phone = { finding: '0', canEvaluatePolicy: false, finger: 'none' as FingerCheck };

export const safeAppDeviceCheck: SafetyHost['safeAppDeviceCheck'] = async () => phone.finding;

export const canEvaluatePolicy: SafetyHost['canEvaluatePolicy'] = async () => phone.canEvaluatePolicy;

export const evaluatePolicy: SafetyHost['evaluatePolicy'] = async () => phone.finger;
