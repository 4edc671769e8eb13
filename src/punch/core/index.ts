/*
 * Gathers the punch core behind one entrance for the screens. Helpers that need no running punch
 * are bundled into one plain object, while a punch itself begins with a factory that joins a way
 * of punching to the caller's options in a new `PunchFlow`. The texts are imported first, for
 * their side effect alone. The switches are spread last into the bundle: one named like an earlier
 * entry would replace it, and their values are copied when the module loads. Types and smaller
 * helpers are passed on by name.
 */
import '@/punch/texts';
import { checkCameraPermission } from '@/host/camera';
import { beaconMethod } from './attempt/beacon';
import { codeMethod, withAllChecks } from './attempt/code';
import { PunchFlow } from './attempt/flow';
import { gpsMethod } from './attempt/gps';
import type { FlowOptions } from './attempt/state';
import { wifiMethod } from './attempt/wifi';
import { checkIfNeedInfo, saveUpdateBeaconInfo } from './boxes/upkeep';
import { checkHasEnterFace, getLimitPunchRules } from './limits';
import { getDistanceNew, isPointInPolygon } from './matching/geometry';
import {
  getBeaconLocalMatchByServerError,
  getBTHDeviceutcOffset,
  getGPSLocalMatchByServerError,
  getWifiLocalMatchByServerError,
} from './matching/localMatch';
import {
  askForConfigAhead,
  askForMissingPlaces,
  getDefaultPunchType,
  getLatestUUID,
  getLocation,
  getPunchConfig,
  init,
  startBeaconScanAdvance,
} from './punchService';
import { getPunchRecordResult } from './records/history';
import { submitBeforeLeaving, submitOffline } from './records/queue';
import * as switches from './switches';

/** What the punch screens share, beside the punch itself. */
export const PunchService = {
  init,
  askForConfigAhead,
  askForMissingPlaces,
  getPunchConfig,
  getDefaultPunchType,
  getLimitPunchRules,
  checkHasEnterFace,
  checkCameraPermission,
  getLocation,
  getLatestUUID,
  getPunchRecordResult,
  submitOffline,
  submitBeforeLeaving,
  startBeaconScanAdvance,
  checkIfNeedInfo,
  saveUpdateBeaconInfo,
  getBeaconLocalMatchByServerError,
  getGPSLocalMatchByServerError,
  getWifiLocalMatchByServerError,
  getBTHDeviceutcOffset,
  getDistanceNew,
  isPointInPolygon,
  ...switches,
};

/** The ways to punch. */
export const createGpsPunch = (options: FlowOptions): PunchFlow => new PunchFlow(gpsMethod, options);
/**
 * A new flow comes from every call, but `wifiMethod` is a single object. Whatever its module
 * holds, such as the watch on network changes, is therefore shared by all Wi-Fi flows.
 */
export const createWifiPunch = (options: FlowOptions): PunchFlow => new PunchFlow(wifiMethod, options);
export const createBeaconPunch = (options: FlowOptions): PunchFlow => new PunchFlow(beaconMethod, options);
/**
 * The config goes through `withAllChecks` before the flow sees it. It stands after the spread so
 * that it wins over the caller's own, and the caller's options object stays as it was.
 */
export const createCodePunch = (options: FlowOptions): PunchFlow =>
  new PunchFlow(codeMethod, { ...options, config: withAllChecks(options.config) });

export type { PunchFlow } from './attempt/flow';
export { readPunchCode } from './attempt/payload';
export type {
  CaptureRequest,
  FlowOptions,
  PunchedNow,
  PunchState,
  PunchStep,
  ReasonRequest,
} from './attempt/state';
export { mayPunchOffline, type OfflinePunchConfig } from './matching/snapshot';
export { promptFor } from './prompts';
export { PunchConfig } from './punchConfig';
export { type PunchTypeChoice, punchTypeTitle } from './punchService';
export { countedPunches, summarize } from './records/count';
export {
  getPhonePunches,
  getUnclearPunches,
  getValidPunches,
  isUnclear,
  loadPunches,
  type PunchEntry,
} from './records/history';
export { UNKNOWN } from './records/offlineData';
export { Upload } from './records/recorder';
export { describeShift, plannedShift, type Schedule, type ShiftText, shiftTimes } from './records/shift';
export { claimPunches, disclaimPunches, unclaimedPunches } from './records/unclaimed';
export { joined, phoneClock, phoneDate, type WallTime } from './time/clock';
export { isPreviousStepExpired, PunchTimerService, punchWait } from './time/timers';
export type { PunchType, PunchTypeConfig } from './types';
