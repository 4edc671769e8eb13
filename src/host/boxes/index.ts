import { requireOptionalNativeModule } from 'expo';
import type { BoxHost } from './types';

/**
 * Each maker of boxes has a kit of its own, which only builds for its customers may carry: as a native module of this
 * name, with these very functions. Without one no box can be reached, which no punch waits for.
 */
const kit = requireOptionalNativeModule<BoxHost>('ZarnBeaconBoxes');

export const canReachBoxes: BoxHost['canReachBoxes'] = kit !== null;
export const getBeaconInfo: BoxHost['getBeaconInfo'] = async (macAddress) => kit?.getBeaconInfo(macAddress);
export const setBeaconInfo: BoxHost['setBeaconInfo'] = async (...box) =>
  kit ? kit.setBeaconInfo(...box) : false;
export const scanFor3GBTDevice: BoxHost['scanFor3GBTDevice'] = async (macAddress) =>
  kit ? kit.scanFor3GBTDevice(macAddress) : [];
export const stopScanFor3GBTDevice: BoxHost['stopScanFor3GBTDevice'] = () => kit?.stopScanFor3GBTDevice();
export const connect3GBTDeviceWithMacAddress: BoxHost['connect3GBTDeviceWithMacAddress'] = async (...box) =>
  kit ? kit.connect3GBTDeviceWithMacAddress(...box) : false;
export const set3GBTDeviceConfig: BoxHost['set3GBTDeviceConfig'] = async (...box) =>
  kit ? kit.set3GBTDeviceConfig(...box) : false;
export const disconnect3GBTDevice: BoxHost['disconnect3GBTDevice'] = () => kit?.disconnect3GBTDevice();
export const getiBeaconDeviceInfo: BoxHost['getiBeaconDeviceInfo'] = async (box) =>
  kit ? kit.getiBeaconDeviceInfo(box) : undefined;
