import type { PunchKind } from '@/core/punch';
import type { Routes } from '@/core/routes';
import { routes as devices } from './devices/routes';
import type { PunchCameraParams, PunchPageParams, PunchPhotoParams } from './params';

declare module '@/core/routes' {
  interface RouteParams {
    OfflineModel: undefined;
    /** The punch page. With `shouldBackHome` it leads to the tabs and nowhere else. */
    ClockNew: PunchPageParams | undefined;
    /** The same for the back ends of older generations. */
    MobileCheckIn: PunchPageParams | undefined;
    /** Those of them that have their people punch by code only. */
    ScanQrCheckIn: PunchPageParams | undefined;
    /** The feature "punch by position". */
    LocationClock: PunchPageParams | undefined;
    BlueToothClock: PunchPageParams | undefined;
    ClockTypeLists: {
      punchTypes: readonly string[];
      currentType?: string;
      callback: (chosen: { type: string; title: string; image: string; selected: boolean }) => void;
    };
    /** Reads a punch code. Answers once, by one of the two functions, also when the person just goes back. */
    ClockScanQR: {
      codeCallback: (code: { UnitID: string; punchDateTime: string }) => void;
      cancelCallBack: () => void;
    };
    /** What was read there is no punch code. `reScanCallback` is called when the person is back. */
    InvalidCode: { reScanCallback: () => void };
    /** Why a punch differs from the usual; `state` is the back end's, "0" to "4". */
    ClockReason: {
      type: PunchKind;
      state: string;
      reasonCallback: (reason: string) => void;
      reScanCallback?: () => void;
    };
    /** Photos that prove who punches; the second has the person move. */
    ClockCameraVeriFace: PunchCameraParams;
    ClockCameraFaceLandmarker: PunchCameraParams;
    /**
     * Registers the signed-in person's face; `callback` is called after that. `isFirstCreateFace` is 1 where a face is
     * replaced.
     */
    CollectFace: { isFirstCreateFace?: number; callback?: () => void } | undefined;
    /** The registered face. `callback` is called when there is a new one. */
    FaceEntryView: { faceImageUrl?: string; callback?: () => void } | undefined;
    FaceDetail: { faceImageUrl: string; callback?: () => void };
    /** Asks for this phone to be the one that punches; `oldPhoneModel` is the one that does so far. */
    DeviceChangeView: { callBack?: () => void; oldPhoneModel?: string };
    /** `isFaceDetect`: it waits for a face and takes the photo by itself. `isOuter`: for a punch outside the range. */
    ClockCamera: PunchCameraParams & { isFaceDetect?: boolean; isOuter?: boolean };
    /** Shows the photo that the camera has taken, and turns it into the punch's. `AutoSubmit`: without a question. */
    ClockPictureView: PunchPhotoParams & { AutoSubmit: boolean };
    /** The same after a look at whose face it is. */
    ClockPictureViewVeriFace: PunchPhotoParams;
    /** One photo over the whole screen, in Base64. */
    ClockShowPictureView: { showImage: string };
    /** The person's punches day by day. Over the punch page it comes from below. */
    ClockRecord: { transition?: 'forVertical' } | undefined;
    /** Those of the last week that this phone has kept. */
    HistoryRecordUi: undefined;
  }
}

export const routes: Routes = {
  ...devices,
  BlueToothClock: () => import('./online/screens/MobileCheckIn'),
  ClockCamera: () => import('./camera/screens/ClockCamera'),
  ClockCameraFaceLandmarker: () => import('./face/screens/ClockCameraFaceLandmarker'),
  ClockCameraVeriFace: () => import('./face/screens/ClockCameraVeriFace'),
  ClockNew: () => import('./online/screens/ClockNew'),
  ClockPictureView: () => import('./camera/screens/ClockPictureView'),
  ClockPictureViewVeriFace: () => import('./face/screens/ClockPictureViewVeriFace'),
  ClockReason: () => import('./online/screens/ClockReason'),
  ClockRecord: () => import('./history/screens/ClockRecord'),
  ClockScanQR: () => import('./online/screens/ClockScanQR'),
  ClockShowPictureView: () => import('./camera/screens/ClockShowPictureView'),
  ClockTypeLists: () => import('./online/screens/ClockTypeLists'),
  CollectFace: () => import('./face/screens/CollectFace'),
  DeviceChangeView: () => import('./devices/screens/DeviceChangeView'),
  FaceDetail: () => import('./face/screens/FaceDetail'),
  FaceEntryView: () => import('./face/screens/FaceEntryView'),
  HistoryRecordUi: () => import('./history/screens/HistoryRecordUi'),
  InvalidCode: () => import('./online/screens/InvalidCode'),
  LocationClock: () => import('./online/screens/MobileCheckIn'),
  MobileCheckIn: () => import('./online/screens/MobileCheckIn'),
  OfflineModel: () => import('./offline/screens/OfflinePunchPage'),
  ScanQrCheckIn: () => import('./online/screens/ScanQrCheckIn'),
};
