import {
  createBeaconPunch,
  createCodePunch,
  createGpsPunch,
  createWifiPunch,
  type FlowOptions,
  type PunchFlow,
  type PunchState,
  type PunchType,
} from '@/punch/core';
import { beaconStatus, codeStatus, type PlaceStatus, placeStatus, wifiStatus } from './faces';

/** What the punch pages show of one way to punch. */
export interface PunchWay {
  create(options: FlowOptions): PunchFlow;
  /** The line above the button. */
  status(state: PunchState): PlaceStatus;
  /** In the bar, and in that line: both are names of icons; the latter has a green twin. */
  menuIcon: string;
  icon: string;
  /** What the page that finds out why somebody can't punch calls it. */
  health?: 'gps' | 'wifi';
  /** Shows the name of the place where the phone is. */
  hasAddress?: boolean;
  /** A press opens the camera, to read a code. */
  isByCode?: boolean;
}

export const ways: Record<PunchType, PunchWay> = {
  APP_GPS: {
    create: createGpsPunch,
    status: placeStatus,
    menuIcon: 'menu_icon_gps',
    icon: 'clock_type_gps',
    health: 'gps',
    hasAddress: true,
  },
  APP_Wifi: {
    create: createWifiPunch,
    status: wifiStatus,
    menuIcon: 'menu_icon_wifi',
    icon: 'clock_type_wifi',
    health: 'wifi',
  },
  APP_BHT: {
    create: createBeaconPunch,
    status: beaconStatus,
    menuIcon: 'menu_icon_bluetooth',
    icon: 'clock_type_bht',
  },
  APP_QR: {
    create: createCodePunch,
    status: codeStatus,
    menuIcon: 'menu_icon_scan',
    icon: 'clock_type_scan',
    hasAddress: true,
    isByCode: true,
  },
};
