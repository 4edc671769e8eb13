/*
 * Runs the face screens against a simulated back end and a simulated camera: checking the face of
 * a punch, the camera that asks for movements, registering a face, and the entry in the settings.
 * Tests provoke failures with the fault command, which names a request, a kind of failure and,
 * where given, how often it strikes. Images don't load by themselves here, so showPicture has to
 * fire the load event before a screen begins its check. Outcomes are read from the callbacks, the
 * open routes and the requests that were sent.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';
import { session } from '@/core/session';
import { phone } from '@/host/camera/index.testing';
import { shown } from '@/punch/camera/FaceDetectView.testing';
import { command, type RenderedApp, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import type { PunchPhotoParams } from '../params';
import { createPersonFace, findFace } from './services/faces';

withBackEnd();

let app: RenderedApp;

beforeEach(async () => {
  jest.clearAllMocks();
  // What a captured view yields in these tests. It differs from the camera's PICTURE, so an
  // expectation can tell which of the two was handed on.
  phone.shot = 'SHOT';
  // Cleared so that undefined means no camera has been shown in this test.
  shown.props = undefined;
  await signIn();
  session.netinfo = { isConnected: true };
});

/** A dialog's comes after the page's own. */
const button = async (name: string) => (await screen.findAllByRole('button', { name })).at(-1)!;
/**
 * Waits for the button to appear, so a press may follow directly on a step that takes time.
 */
const press = async (name: string) => {
  const found = await button(name);
  await act(async () => fireEvent.press(found));
};
/**
 * Expects exactly one Image on the screen; with none or several the query throws.
 */
const showPicture = () => act(async () => fireEvent(screen.UNSAFE_getByType(Image), 'load'));

describe('the picture of a punch', () => {
  const punch = {
    Address: 'Gate 3',
    ClockDate: '2030-03-17 08:59:10',
    ClockTime: '2030-03-17 08:59:10',
    ClockType: 'APP_GPS',
  };
  const pictureCallback = jest.fn();
  const needRescanCallback = jest.fn();
  const returnToClockCallback = jest.fn();

  // Registers a face first, so that there is one to compare with, then opens the punch's picture
  // and lets it load. The given params are spread last and so replace the defaults.
  async function open(params: Partial<PunchPhotoParams> = {}) {
    await createPersonFace('PICTURE');
    const answers = { pictureCallback, needRescanCallback, returnToClockCallback };
    // Whole seconds, not milliseconds: the time of a match made just now.
    const MatchSuccessTime = Math.floor(Date.now() / 1000);
    const all = { ...punch, ...answers, MatchSuccessTime, imageData: 'PICTURE', ...params };
    app = await renderScreen('ClockPictureViewVeriFace', all);
    await showPicture();
  }
  // Strikes once, so each refusal a test needs must be ordered anew.
  const refused = { match: 'verifyPersonFace', kind: 'refuse', text: 'That is somebody else', times: 1 };

  // The outcome is the pair passed and verifiedOffline. A refusal gives false and false, while a
  // status of 500 gives false and true, because the face could not be checked at all.
  test.each([
    ['shows the person', undefined, [true, false]],
    ['shows somebody else', refused, [false, false]],
    ['can’t be looked at now', { ...refused, kind: 'status', status: 500 }, [false, true]],
  ])('goes on when it %s, and tells so', async (_, fault, outcome) => {
    if (fault) await command('fault', fault);
    await open();
    // Compares the whole list of calls, so a second call would fail the test too.
    await waitFor(() => expect(pictureCallback.mock.calls).toEqual([['SHOT', ...outcome]]));
    expect(returnToClockCallback).toHaveBeenCalledTimes(1);
  });

  test('of somebody else ends the punch where the company wants that, unless the next one is better', async () => {
    // With this limit a refusal opens the dialog; without it the punch goes on, as in the cases
    // above.
    session.companyResponseData!.verNine!.verifyFaceLimitPunch = true;
    await command('fault', refused);
    await open();
    await screen.findByText('That is somebody else');
    await press('Try again');
    // Trying again only goes back, so the punch is still open and the clock hasn't been told
    // anything.
    expect(app.routes()).toEqual(['Opener']);
    expect(returnToClockCallback).not.toHaveBeenCalled();
    // The first screen must go before the second opens, and the fault, used up by then, is ordered
    // again.
    screen.unmount();
    await command('fault', refused);
    await open();
    await press('Cancel');
    expect(returnToClockCallback).toHaveBeenCalledTimes(1);
    expect(needRescanCallback).toHaveBeenCalledTimes(1);
    expect(pictureCallback).not.toHaveBeenCalled();
  });

  test('that came too late is not sent', async () => {
    // A match 61 seconds old is past its time: a dialog asks for a new scan, and no face is sent
    // for comparison.
    await open({ MatchSuccessTime: Math.floor(Date.now() / 1000) - 61 });
    await press('OK');
    expect(needRescanCallback).toHaveBeenCalledTimes(1);
    const asked = (await command('requests')) as { url: string }[];
    expect(asked.filter(({ url }) => url.includes('verifyPersonFace'))).toEqual([]);
  });
});

