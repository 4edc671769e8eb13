/*
 * Defines the device type codes and answers how a type looks and whether it is a point.
 */
import '../texts';

export const DeviceTypeConsts = {
  APP_DEVICE_TYPE_BHT: '3',
  APP_DEVICE_TYPE_CODE: '5',
  APP_DEVICE_TYPE_GPS: '9',
  APP_DEVICE_TYPE_WIFI: '11',
} as const;

/**
 * Serves type '5', which has no entry in looks, and is also the fallback: an unlisted '7' gets the
 * same icon and name.
 */
const code = { icon: 'token_code', title: 'mobile.module.temporaryauth.device.code' };

const looks: Record<string, typeof code> = {
  [DeviceTypeConsts.APP_DEVICE_TYPE_BHT]: {
    icon: 'token_bluetooth',
    title: 'mobile.module.temporaryauth.device.bht',
  },
  [DeviceTypeConsts.APP_DEVICE_TYPE_WIFI]: {
    icon: 'token_wifi',
    title: 'mobile.module.temporaryauth.device.wifi',
  },
  [DeviceTypeConsts.APP_DEVICE_TYPE_GPS]: {
    icon: 'token_location',
    title: 'mobile.module.temporaryauth.device.gps',
  },
};

/** Its icon, and the key of its name. */
export const lookOfType = (type: string) => looks[type] ?? code;

/**
 * True for '9' and '5', the types that DeviceTypes opens in GpsStatus.
 */
export const isPoint = (type: string) =>
  type === DeviceTypeConsts.APP_DEVICE_TYPE_GPS || type === DeviceTypeConsts.APP_DEVICE_TYPE_CODE;
