import type { SafetyHost } from './safety.types';

/** What the phone of the running test is like. */
export const phone = { finding: '0', canEvaluatePolicy: false };

export const safeAppDeviceCheck: SafetyHost['safeAppDeviceCheck'] = async () => phone.finding;

export const canEvaluatePolicy: SafetyHost['canEvaluatePolicy'] = async () => phone.canEvaluatePolicy;