test('the camera that asks for movements takes one picture, of whoever has done them', async () => {
  // The clock stands still unless a look moves it; setImmediate and nextTick stay real so that
  // asynchronous work can still finish.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick'] });
  const params = { Address: '', ClockDate: '', ClockTime: '' };
  const answers = { pictureCallback: jest.fn(), rescanCallBack: jest.fn(), cancelCallBack: jest.fn() };
  app = await renderScreen('ClockCameraFaceLandmarker', { ...params, ...answers }, { stubs: 'others' });
  // A face that looks straight ahead with its mouth shut; the looks below vary it.
  const still = { size: 0.4, offset: 0, tilt: 0, turn: 0, mouth: 0 };
  // One measurement of one face, 100 ms after the last, so 20 looks cover 2 seconds.
  const show = (face: typeof still) =>
    act(async () => {
      jest.advanceTimersByTime(100);
      shown.props!.onFaceCallback?.({ detectFaceCount: 1, face });
    });
  // Does what the screen asks at that moment. While it says to turn, turn is 1 and mouth is 0;
  // when no instruction matches, the face is still.
  const look = async () => {
    const isAsked = (text: RegExp) => screen.queryByText(text) !== null;
    await show({
      ...still,
      turn: Number(isAsked(/^(Turn your|Stay turned)/)),
      mouth: Number(isAsked(/^(Open your|Keep your mouth open)/)),
    });
  };
  // Somebody who never moves gets no picture: after 2 seconds there are still just the opener and
  // the camera.
  for (let looks = 0; looks < 20; looks++) await show(still);
  expect(app.routes()).toHaveLength(2);
  // Obeys until the next screen opens, but for 100 looks at most, so that a failure ends the loop.
  for (let looks = 0; looks < 100 && app.routes().length === 2; looks++) await look();
  expect(app.top()).toMatchObject({ name: 'ClockPictureViewVeriFace', params: { imageData: 'PICTURE' } });
  // The camera is still mounted under the picture, and more looks must not open a second one.
  for (let looks = 0; looks < 5; looks++) await look();
  expect(app.routes()).toHaveLength(3);
  jest.useRealTimers();
  screen.unmount();
  // Closing the camera without an answer counts as cancelling, and is told once.
  expect(answers.cancelCallBack).toHaveBeenCalledTimes(1);
});

describe('registering a face', () => {
  const callback = jest.fn();
  const open = () => renderScreen('CollectFace', { callback });
  const type = (name: string, text: string) => fireEvent.changeText(screen.getByLabelText(name), text);

  test('begins with the person’s consent and identity, and ends with a face that the back end has looked at', async () => {
    // Brings in the identity page; the next test leaves this off and gets from consent to the
    // camera without it.
    session.companyResponseData!.standardConfig!.useLivenessRecognition = { configEnable: true };
    await open();
    await press('I agree');
    type('Name on the card', 'Joy Lin');
    type('Card number', '1');
    await press('Next');
    // The number 1 isn't accepted, so the camera must not have opened yet.
    expect(shown.props).toBeUndefined();
    type('Card number', '110101199003074514');
    await press('Next');
    await press('Take photo');
    await showPicture();
    // Loading the picture isn't enough: Submit appears only after the look, and the press below
    // waits for it.
    expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull();
    await press('Submit');
    await press('Done');
    expect(callback).toHaveBeenCalledTimes(1);
    expect((await findFace()).isEnrolled).toBe(true);
    expect(await requests('createPersonFace')).toMatchObject([{ body: { type: 1, facingFlag: true } }]);
  });

  test('goes on with another picture after one that was refused, and asks for consent only once', async () => {
    await open();
    await press('I agree');
    // Consent is given in the first visit only; the second must start at the camera.
    screen.unmount();
    await open();
    await command('fault', { match: 'detectLiveFace', kind: 'refuse', text: 'Too dark', times: 1 });
    await press('Take photo');
    await showPicture();
    await screen.findByText('Too dark');
    // The open dialog may hide the page behind it from queries, so hidden elements are included;
    // otherwise this could pass with the button there.
    expect(screen.queryByText('Submit', { includeHiddenElements: true })).toBeNull();
    await press('Try again');
    await press('Take photo');
    await showPicture();
    await button('Submit');
    // A picture that passed the look but wasn't submitted registers nothing.
    expect((await findFace()).isEnrolled).toBe(false);
  });

  test.each(['FaceEntryView', 'FaceDetail'] as const)(
    '%s offers another one, unless the company forbids it',
    async (route) => {
      // Renders the route afresh, so the second call sees the changed company setting.
      const offered = async () => {
        await renderScreen(route, { faceImageUrl: 'https://a.example/face.jpg' });
        return screen.queryByRole('button', { name: 'Register again' }) !== null;
      };
      expect(await offered()).toBe(true);
      session.companyResponseData!.originConfig!.isEnableReCreateFace = { configEnable: false };
      expect(await offered()).toBe(false);
    },
  );

  test('isn’t offered in the settings where the company does it', async () => {
    session.companyResponseData!.verNine = {};
    await renderScreen('Setting');
    await settle();
    expect(screen.queryByRole('button', { name: /^Your face/ })).toBeNull();
  });

  // A single 500 still leads to the registered face, a lasting 500 opens nothing, and a lasting
  // 404 opens the registration. The undefined route stands for no new screen.
  test.each([
    ['registered', { kind: 'status', status: 500, times: 1 }, 'FaceEntryView'],
    ['perhaps registered', { kind: 'status', status: 500 }, undefined],
    ['with a back end that can’t tell', { kind: 'status', status: 404 }, 'CollectFace'],
  ])('a tap in the settings asks first: %s', async (_, fault, opened) => {
    session.companyResponseData!.verNine = { isEnterFaces: true };
    await createPersonFace('PICTURE');
    await command('fault', { match: 'findIsCreateFace', ...fault });
    app = await renderScreen('Setting');
    await settle();
    await press('Your face');
    await settle();
    expect(app.routes()).toEqual(['Opener', 'Setting', ...(opened ? [opened] : [])]);
  });
});
