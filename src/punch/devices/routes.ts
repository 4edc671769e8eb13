/*
 * Declares the events and route parameters of the device set-up screens and maps each route name
 * to the module that holds its screen. The declarations merge into the shared event and route
 * types, so code that uses those types sees the names listed here. A screen's module is loaded
 * through a dynamic import when its entry is called.
 */
import type { Routes } from '@/core/routes';
import type { ScannedBox } from '@/host/boxes/types';
import type { Place } from '@/host/places/types';
import type { Device } from './services/devices';
import type { RangeChoice } from './services/errorRange';
import type { MatchedBox } from './services/renumbering';
import type { ServerBox } from './services/thirdGenBoxes';

declare module '@/core/events' {
  interface AppEvents {
    /** The temporary authorization has ended. */
    TOKEN_INVALID: undefined;
    /**
     * Sent by the button of the success page, just before it returns to `TemporaryAuth`.
     */
    ADD_DEVICE_SUCCESS: undefined;
  }
}

declare module '@/core/routes' {
  interface RouteParams {
    /** The person's temporary authorizations to set up punch devices. */
    AuthorizationType:
      | { language?: string; fromPush?: boolean; notiData?: unknown; onLoadNotificationMessage?: () => void }
      | undefined;
    /** The devices of the authorization in `TempAuthSession`, and how long that still holds. */
    TemporaryAuth: { leftHour: string; leftMinute: string; leftSecond: string };
    DeviceTypes: undefined;
    WifiStatus: undefined;
    GpsStatus: { title: string; type: string };
    /**
     * The title may be absent: the beacon form gives none.
     */
    AddDeviceSuccess: { title?: string } | undefined;
    ScanBlueToothMac: undefined;
    /** `macAddress`: the text of the code on the beacon. */
    AddBlueToothDevice: { macAddress: string };
    WifiGuide: { data: Device };
    AddWifiDevice: { data: Device };
    AddGpsDevice: { data: Device };
    /**
     * The value is the range chosen so far; the callback receives a whole choice, of which the GPS
     * form keeps the value.
     */
    ErrorRange: { errorRangeValue: RangeChoice['value']; callback: (choice: RangeChoice) => void };
    GpsLocation: {
      title: string;
      /**
       * Latitude comes before longitude. Both are plain numbers, so swapping them would pass the
       * type check.
       */
      editCallback?: (address: string, latitude: number, longitude: number) => void;
    };
    GpsLocationSearch: { city: string; callBack: (place: Place, keyword: string) => void };
    /** Finds the beacon boxes that are due for other numbers. */
    UpdateBlueTooth: object | undefined;
    /**
     * The search screen passes a `callBack` that begins a new search.
     */
    changeBlueTooth: { data: MatchedBox; callBack?: () => void };
    /** Finds the beacon boxes of the third generation. */
    Change3GBluetooth: object | undefined;
    DeviceConfigView: { data: ScannedBox[]; uuid: string; successCallBack?: () => void };
    BeaconConfigFormView: { serverBeacons: ServerBox[] } | undefined;
  }
}

export const routes: Routes = {
  AddBlueToothDevice: () => import('./screens/AddBlueToothDevice'),
  AddDeviceSuccess: () => import('./screens/AddDeviceSuccess'),
  AddGpsDevice: () => import('./screens/AddGpsDevice'),
  AddWifiDevice: () => import('./screens/AddWifiDevice'),
  // Screens navigate by the key, which often differs from the module's name; a key has to match
  // its entry in `RouteParams`, while the module can be renamed here alone.
  AuthorizationType: () => import('./screens/AuthorizationList'),
  BeaconConfigFormView: () => import('./screens/BeaconConfigFormView'),
  Change3GBluetooth: () => import('./screens/ThirdGenBoxView'),
  changeBlueTooth: () => import('./screens/BeaconBoxUpdateView'),
  DeviceConfigView: () => import('./screens/DeviceConfigView'),
  DeviceTypes: () => import('./screens/DeviceTypes'),
  ErrorRange: () => import('./screens/ErrorRange'),
  GpsLocation: () => import('./screens/GpsLocation'),
  GpsLocationSearch: () => import('./screens/GpsLocationSearch'),
  GpsStatus: () => import('./screens/DevicesOfType'),
  ScanBlueToothMac: () => import('./screens/ScanBlueToothMac'),
  TemporaryAuth: () => import('./screens/TemporaryAuth'),
  UpdateBlueTooth: () => import('./screens/BeaconBoxSearchView'),
  WifiGuide: () => import('./screens/WifiGuide'),
  // `GpsStatus` opens the same screen but passes a title and a type, so that screen has to cope
  // with having no parameters.
  WifiStatus: () => import('./screens/DevicesOfType'),
};
