/*
 * Plays a punch photo through two screens: the camera that takes it, and the view that stamps and
 * confirms it. `shown` stands for the camera's world, so tests feed it faces, trouble and failing
 * pictures, and `phone.shot` is what capturing the stamped view yields. Time is faked and moves by
 * `pass` alone, which makes the waits exact. Results are read from the open routes and from the
 * callbacks in `answers`.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { Image, View } from 'react-native';
import type { RouteParams } from '@/core/routes';
import { session } from '@/core/session';
import * as camera from '@/host/camera';
import { phone } from '@/host/camera/index.testing';
import { type RenderedApp, renderScreen } from '@/testing';
import { shown } from './FaceDetectView.testing';

/**
 * In seconds, like `MatchSuccessTime`; the fake clock takes milliseconds.
 */
const NOW = 1_900_000_000;
let app: RenderedApp;
const answers = { pictureCallback: jest.fn(), rescanCallBack: jest.fn(), cancelCallBack: jest.fn() };
const punch = {
  Address: 'Gate 3',
  ClockDate: '2030-03-17 08:59:10',
  ClockTime: '2030-03-17 08:59:10',
  ClockType: 'APP_GPS',
  MatchSuccessTime: NOW,
};

// Tests overwrite the picture, the shot and the tenant's settings, so each begins from working
// ones. Clearing the mocks empties their calls, which the counts below rely on.
beforeEach(() => {
  jest.useFakeTimers({ now: NOW * 1000 });
  jest.clearAllMocks();
  shown.picture = 'PICTURE';
  phone.shot = 'SHOT';
  session.companyResponseData = {};
});
afterEach(() => jest.useRealTimers());

