/*
 * Lists the visits for punching, punch devices, schedules and attendance, grouped by visitor and
 * by the scenario they need. The sample objects at the top build on each other by spreading, so a
 * change to `punch` also reaches `camera` and `photo`. Order matters in the tour of devices:
 * `TemporaryAuth` presses its way to an authorization that later visits rely on. Camera and scan
 * routes that leave by themselves are marked `movesOn`, so `walk` accepts another screen on top.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { addDays, dateText } from '../../sandbox/data/times';
import { sample } from '../../sandbox/files/samples';
import type { Flow } from '../harness';
import { alike, atSandbox, callback, type Press, plain, type Tour } from './visit';

/**
 * Used both as the punch date and, in `ModifyScheduleTime`, as the label of the day to press, so
 * `dateText` must write dates the way those labels do.
 */
const today = dateText(new Date());
const [POINT, WIFI] = ['9', '11'];
/**
 * Plain base64 without a `data:` prefix. It is read on import, so a missing icon stops the whole
 * module from loading.
 */
const picture = readFileSync(join(import.meta.dirname, '../../assets/icon.png'), 'base64');
/**
 * The fields that the camera and picture screens have in common. The callbacks do nothing; the
 * visits just need something to pass.
 */
const punch = { Address: 'Riverside store', ClockDate: today, ClockTime: '08:58', pictureCallback: callback };
const camera = { ...punch, rescanCallBack: callback, cancelCallBack: callback };
const photo = { ...punch, imageData: picture, returnToClockCallback: callback, needRescanCallback: callback };
/**
 * Meant for `before`, which `reach` awaits before it opens anything, so the sandbox has this
 * setting by the time the scanning screen starts.
 */
const hideCode = ({ sandbox }: Flow) => sandbox('surroundings', { code: '' });

/**
 * Begins on the list of authorizations and presses the first button with 001 in its name, then
 * whatever presses are passed in. The label is matched by its figures because they stay the same
 * in every language. `as const` keeps the name a literal, as a route name must be; a plain string
 * would not fit the type.
 */
const authorized = (...presses: Press[]) => ({
  from: { name: 'AuthorizationType' as const },
  presses: [/001/, ...presses],
});
/**
 * A complete Wi-Fi device. `AddGpsDevice` spreads it and then sets `type` and `name`, which must
 * come after the spread to win over the values here.
 */
const device = {
  type: WIFI,
  name: 'Staff Wi-Fi',
  shop: 'Riverside store',
  macAddress: '3c:84:6a:10:22:01',
  wifiName: 'Staff',
  wifiId: '1',
  pointId: '1',
  personId: '',
  address: '88 River Road',
  latitude: 31.3,
  longitude: 120.6,
  allowedDistance: 200,
};
/**
 * Makes a press out of a search: `fill` replaces what the field holds, and Enter sends it. Exactly
 * one input may be visible, since Playwright refuses to fill when a locator matches several.
 * `press` lets the screen settle before its next step, so in `ModifyScheduleTime` the `{ nth: -1
 * }` after it counts the buttons of the finished result.
 */
const searchFor =
  (text: string): Press =>
  async ({ page }) => {
    await page.locator('input:visible').fill(text);
    await page.keyboard.press('Enter');
  };
/**
 * Spread into the visits that begin on the list of shops. Their first press, `{ nth: 1 }`, takes
 * the button right after the back button, which is number 0.
 */
const store = { from: { name: 'Shoplists' as const } };

