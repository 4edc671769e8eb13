/** @jest-environment ./scripts/jest.node.js */
import type { Network } from '../testing/network';
import type { Phone } from '../testing/phone';
import { play } from '../testing/story';
import { elsewhere } from '../testing/world';

const ENROLLED = 'findIsCreateFace';
const scenario = 'face';

/** Whether the back end knows the person's face. */
const enrol = (network: Network, data: object | '' = { imageUrl: 'face.jpg' }) => {
  // Replaces the answer to the enrolment question alone; undefined leaves other requests to their
  // usual course.
  network.meet = (url) => (url.includes(ENROLLED) ? { instead: { result: true, data } } : undefined);
};

test('a face that did not pass marks its punch, and no later one', () =>
  play({ scenario }, async ({ time, world, page, phone }) => {
    enrol(phone.network);
    for (const [passed, camera] of [
      [false, 'face'],
      [true, 'landmarks'],
    ] as const) {
      const faceLandmarker = { configEnable: camera === 'landmarks' };
      phone.app.session.session.companyResponseData!.originConfig = { faceLandmarker };
      await time.sleep(500);
      page.press();
      await time.sleep(500);
      expect(page.state.step).toMatchObject({ is: 'camera', request: { camera } });
      // A face that didn't pass still goes on to be sent, with suspectReason 8. The mark belongs
      // to the attempt, and each press makes a new one, so the second round is back at 0.
      page.captured({ picture: 'cGljdHVyZQ==', passed });
      // Leaves time for the wait after a success, which ends in a new search.
      await time.sleep(11_000);
    }
    expect(await world.punches()).toMatchObject([{ suspectReason: '8' }, { suspectReason: '0' }]);
  }));

test.each([
  ['look at', true, 7],
  ['look up', false, 0],
])('a face that the back end could not %s keeps nobody from punching', (_, isKnown, imageBytes) =>
  play({ scenario }, async ({ time, world, page, phone, told, waiting }) => {
    if (isKnown) enrol(phone.network);
    await time.sleep(500);
    // Fails the enrolment question in the second row only. The flow then drops the face check and
    // goes on as an offline punch, without a camera and so with 0 image bytes.
    phone.network.isFailing = !isKnown;
    page.press();
    await time.sleep(500);
    phone.network.isFailing = true;
    // No camera opens for a face that may not be registered.
    if (isKnown) page.captured({ picture: 'cGljdHVyZQ==', verifiedOffline: true });
    await time.sleep(500);
    expect(told).toEqual([expect.stringMatching(/Punched at/)]);
    // The success text appears although nothing has reached the back end: the punch is in the
    // queue until the network is back and the phone wakes.
    expect(waiting()).toBe(1);
    phone.network.isFailing = false;
    await time.sleep(60_000);
    phone.app.host.phone.wake();
    await time.sleep(500);
    expect(await world.punches()).toMatchObject([{ offline: true, imageBytes }]);
  }),
);

test('a face that the company wants of field punches alone is checked there', () => {
  // With normalCheck empty, the camera can only open because the place was judged a field one and
  // fieldCheck was read.
  const config = { isAllowOutWork: true, normalCheck: [], fieldCheck: ['FaceRecognition'] };
  const first = ({ app }: Phone) => app.location.phone.place(...elsewhere);
  return play({ config, first }, async ({ time, page, phone }) => {
    enrol(phone.network);
    await time.sleep(5000);
    page.press();
    await time.sleep(500);
    expect(page.state.step.is).toBe('camera');
  });
});

test.each([
  [true, 'enrolFace', []],
  [false, 'idle', [expect.stringMatching(/HR team/)]],
])(
  'without a registered face (own registration: %s) the punch ends, and another can begin',
  (isEnterFaces, is, said) =>
    play({ scenario }, async ({ time, page, phone, told }) => {
      phone.app.session.session.companyResponseData!.verNine = { isEnterFaces };
      enrol(phone.network, '');
      await time.sleep(500);
      page.press();
      await time.sleep(500);
      expect(page.state.step.is).toBe(is);
      expect(told).toEqual(said);
      enrol(phone.network);
      // Ending the first punch has freed the flow and kept the place that was found, so this press
      // works without a new search.
      page.press();
      await time.sleep(500);
      expect(page.state.step.is).toBe('camera');
      page.cancel();
      // cancel starts a new search, which resets the offer to none; it has to finish before the
      // offer is normal again.
      await time.sleep(500);
      expect(page.state).toMatchObject({ step: { is: 'idle' }, offer: 'normal' });
    }),
);
