/*
 * Holds the fixed tables of attendance exceptions and of the reasons for appealing them.
 */
import type { Text } from '../data/text';

/** Late, left early, no punch, and a whole day without one. */
export type ExceptionType = 'F' | 'G' | 'M' | 'H';

/**
 * An appeal has to send the key and its code as a pair, for example M with MISSING.
 */
export const exceptionKinds: Record<ExceptionType, { id: string; code: string; name: Text }> = {
  F: { id: '1', code: 'LATE', name: { en: 'Late', zh: '迟到' } },
  G: { id: '2', code: 'EARLY', name: { en: 'Left early', zh: '早退' } },
  M: { id: '3', code: 'MISSING', name: { en: 'No punch', zh: '漏打卡' } },
  H: { id: '5', code: 'ABSENT', name: { en: 'Absent', zh: '旷工' } },
};

export const exceptionTypes = Object.keys(exceptionKinds) as ExceptionType[];

/**
 * With R1 or R2 an appeal may give a time other than the planned one; with R3 or R4 it must repeat
 * the planned time.
 */
export const reasons: { id: string; text: Text; correctsTime: boolean }[] = [
  { id: 'R1', text: { en: 'Forgot to punch', zh: '忘记打卡' }, correctsTime: true },
  { id: 'R2', text: { en: 'The device was out of order', zh: '考勤设备故障' }, correctsTime: true },
  { id: 'R3', text: { en: 'Out on business', zh: '因公外出' }, correctsTime: false },
  { id: 'R4', text: { en: 'Public transport was late', zh: '公共交通延误' }, correctsTime: false },
];