/** Punching, punch devices, schedules and attendance. */
export const work: Tour[] = [
  {
    as: 'employee',
    visits: {
      ...plain('ClockNew', 'OfflineModel', 'ClockRecord', 'HistoryRecordUi', 'CollectFace'),
      ClockTypeLists: {
        params: {
          punchTypes: ['APP_GPS', 'APP_QR', 'APP_Wifi', 'APP_BHT'],
          currentType: 'APP_GPS',
          callback,
        },
      },
      ClockScanQR: { before: hideCode, params: { codeCallback: callback, cancelCallBack: callback } },
      InvalidCode: { params: { reScanCallback: callback } },
      ClockReason: { params: { type: 'APP_GPS', state: '1', reasonCallback: callback } },
      ...alike(['ClockCamera', 'ClockCameraVeriFace', 'ClockCameraFaceLandmarker'], {
        params: camera,
        movesOn: true,
      }),
      ClockPictureView: { params: { ...photo, AutoSubmit: false } },
      ClockPictureViewVeriFace: { params: photo, movesOn: true },
      ClockShowPictureView: { params: { showImage: picture } },
      ...alike(['FaceEntryView', 'FaceDetail'], {
        // A function, because the picture's address depends on the page the app runs on. Both
        // routes share it, and it is worked out afresh for each.
        params: async (app) => ({ faceImageUrl: atSandbox(app, `/attachments/${sample.photo}`) }),
      }),
      DeviceChangeView: { params: { oldPhoneModel: 'Pixel 6' } },
    },
  },
  { as: 'employee', company: 'beacons', visits: plain('MobileCheckIn', 'LocationClock', 'BlueToothClock') },
  { as: 'employee', company: 'codes', visits: { ScanQrCheckIn: { before: hideCode, movesOn: true } } },
  {
    as: 'manager',
    scenario: 'boxes',
    visits: {
      AuthorizationType: {},
      // Those below use the authorization that this one has chosen.
      TemporaryAuth: authorized(),
      ...alike(['DeviceTypes', 'WifiStatus', 'AddDeviceSuccess'], {}),
      GpsStatus: { params: { title: 'Punch point', type: POINT } },
      AddBlueToothDevice: { from: { name: 'ScanBlueToothMac' } },
      ScanBlueToothMac: { before: hideCode },
      ...alike(['WifiGuide', 'AddWifiDevice'], { params: { data: device } }),
      AddGpsDevice: {
        params: { data: { ...device, type: POINT, name: 'Main entrance' } },
      },
      ErrorRange: { params: { errorRangeValue: 200, callback } },
      GpsLocation: { params: { title: 'Riverside store' } },
      GpsLocationSearch: { params: { city: 'Suzhou', callBack: callback } },
      ...alike(['UpdateBlueTooth', 'Change3GBluetooth'], { searches: true }),
      BeaconConfigFormView: {
        params: { serverBeacons: [{ uuid: 'FDA50693-A4E2-4FB1-AFCF-C6EB07647825', major: '30002' }] },
      },
      changeBlueTooth: { from: { name: 'UpdateBlueTooth' }, presses: [/\d{2}/] },
      DeviceConfigView: {
        from: { name: 'Change3GBluetooth' },
        presses: [
          { nth: 1 },
          ({ page }) => page.getByRole('checkbox').last().click(),
          { key: 'mobile.module.common.ok' },
        ],
      },
    },
  },
  {
    as: 'employee',
    visits: {
      ...plain(
        'MySchedule',
        'MyScheduleCalendar',
        'MonthSchedule',
        'EnableTime',
        'AvailableShift',
        'ScheduleList',
      ),
      EnableSubmit: { params: { data: addDays(today, 12) } },
      ...plain('CheckinSummary', 'MyAbnormalList', 'MyAbnormalListCloud', 'LeaveLimit'),
      AttendanceDetail: { from: { name: 'CheckinSummary' }, presses: [/[)）], \d/] },
      PeriodChoose: { params: { period: 1, callback } },
      ExceptionSubmit: {
        from: { name: 'MyAbnormalListCloud' },
        presses: [
          { nth: -1 },
          ({ page }) =>
            page
              .getByTestId(/^exception /)
              .getByRole('button')
              .first()
              .click(),
        ],
      },
      ApplyShift: { params: { toPage: 0 } },
      EmployeeShiftList: { params: { toPage: -1, fromPage: 'ApplyShift', otherID: '' } },
      ChangeShiftSubmit: { from: { name: 'AvailableShift' }, presses: [/\d\d:\d\d/] },
      ScheduleDetail: {
        from: { name: 'ScheduleList' },
        presses: [{ key: 'mobile.module.notification.shift.shiftdetail' }],
      },
    },
  },
  {
    as: 'manager',
    visits: {
      ...plain('StandardPreviewShoplists', 'Shoplists', 'BasicSchedule', 'Calender'),
      ShopItemDetailForSectionList: { from: { name: 'StandardPreviewShoplists' }, presses: [{ nth: -1 }] },
      ShopScheduleList: { ...store, presses: [{ nth: 1 }] },
      ShopRefuse: { ...store, presses: [{ nth: 1 }, { key: 'mobile.module.approveschedule.refuse.title' }] },
      ShopDayList: { ...store, presses: [{ nth: 1 }, { nth: 3 }] },
      OriDepartment: { params: { callBack: callback } },
      CycleDate: { params: { selectCycle: 0, dateCallBack: callback } },
      ModifyScheduleTime: {
        from: { name: 'BasicSchedule' },
        presses: [
          { key: 'mobile.module.schedule.select' },
          searchFor('Riverside'),
          { nth: -1 },
          { key: 'mobile.module.myschedule.default.title' },
          ({ page }) => page.getByLabel(today).first().click(),
          { key: 'mobile.consts.basicSchedule.modifyTime' },
        ],
      },
    },
  },
];