/**
 * The async `act` lets promises started by the press settle before the test goes on.
 */
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
/**
 * The async timer call also runs promises between timers, which a photo taken after a wait needs.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const see = (detectFaceCount: number) => act(async () => shown.props!.onFaceCallback?.({ detectFaceCount }));

describe('the camera', () => {
  async function open(params: Partial<RouteParams['ClockCamera']> = {}) {
    app = await renderScreen('ClockCamera', { ...punch, ...answers, ...params }, { stubs: 'others' });
  }
  // Counts the photo screens in the stack, so a second photo would show as 2.
  const photos = () => app.routes().filter((name) => name === 'ClockPictureView').length;
  const photo = () => app.top<'ClockPictureView'>().params;

  // The face is lost at 1 s, which voids the first wait. Seen again at 2 s, it brings no photo at
  // 3.9 s but one at 4 s, and none in the 8 s after.
  test('takes one photo by itself, of a face that is still there after two seconds', async () => {
    await open({ isFaceDetect: true });
    await see(1);
    await pass(1000);
    await see(0);
    await pass(1000);
    expect(photos()).toBe(0);
    await see(1);
    await pass(1900);
    expect(photos()).toBe(0);
    await pass(100);
    await see(1);
    await pass(8000);
    expect(photos()).toBe(1);
    expect(photo()).toMatchObject({ ...punch, imageData: 'PICTURE', AutoSubmit: true });
  });

  test.each([
    [false, 'Try again', true],
    [true, 'Take photo', false],
  ])('without a face for six seconds it offers a way on (by hand: %s)', async (byHand, way, isAuto) => {
    session.companyResponseData = { verNine: { takePhotoAfterFive: byHand } };
    await open({ isFaceDetect: true });
    await see(0);
    await pass(6000);
    screen.getByText('We can’t see your face');
    // A face that appears after the offer changes nothing for 3 s: the person has to press first.
    await see(1);
    await pass(3000);
    expect(photos()).toBe(0);
    await press(way);
    if (byHand) await press('Take photo');
    else {
      // Trying again starts the automatic way anew, with its full two seconds.
      await see(1);
      await pass(2000);
    }
    expect(photo().AutoSubmit).toBe(isAuto);
  });

  test('a photo that failed is tried again', async () => {
    await open({ isFaceDetect: true });
    // Undefined makes the camera throw when asked for a picture.
    shown.picture = undefined;
    await see(1);
    await pass(2000);
    shown.picture = 'PICTURE';
    // The face has to be reported again, and a new two seconds pass before the second attempt.
    await see(1);
    await pass(2000);
    expect(photo().imageData).toBe('PICTURE');
  });

  test('a lost camera says so, and goes on once it is back', async () => {
    await open();
    await act(async () => shown.props!.onTrouble?.('interrupted'));
    screen.getByText('The camera is busy');
    expect(screen.queryByRole('button', { name: 'Take photo' })).toBeNull();
    await act(async () => shown.props!.onTrouble?.(undefined));
    await press('Take photo');
    expect(photo().AutoSubmit).toBe(false);
  });

  test('whoever waits for it hears from it once, also when the person just goes back', async () => {
    await open();
    screen.unmount();
    expect(answers.cancelCallBack).toHaveBeenCalledTimes(1);

    // The second visit ends in a photo. The rescan and the unmount that follow it must stay
    // silent, so the cancel count remains at the 1 from the first visit.
    await open();
    await press('Take photo');
    photo().pictureCallback('SHOT');
    photo().needRescanCallback();
    screen.unmount();
    expect(answers.pictureCallback.mock.calls).toEqual([['SHOT']]);
    expect(answers.rescanCallBack).not.toHaveBeenCalled();
    expect(answers.cancelCallBack).toHaveBeenCalledTimes(1);
  });

  // The setting turns the front lens off for `isOuter` punches; without that parameter the same
  // setting leaves it on.
  test('begins with the lens that the tenant wants', async () => {
    session.companyResponseData = { verNine: { enableOuterFrontCamera: false } };
    await open({ isOuter: true });
    expect(shown.props!.isFront).toBe(false);
    await open();
    expect(shown.props!.isFront).toBe(true);
  });
});

describe('the photo', () => {
  const back = jest.fn();
  const rescan = jest.fn();
  async function open(params: Partial<RouteParams['ClockPictureView']>) {
    const own = { imageData: 'PICTURE', AutoSubmit: false, pictureCallback: answers.pictureCallback };
    const ways = { returnToClockCallback: back, needRescanCallback: rescan };
    app = await renderScreen('ClockPictureView', { ...punch, ...own, ...ways, ...params });
    // The test loads no real image, so its load event is fired by hand.
    await act(async () => fireEvent(screen.UNSAFE_getByType(Image), 'load'));
  }

  test('carries who, when and where; one taken by itself goes on after a second', async () => {
    session.companyResponseData = { originConfig: { isDisplayActualAddress: { configEnable: true } } };
    session.loginResponseData = {
      SessionId: '',
      UserID: '1',
      PersonID: '1',
      LoginName: 'joy',
      userInfo: { EmpName: '', EnglishName: 'Joy Lin' },
    };
    // The spy still calls through, so the answer is `phone.shot`; it is here to learn which view
    // was captured.
    const capture = jest.spyOn(camera, 'captureView');
    await open({ AutoSubmit: true });
    await pass(900);
    expect(answers.pictureCallback).not.toHaveBeenCalled();
    await pass(100);
    expect(answers.pictureCallback.mock.calls).toEqual([['SHOT', undefined, undefined]]);
    // The texts are sought inside the captured view, as text elsewhere on the screen wouldn't be
    // part of the picture.
    const taken = screen
      .UNSAFE_getAllByType(View)
      .find(({ instance }) => instance === capture.mock.lastCall![0]);
    for (const text of ['Joy Lin', '08:59', '2030.03.17', 'Gate 3']) within(taken!).getByText(text);
    expect(back).toHaveBeenCalledTimes(1);
  });

  // A GPS punch is still good at 60 s and too old at 61, while a QR punch passes at 600.
  test.each([
    ['APP_GPS', 60, true],
    ['APP_GPS', 61, false],
    ['APP_QR', 600, true],
  ])('%s, looked at for %i seconds: still good is %s', async (ClockType, seconds, isGood) => {
    await open({ ClockType });
    await pass(seconds * 1000);
    await press('Confirm');
    expect(answers.pictureCallback).toHaveBeenCalledTimes(isGood ? 1 : 0);
    if (isGood) return;
    // The stale photo is explained first; going back and rescanning follow once the person has
    // agreed.
    await press('OK');
    expect(back).toHaveBeenCalledTimes(1);
    expect(rescan).toHaveBeenCalledTimes(1);
  });

  // Without a shot no callback gets a picture, and both the photo and its automatic submission are
  // given up: just the opening screen is left.
  test('a stamp that can’t be drawn leads back to the camera, not to a punch without a photo', async () => {
    phone.shot = undefined;
    await open({ AutoSubmit: true });
    await pass(1000);
    expect(answers.pictureCallback).not.toHaveBeenCalled();
    expect(app.routes()).toEqual(['Opener']);
  });
});
